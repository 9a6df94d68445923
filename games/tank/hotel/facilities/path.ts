import type { Object3D } from 'three';
import { childNamed } from '../../../../engine/script/find.ts';

/** The nodes "pos1", "pos2" and so on: a way that people walk. */
export function pathOf(root: Object3D | undefined): Object3D[] {
  const numbered = root?.children.map((_, at) => childNamed(root, `pos${at + 1}`)) ?? [];
  return numbered.filter((node) => node !== undefined);
}

import type { Object3D } from 'three';
import { childNamed } from '../../../../engine/script/find.ts';
import { setActive } from '../../../../engine/script/life.ts';

/** Shows a facility itself, or the site where it will stand. */
export function showBuilt(facility: Object3D, isBuilt: boolean): void {
  const root = childNamed(facility, 'showRoot') ?? facility;
  for (const [name, on] of [
    ['noBuild', !isBuilt],
    ['buildShow', isBuilt],
  ] as const) {
    const look = childNamed(root, name);
    if (look) setActive(look, on);
  }
}

import type { AnimationClip, Object3D } from 'three';
import { writeGlb } from '../../../tools/art/glb.ts';
import { withExtras } from '../../../tools/art/nodes.ts';
import type { Made } from '../../../tools/art/recipe.ts';
import { PREFAB_PACKAGES, type PrefabName } from '../load/_AllPrefabsNames.ts';

/** A model as the game loads it, with its clips. */
export interface Prefab {
  root: Object3D;
  clips?: AnimationClip[];
}

/** Marks a mesh as one that throws a shadow. */
export const casting = <Node extends Object3D>(mesh: Node): Node => withExtras(mesh, { casts: true });

/** Where the game looks for a prefab. */
export function fileOf(name: PrefabName): string {
  const [folder] = Object.entries(PREFAB_PACKAGES).find(([, names]) =>
    (names as readonly string[]).includes(name),
  )!;
  return `${folder}/Conventional/${name}.lh`;
}

/** The moves that all people share. */
export const MOVES_FILE = 'Prefab3/Conventional/moves.lh';

export async function writePrefabs(makers: Partial<Record<PrefabName, () => Prefab>>): Promise<Made> {
  const files = Object.entries(makers).map(async ([name, make]) => {
    const { root, clips } = make();
    return [fileOf(name as PrefabName), await writeGlb(root, clips)] as const;
  });
  return Object.fromEntries(await Promise.all(files));
}

import type { AnimationClip, Mesh, Object3D } from 'three';
import { writeGlb } from '../../../tools/art/glb.ts';
import { withExtras } from '../../../tools/art/nodes.ts';
import type { Made, Recipe } from '../../../tools/art/recipe.ts';
import { PREFAB_PACKAGES, type PrefabName } from '../load/_AllPrefabsNames.ts';

/** A model as the game loads it, with its clips. */
export interface Prefab {
  root: Object3D;
  clips?: AnimationClip[];
}

/** Marks a mesh as one that throws a shadow. */
export const casting = <Node extends Object3D>(mesh: Node): Node => withExtras(mesh, { casts: true });

/** Many of these are seen, or none from near: what moves their surface by less than this share of their size is left out. */
const THIN = 0.005;

export function thinned<Kind extends Mesh>(mesh: Kind): Kind {
  mesh.geometry.userData = { thin: THIN };
  return mesh;
}

/** Where the game looks for a prefab. */
export function fileOf(name: PrefabName): string {
  const [folder] = Object.entries(PREFAB_PACKAGES).find(([, names]) =>
    (names as readonly string[]).includes(name),
  )!;
  return `${folder}/Conventional/${name}.lh`;
}

/** The moves that all people share. */
export const MOVES_FILE = 'Prefab3/Conventional/moves.lh';

/** Ways to make prefabs, by their names. */
export type Prefabs = Partial<Record<PrefabName, () => Prefab>>;

export const writePrefab = async (path: string, { root, clips }: Prefab): Promise<Made> => ({
  [path]: await writeGlb(root, clips),
});

export async function writePrefabs(prefabs: Prefabs): Promise<Made> {
  const files = Object.entries(prefabs).map(([name, make]) =>
    writePrefab(fileOf(name as PrefabName), make()),
  );
  return Object.assign({}, ...(await Promise.all(files))) as Made;
}

/** One prefab for each name of a list. */
export const eachPrefab = <Name extends PrefabName>(names: Name[], make: (name: Name) => Prefab): Prefabs =>
  Object.fromEntries(names.map((name) => [name, () => make(name)]));

export const prefabsRecipe = (name: string, prefabs: Prefabs): Recipe => ({
  name,
  from: [],
  make: () => writePrefabs(prefabs),
});

import { PREFAB_PACKAGES } from './_AllPrefabsNames.ts';

/** The names of each package as one text, every name between two "@". */
export const _EAllScenePrefabsNames = Object.fromEntries(
  Object.entries(PREFAB_PACKAGES).map(([name, prefabs]) => [
    name,
    prefabs.map((prefab) => `@${prefab}@`).join(''),
  ]),
);

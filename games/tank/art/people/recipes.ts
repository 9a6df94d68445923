/*
 * Makes one recipe for each kind in SOLDIERS; running it builds the model and its clips and
 * returns them together as one GLB under that soldier's file name.
 */
import { writeGlb } from '../../../../tools/art/glb.ts';
import type { Recipe } from '../../../../tools/art/recipe.ts';
import { soldierFile } from '../parts/files.ts';
import { makeSoldier } from './model.ts';
import { SOLDIERS, type SoldierKind } from './soldiers.ts';

/**
 * The cast is needed because Object.keys gives plain strings.
 */
export const soldiers = (Object.keys(SOLDIERS) as SoldierKind[]).map(
  (kind): Recipe => ({
    name: `${kind} soldier`,
    from: [],
    make: async () => {
      const { model, clips } = makeSoldier(kind);
      return { [soldierFile(kind)]: await writeGlb(model, clips) };
    },
  }),
);

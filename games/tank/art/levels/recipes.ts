/*
 * Turns the numbered level files of this folder into recipes, one for each. A level is loaded,
 * checked and built when its recipe is made, not when the list is.
 */
import { readdirSync } from 'node:fs';
import { writeGlb } from '../../../../tools/art/glb.ts';
import type { Recipe } from '../../../../tools/art/recipe.ts';
import { levelFile } from '../../scene/files.ts';
import { makeScene } from '../scene/scene.ts';
import { faultsOf } from './checkLevel.ts';
import type { Level } from './Level.ts';

/** Each file here that begins with a number is a level, in the order in which they are played. */
const LEVELS = readdirSync(import.meta.dirname)
  .filter((file) => /^\d/.test(file))
  .sort(new Intl.Collator('en', { numeric: true }).compare);

/**
 * The number comes from the place in the sorted list, not from the file's name: a file put in
 * between renumbers all after it.
 */
export const levels = LEVELS.map(
  (file, at): Recipe => ({
    name: `level ${at + 1}`,
    from: [file],
    make: async () => {
      const { default: level }: { default: Level } = await import(`./${file}`);
      const faults = faultsOf(level);
      // Stops before the scene is built, and names all faults at once.
      if (faults.length > 0) throw new Error(`art/levels/${file}: ${faults.join('; ')}`);
      const { scene, clips } = await makeScene(level);
      return { [levelFile(at + 1)]: await writeGlb(scene, clips) };
    },
  }),
);

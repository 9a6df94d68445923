/*
 * Runs recipes from other modules and bundles what they make: the layouts as JSON text, the hand's
 * moves as one binary file.
 */
import type { Made, Recipe } from '../../../tools/art/recipe.ts';
import { BINARY_PACK, TEXT_PACK } from '../tables/paths.ts';
import { models } from './models/recipes.ts';
import { screens } from './screens/recipes.ts';

/**
 * Finds a recipe by its exact name; an unknown name throws.
 */
const make = async (recipes: Recipe[], name: string): Promise<Made> =>
  recipes.find((recipe) => recipe.name === name)!.make();

/** Layouts of all screens, and how the hand moves: small files that every visit needs at once. */
export const packs: Recipe = {
  name: 'packs',
  from: ['models/hand/moves.ts', '/tools/art/glb.ts'],
  make: async () => ({
    [TEXT_PACK]: JSON.stringify(await make(screens, 'layouts')),
    [BINARY_PACK]: packed(await make(models, 'hand moves')),
  }),
};

function packed(files: Made): Uint8Array {
  const parts = Object.entries(files).map(([path, file]) => ({ path, bytes: Buffer.from(file) }));
  let end = 0;
  const index = Object.fromEntries(
    parts.map(({ path, bytes }) => {
      const start = end;
      end += bytes.length;
      return [path, { start, end }];
    }),
  );
  // The pack is a four-byte little-endian length, the JSON index and then the files. Offsets count
  // from the end of the index: files of 10 and 5 bytes get 0–10 and 10–15.
  const text = Buffer.from(JSON.stringify(index));
  const length = Buffer.alloc(4);
  length.writeUInt32LE(text.length);
  return Buffer.concat([length, text, ...parts.map(({ bytes }) => bytes)]);
}

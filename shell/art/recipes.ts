import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import subsetFont from 'subset-font';
import { TEXT_FONT, TITLE_FONT } from '../../tools/art/fonts.ts';
import type { Made, Recipe } from '../../tools/art/recipe.ts';

/** Folders with the texts that the hall, its ads and its other pages show. */
const TEXTS = ['../../shell', '../../phone'];

/** Every character that stands in a source file there. */
function characters(): string {
  const files = TEXTS.flatMap((folder) => {
    const path = join(import.meta.dirname, folder);
    return readdirSync(path, { recursive: true, encoding: 'utf8' })
      .filter((file) => /\.(ts|html)$/.test(file))
      .map((file) => readFileSync(join(path, file), 'utf8'));
  });
  return [...new Set(files.join(''))].join('');
}

async function makeFonts(): Promise<Made> {
  const cut = (file: string) => subsetFont(readFileSync(file), characters(), { targetFormat: 'woff2' });
  return { 'title.woff2': await cut(TITLE_FONT), 'text.woff2': await cut(TEXT_FONT) };
}

const recipes: Recipe[] = [{ name: 'fonts', from: TEXTS, make: makeFonts }];
export default recipes;

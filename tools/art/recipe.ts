/**
 * How a folder of art says what is made of it. Each `art/` folder has a `recipes.ts` whose default
 * export is a list of recipes; the art build runs those whose sources changed.
 */
export interface Recipe {
  /** A name for the build's messages and its memory; `npm run art -- <part of it>` makes it alone. */
  name: string;
  /**
   * Files and folders that the result depends on, relative to the file that the recipe is written in, or
   * to the checkout with a `/` before them. Code that this file imports counts by itself.
   */
  from: string[];
  /** Makes the files: path inside the page's folder (as games load it) to content. */
  make(): Promise<Made> | Made;
}

export type Made = Record<string, Uint8Array | string>;

/**
 * What code asks for by name in the files that the art build makes. A missing name fails silently in a
 * game, so each game lists them in its `art/names.ts`, and a test compares.
 */
export type Names = Record<string, Wanted>;

export interface Wanted {
  /** Found anywhere in the file; `box/mark` is a child `mark` of `box`. */
  nodes?: string[];
  /** The first children in their order, where code counts them; an empty text stands for any name. */
  order?: string[];
  /** Of the whole, or of a node in it: `box/pages`. */
  controllers?: string[];
  transitions?: string[];
  /** Movements of a 3D file. */
  clips?: string[];
  /** Pictures of a UI package, or single ones that `fileconfig.json` lists. */
  pictures?: string[];
  /** Components of a UI package. */
  components?: Record<string, Wanted>;
}

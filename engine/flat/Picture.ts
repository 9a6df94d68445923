import type { Texture } from 'pixi.js';
import { Node2D } from './Node2D.ts';
import type { Slice } from './skins.ts';

/** A picture, stretched to the node's size; with `slice` its corners keep theirs. */
export class Picture extends Node2D {
  /** A path, or the name of an item in a UI package. Empty for none. */
  declare skin: string;
  /** For pictures that no file holds, such as what a 3D camera sees. */
  declare texture: Texture;
  /** Insets of the borders that keep their size; those of the skin unless set here. */
  declare slice: Slice | null;
}

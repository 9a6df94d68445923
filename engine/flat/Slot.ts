import { Node2D } from './Node2D.ts';

/** Shows what its address names: an item of a UI package, a picture file, or a picture of the web. */
export class Slot extends Node2D {
  /** Name of a package item, path or web address; empty for nothing. */
  declare url: string;
  /** `fit`: whole and in proportion, in the middle; `fill`: stretched to the slot; `free`: in its own size. */
  fit: 'fit' | 'fill' | 'free' = 'fit';
}

import { Node2D } from './Node2D.ts';

/** A window on content that is longer than itself, moved by touch with swing and bounce. */
export class Scroller extends Node2D {
  /** What is moved; it grows with its children's places and sizes. */
  readonly content = new Node2D();
  scroll = 0;
}

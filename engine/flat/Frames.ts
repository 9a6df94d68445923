import { Picture } from './Picture.ts';

/** Picture after picture, in a loop. */
export class Frames extends Picture {
  /** Skins in their order. */
  skins: string[] = [];
  /** Milliseconds that each picture stands. */
  each = 200;
  playing = true;
}

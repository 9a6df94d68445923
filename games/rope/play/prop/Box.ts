import type { ESounds } from '../../sound/names.ts';
import { GameObject } from './GameObject.ts';

/** A wooden crate: held, flung and gone. */
export class Box extends GameObject {
  override clatter: ESounds = 'WoodBreak';
}

import type { PointData } from 'pixi.js';
import type { Object3D } from 'three';
import type { Parts } from '../scene/Parts.ts';
import type { Tremble } from '../sound/AudioManager.ts';
import type { Place } from './fullest.ts';
import type { Hud } from './Hud.ts';

/** What the steps of a level work with. */
export interface Desk {
  readonly parts: Parts;
  /** The panel over the table, while it is open. */
  readonly hud: Hud | undefined;
  /** The nails that are seen between the steps and at the end. */
  curNailAll: Object3D | undefined;
  /** Calls later, unless the level has ended by then. */
  later(ms: number, act: () => void): void;
  /** Calls at this rate until it is told to stop, or the level ends. Answers how to stop. */
  ticks(ms: number, act: () => void): () => void;
  /** Brings pictures, and calls when they are there, unless the level has ended by then. */
  withPictures(names: string[], act: () => void): void;
  /** Shows what can be chosen, and what she wishes. */
  showMainList(): void;
  /** Shows that the tool wants to be dragged, or held down, until it is, and again when nothing comes of it. */
  showSlider(isShown: boolean): void;
  showHold(isShown: boolean): void;
  /** The step has come on, by so much of the whole. */
  goOn(share?: number): void;
  /** A tremble, at most one in 30 ms. */
  onShocking(kind?: Tremble): void;
  /** The nail is done, though tools may still be on their way out: it shines. */
  praise(): void;
  /** The step is done; the next one follows, or after some joy the result. */
  checkFinish(joyMs?: number): void;
}

/** A step of a level, from what it puts on the table to the finished nail. */
export interface Step {
  /** What it has put on the table. */
  readonly node: Object3D;
  /** The player can begin. */
  begin(): void;
  /** Something has been chosen in the panel's list: `nLookSelect`. */
  choose?(): void;
  /** A finger comes down on the table, at a place of the stage, and leaves it. */
  press?(finger: PointData): void;
  /** It has moved, and the tool as far. Answers whether the tool has also come to it. */
  move?(finger: PointData): boolean;
  release?(): void;
  /** Where most of what is left lies, once the player has begun: whoever is stuck is led there. */
  left?(): Place | undefined;
  /** Makes room: what comes next stands on the table. */
  leave?(): void;
}

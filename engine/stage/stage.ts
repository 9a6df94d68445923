import { Dispatcher } from '../Dispatcher.ts';
import { Node2D } from '../flat/Node2D.ts';
import { setRoot } from '../script/life.ts';

/** A rectangle of the page, in its own pixels. */
export interface PageBox {
  left: number;
  top: number;
  width: number;
  height: number;
}

/** The one tree of everything 2D. Its width is the design's; its height follows the phone. */
export class Stage extends Node2D {
  /** `resize`, `keydown` (with the `KeyboardEvent`), and the games' own events. */
  readonly events = new Dispatcher();
  /** Where the last finger is or was, in design units. */
  readonly pointer = { x: 0, y: 0 };
  /** The portrait frame on the page that the stage fills. */
  readonly screen: PageBox = { left: 0, top: 0, width: 750, height: 1334 };
}

/** The stage of this page. Add to it what is to be seen; the higher its `zIndex`, the further in front. */
export const stage = new Stage();
stage.name = 'stage';
stage.touch = 'solid';
stage.sortableChildren = true;
stage.resize(750, 1334);
setRoot(stage, true);

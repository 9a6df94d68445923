import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { state } from '../../core/state.ts';
import { randomInt } from '../../core/tools/random.ts';
import { maySeeWidgets } from '../offer.ts';

/** Whether reward screens offer the check box that turns a claim into a video. */
export function isCheckBoxOffered(): boolean {
  return maySeeWidgets() && Boolean(state.adReceiveCheckBox.showBox);
}

/** Whether the box is ticked when it appears: never (0), always (1), or once in so many displays. */
export function isTickedAtFirst(): boolean {
  const count = Number(state.adReceiveCheckBox.checkCount ?? 0);
  if (count <= 1) return count === 1;
  return randomInt(count) === 0;
}

/** Where claims stand before a display moves them. */
const homes = new WeakMap<Node2D, number>();

function goHome(claim: Node2D): void {
  const home = homes.get(claim) ?? claim.x;
  homes.set(claim, home);
  claim.x = home;
}

/**
 * Beside a check box, a plain claim stands where the one with a video does: only one of them is seen. Alone
 * it stands at home, which is mostly the middle of the screen.
 */
export function standBeside(plain: Node2D, withVideo: Node2D | null): void {
  goHome(plain);
  if (!withVideo) return;
  // They may have traded places, and would wander off the screen.
  goHome(withVideo);
  plain.x += middleOf(withVideo) - middleOf(plain);
}

const middleOf = ({ x, pivot, width }: Node2D) => x - pivot.x + width / 2;

interface Point {
  x: number;
  y: number;
}

/** The two claim buttons with the places they had; every few displays they trade them. */
export class ButtonPair {
  private readonly places: [Point, Point];
  private readonly markAside: Point | undefined;

  constructor(
    readonly buttons: readonly [Node2D, Node2D],
    private readonly mark?: Node2D,
  ) {
    this.places = [placeOf(buttons[0]), placeOf(buttons[1])];
    if (mark) this.markAside = { x: mark.x - buttons[0].x, y: mark.y - buttons[0].y };
  }

  /** Places the buttons for the nth display. */
  arrange(nth: number): void {
    const every = Number(state.adReceiveCheckBox.changeBtnCount ?? 0);
    if (every === 0) return;
    const [first, second] = nth % every === 0 ? [...this.places].reverse() : this.places;
    this.buttons[0].position.copyFrom(first!);
    this.buttons[1].position.copyFrom(second!);
    if (this.mark && this.markAside)
      this.mark.position.set(first!.x + this.markAside.x, first!.y + this.markAside.y);
  }
}

const placeOf = ({ x, y }: Node2D): Point => ({ x, y });

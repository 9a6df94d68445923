import { CHANNELS, PaintedPicture, SIZE, WHOLE } from '../../../engine/world/paint/PaintedPicture.ts';
import { type Spot, sweepDisc } from '../../../engine/world/paint/sweep.ts';
import { GameTables } from '../tables/GameTables.ts';

const RADIUS = 20;
/** So near to the goal, a pixel counts as painted. */
const CLOSE = 20;
/** Shares of the picture's own count at which the step is done, and at which the bar goes on. */
const DONE = 0.8;
const [AHEAD, PART] = [1.1, 0.1];
/** A swift pen presses down every so many pixels of its way. */
const APART = 8;
/** So far apart are the pixels that are looked at for what is left. */
const LOOKS_EVERY = 8;

interface Heard {
  /** Another tenth is painted. */
  goesOn(): void;
  done(): void;
}

/** Brings a picture onto a nail, where the pen goes. */
export class ColorPainter {
  private readonly nail: PaintedPicture;
  private readonly counted = new Uint8Array(SIZE * SIZE);
  private readonly budget: number;
  private nTextures = 0;
  private _pencent = PART;
  private last: Spot | undefined;
  /** The last stroke has changed something. */
  bCut = false;

  /** From what the nail wears now to the picture with that number, from 1. */
  constructor(
    begins: Readonly<Uint8Array>,
    private readonly purposePixs: Readonly<Uint8Array>,
    number: number,
    private readonly heard: Heard,
  ) {
    this.nail = new PaintedPicture(begins as Uint8Array);
    this.budget = GameTables.DrawPixs[number]!;
  }

  get texture() {
    return this.nail.texture;
  }
  get isDone(): boolean {
    return this.nTextures >= this.budget * DONE;
  }

  /** Pixels here and there that are still to be painted, once something has been. */
  left(): Spot[] {
    const spots: Spot[] = [];
    if (this.nTextures === 0) return spots;
    for (let y = 0; y < SIZE; y += LOOKS_EVERY)
      for (let x = 0; x < SIZE; x += LOOKS_EVERY) {
        const pixel = y * SIZE + x;
        if (this.purposePixs[pixel * CHANNELS + 3] !== 0 && !this.counted[pixel]) spots.push({ x, y });
      }
    return spots;
  }

  /** Leads the pen to a pixel; without one it is lifted. */
  onHitRay(to: Spot | undefined): void {
    const { last = to } = this;
    this.last = to;
    this.bCut = false;
    if (!to || !last) return;
    const presses = Math.max(Math.ceil(Math.hypot(to.x - last.x, to.y - last.y) / APART), 1);
    for (let press = 1; press <= presses && !this.isDone; press++) {
      const share = press / presses;
      this.Painting({ x: last.x + (to.x - last.x) * share, y: last.y + (to.y - last.y) * share });
    }
    if (this.isDone) this.heard.done();
    else if (AHEAD * this.nTextures > this.budget * this._pencent) {
      this._pencent += PART;
      this.heard.goesOn();
    }
  }

  dispose(): void {
    this.nail.dispose();
  }

  /** Pixels take the picture's colour; those that have it already count, each once. */
  private Painting(at: Spot): void {
    const { pixels } = this.nail;
    const { purposePixs: goal, counted } = this;
    const area = sweepDisc({ from: at, to: at }, RADIUS, WHOLE, (pixel) => {
      const first = pixel * CHANNELS;
      if (goal[first + 3] === 0 || counted[pixel] || this.isDone) return;
      this.bCut = true;
      const isThere = [0, 1, 2].every(
        (part) => Math.abs(pixels[first + part]! - goal[first + part]!) < CLOSE,
      );
      if (isThere) {
        counted[pixel] = 1;
        this.nTextures++;
      }
      for (let part = 0; part < CHANNELS; part++) pixels[first + part] = goal[first + part]!;
    });
    this.nail.touch(area);
  }
}

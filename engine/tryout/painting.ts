/*
 * Turns a ball and paints on it where the pointer meets its surface. Each update casts a ray from
 * the pointer, sweeps the tool from the last spot to the new one and reports the share painted.
 * `paint` is the one place that colours a pixel, and it marks the same pixel in `painted`, so
 * picture and percentage stay together.
 */
import { type Mesh, SphereGeometry } from 'three';
import { addScript } from '../script/life.ts';
import { Script } from '../script/Script.ts';
import { Coverage } from '../world/paint/Coverage.ts';
import { CHANNELS, PaintedPicture, SIZE, WHOLE } from '../world/paint/PaintedPicture.ts';
import { type Spot, sweepDisc, sweepSquare } from '../world/paint/sweep.ts';
import { touchSurface } from '../world/paint/touchSurface.ts';
import type { ToyMaterial } from '../world/toy.ts';
import { addToy, anyColor, openPlayground, pointed } from './playground.ts';

// For developers: a ball turns, and the pointer paints on it.

const FAR = 100;
const TOOL = 18;
/** Degrees in a tick. */
const TURN = 0.4;

let color = [255, 90, 140];
let sweep: typeof sweepDisc | typeof sweepSquare = sweepDisc;
const picture = new PaintedPicture(new Uint8Array(SIZE * SIZE * CHANNELS).fill(255));
const painted = new Coverage();

function paint(pixel: number): void {
  // Only the first three channels are written; any further one keeps its value.
  for (let channel = 0; channel < 3; channel++) picture.pixels[pixel * CHANNELS + channel] = color[channel]!;
  painted.mark(pixel);
}

class Ball extends Script<Mesh> {
  say = (_line: string): void => {};
  private last: Spot | undefined;

  override onUpdate(): void {
    this.owner.rotation.y += (TURN * Math.PI) / 180;
    const { origin, direction } = pointed();
    const end = direction.clone().multiplyScalar(FAR).add(origin);
    const spot = touchSurface(this.owner, origin, end)?.spot;
    // Over the seam of the picture, the tool begins anew.
    const from = this.last && spot && Math.abs(this.last.x - spot.x) < SIZE / 2 ? this.last : spot;
    // Sweeping from the last spot closes the gaps a quick pointer would leave. Off the ball,
    // `last` becomes undefined, so the next touch starts with a single dab instead of a line
    // across.
    if (spot && from) picture.touch(sweep({ from, to: spot }, TOOL, WHOLE, paint));
    this.last = spot;
    this.say(`${((100 * painted.done) / (SIZE * SIZE)).toFixed(1)} % painted`);
  }
}

const { say } = await openPlayground({
  'disc or square': () => {
    sweep = sweep === sweepDisc ? sweepSquare : sweepDisc;
  },
  'another colour': () => {
    // '#ff8a1f' is cut at 1, 3 and 5 into ff, 8a and 1f, which gives 255, 138 and 31.
    color = [1, 3, 5].map((at) => Number.parseInt(anyColor().slice(at, at + 2), 16));
  },
  // Both have to be reset, or the percentage would go on counting paint that is gone.
  clean: () => {
    picture.cover(new Uint8Array(SIZE * SIZE * CHANNELS).fill(255));
    painted.clear();
  },
});
const ball = addToy(new SphereGeometry(3.4, 48, 32), '#ffffff', [0, 3.6, 0]);
(ball.material as ToyMaterial).map = picture.texture;
addScript(ball, Ball, { say });

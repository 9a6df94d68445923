/*
 * Times strokes on a textured sphere and reports their median as a single row. Each pass finds a
 * spot on the ball, sweeps a disc up to it and hands the result to the picture whose texture the
 * ball wears. Scene and first frame come before the timed loop, so their cost stays out.
 */
import { Mesh, MeshBasicMaterial, SphereGeometry, Vector3 } from 'three';
import { drawFrame } from '../../../engine/stage/drawing.ts';
import { startEngine } from '../../../engine/stage/start.ts';
import { CHANNELS, PaintedPicture, WHOLE } from '../../../engine/world/paint/PaintedPicture.ts';
import { sweepDisc } from '../../../engine/world/paint/sweep.ts';
import { touchSurface } from '../../../engine/world/paint/touchSurface.ts';
import { showWorld, World } from '../../../engine/world/World.ts';
import type { Row } from '../row.ts';

const MOVES = 400;
const TOOL = 24;
/** Pixels that a quick finger makes in a tick. */
const STEP = 40;

/** A quick finger that paints on a ball: what a game pays for each move, with what goes to the graphics card. */
export async function painting(): Promise<Row[]> {
  await startEngine({ width: 375, height: 667 });
  const world = new World();
  const picture = new PaintedPicture();
  const ball = new Mesh(new SphereGeometry(1, 48, 32), new MeshBasicMaterial({ map: picture.texture }));
  world.add(ball);
  showWorld(world);
  drawFrame();
  const times: number[] = [];
  for (let move = 0; move < MOVES; move++) {
    const start = performance.now();
    // Stays within ±0.9, inside the ball's radius of 1, so the line from z = 5 to z = 0 crosses
    // the surface: at 0.9, near z = 0.44.
    const height = Math.sin(move / 20) * 0.9;
    const spot = touchSurface(ball, new Vector3(0, height, 5), new Vector3(0, height, 0))?.spot;
    if (!spot) continue;
    const way = { from: { x: spot.x - STEP, y: spot.y }, to: spot };
    picture.touch(
      sweepDisc(way, TOOL, WHOLE, (pixel) =>
        picture.pixels.fill(move, pixel * CHANNELS, pixel * CHANNELS + 3),
      ),
    );
    times.push(performance.now() - start);
  }
  // With 400 times this takes index 200, so a few slow moves hardly shift the figure.
  const median = times.sort((one, other) => one - other)[times.length >> 1]!;
  return [{ what: 'Painting on a model: one move of a quick finger', figure: median, unit: 'ms', most: 0.5 }];
}

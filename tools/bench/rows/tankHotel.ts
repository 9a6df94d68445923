import { resizeDrawing, threeRenderer } from '../../../engine/stage/drawing.ts';
import { startEngine } from '../../../engine/stage/start.ts';
import { clock } from '../../../engine/time/Clock.ts';
import { fillRecord } from '../../../games/tank/hotel/testing/fullHotel.ts';
import { openQuietly, prepare } from '../../../games/tank/hotel/testing/hotel.ts';
import { SimplePlayer } from '../../../games/tank/hotel/testing/SimplePlayer.ts';
import type { Row } from '../row.ts';

/** Seconds until the hotel is full of guests, and for which the player then runs through it. */
const FILLS = 90;
const RUNS = 60;
const SECOND = 60;
/** Pixels for a design unit. Pictures this small cost the card nothing. */
const TINY = 0.02;

/** The hotel with everything built and some thirty people in it. */
export async function tankHotel(): Promise<Row[]> {
  await prepare();
  await startEngine({ width: 720, height: 1280 });
  clock.advance = () => {};
  resizeDrawing(TINY);
  fillRecord();
  const game = openQuietly();
  const player = new SimplePlayer(game);
  const costs: number[] = [];
  let [calls, triangles] = [0, 0];
  for (let second = 0; second < FILLS + RUNS; second++) {
    const start = performance.now();
    for (let tick = 0; tick < SECOND; tick++) {
      player.play();
      clock.step();
    }
    if (second < FILLS) continue;
    costs.push((performance.now() - start) / SECOND);
    clock.draw();
    const { render } = threeRenderer().info;
    calls = Math.max(calls, render.calls);
    triangles = Math.max(triangles, render.triangles);
  }
  const tick = costs.sort((one, other) => one - other)[costs.length >> 1]!;
  return [
    { what: 'A full hotel: one tick', figure: tick, unit: 'ms', most: 2 },
    { what: 'A full hotel: draw calls, at most', figure: calls, unit: '', most: 80 },
    { what: 'A full hotel: triangles, at most', figure: triangles, unit: '', most: 150_000 },
  ];
}

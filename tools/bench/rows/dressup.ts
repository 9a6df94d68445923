import { type Mesh, Vector3 } from 'three';
import { breathe } from '../../../common/testing/breathe.ts';
import { childNamed } from '../../../engine/script/find.ts';
import { endLife } from '../../../engine/script/life.ts';
import { resizeDrawing, threeRenderer } from '../../../engine/stage/drawing.ts';
import { clock } from '../../../engine/time/Clock.ts';
import { sendPaint } from '../../../engine/world/paint/PaintedPicture.ts';
import { touchSurface } from '../../../engine/world/paint/touchSurface.ts';
import { EventManager } from '../../../games/dressup/events/EventManager.ts';
import { READY } from '../../../games/dressup/paint/rules.ts';
import { Workbench } from '../../../games/dressup/paint/Workbench.ts';
import { partOf } from '../../../games/dressup/room/parts.ts';
import { GameManager } from '../../../games/dressup/save/GameManager.ts';
import { ModelManager } from '../../../games/dressup/start/ModelManager.ts';
import { ModelData } from '../../../games/dressup/tables/ModelData.ts';
import { openGame } from '../../../games/dressup/testing/game.ts';
import { playOn } from '../../../games/dressup/testing/plain.ts';
import type { Row } from '../row.ts';

/** Pixels for a design unit. Pictures this small cost the card nothing. */
const TINY = 0.02;
/** Ticks of a stroke down and up, and how many of them are measured. */
const STROKE = 90;
const STROKES = 5;
/** The look with the most triangles: three flounces under a head of curls. */
const FULLEST = 7;

/** A whole level as it is drawn, and then what a tick of painting costs on each garment. */
export async function dressup(): Promise<Row[]> {
  await openGame();
  clock.advance = () => {};
  resizeDrawing(TINY);
  const drawn = await aLevel();
  const { spray, brush, ray } = paintAll();
  const painting = 'Painting a garment: a tick';
  return [
    {
      what: `${painting} with the can and its upload, without the ray`,
      figure: spray - ray,
      unit: 'ms',
      most: 1,
    },
    {
      what: `${painting} with the roller and its upload, without the ray`,
      figure: brush - ray,
      unit: 'ms',
      most: 1,
    },
    { what: `${painting} with all, at most`, figure: Math.max(spray, brush), unit: 'ms', most: 4 },
    { what: 'The dress-up game: draw calls, at most', figure: drawn.calls, unit: '', most: 60 },
    { what: 'The dress-up game: triangles, at most', figure: drawn.triangles, unit: '', most: 100_000 },
  ];
}

async function aLevel(): Promise<{ calls: number; triangles: number }> {
  const most = { calls: 0, triangles: 0 };
  const { gameInfo } = GameManager.getIns();
  gameInfo.completeness = Array(FULLEST).fill(3);
  EventManager.getIns().emit('EVENT_INIT');
  while (gameInfo.completeness.length === FULLEST) {
    playOn();
    clock.draw();
    const { calls, triangles } = threeRenderer().info.render;
    Object.assign(most, {
      calls: Math.max(calls, most.calls),
      triangles: Math.max(triangles, most.triangles),
    });
    await breathe();
  }
  return most;
}

/** Milliseconds of a tick on the garment that costs most, and of a ray alone. */
function paintAll(): { spray: number; brush: number; ray: number } {
  const world = ModelManager.getIns().getRes('Main');
  const hanger = partOf(world, 'yijia');
  const bench = new Workbench({ world, hanger });
  const found = ModelData.map(({ id, top, heigth }) => {
    const cloth = ModelManager.getIns().getRes(`yifu${id}`);
    hanger.add(cloth);
    bench.begin(cloth, id);
    // Each stroke brings something new: what is covered already costs nothing.
    const spray = costOf((number) => {
      bench.colorCloth(number + 1);
      return stroke(bench, heigth);
    });
    void bench.onSPRAYComplete();
    clock.step(30);
    const brush = costOf((number) => {
      bench.brushCloth(number + 1);
      return stroke(bench, heigth);
    });
    bench.release();
    const surface = (childNamed(cloth, 'touch') ?? partOf(cloth, 'yifu')) as Mesh;
    const [from, to] = [0.7, 0].map((z) => new Vector3(0, top - heigth / 2, z)) as [Vector3, Vector3];
    const ray = costOf(() => () => void touchSurface(surface, from, to));
    endLife(cloth);
    return { spray, brush, ray };
  });
  const most = (name: keyof (typeof found)[number]) => Math.max(...found.map((costs) => costs[name]));
  return { spray: most('spray'), brush: most('brush'), ray: most('ray') };
}

/** Brings a tool to a garment, and answers with what moves it up and down there by a tick. */
function stroke(bench: Workbench, heigth: number): () => void {
  clock.step(15);
  clock.draw();
  bench.press(0, 0);
  let tick = 0;
  return () => {
    const depth = Math.abs(((tick++ / 45) % 2) - 1);
    bench.move(-150, ((depth - 0.5) * heigth - READY.below) * 1000, 1);
    bench.updateGame();
    sendPaint(threeRenderer());
  };
}

/** Milliseconds for a tick in the middle of some strokes. */
function costOf(begin: (number: number) => () => void): number {
  const costs = Array.from({ length: STROKES }, (_, number) => {
    const tick = begin(number);
    const start = performance.now();
    for (let ticks = 0; ticks < STROKE; ticks++) tick();
    return (performance.now() - start) / STROKE;
  });
  return costs.sort((one, other) => one - other)[STROKES >> 1]!;
}

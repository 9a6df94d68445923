import { Vector3 } from 'three';
import { Body } from '../../../engine/bodies/Body.ts';
import { addScript, getScripts } from '../../../engine/script/life.ts';
import { resizeDrawing, threeRenderer } from '../../../engine/stage/drawing.ts';
import { startEngine } from '../../../engine/stage/start.ts';
import { clock } from '../../../engine/time/Clock.ts';
import { ESceneEvent } from '../../../games/rope/bus/events.ts';
import { MesManager } from '../../../games/rope/bus/MesManager.ts';
import { withPrefab } from '../../../games/rope/play/effect/withPrefab.ts';
import { LevelManager } from '../../../games/rope/play/level/LevelManager.ts';
import { Box } from '../../../games/rope/play/prop/Box.ts';
import { MainDataProxy } from '../../../games/rope/save/MainDataProxy.ts';
import { LevelDataProxy } from '../../../games/rope/tables/LevelDataProxy.ts';
import { beginLevel, openPlay } from '../../../games/rope/testing/play.ts';
import type { Row } from '../row.ts';

// Runs in the browser: the rope game's levels, played by hand without their screens.

const BODIES = 40;
const TICKS = 240;
/** Ticks that are measured together: single ones are too short for the page's clock. */
const TOGETHER = 5;
/** Pixels for a design unit. Pictures this small cost the card nothing. */
const TINY = 0.02;

export async function ropeLevels(): Promise<Row[]> {
  document.head.append(Object.assign(document.createElement('base'), { href: '/games/rope/' }));
  await startEngine({ width: 750, height: 1334 });
  clock.advance = () => {};
  resizeDrawing(TINY);
  await openPlay();
  let [calls, triangles] = [0, 0];
  const levels = LevelDataProxy.instance.dataList;
  for (const level of levels.keys()) {
    await beginLevel(level, 3);
    clock.step(30);
    clock.draw();
    const { render } = threeRenderer().info;
    calls = Math.max(calls, render.calls);
    triangles = Math.max(triangles, render.triangles);
  }
  // The hand has put on its glove by now.
  clock.draw();
  const untilNext = await timeOfNext();
  return [
    {
      what: `A level of the rope game with ${BODIES} bodies: one tick`,
      figure: await timeOfTick(),
      unit: 'ms',
      most: 2,
    },
    { what: 'The rope game: draw calls, at most', figure: calls, unit: '', most: 120 },
    { what: 'The rope game: triangles, at most', figure: triangles, unit: '', most: 150_000 },
    { what: 'The rope game: until the next level is seen', figure: untilNext, unit: 'ms', most: 300 },
  ];
}

/** Blows a heap of crates about, with everybody in the level between them. */
async function timeOfTick(): Promise<number> {
  await beginLevel(0, 3);
  const level = LevelManager.level!.node!;
  let bodies = 0;
  level.traverse((node) => {
    bodies += getScripts(node, Body).length;
  });
  for (; bodies < BODIES; bodies++) {
    const at = bodies;
    await withPrefab('Wooden_Box', (crate) => {
      crate.position.set((at % 4) - 1.5, Math.floor(at / 12) * 1.05, 9 + (Math.floor(at / 4) % 3) * 1.1);
      level.add(crate);
      addScript(crate, Box).TryOpenRigidBody();
    });
  }
  clock.step(2);
  const costs: number[] = [];
  for (let tick = 0; tick < TICKS; tick += TOGETHER) {
    if (tick % 60 === 0) MesManager.event(ESceneEvent.Explode, [new Vector3(0, 0, 10), 4]);
    const start = performance.now();
    clock.step(TOGETHER);
    costs.push((performance.now() - start) / TOGETHER);
  }
  return costs.sort((one, other) => one - other)[costs.length >> 1]!;
}

/** From the tap that asks for the next level to its first picture. */
async function timeOfNext(): Promise<number> {
  MainDataProxy.instance.data.level = 0;
  const start = performance.now();
  MesManager.event(ESceneEvent.GameStart);
  while (LevelManager.level?.ifDelete !== false) await new Promise((next) => setTimeout(next));
  clock.step();
  clock.draw();
  return performance.now() - start;
}

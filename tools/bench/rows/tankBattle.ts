import { resizeDrawing, threeRenderer } from '../../../engine/stage/drawing.ts';
import { startEngine } from '../../../engine/stage/start.ts';
import { clock } from '../../../engine/time/Clock.ts';
import { cengJi } from '../../../games/tank/battle/buildings/storeys.ts';
import type { LevelDirector } from '../../../games/tank/battle/LevelDirector.ts';
import { placeOf } from '../../../games/tank/battle/space.ts';
import { allLevels, openRealLevel } from '../../../games/tank/battle/testing/realLevel.ts';
import type { Row } from '../row.ts';

/** Everybody has woken by then and fires. */
const WAKES = 240;
/** The time in which a house falls and comes to rest. */
const FALLS = 150;
/** Ticks that are measured together: single ones are too short for the page's clock. */
const TOGETHER = 5;
/** Pixels for a design unit. Pictures this small cost the card nothing. */
const TINY = 0.02;

/** The fullest of the tank game's levels, while everybody fires and then while a house comes down. */
export async function tankBattle(): Promise<Row[]> {
  document.head.append(Object.assign(document.createElement('base'), { href: '/games/tank/' }));
  await startEngine({ width: 720, height: 1280 });
  clock.advance = () => {};
  resizeDrawing(TINY);
  const found = { battle: 0, falling: 0, calls: 0, triangles: 0 };
  for (const number of await allLevels()) {
    const { level, end } = await openRealLevel(number);
    level.gameStart();
    level.kaishiyouxi = true;
    clock.step(WAKES);
    raise(found, { battle: costOf(60), ...drawn() });
    blowUpHouse(level);
    raise(found, { falling: costOf(FALLS), ...drawn() });
    end();
  }
  return [
    { what: 'A battle of tanks: one tick', figure: found.battle, unit: 'ms', most: 2 },
    { what: 'A battle of tanks: a tick while a house falls', figure: found.falling, unit: 'ms', most: 2 },
    { what: 'A battle of tanks: draw calls, at most', figure: found.calls, unit: '', most: 120 },
    { what: 'A battle of tanks: triangles, at most', figure: found.triangles, unit: '', most: 150_000 },
  ];
}

function raise<Figures extends Record<string, number>>(most: Figures, now: Partial<Figures>): void {
  for (const [name, figure] of Object.entries(now) as [keyof Figures, number][])
    most[name] = Math.max(most[name], figure) as Figures[keyof Figures];
}

/** Milliseconds for a tick in the middle of so many. */
function costOf(ticks: number): number {
  const costs = Array.from({ length: ticks / TOGETHER }, () => {
    const start = performance.now();
    clock.step(TOGETHER);
    return (performance.now() - start) / TOGETHER;
  });
  return costs.sort((one, other) => one - other)[costs.length >> 1]!;
}

function drawn(): { calls: number; triangles: number } {
  clock.draw();
  const { calls, triangles } = threeRenderer().info.render;
  return { calls, triangles };
}

/** Takes the lowest storey from the highest house. */
function blowUpHouse(level: LevelDirector): void {
  const [highest] = [...level.suiPian].sort(
    (one, other) => other.rootQiangTi.length - one.rootQiangTi.length,
  );
  const blow = { level, source: level.playerControl, from: placeOf(level.playerControl), power: 280 };
  for (const piece of [...(highest?.rootQiangTi ?? [])].filter(({ name }) => name === 'Body1'))
    cengJi(piece, blow);
}

import { breathe } from '../../../common/testing/breathe.ts';
import { loader } from '../../../engine/load/loader.ts';
import { resizeDrawing, threeRenderer } from '../../../engine/stage/drawing.ts';
import { clock } from '../../../engine/time/Clock.ts';
import { sendPaint } from '../../../engine/world/paint/PaintedPicture.ts';
import { NailSalonScene } from '../../../games/nailsalon/scene/NailSalonScene.ts';
import { GameGlobals } from '../../../games/nailsalon/state/GameGlobals.ts';
import { Filing, Polishing } from '../../../games/nailsalon/state/phases.ts';
import { GameTables } from '../../../games/nailsalon/tables/GameTables.ts';
import { LEVEL_TABLE, type LevelTable } from '../../../games/nailsalon/tables/LevelRecord.ts';
import { atMenu, beginAnew, openGame } from '../../../games/nailsalon/testing/game.ts';
import { playOn } from '../../../games/nailsalon/testing/plain.ts';
import type { Row } from '../row.ts';

/** The steps by their numbers in the game. */
const STEPS = [
  '',
  'cutting',
  'polishing',
  'filing',
  'painting a picture',
  'spraying a sticker',
  'an ornament',
];
/** A level with all of them: for the hand, then for three fingers. */
const ALL = { GameState: [1, 2, 3, 4, 5, 6], DrawAt: [4, 6, 8], Shape: 2, Task: [1, 1, 1, 1] };
/** Pixels for a design unit. Pictures this small cost the card nothing. */
const TINY = 0.02;

/** A customer who wants everything: what each move of the finger costs, and each step that comes onto the table. */
export async function nailsalon(): Promise<Row[]> {
  await openGame();
  clock.advance = () => {};
  resizeDrawing(TINY);
  Object.assign(loader.get<LevelTable>(LEVEL_TABLE)!.L1!, ALL);
  await beginAnew();
  const moves = STEPS.map((): number[] => []);
  const most = { calls: 0, triangles: 0, laid: 0 };
  while (!(GameGlobals.nShowScene > 1 && atMenu())) {
    const { nGameState: step, nStateSteps: before } = GameGlobals;
    let isFirst = true;
    let from = performance.now();
    playOn(() => {
      const painted = sendPaint(threeRenderer());
      if (isWork(step, painted)) moves[step]!.push(performance.now() - from);
      // Pictures take long without a graphics chip: one is drawn for all moves until the finger is lifted.
      if (isFirst) Object.assign(most, atMost(most, drawn()));
      isFirst = false;
      from = performance.now();
    });
    if (GameGlobals.bStart && GameGlobals.nStateSteps > before) most.laid = Math.max(most.laid, await laid());
    await breathe();
  }
  const hand = 'A customer in the nail salon';
  return [
    ...STEPS.slice(1).map((name, at) => ({
      what: `${hand}: a move while ${at < 5 ? name : `${name} waits`}, with its upload`,
      figure: typical(moves[at + 1]!),
      unit: 'ms' as const,
      most: 1,
    })),
    { what: `${hand}: draw calls, at most`, figure: most.calls, unit: '', most: 60 },
    { what: `${hand}: triangles, at most`, figure: most.triangles, unit: '', most: 120_000 },
    {
      what: `${hand}: until the next step’s things lie there, at most`,
      figure: most.laid,
      unit: 'ms',
      most: 300,
    },
  ];
}

/** The mean of the middle half: other work on the machine doesn't count, and the page's clock is coarse. */
function typical(values: number[]): number {
  const sorted = values.sort((one, other) => one - other);
  const middle = sorted.slice(values.length >> 2, Math.ceil(values.length * 0.75));
  return middle.reduce((sum, value) => sum + value, 0) / middle.length;
}

/** Whether a move has done something, and not only waited for the list or the next step. */
function isWork(step: number, painted: number): boolean {
  const { nSteps } = GameGlobals;
  if (step === GameTables.State_Swear) return nSteps === Polishing.Brushes;
  if (step === GameTables.State_Mill) return nSteps >= Filing.FirstSide;
  return step === GameTables.State_Cut || step === GameTables.State_Beautify || painted > 0;
}

function drawn(): { calls: number; triangles: number } {
  clock.draw();
  const { calls, triangles } = threeRenderer().info.render;
  return { calls, triangles };
}

const atMost = (one: { calls: number; triangles: number }, other: typeof one): typeof one => ({
  calls: Math.max(one.calls, other.calls),
  triangles: Math.max(one.triangles, other.triangles),
});

/** Milliseconds until what the next step needs lies on the table. */
async function laid(): Promise<number> {
  const start = performance.now();
  const name = `LvNode${Math.min(GameGlobals.nGameState, 4)}`;
  while (!NailSalonScene.instance.parts.gameNode.children.some((node) => node.name === name)) await breathe();
  return performance.now() - start;
}

import { afterEach, beforeAll, expect, it, vi } from 'vitest';
import { breathe } from '../../../common/testing/breathe.ts';
import { loader } from '../../../engine/load/loader.ts';
import { Finger } from '../../../engine/testing/Finger.ts';
import { clock } from '../../../engine/time/Clock.ts';
import { AudioManager } from '../sound/AudioManager.ts';
import { GameGlobals } from '../state/GameGlobals.ts';
import { GameTables } from '../tables/GameTables.ts';
import { LEVEL_TABLE, type LevelTable } from '../tables/LevelRecord.ts';
import { beginAnew, openGame } from '../testing/game.ts';
import { playOn } from '../testing/plain.ts';

/** Half the length and width of the nail, in units of the stage, and how far aside each stroke ends. */
const NAIL = { long: 190, wide: 75 };
const ENDS_ASIDE = 60;
/** Lines lie beside each other, as shares of half the nail's width. */
const LINES_AT = [-0.8, -0.4, 0, 0.4, 0.8];
const MOVES = 14;
const MOST_STROKES = 40;
const MOST_ACTS = 300;

beforeAll(openGame);
afterEach(() => vi.restoreAllMocks());

/** Draws one line over the nail from its tip to its root, or back, wherever the tool was left. */
function drawLine(finger: Finger, line: number, way: number): void {
  const x = 360 + NAIL.wide * LINES_AT[line % LINES_AT.length]!;
  finger.down(x, 640 - way * NAIL.long);
  for (let move = 1; move <= MOVES; move++) finger.move(x, 640 + way * NAIL.long * ((2 * move) / MOVES - 1));
  finger.up();
  clock.step(30);
}

/** Rubs the nail from end to end, and always begins at its middle again, wherever the tool was left. */
function rubNail(finger: Finger, stroke: number): void {
  finger.down(360, 640);
  for (let move = 1; move <= MOVES; move++) {
    const rubbed = stroke * MOVES + move;
    finger.move(360 + NAIL.wide * Math.sin(rubbed / 9), 640 + NAIL.long * Math.sin(rubbed / 4));
  }
  finger.move(360 + ENDS_ASIDE, 640).up();
  clock.step(30);
}

const TOOLS = { drill: GameTables.State_Cut, pen: GameTables.State_Draw };
const HANDS = {
  'rubs only the nail itself, though the tool slips aside each time,': rubNail,
  'draws line by line towards the root': (finger: Finger, line: number) => drawLine(finger, line, 1),
  'draws line by line towards the tip': (finger: Finger, line: number) => drawLine(finger, line, -1),
};

it.each(
  (['drill', 'pen'] as const).flatMap((tool) =>
    (Object.keys(HANDS) as (keyof typeof HANDS)[]).map((hand) => [tool, hand] as const),
  ),
)('with the %s, whoever %s is done', async (tool, hand) => {
  const state = TOOLS[tool];
  vi.spyOn(clock, 'advance').mockImplementation(() => {});
  const levels = Object.values(loader.get<LevelTable>(LEVEL_TABLE)!);
  const nCurScene = levels.findIndex(({ GameState }) => GameState.includes(state)) + 1;
  await beginAnew({ nCurScene });
  const isDue = () => GameGlobals.bStart && GameGlobals.nGameState === state && GameGlobals.curTool?.visible;
  for (let act = 0; !isDue() && act < MOST_ACTS; act++) {
    playOn();
    await breathe();
  }
  const heard = vi.spyOn(AudioManager.inst, 'playSound');
  const isPraised = () => heard.mock.calls.some(([sound]) => sound === 'praise');
  const finger = new Finger();
  for (let stroke = 0; !isPraised() && stroke < MOST_STROKES; stroke++) HANDS[hand](finger, stroke);
  expect(isPraised()).toBe(true);
});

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
const MOVES = 14;
const MOST_STROKES = 40;
const MOST_ACTS = 300;

beforeAll(openGame);
afterEach(() => vi.restoreAllMocks());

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

it.each([
  ['the drill', GameTables.State_Cut],
  ['the pen', GameTables.State_Draw],
])(
  'whoever rubs only the nail itself is done with %s, though it slips aside each time',
  async (_tool, state) => {
    vi.spyOn(clock, 'advance').mockImplementation(() => {});
    const levels = Object.values(loader.get<LevelTable>(LEVEL_TABLE)!);
    const nCurScene = levels.findIndex(({ GameState }) => GameState.includes(state)) + 1;
    await beginAnew({ nCurScene });
    const isDue = () =>
      GameGlobals.bStart && GameGlobals.nGameState === state && GameGlobals.curTool?.visible;
    for (let act = 0; !isDue() && act < MOST_ACTS; act++) {
      playOn();
      await breathe();
    }
    const heard = vi.spyOn(AudioManager.inst, 'playSound');
    const isPraised = () => heard.mock.calls.some(([sound]) => sound === 'praise');
    const finger = new Finger();
    for (let stroke = 0; !isPraised() && stroke < MOST_STROKES; stroke++) rubNail(finger, stroke);
    expect(isPraised()).toBe(true);
  },
);

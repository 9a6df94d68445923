/*
 * Leads the drill and the pen over a nail whose middle is at 360, 640 on the stage, and checks
 * that different ways of rubbing all get it done and that the tool stands where it should. The
 * function take opens the first level with the tool's step and plays on until the tool is ready.
 * It also mutes clock.advance, so the tests step the clock themselves and can count in ticks.
 * Success is read from the praise sound, from the tool's position or from the pieces left on the
 * nail.
 */
import { Vector3 } from 'three';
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
import { STAGE_UNITS } from './overNail.ts';

/** Half the length and width of the nail, in units of the stage, and how far aside each stroke ends. */
const NAIL = { long: 190, wide: 75 };
const ENDS_ASIDE = 60;
/** Lines lie beside each other, as shares of half the nail's width. */
const LINES_AT = [-0.8, -0.4, 0, 0.4, 0.8];
const MOVES = 14;
/** Ticks until the camera is over the table; the finger may begin before. */
const CAMERA_COMES = 120;
/**
 * More than a tool needs to lie down: 400 ms of waiting and 250 ms of way are 39 ticks at 60 a
 * second.
 */
const LOOKS_TICKS = 60;
/**
 * This and MOST_ACTS bound the loops, so that a tool that never gets done fails the test instead
 * of hanging it.
 */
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
  // Half a second is longer than the 400 ms a tool waits before it lies down, so the next stroke
  // may find it already on its way.
  clock.step(30);
}

/** Rubs the nail from end to end, and always begins at its middle again, wherever the tool was left. */
function rubNail(finger: Finger, stroke: number): void {
  finger.down(360, 640);
  for (let move = 1; move <= MOVES; move++) {
    // Counted on over the strokes: stroke 1 starts with 15, where stroke 0 ended with 14.
    // Otherwise each stroke would rub the same path again.
    const rubbed = stroke * MOVES + move;
    finger.move(360 + NAIL.wide * Math.sin(rubbed / 9), 640 + NAIL.long * Math.sin(rubbed / 4));
  }
  finger.move(360 + ENDS_ASIDE, 640).up();
  clock.step(30);
}

/** Begins far beside the nail, comes onto it, and rubs it from end to end before the finger lifts. */
function comeFromAside(finger: Finger, stroke: number): void {
  // 250 units from the middle, while a finger touches the nail up to about 108 (0.027 of the world
  // times 4000).
  finger.down(110, 640);
  for (let x = 140; x < 360; x += 30) finger.move(x, 640);
  for (let move = 1; move <= 2 * MOVES; move++) {
    const rubbed = 2 * stroke * MOVES + move;
    finger.move(360 + NAIL.wide * Math.sin(rubbed / 9), 640 + NAIL.long * Math.sin(rubbed / 4));
  }
  finger.up();
  clock.step(30);
}

/** Plays on until that tool waits for the finger. */
async function take(tool: keyof typeof TOOLS): Promise<void> {
  const state = TOOLS[tool];
  vi.spyOn(clock, 'advance').mockImplementation(() => {});
  const levels = Object.values(loader.get<LevelTable>(LEVEL_TABLE)!);
  // Levels count from 1, the list from 0.
  const nCurScene = levels.findIndex(({ GameState }) => GameState.includes(state)) + 1;
  await beginAnew({ nCurScene });
  const isDue = () => GameGlobals.bStart && GameGlobals.nGameState === state && GameGlobals.curTool?.visible;
  for (let act = 0; !isDue() && act < MOST_ACTS; act++) {
    playOn();
    await breathe();
  }
}

const TOOLS = { drill: GameTables.State_Cut, pen: GameTables.State_Draw };
const HANDS = {
  'rubs only the nail itself, though the tool slips aside each time,': rubNail,
  'comes onto the nail from beside': comeFromAside,
  'draws line by line towards the root': (finger: Finger, line: number) => drawLine(finger, line, 1),
  'draws line by line towards the tip': (finger: Finger, line: number) => drawLine(finger, line, -1),
};

it.each(
  (['drill', 'pen'] as const).flatMap((tool) =>
    (Object.keys(HANDS) as (keyof typeof HANDS)[]).map((hand) => [tool, hand] as const),
  ),
)('with the %s, whoever %s is done', async (tool, hand) => {
  await take(tool);
  // Listens only from here, since the steps played on the way to this tool may have been praised
  // as well.
  const heard = vi.spyOn(AudioManager.inst, 'playSound');
  const isPraised = () => heard.mock.calls.some(([sound]) => sound === 'praise');
  const finger = new Finger();
  for (let stroke = 0; !isPraised() && stroke < MOST_STROKES; stroke++) HANDS[hand](finger, stroke);
  expect(isPraised()).toBe(true);
});

it('a second finger takes the drill over, and what lies between the two stays whole', async () => {
  await take('drill');
  clock.step(CAMERA_COMES);
  // This is the live list of children: a piece that is taken off its parent later is missing from
  // it, so the checks below see what the drill has done.
  const { children } = GameGlobals.curTool!.parent!.getObjectByName('NailPart')!;
  const middle = children.find(({ position: { x, z } }) => Math.hypot(x, z + 1.2) < 0.3);
  const first = new Finger().down(360, 640 + NAIL.long);
  // The first finger is still down at the root when this one touches the tip, 380 units away.
  const second = new Finger(2).down(360, 640 - NAIL.long);
  clock.step(5);
  expect(children).toContain(middle);
  expect(children.length).toBeLessThan(20);
  for (const finger of [second, first]) finger.up();
});

it('a tool that comes to the finger is seen on its way there', async () => {
  await take('drill');
  clock.step(CAMERA_COMES);
  const tool = GameGlobals.curTool!;
  const head = tool.children.find((child) => child.name.startsWith('Polisher') && child.visible)!;
  const finger = new Finger().down(360, 640 + NAIL.long);
  // The tool's node is put under the finger at once, and just its model hops after it. So the
  // place of the visible head is measured, not curTool.position.
  const seenAt = () => {
    clock.draw();
    return head.getWorldPosition(new Vector3()).z;
  };
  clock.step(30);
  const from = seenAt();
  finger.up().down(360, 640 - NAIL.long);
  const way = [seenAt()];
  for (let tick = 0; tick < 30; tick++) {
    clock.step();
    way.push(seenAt());
  }
  finger.up();
  const to = way.at(-1)!;
  expect(from - to).toBeGreaterThan(0.05);
  // Before the first tick the head must still have over a third of the way to go. If the way is
  // 0.09, it has to be more than 0.03 from its end; a tool that jumped would be there already.
  expect(way[0]! - to).toBeGreaterThan((from - to) / 3);
});

it('once the nail is clean, a finger on it no longer calls the drill back', async () => {
  await take('drill');
  clock.step(CAMERA_COMES);
  const heard = vi.spyOn(AudioManager.inst, 'playSound');
  const finger = new Finger();
  const { position } = GameGlobals.curTool!;
  for (let line = 0; !heard.mock.calls.some(([sound]) => sound === 'praise') && line < MOST_STROKES; line++)
    drawLine(finger, line, 1);
  // A copy is needed, because position is the tool's own vector and would change along with it.
  const left = position.clone();
  // The two taps are at opposite ends of the nail, so at least one is far from the tool and would
  // move it if it still came to the finger.
  for (const way of [-1, 1]) finger.tap({ x: 360, y: 640 + way * NAIL.long });
  expect(position).toEqual(left);
});

it('whoever holds the drill by its handle works beside the finger, also where that is over the nail', async () => {
  await take('drill');
  clock.step(CAMERA_COMES);
  const { position } = GameGlobals.curTool!;
  const began = position.clone();
  // Begins 140 units to the side, off the nail, and ends at 440, 660, which is over it. The tool
  // must not jump to the finger there.
  const finger = new Finger().down(500, 960);
  for (let move = 1; move <= MOVES; move++)
    finger.move(500 - (60 * move) / MOVES, 960 - (300 * move) / MOVES);
  // World distances times 4000 are stage units again, to compare with the finger's own way of -60
  // and -300. Rounding removes what is lost in the sums.
  const [x, z] = [position.x - began.x, position.z - began.z].map((way) => Math.round(way * STAGE_UNITS));
  finger.up();
  expect([x, z]).toEqual([-60, -300]);
});

it('whoever works beside the nail and stops to look goes on where he was', async () => {
  await take('drill');
  clock.step(CAMERA_COMES);
  const { position } = GameGlobals.curTool!;
  const rest = position.clone();
  const finger = new Finger().down(500, 960);
  for (let move = 1; move <= MOVES; move++) finger.move(500 - 5 * move, 960 - 18 * move);
  const worked = position.clone();
  finger.up();
  clock.step(LOOKS_TICKS);
  expect(position).toEqual(rest);
  // This touch is beside the nail, where a finger doesn't draw the tool to itself. To be back at
  // the old place, the tool must have kept it while lying at rest.
  finger.down(500, 960).up();
  expect(position).toEqual(worked);
});

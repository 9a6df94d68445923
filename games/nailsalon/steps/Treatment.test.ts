/*
 * Plays levels with simulated fingers to check how the treatment deals with players who rub too
 * early, get stuck or just follow the arrow. Each test begins a chosen level, lets playOn act
 * until the step in question is reached, and then goes on with a Finger of its own. What came of
 * it is read from GameGlobals, the panel and the scene.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { breathe } from '../../../common/testing/breathe.ts';
import { pass, tap } from '../../../common/testing/player.ts';
import { loader } from '../../../engine/load/loader.ts';
import { Finger } from '../../../engine/testing/Finger.ts';
import { seen } from '../../../engine/testing/seen.ts';
import { clock } from '../../../engine/time/Clock.ts';
import { toStagePoint } from '../../../engine/world/view.ts';
import { NailSalonScene } from '../scene/NailSalonScene.ts';
import { GameGlobals } from '../state/GameGlobals.ts';
import { Filing } from '../state/phases.ts';
import { GameTables } from '../tables/GameTables.ts';
import { beginAnew, goOnUntil, openGame } from '../testing/game.ts';
import { holdGame } from '../testing/level.ts';
import { playOn } from '../testing/plain.ts';
import { FULL_BAR } from './Hud.ts';

/** Whoever does just what he is shown is done by then. */
const PATIENT_SECONDS = 40;

beforeAll(openGame);
beforeEach(holdGame);

it('a nail isn’t done by rubbing while its picture is on the way', async () => {
  // Two pictures, one after the other.
  await beginAnew({ nCurScene: 27 });
  const isAsked = () => GameGlobals.nCurFinger === 2 && seen('selectNode');
  while (!isAsked()) {
    playOn();
    await new Promise((next) => setTimeout(next));
  }
  // From here on loading never ends. It is replaced only now, because the way to this question
  // needs pictures that do arrive.
  vi.spyOn(loader, 'load').mockImplementation(() => new Promise(() => {}));
  tap('cell0');
  pass(1);
  const finger = new Finger().down(360, 640);
  for (let move = 0; move < 50; move++) finger.move(360 + move, 640 + move);
  finger.up();
  expect([GameGlobals.nCurFinger, GameGlobals.nGameState]).toEqual([2, 4]);
});

it.each([
  ['drill', 1, GameTables.State_Cut, 5, () => NailSalonScene.instance.parts.slider.visible],
  ['file', 2, GameTables.State_Mill, 1, () => Boolean(seen('imgHand'))],
])(
  'whoever gets nowhere with the %s is shown again how it is used',
  async (_, level, step, touches, hint) => {
    await beginAnew({ nCurScene: level });
    while (!(GameGlobals.nGameState === step && GameGlobals.bStart)) {
      playOn();
      await breathe();
    }
    await goOnUntil(hint);
    const finger = new Finger();
    // Only the first press heeds the hint, so the drill's five touches, one a second, must not put
    // it off. After the third second no hint may be there yet, after the fifth it must be.
    const hints = [1, 2, 3, 4, 5].map((second) => {
      // Beside the nail: the file works wherever the finger is.
      if (second <= touches) finger.down(700, 1200).up();
      pass(1);
      return hint();
    });
    expect([hints[2], hints[4]]).toEqual([false, true]);
    while (hint()) playOn();
  },
);

it('a finger that lies on the table before the file comes is held, and one side of filing fills half of the bar', async () => {
  // Her nails are slanted.
  await beginAnew({ nCurScene: 11 });
  while (GameGlobals.nGameState !== GameTables.State_Mill) {
    playOn();
    await breathe();
  }
  // The finger goes down once and stays there until the side is done, so the file has to take up a
  // touch that was there before it.
  const finger = new Finger().down(360, 640);
  await goOnUntil(() => GameGlobals.nSteps === Filing.Done);
  finger.up();
  pass(0.5);
  expect(Math.round(seen('progressBar')!.width)).toBe(FULL_BAR / 2);
});

it.each([
  ['the drill', 1, GameTables.State_Cut],
  ['the pen', 4, GameTables.State_Draw],
])(
  'whoever only follows the arrow with %s gets done, since it leads to what is left',
  async (_, level, step) => {
    await beginAnew({ nCurScene: level });
    const { slider, lead, world } = NailSalonScene.instance.parts;
    while (!(GameGlobals.nGameState === step && slider.visible)) {
      playOn();
      await breathe();
    }
    const finger = new Finger();
    const { nCurFinger } = GameGlobals;
    // The pen works finger by finger, so its part is over when the next finger is due, even if the
    // step stays the same.
    const isDone = () => GameGlobals.nGameState !== step || GameGlobals.nCurFinger !== nCurFinger;
    const from = clock.frame;
    const seconds = () => (clock.frame - from) / 60;
    while (!isDone() && seconds() < PATIENT_SECONDS) {
      // The arrow's place is read anew in each round, as it moves on to what is left. The finger
      // then swings 90 units up and down around it, a little more than one and a half times.
      const { x, y } = toStagePoint(world.camera!, lead.position);
      finger.down(x, y);
      for (let move = 0; move < 60; move++) finger.move(x, y + 90 * Math.sin(move / 6));
      finger.up();
      await breathe();
    }
    expect(seconds()).toBeLessThan(PATIENT_SECONDS);
  },
);

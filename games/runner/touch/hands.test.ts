import { beforeAll, expect, it } from 'vitest';
import { breathe } from '../../../common/testing/breathe.ts';
import { Hands } from '../../../common/testing/Hands.ts';
import type { Button } from '../../../engine/flat/Button.ts';
import { Finger } from '../../../engine/testing/Finger.ts';
import { seen } from '../../../engine/testing/seen.ts';
import { clock } from '../../../engine/time/Clock.ts';
import { race } from '../race/Race.ts';
import { Global } from '../save/Global.ts';
import { openGame } from '../testing/game.ts';
import { playOn } from '../testing/plain.ts';

/** Where thumbs steer. */
const THUMBS = [200, 375, 550].map((x) => ({ x, y: 1050 }));
const ROUNDS = 6;

/** He runs, and is far enough from the line to be steered for a while. */
const isRunning = () => race.isOn && race.way < 0.9 && !Global.player.isZhanting && !clock.paused;

/** Hands may have held the race, or left it; the next course may still be on its way. */
async function runOn(): Promise<void> {
  while (!isRunning()) {
    playOn();
    await breathe();
  }
}

beforeAll(() => openGame());

// To hunt for more, add seeds.
it.each([1, 2, 3, 4, 5, 6])('whatever several fingers do in race %i, the next one steers', async (seed) => {
  const hands = new Hands(seed, () => THUMBS);
  for (let round = 0; round < ROUNDS; round++) {
    await runOn();
    hands.play(40);
    hands.leave();
    await runOn();
    clock.step(30);
    const steering = () => [Global.player.m_speedAD, Global.player.m_localRotationEulerY].map(Math.sign);
    const what = hands.diary.join('\n');
    expect([...steering(), (seen('stick_left') as Button).selected], what).toEqual([0, 0, false]);
    const thumb = new Finger(1000 + round).down(300, 1050).move(360, 1050);
    expect(steering(), what).toEqual([-1, -1]);
    thumb.up();
  }
});

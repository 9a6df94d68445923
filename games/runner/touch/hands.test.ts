import { beforeAll, expect, it } from 'vitest';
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

const isRunning = () => race.isOn && !Global.player.isZhanting && !clock.paused;

beforeAll(() => openGame());

// To hunt for more, add seeds.
it.each([1, 2, 3, 4, 5, 6])('whatever several fingers do in race %i, the next one steers', (seed) => {
  const hands = new Hands(seed, () => THUMBS);
  for (let round = 0; round < ROUNDS; round++) {
    // They may have held the race, or left it.
    while (!isRunning()) playOn();
    hands.play(40);
    hands.leave();
    while (!isRunning()) playOn();
    clock.step(30);
    const steering = () => [Global.player.m_speedAD, Global.player.m_localRotationEulerY].map(Math.sign);
    const what = hands.diary.join('\n');
    expect([...steering(), (seen('stick_left') as Button).selected], what).toEqual([0, 0, false]);
    const thumb = new Finger(1000 + round).down(300, 1050).move(360, 1050);
    expect(steering(), what).toEqual([-1, -1]);
    thumb.up();
  }
});

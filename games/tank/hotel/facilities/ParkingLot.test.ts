/*
 * Plays the car park in a whole hotel, stepping the clock by hand instead of waiting. One test
 * serves as the player from two corners of the mat and then hires a man; the other watches two
 * minutes of traffic for collisions. Each test fills the saved record before it opens the hotel,
 * and the hook after each test ends the game and restores the mocks.
 */
import { Box3, MathUtils } from 'three';
import { afterEach, beforeAll, expect, it, vi } from 'vitest';
import { numbers } from '../../../../engine/random.ts';
import { childNamed } from '../../../../engine/script/find.ts';
import { getScript, isLive } from '../../../../engine/script/life.ts';
import { clock } from '../../../../engine/time/Clock.ts';
import { Animator } from '../../../../engine/world/Animator.ts';
import { partNamed } from '../../battle/find.ts';
import { UserStore } from '../../save/UserStore.ts';
import { PARK } from '../art/plan/lobby.ts';
import { fillRecord } from '../testing/fullHotel.ts';
import { openQuietly, prepare, type TestHotel } from '../testing/hotel.ts';
import { facilityAs } from './facilityAs.ts';
import type { ParkingLot } from './ParkingLot.ts';
import '../../../../engine/testing/longPlay.ts';

/**
 * In ticks: 60 make a second, so 3600 make a minute.
 */
const [SECOND, MINUTE] = [60, 3600];
/** Half of a car's length and of its width. */
const CAR = { long: 0.9, wide: 0.5 };

let game: TestHotel;
beforeAll(prepare);
afterEach(() => {
  game.end();
  vi.restoreAllMocks();
});

it('calls the player to a mat until somebody is hired, and whoever stands on any of it serves', () => {
  UserStore.userData = {};
  fillRecord();
  // Takes the parking men out of the filled record. It has to happen before the hotel opens and
  // reads it.
  UserStore.setUserData('parkingData', { ...UserStore.getUserData('parkingData'), parkingManCount: 0 });
  game = openQuietly();
  const { levelHotelParkingNode, playerControl, purse } = game.hotel;
  const park = facilityAs<ParkingLot>(levelHotelParkingNode!);
  const mat = partNamed(levelHotelParkingNode, 'helpMat')!;
  const marker = childNamed(mat, 'marker')!;
  clock.step(10 * SECOND);
  // Ten seconds without anybody serving earn nothing, and the marker still calls.
  expect([park.getStoreMoney(), isLive(marker)]).toEqual([0, true]);
  const { min, max } = new Box3().setFromObject(mat.children[0]!);
  // Two opposite corners of the mat, each 0.1 inside its edge.
  for (const [x, z] of [
    [min.x + 0.1, min.z + 0.1],
    [max.x - 0.1, max.z - 0.1],
  ] as const) {
    playerControl.position.set(x, 0, z);
    clock.step(10 * SECOND);
    expect([park.getStoreMoney() > 0, isLive(marker)]).toEqual([true, false]);
    // Empties the pile, so that the second corner has to earn money of its own.
    park.pickUpStoreMoney();
  }
  // Gold for the hire, whose full price is paid in one go below.
  purse.add(1000);
  park.employEvent(true);
  park.employPayValue(park.selfEmployValue);
  expect(isLive(mat)).toBe(false);
});

it('lets cars through one after the other, and the barrier touches none', () => {
  // A seeded sequence replaces chance, so the same cars come at the same moments in each run.
  vi.spyOn(Math, 'random').mockImplementation(numbers(7));
  UserStore.userData = {};
  fillRecord();
  game = openQuietly();
  const { owner, levelHotelParkingNode } = game.hotel;
  const barrier = partNamed(levelHotelParkingNode, 'aniRoot')!;
  const faults = new Set<string>();
  let passed = 0;
  for (let tick = 0; tick < 2 * MINUTE; tick++) {
    clock.step(1);
    getScript(barrier, Animator)!.pose();
    const up = Math.abs(MathUtils.radToDeg(barrier.children[0]!.rotation.z));
    const cars = owner.children.filter(({ name }) => name.startsWith('Car'));
    // Cars drive towards smaller z: these have passed the barrier but are not yet at the end, with
    // 0.1 to spare.
    const driving = cars.filter(
      ({ position }) => position.z < PARK.barrier[1] && position.z > PARK.end[1] + 0.1,
    );
    // The most cars seen behind the barrier at once, not a total. It proves that the test saw
    // traffic at all.
    passed = Math.max(passed, driving.length);
    const below = cars.filter(({ position }) => Math.abs(position.z - PARK.barrier[1]) < CAR.long);
    if (below.length > 0 && up < 45) faults.add('the barrier lies on a car');
    // Slicing from at + 1 compares each pair once and no car with itself. Centres nearer than 2 ×
    // 0.5 = 1 count as a collision.
    for (const [at, car] of driving.entries())
      for (const other of driving.slice(at + 1))
        if (car.position.distanceTo(other.position) < 2 * CAR.wide) faults.add('two cars are in one place');
  }
  expect([...faults]).toEqual([]);
  expect(passed, 'nobody drove').toBeGreaterThan(0);
});

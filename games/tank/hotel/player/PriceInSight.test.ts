/*
 * Opens a hotel whose reception shows its employ sign, puts the player at several depths on that
 * tile, and compares where the price lies with where he stands. Player and price keep their places
 * from one call of the helper to the next, so the resting place has to be read before the first
 * call.
 */
import { afterEach, beforeAll, expect, it } from 'vitest';
import { clock } from '../../../../engine/time/Clock.ts';
import { partNamed } from '../../battle/find.ts';
import { placeOf } from '../../battle/space.ts';
import { UserStore } from '../../save/UserStore.ts';
import { facilityOn } from '../facilities/Facility.ts';
import { EMPLOY } from '../facilities/offers.ts';
import { fillRecord } from '../testing/fullHotel.ts';
import { openQuietly, prepare, type TestHotel } from '../testing/hotel.ts';

const SECOND = 60;
/** From his middle to the front, he covers so much of the floor. */
const COVERED = 0.4;

let game: TestHotel;
beforeAll(prepare);
afterEach(() => game.end());

it('can be read wherever the player stands on its tile, and lies in its place when he has gone', () => {
  UserStore.userData = {};
  fillRecord();
  const open = { waiterCount: 1, employState: 1, employValue: 300 };
  UserStore.setUserData('receptionData', { ...UserStore.getUserData('receptionData'), ...open });
  game = openQuietly();
  const { playerControl, levelHotelReceptionNode } = game.hotel;
  const sign = facilityOn(levelHotelReceptionNode!)!.signOf(EMPLOY)!;
  const price = partNamed(sign.root, 'Number')!;
  const { x, z } = sign.target;
  const rest = placeOf(price).z;
  const stand = (at: number) => {
    playerControl.position.set(x, 0, at);
    clock.step(SECOND);
    return placeOf(price).z;
  };
  // The price aims at 0.46 before his middle, so a bound of 0.4 leaves 0.06 for a slide that
  // hasn't quite ended.
  for (const off of [-0.6, -0.2, 0.2, 0.6]) expect(stand(z + off) - (z + off)).toBeGreaterThan(COVERED);
  expect(stand(z + 3)).toBeCloseTo(rest);
});

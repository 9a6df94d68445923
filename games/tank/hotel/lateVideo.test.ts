/*
 * Refuses an offer while its video is still held back, lets that video end too late, and expects
 * the next offer of the same kind to cost none. Both cases play in one hotel, opened once, whose
 * videos end only when `endVideos` is called.
 */
import type { Object3D } from 'three';
import { beforeAll, expect, it, vi } from 'vitest';
import { endVideos, holdVideos, pass, tap } from '../../../common/testing/player.ts';
import { getScript, isActive } from '../../../engine/script/life.ts';
import { seen } from '../../../engine/testing/seen.ts';
import { partNamed } from '../battle/find.ts';
import { placeOf } from '../battle/space.ts';
import { UserStore } from '../save/UserStore.ts';
import { VipCustomerSite } from './facilities/VipCustomerSite.ts';
import type { HotelDirector } from './HotelDirector.ts';
import { startHotel } from './start/startHotel.ts';

let hotel: HotelDirector;

beforeAll(async () => {
  document.head.append(Object.assign(document.createElement('base'), { href: '/games/tank/' }));
  UserStore.userData = { gameGuides: [1, 1, 1], isShowVipCustomer: true };
  hotel = await startHotel();
  holdVideos();
});

const showsVideo = () => Boolean(seen('video_ad'));

/** Waits until something is offered there, and goes to it. */
async function goTo(place: Object3D): Promise<void> {
  // He steps away first, so that `goTo` meets a new offer even when he already stands at the
  // place.
  hotel.playerControl.position.set(0, 0, 5);
  // The last offer leaves.
  pass(1);
  for (let waited = 0; waited < 300 && !isActive(place); waited++) pass(1);
  hotel.playerControl.position.copy(placeOf(place)).setY(0);
  // The box may open asynchronously, so time is passed between polls instead of in one go.
  await vi.waitUntil(() => {
    pass(0.1);
    return seen('addBut');
  });
  pass(1);
}

it.each([
  ['ride', () => partNamed(hotel.owner, 'Zaiju')!, () => hotel.player.selfBuffType > 0],
  [
    'guest of honour',
    () => partNamed(hotel.levelVipSite, 'trigger')!,
    () => getScript(hotel.levelVipSite!, VipCustomerSite)!.vipRoomId !== '',
  ],
])('the next %s costs no video when the last one came too late for it', async (_, place, isTaken) => {
  await goTo(place());
  expect(showsVideo()).toBe(true);
  tap('addBut');
  tap('btn_nothank');
  pass(1);
  // The video ends after the refusal, so it must not hand over what was refused.
  endVideos();
  expect(isTaken()).toBe(false);
  await goTo(place());
  expect(showsVideo()).toBe(false);
  tap('addBut');
  // The order counts: no video was left to end, and yet he has what was offered.
  expect([endVideos(), isTaken()]).toEqual([0, true]);
});

/*
 * Plays the hotel's screens as a player would: fingers and taps go in, and what is seen, where he
 * stands and which callbacks ran is checked. One hotel is started for all tests and keeps its
 * state between them, so a box or a finger left over from one test would disturb the next. Videos
 * are held back and end only when a test says so.
 */
import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { endVideos, holdVideos, pass, tap } from '../../../../common/testing/player.ts';
import type { Label } from '../../../../engine/flat/Label.ts';
import { Finger } from '../../../../engine/testing/Finger.ts';
import { seen, text } from '../../../../engine/testing/seen.ts';
import { VideoAdState } from '../../../../sdk/index.ts';
import { placeOf } from '../../battle/space.ts';
import { UserStore } from '../../save/UserStore.ts';
import type { HotelDirector } from '../HotelDirector.ts';
import { startHotel } from '../start/startHotel.ts';

let hotel: HotelDirector;

beforeAll(async () => {
  // The screens name their files by relative paths, which the base element resolves under the
  // game's folder.
  document.head.append(Object.assign(document.createElement('base'), { href: '/games/tank/' }));
  // Nobody holds the camera of those who know the hotel.
  UserStore.userData = { gameGuides: [1, 1, 1] };
  hotel = await startHotel();
  holdVideos();
});
beforeEach(() => pass(1));

/** Waits for a box by one of its parts. */
async function opens(part: string): Promise<void> {
  // Boxes load asynchronously, so game time is moved on in small steps between looks until the
  // part is there.
  await vi.waitUntil(() => {
    pass(0.1);
    return seen(part);
  });
  pass(1);
}

describe('the stick', () => {
  it('walks the player wherever a finger goes down, until it lifts', () => {
    const from = placeOf(hotel.playerControl);
    const finger = new Finger().down(200, 700).move(260, 700).move(300, 700);
    pass(0.5);
    const way = placeOf(hotel.playerControl).sub(from);
    // The finger went right at an unchanged height, so he gains x and keeps his z.
    expect([way.x > 1, Math.abs(way.z) < 0.1]).toEqual([true, true]);
    finger.up();
    pass(0.1);
    expect(seen('joystickRoot')).toBeTruthy();
    const stopped = placeOf(hotel.playerControl);
    pass(0.5);
    expect(placeOf(hotel.playerControl).distanceTo(stopped)).toBe(0);
  });

  it('moves nobody while a box asks him something; the finger that has stayed down then leads on', async () => {
    const finger = new Finger(2).down(200, 700).move(260, 700).move(100, 700);
    hotel.screens.openOffer({ gameBuffId: 1, gameBuffGoldNum: 0, answer: () => {}, late: () => {} });
    // Taken while the box is still on its way: he must stand still from the request on, not only
    // once the box is seen.
    const stopped = placeOf(hotel.playerControl);
    await opens('btn_nothank');
    finger.move(90, 690);
    pass(0.5);
    expect(placeOf(hotel.playerControl).distanceTo(stopped)).toBe(0);
    tap('btn_nothank');
    pass(1);
    expect(placeOf(hotel.playerControl).x).toBeLessThan(stopped.x - 1);
    finger.up();
  });
});

describe('an offer', () => {
  const offer = async (gameBuffId: number) => {
    const answer = vi.fn();
    hotel.screens.openOffer({ gameBuffId, gameBuffGoldNum: 238, answer, late: () => {} });
    await opens('addBut');
    return answer;
  };

  it.each([0, 1, 2, 3, 4, 5])('number %i is taken for a video, and answered once', async (code) => {
    const answer = await offer(code);
    const amount = seen('amount') as Label | undefined;
    // Only the boxes of offers 3 and 4 have a label for the amount.
    expect(amount?.text).toBe(code === 3 || code === 4 ? '+238' : undefined);
    tap('addBut', 2);
    // A video that was broken off pays nothing and leaves the offer open, so the same button can
    // be tapped again.
    endVideos(VideoAdState.uncomplete);
    expect(answer).not.toHaveBeenCalled();
    tap('addBut', 2);
    endVideos();
    expect(answer).toHaveBeenCalled();
    pass(1);
    // Closing the box destroys it, which would answer with false as well. The single true shows
    // that the first answer stands.
    expect(answer.mock.calls).toEqual([[true]]);
    expect(seen('addBut')).toBeUndefined();
  });

  it('gives its gold for a video that comes when it was declined', async () => {
    const [answer, late] = [vi.fn(), vi.fn()];
    hotel.screens.openOffer({ gameBuffId: 3, gameBuffGoldNum: 238, answer, late });
    await opens('addBut');
    tap('addBut');
    tap('btn_nothank', 2);
    pass(1);
    endVideos();
    // Declining has already answered with false by the time the video ends. What it paid for then
    // arrives through the late callback, not as a second answer.
    expect([answer.mock.calls, late.mock.calls.length]).toEqual([[[false]], 1]);
  });

  it.each(['btn_nothank', 'fangqiBut'])('is declined with %s', async (way) => {
    const answer = await offer(3);
    tap(way, 2);
    pass(1);
    expect(answer.mock.calls).toEqual([[false]]);
  });
});

it('shows each look of a better room, and keeps the one that was shown last', async () => {
  const [preview, done] = [vi.fn(), vi.fn()];
  hotel.screens.chooseStyle({ level: 3, preview, done });
  await opens('confirm');
  tap('style2');
  tap('style1');
  tap('confirm', 2);
  pass(1);
  // The first look is marked when the box opens, but without a preview, so only the two taps are
  // listed.
  expect(preview.mock.calls).toEqual([[2], [1]]);
  expect(done).toHaveBeenCalledTimes(1);
});

it('says how long a ride still lasts', () => {
  // 179 seconds are 2 whole minutes and 59 over; 65 shows that both parts are filled up to two
  // digits.
  const texts = [179, 65, 0].map((secondsLeft) => {
    hotel.hud!.showRide({ ride: 1, secondsLeft, over: 0.5 });
    return (seen('buffTime') as Label).text;
  });
  expect(texts).toEqual(['02:59', '01:05', '00:00']);
});

it('counts gold and stars up to what the player has', () => {
  // The exact totals hold only while no earlier test gives gold or stars; the offers above are
  // answered by mocks and add nothing.
  hotel.purse.add(120);
  hotel.addStar(31);
  pass(2);
  // 31 stars pass the 30 of level 1. They aren't set back at level 2, whose goal is 2 times 30,
  // hence 31/60.
  expect([text('goldLabel'), text('starLabel'), text('levelLabel')]).toEqual(['120', '31/60', '2']);
});

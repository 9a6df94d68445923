/*
 * Runs the hotel's guides in a test hotel and checks where they lead: the steps of a way, the
 * progress of the tour, the goal of the arrows, the picture on the display and the marker over a
 * sign. Time is moved by hand with `clock.step`, so waits are counted in ticks. Before each test a
 * hotel is opened from a record with its first guides done; a test that needs another record ends
 * that hotel, changes `UserStore.userData` and opens a new one into the shared `game`.
 */
import { Vector3 } from 'three';
import { afterEach, beforeAll, beforeEach, describe, expect, it } from 'vitest';
import { isActive } from '../../../../engine/script/life.ts';
import { clock } from '../../../../engine/time/Clock.ts';
import { placeOf } from '../../battle/space.ts';
import { UserStore } from '../../save/UserStore.ts';
import type { EarningFacility } from '../facilities/EarningFacility.ts';
import { facilityOn } from '../facilities/Facility.ts';
import { BUILD } from '../facilities/offers.ts';
import { ConfigTables } from '../tables/ConfigTables.ts';
import { FIRST_ROOM_IS_CLEAN } from '../tables/gameEvents.ts';
import { WINGS } from '../tables/prices.ts';
import { openQuietly, prepare, type TestHotel } from '../testing/hotel.ts';
import { openOffers } from '../testing/progress.ts';
import { FETCH_GOLD } from './Guide.ts';
import { SceneGuide } from './SceneGuide.ts';
import { TourStep } from './TourStep.ts';

let game: TestHotel;
beforeAll(prepare);
beforeEach(() => {
  // 4 is `TourStep.ComeBack`, so the tour begins with the camera's way back to the player.
  UserStore.userData = { gameGuides: [1, 1, 1], levelGuideId: 4 };
  game = openQuietly();
});
afterEach(() => game.end());

it('a guide leads by way of a place that lies between, unless one stands there already', () => {
  const guide = new SceneGuide(game.hotel);
  // Places differ in z alone, the axis by which the guide judges what lies between.
  const steps = ([from, by, to]: number[]) =>
    guide.guideNumberUpdate(
      ...([from, by, to].map((z) => new Vector3(0, 0, z)) as [Vector3, Vector3, Vector3]),
    );
  // From 0 by 5 to 9 gives 5 * 4 > 0 and a distance of 5, so two steps; 9, 5, 0 works the same
  // backwards. 0, 9, 5 gives 9 * -4 < 0, so one. 0, 1, 9 lies between, but a distance of 1 isn't
  // above `NEAR`.
  expect(
    [
      [0, 5, 9],
      [9, 5, 0],
      [0, 9, 5],
      [0, 1, 9],
    ].map(steps),
  ).toEqual([2, 2, 1, 1]);
});

describe('the tour through the hotel', () => {
  it('brings the camera back to the player, and then waits for a clean room, a cleaner and a room', () => {
    const { hotel } = game;
    // Puts the camera aside, so that it has a way to fly back and is still locked after 30 ticks.
    hotel.camera.moveTo(placeOf(hotel.playerControl).setX(-6));
    clock.step(30);
    expect(hotel.camera.guideLockCamera).toBe(true);
    // A step that runs already doesn't begin anew.
    hotel.levelGuide.guideEnter();
    clock.step(30);
    expect(hotel.camera.guideLockCamera).toBe(false);
    expect(hotel.camera.place.distanceTo(placeOf(hotel.playerControl))).toBeLessThan(0.01);
    // Only the number of the running step moves the tour on: 6 and 9 leave it at 5, 5 brings it to
    // 6, 7 changes nothing, and 6 takes it past `BuildRoom` to 100.
    const steps = [6, 9, 5, 7, 6].map((step) => {
      hotel.guideCompleteActive(step);
      clock.step(2);
      return UserStore.getUserData('levelGuideId');
    });
    // Nobody offers the second room here, so there is nothing to wait for.
    expect(steps).toEqual([5, 5, 6, 6, 100]);
  });
});

it('the tour goes on to the second room, which the first cleaners bring', () => {
  game.end();
  UserStore.userData = { gameGuides: [1, 1, 1], levelGuideId: TourStep.HireCleaner };
  game = openQuietly();
  game.hotel.levelEventTrigger(FIRST_ROOM_IS_CLEAN);
  const post = facilityOn(game.hotel.getHotelCleanSiteById('zone1cleaner1')!)!;
  // Pays the whole price at once, which stands for the cleaners being hired. The tour now stops at
  // `BuildRoom` instead of running through to 100 as in the test before.
  post.buildPayValue(post.selfBuildValue);
  expect(game.hotel.levelGuide.levelGuideId).toBe(TourStep.BuildRoom);
});

describe('the arrows on the floor', () => {
  // A function, because `game` is replaced within the test and the goal changes as it runs.
  const goal = () => game.hotel.hints.trail.lockedNode;

  it('lead to what the camera has shown last, and without gold to the nearest pile', () => {
    UserStore.userData.levelGuideId = 100;
    game.end();
    game = openQuietly();
    const { hotel } = game;
    const [room, toilet] = [hotel.getHotelRoomNode('zone1room2')!, hotel.getHotelToiletById('zone1toilet1')!];
    // A single gold piece keeps the purse from being empty until it is taken away again below.
    hotel.purse.add(1);
    hotel.levelEventTrigger('offer build zone1room2');
    clock.step(60);
    expect(goal()).toBe(facilityOn(room)!.getBuildCamera());
    hotel.levelEventTrigger('show build zone1toilet1');
    clock.step(300);
    // He isn't called away from what he goes for.
    expect(goal()).toBe(facilityOn(room)!.getBuildCamera());
    hotel.purse.add(-1);
    const [desk, park] = [hotel.getReceptionNode(), hotel.levelHotelParkingNode].map(
      (node) => facilityOn(node!) as EarningFacility,
    );
    // The pile at the desk is much smaller than the one at the parking, so a choice by amount
    // would fail here.
    desk!.addStoreMoney(10, placeOf(hotel.playerControl));
    park!.addStoreMoney(500, placeOf(hotel.playerControl));
    hotel.hints.auxiliaryGoldEmpty();
    expect(goal()).toBe(desk!.getStoreTargetNode());
    // With gold again the arrows go to the toilet, which was shown last, and not back to the room.
    hotel.purse.add(9999);
    clock.step(120);
    expect(goal()).toBe(facilityOn(toilet)!.getBuildCamera());
  });
});

it('a newcomer is told to fetch the gold for his first waiter, and then to hire him', () => {
  game.end();
  UserStore.userData = {};
  game = openQuietly();
  const { gameUI } = game.screens;
  // Waits at most 30 * 60 = 1800 ticks, and stops at the first picture, so that a later one can't
  // hide it.
  for (let waited = 0; waited < 30 && gameUI.guide === 0; waited++) clock.step(60);
  expect(gameUI.guide).toBe(FETCH_GOLD);
  // On the pile he either gets enough gold or empties the desk; `leadToWaiter` takes both as rich
  // and changes to picture 1.
  game.hotel.playerControl.position.set(...placeOfPile());
  clock.step(10);
  expect(gameUI.guide).toBe(1);
});

it('whoever is sent to fetch gold for his first cleaners finds enough of it, however much he has', () => {
  // `employGuide` looks at the pile and not at the purse, so the gift must come for a full purse
  // too.
  for (const gold of [0, 5000]) {
    game.end();
    UserStore.userData = { gameGuides: [1, 0, 0], gold };
    game = openQuietly();
    clock.step(20);
    const desk = facilityOn(game.hotel.getReceptionNode()!) as EarningFacility;
    expect(desk.getStoreMoney()).toBeGreaterThanOrEqual(WINGS[0]!.post);
  }
});

it('the marker over a sign makes way for him where he pays, and nowhere else', () => {
  game.end();
  UserStore.userData = { gameGuides: [1, 1, 1], levelGuideId: TourStep.AllDone };
  game = openQuietly();
  const { hotel } = game;
  hotel.levelEventTrigger('offer build zone1room2');
  const room = facilityOn(hotel.getHotelRoomNode('zone1room2')!)!;
  const sign = room.getBuildCamera()!;
  // Dearer than the 5000 gold he gets below, so the sign can't be paid off while the places are
  // tried.
  room.signOf(BUILD)!.value = 9999;
  hotel.gameGuides.mark(sign);
  const marker = hotel.owner.children.find(({ name }) => name === 'GuideSign')!;
  hotel.purse.add(5000);
  // Four directions at each distance, 16 places in all, close enough together to fall on both
  // sides of the edge where paying begins.
  const stands = [0, 0.6, 0.7, 0.9].flatMap((far) => [
    [far, 0],
    [-far, 0],
    [0, far],
    [0, -far],
  ]);
  const told = stands.map(([x, z]) => {
    hotel.playerControl.position.copy(placeOf(sign)).add(new Vector3(x, 0, z));
    clock.step(2);
    // Read only after two ticks at the new place; if the price falls in the ten that follow, he
    // pays there.
    const { selfBuildValue } = room;
    clock.step(10);
    return { x, z, pays: room.selfBuildValue < selfBuildValue, isMarked: isActive(marker) };
  });
  // Paying and being marked must be opposites, so any place where both are equal is a failure.
  expect(told.filter(({ pays, isMarked }) => pays === isMarked)).toEqual([]);
  // Both cases must occur, or the check above would prove nothing about the edge.
  expect(new Set(told.map(({ pays }) => pays)).size).toBe(2);
});

it('rows of events that say nothing do nothing', () => {
  const { hotel } = game;
  const { eventData } = ConfigTables;
  const rows = [
    { type: 7 },
    { targetId: undefined },
    { targetId: 'nobody' },
    { targetId: 'zone1', type: 2 },
    null,
  ];
  const offers = () => openOffers(hotel);
  const before = offers();
  // Each row spoils one field of an otherwise valid offer of the second room; the `null` row stays
  // `null`. The id 'none' below has no row at all.
  ConfigTables.eventData = Object.fromEntries(
    rows.map((row, at) => [`${at}`, row && { type: 1, targetId: 'zone1room2', camera: 0, ...row }]),
  ) as typeof eventData;
  for (const id of ['0', '1', '2', '3', '4', 'none']) hotel.levelEventTrigger(id);
  // Put back before the check, so that a failure doesn't leave the broken table to other tests.
  ConfigTables.eventData = eventData;
  expect(offers()).toEqual(before);
});

function placeOfPile(): [number, number, number] {
  const pile = (facilityOn(game.hotel.getReceptionNode()!) as EarningFacility).getStoreTargetNode()!;
  return placeOf(pile).setY(0).toArray();
}

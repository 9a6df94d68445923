import { Vector3 } from 'three';
import { afterEach, beforeAll, beforeEach, describe, expect, it } from 'vitest';
import { clock } from '../../../../engine/time/Clock.ts';
import { placeOf } from '../../battle/space.ts';
import { UserStore } from '../../save/UserStore.ts';
import type { EarningFacility } from '../facilities/EarningFacility.ts';
import { facilityOn } from '../facilities/Facility.ts';
import { WINGS } from '../tables/prices.ts';
import { openQuietly, prepare, type TestHotel } from '../testing/hotel.ts';
import { FETCH_GOLD } from './Guide.ts';
import { SceneGuide } from './SceneGuide.ts';

let game: TestHotel;
beforeAll(prepare);
beforeEach(() => {
  UserStore.userData = { gameGuides: [1, 1, 1], levelGuideId: 4 };
  game = openQuietly();
});
afterEach(() => game.end());

it('a guide leads by way of a place that lies between, unless one stands there already', () => {
  const guide = new SceneGuide(game.hotel);
  const steps = ([from, by, to]: number[]) =>
    guide.guideNumberUpdate(
      ...([from, by, to].map((z) => new Vector3(0, 0, z)) as [Vector3, Vector3, Vector3]),
    );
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
    hotel.camera.moveTo(placeOf(hotel.playerControl).setX(-6));
    clock.step(30);
    expect(hotel.camera.guideLockCamera).toBe(true);
    clock.step(30);
    expect(hotel.camera.guideLockCamera).toBe(false);
    expect(hotel.camera.place.distanceTo(placeOf(hotel.playerControl))).toBeLessThan(0.01);
    const steps = [6, 9, 5, 7, 6].map((step) => {
      hotel.guideCompleteActive(step);
      clock.step(2);
      return UserStore.getUserData('levelGuideId');
    });
    // Nobody offers the second room here, so there is nothing to wait for.
    expect(steps).toEqual([5, 5, 6, 6, 100]);
  });
});

describe('the arrows on the floor', () => {
  const goal = () => game.hotel.hints.trail.lockedNode;

  it('lead to what the camera has shown last, and without gold to the nearest pile', () => {
    UserStore.userData.levelGuideId = 100;
    game.end();
    game = openQuietly();
    const { hotel } = game;
    const [room, toilet] = [hotel.getHotelRoomNode('zone1room2')!, hotel.getHotelToiletById('zone1toilet1')!];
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
    desk!.addStoreMoney(10, placeOf(hotel.playerControl));
    park!.addStoreMoney(500, placeOf(hotel.playerControl));
    hotel.hints.auxiliaryGoldEmpty();
    expect(goal()).toBe(desk!.getStoreTargetNode());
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
  for (let waited = 0; waited < 30 && gameUI.guide === 0; waited++) clock.step(60);
  expect(gameUI.guide).toBe(FETCH_GOLD);
  game.hotel.playerControl.position.set(...placeOfPile());
  clock.step(10);
  expect(gameUI.guide).toBe(1);
});

it('the gold for the first cleaners is given once, however often the page is opened before they are hired', () => {
  const record = () => ({ gameGuides: [1, 0, 0], gold: UserStore.getUserData('gold') });
  UserStore.userData = {};
  const gold = [1, 2, 3].map(() => {
    game.end();
    UserStore.userData = record();
    game = openQuietly();
    clock.step(20);
    const desk = facilityOn(game.hotel.getReceptionNode()!) as EarningFacility;
    desk.pickUpStoreMoney();
    return UserStore.getUserData('gold');
  });
  expect(gold[0]).toBeGreaterThanOrEqual(WINGS[0]!.post);
  expect(gold).toEqual(gold.map(() => gold[0]));
});

function placeOfPile(): [number, number, number] {
  const pile = (facilityOn(game.hotel.getReceptionNode()!) as EarningFacility).getStoreTargetNode()!;
  return placeOf(pile).setY(0).toArray();
}

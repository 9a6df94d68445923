import { afterEach, beforeAll, describe, expect, it } from 'vitest';
import { isActive } from '../../../../engine/script/life.ts';
import { clock } from '../../../../engine/time/Clock.ts';
import { partNamed } from '../../battle/find.ts';
import { placeOf } from '../../battle/space.ts';
import type { UserData } from '../../save/defaults.ts';
import { UserStore } from '../../save/UserStore.ts';
import { PLAYER_CAMERA } from '../cameras/CameraHolder.ts';
import type { HotelDirector } from '../HotelDirector.ts';
import { fillRecord } from '../testing/fullHotel.ts';
import { openQuietly, prepare, type TestHotel } from '../testing/hotel.ts';
import type { Facility } from './Facility.ts';
import type { HotelRoom } from './HotelRoom.ts';
import type { HotelToilet } from './HotelToilet.ts';
import { BUILD, EMPLOY, type OfferType, UPGRADE } from './offers.ts';

let game: TestHotel;
let hotel: HotelDirector;
beforeAll(prepare);
afterEach(() => game.end());

/** Opens the hotel of somebody who knows his way about. */
function open(record: Partial<UserData> = {}): void {
  UserStore.userData = { gameGuides: [1, 1, 1], ...record };
  begin();
}
function begin(): void {
  game = openQuietly();
  hotel = game.hotel;
}

const pass = (seconds: number) => clock.step(Math.round(seconds * 60));
const gold = () => UserStore.getUserData('gold');
const at = <Kind extends Facility>(id: string): Kind =>
  [...hotel.facilities()].find(({ selfRoomUUID }) => selfRoomUUID === id) as Kind;

/** Puts the player onto the sign of an offer. */
function standOn(id: string, type: OfferType): void {
  hotel.playerControl.position.copy(at(id).signOf(type)!.target);
}
function stepAside(): void {
  hotel.playerControl.position.set(0, 0, 5);
}

describe('a sign', () => {
  it('takes a tenth at a time and the last of the purse, and keeps it when the same is offered again', () => {
    open({ gold: 25 });
    hotel.levelEventTrigger('offer build zone1room2');
    const room = at('zone1room2');
    standOn('zone1room2', BUILD);
    pass(0.2);
    expect([gold(), room.selfBuildValue]).toEqual([17, 72]);
    pass(1);
    expect([gold(), room.selfBuildValue]).toEqual([0, 55]);
    hotel.levelEventTrigger('offer build zone1room2');
    expect(room.selfBuildValue).toBe(55);
    hotel.purse.collect(100);
    pass(2);
    expect([gold(), room.selfLevel, isActive(room.signOf(BUILD)!.root!)]).toEqual([45, 1, false]);
  });

  it('takes nothing from whoever has left it, or while the camera shows something else', () => {
    open({ gold: 500 });
    hotel.levelEventTrigger('offer build zone1room2');
    standOn('zone1room2', BUILD);
    pass(0.2);
    const paid = gold();
    hotel.levelEventTrigger('show build zone1toilet1');
    pass(1);
    expect([gold(), hotel.levelCameraType === PLAYER_CAMERA]).toEqual([paid, false]);
    stepAside();
    pass(5);
    expect([gold(), hotel.levelCameraType]).toEqual([paid, PLAYER_CAMERA]);
  });
});

it('shows two new offers in one flight of the camera, each when it is there', () => {
  open();
  const from = hotel.camera.place;
  hotel.levelEventTrigger('show build zone1toilet1');
  hotel.levelEventTrigger('show build zone1room3');
  const seen = () =>
    ['zone1toilet1', 'zone1room3'].map(
      (id) => isActive(at(id).signOf(BUILD)!.root!) && hotel.levelCameraType,
    );
  pass(1);
  expect(seen()).toEqual([false, false]);
  pass(1);
  expect(seen()).toEqual([2, false]);
  pass(2);
  expect(seen()).toEqual([2, 2]);
  pass(2);
  expect(seen()).toEqual([0, 0]);
  expect(hotel.camera.place.distanceTo(from)).toBeLessThan(0.01);
});

it('reaches one level and one milestone at a time, however many stars come at once', () => {
  open({ money: 29 });
  const known = () =>
    (['money', 'hotelLevel', 'starEvent'] as const).map((key) => UserStore.getUserData(key));
  hotel.addStar(100);
  expect(known()).toEqual([129, 2, 60]);
  hotel.addStar(1);
  expect(known()).toEqual([130, 3, 999]);
  expect(['zone2', 'zone3'].map((id) => at(id).selfBuildState)).toEqual([1, 1]);
});

it('a post offers one step after the other that events have promised, and its cleaners rise with it', () => {
  open({ gold: 5000 });
  for (const event of [
    'event3',
    'offer employ zone1cleaner1',
    'offer upgrade zone1cleaner1',
    'offer upgrade zone1cleaner1',
  ])
    hotel.levelEventTrigger(event);
  const post = at('zone1cleaner1');
  const signs = () =>
    [BUILD, UPGRADE, EMPLOY].filter((type) => isActive(post.signOf(type as OfferType)!.root!));
  const steps = [BUILD, EMPLOY, UPGRADE, UPGRADE].map((type) => {
    const offered = signs();
    standOn('zone1cleaner1', type as OfferType);
    pass(2);
    stepAside();
    pass(2);
    return offered;
  });
  expect(steps).toEqual([[BUILD], [EMPLOY], [UPGRADE], [UPGRADE]]);
  expect([post.selfLevel, hotel.getHotelRoomCleaners('zone1').length]).toEqual([3, 2]);
});

it('cleaners see to a room whose new furniture nobody has seen fall to the floor', () => {
  fillRecord();
  begin();
  const room = at<HotelRoom>('zone1room1');
  stepAside();
  room.setHotelRoomMessy();
  for (const check of room.getCleanProps()) check.parent!.position.y = 1.4;
  let seconds = 0;
  for (; seconds < 40 && !room.isVacantRoom() && !room.selfCustomerNode; seconds++) pass(1);
  expect(seconds).toBeLessThan(40);
});

describe('toilets', () => {
  const empty = (toilet: HotelToilet) => toilet.selfPaperDatas.filter((left) => left === 0).length;

  it('let nobody in without paper, until a handyman has thrown a roll into each cubicle', () => {
    fillRecord();
    begin();
    const toilet = at<HotelToilet>('zone1toilet1');
    expect([empty(toilet), toilet.isPaperEmpty(), toilet.isVacancyToilet()]).toEqual([3, true, true]);
    let seconds = 0;
    for (; empty(toilet) > 0 && seconds < 60; seconds++) pass(1);
    expect(seconds).toBeLessThan(40);
    pass(60);
    expect(toilet.getStoreMoney()).toBeGreaterThan(0);
    const handymen = hotel.owner.children.filter(({ name }) => name === 'Handyman');
    expect(handymen.length).toBe(3);
  });
});

describe('the guest of honour', () => {
  it('is asked in, takes the best room from whoever has it, and leaves it untidy', () => {
    fillRecord();
    const rooms = UserStore.getUserData('roomDatas');
    UserStore.setUserData(
      'roomDatas',
      rooms.map((room) => ({ ...room, levelValue: room.selfId === 'zone1room2' ? 3 : 1 })),
    );
    begin();
    pass(12);
    hotel.playerControl.position.copy(placeOf(partNamed(hotel.levelVipSite, 'trigger')!)).setY(0);
    pass(0.1);
    expect(game.screens.offer).toMatchObject({ gameBuffId: 5, gameBuffGoldNum: -1 });
    const room = at<HotelRoom>('zone1room2');
    const sleeper = room.selfCustomerNode;
    expect(sleeper).not.toBeNull();
    game.screens.answer(true);
    pass(2);
    expect(room.selfCustomerNode?.name).toBe('Vip');
    expect(hotel.levelAllCustomers).not.toContain(sleeper);
    let seconds = 0;
    for (; !room.isMessyRoom() && seconds < 60; seconds++) pass(0.5);
    expect(seconds).toBeLessThan(60);
  });
});

describe('rides', () => {
  it('are offered once until the player has gone away, make him faster for three minutes, and come again', () => {
    open();
    const pad = partNamed(hotel.owner, 'Zaiju')!;
    const walk = () => {
      hotel.playerControl.position.set(0, 0, 10);
      game.screens.gameUI.joystickVector = { x: 0, y: 100 };
      pass(0.25);
      game.screens.gameUI.joystickVector = { x: 0, y: 0 };
      pass(0.1);
      return hotel.playerControl.position.z - 10;
    };
    const onFoot = walk();
    hotel.playerControl.position.copy(placeOf(pad)).setY(0);
    pass(0.1);
    game.screens.answer(false);
    pass(1);
    expect(game.screens.offer).toBeNull();
    expect(isActive(pad)).toBe(false);
    pass(181);
    stepAside();
    pass(0.1);
    hotel.playerControl.position.copy(placeOf(pad)).setY(0);
    pass(0.1);
    game.screens.answer(true);
    expect(walk() / onFoot).toBeCloseTo(1.4, 1);
    pass(181);
    expect(game.screens.gameUI.ride?.ride).toBe(0);
    expect(walk() / onFoot).toBeCloseTo(1, 1);
  });
});

it('lets at most sixty coins lie about, and loses none of their gold', () => {
  open();
  const from = placeOf(hotel.playerControl).setX(3);
  for (let coin = 0; coin < 80; coin++) hotel.dropCoin(from.clone().setY(1), 10);
  expect(hotel.owner.children.filter(({ name }) => name === 'ThrowGold').length).toBe(60);
  pass(2);
  hotel.playerControl.position.copy(from).setY(0);
  pass(1);
  expect(gold()).toBe(800);
});

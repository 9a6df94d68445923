/*
 * Plays whole scenes in a hotel and checks what facilities, purse, camera and screens make of
 * them. A test first puts a record into UserStore.userData, then open or begin builds the hotel
 * from it and sets the shared game and hotel. Level events, a moved player or a direct call start
 * the action, and mostly the clock is stepped by hand until the outcome can be read. Reopening
 * takes two forms: end and begin alone keep the record in memory, while emptying userData and
 * calling getData first brings back what was stored.
 */
import { afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { getScript, isActive } from '../../../../engine/script/life.ts';
import { clock } from '../../../../engine/time/Clock.ts';
import { timers } from '../../../../engine/time/Timers.ts';
import { partNamed } from '../../battle/find.ts';
import { placeOf } from '../../battle/space.ts';
import type { UserData } from '../../save/defaults.ts';
import { UserStore } from '../../save/UserStore.ts';
import { PLAYER_CAMERA, VIP_CAMERA } from '../cameras/CameraHolder.ts';
import { Handyman } from '../characters/Handyman.ts';
import { Activity, HotelGuest, Visit } from '../characters/HotelGuest.ts';
import { MOST_COINS } from '../coins/dropCoin.ts';
import type { HotelDirector } from '../HotelDirector.ts';
import { NIGHT, RIDE, TICKS_PER_SECOND } from '../rules.ts';
import { FIRST_ROOM_IS_CLEAN } from '../tables/gameEvents.ts';
import { MONEY_CASE, moneyStepValue, THIRD_LOOK, WINGS } from '../tables/prices.ts';
import { fillRecord } from '../testing/fullHotel.ts';
import { openQuietly, prepare, type TestHotel } from '../testing/hotel.ts';
import { RIDE_SECONDS } from './BoostProps.ts';
import type { Facility } from './Facility.ts';
import type { HotelRoom } from './HotelRoom.ts';
import type { HotelToilet } from './HotelToilet.ts';
import { AWAY_MS } from './MoneyCase.ts';
import { BUILD, EMPLOY, type OfferType, UPGRADE } from './offers.ts';
import type { ParkingLot } from './ParkingLot.ts';
import type { ReceptionDesk } from './ReceptionDesk.ts';

/**
 * Both are replaced whenever begin runs. A facility or node fetched earlier then still belongs to
 * the hotel that has ended, so it has to be looked up again.
 */
let game: TestHotel;
let hotel: HotelDirector;
beforeAll(prepare);
beforeEach(() => {
  UserStore.userData = {};
});
// Runs also after tests that have ended their last game themselves, so end has to bear a second
// call on the same game.
afterEach(() => game.end());

/** Opens the hotel of somebody who knows his way about. */
function open(record: Partial<UserData> = {}): void {
  // The record comes last in the spread, so a test can override the guides. The whole of userData
  // is replaced, which would drop what fillRecord has prepared; tests that use fillRecord call
  // begin instead.
  UserStore.userData = { gameGuides: [1, 1, 1], ...record };
  begin();
}
/**
 * Takes the record as it stands and does not end a game that is still running, so game.end() has
 * to come first when a hotel is reopened.
 */
function begin(): void {
  game = openQuietly();
  hotel = game.hotel;
}

/**
 * The clock makes 60 steps a second, so pass(0.1) is 6 steps and pass(0.25) is 15. Rules given in
 * ticks use TICKS_PER_SECOND and must be turned into seconds before they come here.
 */
const pass = (seconds: number) => clock.step(Math.round(seconds * 60));
const gold = () => UserStore.getUserData('gold');
/**
 * The cast is unchecked: the caller vouches for the kind, and an unknown id gives undefined
 * despite the type.
 */
const at = <Kind extends Facility>(id: string): Kind =>
  [...hotel.facilities()].find(({ selfRoomUUID }) => selfRoomUUID === id) as Kind;

/** Puts the player onto the sign of an offer. */
function standOn(id: string, type: OfferType): void {
  // Copies the coordinates, so moving the player afterwards leaves the target of the sign where it
  // is.
  hotel.playerControl.position.copy(at(id).signOf(type)!.target);
}
function stepAside(): void {
  hotel.playerControl.position.set(0, 0, 5);
}

describe('a sign', () => {
  it('takes a tenth at a time and the last of the purse, and keeps it when the same is offered again', () => {
    const cost = WINGS[0]!.rooms[1];
    const step = cost / 10;
    // Three full tenths and one piece of gold more, so that the last payment has to be smaller
    // than a step.
    open({ gold: 3 * step + 1 });
    hotel.levelEventTrigger('offer build zone1room2');
    const room = at('zone1room2');
    standOn('zone1room2', BUILD);
    pass(0.2);
    // One step has gone through after 0.2 s: of 3 * step + 1 the purse keeps 2 * step + 1, and the
    // price falls by one step.
    expect([gold(), room.selfBuildValue]).toEqual([2 * step + 1, cost - step]);
    pass(1);
    // The next second takes two more steps and then the single piece that remains, 3 * step + 1 in
    // all.
    const left = cost - 3 * step - 1;
    expect([gold(), room.selfBuildValue]).toEqual([0, left]);
    hotel.levelEventTrigger('offer build zone1room2');
    expect(room.selfBuildValue).toBe(left);
    // The player still stands on the sign, so paying goes on by itself. Of the new gold just the
    // rest is taken, which leaves cost - left, the same 3 * step + 1 that he began with.
    hotel.purse.collect(cost);
    pass(2);
    expect([gold(), room.selfLevel, isActive(room.signOf(BUILD)!.root!)]).toEqual([cost - left, 1, false]);
  });

  it('takes gold from whoever stands on its front edge', () => {
    open({ gold: 9999 });
    hotel.levelEventTrigger('offer build zone1room2');
    standOn('zone1room2', BUILD);
    hotel.playerControl.position.z += 0.8;
    pass(0.2);
    expect(gold()).toBeLessThan(9999);
  });

  it('takes nothing from whoever has left it, or while the camera shows something else', () => {
    // Enough for the whole price, so an empty purse cannot be the reason why paying stops.
    open({ gold: WINGS[0]!.rooms[1] });
    hotel.levelEventTrigger('offer build zone1room2');
    standOn('zone1room2', BUILD);
    pass(0.2);
    const paid = gold();
    // The player stays on the sign while the camera goes to the toilet; the unchanged gold below
    // is thus due to the camera alone.
    hotel.levelEventTrigger('show build zone1toilet1');
    pass(1);
    expect([gold(), hotel.levelCameraType === PLAYER_CAMERA]).toEqual([paid, false]);
    // Has to come before the camera returns, or the sign would go on taking gold as soon as the
    // player's view is back.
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
  // Gives false while a sign is hidden and the camera type once it shows, so one value tells both.
  // After 2 s [2, false] means that the first sign is up, the second is not, and the camera is
  // away from the player.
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
  // One call moves level and milestone by one step, even with 129 stars. The rest is not lost: a
  // single further star is enough for the next step of both.
  hotel.addStar(100);
  expect(known()).toEqual([129, 2, 60]);
  hotel.addStar(1);
  expect(known()).toEqual([130, 3, 999]);
  // Both wings are in build state 1, so neither of the two steps has swallowed an offer.
  expect(['zone2', 'zone3'].map((id) => at(id).selfBuildState)).toEqual([1, 1]);
});

it('a post offers one step after the other that events have promised, and its cleaners rise with it', () => {
  open({ gold: 9999 });
  // The upgrade is promised twice on purpose: both promises have to be kept, one after the other,
  // and not merged into one.
  for (const event of [
    FIRST_ROOM_IS_CLEAN,
    'offer employ zone1cleaner1',
    'offer upgrade zone1cleaner1',
    'offer upgrade zone1cleaner1',
  ])
    hotel.levelEventTrigger(event);
  const post = at('zone1cleaner1');
  const signs = () =>
    [BUILD, UPGRADE, EMPLOY].filter((type) => isActive(post.signOf(type as OfferType)!.root!));
  const steps = [BUILD, EMPLOY, UPGRADE, UPGRADE].map((type) => {
    // Read before the player pays, so the list shows what was on offer at the start of that step.
    // Two signs at once would show up as two entries.
    const offered = signs();
    standOn('zone1cleaner1', type as OfferType);
    pass(2);
    // Leaves the post before the next sign appears, so that the following payment starts with a
    // new step onto a sign.
    stepAside();
    pass(2);
    return offered;
  });
  expect(steps).toEqual([[BUILD], [EMPLOY], [UPGRADE], [UPGRADE]]);
  // The building gives level 1 and the two upgrades make it 3.
  expect([post.selfLevel, hotel.getHotelRoomCleaners('zone1').length]).toEqual([3, 2]);
});

it('a better post is still on offer when the page is opened again, though a cleaner is, too', () => {
  const [first, ...posts] = UserStore.getUserData('cleanDatas');
  open({ cleanDatas: [{ ...first!, levelValue: 1, cleanerCount: 1, cleanerMax: 1 }, ...posts] });
  const seen = () =>
    ([UPGRADE, EMPLOY] as const).map((type) => isActive(at('zone1cleaner1').signOf(type)!.root!));
  hotel.levelEventTrigger('offer upgrade zone1cleaner1');
  hotel.levelEventTrigger('offer employ zone1cleaner1');
  expect(seen()).toEqual([true, true]);
  // The record stays in memory here, so this checks how signs are rebuilt from it and not whether
  // it was stored.
  game.end();
  begin();
  expect(seen()).toEqual([true, true]);
});

describe('a room that is improved while a guest sleeps in it', () => {
  /** Opens a hotel in which one room alone can be let, and pays for a better one as soon as somebody sleeps there. */
  function letSleep(): HotelRoom {
    fillRecord();
    const rooms = UserStore.getUserData('roomDatas');
    // With all other rooms at level 0 a guest can go nowhere else, so the wait below needs to
    // watch one room.
    UserStore.userData.roomDatas = rooms.map((room) => ({
      ...room,
      levelValue: room.selfId === 'zone1room1' ? 1 : 0,
    }));
    // The guest of honour would otherwise arrive with the hotel and could take this very room.
    UserStore.userData.isShowVipCustomer = false;
    begin();
    hotel.levelEventTrigger('offer upgrade zone1room1');
    const room = at<HotelRoom>('zone1room1');
    // Waits up to 3600 steps, a minute, one step at a time. The guest is thus caught as he falls
    // asleep, with nearly the whole night before him, and sleepOut can count on that.
    for (let waited = 0; waited < 3600 && !sleeper(room); waited++) clock.step(1);
    expect(sleeper(room)).toBeTruthy();
    // Pays the full price in one go, without the player on the sign. The new look is still to be
    // chosen when the room is returned; the tests differ in what happens before that choice.
    room.upgradePayValue(room.selfUpgradeValue);
    return room;
  }
  const sleepOut = () => pass(NIGHT.sleepTicks / TICKS_PER_SECOND + 0.1);
  // Gives the guest's script, not his node, and undefined as soon as he is in another state than
  // asleep.
  const sleeper = (room: HotelRoom) => {
    const guest = room.selfCustomerNode && getScript(room.selfCustomerNode, HotelGuest);
    return guest?.selfWorkState === Visit.Asleep ? guest : undefined;
  };

  it('stays his until he has left it', () => {
    const room = letSleep();
    const guest = sleeper(room);
    expect(guest).toBeTruthy();
    game.screens.choose(0);
    clock.step(1);
    expect([room.selfLevel, room.isVacantRoom(), sleeper(room)]).toEqual([2, false, guest]);
    sleepOut();
    // A cleaner may have started by now, so a room in his hands counts as well as a messy one.
    expect([room.isMessyRoom() || room.isCleaner, room.selfCustomerNode]).toEqual([true, null]);
  });

  it('forgets him when he leaves before the new look is chosen: he is disturbed no more', () => {
    // Kept now, because the room no longer knows him once he has left.
    const room = letSleep();
    const guest = room.selfCustomerNode!;
    sleepOut();
    game.screens.choose(0);
    expect([room.isVacantRoom(), room.selfCustomerNode]).toEqual([true, null]);
    // Giving the room to someone else sends away whoever it still remembers. The guest who left
    // must keep his state, which shows that the room had let go of him.
    room.resetHotelRoom(hotel.spawn('RoleRoot/Vip', placeOf(hotel.playerControl)));
    expect(getScript(guest, HotelGuest)!.activeState).toBe(Activity.Here);
  });

  it('is finished also when the guest of honour takes it before the new look is chosen', () => {
    const room = letSleep();
    const honoured = hotel.spawn('RoleRoot/Vip', placeOf(hotel.playerControl));
    room.resetHotelRoom(honoured);
    stepAside();
    game.screens.choose(0);
    pass(3);
    expect([room.selfLevel, hotel.levelCameraType]).toEqual([2, PLAYER_CAMERA]);
    expect(room.selfCustomerNode === honoured && !room.isVacantRoom()).toBe(true);
  });
});

it('the gold that comes with a third look is still there when the page is opened again', () => {
  const [first, ...rooms] = UserStore.getUserData('roomDatas');
  open({ gold: 9999, roomDatas: [{ ...first!, levelValue: 2 }, ...rooms] });
  hotel.levelEventTrigger('offer upgrade zone1room1');
  standOn('zone1room1', UPGRADE);
  // Waits at most 4 s for the choice to open. The gold is read after that, when the upgrade is
  // paid but the reward is not yet in.
  for (let waited = 0; waited < 40 && !game.screens.choice; waited++) pass(0.1);
  const left = gold();
  game.screens.choose(2);
  // Drops the record in memory and reads the stored one, so the reward counts only if choosing the
  // look has saved it.
  UserStore.userData = {};
  UserStore.getData();
  expect(gold()).toBe(left + THIRD_LOOK);
});

it('shows what was just built before the camera flies on, and the next sign no later than else', () => {
  open({ gold: 9999 });
  hotel.levelEventTrigger('offer build zone1room2');
  // The toilet is not offered by the test: its sign follows from the building of the room.
  const [room, next] = [at('zone1room2'), at('zone1toilet1')];
  standOn('zone1room2', BUILD);
  while (room.selfLevel === 0) clock.step(1);
  const away = () => hotel.camera.place.distanceTo(room.middle);
  const seen: number[] = [];
  let ticks = 0;
  // Counts steps from the moment the room is built, 300 at most. The expected 130 ticks of 12.5 ms
  // are 1.625 s, or about 98 of these steps.
  for (; !isActive(next.signOf(BUILD)!.root!) && ticks < 300; ticks++) {
    clock.step(1);
    seen.push(away());
  }
  // Its walls and its furniture need 0.7 s.
  expect(Math.max(...seen.slice(24, 45))).toBeLessThan(0.1);
  // A flight of 100 ticks of 12.5 ms, and a rest of 30.
  expect(ticks / 60).toBeCloseTo(1.63, 1);
});

it('lets the stars of a clean room fall there', () => {
  open();
  const room = at<HotelRoom>('zone1room2');
  // The spy lets the real method run and merely records its arguments; the first one is the place
  // where the stars appear.
  const shown = vi.spyOn(hotel, 'addRoomCleanEffect');
  room.setHotelRoomMessy();
  for (const prop of room.selfCleanDatas) prop.tidy();
  pass(0.1);
  expect(shown.mock.calls[0]![0].distanceTo(room.getBedNode().position)).toBeLessThan(3);
});

it('cleaners see to a room whose new furniture nobody has seen fall to the floor', () => {
  fillRecord();
  begin();
  const room = at<HotelRoom>('zone1room1');
  stepAside();
  room.setHotelRoomMessy();
  // Lifts the furniture to where it would hang if its fall had never been played, so cleaners have
  // to cope with places above the floor.
  for (const check of room.getCleanProps()) check.parent!.position.y = 1.4;
  let seconds = 0;
  // A clean room may be let again within the second between two looks, so a new guest counts as
  // success, too.
  for (; seconds < 40 && !room.isVacantRoom() && !room.selfCustomerNode; seconds++) pass(1);
  expect(seconds).toBeLessThan(40);
});

describe('toilets', () => {
  const empty = (toilet: HotelToilet) => toilet.selfPaperDatas.filter((left) => left === 0).length;

  it('let nobody in without paper, until a handyman has thrown a roll into each cubicle', () => {
    fillRecord();
    begin();
    const toilet = at<HotelToilet>('zone1toilet1');
    // Vacancy and paper are separate: all three cubicles are free, yet none has paper, and it is
    // the paper that keeps guests out.
    expect([empty(toilet), toilet.isPaperEmpty(), toilet.isVacancyToilet()]).toEqual([3, true, true]);
    let seconds = 0;
    for (; empty(toilet) > 0 && seconds < 60; seconds++) pass(1);
    expect(seconds).toBeLessThan(40);
    // Money at the toilet can come in only once guests use it again, so this minute proves that
    // the paper has opened it.
    pass(60);
    expect(toilet.getStoreMoney()).toBeGreaterThan(0);
    const handymen = hotel.owner.children.filter(({ name }) => name === 'Handyman');
    expect(handymen.length).toBe(3);
  });

  it('have a handyman who sets off again at once when he comes home and paper has run out meanwhile', () => {
    fillRecord();
    begin();
    const toilet = at<HotelToilet>('zone1toilet1');
    const handyman = getScript(hotel.owner.children.find(({ name }) => name === 'Handyman')!, Handyman)!;
    for (let waited = 0; empty(toilet) > 0 && waited < 60; waited++) pass(1);
    // He looks no more by the clock.
    timers.clearAll(handyman);
    toilet.selfPaperDatas.fill(0);
    for (let waited = 0; empty(toilet) > 0 && waited < 60; waited++) pass(1);
    expect(empty(toilet)).toBe(0);
  });
});

describe('the guest of honour', () => {
  it('is asked in, takes the best room from whoever has it, and leaves it untidy', () => {
    fillRecord();
    const rooms = UserStore.getUserData('roomDatas');
    // One room at level 3 among rooms at level 1 makes the choice of the best room certain.
    UserStore.setUserData(
      'roomDatas',
      rooms.map((room) => ({ ...room, levelValue: room.selfId === 'zone1room2' ? 3 : 1 })),
    );
    begin();
    // Gives him time to walk in. He asks nobody before he has reached his place and put out his
    // rug.
    pass(12);
    hotel.playerControl.position.copy(placeOf(partNamed(hotel.levelVipSite, 'trigger')!)).setY(0);
    pass(0.1);
    expect(game.screens.offer).toMatchObject({ gameBuffId: 5, gameBuffGoldNum: -1 });
    const room = at<HotelRoom>('zone1room2');
    // Noted before the answer, since accepting hands the room over within the same call.
    const sleeper = room.selfCustomerNode;
    expect(sleeper).not.toBeNull();
    game.screens.answer(true);
    pass(2);
    expect(room.selfCustomerNode?.name).toBe('Vip');
    // His rug still lies there, but no arrow points at it.
    expect(['trigger', 'pointer'].map((name) => isActive(partNamed(hotel.levelVipSite, name)!))).toEqual([
      true,
      false,
    ]);
    expect(hotel.levelAllCustomers).not.toContain(sleeper);
    let seconds = 0;
    // Looks twice a second for up to 30 s. The room turns messy when he gets up, before he walks
    // out.
    for (; !room.isMessyRoom() && seconds < 60; seconds++) pass(0.5);
    expect(seconds).toBeLessThan(60);
  });

  it.each([
    ['who is still on his way', 0.5],
    ['who waits already', 14],
  ])('%s is introduced as soon as nobody else has the camera', (_, seconds) => {
    open();
    // Holds the camera back, so the introduction has to wait. At 14 s he has already arrived and
    // made his one call to setVipCameraOver, so the camera must find its way back without another.
    hotel.camera.guideLockCamera = true;
    hotel.levelEventTrigger('guest of honour');
    pass(seconds);
    const { gameUI } = game.screens;
    expect([hotel.levelCameraType, gameUI.guide]).toEqual([PLAYER_CAMERA, 0]);
    hotel.camera.guideLockCamera = false;
    pass(0.1);
    expect([hotel.levelCameraType, gameUI.guide]).toEqual([VIP_CAMERA, 8]);
    pass(20);
    expect([hotel.levelCameraType, gameUI.guide]).toEqual([PLAYER_CAMERA, 0]);
  });

  it('who was sent away before the camera was free is introduced no more', () => {
    open();
    hotel.camera.guideLockCamera = true;
    hotel.levelEventTrigger('guest of honour');
    // The player waits on the spot from the start, so the question comes as soon as the guest has
    // arrived.
    hotel.playerControl.position.copy(placeOf(partNamed(hotel.levelVipSite, 'trigger')!)).setY(0);
    pass(14);
    game.screens.answer(false);
    // A refusal only notes the answer, unlike an acceptance, which moves the visit on at once. The
    // next update ends the waiting and makes the camera forget him.
    pass(1);
    hotel.camera.guideLockCamera = false;
    pass(0.1);
    expect([hotel.levelCameraType, game.screens.gameUI.guide]).toEqual([PLAYER_CAMERA, 0]);
  });
});

describe('rides', () => {
  it('are offered once until the player has gone away, make him faster for three minutes, and come again', () => {
    open();
    const pad = partNamed(hotel.owner, 'Zaiju')!;
    // Measures a quarter of a second at full tilt from a fixed start, then lets go of the stick.
    // Comparing two such walks gives the pace without knowing the speed itself.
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
    // He has not moved from the pad, so an offer that came back by itself would show here.
    pass(1);
    expect(game.screens.offer).toBeNull();
    expect(isActive(pad)).toBe(false);
    pass(RIDE_SECONDS + 1);
    // The pad is back by now, but the player has to leave and return before he is asked again.
    stepAside();
    pass(0.1);
    hotel.playerControl.position.copy(placeOf(pad)).setY(0);
    pass(0.1);
    game.screens.answer(true);
    expect(walk() / onFoot).toBeCloseTo(RIDE.paces[1], 1);
    pass(RIDE_SECONDS + 1);
    expect(game.screens.gameUI.ride?.ride).toBe(0);
    expect(walk() / onFoot).toBeCloseTo(1, 1);
  });

  it('go on when the page is opened again, for as long as was left of them', () => {
    open();
    const pad = partNamed(hotel.owner, 'Zaiju')!;
    hotel.playerControl.position.copy(placeOf(pad)).setY(0);
    pass(0.1);
    game.screens.answer(true);
    pass(60);
    game.end();
    // Nothing is handed over in memory: the kind of ride and the time left both have to come from
    // the stored record.
    UserStore.userData = {};
    UserStore.getData();
    begin();
    const { ride, secondsLeft } = game.screens.gameUI.ride!;
    expect([ride, hotel.player.selfBuffType]).toEqual([1, 1]);
    // After 60 s of three minutes about 120 should be left; two seconds either way are allowed.
    expect(Math.abs(secondsLeft - (RIDE_SECONDS - 60))).toBeLessThan(2);
    pass(secondsLeft + 2);
    expect([game.screens.gameUI.ride!.ride, hotel.player.selfBuffType]).toEqual([0, 0]);
    // A ride that has run out must also be gone from the record, or reopening would start it
    // again.
    game.end();
    begin();
    expect(hotel.player.selfBuffType).toBe(0);
  });
});

it('the safe has another sum each time, more in a better hotel, and is gone for a while also when it is declined', () => {
  open({ isShowGoldVideo: true });
  const safe = partNamed(hotel.owner, 'Moneycase1')!;
  // Steps away first, so that coming to the safe is a new approach. No offer is given as 0, which
  // no real sum can be mistaken for.
  const ask = () => {
    stepAside();
    pass(0.1);
    hotel.playerControl.position.copy(placeOf(safe)).setY(0);
    pass(0.1);
    return game.screens.offer?.gameBuffGoldNum ?? 0;
  };
  const first = ask();
  expect(first).toBeGreaterThanOrEqual(MONEY_CASE[0].least);
  expect(first).toBeLessThan(MONEY_CASE[1].least);
  game.screens.answer(false);
  expect([ask(), gold()]).toEqual([0, 0]);
  // Set directly, without the events of a new level. The next sum has to follow the level at the
  // time of asking.
  UserStore.setUserData('hotelLevel', 2);
  pass(AWAY_MS / 1000 + 1);
  const second = ask();
  expect(second).toBeGreaterThanOrEqual(MONEY_CASE[1].least);
  game.screens.answer(true);
  expect([ask(), gold()]).toEqual([0, second]);
});

it('lets only so many coins lie about, loses none of their gold, and each new one is seen to fall', () => {
  open();
  // Far enough from the player that no coin is picked up while they are being counted.
  const from = placeOf(hotel.playerControl).setX(3);
  for (let coin = 0; coin < MOST_COINS + 20; coin++) hotel.dropCoin(from.clone().setY(1), moneyStepValue);
  const coins = hotel.owner.children.filter(({ name }) => name === 'ThrowGold');
  expect(coins.length).toBe(MOST_COINS);
  // A coin worth nothing leaves the final sum as it is. Found at height 2, it shows that a new
  // coin gets its own fall even when the limit is reached.
  hotel.dropCoin(from.clone().setY(2), 0);
  expect(hotel.owner.children.some(({ name, position }) => name === 'ThrowGold' && position.y === 2)).toBe(
    true,
  );
  pass(2);
  hotel.playerControl.position.copy(from).setY(0);
  pass(1);
  // More coins were dropped than may lie about, so the gold of the surplus must have gone into
  // others.
  expect(gold()).toBe((MOST_COINS + 20) * moneyStepValue);
});

describe('gold that nobody has picked up when the page is closed', () => {
  const lying = () => at<ReceptionDesk>('reception1').getStoreMoney();
  /** Opens the page again. The one before was ended without a word. */
  function comeBack(): void {
    game.end();
    UserStore.userData = {};
    UserStore.getData();
    begin();
  }

  it('lies at the desk when it is opened again, once, wherever it was', () => {
    open({ gold: 1000 });
    const before = lying();
    at<HotelToilet>('zone1toilet1').addStoreMoney(35, placeOf(hotel.playerControl));
    at<ParkingLot>('parking1').addStoreMoney(5000, placeOf(hotel.playerControl));
    hotel.dropCoin(placeOf(hotel.playerControl).setX(3), 2 * moneyStepValue);
    // Two stores and one loose coin, with whatever the desk held before: all of it has to end up
    // at the desk.
    const all = before + 35 + 5000 + 2 * moneyStepValue;
    // Reopening twice shows that gold moved to the desk is not added a second time.
    comeBack();
    comeBack();
    expect([gold(), lying()]).toEqual([1000, all]);
    at<ReceptionDesk>('reception1').pickUpStoreMoney();
    comeBack();
    expect([gold(), lying()]).toEqual([1000 + all, 0]);
  });

  it('is there also when it lay on the floor, and was picked up before', () => {
    open({ gold: 1000 });
    const from = placeOf(hotel.playerControl).setX(3).setY(0);
    hotel.dropCoin(from, moneyStepValue);
    hotel.playerControl.position.copy(from);
    pass(0.1);
    comeBack();
    // The coin is in the purse, so it must no longer count as left behind; otherwise the desk
    // would pay it out again.
    expect([gold(), lying()]).toEqual([1000 + moneyStepValue, 0]);
  });

  it('is as much as the guest of honour would have lost, whom a video has let in', () => {
    const keptAfter = (seconds: number) => {
      open({ gold: 1000, isShowVipCustomer: true });
      // Stored before the visit begins, because comeBack reads the stored record and not the one
      // in memory.
      UserStore.saveData();
      pass(12);
      hotel.playerControl.position.copy(placeOf(partNamed(hotel.levelVipSite, 'trigger')!)).setY(0);
      pass(0.1);
      // Accepting runs the visit up to its first pause within this call, and the gold he will lose
      // is owed by then. That is why even 0 seconds must give the full sum.
      game.screens.answer(true);
      // Keeps the player away from the coins, which would otherwise go to his purse and be missing
      // at the desk.
      stepAside();
      pass(seconds);
      comeBack();
      const kept = lying();
      game.end();
      return kept;
    };
    const wholeVisit = keptAfter(60);
    expect(wholeVisit).toBeGreaterThan(20 * moneyStepValue);
    // Cuts the visit off at its start, on the way and later. A thrown coin lowers what is still
    // owed, so coins and debt together stay about level. The debt is estimated from the length of
    // the way, hence a tolerance of 0.05 in place of equality.
    for (const seconds of [0, 5, 20]) expect(keptAfter(seconds) / wholeVisit).toBeCloseTo(1, 1);
  });
});

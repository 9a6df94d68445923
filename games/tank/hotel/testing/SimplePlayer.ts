/*
 * Plays a hotel in tests by pushing the stick of its display. play() runs before each tick: at
 * every decision it answers open boxes, brings its map of the floor up to date and chooses a goal;
 * on each tick push() turns that goal into a direction. decide() only sets aim and goal through
 * go(), so a subclass can choose otherwise and keep the walking.
 */
import type { Object3D } from 'three';
import { isActive, isLive } from '../../../../engine/script/life.ts';
import { frontOf, placeOf } from '../../battle/space.ts';
import { UserStore } from '../../save/UserStore.ts';
import type { Spot } from '../art/plan/Spot.ts';
import { facilityAs } from '../facilities/facilityAs.ts';
import type { HotelRoom } from '../facilities/HotelRoom.ts';
import { OFFER_TYPES } from '../facilities/offers.ts';
import type { Earning } from '../facilities/roles.ts';
import { roleOn } from '../facilities/roles.ts';
import type { Sign } from '../facilities/Sign.ts';
import { Floor } from './Floor.ts';
import type { TestHotel } from './hotel.ts';

/** Ticks of 1/60 s between two decisions. A person needs as long. */
const THINKS = 20;
/** Near enough to stand on something. */
const THERE = 0.12;

/** Plays the hotel as people do: pays for the cheapest thing, fetches gold, cleans what nobody cleans. */
export class SimplePlayer {
  /** What he goes for, in a word. */
  aim = 'nothing';
  private goal: Object3D | null = null;
  private floor = new Floor([]);
  private wings = 0;
  private thought = 0;

  constructor(protected readonly game: TestHotel) {}

  /** Before each tick. */
  play(): void {
    const { hotel, screens } = this.game;
    // Raised after the comparison, so he decides on the very first tick, then on the 21st.
    if (this.thought++ % THINKS === 0) {
      // `thought` is already raised here: 1, 21 and 41 leave 1, 0 and 2, so the style changes from
      // one decision to the next.
      if (screens.choice) screens.choose(this.thought % 3);
      if (screens.offer) screens.answer(screens.offer.gameBuffId === 5);
      this.look();
      this.decide();
    }
    // The stick keeps its last value, so it is put back to the middle while the camera isn't the
    // player's.
    screens.gameUI.joystickVector = hotel.camera.isPlayers ? this.push() : { x: 0, y: 0 };
  }

  private look(): void {
    const closed = UserStore.getUserData('zoneDatas').filter(({ levelValue }) => levelValue === 0);
    // A new Floor marks all its cells again and has no ways stored, so it is made only when the
    // number of open wings changes. With two wings closed that is 1, against 0 at the start.
    if (this.wings === 3 - closed.length) return;
    this.wings = 3 - closed.length;
    this.floor = new Floor(closed.map(({ selfId }) => selfId));
  }

  /** Chooses what to go for next. */
  protected decide(): void {
    const { gold } = this.game.hotel.purse;
    const [cheapest] = this.signs().sort((one, other) => one.value - other.value);
    // If even the cheapest is too dear, he cleans, fetches a pile or picks up a coin, in this
    // order.
    if (cheapest && gold >= cheapest.value) this.go('pay', cheapest.body!);
    else {
      const [aim, goal] = this.mess() ?? this.pile() ?? this.coin() ?? ['nothing', null];
      this.go(aim, goal);
    }
  }
  protected go(aim: string, goal: Object3D | null): void {
    this.aim = aim;
    this.goal = goal;
  }

  /** All that can be had now. */
  signs(): Sign[] {
    const all = [...this.game.hotel.facilities()].flatMap((facility) =>
      OFFER_TYPES.map((type) => facility.signOf(type)),
    );
    // Facilities without a sign of some type drop out here, as do signs that aren't in state 1 or
    // whose root is no longer live.
    return all.filter((sign): sign is Sign => Boolean(sign?.root && sign.state === 1 && isLive(sign.root)));
  }

  protected mess(): [string, Object3D] | undefined {
    const rooms = this.game.hotel.levelAllHotelRooms.map((node) => facilityAs<HotelRoom>(node));
    const dirty = rooms.filter((room) => room.isMessyRoom()).flatMap((room) => room.selfCleanDatas);
    const thing = this.nearest(dirty.filter((each) => each.isDirty).map((each) => each.clearCheckNode));
    return thing && ['clean', thing];
  }

  protected pile(): [string, Object3D] | undefined {
    const { hotel } = this.game;
    const all = [
      roleOn(hotel.levelHotelReceptionNode, 'desk'),
      roleOn(hotel.levelHotelParkingNode, 'parking'),
      ...hotel.levelAllHotelToilets.map((node) => roleOn(node, 'toilet')),
    ] as Earning[];
    const [richest] = all.sort((one, other) => other.getStoreMoney() - one.getStoreMoney());
    // If the richest pile is empty, all are. He then gets no goal here, and decide() goes on to
    // coins.
    const node = richest?.getStoreMoney() ? richest.getStoreTargetNode() : undefined;
    return node && ['pile', node];
  }

  private coin(): [string, Object3D] | undefined {
    const coin = this.nearest(this.game.hotel.owner.children.filter(({ name }) => name === 'ThrowGold'));
    return coin && ['coin', coin];
  }

  private nearest(nodes: readonly Object3D[]): Object3D | undefined {
    const from = placeOf(this.game.hotel.playerControl);
    const far = (node: Object3D) => placeOf(node).distanceToSquared(from);
    // filter() makes a new list, so sorting doesn't change the order of the owner's children.
    // Squared distances are enough to compare, and an empty list gives undefined.
    return nodes.filter(isActive).sort((one, other) => far(one) - far(other))[0];
  }

  /** Where the stick has to point for his way. */
  private push(): { x: number; y: number } {
    const { playerControl, scene } = this.game.hotel;
    if (!this.goal) return { x: 0, y: 0 };
    const spot = (node: Object3D): Spot => [placeOf(node).x, placeOf(node).z];
    const [from, to] = [spot(playerControl), spot(this.goal)];
    // Close enough: he stands still instead of stepping to and fro across the goal.
    if (Math.hypot(to[0] - from[0], to[1] - from[1]) < THERE) return { x: 0, y: 0 };
    const [x, z] = this.floor.next(from, to);
    const ahead = frontOf(scene.cameraRoot).negate();
    // The way is measured against `ahead`, then turned by a quarter. Straight along `ahead` the
    // difference is 0 and `turn` is 90°, which gives x 0 and y -100: up on the stick is negative.
    const turn = Math.atan2(x - from[0], z - from[1]) - Math.atan2(ahead.x, ahead.z) + Math.PI / 2;
    return { x: 100 * Math.cos(turn), y: -100 * Math.sin(turn) };
  }
}

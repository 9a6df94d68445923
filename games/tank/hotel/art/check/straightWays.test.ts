import { Vector3 } from 'three';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { clock } from '../../../../../engine/time/Clock.ts';
import { UserStore } from '../../../save/UserStore.ts';
import { REACH } from '../../facilities/HotelRoom.ts';
import { SPEED } from '../../rules.ts';
import { fillRecord } from '../../testing/fullHotel.ts';
import { openQuietly, prepare, type TestHotel } from '../../testing/hotel.ts';
import { BED, CELL, type Prop, type PropName, type Room } from '../plan/rooms.ts';
import type { Spot } from '../plan/Spot.ts';
import { GALLERY, HALL, WINGS } from '../plan/wings.ts';

/** How far (degrees) a thumb is off the way that it means. */
const THUMB = [-10, -5, 0, 5, 10];
/** Frames for which a wall may hold somebody: a quarter of a second. */
const MOMENT = 15;
const GIVES_UP = 300;
/** So far behind a door's wall (units) somebody is through. */
const THROUGH = 0.5;

let game: TestHotel;
beforeAll(async () => {
  await prepare();
  UserStore.userData = {};
  fillRecord();
  game = openQuietly();
  clock.step(1);
});
afterAll(() => game.end());

interface Walk {
  what: string;
  from: Spot;
  to: Spot;
  isThrough(x: number, z: number): boolean;
}
/** How far behind the wall with the door a place is. */
type Depth = (x: number, z: number) => number;

const out = (what: string, from: Spot, to: Spot, depth: Depth): Walk => ({
  what: `out from the ${what}`,
  from,
  to,
  isThrough: (x, z) => depth(x, z) < -THROUGH,
});
const outAndIn = (what: string, inside: Spot, before: Spot, depth: Depth): Walk[] => [
  out(what, inside, before, depth),
  { what: `to the ${what}`, from: before, to: inside, isThrough: (x, z) => depth(x, z) > THROUGH },
];

/** In the middle of the corridor or the hall. */
const beforeDoor = ({ door, gate }: Pick<Room, 'door' | 'gate'>): Spot =>
  door === 'front' ? [gate[0], GALLERY.middle] : [0, gate[1]];
const besideCorridor: Depth = (x) => Math.abs(x) - HALL;
const behindHall: Depth = (_, z) => GALLERY.back - z;

/**
 * Between all that is done in rooms and toilets and the floor before the door. And from beds into the corridor and
 * towards the lobby at once, as whoever wants the gold there: he runs along the room's front wall.
 */
const WALKS = WINGS.flatMap(({ id, rooms, toilet }) => [
  ...rooms.flatMap(({ id: room, middle, door, gate, bed, props }) => {
    const inHall = door === 'front';
    const before = beforeDoor({ door, gate });
    const depth = inHall ? behindHall : besideCorridor;
    return [
      ...props.flatMap(({ name, check }) => outAndIn(`${name} of ${room}`, check, before, depth)),
      ...(inHall ? [] : [out(`bed of ${room} towards the lobby`, bed, [0, middle[1] + CELL], depth)]),
    ];
  }),
  ...[toilet.pile, ...toilet.cubicles.map(({ check }) => check)].flatMap((at, nth) => {
    const before: Spot = id === 'zone3' ? toilet.out : [0, toilet.entrance[1]];
    const wall = id === 'zone3' ? toilet.middle[0] - 2.2 : HALL;
    return outAndIn(`${nth ? `cubicle ${nth}` : 'gold'} of ${toilet.id}`, at, before, (x) => x - wall);
  }),
]);

/** Pushes the stick in one direction, so many degrees off, until he is told to stop. Answers whether he was. */
function push(
  from: Spot,
  to: Spot,
  off: number,
  frames: number,
  isOver: (x: number, z: number) => boolean,
): boolean {
  const { player, playerControl } = game.hotel;
  const angle = Math.atan2(to[1] - from[1], to[0] - from[0]) + (off * Math.PI) / 180;
  const way = new Vector3(Math.cos(angle), 0, Math.sin(angle));
  playerControl.position.set(from[0], 0, from[1]);
  for (let frame = 0; frame < frames; frame++) {
    player.selfMove(way);
    if (isOver(playerControl.position.x, playerControl.position.z)) return true;
  }
  return false;
}

/** For how many frames on end did he hardly move before he was through? */
function heldOn({ from, to, isThrough }: Walk, off: number): number {
  const slow = (SPEED.player * UserStore.frameOffsetValue) / 4;
  let [held, longest, before] = [0, 0, from];
  const isOut = push(from, to, off, GIVES_UP, (x, z) => {
    held = Math.hypot(x - before[0], z - before[1]) < slow ? held + 1 : 0;
    longest = Math.max(longest, held);
    before = [x, z];
    return isThrough(x, z);
  });
  return isOut ? longest : GIVES_UP;
}

it('no doorpost holds whoever pushes the stick straight to where he wants to go', () => {
  const held = WALKS.flatMap((walk) =>
    THUMB.filter((off) => heldOn(walk, off) > MOMENT).map((off) => `${walk.what}, ${off}° aside`),
  );
  expect(held).toEqual([]);
});

/** What is seen of each thing. */
const SEEN: Record<PropName, [wide: number, deep: number]> = {
  basket: [0.5, 0.5],
  table: [1, 0.9],
  bed: [BED.wide, BED.deep],
};
const awayFrom = ({ name, at }: Prop, x: number, z: number): number => {
  const [wide, deep] = SEEN[name];
  return Math.hypot(Math.max(Math.abs(x - at[0]) - wide / 2, 0), Math.max(Math.abs(z - at[1]) - deep / 2, 0));
};
/** So near (units) somebody touches a thing. */
const TOUCHES = 0.55;

it('whoever runs at something dirty can clean it as soon as he touches it, and never gets behind it', () => {
  const faults = WINGS.flatMap(({ rooms }) => rooms).flatMap(({ id, middle, door, gate, props }) => {
    const inside = (wall: number, out: number) => wall + 1.4 * Math.sign(out - wall);
    const entered: Spot =
      door === 'front' ? [gate[0], inside(middle[1], gate[1])] : [inside(middle[0], gate[0]), gate[1]];
    return props.flatMap((prop) => {
      const { name, at, check, also } = prop;
      const others = props.filter((other) => other !== prop);
      const before: Spot = [at[0], middle[1] + 1.3];
      return [entered, before, ...others.map((other) => other.check)].flatMap((from) =>
        THUMB.filter((off) => {
          let isNear = false;
          const touches = push(from, at, off, GIVES_UP, (x, z) => {
            isNear = [check, ...also].some((place) => Math.hypot(x - place[0], z - place[1]) < REACH);
            return awayFrom(prop, x, z) < TOUCHES;
          });
          const getsBehind = push(from, at, off, GIVES_UP, (_, z) => z < at[1]);
          return !touches || !isNear || getsBehind;
        }).map((off) => `${name} of ${id} from ${from}, ${off}° aside`),
      );
    });
  });
  expect(faults).toEqual([]);
});

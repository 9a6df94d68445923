/*
 * Checks the floor plan by its numbers alone, without loading the scene. Walls, boards and
 * furniture become flat boxes in x and z; then the legs of people and cars are followed past them,
 * and the player's reach is found by filling the floor from where he begins. Signs and offered
 * money are compared by distance. Each test gathers readable descriptions or spots of what is
 * wrong and expects none.
 */
import { describe, expect, it } from 'vitest';
import { LOBBY_FURNITURE, roomFurniture, toiletFurniture } from '../plan/furniture.ts';
import { DESK, OFFERS, PARK, PLAYER, STORE, VIP } from '../plan/lobby.ts';
import type { Area, Line, Spot } from '../plan/Spot.ts';
import { BOARD_THICK, BOARDS, CLOSED, FENCE, THICK, WALLS } from '../plan/walls.ts';
import { WING_SIGNS, WINGS } from '../plan/wings.ts';
import { allLegs, type Leg, type Who } from './ways.ts';

// People go straight from place to place, and stop where a wall is in the way. So no wall may be.

/** Units that a walker takes in a frame. */
const STEP: Record<Exclude<Who, 'car'>, number> = {
  guest: 0.04,
  cleaner: 0.04,
  'guest of honour': 0.04,
  handyman: 0.067,
};
/** How far they feel ahead along each axis. */
const FEELS = 0.5;
/**
 * Kept free between the middle of a body and the furniture, for walkers and for the player alike.
 */
const BODY = 0.3;
/** Half of a car, and some more. */
const CAR = 0.75;

type Box = [x0: number, z0: number, x1: number, z1: number];
/**
 * The ends may come in either order. The thickness also lengthens the wall: a line from 0, 0 to 4,
 * 0 that is 0.2 thick gives -0.1, -0.1, 4.1, 0.1. A slanted line would fill the whole rectangle
 * around it.
 */
const boxOf = ([x0, z0, x1, z1]: Line, thick: number): Box => [
  Math.min(x0, x1) - thick / 2,
  Math.min(z0, z1) - thick / 2,
  Math.max(x0, x1) + thick / 2,
  Math.max(z0, z1) + thick / 2,
];
/**
 * An area is given by its middle and full size: 2, 3, 1, 2 covers x from 1.5 to 2.5 and z from 2
 * to 4.
 */
const covered = ([x, z, wide, deep]: Area): Box => [x - wide / 2, z - deep / 2, x + wide / 2, z + deep / 2];
/**
 * The gap along each axis, 0 where the spot lies within the box's span. For the box 0, 0, 2, 1 and
 * the spot 3, -0.5 it is 1 and 0.5; both are 0 inside.
 */
const outside = ([x0, z0, x1, z1]: Box, [x, z]: Spot): Spot => [
  Math.max(x0 - x, 0, x - x1),
  Math.max(z0 - z, 0, z - z1),
];

const walls = [
  ...WALLS.map(({ line }) => boxOf(line, THICK)),
  ...BOARDS.map(({ line }) => boxOf(line, BOARD_THICK)),
];
const furniture = [
  ...LOBBY_FURNITURE,
  ...WINGS.flatMap(({ rooms, toilet }) => [...rooms.flatMap(roomFurniture), ...toiletFurniture(toilet)]),
];

const told = ({ who, what, from, to }: Leg) => `${who}, ${what}: ${from} to ${to}`;

/** Goes as the game does: aimed once, and stopped by what is felt along one of the axes. */
function arrives({ from, to }: Leg, step: number): boolean {
  const [x1, z1] = to;
  let [x, z] = from;
  const far = Math.hypot(x1 - x, z1 - z);
  // The direction is never corrected on the way. A leg without length would divide by zero, so it
  // gets no step and counts as arrived.
  const [dx, dz] = far > 0 ? [((x1 - x) / far) * step, ((z1 - z) / far) * step] : [0, 0];
  const meets = (aside: number, ahead: number) => {
    // Feels from the middle as far as the next step and FEELS together: 0.54 for a guest who walks
    // straight along an axis. The callers pass 0 for the other axis, so the line felt is straight,
    // and merely touching a box counts as meeting it.
    const reach = Math.hypot(aside, ahead) + FEELS;
    const end: Spot = [x + Math.sign(aside) * reach, z + Math.sign(ahead) * reach];
    return walls.some(
      ([left, back, right, front]) =>
        Math.max(x, end[0]) >= left &&
        Math.min(x, end[0]) <= right &&
        Math.max(z, end[1]) >= back &&
        Math.min(z, end[1]) <= front,
    );
  };
  // Ends within one step of the goal. The count stops a walk that misses it: one unit at 0.04 a
  // step allows 25 steps and two more.
  for (let left = Math.ceil(far / step) + 2; left > 0 && Math.hypot(x1 - x, z1 - z) >= step; left--) {
    if ((dx !== 0 && meets(dx, 0)) || (dz !== 0 && meets(0, dz))) return false;
    x += dx;
    z += dz;
  }
  return Math.hypot(x1 - x, z1 - z) < step;
}

describe('the ways through the hotel', () => {
  it('are free for everybody who walks, also a step beside the place where a way begins', () => {
    const stuck = allLegs().filter((leg) => {
      if (leg.who === 'car') return false;
      const step = STEP[leg.who];
      const [x, z] = leg.from;
      // A walker halts up to a step short of his goal, so his next leg may begin a little aside.
      // From there the aim differs slightly and can catch a corner that the exact way clears.
      const starts: Spot[] = [leg.from, [x + step, z], [x - step, z], [x, z + step], [x, z - step]];
      return !starts.every((from) => arrives({ ...leg, from }, step));
    });
    expect(stuck.map(told)).toEqual([]);
  });

  it('lead round all furniture, and leave cars room', () => {
    const narrow = allLegs().flatMap((leg) => {
      const { who, from, to } = leg;
      // Looks at the way at least every 0.05 units: 1.02 units make 21 steps and 22 spots. A leg
      // without length still gets one step, or the share would be 0 divided by 0.
      const steps = Math.ceil(Math.hypot(to[0] - from[0], to[1] - from[1]) / 0.05) || 1;
      const spots = Array.from({ length: steps + 1 }, (_, at): Spot => {
        const share = at / steps;
        return [from[0] + (to[0] - from[0]) * share, from[1] + (to[1] - from[1]) * share];
      });
      const meets = (area: Box, room: number) =>
        spots.some((spot) => Math.hypot(...outside(area, spot)) < room);
      // Cars are measured against walls only, people here against furniture only; their walls are
      // the matter of the test before. Seats don't count as being in the way.
      if (who === 'car') return walls.some((wall) => meets(wall, CAR)) ? [`${told(leg)} meets a wall`] : [];
      return furniture
        .filter(([what, area]) => what !== 'seat' && meets(covered(area), BODY))
        .map(([what, [x, z]]) => `${told(leg)} meets the ${what} at ${x}, ${z}`);
    });
    expect(narrow).toEqual([]);
  });

  it('are long enough for a camera and for a barrier', () => {
    const [first, last] = [VIP.inPath[0]!, VIP.inPath.at(-1)!];
    expect(Math.hypot(first[0] - last[0], first[1] - last[1])).toBeGreaterThan(12);
    for (const { line } of PARK.groups) {
      // Measured straight from the street to the first place of each line, which must be less than
      // 6.9 units.
      const way = Math.hypot(PARK.street[0] - line[0]![0], PARK.street[1] - line[0]![1]);
      expect(way, 'a car is let through before it stands at the barrier').toBeLessThan(0.03 * 230);
    }
  });
});

/** Places with a sign, by what is offered there. */
const signs: [what: string, at: Spot][] = [
  ['hire at the desk', DESK.employ],
  ['hire in the storeroom', STORE.employ],
  ['build the car park', PARK.build],
  ['hire at the car park', PARK.employ],
  ...Object.entries(WING_SIGNS),
  ...WINGS.flatMap(({ rooms, toilet, post }): [string, Spot][] => [
    ...rooms.flatMap(({ id, build, upgrade }): [string, Spot][] => [
      [`build ${id}`, build],
      [`improve ${id}`, upgrade],
    ]),
    [`build ${toilet.id}`, toilet.build],
    [`hire at ${post.id}`, post.hire],
    [`improve ${post.id}`, post.upgrade],
  ]),
];

/** A person can be seen to stand on one sign alone. He stands on it a little before it, too. */
const APART = { aside: 1.3, along: 1.49 };

describe('the player', () => {
  it('never stands on two signs at once', () => {
    // Each pair is compared once, as only later signs are looked at. Two signs clash only if they
    // are too near on both axes: 1.2 aside and 1.6 along is still fine.
    const near = signs.flatMap(([one, [x, z]], at) =>
      signs
        .slice(at + 1)
        .filter(([, [ox, oz]]) => Math.abs(x - ox) < APART.aside && Math.abs(z - oz) < APART.along)
        .map(([other]) => `${one} and ${other}`),
    );
    expect(near).toEqual([]);
  });

  it.each([
    { when: 'in the first minute', built: ['house', 'zone1', 'zone1room1'], closed: [CLOSED.zone2!] },
    { when: 'when all is built', built: null, closed: [] },
  ])('never gets out $when', ({ built, closed }) => {
    // A wall that belongs to several parts stands as soon as one of them is built. Without a list
    // all walls stand.
    const standing = WALLS.filter(({ of }) => !built || of.some((id) => built.includes(id)));
    const seen = walkAbout([
      ...[...standing.map(({ line }) => line), ...closed].map((line) => boxOf(line, THICK)),
      ...FENCE.map((line) => boxOf(line, 0.1)),
    ]);
    expect(seen.all().filter(isOutside)).toEqual([]);
  });

  it('reaches all signs, piles, rides, and everything dirty', () => {
    // Uses all walls and boards, so the places must be reachable in the finished hotel.
    const seen = walkAbout([...walls, ...FENCE.map((line) => boxOf(line, 0.1))]);
    const wanted: [what: string, at: Spot, near: number][] = [
      ...signs.map(([what, at]): [string, Spot, number] => [what, at, 0.25]),
      ...Object.entries(OFFERS).map(([what, at]): [string, Spot, number] => [what, at, 0.9]),
      ['pile of the desk', DESK.pile, 0.4],
      ['pile of the car park', PARK.pile, 0.5],
      ['guest of honour', VIP.marker, 0.5],
      ...WINGS.flatMap(({ rooms, toilet }): [string, Spot, number][] => [
        [`pile of ${toilet.id}`, toilet.pile, 0.5],
        ...rooms.flatMap(({ id, props }) =>
          props.map(({ name, check }): [string, Spot, number] => [`${name} of ${id}`, check, 0.7]),
        ),
      ]),
    ];
    expect(wanted.filter(([, at, near]) => !seen.near(at, near)).map(([what]) => what)).toEqual([]);
  });
});

it('money that is offered for a video stands in nobody’s way to his own', () => {
  const doors: Spot[] = [
    [0, -2],
    [-6.4, 4.1],
    [6.6, 4],
  ];
  const goals = [...doors, DESK.pile, DESK.employ, PARK.pile, STORE.employ, PLAYER];
  // Every goal is paired with every other in both directions, and with itself, which measures the
  // distance to the goal alone.
  const blocked = goals.flatMap((from) =>
    goals.flatMap((to) =>
      (['Moneycase', 'Moneycase1'] as const)
        .filter((name) => distanceToWay(OFFERS[name], from, to) < ASKS)
        .map((name) => `${name}: ${from} to ${to}`),
    ),
  );
  expect(blocked).toEqual([]);
});

/** So near the player is asked. */
const ASKS = 1;

function distanceToWay([x, z]: Spot, from: Spot, to: Spot): number {
  const [dx, dz] = [to[0] - from[0], to[1] - from[1]];
  // How far along the way the nearest point lies, from 0 to 1, and held to that range so that the
  // ends count beyond them. For the spot 1, 2 and a way from 0, 0 to 4, 0 it is 0.25, and the
  // distance is 2. The 1 at the end avoids dividing by zero.
  const share = ((x - from[0]) * dx + (z - from[1]) * dz) / (dx * dx + dz * dz || 1);
  const at = Math.min(Math.max(share, 0), 1);
  return Math.hypot(from[0] + dx * at - x, from[1] + dz * at - z);
}

/**
 * Between z -2.6 and -24.6 the house is narrower: 7, -10 is outside, but 7, -25 is inside.
 */
const isOutside = ([x, z]: Spot): boolean =>
  x < -13.4 || x > 12.2 || z > 15.5 || z < -33.6 || (z < -2.6 && z > -24.6 && Math.abs(x) > 6.6);

const GRID = 0.1;
/** He feels a little farther than others. */
const PLAYER_FEELS = 0.55;

/** Fills the floor with the player's feet, from where he begins. */
function walkAbout(walls: Box[]) {
  const isFree = (spot: Spot) =>
    !walls.some((wall) => {
      // Walls are felt only straight along an axis, so a spot diagonally off a corner is free,
      // however near. Furniture below keeps its distance at the corners too.
      const [dx, dz] = outside(wall, spot);
      return (dx === 0 && dz < PLAYER_FEELS) || (dz === 0 && dx < PLAYER_FEELS);
    }) &&
    !furniture.some(([, [x, z, wide, deep]]) => {
      const [aside, ahead] = [Math.abs(spot[0] - x) - wide / 2, Math.abs(spot[1] - z) - deep / 2];
      return aside < BODY && ahead < BODY;
    });
  // Adding 0.1 again and again drifts, so spots are known by their rounded cell; otherwise the
  // same place would be visited over and over.
  const keyOf = ([x, z]: Spot) => `${Math.round(x / GRID)} ${Math.round(z / GRID)}`;
  const seen = new Map<string, Spot>();
  const next: Spot[] = [PLAYER];
  for (let spot = next.pop(); spot; spot = next.pop()) {
    if (seen.has(keyOf(spot)) || !isFree(spot)) continue;
    seen.set(keyOf(spot), spot);
    // Open ground has no end, so the fill stops at the first spot outside. That spot is stored
    // before, or `all` would not show the escape.
    if (isOutside(spot)) break;
    const [x, z] = spot;
    next.push([x + GRID, z], [x - GRID, z], [x, z + GRID], [x, z - GRID]);
  }
  return {
    all: () => [...seen.values()],
    near: ([x, z]: Spot, far: number) => {
      // Tries the cells of a square around the place and takes only those within the circle: for
      // 0.25 it goes 3 cells each way, but 2 and 2 is already too far.
      const steps = Math.ceil(far / GRID);
      for (let dx = -steps; dx <= steps; dx++)
        for (let dz = -steps; dz <= steps; dz++)
          if (Math.hypot(dx, dz) * GRID <= far && seen.has(keyOf([x + dx * GRID, z + dz * GRID])))
            return true;
      return false;
    },
  };
}

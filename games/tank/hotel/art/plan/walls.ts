/*
 * Turns the plan of lobby and wings into lines for walls, boards and fences. The lobby's walls are
 * written out by hand; those of the two corridors and of the hall are worked out from WINGS and
 * GALLERY, so they move along with a wing. A wall between two neighbours names both, so that it
 * stands whichever of them is built first. The fence and the closing boards are largely plain
 * figures: they have to be kept in step by hand.
 */
import { FRONT } from './lobby.ts';
import { CELL, DOORS } from './rooms.ts';
import type { Line } from './Spot.ts';
import { CUBICLE } from './toilets.ts';
import { GALLERY, HALL, HOUSE, WINGS } from './wings.ts';

export const THICK = 0.24;

export interface Wall {
  /**
   * Both ends as x, z, x, z. They aren't sorted: on a corridor's left side x runs from −2.1 to
   * −6.5.
   */
  line: Line;
  /** Places that need it: it stands as soon as one of them is built. Walls of `house` always stand. */
  of: string[];
}

/**
 * A wall at one depth. Ids are parted by single blanks: 'zone3room2 zone3room1' gives two places.
 */
const across = (of: string, z: number, from: number, to: number): Wall => ({
  line: [from, z, to, z],
  of: of.split(' '),
});
const along = (of: string, x: number, from: number, to: number): Wall => ({
  line: [x, from, x, to],
  of: of.split(' '),
});

const LOBBY: Wall[] = [
  across('house', -2.8, -HOUSE, -HALL),
  across('house', -2.8, HALL, 12),
  along('house', 12, -2.8, 8.3),
  along('house', -HOUSE, -2.8, 2.4),
  along('house', -HOUSE, 5.9, FRONT),
  across('house', FRONT, -HOUSE, -4.5),
  along('house', 5.2, FRONT, 8.3),
  across('house', 8.3, 5.2, 8.5),
  across('house', 8.3, 10.5, 12),
  along('house', 7.4, 8.3, 12.5),
  along('house', 11.8, 8.3, 12.5),
  across('house', 12.5, 7.4, 11.8),
];

const half = CELL / 2;

/** What is left of a room's wall beside its door. `middle` is that of the room, along the wall. */
const besideDoor = (middle: number, [from, to]: readonly [number, number]): [from: number, to: number][] => [
  [middle - half, middle + from],
  [middle + to, middle + half],
];

/** Both sides of a corridor, broken at doors and openings. */
const corridors = WINGS.slice(0, 2).flatMap(({ id, from, to, rooms, toilet }) => {
  // The near cell ends at `middle`, the far one at `back`, and the rest up to `to` belongs to the
  // wing itself. In zone1 these are −7.2, −11.6 and −13.8.
  const middle = from - CELL;
  const back = middle - CELL;
  return ([-1, 1] as const).flatMap((side) => {
    // This relies on the order of a corridor's rooms: near left, far left, near right. The toilet
    // takes the far right.
    const near = (side < 0 ? rooms[0]! : rooms[2]!).id;
    const far = side < 0 ? rooms[1]!.id : toilet.id;
    // `end` is the cell's edge nearer to the lobby. For zone1room1 it is −2.8, so the room's
    // middle is −5 and its wall stays open from −5.65 to −3.25.
    const room = (id: string, end: number) =>
      besideDoor(end - half, DOORS.side).map((part) => along(id, side * HALL, ...part));
    return [
      along(near, side * HOUSE, from, middle),
      along(far, side * HOUSE, middle, back),
      along(id, side * HOUSE, back, to),
      across(`${near} ${far}`, middle, side * HALL, side * HOUSE),
      across(`${far} ${id}`, back, side * HALL, side * HOUSE),
      across(id, to, side * HALL, side * HOUSE),
      ...room(near, from),
      ...(side > 0 ? [along(far, HALL, back, middle - 2.96)] : room(far, middle)),
    ];
  });
});

const { front, middle, back, left, right, rooms } = GALLERY;
/**
 * Three cells side by side reach from −6.6 to 6.6, hence 3 * half. Room 1 lies in the middle and
 * shares a wall with each of the others.
 */
const hall: Wall[] = [
  across('zone3', front, left, -HOUSE),
  across('zone3', front, HOUSE, right),
  along('zone3', left, front, back),
  across('zone3', back, left, -3 * half),
  along('zone3', right, front, back),
  across('zone3', back, 3 * half, right),
  along('zone3toilet1', 3 * half, back, middle - 0.76),
  ...WINGS[2]!.rooms.flatMap(({ id, middle: [x] }) => [
    ...besideDoor(x, DOORS.front).map((part) => across(id, back, ...part)),
    across(id, rooms - half, x - half, x + half),
  ]),
  along('zone3room2', -3 * half, back, rooms - half),
  along('zone3room2 zone3room1', -half, back, rooms - half),
  along('zone3room1 zone3room3', half, back, rooms - half),
  along('zone3room3', 3 * half, back, rooms - half),
];

export const WALLS: Wall[] = [...LOBBY, ...corridors, ...hall];

/** Boards between cubicles. */
export const BOARDS: Wall[] = WINGS.flatMap(({ toilet: { id, middle } }) =>
  [-0.5, 0.5].map((side) =>
    along(id, middle[0] + side * CUBICLE.wide, middle[1] + CUBICLE.back, middle[1] + CUBICLE.front),
  ),
);
export const BOARD_THICK = 0.08;

/** Only the player meets these: they go round the land, and round wings whose rooms are missing. */
export const FENCE: Line[] = [
  [-13.2, -2.6, -13.2, 15.3],
  [-13.2, -2.6, -6.5, -2.6],
  [-13.2, 15.3, 5.7, 15.3],
  [-5.55, FRONT, -5.55, 15.3],
  [5.7, 8.3, 5.7, 15.3],
  [-6.5, -24.8, -6.5, -2.8],
  [6.5, -24.8, 6.5, -2.8],
  [-9.5, -24.8, -6.5, -24.8],
  [-9.5, -29, -9.5, -24.8],
  [-9.5, -29, -6.6, -29],
  [-6.6, -33.4, -6.6, -29],
  [-6.6, -33.4, 6.6, -33.4],
  [6.6, -33.4, 6.6, -29],
  [6.6, -29, 11, -29],
  [11, -29, 11, -24.8],
  [6.5, -24.8, 11, -24.8],
];

/** Striped boards before a wing that isn't built yet. */
export const CLOSED: Record<string, Line> = {
  zone2: [-HALL, -13.8, HALL, -13.8],
  zone3: [-HALL, -24.8, HALL, -24.8],
};

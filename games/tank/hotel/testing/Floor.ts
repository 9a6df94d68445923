import { LOBBY_FURNITURE, roomFurniture, toiletFurniture } from '../art/plan/furniture.ts';
import type { Area, Line, Spot } from '../art/plan/Spot.ts';
import { BOARDS, CLOSED, FENCE, WALLS } from '../art/plan/walls.ts';
import { WINGS } from '../art/plan/wings.ts';

/** The map's cells, and what it covers of the plan. */
const CELL = 0.2;
const [LEFT, BACK, WIDE, DEEP] = [-14, -34, 27, 50];
const COLUMNS = Math.round(WIDE / CELL);
const ROWS = Math.round(DEEP / CELL);
/** How far from walls and from furniture the player's middle keeps. */
const FROM_WALLS = 0.7;
const FROM_THINGS = 0.3;
/** Cells that he looks ahead on his way. */
const AHEAD = 4;

const STEPS = [-1, 0, 1].flatMap((dx) =>
  [-1, 0, 1].filter((dz) => dx || dz).map((dz) => ({ by: dx + dz * COLUMNS, cost: dx && dz ? 7 : 5 })),
);

/** What a player knows of the floor: he sees the way to whatever he wants. */
export class Floor {
  private readonly free = new Uint8Array(COLUMNS * ROWS).fill(1);
  private readonly ways = new Map<number, Int32Array>();

  /** Without wings that aren't built yet. */
  constructor(closed: readonly string[]) {
    const walls = [...WALLS, ...BOARDS].map(({ line }) => line);
    for (const line of [...walls, ...FENCE, ...closed.map((id) => CLOSED[id]!)])
      this.block(areaOf(line), FROM_WALLS);
    const things = [
      ...LOBBY_FURNITURE,
      ...WINGS.flatMap(({ rooms, toilet }) => [...rooms.flatMap(roomFurniture), ...toiletFurniture(toilet)]),
    ];
    for (const [, area] of things) this.block(area, FROM_THINGS);
  }

  /** Where to go next on the way from one place to another. */
  next(from: Spot, to: Spot): Spot {
    const goal = this.nearestFree(to);
    const costs = this.costsTo(goal);
    let at = this.nearestFree(from);
    for (let step = 0; step < AHEAD && at !== goal; step++) {
      const best = STEPS.reduce((one, { by }) => (costs[at + by]! < costs[one]! ? at + by : one), at);
      if (best === at) break;
      at = best;
    }
    return at === goal ? to : placeOf(at);
  }

  private block([x, z, wide, deep]: Area, room: number): void {
    for (let at = 0; at < this.free.length; at++) {
      const [cx, cz] = placeOf(at);
      if (Math.abs(cx - x) < wide / 2 + room && Math.abs(cz - z) < deep / 2 + room) this.free[at] = 0;
    }
  }

  /** The place itself, or the nearest one beside it where he can stand. */
  private nearestFree([x, z]: Spot): number {
    const [column, row] = [Math.floor((x - LEFT) / CELL), Math.floor((z - BACK) / CELL)];
    let [best, nearest] = [row * COLUMNS + column, Number.POSITIVE_INFINITY];
    for (let reach = 0; reach < COLUMNS && nearest > reach; reach++) {
      for (let aside = -reach; aside <= reach; aside++) {
        for (let ahead = -reach; ahead <= reach; ahead++) {
          const far = Math.hypot(aside, ahead);
          if (Math.max(Math.abs(aside), Math.abs(ahead)) < reach || far >= nearest) continue;
          const at = (row + ahead) * COLUMNS + column + aside;
          if (this.free[at]) [best, nearest] = [at, far];
        }
      }
    }
    return best;
  }

  private costsTo(goal: number): Int32Array {
    let costs = this.ways.get(goal);
    if (costs) return costs;
    costs = new Int32Array(COLUMNS * ROWS).fill(1e9);
    costs[goal] = 0;
    let rim = [goal];
    while (rim.length > 0) {
      const next: number[] = [];
      for (const at of rim) {
        for (const { by, cost } of STEPS) {
          if (!this.free[at + by] || costs[at + by]! <= costs[at]! + cost) continue;
          costs[at + by] = costs[at]! + cost;
          next.push(at + by);
        }
      }
      rim = next;
    }
    this.ways.set(goal, costs);
    return costs;
  }
}

const placeOf = (cell: number): Spot => [
  LEFT + ((cell % COLUMNS) + 0.5) * CELL,
  BACK + (Math.floor(cell / COLUMNS) + 0.5) * CELL,
];
const areaOf = ([x0, z0, x1, z1]: Line): Area => [
  (x0 + x1) / 2,
  (z0 + z1) / 2,
  Math.abs(x1 - x0),
  Math.abs(z1 - z0),
];

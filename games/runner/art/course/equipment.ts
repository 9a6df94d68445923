import type { Mesh } from 'three';
import type { Triple } from '../../../../engine/world/extras.ts';
import { CourseShape } from './CourseShape.ts';
import { meshOf, type Piece } from './Piece.ts';
import { drawBlock } from './parts/block.ts';
import { drawClimbingWall } from './parts/climbingWall.ts';
import { drawCushion } from './parts/cushion.ts';
import { drawPillar } from './parts/deck.ts';
import { drawHoop } from './parts/hoop.ts';
import { drawHurdle, type HurdlePlan } from './parts/hurdle.ts';
import { CLOTH, drawBoost, drawJumpPad, drawSpring, PAD_RADIUS } from './parts/pads.ts';
import { drawRunningWall, WALL_THICK } from './parts/runningWall.ts';
import { drawSlide, type SlidePlan, slideHeight } from './parts/slide.ts';
import { WIDTH } from './sizes.ts';

// What stands on the course, each with the volume that makes it work. Boosts are speeds in units per tick.

/** What a strip adds to a runner's speed. */
const STRIP = 0.0102;

interface Strip {
  x?: number;
  z: number;
  y?: number;
  width?: number;
  long?: number;
  by?: number;
}

/** A volume notices runners so far before their feet come into it. */
const BODY = 0.15;

/** A strip that makes faster whoever has his feet on it. */
export function boost(piece: Piece, { x = 0, z, y = 0, width = 0.5, long = 0.9, by = STRIP }: Strip): void {
  piece.shape.at([x, y, z], [0, 0, 0], 1, () => drawBoost(piece.shape, width, long));
  piece.volume(`CollisionAddSpeedScript_${by}`, [width - 2 * BODY, 0.3, long - 2 * BODY], [x, y + 0.15, z]);
}

interface Pad {
  x?: number;
  z: number;
  y?: number;
  /** 1 is nearly as wide as the course. */
  size?: number;
  /** Speed upwards, in units per second. At full boost it is nearly twice that, and a flight four times as long. */
  up: number;
  /** The same, but boosts add nothing to it: it throws all equally high, where `up` throws the fast ones higher. */
  even?: number;
  by?: number;
}

/** Half of what fits between the kerbs, and so is as wide as runners can go. */
const ACROSS = 1.2;
/** How long a pad is that throws everybody. He is thrown as soon as his feet are on its ring. */
const SHORT = { long: 1.15, ring: 0.1 };

const meshes = new Map<string, Mesh>();

/** A mesh of its own, which can give way under runners. Its likes, of the same `kind`, show the same geometry. */
function givingWay(kind: string, draw: (shape: CourseShape) => void): Mesh {
  if (!meshes.has(kind)) {
    const shape = new CourseShape();
    draw(shape);
    meshes.set(kind, meshOf('pad', shape));
  }
  return meshes.get(kind)!.clone();
}

const padOf = (across: number, along = across, cloth = CLOTH.high) =>
  givingWay(`pad ${across} ${along} ${cloth}`, (shape) => drawJumpPad(shape, across, along, cloth));

/** A pad that throws runners up. */
export function jumpPad(piece: Piece, { x = 0, z, y = 0, size = 1, up, even = 0, by = 0 }: Pad): void {
  const half = PAD_RADIUS * size;
  const name = `CollisionJumpScript_${by}_${up}_${even}` as const;
  if (size < 1) {
    const pad = padOf(half, half, even > 0 ? CLOTH.even : CLOTH.high);
    pad.position.y = -0.15;
    piece.volume(name, [half * 1.7, 0.3, half], [x, y + 0.15, z], pad);
    return;
  }
  // Nobody runs past a large one. It lies close before what it throws over: so a low throw is enough.
  const pad = padOf(ACROSS, SHORT.long / 2);
  const deep = half / 2;
  pad.position.set(0, -0.15, (SHORT.long - deep) / 2 - BODY - SHORT.ring);
  piece.volume(name, [WIDTH, 0.3, deep], [x, y + 0.15, z + deep / 2], pad);
}

/** How long a spring is, and how fast it throws: so low that also who is fast lands within 3 units, and misses no strip. */
const SPRING = { long: 0.5, up: 1.4 };

/**
 * Springs across the way, at these places along it. Each is a hop, and hops charge the player's battery. For 3 units
 * behind one there is neither a pad nor a gap: who is fast would come there in the air.
 */
export function springs(piece: Piece, ...places: number[]): void {
  const { long, up } = SPRING;
  for (const z of places) {
    const spring = givingWay('spring', (shape) => drawSpring(shape, 2 * ACROSS, long));
    spring.position.y = -0.15;
    piece.volume(`CollisionJumpScript_0_${up}`, [WIDTH, 0.3, long - 2 * BODY], [0, 0.15, z], spring);
  }
}

interface Raft {
  z: number;
  up: number;
}

/** A pad on a pillar of its own in the sea. Whoever falls onto it is thrown twice as high. */
export function raft(piece: Piece, { z, up }: Raft): void {
  drawPillar(piece.shape, 0, z, -0.1);
  const pad = padOf(ACROSS, PAD_RADIUS);
  pad.position.y = -0.15;
  piece.solid([WIDTH, 0.3, PAD_RADIUS * 2], [0, -0.15, z]);
  // So low that whoever hops onto it comes down by then: he isn't thrown while he still rises.
  piece.volume(`CollisionJumpScript_0_${up}`, [WIDTH, 0.3, 2 * (PAD_RADIUS - BODY)], [0, 0.15, z], pad);
}

interface Ledge {
  x: number;
  y?: number;
  z: number;
  width: number;
  /** From its foot to its edge. */
  high: number;
  deep: number;
  /**
   * Nobody jumps off it again, as he would off other edges: who is fast would fly over the gate, should the finish
   * follow.
   */
  calm?: boolean;
}

/** How far below a ledge runners begin to heave themselves up. */
const REACH_LEDGE = 0.25;

/** An edge over which runners heave themselves, and then run on. */
function ledge(piece: Piece, { x, y = 0, z, width, high, deep, calm = false }: Ledge): void {
  const low = high - REACH_LEDGE;
  piece.volume('CollisionClimbScript', [width - 0.1, low, 0.2], [x, y + low / 2, z - 0.1]);
  piece.volume('CollisionPropUpScript', [width - 0.1, 0.5, 0.5], [x, y + low + 0.25, z]);
  // Nobody jumps while he is in here: where it is calm, it reaches over all the top and beyond its edges.
  const size: Triple = calm ? [width + 0.4, 1.5, deep + 0.4] : [width - 0.1, 0.3, 0.3];
  piece.volume('CollisionPropUpLimitScript', size, [x, y + high + size[1] / 2, z + 0.3 + size[2] / 2]);
}

interface Climb {
  z: number;
  high: number;
  deep: number;
  x?: number;
  width?: number;
  y?: number;
}

/** A wall to climb. Whoever reaches its upper edge jumps over it. */
export function climbingWall(piece: Piece, plan: Climb): void {
  const { z, high, x = 0, y = 0, width = WIDTH } = plan;
  wall(piece, plan);
  // It ends where a runner's feet are over the edge.
  piece.volume('CollisionClimbScript', [width, high + 0.1, 0.3], [x, y + (high + 0.1) / 2 - 0.1, z - 0.1]);
}

/** The last wall before the finish. Whoever has climbed it heaves himself up and runs on: a jump would be too high. */
export function lastWall(piece: Piece, plan: Climb): void {
  wall(piece, plan);
  ledge(piece, { x: 0, width: WIDTH, ...plan, calm: true });
}

/** What there is to climb, without what happens at its edge. */
function wall(piece: Piece, { z, high, deep, x = 0, y = 0, width = WIDTH }: Climb): void {
  piece.shape.at([x, y, z], [0, 0, 0], 1, () => drawClimbingWall(piece.shape, { width, high, deep }));
  piece.solid([width, high + 0.4, deep], [x, y + high / 2 - 0.2, z + deep / 2]);
  piece.touch({ from: z + 0.25, to: z + deep, x, y: y + high, width });
}

interface Run {
  /** 1 is left, −1 right, as runners see it. */
  side: 1 | -1;
  from: number;
  to: number;
  /** Where strips on the wall make faster. */
  strips?: number[];
}

/** Where the face of a wall stands that is run along. */
const FACE = 1.06;
/** How far from the wall runners take to it. */
const REACH = 0.15;
/** So far before its end they jump off it: behind it is a floor, on which nobody jumps. */
const TAKE_OFF = 0.8;

/** A wall to run along, over the water. */
export function runningWall(piece: Piece, { side, from, to, strips = [] }: Run): void {
  const x = side * (FACE + WALL_THICK / 2 + 0.04);
  drawRunningWall(piece.shape, { side, x, from, to, y: -0.15 });
  const name = `CollisionSideslip${side === 1 ? 'Left' : 'Right'}Script` as const;
  const middle = (from + to) / 2;
  piece.solid([0.3, 1.5, to - from], [side * (FACE + 0.15), 0.6, middle]);
  // Whoever comes too far out is led to its face.
  const nose: Triple = [side * (FACE + 0.27), 0.6, from - 0.08];
  piece.solid([0.3, 1.5, 0.6], nose, [0, side * 35, 0]);
  const size: Triple = [REACH, 2, to - from - TAKE_OFF];
  piece.volume(name, size, [side * (FACE - REACH / 2), 0.7, middle - TAKE_OFF / 2]);
  for (const z of strips) {
    piece.shape.at([side * (FACE - 0.01), 0.3, z], [0, 0, side * 90], 1, () =>
      drawBoost(piece.shape, 0.72, 1.3),
    );
    piece.volume(`CollisionAddSpeedScript_${STRIP}`, [REACH, 0.6, 1], [side * (FACE - REACH / 2), 0.2, z]);
  }
}

/** A slide down to the next floor. */
export function slide(piece: Piece, plan: SlidePlan, by = 0.01): void {
  drawSlide(piece.shape, plan);
  const steps = 10;
  const { from, to } = plan;
  const long = (to - from) / steps;
  for (let step = 0; step < steps; step++) {
    const [high, low] = [slideHeight(plan, step / steps), slideHeight(plan, (step + 1) / steps)];
    const angle = Math.atan2(high - low, long);
    const length = Math.hypot(high - low, long) + 0.02;
    const middle = from + long * (step + 0.5);
    piece.solid(
      [WIDTH, 0.3, length],
      [0, (high + low) / 2 - 0.15 * Math.cos(angle), middle - 0.15 * Math.sin(angle)],
      [(angle * 180) / Math.PI, 0, 0],
    );
  }
  const [top, foot] = [Math.max(plan.top, plan.foot), Math.min(plan.top, plan.foot)];
  const [high, middle] = [(top + foot) / 2, (from + to) / 2];
  // Also the slide is ground: nobody jumps off the floor before it, as he would off an edge.
  piece.volume('CollisionTouchdownScript', [WIDTH, top - foot + 0.4, to - from], [0, high + 0.2, middle]);
  const size: Triple = [WIDTH, top - foot + 1, to - from - 0.3];
  piece.volume(`CollisionSlideScript_${by}`, size, [0, high + 0.4, middle - 0.15]);
}

/** A soft block that runners turn over in the air. */
export function hurdle(piece: Piece, plan: HurdlePlan, by = 0.004): void {
  const { x, z, width, high, deep } = plan;
  drawHurdle(piece.shape, plan);
  piece.solid([width, high, deep], [x, high / 2, z + deep / 2]);
  piece.volume(`CollisionFlipScript_${by}`, [width, 0.3, 0.4], [x, 0.15, z - 0.45]);
}

interface Hoop {
  x: number;
  /** Height of its middle. */
  y: number;
  z: number;
  radius?: number;
  by?: number;
}

/** A ring in the air that makes faster whoever flies through it. */
export function hoop(piece: Piece, { x, y, z, radius = 0.62, by = STRIP }: Hoop): void {
  piece.shape.at([x, y, z], [0, 0, 0], 1, () => drawHoop(piece.shape, radius));
  piece.volume(`CollisionAddSpeedScript_${by}`, [radius * 1.3, radius * 2, 0.3], [x, y, z]);
}

interface Cushion {
  x: number;
  z: number;
  y?: number;
  width: number;
  long: number;
}

/**
 * Puffs that take the boost of whoever falls into them. Those who run through keep theirs. They have to notice him
 * before the floor does, on which he no longer falls.
 */
export function cushion(piece: Piece, { x, z, y = 0, width, long }: Cushion): void {
  const puffs = givingWay(`cushion ${width} ${long}`, (shape) => drawCushion(shape, width, long));
  puffs.position.y = -0.4;
  piece.volume('CollisionSlowDownScript', [width - 0.2, 0.2, long - 0.2], [x, y + 0.4, z], puffs);
}

interface Block {
  x: number;
  z: number;
  width: number;
  high?: number;
  deep?: number;
  calm?: boolean;
}

/** A block over which runners heave themselves. */
export function block(piece: Piece, { x, z, width, high = 0.9, deep = 1, calm }: Block): void {
  piece.shape.at([x, 0, z], [0, 0, 0], 1, () => drawBlock(piece.shape, { width, high, deep }));
  piece.solid([width, high, deep], [x, high / 2, z + deep / 2]);
  ledge(piece, { x, z, width, high, deep, calm });
  piece.touch({ from: z + 0.2, to: z + deep, x, y: high, width, back: x });
}

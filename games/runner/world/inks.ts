import { Color } from 'three';
import type { Paint } from './looks.ts';

type Mix = (paint: Paint) => Color;

const pale = (paint: string, share: number) => new Color(paint).lerp(WHITE, share);
const dark = (paint: string, share: number) => new Color(paint).multiplyScalar(share);
const towards = (paint: string, other: string, share: number) =>
  new Color(paint).lerp(new Color(other), share);
const WHITE = new Color('#ffffff');

const LIGHT = '#ffcf2e';

/**
 * All colours of the course that change with the palette, or by themselves. Models name them by number:
 * the order is that of this list.
 */
const MIXES = {
  // A platform, from below.
  keel: ({ low }) => dark(low, 0.72),
  hull: ({ low }) => dark(low, 0.8),
  low: ({ low }) => new Color(low),
  side: ({ side }) => new Color(side),
  brow: ({ side }) => pale(side, 0.12),
  bevel: ({ side }) => pale(side, 0.35),
  margin: ({ margin }) => new Color(margin),
  // Its panels, in two colours: the joint, the rim, the floor and the dashes on it.
  joint: ({ floor, joint }) => towards(floor, joint, 0.8),
  rim: ({ floor }) => pale(floor, 0.45),
  floor: ({ floor }) => new Color(floor),
  dash: ({ floor }) => pale(floor, 0.5),
  jointToo: ({ floorToo, joint }) => towards(floorToo, joint, 0.8),
  rimToo: ({ floorToo }) => pale(floorToo, 0.45),
  floorToo: ({ floorToo }) => new Color(floorToo),
  dashToo: ({ floorToo }) => pale(floorToo, 0.5),
  kerbFoot: ({ kerb }) => dark(kerb, 0.8),
  kerb: ({ kerb }) => new Color(kerb),
  kerbTop: ({ kerb }) => pale(kerb, 0.3),
  // A pillar, from the water up.
  bandInWater: ({ band, depth }) => towards(band, depth, 0.55),
  pillarInWater: ({ pillar, depth }) => towards(pillar, depth, 0.3),
  bandOverWater: ({ band, depth }) => towards(band, depth, 0.16),
  pillarOverWater: ({ pillar, depth }) => towards(pillar, depth, 0.08),
  pillar: ({ pillar }) => new Color(pillar),
  band: ({ band }) => new Color(band),
  // A wall to climb.
  wallFoot: ({ wallLow }) => dark(wallLow, 0.82),
  wall: ({ wall }) => new Color(wall),
  wallPad: ({ wall }) => pale(wall, 0.18),
  // Chevrons of a boost strip, the first one first: they light up one after the other.
  chevron0: () => new Color(LIGHT),
  chevron1: () => new Color(LIGHT),
  chevron2: () => new Color(LIGHT),
} satisfies Record<string, Mix>;

export type InkName = keyof typeof MIXES;
export const INK_NAMES = Object.keys(MIXES) as InkName[];

export const mixInks = (paint: Paint): Color[] => Object.values<Mix>(MIXES).map((mix) => mix(paint));

const CHEVRONS = (['chevron0', 'chevron1', 'chevron2'] as const).map((name) => INK_NAMES.indexOf(name));
const LIT = new Color(LIGHT);
/** Times that the light runs through a strip each second. */
const RUNS = 1.6;

/** Lets light run forward through the chevrons of all boost strips. */
export function runLight(inks: Color[], seconds: number): void {
  CHEVRONS.forEach((ink, nth) => {
    const phase = (seconds * RUNS - nth / (CHEVRONS.length + 1)) % 1;
    // Flares up, then fades until the next run.
    inks[ink]!.copy(LIT).lerp(WHITE, 0.85 * Math.exp(-4 * ((phase + 1) % 1)));
  });
}

/*
 * Draws whoever looks out of the hatch, posed and without legs. A caller picks a look from
 * COMMANDERS and a pose by name; drawCommander builds the figure from the look, then draws it
 * posed into the caller's shape. A look is plain data plus a list of wears, functions that add
 * their solids to one shared shape; the crash helmet and the astronaut's lamp and stripe are made
 * here, the rest come from the figure tools. Wears work in units of the rig, and SIZE brings them
 * to the world's scale at the very end.
 */
import { drawFigure } from '../../../../tools/art/figure/figure.ts';
import { drawFrozen } from '../../../../tools/art/figure/frozen.ts';
import { around, shell, surface } from '../../../../tools/art/figure/head/surface.ts';
import type { Look, Wear } from '../../../../tools/art/figure/Look.ts';
import { even } from '../../../../tools/art/figure/moves/pose.ts';
import { BONE } from '../../../../tools/art/figure/rig.ts';
import { bodyBands, feelers, hood, spikes, teeth } from '../../../../tools/art/figure/wear/costume.ts';
import { goggles } from '../../../../tools/art/figure/wear/faceWear.ts';
import { airTanks, cape, scarf } from '../../../../tools/art/figure/wear/gear.ts';
import { beard, short } from '../../../../tools/art/figure/wear/hair.ts';
import { cap, crown } from '../../../../tools/art/figure/wear/hats.ts';
import { type Ink, mix, shade } from '../../../../tools/art/shape/colors.ts';
import type { Point, Shape } from '../../../../tools/art/shape/Shape.ts';
import { ball, cone, ring, slab, tube } from '../../../../tools/art/shape/solids.ts';
import { pale, WHITE } from '../inks.ts';
import { heart } from '../things/blocks.ts';
import { PEOPLE } from './model.ts';

// Who looks out of the hatch. The player sees their backs all the time.

/** A round crash helmet with a stripe, ear pads and a heart at the back. */
const crashHelmet =
  (ink: Ink, stripe: Ink): Wear =>
  (shape) => {
    // Set before the first solid, because what follows belongs to the head. It is not put back
    // afterwards, so a wear has to set its own bone and not rely on the one it finds.
    shape.skin = BONE.head;
    const edge = around([
      [0, 64],
      [90, 84],
      [180, 100],
    ]);
    // Thickest where `down` is 0, at 2.6 + 1.2 = 3.8, and thinning to about 2.7 where it is 1.
    const thick = (_: number, down: number) => 2.6 + 1.2 * Math.cos(down * 1.5);
    const lit = (_: number, down: number) => mix(pale(ink, 0.18), shade(ink, 0.9), down);
    shell(shape, [0, 1, -0.2], edge, thick, lit, { seg: 30, rings: 7 });
    // Angles in radians from straight up: positive ones lean to the face, negative ones to the
    // back. With x at 0 the stripe keeps to the middle line.
    const over = [0.75, 0.3, -0.2, -0.7, -1.02].map((back) =>
      surface([0, Math.cos(back), Math.sin(back)], 3.5),
    );
    tube(shape, over, [2.3, 0.8], stripe, { seg: 7, n: 10 });
    shape.at([0, 41.2, -1.6], [-13, 0, 0], 1, () =>
      ring(shape, [0, 0, 0], [12.4, 12.2], [1.1, 0.9], shade(ink, 0.82), { n: 28, seg: 6 }),
    );
    for (const side of [1, -1])
      ball(shape, [side * 12.4, 36, -1], [2, 4, 3.8], '#3b3f57', { seg: 10, rings: 7 });
    // This direction leans back about 69 degrees, or 1.2 in the stripe's measure, so the heart
    // comes just after the stripe's end at 1.02. The turn of -68 lays the slab flat there; move
    // one and the other has to follow.
    shape.at(surface([0, 0.36, -0.93], 4.2), [-68, 0, 0], 1, () =>
      slab(shape, heart(0.27), [
        [0, -1, '#ff6a5a'],
        [0.3, 0.6, '#ff6a5a'],
      ]),
    );
  };

/** A stripe down the back of a space helmet, and its lamp. */
const lampAndStripe: Wear = (shape) => {
  shape.skin = BONE.head;
  const over = [0.9, 0.2, -0.5, -1.1, -1.7].map((back) => surface([0, Math.cos(back), Math.sin(back)], 2.9));
  tube(shape, over, [2.2, 0.9], '#18b7c2', { seg: 7, n: 10 });
  cone(shape, [7, 47, -2], [8.6, 53, -2], 0.6, 0.5, '#b9c6d6', { seg: 6, capRings: 1 });
  // The stalk's tip is about 1 from the middle of this ball of 1.6, so it ends hidden inside.
  ball(shape, [8.8, 54, -2], 1.6, '#ffcf2e', { seg: 8, rings: 6 });
};

/** One costume from head to foot. */
const costume = {
  suit: true,
  sleeves: 'long',
  laces: false,
  collar: false,
  ears: false,
  shoes: WHITE,
} as const;

/**
 * `satisfies` checks each look but keeps the keys exact, and Commander takes its names from them.
 * Where `costume` is spread it comes first, so that a look can override parts of it.
 */
export const COMMANDERS = {
  driver: {
    name: 'driver',
    hat: true,
    skin: '#ffc59a',
    hair: '#7a4326',
    shirt: '#ff5546',
    trim: WHITE,
    sleeves: 'long',
    cuffs: WHITE,
    pants: '#2f6fe0',
    shoes: WHITE,
    wears: [short, crashHelmet('#ffcf2e', WHITE), goggles('#3b3f57', '#8fe0ff', 42), scarf(WHITE)],
  },
  captain: {
    name: 'captain',
    hat: true,
    skin: '#c98354',
    hair: '#33211d',
    shirt: '#ffc62e',
    trim: '#3b4cc0',
    sleeves: 'long',
    cuffs: '#3b4cc0',
    pants: '#3b4cc0',
    shoes: WHITE,
    wears: [short, cap('#ff5546', WHITE)],
  },
  bee: {
    ...costume,
    name: 'bee',
    skin: '#ffd9b8',
    shirt: '#ffcf2e',
    pants: '#ffcf2e',
    cuffs: '#3a3440',
    gloves: '#3a3440',
    face: { brows: 'none', lashes: true },
    wears: [hood('#ffcf2e', '#3a3440'), feelers('#3a3440', '#ffcf2e'), bodyBands('#3a3440', [18.4, 22.2])],
  },
  crocodile: {
    ...costume,
    name: 'crocodile',
    skin: '#ffd2ac',
    shirt: '#52c468',
    pants: '#52c468',
    cuffs: '#52c468',
    gloves: '#2f9a4e',
    wears: [hood('#52c468', '#2f9a4e'), teeth, spikes('#ff9f2e')],
  },
  astronaut: {
    ...costume,
    name: 'astronaut',
    skin: '#ffcfa8',
    shirt: '#f4f7fb',
    pants: '#f4f7fb',
    cuffs: '#18b7c2',
    gloves: '#18b7c2',
    wears: [hood('#f4f7fb', '#ffcf2e', 2.6), airTanks('#dfe7f1', '#18b7c2'), lampAndStripe],
  },
  king: {
    name: 'king',
    skin: '#ffcfa8',
    hair: '#8a4a22',
    shirt: WHITE,
    trim: '#ffd23f',
    sleeves: 'long',
    cuffs: '#ffd23f',
    pants: '#c4265a',
    shoes: WHITE,
    laces: false,
    wears: [short, crown, beard('#8a4a22'), cape('#e83e73')],
  },
} satisfies Record<string, Look>;

/** Somebody in his hatch. `seat` is where his feet would be. */
export interface Commander {
  who: keyof typeof COMMANDERS;
  seat?: Point;
}

/**
 * The keys are the names drawCommander accepts; a new pose needs no other change.
 */
const POSES = {
  /** Hands on the rim of the hatch. */
  leaning: even({ chest: [4, 0, 0], arms: [40, 46, 30], elbows: 50 }),
  /** Both arms up. */
  cheering: even({ chest: [-6, 0, 0], head: [-8, 0, 4], arms: [158, 42, 0], elbows: 30, mouth: [1.25, 1.8] }),
};
/** Segments: the one person who is always near. */
const DETAIL = 0.7;
/**
 * 0.036 * 0.95 = 0.0342, so somebody 50 units high would stand 1.71 in the world, a little less
 * than a soldier's 1.8.
 */
const SIZE = PEOPLE * 0.95;

export function drawCommander(
  shape: Shape,
  { who, seat = [0, 1.42, -0.16] }: Commander,
  pose: keyof typeof POSES = 'leaning',
): void {
  // The figure is built anew on each call, and its own units last until `shape.at` scales it about
  // the seat.
  const figure = drawFigure(COMMANDERS[who], DETAIL);
  shape.at(seat, [0, 0, 0], SIZE, () => drawFrozen(shape, figure, POSES[pose], { legs: false }));
}

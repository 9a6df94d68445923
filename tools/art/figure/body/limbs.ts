/*
 * Draws both arms, hands, legs and shoes into one shape, the left side first. The limbs are lofts
 * whose rows follow the line between two joints of the rig. Before a piece adds its solids it sets
 * shape.skin, either to one bone or to a function that shares a point out between bones, so those
 * two steps must keep their order. Cuffs, short sleeves and shorts are separate, wider lofts that
 * overlap the limb beneath.
 */
import { type Ink, shade, smooth } from '../../shape/colors.ts';
import type { Outline } from '../../shape/outlines.ts';
import type { Pull, Shape, Skin } from '../../shape/Shape.ts';
import { ball, box, cone, loft, type Row, type RowMore, ring, slab } from '../../shape/solids.ts';
import { type Look, SKIN, WHITE } from '../Look.ts';
import { BONE, JOINT } from '../rig.ts';

type Side = 'L' | 'R';
/**
 * The sign is the direction along x: the left side lies at positive x.
 */
const SIDES: [Side, 1 | -1][] = [
  ['L', 1],
  ['R', -1],
];

export function drawLimbs(shape: Shape, look: Look): void {
  for (const [name, side] of SIDES) {
    drawArm(shape, look, name);
    drawHand(shape, look, name, side);
    drawLeg(shape, look, name, side);
    drawShoe(shape, look, name);
  }
}

/** Three bones in a row; points between two joints follow both. */
function chain(bones: [number, number, number], bend: [number, number], end: [number, number]): Skin {
  // The three shares add up to 1 at each height. Both ranges are given from high to low, so the
  // pull moves along the chain as y falls: with `lower` at 0.5 and `last` at 0 the first two bones
  // get half each, and with both at 1 the third has it all.
  return (_x, y): Pull => {
    const [lower, last] = [smooth(...bend, y), smooth(...end, y)];
    return [
      [bones[0], 1 - lower],
      [bones[1], lower * (1 - last)],
      [bones[2], lower * last],
    ];
  };
}

function drawArm(shape: Shape, look: Look, side: Side): void {
  const { shirt, trim = WHITE, skin = SKIN, sleeves = 'short', cuffs = trim } = look;
  const [shoulder, elbow, hand] = [JOINT[`arm${side}`], JOINT[`fore${side}`], JOINT[`hand${side}`]];
  const bones = [BONE[`arm${side}`], BONE[`fore${side}`], BONE[`hand${side}`]] as [number, number, number];
  // The tube's middle keeps to the straight line from shoulder to hand, whatever the elbow's x.
  // `more` is spread last, so it can replace x or z.
  const row = (y: number, radius: number, more: RowMore = {}): Row => {
    const x = shoulder[0] + (hand[0] - shoulder[0]) * ((shoulder[1] - y) / (shoulder[1] - hand[1]));
    return [y, radius, radius, { x, z: 0.3 * smooth(20, 13, y), ...more }];
  };
  const long = sleeves === 'long';
  // In a short sleeve the arm begins at its hem.
  const hidden = sleeves === 'short' ? 2 : 0;
  // Heights and radii are paired by index, so both lose the same number of entries. With a short
  // sleeve the arm starts at 19.9 with radius 2.3.
  const heights = [shoulder[1], 21.4, 19.9, 18.8, 18, 17.1, 15.2, 13.4, 12.6].slice(hidden);
  const radii = (
    long ? [2.7, 2.65, 2.6, 2.6, 2.6, 2.55, 2.45, 2.2, 1.7] : [2.3, 2.35, 2.3, 2.3, 2.28, 2.2, 2.05, 1.9, 1.7]
  ).slice(hidden);
  shape.skin = chain(bones, [elbow[1] + 2.1, elbow[1] - 2.1], [hand[1] + 1.2, hand[1] - 0.6]);
  loft(
    shape,
    heights.map((y, at) => row(y, radii[at]!, at === 0 ? { c: long ? shirt : skin } : {})),
    {
      seg: 10,
      cap0: hidden ? 0 : 2.4,
      capRings: 2,
    },
  );
  if (long) {
    // The cuff follows the forearm alone and stays stiff where the sleeve already bends with the
    // hand.
    shape.skin = bones[1];
    loft(shape, [row(15.3, 2.5, { c: cuffs }), row(14.9, 2.85), row(14.2, 2.85), row(13.9, 2.2)], {
      seg: 10,
    });
  } else if (sleeves === 'short') {
    shape.skin = bones[0];
    // The last row turns back up inside the sleeve: its radius of 2.2 is less than the arm's 2.3
    // there, so no gap shows at the hem.
    const sleeve = [row(22, 3), row(20.7, 3.15, { c: cuffs }), row(19.9, 3.2), row(19.5, 3), row(19.6, 2.2)];
    loft(shape, [row(shoulder[1] + 0.1, 2.95, { c: shirt }), ...sleeve], { seg: 12, cap0: 2.5 });
  }
}

function drawHand(shape: Shape, look: Look, name: Side, side: 1 | -1): void {
  const { skin = SKIN, gloves, gloveRims, hand } = look;
  const [x, y, z] = JOINT[`hand${name}`];
  const ink = gloves ?? skin;
  shape.skin = BONE[`hand${name}`];
  // A look's own hand replaces this one completely. It has the wrist as its origin, with the hand
  // bone already set.
  if (hand) return void shape.at([x, y, z], [0, 0, 0], 1, () => hand(shape, look, side));
  // This offset equals PALM in figure.ts, where held things hang, so change both together. The
  // scale of -1 along x mirrors the right hand.
  shape.at([x + 0.25 * side, y - 2.5, 0.55], [0, 0, side * 6], [side, 1, 1], () => {
    ball(shape, [0, -0.1, 0], [2.65, 3.25, 3.1], ink, { seg: 12, rings: 7, p: 2.35 });
    cone(shape, [-0.7, 1.1, 2.1], [-1.2, -1, 3.5], 1.2, 1.1, ink, { seg: 7, capRings: 2 });
    if (gloves)
      ring(shape, [0, 2.75, -0.1], 2, [0.62, 0.7], gloveRims ?? shade(gloves, 0.88), { n: 12, seg: 5 });
  });
}

function drawLeg(shape: Shape, look: Look, name: Side, side: 1 | -1): void {
  const { pants, pantCuffs = pants, socks = WHITE, skin = SKIN, legs = 'short', suit } = look;
  const [hip, knee, foot] = [JOINT[`thigh${name}`], JOINT[`shin${name}`], JOINT[`foot${name}`]];
  const bones = [BONE[`thigh${name}`], BONE[`shin${name}`], BONE[`foot${name}`]] as [number, number, number];
  const row = (y: number, radius: number, more: RowMore = {}): Row => {
    const out =
      Math.abs(hip[0]) + (Math.abs(foot[0]) - Math.abs(hip[0])) * ((hip[1] - y) / (hip[1] - foot[1]));
    return [y, radius, radius, { x: side * out, z: -0.1, ...more }];
  };
  shape.skin = chain(bones, [knee[1] + 2.2, knee[1] - 2.2], [4.6, 2.8]);
  if (legs === 'long' || suit) {
    const leg = [row(10.6, 3.35), row(9.2, 3.2), row(7.9, 3.1), row(6.6, 3), row(5.2, 2.9), row(4, 2.6)];
    loft(shape, [row(hip[1], 3.4, { c: pants }), ...leg], { seg: 12, cap0: 2.8, capRings: 2 });
    shape.skin = bones[1];
    loft(shape, [row(5.4, 2.9, { c: pantCuffs }), row(4.9, 3.3), row(4.1, 3.3), row(3.8, 2.4)], { seg: 12 });
    return;
  }
  // The bare leg starts at 9.9, inside the shorts, which reach down to 8.2, so its open top stays
  // hidden.
  const leg = [
    row(9, 2.78),
    row(7.9, 2.75),
    row(6.9, 2.68),
    row(5.9, 2.6, { c: socks }),
    row(4.6, 2.55),
    row(3.2, 2.3),
  ];
  loft(shape, [row(9.9, 2.5, { c: skin }), ...leg], { seg: 11 });
  // The top of the shorts gives 0.45 of its pull to the hips, which softens the fold when a thigh
  // lifts. That share fades out by 11.4; halfway, the hips have 0.225 and the thigh 0.775.
  shape.skin = (_x, y): Pull => {
    const free = smooth(13.5, 11.4, y);
    return [
      [BONE.hips, (1 - free) * 0.45],
      [bones[0], 1 - (1 - free) * 0.45],
    ];
  };
  const shorts = [
    row(10.8, 3.55),
    row(9.3, 3.8, { c: pantCuffs }),
    row(8.5, 3.85),
    row(8.2, 3.6),
    row(8.5, 2.4),
  ];
  loft(shape, [row(hip[1] + 0.1, 3.5, { c: pants }), ...shorts], { seg: 13, cap0: 2.6, capRings: 2 });
}

/** The sole is what is seen most of a running shoe, so it has a tread. */
function drawShoe(shape: Shape, look: Look, name: Side): void {
  const { shoes, soles = WHITE, shirt, trim = WHITE, shoeRims = trim, laces, legs, suit } = look;
  const [x] = JOINT[`foot${name}`];
  const tread = shade(shirt, 0.95);
  // The half step keeps points off the axes, so toe and heel end in a short straight edge. The
  // factor with `ahead` makes the toe wider than the heel.
  const outline: Outline = Array.from({ length: 16 }, (_, at) => {
    const angle = ((at + 0.5) / 16) * Math.PI * 2;
    const [aside, ahead] = [Math.cos(angle), Math.sin(angle)];
    return [
      x + Math.sign(aside) * Math.abs(aside) ** 0.85 * 3.35 * (1 + 0.08 * ahead),
      1.3 + Math.sign(ahead) * Math.abs(ahead) ** 0.9 * 5.7,
    ];
  });
  shape.skin = BONE[`foot${name}`];
  slab(shape, outline, [
    [0.35, 0.1, shade(soles, 0.92)],
    [0, 0.5, soles],
    [0.05, 1.35, soles],
    [0.5, 1.75, soles],
  ]);
  // Half a turn about z together with the mirrored x leaves x as it was and flips only y. The
  // tread thus faces down and still fits the outline, which is not centred on x = 0.
  shape.at([0, 0.1, 0], [0, 0, 180], [-1, 1, 1], () => {
    slab(shape, outline, [
      [0.3, 0, tread],
      [0.45, 0.02, tread],
    ]);
    for (const z of [4.6, 2.6, -1.6, -3])
      box(shape, [x, 0.12, z], [4, 0.4, 0.8], 0, shade(tread, 0.72), { steps: 0, without: [0, 1, 3] });
  });
  ball(shape, [x, 1.7, 1.2], [3, 3.6, 5.2], shoes as Ink, {
    seg: 13,
    rings: 8,
    p: 2.2,
    // The upper half sinks towards the toe, to 72% of its height. The lower half keeps a tenth, so
    // 3.6 becomes 0.36 and the underside ends at 1.34, hidden in the sole that rises to 1.75.
    warp: (px, py, pz) => [px, py > 0 ? py * (1 - 0.28 * smooth(-1, 4.5, pz)) : py * 0.1, pz],
  });
  ring(shape, [x, 4.5, -0.6], [2.3, 2.5], [0.8, 0.75], shoeRims, { n: 12, seg: 5 });
  if (laces === false || legs === 'long' || suit) return;
  shape.at([x, 3.75, 3.1], [-38, 0, 0], 1, () => {
    for (const z of [-0.8, 0.5])
      box(shape, [0, 0.42, z], [2.6, 0.55, 0.6], 0, WHITE, { steps: 0, without: [2] });
  });
}

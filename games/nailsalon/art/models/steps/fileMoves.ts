import { type AnimationClip, MathUtils, Matrix4, Quaternion, Vector2, Vector3 } from 'three';
import type { Triple } from '../../../../../engine/world/extras.ts';
import { NAIL_SHAPES } from '../../../tables/choices.ts';
import type { NailShape } from '../nail/outlines.ts';
import { CENTIMETRE, overNail } from '../nail/place.ts';
import { eased, mixed, move, overshooting, together } from './clips.ts';

/** Frames of the clip that the game goes through by hand, thirty for each second. */
const PACE = 30;
interface Side {
  side: 'left' | 'right';
  from: number;
  to: number;
}
/** Both sides, one after the other; slanted nails are filed on one side only, by a shorter clip. */
const BOTH: { frames: number; sides: Side[] } = {
  frames: 220,
  sides: [
    { side: 'left', from: 40, to: 100 },
    { side: 'right', from: 130, to: 190 },
  ],
};
const one = (side: Side['side']): typeof BOTH => ({ frames: 130, sides: [{ side, from: 40, to: 100 }] });
const COURSES = { both: BOTH, left: one('left'), right: one('right') };

/** The finished right edge in nail widths, from below to the tip: the file works its way to it from the raw side. */
const EDGES: Record<NailShape, [from: Vector2, to: Vector2]> = {
  fang: [new Vector2(0.5, 1.5), new Vector2(0.46, 2.42)],
  yuan: [new Vector2(0.5, 1.7), new Vector2(0.16, 2.42)],
  jian: [new Vector2(0.47, 1.3), new Vector2(0.08, 2.42)],
  xieL: [new Vector2(0.47, 1.6), new Vector2(-0.22, 2.42)],
  xieR: [new Vector2(0.47, 1.6), new Vector2(-0.22, 2.42)],
};
const RAW_SIDE = new Vector2(0.56, 2);
/** Centimetres from where the file touches the nail to its middle. */
const ABOVE = 1.7;
/** What rises from there. */
export const DUST = ['Clouds', 'Grains'];
/** So many times in a second it can change sides. */
const CHANGES = 3;

/**
 * The clips of one shape: the file comes, and does its work. Two bare nodes beside it go from 0 to 1: so far is each
 * side of the nails.
 */
export function filingMoves(form: NailShape): AnimationClip[] {
  const { frames, sides } = COURSES[NAIL_SHAPES[form]];
  const lasts = frames / PACE;
  const held = (side: Side['side'], share: number, sawing: number) => holdFile(form, side, share, sawing);
  const first = sides[0]!.side;
  const away = (side: Side['side']): Triple => [side === 'left' ? -0.2 : 0.2, 0.08, -0.12];
  const file = (share: number) => {
    const frame = share * frames;
    const last = sides.at(-1)!;
    const current = sides.find(({ to }) => frame <= to) ?? last;
    const before = sides[sides.indexOf(current) - 1];
    const done = MathUtils.clamp((frame - current.from) / (current.to - current.from), 0, 1);
    const sawing = Math.sin(frame * 0.75) * (done > 0 && done < 1 ? 1 : 0);
    const here = held(current.side, done, sawing);
    if (before && frame < current.from) {
      const change = eased(frame, before.to, current.from);
      const there = held(before.side, 1, 0);
      const at = mixed(there.at, here.at, change);
      at[1] += 0.05 * Math.sin(change * Math.PI);
      return { at, turned: there.turned.clone().slerp(here.turned, change) };
    }
    const out = eased(frame, last.to + (frames === 220 ? 0 : 12), frames);
    return { ...here, at: mixed(here.at, plus(here.at, away(current.side)), out) };
  };
  const touch = (share: number) => ({
    at: touching(sides.find(({ to }) => share * frames <= to + 1)?.side ?? sides.at(-1)!.side),
  });
  const progress = (side: Side['side']) => {
    const course = sides.find((each) => each.side === side) ?? sides[0]!;
    return move(
      'side',
      side,
      lasts,
      (share) => ({
        at: [MathUtils.clamp((share * frames - course.from) / (course.to - course.from), 0, 1), 0, 0],
      }),
      PACE,
    );
  };
  const start = held(first, 0, 0);
  const come = (share: number) => ({
    at: mixed(plus(start.at, away(first)), start.at, overshooting(share)),
    turned: start.turned,
  });
  return [
    together(
      `Filing ${form}`,
      move('knife', 'Knife001', lasts, file, PACE),
      ...DUST.map((name) => move('dust', name, lasts, touch, CHANGES)),
      progress('left'),
      progress('right'),
    ),
    together(
      `In ${form}`,
      move('knife', 'Knife001', 0.8, come),
      progressAtStart('left'),
      progressAtStart('right'),
    ),
  ];
}

const progressAtStart = (side: Side['side']) => move('side', side, 0.8, () => ({ at: [0, 0, 0] }), 1);
const plus = (one: Triple, other: Triple): Triple => one.map((part, axis) => part + other[axis]!) as Triple;

/** The nail's edge in the file's own node, and over the file, which would hide the dust. */
const touching = (side: Side['side']): Triple =>
  [-0.4, -ABOVE, side === 'left' ? 0.8 : -0.8].map((far) => far * CENTIMETRE) as Triple;

/** The file's flat side leans on the edge of the nail, and goes to and fro along it. */
function holdFile(form: NailShape, side: Side['side'], share: number, sawing: number) {
  const mirrored = side === 'left' ? -1 : 1;
  const [from, to] = EDGES[form];
  const edge = new Vector2().lerpVectors(from, to, 0.55).sub(RAW_SIDE).multiplyScalar(share).add(RAW_SIDE);
  const steep = new Vector2().subVectors(to, from);
  const lean = Math.atan2(-steep.x, steep.y) * mirrored * (0.35 + 0.65 * share);
  const [x, y, z] = overNail(edge.x * mirrored, edge.y, -0.12);
  // Most of it is seen above the nail.
  const far = (ABOVE + 0.5 * sawing) * CENTIMETRE;
  const aside = 0.4 * CENTIMETRE * mirrored;
  const turned = new Quaternion()
    .setFromAxisAngle(UP, lean)
    .multiply(new Quaternion().setFromAxisAngle(AWAY, ROLLED * mirrored))
    .multiply(LAID);
  return { at: [x - Math.sin(lean) * far + aside, y, z - Math.cos(lean) * far] as Triple, turned };
}

const UP = new Vector3(0, 1, 0);
const AWAY = new Vector3(0, 0, -1);
/** So far the file is rolled towards the nail. */
const ROLLED = 0.6;
/** Upright it faces −x; here it lies, and its picture looks up. */
const LAID = new Quaternion().setFromRotationMatrix(
  new Matrix4().makeBasis(new Vector3(0, -1, 0), new Vector3(0, 0, -1), new Vector3(1, 0, 0)),
);

import {
  type AnimationClip,
  MathUtils,
  Matrix4,
  Mesh,
  type Object3D,
  Quaternion,
  Vector2,
  Vector3,
} from 'three';
import type { ParticleExtras, Triple } from '../../../../../engine/world/extras.ts';
import { materialNamed, node, withExtras } from '../../../../../tools/art/nodes.ts';
import { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { drawNail } from '../nail/drawNail.ts';
import { type NailShape, SHAPES } from '../nail/outlines.ts';
import { CENTIMETRE, overNail } from '../nail/place.ts';
import { LENGTH } from '../nail/plate.ts';
import type { Prefab } from '../Prefab.ts';
import { drawBoard, FILE } from '../tools/boards.ts';
import { toolMesh } from '../tools/tool.ts';
import { eased, mixed, move, overshooting, together } from './clips.ts';
import { FINGERS, fiveNails, onNail } from './onNail.ts';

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
const COURSES: Record<NailShape, typeof BOTH> = {
  fang: BOTH,
  yuan: BOTH,
  jian: BOTH,
  xieL: one('right'),
  xieR: one('left'),
};

/** The finished right edge in nail widths, from below to the tip: the file works its way to it from the raw side. */
const EDGES: Record<NailShape, [from: Vector2, to: Vector2]> = {
  fang: [new Vector2(0.5, 1.5), new Vector2(0.46, 2.42)],
  yuan: [new Vector2(0.5, 1.7), new Vector2(0.16, 2.42)],
  jian: [new Vector2(0.47, 1.3), new Vector2(0.08, 2.42)],
  xieL: [new Vector2(0.47, 1.6), new Vector2(-0.22, 2.42)],
  xieR: [new Vector2(0.47, 1.6), new Vector2(-0.22, 2.42)],
};
const RAW_SIDE = new Vector2(0.56, 2);
const SIZE = 0.72;
/** Centimetres from where the file touches the nail to its middle. */
const ABOVE = 1.7;
/** Where that is in the file's own node. */
const TOUCH: Triple = [0, -ABOVE * CENTIMETRE, 0];

export function make(): Prefab {
  const shown = SHAPES.map((form) =>
    withExtras(fiveNails(form, form), { scripts: [{ is: 'OfShape', with: { shape: form } }] }),
  );
  const root = node(
    'LvNode3',
    [0, 0, 0],
    ...SHAPES.map(makeFiling),
    withExtras(node('NailShow', [0, 0, 0], ...shown), { off: true }),
  );
  return { root, clips: SHAPES.flatMap(filingMoves) };
}

/** Nails of one shape while they are filed, and the file. All five follow the one at work. */
function makeFiling(form: NailShape): Object3D {
  const shape = new Shape();
  const raw = drawNail(shape, form, { raw: rawPlace });
  const geometry = shape.geometry({ uv: true });
  geometry.setAttribute('uv1', geometry.attributes.uv!.clone());
  geometry.attributes.uv1!.array.set(raw);
  const nails = FINGERS.map((finger) => {
    const nail = new Mesh(geometry, materialNamed('toy:filed'));
    nail.name = `nail${finger}`;
    return onNail(withExtras(nail, { casts: true }), { finger, covers: true });
  });
  const filing = node(`Nail_${form}`, [0, 0, 0], makeKnife(), node('left'), node('right'), ...nails);
  return withExtras(filing, {
    off: true,
    scripts: [{ is: 'Filing', with: { shape: form } }],
    animator: {
      first: 'Filing',
      blend: 0,
      comesIn: true,
      states: {
        Filing: { clip: `Filing ${form}`, loop: false },
        In: { clip: `In ${form}`, loop: false },
      },
    },
  });
}

/** Where a point of the edge was when the tip was square and a little rough. */
function rawPlace(x: number, y: number, point: number): [number, number] {
  if (y < 1.3) return [x, y];
  const [aside, up] = [x, y - 1.1];
  const high = LENGTH - 1.06;
  const share = Math.min(0.49 / Math.max(1e-4, Math.abs(aside)), high / Math.max(1e-4, up));
  const rough = 1 - 0.012 * Math.sin(point * 0.8) - 0.012 * Math.sin(point * 0.31);
  return [aside * share, 1.1 + up * share * rough];
}

/** The file: its blade stands upright in its own node, and the node above lays it down. */
function makeKnife(): Object3D {
  const blade = toolMesh('Knife002', (shape) => drawBoard(shape, FILE), {
    size: SIZE,
    material: 'toy:file',
    uv: true,
    from: -FILE.length / 2,
  });
  blade.geometry.rotateX(Math.PI / 2).rotateY(-Math.PI / 2);
  return node('Knife001', [0, 0, 0], blade, makeDust(CLOUDS), makeDust(GRAINS));
}

function filingMoves(form: NailShape): AnimationClip[] {
  const { frames, sides } = COURSES[form];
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

const DUST = { rate: 26, towards: [0, 0, 1] as Triple, look: 'dot' as const, stays: true as const };
const CLOUDS: ParticleExtras = {
  ...DUST,
  life: [0.5, 0.9],
  speed: [0.005, 0.02],
  spread: 180,
  size: [0.012, 0.034],
  colors: ['#ffffff', '#f2eeff'],
  alpha: [0.5, 0],
  from: [0.01, 0.01, 0.03],
};
const GRAINS: ParticleExtras = {
  ...DUST,
  look: 'ball',
  life: [0.4, 0.8],
  speed: [0.03, 0.09],
  spread: 90,
  size: [0.0018, 0.0012],
  colors: ['#ffffff', '#e9e2ff'],
  alpha: [1, 1],
  gravity: 0.3,
  from: [0.006, 0.006, 0.03],
};
const makeDust = (particles: ParticleExtras) => withExtras(node('Particle', TOUCH), { particles });

import { type AnimationClip, MathUtils, type Object3D, Vector3 } from 'three';
import { meshOf, node, withExtras } from '../../../../../tools/art/nodes.ts';
import { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { overNail, PLACE } from '../nail/place.ts';
import { eased, move } from '../steps/clips.ts';
import { makeCamera, placeOf, type View, WHOLE, WORK } from './cameras.ts';
import { drawHint } from './hint.ts';

const CAMERA = 'Main Camera';
const HINT = 'Slide001';

/** A little to the side on which the nail is filed next. */
const BESIDE: View = { ...WORK, width: 0.165, looksAt: new Vector3(PLACE.x + 0.006, PLACE.y, 0.378) };

const WAYS: { name: string; from: View; to: View; lasts: number; rest?: number }[] = [
  { name: 'idle', from: WHOLE, to: WORK, lasts: 1.2, rest: 0.25 },
  { name: 'ShowAll', from: WORK, to: WHOLE, lasts: 1 },
  { name: 'Show', from: WHOLE, to: WORK, lasts: 1 },
  { name: 'ShowBack', from: WORK, to: WHOLE, lasts: 1 },
  { name: 'mozhijia', from: WORK, to: BESIDE, lasts: 0.8 },
  { name: 'mozhijiaBack', from: BESIDE, to: WORK, lasts: 0.8 },
];

/** Between two views, so that what is seen grows evenly. */
function between(from: View, to: View, share: number): View {
  return {
    fov: from.fov,
    tilt: MathUtils.lerp(from.tilt, to.tilt, share),
    width: from.width * (to.width / from.width) ** share,
    looksAt: new Vector3().lerpVectors(from.looksAt, to.looksAt, share),
  };
}

/** How the camera over the table goes from the whole hand to a nail and back, and how the hint moves. */
export const rigMoves = (): AnimationClip[] => [
  ...WAYS.map(({ name, from, to, lasts, rest = 0 }) =>
    move(name, CAMERA, lasts, (share) => {
      const done = Math.max(0, (share - rest) / (1 - rest));
      const { at, turned } = placeOf(between(from, to, eased(done)));
      return { at: at.toArray(), turned };
    }),
  ),
  move('Slide', HINT, 1.2, (share) => ({
    at: [0, 0, -0.28 * PLACE.width * Math.sin(share * Math.PI * 2)],
  })),
];

const ONCE = Object.fromEntries(WAYS.map(({ name }) => [name, { loop: false }]));

/** The camera over the table, the shower of paper for a win, and the hint that a tool wants to be dragged. */
export function makeRig(): Object3D {
  const hint = new Shape();
  drawHint(hint);
  const slide = withExtras(meshOf(HINT, hint, 'toy'), {
    off: true,
    animator: { first: 'Slide', comesIn: true },
  });
  slide.scale.setScalar(PLACE.width);
  // Beside the nail at first. The game leads it to what is left.
  const lead = node('Lead', overNail(-1, 1.2, 0.4), slide);
  const rig = node('CameraAll', [0, 0, 0], makeCamera(CAMERA, WORK), makeShower(), lead, makePraise());
  return withExtras(rig, { animator: { first: 'idle', states: ONCE, blend: 0 } });
}

/** A light over the nails, and stars round the one that a step has finished. */
const makePraise = (): Object3D =>
  withExtras(node('Praise', overNail(0, 1.4, 0.3)), {
    off: true,
    scripts: [{ is: 'Gleam' }],
    particles: {
      rate: 0,
      burst: 12,
      life: [0.35, 0.75],
      speed: [0.01, 0.05],
      towards: [0, 1, 0],
      spread: 85,
      size: [0.022, 0.01],
      colors: ['#ffffff', '#fff3c4'],
      alpha: [1, 1],
      from: [0.05, 0.004, 0.1],
      look: 'star',
    },
  });

const makeShower = (): Object3D =>
  withExtras(node('Particle', [PLACE.x, 0.32, 0.24]), {
    off: true,
    particles: {
      rate: 60,
      burst: 50,
      lasts: 1.6,
      life: [1.2, 2.2],
      speed: [0.05, 0.2],
      towards: [0, 0.3, 1],
      spread: 70,
      size: [0.007, 0.007],
      colors: ['#ff5c93', '#ffd24a', '#ffffff', '#a78bff', '#ff9a5a', '#5fd8c8'],
      alpha: [1, 1],
      gravity: 0.08,
      from: [0.2, 0.02, 0.12],
      look: 'strip',
    },
  });

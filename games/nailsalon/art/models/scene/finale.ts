/*
 * Builds the node 'DrawEnd', where the finished hand is seen from straight above: a disc of
 * coloured rays far below, paper strips that sink, and star particles at the nail of each entry in
 * FINGERS. makeFinale hangs these parts beside the FINALE camera. The node starts off, and its two
 * scripts get their settings here.
 */
import type { Object3D } from 'three';
import type { ParticleExtras } from '../../../../../engine/world/extras.ts';
import { meshOf, node, withExtras } from '../../../../../tools/art/nodes.ts';
import { type Ink, mix } from '../../../../../tools/art/shape/colors.ts';
import { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { PLACE } from '../nail/place.ts';
import { FINGERS, onNail } from '../steps/onNail.ts';
import { FINALE, makeCamera } from './cameras.ts';

/** Rays from the middle, and how far below the table they lie. */
const RAYS = 13;
const DEEP = -1;
const MIDDLE = '#d8fff4';
/** In ticks. */
const HAND_IS_UP = 60;
const GREENS = ['#5bdccb', '#35c9b8'];

/** What the finished hand is shown on: rays, paper in the air, and a wide lens. */
export function makeFinale(): Object3D {
  const ground = meshOf('rays', drawRays(), 'glow');
  ground.position.set(PLACE.x, DEEP, 0.6);
  // These paths begin with the name that the scene gives its table node, so renaming a node there
  // means renaming it here.
  const hides = ['Game/Plane', 'Game/Table'].map((path) => ({ node: path }));
  return withExtras(
    node('DrawEnd', [0, 0, 0], makeCamera('Camera', FINALE), ground, makePaper(), ...FINGERS.map(makeGlints)),
    {
      off: true,
      scripts: [
        { is: 'Curtain', with: { hides } },
        { is: 'Gleam', with: { first: HAND_IS_UP } },
      ],
    },
  );
}

function drawRays(): Shape {
  const shape = new Shape();
  // The camera stands about 1.02 above y 0.25, so 2.27 above the rays, and sees some 1.1 of them
  // up and down from the middle of the stage. The radius of 3.4 leaves room for taller phones.
  const rings = [0, 0.55, 3.4];
  // 26 wedges of 180/13 degrees close the circle. Their number has to stay even, or two wedges of
  // the same green would meet where it closes.
  for (let nth = 0; nth < RAYS * 2; nth++) {
    const ink = GREENS[nth % 2]!;
    const half = mix(MIDDLE, ink, 0.55);
    const inks: [Ink, Ink][] = [
      [MIDDLE, half],
      [half, ink],
    ];
    const [from, to] = [nth, nth + 1].map((edge) => (edge / RAYS) * Math.PI + 0.1) as [number, number];
    inks.forEach(([inner, outer], ring) => {
      shape.begin();
      const point = (far: number, angle: number, ink: Ink) =>
        shape.point(far * Math.cos(angle), 0, far * Math.sin(angle), ink);
      const [near, far] = [rings[ring]!, rings[ring + 1]!];
      // The corners run counterclockwise seen from above. In the inner ring both near points fall
      // on the middle, so that the quad is really a triangle.
      shape.quad(
        point(near, to, inner),
        point(far, to, outer),
        point(far, from, outer),
        point(near, from, inner),
      );
      shape.end();
    });
  }
  return shape;
}

/** Paper that sinks behind the hand. */
const makePaper = (): Object3D =>
  withExtras(node('paper', [PLACE.x, -0.5, 0.45]), {
    particles: {
      rate: 13,
      burst: 70,
      life: [5, 8],
      speed: [0.04, 0.12],
      towards: [0, -0.1, 1],
      spread: 25,
      size: [0.036, 0.036],
      colors: ['#ff5c93', '#ffd24a', '#ffffff', '#a78bff', '#ff9a5a'],
      alpha: [1, 1],
      from: [1.3, 0.4, 1.7],
      look: 'strip',
    },
  });

/** Lights that come and go at a nail's tip. */
function makeGlints(finger: number): Object3D {
  const glints = onNail(node(`glints${finger}`), { finger, at: [0, 0.2, -2.1] });
  const particles: ParticleExtras = {
    rate: 1.4,
    life: [0.4, 0.8],
    speed: [0, 0.002],
    towards: [0, 1, 0],
    spread: 90,
    size: [0.1, 0.06],
    colors: ['#ffffff'],
    alpha: [1, 1],
    from: [0.06, 0.01, 0.07],
    look: 'star',
  };
  // The extras already on the node are spread in again, so that the particles join them.
  return withExtras(glints, { ...glints.userData, particles });
}

import { Mesh, type Object3D, Vector3 } from 'three';
import { materialNamed, meshOf, node, withExtras } from '../../../../../tools/art/nodes.ts';
import { type Ink, mix } from '../../../../../tools/art/shape/colors.ts';
import { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { sheet } from '../../../../../tools/art/shape/solids.ts';
import { PLACE } from '../nail/place.ts';
import { FINALE, makeCamera } from './cameras.ts';

/** Rays from the middle, and how far below the table they lie. */
const RAYS = 13;
const DEEP = -1;
const MIDDLE = '#d8fff4';
const GREENS = ['#5bdccb', '#35c9b8'];
const PAPER = ['#ff5c93', '#ffd24a', '#ffffff', '#a78bff', '#ff9a5a'];

/** What the finished hand is shown on: rays, paper in the air, and a wide lens. */
export function makeFinale(): Object3D {
  const ground = meshOf('rays', drawRays(), 'glow');
  ground.position.set(PLACE.x, DEEP, 0.6);
  const paper = new Mesh(drawPaper().geometry(), materialNamed('toy'));
  paper.name = 'paper';
  const hides = ['Game/Plane', 'Game/Table'].map((path) => ({ node: path }));
  return withExtras(node('DrawEnd', [0, 0, 0], makeCamera('Camera', FINALE), ground, paper, makeGlints()), {
    off: true,
    scripts: [{ is: 'Curtain', with: { hides } }],
  });
}

function drawRays(): Shape {
  const shape = new Shape();
  const rings = [0, 0.55, 3.4];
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

/** Bent strips of paper that hang in the air behind the hand. */
function drawPaper(): Shape {
  const shape = new Shape();
  let seed = 9;
  const random = () => {
    seed = (seed * 16807) % 2147483647;
    return seed / 2147483647;
  };
  for (let nth = 0; nth < 90; nth++) {
    const at: [number, number, number] = [
      PLACE.x + (random() - 0.5) * 1.5,
      -0.75 + random() * 0.35,
      0.6 + (random() - 0.5) * 2.3,
    ];
    const turned: [number, number, number] = [random() * 360, random() * 360, random() * 360];
    const ink = PAPER[nth % PAPER.length]!;
    shape.at(at, turned, 0.034 * (0.7 + 0.7 * random()), () =>
      sheet(
        shape,
        [-0.85, 0, 0.85].map((y) => [
          [-0.5, y, y ? 0 : 0.28],
          [0.5, y, y ? 0 : 0.28],
        ]),
        () => ink,
      ),
    );
  }
  return shape;
}

/** Little lights round the nails. */
const makeGlints = (): Object3D =>
  withExtras(node('glints', new Vector3(PLACE.x, 0.42, 0.3).toArray()), {
    particles: {
      rate: 9,
      life: [0.4, 0.8],
      speed: [0, 0.004],
      towards: [0, 1, 0],
      spread: 90,
      size: [0.018, 0.002],
      colors: ['#ffffff', '#fff6c9'],
      alpha: [1, 0.6],
      from: [0.34, 0.02, 0.24],
      look: 'dot',
      glow: true,
    },
  });

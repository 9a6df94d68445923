import type { Object3D } from 'three';
import { meshOf, node, withExtras } from '../../../../tools/art/nodes.ts';
import type { Ink } from '../../../../tools/art/shape/colors.ts';
import { Shape } from '../../../../tools/art/shape/Shape.ts';
import { box } from '../../../../tools/art/shape/solids.ts';
import { GLOW } from '../materials.ts';
import { BITS_FILE } from '../parts/files.ts';
import { drawCog, drawSpring, drawToyStar } from '../things/bits.ts';

/** At most so many things fly in one scatter; the number of each is a part of a picture's width. */
const MOST = 32;

interface Flight {
  /** Seconds until they are gone. */
  lasts: number;
  speed: [out: number, up: number];
  floor?: number;
}

/** Small things that fly apart when the node is switched on. */
function makeScatter(name: string, things: ((shape: Shape) => void)[], flight: Flight): Object3D {
  const shape = new Shape();
  things.forEach((draw, nth) => {
    const from = shape.points;
    draw(shape);
    for (let point = from; point < shape.points; point++) shape.uvs[point * 2] = (nth + 1) / MOST;
  });
  const mesh = meshOf('bits', shape, GLOW, { uv: true });
  return withExtras(node(name, [0, 0, 0], mesh), { scripts: [{ is: 'Scatter', with: { ...flight } }] });
}

const sized = (size: number, draw: (shape: Shape) => void) => (shape: Shape) =>
  void shape.at([0, 0, 0], [0, 0, 0], size, () => draw(shape));

const star = sized(0.3, (shape) => drawToyStar(shape, '#ffd83a'));

const TOY_BITS = 'toy bits';

/** What falls out of every broken toy. */
export const drawnToyBits = (): Object3D =>
  makeScatter(
    TOY_BITS,
    [
      ...[1.5, 1.2].map((size) => sized(size, (shape) => drawSpring(shape))),
      ...['#ffcf2e', '#cfd6e6', '#ffcf2e'].map((ink, nth) =>
        sized(1.1 - nth * 0.15, (shape) => drawCog(shape, ink)),
      ),
      ...Array(5).fill(star),
    ],
    { lasts: 2.4, speed: [6.5, 13], floor: 1 },
  );

/** They rest in a machine until it breaks. */
export const makeToyBits = (): Object3D =>
  withExtras(node('bits'), { off: true, shows: { file: BITS_FILE, node: TOY_BITS } });

/** The same as large as the boss, for a node on the ground. */
export function makeBigBits(): Object3D {
  const bits = withExtras(node('bits'), { shows: { file: BITS_FILE, node: TOY_BITS } });
  bits.scale.setScalar(2);
  bits.position.y = 2;
  return bits;
}

/** Chips of what was hit. */
export const makeChips = (ink: Ink, count: number): Object3D =>
  makeScatter(
    'chips',
    Array.from({ length: count }, () => (shape: Shape) => {
      box(shape, [0, 0, 0], [0.26, 0.18, 0.15], 0.03, ink, { steps: 1 });
    }),
    { lasts: 0.8, speed: [3.4, 6] },
  );

export const makeStars = (): Object3D =>
  makeScatter('stars', Array(6).fill(star), { lasts: 1, speed: [8, 12] });

/*
 * Builds two meshes of jewels in the hand's centimetres, to be hung on bones so that they move
 * with them. The ring takes its size and tilt from the finger's own profile and axes, while the
 * bracelet has fixed numbers that follow the forearm.
 */
import { Matrix4, type Mesh, Vector3 } from 'three';
import { meshOf } from '../../../../../tools/art/nodes.ts';
import { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { ball, ring } from '../../../../../tools/art/shape/solids.ts';
import { flower, gem, pearl } from '../things/trinkets.ts';
import { FINGERS } from './fingers.ts';
import { WRIST } from './rig.ts';

const GOLD = '#ffc44a';
const BEADS = ['#ffffff', '#ffd0e2', '#ffffff', '#ff8fb9'];

/** A ring, for the first bone of a finger. */
export function makeRing(finger: number): Mesh {
  const { bones, radius, aside, up, along } = FINGERS[finger]!;
  const [wide, over, under] = [1, 2, 3].map((part) => radius(0.5, part)) as [number, number, number];
  // The finger is not equally high over and under its bone, so the ring takes the mean, and the
  // shift at the end centres it.
  const high = (over + under) / 2 + 0.035;
  const shape = new Shape();
  shape.at([0, 0, 0], [90, 0, 0], 1, () =>
    ring(shape, [0, 0, 0], [wide + 0.035, high], [0.055, 0.1], GOLD, { n: 32, seg: 8 }),
  );
  shape.at([0, high, 0], [0, 0, 0], 1, () => {
    gem(shape, [0, 0.02, 0], 0.26, '#ff5c9a', 10);
    shape.detail = 0.5;
    for (let nth = 0; nth < 8; nth++) {
      const angle = (nth / 8) * Math.PI * 2;
      pearl(shape, [0.33 * Math.cos(angle), 0.03, 0.33 * Math.sin(angle)], 0.07, '#fff3d0');
    }
  });
  const mesh = meshOf('ring', shape, 'toy:gloss');
  // Along is negated because aside, up and along are left-handed, and a quaternion can't hold a
  // mirrored basis.
  const axes = [aside, up, along.map((part) => -part)].map((axis) => new Vector3(...axis)) as [
    Vector3,
    Vector3,
    Vector3,
  ];
  mesh.quaternion.setFromRotationMatrix(new Matrix4().makeBasis(...axes));
  mesh.position
    .set(...along)
    .multiplyScalar(bones[0]! / 2)
    .addScaledVector(axes[1], (over - under) / 2);
  return mesh;
}

/** Beads round the wrist, for the forearm. */
export function makeBracelet(): Mesh {
  const shape = new Shape();
  const [along, count] = [2.6, 26];
  for (let nth = 0; nth < count; nth++) {
    const angle = (nth / count) * Math.PI * 2;
    const y = -0.05 + 1.72 * Math.sin(angle);
    // Leaves out the underside: of 26 beads, numbers 16 to 23 fall away and 18 stay.
    if (y <= -1) continue;
    const x = 0.34 + 2.22 * Math.cos(angle);
    ball(shape, [x, y, along + 0.25 * Math.cos(angle)], 0.27, BEADS[nth % BEADS.length]!, {
      seg: 10,
      rings: 6,
    });
  }
  shape.detail = 0.7;
  shape.at([0.1, 1.75, along + 0.35], [12, 0, 0], 0.55, () =>
    flower(shape, [0, 0, 0], 1, '#ffd84d', '#ffffff'),
  );
  const mesh = meshOf('bracelet', shape, 'toy:gloss');
  // Beads are placed from the hand's origin, so the wrist is taken off for a parent that sits
  // there.
  mesh.position.set(...WRIST).negate();
  return mesh;
}

/*
 * Turns the draw functions for vehicles, aircraft and projectiles into prefabs. A draw function
 * fills a fresh Shape, the Shape becomes a mesh under a root node, and extras on the nodes
 * describe collider, body, animator and particles. What merely stands or is shot comes from the
 * shared builders `parked` and `shot`, while the truck, the copter and the airship add a clip of
 * timed frames. `VEHICLES` holds functions, so nothing is built until one of them is called, and a
 * further call builds a new prefab.
 */
import type { Triple } from '../../../../engine/world/extras.ts';
import { meshOf, node, withExtras } from '../../../../tools/art/nodes.ts';
import { Shape } from '../../../../tools/art/shape/Shape.ts';
import { warning } from '../effects/signs.ts';
import { casting, type Prefab } from '../prefabs.ts';
import { clip, type Frame } from '../props/clip.ts';
import { drawKey } from '../props/gold.ts';
import { drawAirship } from './airship.ts';
import { drawCar, drawContainer, drawForklift, drawTruck } from './cars.ts';
import { drawCopter, drawRotor, MAST, MOUNT } from './copter.ts';
import { drawDart, drawRocket } from './rockets.ts';

type Draw = (shape: Shape) => void;

function shapeOf(draw: Draw): Shape {
  const shape = new Shape();
  draw(shape);
  return shape;
}

/**
 * Wraps the mesh in `casting`. The rotor blades and the rockets under the copter call `meshOf`
 * directly and so go without it.
 */
const model = (name: string, draw: Draw, material = 'toy:ground') =>
  casting(meshOf(name, shapeOf(draw), material));

/** Something heavy that stays where it is. */
const parked = (name: string, draw: Draw, size: Triple): Prefab => ({
  root: withExtras(node(name, [0, 0, 0], model('mesh', draw)), {
    collider: { shape: 'box', size, at: [0, size[1] / 2, 0] },
  }),
});

/** It drives off the way that it looks, and is gone at the end of the street. */
function truck(): Prefab {
  // The collider sits on the body, which is the node that the clip moves, and not on the root,
  // which stays at the start. Its centre is at half its height, 2.7 / 2 = 1.35, so the box stands
  // on the ground.
  const body = withExtras(node('body', [0, 0, 0], model('mesh', drawTruck)), {
    collider: { shape: 'box', size: [2.1, 2.7, 4.5], at: [0, 1.35, 0.1] },
  });
  const root = withExtras(node('truck', [0, 0, 0], body), {
    animator: { states: { Play: { loop: false } } },
  });
  // A frame is seconds, position and, if given, rotation in degrees. The truck first rocks on the
  // spot, then gains speed towards −z: 8.8 units in the 0.9 s up to 2.4, then 16 in the next 1.2
  // s. The last frame takes it 6 units down within 0.1 s, which puts it below the street.
  const frames: Frame[] = [
    [0, [0, 0, 0]],
    [0.12, [0, 0.05, 0.06], [2, 0, 0]],
    [0.3, [0, 0, 0.02], [-1, 0, 0]],
    [0.5, [0, 0.04, -0.3], [2.5, 0, 0]],
    [0.9, [0, 0.02, -1.6], [1.5, 0, 0]],
    [1.5, [0, 0, -5.2]],
    [2.4, [0, 0, -14]],
    [3.6, [0, 0, -30]],
    [3.7, [0, -6, -31]],
  ];
  return { root, clips: [clip('Play', [[body, frames]])] };
}

/**
 * The rotor and the rockets hang on the hull and sway with it; the warning mark hangs on the root
 * and keeps still. Collider and body are on the root too, so the sway doesn't move them.
 */
function copter(): Prefab {
  const rotor = node('rotor', MAST, meshOf('blades', shapeOf(drawRotor), 'toy:ground'));
  const hull = node('hull', [0, 0, 0], model('mesh', drawCopter), rotor);
  const mounts = [1, -1].map((side) => {
    const mount = node(
      side > 0 ? 'Bullet_Left' : 'Bullet_Right',
      [side * MOUNT.aside, -MOUNT.down, 0],
      meshOf('rocket', shapeOf(drawRocket), 'toy:ground'),
    );
    // The missile below trails its smoke towards −z, so a rocket is drawn with its nose to +z.
    // Half a turn points these to −z.
    mount.rotation.y = Math.PI;
    return mount;
  });
  hull.add(...mounts);
  const mark = warning([0, 2.1, 0], 0.95);
  mark.rotation.y = Math.PI;
  const root = withExtras(node('Aircraft', [0, 0, 0], hull, mark), {
    collider: { shape: 'box', size: [2.5, 2.3, 2.5], at: [0, 0.25, 0] },
    body: { kinematic: true },
  });
  // Replaces the whole `userData` object: extras given to the hull before this line would be lost.
  hull.userData = { animator: { first: 'Fly' } };
  // Thirteen keys, 0.15 s and 180° apart: the last is at 1.8 s and 2160°, six full turns, so the
  // end meets the start. It must last as long as `sway`, since both share one clip. The position
  // is `MAST` throughout, as a frame carries a position as well.
  const turns = Array.from({ length: 13 }, (_, step): Frame => [step * 0.15, MAST, [0, step * 120 * 1.5, 0]]);
  // The last frame repeats the first, so the loop closes without a jump.
  const sway: Frame[] = [
    [0, [0, 0, 0], [6, 0, -3]],
    [0.45, [0.06, 0.1, 0], [7, 3, 0]],
    [0.9, [0, 0.16, 0], [6, 0, 3]],
    [1.35, [-0.06, 0.08, 0], [5, -3, 0]],
    [1.8, [0, 0, 0], [6, 0, -3]],
  ];
  return {
    root,
    clips: [
      clip('Fly', [
        [rotor, turns],
        [hull, sway],
      ]),
    ],
  };
}

/** It goes to and fro above its place, and stops when somebody aims at it. */
function airship(): Prefab {
  const key = model('Key 1', drawKey, 'toy');
  key.position.set(0, -1.72, 0);
  key.scale.setScalar(1.1);
  // The box reaches from −2.4 to 1.0 in height (−0.7 ± 1.7), so it also takes in the place of the
  // key that hangs below at −1.72.
  const root = withExtras(node('Airship', [0, 0, 0], model('mesh', drawAirship), key), {
    collider: { shape: 'box', size: [1.7, 3.4, 2.9], at: [0, -0.7, 0] },
    body: { kinematic: true },
    animator: { first: 'Fly' },
  });
  const way = 2.3;
  // At 90° the nose points to −x, at −90° to +x, which is the way it travels in each half. The
  // frames at 0° lie between the two because half a turn has no shorter side: they make it swing
  // round by way of −z, 0.2 beyond the end of the path.
  const frames: Frame[] = [
    [0, [way, 0, 0], [0, 90, 0]],
    [2.6, [0, 0.35, 0], [0, 90, 3]],
    [5.2, [-way, 0, 0], [0, 90, 0]],
    [6, [-way - 0.2, 0.1, 0], [0, 0, 0]],
    [6.8, [-way, 0, 0], [0, -90, 0]],
    [9.4, [0, 0.35, 0], [0, -90, 3]],
    [12, [way, 0, 0], [0, -90, 0]],
    [12.8, [way + 0.2, 0.1, 0], [0, 0, 0]],
    [13.6, [way, 0, 0], [0, 90, 0]],
  ];
  return { root, clips: [clip('Fly', [[root, frames]])] };
}

/** Something that flies at the player. It is easier to catch than it looks. */
const shot = (name: string, draw: Draw, reach: number): Prefab => ({
  root: withExtras(node(name, [0, 0, 0], model('mesh', draw, 'toy')), {
    collider: { shape: 'ball', size: [reach, reach, reach] },
    body: { kinematic: true },
  }),
});

function missile(): Prefab {
  const { root } = shot('Missile', drawRocket, 1.3);
  // Scales the mesh alone, the one child that the root has so far. The collider and the smoke's
  // distance keep their sizes.
  root.children[0]!.scale.setScalar(1.35);
  const smoke = withExtras(node('daodan', [0, 0, -0.6]), {
    particles: {
      rate: 26,
      life: [0.5, 0.8],
      speed: [0.1, 0.4],
      towards: [0, 0, -1],
      spread: 50,
      size: [0.42, 0.06],
      colors: ['#ffffff', '#f1eaff', '#e2d7fb', '#ffc36a'],
      alpha: [0.95, 0.6],
      look: 'ball',
      stays: true,
    },
  });
  root.add(smoke);
  return { root };
}

/** Everything on wheels and in the air, by the names of the prefabs. */
export const VEHICLES = {
  // Sizes are width, height and length. `parked` lifts the box by half the height, here 0.73, so
  // that it rests on the ground.
  SedanCar: () => parked('SedanCar', drawCar, [1.75, 1.46, 3.3]),
  Container_Blue: () => parked('Container_Blue', drawContainer, [2.1, 2.2, 4.2]),
  Forklift: () => parked('Forklift', drawForklift, [1.3, 2.2, 2.2]),
  truck,
  Aircraft: copter,
  Airship: airship,
  Missile: missile,
  Bullet: () => shot('Bullet', drawDart, 1),
};

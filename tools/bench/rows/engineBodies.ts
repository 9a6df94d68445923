/*
 * Measures two loads on the engine's physics and ray casting, each in a world of its own that is
 * ended before its rows are returned. Both exports take no arguments and can be called one after
 * the other by whatever imports the module. They share the helpers below: one builds a node with a
 * collider, one times a single call, and one picks the middle of the times.
 */
import { Object3D, Vector3 } from 'three';
import { Body } from '../../../engine/bodies/Body.ts';
import { loadBodies } from '../../../engine/bodies/loadBodies.ts';
import { addScript } from '../../../engine/script/life.ts';
import { clock } from '../../../engine/time/Clock.ts';
import { Collider } from '../../../engine/world/Collider.ts';
import type { Triple } from '../../../engine/world/extras.ts';
import { castRay } from '../../../engine/world/rays.ts';
import { endWorld, showWorld, World } from '../../../engine/world/World.ts';
import type { Row } from '../row.ts';

const BOXES = 200;
/** Long enough for all of them to fall, tumble and lie still. */
const SECONDS = 10;
const COLLIDERS = 300;
const RAYS = 100;
const ROUNDS = 50;

/** Boxes that fall on a heap: what a game pays while everything tumbles, and when all lies still. */
export async function fallingBoxes(): Promise<Row[]> {
  await loadBodies();
  const world = new World();
  showWorld(world);
  // The floor is one thick and centred at -0.5, so its top lies at 0. It gets a collider but no
  // `Body`.
  addBox(world, [30, 1, 30], [0, -0.5, 0]);
  for (let box = 0; box < BOXES; box++) {
    // Layers of five by five, 1.3 apart. Box 37 stands at x = 2 * 1.1 - 2 = 0.2, y = 1 + 1 * 1.3 =
    // 2.3 and z = 2 * 1.1 - 2 = 0.2.
    const at: Triple = [(box % 5) * 1.1 - 2, 1 + Math.floor(box / 25) * 1.3, (((box / 5) % 5) | 0) * 1.1 - 2];
    addScript(addBox(world, [1, 1, 1], at), Body);
  }
  const ticks = Array.from({ length: SECONDS * 60 }, () => timeOf(() => clock.step()));
  const atRest = ticks.slice(-60);
  endWorld(world);
  const what = `${BOXES} boxes fall on a heap`;
  return [
    { what: `${what}: one tick`, figure: median(ticks.slice(0, 180)), unit: 'ms', most: 2 },
    { what: `${what}: a tick when they lie still`, figure: median(atRest), unit: 'ms', most: 0.5 },
  ];
}

/** Rays through a scene full of colliders, some of which move. */
export async function rays(): Promise<Row[]> {
  const world = new World();
  showWorld(world);
  const nodes = Array.from({ length: COLLIDERS }, (_, at) =>
    addBox(world, [1, 1, 1], [(at % 20) * 2 - 20, 0, Math.floor(at / 20) * 4]),
  );
  const costs = Array.from({ length: ROUNDS }, (_, round) => {
    // Fifty nodes get a new height in each round. The step comes before the timing, so that the
    // figure holds the rays alone.
    for (const node of nodes.slice(0, 50)) node.position.y = Math.sin(round);
    clock.step();
    return timeOf(() => {
      // The directions fan out from x = -0.5 to 0.49 with z = 1, so the rays take different ways
      // through the rows.
      for (let ray = 0; ray < RAYS; ray++) castRay(START, new Vector3(ray / RAYS - 0.5, 0, 1), 200);
    });
  });
  endWorld(world);
  return [{ what: `${RAYS} rays among ${COLLIDERS} colliders`, figure: median(costs), unit: 'ms', most: 1 }];
}

const START = new Vector3(0, 0, -10);

function addBox(world: World, size: Triple, at: Triple): Object3D {
  const node = new Object3D();
  node.position.fromArray(at);
  world.add(node);
  addScript(node, Collider, { size });
  return node;
}

function timeOf(act: () => void): number {
  const start = performance.now();
  act();
  return performance.now() - start;
}

/**
 * Sorts the given array in place, so callers that need the order of time pass a copy, as `slice`
 * makes. An even count gives the upper of the two middle values: index 90 of 180.
 */
function median(values: number[]): number {
  return values.sort((one, other) => one - other)[values.length >> 1]!;
}

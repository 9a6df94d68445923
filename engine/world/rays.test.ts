/*
 * Casts rays through a small shown world and checks which colliders they meet, how far away and in
 * which order. Each test gets a new world, which ends after it so that its colliders don't reach
 * the next. Most colliders stand on the z axis, so distances can be reckoned from their places and
 * sizes.
 */
import { BoxGeometry, Mesh, Object3D, Vector3 } from 'three';
import { afterEach, beforeEach, expect, it } from 'vitest';
import { addScript, setActive } from '../script/life.ts';
import { clock } from '../time/Clock.ts';
import { Collider } from './Collider.ts';
import { castRay, castRayAll } from './rays.ts';
import { turn } from './turns.ts';
import { endWorld, showWorld, World } from './World.ts';

let world: World;
beforeEach(() => {
  world = new World();
  showWorld(world);
});
afterEach(() => endWorld(world));

function add(name: string, z: number, fields: Partial<Collider>, node = new Object3D()): Object3D {
  node.name = name;
  node.position.z = z;
  world.add(node);
  addScript(node, Collider, fields);
  return node;
}

// The mesh is added first though it is the farthest, so the order of the answer can't come from
// the order of adding.
it('lists what it meets from near to far, triggers too, but not what holds its start', () => {
  add('mesh', 8, { shape: 'mesh' }, new Mesh(new BoxGeometry()));
  const box = add('turned', 2, { size: [1, 1, 1] });
  turn(box, 0, 45, 0);
  add('start', 0, { size: [1, 1, 1] });
  add('ball', 4, { shape: 'ball', size: [1, 1, 1], trigger: true });
  add('capsule', 6, { shape: 'capsule', size: [0.5, 2, 0.5] });
  add('beyond', 20, {});
  setActive(add('off', 3, {}), false);
  // The direction's length of 5 doesn't count. The turned box shows its edge: 2 - 0.707 = 1.29.
  // The ray passes the ball 0.1 above its middle: 4 - √(0.25 - 0.01) = 3.51. The capsule has a
  // radius of 0.25: 6 - 0.25 = 5.75.
  const hits = castRayAll(new Vector3(0, 0.1, 0), new Vector3(0, 0, 5), 10);
  expect(hits.map(({ node, distance }) => [node.name, +distance.toFixed(2)])).toEqual([
    ['turned', 1.29],
    ['ball', 3.51],
    ['capsule', 5.75],
    ['mesh', 7.5],
  ]);
  expect(hits[3]!.normal.z).toBeCloseTo(-1, 5);
  expect(hits[3]!.point.toArray().map((way) => +way.toFixed(3))).toEqual([0, 0.1, 7.5]);
});

it('sees nodes where they are now, and nothing along no direction', () => {
  const box = add('box', 5, {});
  box.position.z = 2;
  expect(castRay(new Vector3(), new Vector3(0, 0, 1), 10)?.distance).toBeCloseTo(1.5, 5);
  expect(castRay(new Vector3(), new Vector3(), 10)).toBeUndefined();
});

it('meets what stands where it did when the tick began, or now when it is asked to', () => {
  const box = add('box', 5, {});
  const cast = (moved?: boolean) =>
    castRay(new Vector3(), new Vector3(0, 0, 1), 10, { moved })?.distance.toFixed(1);
  // The tick begins with the box at 5, and only then is it moved to 3.
  clock.step();
  box.position.z = 3;
  // The order matters: the plain cast still meets the old place, 5 - 0.5. The one with `moved`
  // looks the colliders up again, and the last cast finds them so.
  expect([cast(), cast(true), cast()]).toEqual(['4.5', '2.5', '2.5']);
  // A collider that is new in this tick is met at once, without `moved`.
  add('newcomer', 2, {});
  expect(cast()).toBe('1.5');
});

it('passes through triggers and names that are left out', () => {
  add('path', 2, { trigger: true });
  add('glass', 4, {});
  add('wall', 6, {});
  const [from, towards] = [new Vector3(), new Vector3(0, 0, 1)];
  expect(castRay(from, towards, 10, { triggers: false })?.node.name).toBe('glass');
  expect(castRay(from, towards, 10, { except: ['path', 'glass'] })?.node.name).toBe('wall');
});

it('meets a box whose edge it runs along', () => {
  // Its left face lies at x = 0, just where the ray runs. Dividing by a direction of 0 would give
  // 0 times infinity there, which is no number.
  add('box', 5, { at: [0.5, 0, 0] });
  expect(castRay(new Vector3(), new Vector3(0, 0, 1), 10)?.node.name).toBe('box');
});

it('reaches as far as it is asked to, and be it without end', () => {
  add('ground', 0, { shape: 'mesh' }, new Mesh(new BoxGeometry(4, 1, 4)));
  // The ground's top is at 0.5, so 8 - 0.5 = 7.5.
  const down = castRay(new Vector3(1, 8, 1), new Vector3(0, -1, 0), Number.POSITIVE_INFINITY);
  expect(down?.distance).toBeCloseTo(7.5, 5);
});

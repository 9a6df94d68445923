/*
 * Runs bodies in a real solver and world, tick by tick, and reads the outcome from node positions,
 * speeds and a shared diary. The physics engine is loaded once, before the first case; each case
 * then gets its own world and an empty diary, and its world is ended afterwards. A block is a node
 * with a collider and a diary, and a crate is a block with a body. Sixty ticks make a second, so
 * 180 of them give a short fall time to end and the body time to fall asleep.
 */
import { Mesh, Object3D, PlaneGeometry, Vector3 } from 'three';
import { afterEach, beforeAll, beforeEach, expect, it } from 'vitest';
import { addScript, endLife, getScript, setActive } from '../script/life.ts';
import { clock } from '../time/Clock.ts';
import { Collider } from '../world/Collider.ts';
import { copyNode } from '../world/copy.ts';
import type { Triple } from '../world/extras.ts';
import { Script3D } from '../world/Script3D.ts';
import { endWorld, showWorld, World } from '../world/World.ts';
import { Body } from './Body.ts';
import { loadBodies } from './loadBodies.ts';

let world: World;
let diary: string[] = [];

/**
 * Plus is entering a trigger, minus leaving it, and an exclamation mark a solid hit; the name in
 * front is whoever heard it.
 */
class Diary extends Script3D {
  override onTriggerEnter(other: Object3D): void {
    diary.push(`${this.owner.name}+${other.name}`);
  }
  override onTriggerExit(other: Object3D): void {
    diary.push(`${this.owner.name}-${other.name}`);
  }
  override onCollisionEnter(other: Object3D): void {
    diary.push(`${this.owner.name}!${other.name}`);
  }
}

beforeAll(() => loadBodies());
beforeEach(() => {
  world = new World();
  showWorld(world);
  diary = [];
});
afterEach(() => endWorld(world));

function block(name: string, size: Triple, at: Triple, parent: Object3D = world): Object3D {
  const node = new Object3D();
  node.name = name;
  node.position.fromArray(at);
  parent.add(node);
  addScript(node, Diary);
  addScript(node, Collider, { size });
  return node;
}

/**
 * Its top is at y = 0, so a unit crate at rest has its middle at 0.5.
 */
const floor = () => block('floor', [20, 1, 20], [0, -0.5, 0]);

function mark(name: string, parent: Object3D): Object3D {
  const node = new Object3D();
  node.name = name;
  parent.add(node);
  return node;
}

function crate(name: string, at: Triple, fields: Partial<Body> = {}, parent: Object3D = world): Body {
  return addScript(block(name, [1, 1, 1], at, parent), Body, fields);
}

it('falls, tells what it hits, and comes to rest on it', () => {
  floor();
  const { owner } = crate('crate', [0, 3, 0]);
  clock.step(180);
  expect(owner.position.y).toBeCloseTo(0.5, 2);
  expect(diary.sort()).toEqual(['crate!floor', 'floor!crate']);
  const before = owner.position.clone();
  clock.step(60);
  // Not just close but equal: a sleeping body's node is no longer written to.
  expect(owner.position).toEqual(before);
});

it('knows how fast it came to what has stopped it', () => {
  floor();
  const crated = crate('crate', [0, 3, 0]);
  while (diary.length === 0) clock.step();
  // From 3 down to 0.5 is a fall of 2.5, and the root of 2 * 9.8 * 2.5 is 7; velocity has already
  // lost it to the floor.
  expect(crated.arrival.y).toBeCloseTo(-Math.sqrt(2 * 9.8 * 2.5), 0);
  expect(crated.velocity.y).toBeGreaterThan(-1);
});

it('takes the colliders below it along, and hears what they hit', () => {
  floor();
  // The body's own node has no collider; those of the top and legs below it count as its shapes.
  const table = addScript(mark('table', world), Body);
  addScript(table.owner, Diary);
  table.owner.position.y = 3;
  block('top', [3, 0.2, 3], [0, 1, 0], table.owner);
  for (const [x, z] of [
    [1, 1],
    [1, -1],
    [-1, 1],
    [-1, -1],
  ] as const)
    block('leg', [0.2, 1, 0.2], [x, 0.5, z], table.owner);
  clock.step(180);
  expect(table.owner.position.y).toBeCloseTo(0, 1);
  expect(new Set(diary)).toEqual(new Set(['table!floor', 'leg!floor', 'floor!leg']));
});

it.each([1, -1])('lies on ground that is a mesh, at a scale of %s', (scale) => {
  const ground = new Mesh(new PlaneGeometry(20, 20, 4, 4).rotateX(-Math.PI / 2).rotateZ(0.2));
  ground.scale.x = scale;
  world.add(ground);
  addScript(ground, Collider, { shape: 'mesh' });
  const { owner } = crate('crate', [5 * scale, 3, 0], { friction: 2 });
  clock.step(240);
  const { x, y } = owner.position;
  // The ground rises by tan(0.2) per unit of x, mirrored at scale -1; the crate's middle is 0.5
  // off the slope at a right angle, which is 0.5 / cos(0.2) straight up.
  expect(y).toBeCloseTo(x * scale * Math.tan(0.2) + 0.5 / Math.cos(0.2), 2);
  expect(x * scale).toBeGreaterThan(3);
});

it.each([1, 0.5])('flies as fast as a force of one tick makes it, at a time scale of %s', (scale) => {
  const crated = crate('crate', [0, 0, 0], { mass: 2 });
  clock.scale = scale;
  // 600 for 1/60 s is an impulse of 10, and with mass 2 a speed of 5; ten ticks, or twenty at half
  // scale, then cover 5 / 6.
  crated.applyForce(new Vector3(600, 0, 0));
  clock.step(10 / scale);
  // The clock is shared by the cases here, so its scale goes back before an expectation can fail.
  clock.scale = 1;
  expect(crated.velocity.x).toBeCloseTo(5, 2);
  expect(crated.owner.position.x).toBeCloseTo(5 / 6, 2);
});

it('turns when it is hit beside its middle', () => {
  const crated = crate('crate', [0, 0, 0]);
  // An arm of 0.5 times a push of 1 is a turning impulse of 0.5; a unit cube of mass 1 has an
  // inertia of 1/6, hence a spin of 3.
  crated.applyImpulse(new Vector3(0, 0, -1), new Vector3(0.5, 0, 0));
  clock.step();
  expect(crated.spin.y).toBeCloseTo(3, 1);
});

it('hangs still while it is kinematic, pushes others, and falls when it is let go', () => {
  floor();
  const ram = crate('ram', [0, 0.5, 0], { kinematic: true });
  const { owner } = crate('crate', [2, 0.5, 0]);
  for (let tick = 0; tick < 60; tick++) {
    ram.owner.position.x += 0.04;
    clock.step();
  }
  // The ram ends at 2.4, and two half widths put the crate's middle at about 3.4 or beyond.
  expect(owner.position.x).toBeGreaterThan(3.3);
  ram.owner.position.set(-5, 4, 0);
  clock.step(60);
  expect(ram.owner.position.y).toBe(4);
  ram.kinematic = false;
  clock.step(120);
  expect(ram.owner.position.y).toBeCloseTo(0.5, 2);
});

it('leaves bodies below it where they are when it flies off, and takes everything else along', () => {
  const below = crate('below', [1, 2, 3]);
  const above = crate('above', [0, 5, 0], { kinematic: true }, below.owner);
  above.kinematic = false;
  const mark = new Object3D();
  above.owner.add(mark);
  floor();
  below.owner.rotation.y = 1;
  const where = above.owner.getWorldPosition(new Vector3());
  // One tick of 600 gives the lower crate a speed of 10, so it is about one unit away after six
  // ticks, while the upper one, its child in the scene, must stay over its old place.
  below.applyForce(new Vector3(600, 0, 0));
  clock.step(6);
  const now = above.owner.getWorldPosition(new Vector3());
  expect([now.x - where.x, now.z - where.z].map((way) => Math.abs(way) < 1e-3)).toEqual([true, true]);
  expect(now.y).toBeLessThan(where.y);
  expect(mark.getWorldPosition(new Vector3()).distanceTo(now)).toBeLessThan(1e-6);
});

it('passes through all while its colliders are triggers, and hits when they are solid again', () => {
  floor();
  const thrown = crate('crate', [0, 3, 0]);
  const shape = getScript(thrown.owner, Collider)!;
  shape.trigger = true;
  // Half a second of falling takes it about 1.2 down, so it is still above the floor when it turns
  // solid.
  clock.step(30);
  shape.trigger = false;
  clock.step(120);
  expect(thrown.owner.position.y).toBeCloseTo(0.5, 2);
  shape.trigger = true;
  thrown.wake();
  clock.step(60);
  expect(thrown.owner.position.y).toBeLessThan(-1);
  expect(diary).toContain('crate+floor');
});

it('leaves a child in its place also when that was let go first', () => {
  const parent = crate('parent', [0, 10, 0], { kinematic: true });
  const child = crate('child', [5, 0, 0], {}, parent.owner);
  clock.step(3);
  parent.kinematic = false;
  parent.velocity.set(30, 0, 0);
  clock.step(6);
  expect(child.owner.getWorldPosition(new Vector3()).x).toBeCloseTo(5, 3);
  endLife(parent.owner);
  expect(child.destroyed).toBe(true);
  clock.step();
});

it('keeps its speed when it is hung elsewhere in flight, and loses it while it is switched off', () => {
  const { owner, velocity } = crate('crate', [0, 10, 0], { mass: 3 });
  velocity.x = 6;
  clock.step(10);
  const cart = mark('cart', world);
  cart.position.set(3, 4, 5);
  cart.rotation.y = 2;
  // attach keeps the place in the world, so 6 a second still makes 2 units after twenty ticks.
  cart.attach(owner);
  clock.step(10);
  expect(owner.getWorldPosition(new Vector3()).x).toBeCloseTo(2, 2);
  setActive(owner, false);
  clock.step();
  setActive(owner, true);
  clock.step();
  expect(velocity.x).toBe(0);
});

it('is put where its node is put, and leaves what it was in', () => {
  const { owner } = crate('crate', [0, 0, 0]);
  getScript(block('area', [3, 3, 3], [0, 0, 0]), Collider)!.trigger = true;
  clock.step();
  diary = [];
  owner.position.set(8, 9, 7);
  clock.step();
  expect(owner.position.distanceTo(new Vector3(8, 9, 7))).toBeLessThan(0.02);
  expect(diary.sort()).toEqual(['area-crate', 'crate-area']);
});

it('wakes when what it lies on is taken away or moves, and falls no deeper than the abyss', () => {
  const ground = floor();
  const { owner } = crate('crate', [0, 0.5, 0]);
  clock.step(180);
  for (let tick = 0; tick < 60; tick++) {
    ground.position.y += 0.02;
    clock.step();
  }
  expect(owner.position.y).toBeCloseTo(1.7, 2);
  clock.step(180);
  setActive(ground, false);
  clock.step(30);
  expect(owner.position.y).toBeLessThan(1);
  // Free fall for 15 seconds would go past -1000; below -200 the body is put to sleep, so its
  // height stops changing.
  clock.step(900);
  const deep = owner.position.y;
  clock.step(60);
  expect(owner.position.y).toBe(deep);
});

it('lies down in another shape when its collider is replaced', () => {
  floor();
  const { owner } = crate('villain', [0, 0.5, 0]);
  clock.step(10);
  Object.assign(getScript(owner, Collider)!, { shape: 'capsule', size: [0.72, 1.5, 0], at: [0, 0.9, 0] });
  owner.rotation.x = 1;
  clock.step(240);
  // Lying down, the capsule has its axis half of 0.72 above the floor.
  expect(owner.getWorldPosition(new Vector3()).y).toBeCloseTo(0.36, 1);
});

it('does not pass through thin ground, however small and fast it is', () => {
  block('ground', [20, 0.05, 20], [0, 0, 0]);
  // 60 a second is a whole unit per tick, twenty times the ground's thickness, so looking only at
  // where each tick ends could miss the ground.
  const { owner } = crate('crumb', [0, 10, 0], { velocity: new Vector3(0, -60, 0) });
  getScript(owner, Collider)!.size = [0.1, 0.1, 0.1];
  clock.step(120);
  expect(owner.position.y).toBeCloseTo(0.075, 2);
});

it('a heap comes to rest without a tremble', () => {
  floor();
  const heap = Array.from({ length: 12 }, (_, at) =>
    crate(`${at}`, [(at % 3) * 0.7, 1 + at, (at % 2) * 0.4]),
  );
  clock.step(600);
  const places = heap.map(({ owner }) => owner.position.clone());
  clock.step(120);
  expect(heap.map(({ owner }) => owner.position)).toEqual(places);
});

it('a place or speed that is no number stops neither it nor the others', () => {
  const [odd, sound] = [crate('odd', [0, 10, 0]), crate('sound', [3, 10, 0])];
  odd.applyForce(new Vector3(Number.NaN, 0, 0), new Vector3());
  clock.step();
  // NaN is unequal to itself, so the node counts as moved; its place is then taken as 0, 0, 0,
  // from where it falls below 0.
  odd.owner.position.y = Number.NaN;
  clock.step(10);
  expect(odd.owner.position.y).toBeLessThan(0);
  expect(sound.owner.position.y).toBeLessThan(10);
});

it('is copied with its speed, and ends with its node', () => {
  const first = crate('first', [0, 10, 0]);
  first.velocity.x = 3;
  clock.step(10);
  const copy = copyNode(first.owner);
  world.add(copy);
  endLife(first.owner);
  clock.step(10);
  // Ten ticks at 3 a second make 0.5 before the copy and another 0.5 after it.
  expect(copy.position.x).toBeCloseTo(1, 2);
});

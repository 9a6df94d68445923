/*
 * Drives walkers through small worlds of blocks and checks where they end up, against numbers
 * worked out from their walk, gravity and size. `start` makes a world with a floor and a runner
 * and keeps it in the shared `world`, to which `block` adds obstacles, so `start` has to come
 * first. Time goes on only by `clock.step`, after which positions and `grounded` are compared. The
 * clock is shared as well: whoever slows or pauses it sets it back.
 */
import { BufferGeometry, Float32BufferAttribute, Mesh, Object3D, Vector3 } from 'three';
import { afterEach, describe, expect, it } from 'vitest';
import { addScript, endLife, getScript, setActive } from '../script/life.ts';
import { clock, TICK } from '../time/Clock.ts';
import { Collider } from './Collider.ts';
import { Script3D } from './Script3D.ts';
import { turn } from './turns.ts';
import { Walker } from './Walker.ts';
import { endWorld, showWorld, World } from './World.ts';

let world = new World();
// Looks up `world` when a test is over, not now, so it ends the one that `start` put there last.
afterEach(() => endWorld(world));

/** A runner on a floor whose top lies at 0, reaching from z −2 to `long`. */
function start({ long = 1000, height = 0 } = {}) {
  world = new World();
  showWorld(world);
  block(new Vector3(3, 1, long + 2), new Vector3(0, -0.5, long / 2 - 1));
  const runner = new Object3D();
  runner.position.y = height;
  world.add(runner);
  const walker = addScript(runner, Walker);
  // Two ticks let a runner on the floor become grounded. One that begins in the air gets none, so
  // its whole fall belongs to the test.
  clock.step(height > 0 ? 0 : 2);
  return { runner, walker };
}

/**
 * `at` is the middle of the block. A negative pitch, in degrees, lifts the end with the larger z.
 */
function block(size: Vector3, at: Vector3, pitch = 0): Object3D {
  const node = new Object3D();
  node.position.copy(at);
  turn(node, pitch, 0, 0);
  world.add(node);
  addScript(node, Collider, { size: [size.x, size.y, size.z] });
  return node;
}

describe('a jump', () => {
  // Boost, speed of the leap, then what players and courses count on: height, seconds in the air, distance.
  it.each([
    ['over an edge', 0, 4.5, 0.88, 0.82, 1.4],
    ['over an edge, fast', 0.08, 8.1, 2.9, 1.7, 11.2],
    ['from a pad', 0, 9, 3.6, 2, 3.4],
    ['from a pad, fast', 0.08, 16.2, 11.8, 5, 32],
    ['of a flip', 0.04, 3.8, 0.6, 0.7, 2.8],
  ])('%s flies as far as courses are built for', (_, boost, speed, height, seconds, distance) => {
    const { runner, walker } = start();
    walker.walk.set(0, 0, 0.028 + boost);
    // Only the length of the vector counts, as the speed upwards: with 4.5 and 0.028 it is 4.5001.
    // The way forward comes from `walk` alone.
    walker.jump(new Vector3(0, speed, 0.028 + boost));
    let [ticks, highest] = [0, 0];
    // The jump has already cleared `grounded`, so the loop ends at the landing; the limit of 1000
    // ticks ends it for a walker that never lands.
    do {
      clock.step();
      ticks++;
      highest = Math.max(highest, runner.position.y);
    } while (!walker.grounded && ticks < 1000);
    // Ratios, so that one tolerance of 5 percent suits low and high jumps alike. A leap of 4.5
    // against a gravity of 11 lasts about 2 × 4.5 / 11 = 0.82 seconds, or 49 ticks of 0.028, which
    // makes 1.4 forward.
    expect(highest / height).toBeCloseTo(1, 1);
    expect((ticks * TICK) / 1000 / seconds).toBeCloseTo(1, 1);
    expect(runner.position.z / distance).toBeCloseTo(1, 1);
  });

  it('along a zero vector is none', () => {
    const { runner, walker } = start();
    walker.jump(new Vector3());
    clock.step();
    expect(runner.position.y).toBeCloseTo(0, 6);
    expect(walker.grounded).toBe(true);
  });
});

it('walks by its vector each tick until it gets another, and no further in slow motion', () => {
  const { runner, walker } = start();
  walker.walk.set(0.01, 0, 0.05);
  clock.step(20);
  expect([runner.position.x, runner.position.z].map((way) => +way.toFixed(4))).toEqual([0.2, 1]);
  // At half speed 20 ticks count as 10: 10 × 0.05 adds 0.5 to the 1 walked before. Paused, they
  // add nothing.
  clock.scale = 0.5;
  clock.step(20);
  clock.scale = 1;
  expect(runner.position.z).toBeCloseTo(1.5, 4);
  clock.pause();
  clock.step(20);
  clock.resume();
  expect(runner.position.z).toBeCloseTo(1.5, 4);
});

it('falls no faster than it may, hovers at 0, and climbs by the vertical part of its walk', () => {
  const { runner, walker } = start({ height: 20 });
  // Gravity adds 11 / 60 per tick, so 3.5 is reached after 20 ticks and 60 are more than enough.
  // From then on six ticks fall 6 × 3.5 / 60 = 0.35.
  clock.step(60);
  const before = runner.position.y;
  clock.step(6);
  expect(before - runner.position.y).toBeCloseTo(0.35, 3);
  walker.fallSpeed = 0;
  const hovering = runner.position.y;
  clock.step(10);
  expect(runner.position.y).toBe(hovering);
  walker.walk.set(0, 0.0125, 0);
  clock.step(40);
  expect(runner.position.y - hovering).toBeCloseTo(0.5, 4);
});

it('keeps its pace up and down a slide without leaving the ground', () => {
  const { runner, walker } = start({ long: 5 });
  // A roof of two slopes of 40 degrees.
  const [rise, run] = [Math.sin(0.698) * 4, Math.cos(0.698) * 4];
  // The block is 0.2 thick, and half of that, measured straight up at 40 degrees, is 0.1 / cos 40°
  // = 0.13. Lowered by this, its upper face begins at height 0 just where the floor ends, at z 5,
  // and leaves no step there.
  block(new Vector3(3, 0.2, 4), new Vector3(0, rise / 2 - 0.13, 5 + run / 2), -40);
  block(new Vector3(3, 0.2, 4), new Vector3(0, rise / 2 - 0.13, 5 + run * 1.5), 40);
  block(new Vector3(3, 1, 10), new Vector3(0, -0.5, 5 + run * 2 + 5));
  walker.walk.set(0, 0, 0.08);
  let [highest, flying] = [0, 0];
  for (let tick = 0; tick < 160; tick++) {
    clock.step();
    highest = Math.max(highest, runner.position.y);
    if (!walker.grounded) flying++;
  }
  expect(highest).toBeGreaterThan(rise - 0.2);
  // Downhill the ground drops 0.08 × tan 40° = 0.067 per tick, while a grounded walker reaches
  // down 0.08 × tan 50° = 0.095. Without that reach it would fly off at the top.
  expect(flying).toBe(0);
  expect(runner.position.z).toBeCloseTo(160 * 0.08, 0);
  expect(runner.position.y).toBeCloseTo(0, 3);
});

it.each([0.01, 0.05, 0.09])('gets over a seam of %s without a stop', (seam) => {
  const { runner, walker } = start({ long: 2 });
  block(new Vector3(3, 1, 10), new Vector3(0, seam - 0.5, 7));
  walker.walk.set(0, 0, 0.028);
  clock.step(150);
  // An unhindered walk makes 150 × 0.028 = 4.2, so rolling over the edge at z 2 may cost no more
  // than 0.7.
  expect(runner.position.z).toBeGreaterThan(3.5);
  expect(runner.position.y).toBeCloseTo(seam, 3);
});

it('is stopped by a wall, slides along it, and never passes through a thin one', () => {
  const { runner, walker } = start();
  block(new Vector3(0.05, 2, 100), new Vector3(1, 1, 0));
  // One tick goes further than the runner and the wall are thick together (0.3 + 0.05). From 0.8
  // it would land at 1.2, clear of the wall, if only the ends of its way were looked at.
  walker.walk.set(0.4, 0, 0.05);
  clock.step(30);
  expect(runner.position.x).toBeCloseTo(1 - 0.025 - 0.15, 3);
  expect(runner.position.z).toBeCloseTo(1.5, 3);
});

it('runs smoothly over the seams of a mesh', () => {
  // This floor ends at z −1.5, behind the runner, so that only the mesh can carry it.
  const { runner, walker } = start({ long: -1.5 });
  const ground = new Mesh(new BufferGeometry());
  // Long thin triangles that meet at every angle.
  const corners: number[] = [];
  for (let z = -2; z < 10; z += 0.4)
    corners.push(-1.5, 0, z, 1.5, 0, z + 0.4, 1.5, 0, z, -1.5, 0, z, -1.5, 0, z + 0.4, 1.5, 0, z + 0.4);
  ground.geometry.setAttribute('position', new Float32BufferAttribute(corners, 3));
  world.add(ground);
  addScript(ground, Collider, { shape: 'mesh' });
  walker.walk.set(0.002, 0, 0.0643);
  let bumps = 0;
  for (let tick = 0; tick < 100; tick++) {
    clock.step();
    bumps = Math.max(bumps, Math.abs(runner.position.y));
    expect(walker.grounded).toBe(true);
  }
  expect(bumps).toBeLessThan(1e-4);
  expect(runner.position.z).toBeCloseTo(6.43, 3);
});

describe('a box', () => {
  /** A car on a floor, two ramps and a path with two marks. */
  function drive() {
    const { runner, walker } = start({ long: 100 });
    // Otherwise two walkers, capsule and box, would move the same node.
    walker.destroy();
    const car = addScript(runner, Walker, {
      box: new Vector3(1.2, 1, 2.6),
      offset: new Vector3(0, 0.58, 0),
      walk: new Vector3(0, 0, 0.1),
    });
    return { runner, car };
  }

  it('drives by its vector, stands on its wheels, and is stopped by a wall', () => {
    const { runner, car } = drive();
    clock.step(60);
    expect(runner.position.z).toBeCloseTo(6, 3);
    // The box reaches from 0.58 − 0.5 = 0.08 above the node upwards, so its node rests 0.08 below
    // the floor's top.
    expect(runner.position.y).toBeCloseTo(-0.08, 3);
    expect(car.grounded).toBe(true);
    block(new Vector3(3, 2, 0.2), new Vector3(0, 1, 10));
    clock.step(60);
    // The wall's near face is at 9.9, and the box reaches 1.3 ahead of its node.
    expect(runner.position.z).toBeCloseTo(8.6, 2);
  });

  it('climbs a ramp, and tells the marks of its way when its front reaches them', () => {
    const { runner } = drive();
    block(new Vector3(3, 0.2, 6), new Vector3(0, 0.4, 6), -10);
    const met: string[] = [];
    class Road extends Script3D {
      override onTriggerEnter(mark: Object3D): void {
        met.push(mark.name);
        // The front is 1.3 ahead of the node and the mark's near face 0.1 before its middle: 1.4
        // in all.
        expect(mark.position.z - runner.position.z).toBeCloseTo(1.4, 0);
      }
    }
    addScript(runner, Road);
    for (const z of [3, 7]) {
      const mark = block(new Vector3(1, 3, 0.2), new Vector3(0, 1, z));
      mark.name = `mark${z}`;
      getScript(mark, Collider)!.trigger = true;
    }
    clock.step(80);
    expect(met).toEqual(['mark3', 'mark7']);
    expect(runner.position.y).toBeGreaterThan(0.4);
  });
});

it('is put where its node is put, and rests with it', () => {
  const { runner, walker } = start();
  runner.position.set(0, 5, 3);
  clock.step();
  // Being moved by hand ends the hold on the ground, so there is no reach down to the floor: just
  // one tick of free fall, 11 / 60 / 60.
  expect(runner.position.y).toBeCloseTo(5 - 11 / 3600, 6);
  setActive(runner, false);
  clock.step(30);
  setActive(runner, true);
  expect(runner.position.y).toBeCloseTo(5 - 11 / 3600, 6);
  walker.enabled = false;
  clock.step(30);
  expect(runner.position.y).toBeCloseTo(5 - 11 / 3600, 6);
  // Ends the node while its walker is disabled; the tick after it must simply not throw.
  endLife(runner);
  clock.step();
});

it('passes through other walkers', () => {
  const { runner, walker } = start();
  const other = new Object3D();
  other.position.z = 1;
  world.add(other);
  addScript(other, Walker);
  walker.walk.set(0, 0, 0.05);
  clock.step(40);
  expect([runner.position.z, other.position.z].map((z) => +z.toFixed(3))).toEqual([2, 1]);
});

describe('what happens as walkers run into something', () => {
  /** A runner that reaches a wall in its second tick, and what it does then. */
  function crash(act: (runner: Object3D) => void): Walker {
    const { runner, walker } = start();
    // The wall's face is at 0.25, so the runner, 0.15 thick to each side, is stopped at 0.1: the
    // first tick brings it to 0.06, the second would go to 0.12.
    block(new Vector3(3, 2, 1), new Vector3(0, 1, 0.75));
    class Crash extends Script3D {
      override onCollisionEnter(): void {
        act(runner);
      }
    }
    addScript(runner, Crash);
    walker.walk.set(0, 0, 0.06);
    return walker;
  }

  it('may end one of them, and the others go on', () => {
    crash(endLife);
    const other = new Object3D();
    other.position.set(1, 0, -1);
    world.add(other);
    addScript(other, Walker).walk.set(0, 0, 0.01);
    clock.step(10);
    expect(other.position.z).toBeCloseTo(-0.9, 5);
  });

  it('may bring a new one, which walks from the next tick on', () => {
    const other = new Object3D();
    other.position.set(1, 3, -1);
    const { owner } = crash(() => {
      // Further contacts call this again, and must not give the node a second walker.
      if (other.parent) return;
      world.add(other);
      addScript(other, Walker);
    });
    clock.step(10);
    expect(owner.position.z).toBeCloseTo(0.1, 3);
    expect(other.position.y).toBeLessThan(3);
  });
});

it('stands also while it is squeezed to nothing; others so small are not in its way', () => {
  const { runner, walker } = start();
  const wall = block(new Vector3(3, 2, 0.2), new Vector3(0, 1, 0.5));
  const ball = block(new Vector3(), new Vector3(0, 0.1, 0.8));
  // `block` has given it a box; a ball takes the place of that, so that both shapes are tried at
  // no size.
  getScript(ball, Collider)!.destroy();
  addScript(ball, Collider, { shape: 'ball', size: [1, 1, 1] });
  for (const node of [runner, wall, ball]) node.scale.setScalar(0);
  clock.step(30);
  // Only the runner grows back. At full size the wall would stop it before z 0.4, but it has to
  // get to 30 × 0.05 = 1.5.
  runner.scale.setScalar(1);
  walker.walk.set(0, 0, 0.05);
  clock.step(30);
  expect(runner.position.y).toBeCloseTo(0, 3);
  expect(runner.position.z).toBeCloseTo(1.5, 5);
});

/*
 * Counts the particles that are born, and checks where, by stepping the clock by hand and reading
 * the swarm's instance buffers. Each test has a fresh world, shown before a script is added and
 * ended afterwards. What is counted is filled slots, so particles whose life is over still count
 * until their slot is used again.
 */
import type { InstancedBufferAttribute, Mesh, ShaderMaterial } from 'three';
import { Object3D } from 'three';
import { afterEach, beforeEach, expect, it } from 'vitest';
import { addScript, setActive } from '../script/life.ts';
import { clock } from '../time/Clock.ts';
import type { ParticleExtras } from './extras.ts';
import { Particles } from './Particles.ts';
import type { Swarm } from './Swarm.ts';
import { endWorld, showWorld, World } from './World.ts';

const DUST: ParticleExtras = {
  rate: 10,
  life: [1, 1],
  speed: [1, 1],
  towards: [0, 1, 0],
  spread: 0,
  size: [1, 1],
  colors: ['#ffffff'],
  alpha: [1, 0],
  look: 'dot',
  stays: true,
};

let world: World;
let node: Object3D;
beforeEach(() => {
  world = new World();
  showWorld(world);
  node = new Object3D();
  world.add(node);
});
afterEach(() => endWorld(world));

/** Where, along z, each one was born. */
function births(): number[] {
  const { attributes } = (world.children.at(-1) as Mesh<Swarm, ShaderMaterial>).geometry;
  const lives = attributes.way as InstancedBufferAttribute;
  const born = attributes.birth as InstancedBufferAttribute;
  // Slots not yet filled hold zeros, so a life above 0 marks a birth. Rounding takes off the error
  // of 32-bit floats.
  return Array.from({ length: born.count }, (_, at) => at)
    .filter((at) => lives.getW(at) > 0)
    .map((at) => +born.getZ(at).toFixed(2));
}

it('gives off its number a second, where the node is at that moment, and none in a pause', () => {
  const dust = addScript(node, Particles, { settings: DUST });
  for (let tick = 0; tick < 33; tick++) {
    node.position.z += 0.1;
    clock.step();
  }
  // Each tick adds a sixth to what is due, so every sixth tick bears one: five in 33 ticks, 0.6
  // apart.
  expect(births()).toEqual([0.6, 1.2, 1.8, 2.4, 3]);
  clock.pause();
  clock.step(60);
  clock.resume();
  dust.pause();
  clock.step(60);
  dust.stop();
  clock.step(60);
  expect(births()).toHaveLength(5);
  dust.play();
  clock.step(13);
  expect(births()).toHaveLength(7);
});

it('plays a burst whenever its node is switched on, and again when it is asked to', () => {
  const burst = addScript(node, Particles, { settings: { ...DUST, rate: 0, burst: 4 } });
  clock.step(2);
  expect([births().length, burst.playing]).toEqual([4, false]);
  burst.play();
  clock.step();
  expect(births()).toHaveLength(8);
  setActive(node, false);
  expect(world.children).toEqual([node]);
  setActive(node, true);
  // Switching off threw the old swarm away with its 8, so only the new burst counts.
  clock.step();
  expect(births()).toHaveLength(4);
});

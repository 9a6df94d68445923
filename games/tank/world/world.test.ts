/*
 * Tries a house, a soldier and a flash in a live world, with time moved by clock.step instead of
 * by waiting. Each test gets a World of its own, ended afterwards, while the bodies are loaded
 * once before them all. Objects join the world before they get their scripts, and the tests then
 * read what has changed on them.
 */
import { BoxGeometry, BufferAttribute, Mesh, MeshBasicMaterial, Object3D } from 'three';
import { afterEach, beforeAll, beforeEach, describe, expect, it } from 'vitest';
import { Body } from '../../../engine/bodies/Body.ts';
import { loadBodies } from '../../../engine/bodies/loadBodies.ts';
import { childNamed } from '../../../engine/script/find.ts';
import { addScript, isActive, setActive } from '../../../engine/script/life.ts';
import { clock } from '../../../engine/time/Clock.ts';
import { Collider } from '../../../engine/world/Collider.ts';
import { endWorld, showWorld, World } from '../../../engine/world/World.ts';
import { Pop } from './effects/Pop.ts';
import { Tumble } from './Tumble.ts';
import { comeOff, Whole } from './Whole.ts';

let world: World;
beforeAll(() => loadBodies());
beforeEach(() => {
  world = new World();
  showWorld(world);
});
afterEach(() => endWorld(world));

/**
 * An undivided box has 24 corners, four for each of its six faces, and 36 indices. The colour
 * takes four bytes a corner, 96 in all, and being normalized, 255 reads as 1.
 */
function brick(name: string): Mesh {
  const geometry = new BoxGeometry();
  const white = new Uint8Array(geometry.attributes.position!.count * 4).fill(255);
  geometry.setAttribute('color', new BufferAttribute(white, 4, true));
  return Object.assign(new Mesh(geometry, new MeshBasicMaterial()), { name });
}

describe('a house of bricks', () => {
  function build() {
    const house = new Object3D();
    const [wall, roof] = [brick('wall'), brick('roof')];
    house.add(wall, roof);
    world.add(house);
    addScript(house, Whole);
    // Looked up anew at each call, so that a test sees the mesh that bears the name at that
    // moment.
    const drawn = () => childNamed(house, 'Base') as Mesh;
    return { house, wall, roof, drawn };
  }

  it('is drawn as one', () => {
    const { wall, roof, drawn } = build();
    expect([wall.visible, roof.visible]).toEqual([false, false]);
    expect(drawn().geometry.index!.count).toBe(2 * 36);
  });

  it('lets a brick that is blown out be drawn by itself', () => {
    const { wall, roof, drawn } = build();
    comeOff(wall);
    expect([wall.visible, roof.visible]).toEqual([true, false]);
    const left = new Set(Array.from(drawn().geometry.index!.array));
    // The other brick's corners, and the one to which the missing triangles have shrunk.
    expect(left.size).toBe(24 + 1);
  });
});

describe('a soldier who is thrown through the air', () => {
  function throwSoldier(height: number) {
    const [floor, soldier] = [new Object3D(), new Object3D()];
    // A box one unit high around -0.5 has its top at 0, so the soldier's height counts from the
    // ground.
    floor.position.y = -0.5;
    soldier.position.y = height;
    const signs = ['parachute', 'dizzy'].map((name) => Object.assign(new Object3D(), { name }));
    soldier.add(...signs);
    // Both start switched off, so a name in shown() means that something has switched it on since.
    for (const sign of signs) setActive(sign, false);
    world.add(floor, soldier);
    addScript(floor, Collider, { size: [40, 1, 40] });
    addScript(soldier, Collider, { size: [1, 1.8, 1] });
    const body = addScript(soldier, Body);
    addScript(soldier, Tumble);
    return { body, shown: () => signs.filter(isActive).map(({ name }) => name) };
  }

  it('hangs on a parachute when he comes from high up, and then sits there under stars', () => {
    const { body, shown } = throwSoldier(12);
    clock.step(60);
    expect(shown()).toEqual(['parachute']);
    expect(body.velocity.y).toBeGreaterThan(-3);
    clock.step(400);
    expect(shown()).toEqual(['dizzy']);
  });

  it('needs no parachute from low down', () => {
    const { shown } = throwSoldier(2.5);
    clock.step(20);
    expect(shown()).toEqual([]);
    clock.step(100);
    expect(shown()).toEqual(['dizzy']);
  });
});

it('a flash jumps up and is gone', () => {
  const flash = new Object3D();
  world.add(flash);
  addScript(flash, Pop, { lasts: 0.1 });
  clock.step(2);
  expect(flash.visible).toBe(true);
  // Pop's sizes are above 0.9 only between shares of about 0.21 and 0.75, so the two ticks must
  // end between 0.021 and 0.075 seconds.
  expect(flash.scale.x).toBeGreaterThan(0.9);
  clock.step(5);
  expect(flash.visible).toBe(false);
});

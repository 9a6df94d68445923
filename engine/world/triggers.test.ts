/*
 * Trigger volumes and a walker are put into a world, the clock is stepped by hand, and the reports
 * that come out are compared as text. Each volume carries a script that writes every entry and
 * exit into one shared diary, as the owner's name, + or −, and the other's name. Reading the diary
 * empties it, so an expectation covers just what came since the read before it, and the order of
 * steps and reads is part of each test.
 */
import { Object3D } from 'three';
import { afterEach, beforeEach, expect, it } from 'vitest';
import { addScript, endLife, getScript, setActive } from '../script/life.ts';
import { clock } from '../time/Clock.ts';
import { Collider } from './Collider.ts';
import { copyNode } from './copy.ts';
import { Script3D } from './Script3D.ts';
import { Walker } from './Walker.ts';
import { endWorld, showWorld, World } from './World.ts';

let world = new World();
let diary: string[] = [];
const read = () => diary.splice(0).join(' ');

class Diary extends Script3D {
  override onTriggerEnter(other: Object3D): void {
    diary.push(`${this.owner.name}+${other.name}`);
  }
  override onTriggerExit(other: Object3D): void {
    diary.push(`${this.owner.name}-${other.name}`);
  }
}

beforeEach(() => {
  world = new World();
  showWorld(world);
  diary = [];
});
afterEach(() => endWorld(world));

/**
 * The default parent is looked up at each call, so it is the world that was made for the running
 * test.
 */
function volume(name: string, z: number, parent: Object3D = world): Object3D {
  const node = new Object3D();
  node.name = name;
  node.position.z = z;
  parent.add(node);
  addScript(node, Diary);
  addScript(node, Collider, { trigger: true });
  return node;
}

function runner(): { node: Object3D; walker: Walker } {
  const node = new Object3D();
  node.name = 'runner';
  world.add(node);
  // No floor is put into these worlds; a walker that fell would sink away from the height of the
  // volumes.
  return { node, walker: addScript(node, Walker, { fallSpeed: 0 }) };
}

it('reports who comes and who leaves, exits first, whichever side was moved', () => {
  const { node, walker } = runner();
  const piece = new Object3D();
  world.add(piece);
  volume('a', 1, piece);
  volume('b', 2, piece);
  clock.step();
  expect(read()).toBe('');
  walker.walk.z = 0.05;
  clock.step(14);
  expect(read()).toBe('a+runner');
  clock.step(13);
  // The volumes adjoin: the runner touches both for a while.
  expect(read()).toBe('b+runner');
  walker.walk.z = 0;
  node.position.z = 1;
  clock.step();
  expect(read()).toBe('b-runner');
  // Moving the piece carries both volumes along: a comes to 0 and b to 1, where the runner stands.
  // It leaves one and meets the other in the same tick, which shows the order of the reports.
  piece.position.z = -1;
  clock.step();
  expect(read()).toBe('a-runner b+runner');
});

it.each<[string, (volume: Object3D) => void]>([
  ['switched off', (node) => setActive(node, false)],
  ['switched off with all of its piece', (node) => setActive(node.parent!, false)],
  ['pooled', (node) => node.parent!.removeFromParent()],
  ['destroyed', (node) => endLife(node)],
  ['made solid', (node) => Object.assign(getScript(node, Collider)!, { trigger: false })],
])('reports the exit inside the call when the volume is %s', (_, act) => {
  const { walker } = runner();
  const piece = new Object3D();
  world.add(piece);
  const node = volume('a', 0, piece);
  clock.step();
  expect(read()).toBe('a+runner');
  act(node);
  // The clock isn't stepped between the act and this read, so an exit that waited for the next
  // tick would fail here. The tick further down shows that it isn't told twice.
  expect(read()).toBe('a-runner');
  walker.enabled = false;
  clock.step();
  expect(read()).toBe('');
});

it('keeps a walker that stands still in its volumes, until its node is switched off', () => {
  const { node, walker } = runner();
  volume('a', 0);
  clock.step();
  walker.enabled = false;
  clock.step();
  expect(read()).toBe('a+runner');
  setActive(node, false);
  clock.step();
  expect(read()).toBe('a-runner');
  setActive(node, true);
  walker.enabled = true;
  clock.step();
  expect(read()).toBe('a+runner');
});

it('tells a trigger that goes about of all that it meets, once, though the first report switches it off', () => {
  const blast = volume('blast', 0);
  getScript(blast, Collider)!.moves = true;
  // Switched off before the first tick, so that the others are in place before the blast appears
  // among them.
  setActive(blast, false);
  volume('a', 0.5);
  volume('b', -0.5);
  const wall = new Object3D();
  wall.name = 'wall';
  world.add(wall);
  addScript(wall, Collider, { shape: 'ball' });
  clock.step();
  setActive(blast, true);
  clock.step();
  // The wall has no diary and a and b don't report each other. Sorting leaves the order among the
  // reports open.
  expect(read().split(' ').sort()).toEqual(['a+blast', 'b+blast', 'blast+a', 'blast+b', 'blast+wall']);
  setActive(blast, false);
  read();
  const covered: string[] = [];
  // Set on the instance, this hides the method of the class: the blast's entries go to `covered`,
  // while its exits still reach the diary.
  getScript(blast, Diary)!.onTriggerEnter = (other) => {
    covered.push(other.name);
    setActive(blast, false);
  };
  setActive(blast, true);
  clock.step(2);
  expect(covered.sort()).toEqual(['a', 'b', 'wall']);
  expect(read().split(' ').sort()).toEqual(
    ['a+blast', 'b+blast', 'a-blast', 'b-blast', 'blast-a', 'blast-b', 'blast-wall'].sort(),
  );
});

it('looks anew when a shape is replaced, and tells only what has changed', () => {
  runner();
  const area = getScript(volume('a', 1), Collider)!;
  clock.step();
  area.size = [1, 1, 2];
  clock.step();
  expect(read()).toBe('a+runner');
  Object.assign(area, { shape: 'ball', size: [3, 3, 3] });
  clock.step();
  expect(read()).toBe('');
  area.at = [0, 5, 0];
  clock.step();
  expect(read()).toBe('a-runner');
});

it('works on copies as on the first', () => {
  const { node } = runner();
  const copy = copyNode(volume('a', 5));
  copy.position.z = -5;
  world.add(copy);
  // The first volume stays at 5, ten away from the runner, so the report can only come from the
  // copy, which bears the same name.
  node.position.z = -5;
  clock.step();
  expect(read()).toBe('a+runner');
});

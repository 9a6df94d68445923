/*
 * Tests the Animator with a model of one moving node, whose height tells which clip plays and how
 * far it is: `run` climbs from 0 to 1, `jump` stays at 10, `fall` at 20. Each test gets its own
 * world, while the clock is shared and stepped by hand, 60 ticks to a second. Times advance with
 * the ticks, and the hand only moves once a pose is worked out.
 */
import { AnimationClip, Object3D, VectorKeyframeTrack } from 'three';
import { afterEach, beforeEach, expect, it } from 'vitest';
import { addScript, setActive } from '../script/life.ts';
import { clock } from '../time/Clock.ts';
import { Animator } from './Animator.ts';
import { endWorld, showWorld, World } from './World.ts';

let world: World;
let model: Object3D;
let hand: Object3D;
let animator: Animator;
let ended: string[];

/** A clip that takes the hand from one height to another in a second. */
const clip = (name: string, from: number, to: number) =>
  new AnimationClip(name, 1, [new VectorKeyframeTrack('arm:hand.position', [0, 1], [0, from, 0, 0, to, 0])]);

beforeEach(() => {
  world = new World();
  showWorld(world);
  model = new Object3D();
  hand = new Object3D();
  hand.name = 'arm:hand';
  model.add(hand);
  world.add(model);
  animator = addScript(model, Animator);
  const clips = [clip('run', 0, 1), clip('jump', 10, 10), clip('fall', 20, 20)];
  // `leap` shares the clip of `jump` but runs it in half a second; `fall` is not listed, so it
  // loops at speed 1.
  animator.furnish(
    { first: 'run', states: { jump: { loop: false }, leap: { clip: 'jump', speed: 2 } } },
    clips,
  );
  ended = [];
  for (const state of ['run', 'jump', 'leap']) animator.onEnd(state, () => ended.push(state));
});
afterEach(() => endWorld(world));

/** How high the hand is after so many ticks. */
function after(ticks: number): number {
  clock.step(ticks);
  animator.pose();
  return +hand.position.y.toFixed(2);
}

it('goes round in a loop, at the speed it is given, and stands still in a pause', () => {
  expect(after(30)).toBeCloseTo(0.5, 1);
  // 1.5 seconds in all, less one full round.
  expect(after(60)).toBeCloseTo(0.5, 1);
  animator.setSpeed('run', 0.5);
  expect(after(30)).toBeCloseTo(0.75, 1);
  clock.pause();
  expect(after(10)).toBeCloseTo(0.75, 1);
  clock.resume();
  animator.speed = 0;
  expect(after(10)).toBeCloseTo(0.75, 1);
  expect(ended).toEqual([]);
});

it('tells the end of a state that plays once, but not when another one interrupts it', () => {
  animator.play('jump');
  clock.step(30);
  animator.play('fall');
  clock.step(60);
  expect(ended).toEqual([]);
  animator.play('jump');
  clock.step(59);
  expect(ended).toEqual([]);
  expect(after(30)).toBe(10);
  expect([ended, animator.state]).toEqual([['jump'], 'jump']);
  // Ended, it begins again; while it runs, it just goes on.
  animator.play('jump');
  clock.step(30);
  animator.play('jump');
  // 30 + 31 ticks pass the end only if the second `play` left the state running.
  clock.step(31);
  expect(ended).toEqual(['jump', 'jump']);
  animator.setLoop('leap', false);
  animator.play('leap');
  clock.step(31);
  expect(ended).toEqual(['jump', 'jump', 'leap']);
});

it('begins again while it runs when it is told to restart, and says how far it has come', () => {
  clock.step(30);
  animator.play('run');
  expect(animator.progress).toBeCloseTo(0.5, 1);
  animator.restart('run');
  expect(animator.progress).toBe(0);
  animator.restart('dance');
  expect(animator.state).toBe('run');
});

it('moves a camera also while nothing of its rig is seen', () => {
  clock.step(30);
  // Were eyes needed, this pose would clear `inView` and the next would leave the hand at 0.5.
  animator.poseInView();
  clock.step(15);
  animator.poseInView();
  expect(hand.position.y).toBeCloseTo(0.75, 1);
});

it('may go on to the next state at the end of one', () => {
  // Replaces the listener from the setup; after about 60 ticks `fall` begins and has time to fade
  // in fully.
  animator.onEnd('jump', () => animator.play('fall'));
  animator.play('jump');
  expect(after(90)).toBe(20);
  expect(animator.state).toBe('fall');
});

it('passes from one state into the next without a jerk, whatever comes between', () => {
  animator.blend = 0.2;
  animator.play('jump');
  // Half of 12 ticks of blending: 0.5 * 0.1 from `run` and 0.5 * 10 from `jump` make 5.05.
  const halfway = after(6);
  expect(halfway).toBeGreaterThan(4);
  expect(halfway).toBeLessThan(6);
  animator.play('fall');
  let last = after(1);
  expect(Math.abs(last - halfway)).toBeLessThan(2);
  // `jump` is still fading out, so its layer keeps its weight rather than starting at 0.
  animator.play('jump');
  for (let tick = 0; tick < 15; tick++) {
    const next = after(1);
    expect(Math.abs(next - last)).toBeLessThan(2);
    last = next;
  }
  expect(last).toBe(10);
  animator.play('fall', 0);
  expect(after(1)).toBe(20);
});

it('ignores states that it has not, and rests while its model is switched off', () => {
  animator.play('dance');
  expect(animator.state).toBe('run');
  setActive(model, false);
  // The layer begins at once, but its time stands still until the model is switched on.
  animator.play('jump');
  clock.step(100);
  expect(ended).toEqual([]);
  setActive(model, true);
  clock.step(61);
  expect(ended).toEqual(['jump']);
});

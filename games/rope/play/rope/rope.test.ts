import { Vector3 } from 'three';
import { describe, expect, it } from 'vitest';
import { RopeLine } from './RopeLine.ts';
import { RopeRender } from './RopeRender.ts';
import { VerletIK } from './VerletIK.ts';

const POINTS = 200;
const HAND = new Vector3(-0.5, 1.2, 0.4);
const TICK = 1 / 60;

/** A chain that lies packed in the hand. */
const packed = () =>
  Array.from({ length: POINTS }, (_, at) => HAND.clone().add(new Vector3(0, 0, at * 0.001)));
const makeChain = () =>
  new VerletIK(
    packed(),
    Array.from({ length: POINTS - 1 }, () => 0.01),
  );

/** The longest step between two points, measured in mean ones. */
function evenness(points: readonly Vector3[]): number {
  const steps = points.slice(1).map((point, at) => point.distanceTo(points[at]!));
  return Math.max(...steps) / (steps.reduce((sum, step) => sum + step, 0) / steps.length);
}

describe('a rope', () => {
  it('reaches from the hand to the hook in every picture of a cast, a bite and the way back', () => {
    const chain = makeChain();
    const line = new RopeLine(POINTS);
    const hook = HAND.clone();
    line.cast();
    for (let tick = 0; tick < 60; tick++) {
      if (tick === 15) line.tighten();
      if (tick === 40) line.wind();
      hook.z += tick < 15 ? 0.8 : 0;
      chain.Update(hook, TICK);
      line.age(TICK);
      line.follow(chain.pos, HAND, hook);
      expect(line.points[0]!.distanceTo(HAND)).toBeLessThan(0.001);
      expect(line.points.at(-1)!.distanceTo(hook)).toBeLessThan(0.001);
      expect(evenness(line.points)).toBeLessThan(3);
    }
  });

  it('comes out in loops, and snaps straight when the hook bites', () => {
    const chain = makeChain();
    const line = new RopeLine(POINTS);
    const hook = new Vector3(0, 1, 8);
    const slack = () => {
      for (let tick = 0; tick < 12; tick++) {
        chain.Update(hook, TICK);
        line.age(TICK);
      }
      line.follow(chain.pos, HAND, hook);
      return line.length / HAND.distanceTo(hook);
    };
    line.cast();
    expect(slack()).toBeGreaterThan(1.15);
    line.tighten();
    expect(slack()).toBeLessThan(1.05);
  });

  it('leaves the hand and arrives at the hook the way it is told', () => {
    const chain = makeChain();
    chain.Update(new Vector3(0, 1, 2), TICK);
    chain.rootDir.set(0, 3, 0);
    chain.goalDir.set(-2, 0, 0);
    const step = (at: number) =>
      chain.pos
        .at(at + 1)!
        .clone()
        .sub(chain.pos.at(at)!);
    const before = [step(0), step(-2)].map((way) => way.length());
    chain.SolveAngleConstraints();
    expect(step(0).distanceTo(new Vector3(0, before[0], 0))).toBeCloseTo(0);
    expect(chain.pos.at(-1)!.clone().sub(chain.pos.at(-2)!).x).toBeCloseTo(-before[1]!);
  });

  it('keeps its chain together through frames of any length', () => {
    const chain = makeChain();
    chain.acZ = 2;
    for (const seconds of [TICK, undefined, 0.1, 0.1, TICK, 0.1])
      chain.Update(new Vector3(0, 1, 15), seconds);
    for (const point of chain.pos) expect(point.length()).toBeLessThan(30);
    expect(chain.pos[0]!.toArray()).toEqual(HAND.toArray());
  });
});

it('draws a tube of eight sides with a ring more in the middle of each segment', () => {
  const tube = new RopeRender();
  tube.Update();
  const points = [0, 1, 2].map((y) => new Vector3(0, y, 0));
  tube.createMesh(points, 8, 0.01);
  const at = tube.mesh!.getAttribute('position');
  expect([at.count, tube.mesh!.getIndex()!.count]).toEqual([5 * 8, 4 * 8 * 6]);
  // Its sides look outwards: from the first corner of the second ring, which lies to the right of the middle.
  const [a, b, c] = [0, 1, 2].map((nth) =>
    new Vector3().fromBufferAttribute(at, tube.mesh!.getIndex()!.getX(nth)),
  );
  expect(b!.sub(a!).cross(c!.sub(a!)).x).toBeGreaterThan(0);
  points[2]!.set(3, 2, 0);
  tube.Update();
  const ring = Array.from({ length: 8 }, (_, side) => new Vector3().fromBufferAttribute(at, 32 + side));
  for (const corner of ring) expect(corner.distanceTo(points[2]!)).toBeCloseTo(0.01);
});

/*
 * Runs the engine's clock at several screen rates and checks where nodes are drawn between ticks.
 * A script carries a rig with the camera, and a guest stands beside it. World, clock and the list
 * of pictures are shared by all tests, so the rig's way goes on from one to the next.
 */
import { Object3D, PerspectiveCamera, Vector3 } from 'three';
import { beforeAll, expect, it } from 'vitest';
import { addScript } from '../script/life.ts';
import { startEngine } from '../stage/start.ts';
import { clock } from '../time/Clock.ts';
import { Script3D } from './Script3D.ts';
import { moveSmoothly } from './smooth.ts';
import { showWorld, World } from './World.ts';

/** Goes on by so much each tick. */
const STEP = 0.1;

class Ride extends Script3D {
  override onUpdate(): void {
    this.owner.position.z += STEP;
  }
}

const world = new World();
const [rig, guest] = [new Object3D(), new Object3D()];
const camera = new PerspectiveCamera();
/**
 * Reads the matrix and not `position`: only the matrix is put between two ticks.
 */
const drawnAt = (node: Object3D) => new Vector3().setFromMatrixPosition(node.matrixWorld).z;
/** Where the camera was in each picture. */
const pictures: number[] = [];

beforeAll(async () => {
  await startEngine({ width: 750, height: 1334 });
  clock.onDraw(() => pictures.push(drawnAt(camera)));
  world.camera = camera;
  world.add(rig.add(camera), guest);
  addScript(rig, Ride);
  moveSmoothly(guest);
  showWorld(world);
});

/** Shows a second on a screen of that rate, once the clock knows it. */
function show(rate: number): number[] {
  // The first second lets the clock find the screen's rate; its pictures are thrown away.
  for (let frame = 0; frame < rate; frame++) clock.advance(1000 / rate);
  pictures.length = 0;
  for (let frame = 0; frame < rate; frame++) clock.advance(1000 / rate);
  // Distances between neighbouring pictures: n pictures give n - 1 of them.
  return pictures.slice(1).map((z, at) => z - pictures[at]!);
}

it.each([
  [60, 60],
  [75, 75],
  [90, 90],
  [120, 60],
  [144, 144],
])('a camera that is carried along goes as far in each picture at %i Hz', (rate, count) => {
  const steps = show(rate);
  // A precision of -0.7 allows about 2.5 pictures more or less.
  expect(steps.length + 1).toBeCloseTo(count, -0.7);
  // 60 ticks of 0.1 make 6 a second: at 144 pictures each goes on by 0.0417, at 60 by 0.1.
  for (const step of steps) expect(step).toBeCloseTo((STEP * 60) / count, 5);
});

it('shows nobody between two places when he was put elsewhere, and moves him only in the picture', () => {
  show(90);
  const places = new Set<number>();
  clock.onDraw(() => places.add(drawnAt(guest)));
  // A leap of 7 after standing still is beyond both `NEAR` and `SUDDEN`, so no picture may show
  // the guest between 0 and 7.
  guest.position.z = 7;
  const before = rig.position.z;
  const { frame } = clock;
  for (let picture = 0; picture < 9; picture++) {
    clock.advance(1000 / 90);
    // The game's own place goes on by whole ticks, whatever the pictures show.
    expect(rig.position.z).toBeCloseTo(before + (clock.frame - frame) * STEP);
    expect(rig.getWorldPosition(new Vector3()).z).toBeCloseTo(rig.position.z);
  }
  expect([...places]).toEqual([7]);
});

it('keeps the last picture when everybody has stopped', () => {
  show(144);
  clock.pause();
  // With nobody under way, about 60 of the 144 frames are drawn anew.
  expect(show(144).length + 1).toBeCloseTo(60, -0.7);
  clock.resume();
});

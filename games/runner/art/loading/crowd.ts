import { Matrix4, type Object3D, type SkinnedMesh } from 'three';
import { SCALE } from '../../../../tools/art/figure/figure.ts';
import { type Pose, pose, strike } from '../../../../tools/art/figure/moves/pose.ts';
import { type BoneName, makeBones } from '../../../../tools/art/figure/rig.ts';
import type { Shape } from '../../../../tools/art/shape/Shape.ts';
import { addPart, surfaceOf } from '../../../../tools/art/shape/surface.ts';
import { LOOKS } from '../runners/looks.ts';
import { makeRunner } from '../runners/model.ts';
import { MOVES } from '../runners/moves/moves.ts';

/** A runner on the start line. Lengths are world units; `turned` is degrees to his left. */
export interface Guest {
  name: string;
  pose: Pose;
  x: number;
  /** How far he stands behind the player. */
  back: number;
  turned?: number;
  /** How high he jumps. */
  up?: number;
  /** His pose knows the ground: both feet may be in the air. */
  runs?: true;
}

const waving = pose({
  hips: [0, 0, 4],
  chest: [-4, 6, -4],
  head: [-2, -4, 6],
  armL: [150, 35, 0],
  elbowL: 30,
  armR: [-10, 40, 70],
  elbowR: 80,
  legL: [0, 4, 0],
  legR: [4, 9, 0],
  kneeR: 8,
  mouth: [1.2, 1.5],
});
/** Moments of the dance, which has sixteen beats. */
const dancing = (beat: number) => MOVES.dance.at(beat / 16);

/** The player, and the five who race against him. */
export const CROWD: Guest[] = [
  { name: 'Sunny', pose: waving, x: 0, back: 0 },
  { name: 'Dino', pose: dancing(4), x: -0.46, back: 0.75, turned: 12 },
  { name: 'Panda', pose: dancing(5), x: 0.47, back: 0.75, turned: -12 },
  { name: 'Chef', pose: dancing(10.2), x: -0.25, back: 1.75, turned: 6 },
  { name: 'Bunny', pose: dancing(12.1), x: 0.24, back: 1.75, turned: -6, up: 0.06 },
  { name: 'King', pose: dancing(14.2), x: 0.74, back: 2.9, turned: -10 },
];

export function addGuest(picture: Shape, guest: Guest, line: number): void {
  const runner = runnerNamed(guest.name);
  bend(runner, guest.pose);
  runner.updateMatrixWorld(true);
  const surface = surfaceOf(runner.getObjectByName('body') as SkinnedMesh);
  const sole = guest.runs
    ? 0
    : surface.positions.reduce((low, value, at) => (at % 3 === 1 ? Math.min(low, value) : low), 1);
  const place = new Matrix4()
    .makeRotationY(((guest.turned ?? 0) * Math.PI) / 180)
    .setPosition(guest.x, (guest.up ?? 0) - sole, line - guest.back);
  addPart(picture, surface, place);
}

const models = new Map<string, Object3D>();

/** One model stands for all the moments in which somebody is drawn. */
function runnerNamed(name: string): Object3D {
  const known = models.get(name);
  if (known) return known;
  const look = LOOKS.find((look) => look.name === name);
  if (!look) throw new Error(`Nobody is called "${name}"`);
  const runner = makeRunner(name, look, {});
  models.set(name, runner);
  return runner;
}

function bend(runner: Object3D, pose: Pose): void {
  const bones = makeBones();
  strike(bones, pose);
  for (const [name, bent] of Object.entries(bones) as [BoneName, Object3D][]) {
    const bone = runner.getObjectByName(name);
    if (!bone) continue;
    bone.quaternion.copy(bent.quaternion);
    if (name === 'hips') bone.position.copy(bent.position).multiplyScalar(SCALE);
    if (name === 'mouth') bone.scale.copy(bent.scale);
  }
}

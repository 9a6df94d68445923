import { type Bone, MathUtils } from 'three';
import type { BoneName } from '../rig.ts';
import type { Move } from './Move.ts';

/** Beats a second, and degrees of one: on the ground wings only stir. */
const [CALM, BUSY] = [
  { beats: 1.2, angle: 8 },
  { beats: 7, angle: 34 },
];

/** Wings beat by themselves, whatever else a runner does; in moves that go round they end as they began. */
export function beatWings(bones: Record<BoneName, Bone>, { wind, lasts }: Move, seconds: number): void {
  const { beats, angle } = wind ? BUSY : CALM;
  const whole = Math.max(1, Math.round(beats * lasts));
  const turn = MathUtils.degToRad(angle) * Math.sin((seconds / lasts) * whole * 2 * Math.PI);
  bones.wingL.rotation.set(0, turn, turn / 2);
  bones.wingR.rotation.set(0, -turn, -turn / 2);
}

import type { Object3D } from 'three';
import { getScript } from '../../../engine/script/life.ts';
import { Animator } from '../../../engine/world/Animator.ts';
import { Particles } from '../../../engine/world/Particles.ts';

/** Plays a state from its beginning; nothing happens without an animator. */
export function playAnimations(node: Object3D | undefined, state: string): void {
  const animator = node && getScript(node, Animator);
  if (!animator) return;
  animator.speed = 1;
  animator.restart(state);
}

/** Lets the state that plays pass into another one, within so many seconds. */
export function playCrossFadeAni(node: Object3D | undefined, state: string, seconds = 1): void {
  if (node) getScript(node, Animator)?.play(state, seconds);
}

/** Plays a state from one of its moments on, in seconds from its beginning. */
export function playIntervalAni(node: Object3D, state: string, from: number): void {
  playAnimations(node, state);
  getScript(node, Animator)?.advance(from);
}

/** Shows one moment of a state, and holds it. */
export function playAniByFrames1(node: Object3D, state: string, at: number): void {
  playIntervalAni(node, state, at);
  const animator = getScript(node, Animator);
  if (animator) animator.speed = 0;
}

/** Starts or stops the particles of a node. */
export function playParticle(node: Object3D | undefined, isOn: boolean): void {
  const particles = node && getScript(node, Particles);
  if (isOn) particles?.play();
  else particles?.stop();
}

import { type Object3D, Vector3 } from 'three';
import { clock } from '../../../../engine/time/Clock.ts';
import { tweens } from '../../../../engine/time/Tweens.ts';
import { AudioProxy } from '../../sound/AudioProxy.ts';
import { MathUtils } from '../../tool/MathUtils.ts';
import { CameraManager } from '../camera/CameraManager.ts';
import { puff } from '../effect/burst.ts';
import { EffectManager } from '../effect/EffectManager.ts';
import { VILLAIN, WAVE } from '../rules.ts';

const CRIES = ['EnemyDie', 'EnemyDieTwo'] as const;
/** How far above the ground somebody hangs on a hook, and how fast he gets there. */
const DANGLES = 0.28;
const DANGLES_MS = 170;

/** Whoever hangs on a hook is jerked off his feet. `model` is what is seen of him, without his body. */
export function dangle(model: Object3D | undefined, on: boolean): void {
  if (!model) return;
  tweens.stop(model.position);
  tweens.to(model.position, { y: on ? DANGLES : 0 }, DANGLES_MS, { ease: on ? 'backOut' : 'quadOut' });
}

/** He comes down on the road so fast. From a certain speed on dust flies up, and the player feels it. */
export function thump(person: Object3D, speed: number): void {
  if (speed < VILLAIN.thumps) return;
  puff(person.getWorldPosition(new Vector3()), person.parent ?? person);
  CameraManager.instance?.feelFall();
}

/** Out of the sky: how high and how wide he is when he lands. */
const LANDS = { high: 0.55, wide: 1.3 };

export function touchDown(person: Object3D, model: Object3D | undefined): void {
  AudioProxy.instance.playSound('Thud');
  puff(person.getWorldPosition(new Vector3()), person.parent ?? person);
  if (!model) return;
  const { x, y, z } = model.scale;
  const { high, wide } = LANDS;
  model.scale.set(x * wide, y * high, z * wide);
  tweens.to(model.scale, { x, y, z }, WAVE.springs * 1000, { ease: 'backOut' });
}

/** A leap for joy: how high, and milliseconds up and down. */
const LEAP = { high: 0.3, ms: 150 };

export function leap(model: Object3D | undefined, times: number): void {
  if (!model || times === 0) return;
  const { high, ms } = LEAP;
  const land = () => leap(model, times - 1);
  const fall = () => tweens.to(model.position, { y: 0 }, ms, { ease: 'quadIn', done: land });
  tweens.to(model.position, { y: high }, ms, { ease: 'quadOut', done: fall });
}

/** Under a weight: how high and how wide he is, and how soon. */
const PANCAKE = { high: 0.22, wide: 1.45, ms: 70 };
/** Then he quivers: how much higher he is, milliseconds up and down, and how often. */
const QUIVERS = { high: 1.7, ms: 90, times: 5 };

export function squash(model: Object3D | undefined): void {
  if (!model) return;
  const { high, wide, ms } = PANCAKE;
  const { x, y, z } = model.scale;
  const flat = { x: x * wide, y: y * high, z: z * wide };
  tweens.to(model.scale, flat, ms, { done: () => quiver(model, flat.y, QUIVERS.times) });
}

function quiver(model: Object3D, flat: number, times: number): void {
  if (times === 0) return;
  const { high, ms } = QUIVERS;
  const sink = () =>
    tweens.to(model.scale, { y: flat }, ms, { ease: 'quadIn', done: () => quiver(model, flat, times - 1) });
  tweens.to(model.scale, { y: flat * high }, ms, { ease: 'quadOut', done: sink });
}

/** When each has cried last, in ticks. */
const cried = new WeakMap<Object3D, number>();

/** He cries out and sees stars: once, though a throw that is handed on to others reaches him twice. */
export function cry(person: Object3D): void {
  if (cried.get(person) === clock.frame) return;
  cried.set(person, clock.frame);
  AudioProxy.instance.playSound(CRIES[MathUtils.randomRangeInt(0, CRIES.length)]!, 1);
  // Whoever is head over heels by now sees them at his chest, too, and not above his feet.
  EffectManager.PlayEffect('bz', person.localToWorld(new Vector3(0, 1, 0)), person);
}

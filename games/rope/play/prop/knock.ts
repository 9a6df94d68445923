import type { Vector3 } from 'three';
import { AudioProxy } from '../../sound/AudioProxy.ts';
import type { ESounds } from '../../sound/names.ts';

/** Whatever is slower than this (units per second) touches without a sound. */
const AUDIBLE = 2.5;
/** Heaps fall with many contacts at once; the ear takes one in this time (milliseconds). */
const APART_MS = 90;
let last = Number.NEGATIVE_INFINITY;

/** Something runs into something. */
export function knock(speed: Vector3 | null | undefined, sound: ESounds): void {
  const now = performance.now();
  if (!speed || speed.length() < AUDIBLE || now - last < APART_MS) return;
  last = now;
  AudioProxy.instance.playSound(sound);
}

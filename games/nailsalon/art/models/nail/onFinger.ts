import type { Finger } from '../hand/fingers.ts';

/** How far the nail's root lies behind the tip of its finger, in nail widths. */
const ROOT = 1.36;

/** A finger's nail in centimetres: its width, where its root is along the bones, how high it lies, and where skin ends. */
export function nailOn(finger: Finger): { width: number; root: number; height: number; skin: number } {
  const width = 0.95 * finger.width * (finger.name === 'thumb' ? 1.14 : 1);
  const root = finger.length - ROOT * width;
  const height = finger.radius(finger.bones.length - 0.62, 2) + 0.035;
  return { width, root, height, skin: finger.length - 0.3 - root };
}

import type { Object3D } from 'three';

/** Where the five nails of the hand lie, from the thumb on. Their axes are the nails', their unit a nail's width. */
export const beds: (Object3D | undefined)[] = [];

/** Nails that others have put on each finger, so that the finger's own isn't seen. */
const covers: Set<object>[] = [];
const own: ((covered: boolean) => void)[] = [];

export function cover(finger: number, by: object, on: boolean): void {
  covers[finger] ??= new Set();
  if (on) covers[finger].add(by);
  else covers[finger].delete(by);
  own[finger]?.(isCovered(finger));
}

const isCovered = (finger: number) => (covers[finger]?.size ?? 0) > 0;

/** Tells a finger's own nail now, and whenever it changes, whether another one lies on it. */
export function whenCovered(finger: number, tell: (covered: boolean) => void): void {
  own[finger] = tell;
  tell(isCovered(finger));
}

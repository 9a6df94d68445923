import type { Object3D } from 'three';
import type { Spot } from '../plan/Spot.ts';
import { makeBar } from './bar.ts';
import { facing, group, row, spot } from './places.ts';

/** Where a helper serves a queue, and how he and the queue are turned. */
export interface Counter {
  waiter: Spot;
  line: Spot[];
}

/** `bar` is how high over the first of the queue one sees how far he has been served. */
export const makeCounter = (
  nth: number,
  { waiter, line }: Counter,
  { turned, bar }: { turned: number; bar: number },
): Object3D =>
  group(
    `group${nth + 1}`,
    facing(spot('waiterPos', waiter), turned),
    row('lineRoot', 'p', line, 180),
    makeBar('serve', [line[0]![0], bar, line[0]![1]]),
  );

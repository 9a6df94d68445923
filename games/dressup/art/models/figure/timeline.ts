/*
 * Turns keyed poses into motion and lays small movements over it. `through` fits a curve to each
 * number of each part when it is called, and the function it returns only samples those curves.
 * `moved` then adds offsets to a sampled pose, and `scaled` can size such offsets by a wave first.
 * All of them answer new poses and leave those passed in unchanged.
 */
import { spline } from '../numbers.ts';
import { type Pose, REST, type Stance } from './skeleton.ts';

const PARTS = Object.keys(REST) as (keyof Stance)[];
const listed = (value: number | number[]) => (typeof value === 'number' ? [value] : value);

/** Leads softly through poses at given seconds, and answers the pose of any moment. */
export function through(...keys: [seconds: number, pose: Pose][]): (seconds: number) => Stance {
  const ways = PARTS.map((part) => {
    // A part that a key leaves out goes back to REST, not to the key before: an arm returns to 6
    // degrees outward.
    const values = keys.map(([seconds, pose]) => ({ seconds, at: listed(pose[part] ?? REST[part]) }));
    const width = Math.max(...values.map(({ at }) => at.length));
    return Array.from({ length: width }, (_, nth) =>
      values.map(({ seconds, at }): [number, number] => [seconds, at[nth] ?? 0]),
    );
  });
  return (seconds) =>
    Object.fromEntries(
      PARTS.map((part, at) => {
        const values = ways[at]!.map((way) => spline(way, seconds));
        return [part, typeof REST[part] === 'number' ? values[0]! : values];
      }),
    ) as unknown as Stance;
}

/** Adds small turns to a pose. */
export function moved(pose: Stance, more: Pose): Stance {
  const parts = Object.entries(more).map(([name, value]) => {
    const [own, added] = [listed(pose[name as keyof Stance]), listed(value)];
    // Missing numbers count as 0, so an arm at [0, 6, 0] with [0, 0.8] added gives [0, 6.8, 0].
    const sum = Array.from(
      { length: Math.max(own.length, added.length) },
      (_, at) => (own[at] ?? 0) + (added[at] ?? 0),
    );
    return [name, typeof value === 'number' ? sum[0]! : sum];
  });
  return { ...pose, ...Object.fromEntries(parts) };
}

/** Small turns, so much larger. */
export const scaled = (turns: Pose, by: number): Pose =>
  Object.fromEntries(
    Object.entries(turns).map(([part, value]) => [
      part,
      typeof value === 'number' ? value * by : value.map((each) => each * by),
    ]),
  );

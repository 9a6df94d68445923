import { smooth } from '../../../../tools/art/shape/colors.ts';

/** A value by place, as pairs of both. */
export type Steps = readonly (readonly [at: number, value: number])[];

/** Eases from each given value to the next. */
export function curve(steps: Steps, at: number): number {
  const next = steps.findIndex(([place]) => at <= place);
  if (next === 0) return steps[0]![1];
  if (next < 0) return steps.at(-1)![1];
  const [[from, before], [to, after]] = [steps[next - 1]!, steps[next]!];
  return before + (after - before) * smooth(from, to, at);
}

/** A smooth curve through points that never overshoots. */
export function spline(points: Steps, at: number): number {
  const last = points.length - 1;
  if (at <= points[0]![0]) return points[0]![1];
  if (at >= points[last]![0]) return points[last]![1];
  const next = points.findIndex(([place]) => place >= at);
  const chord = (from: number) => {
    const [[x0, y0], [x1, y1]] = [points[from]!, points[from + 1]!];
    return (y1 - y0) / (x1 - x0);
  };
  const slope = (point: number) => {
    if (point <= 0) return chord(0);
    if (point >= last) return chord(last - 1);
    const [before, after] = [chord(point - 1), chord(point)];
    return before * after <= 0 ? 0 : (2 * before * after) / (before + after);
  };
  const [[x0, y0], [x1, y1]] = [points[next - 1]!, points[next]!];
  const step = x1 - x0;
  const share = (at - x0) / step;
  const leave = (1 + 2 * share) * (1 - share) ** 2;
  const bend = share * (1 - share) ** 2 * slope(next - 1) - share * share * (1 - share) * slope(next);
  return leave * y0 + (1 - leave) * y1 + step * bend;
}

export const RAD = Math.PI / 180;

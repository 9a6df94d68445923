const DAY = 86_400_000;

const midnight = (time: number | Date) => new Date(time).setHours(0, 0, 0, 0);

/** Calendar days from one moment to another, on this phone's clock; -1 when the second lies on an earlier day. */
export function dayDiff(from: number | Date, to: number | Date): number {
  // Days on which clocks are put forward or back are an hour shorter or longer.
  return Math.max(Math.round((midnight(to) - midnight(from)) / DAY), -1);
}

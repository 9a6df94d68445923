import { dayDiff } from '../../../common/toolkit/dayDiff.ts';

/** Calendar days since a moment; -1 when it lies on a later day, because somebody has put the phone's clock back. */
export function daysSince(time: number): number {
  const days = dayDiff(time, Date.now());
  if (days < 0) console.log('时间大小存在问题');
  return days;
}

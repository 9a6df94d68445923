import { dayDiff } from './dayDiff.ts';
import { rnd, seedRandom } from './random.ts';

const DAY = 86_400_000;
const two = (number: number) => String(number).padStart(2, '0');

/** Hours, minutes and seconds. */
const clockOf = (seconds: number) => [
  Math.floor(seconds / 3600),
  Math.floor((seconds % 3600) / 60),
  Math.floor(seconds % 60),
];

/** Times are milliseconds since 1970 unless said otherwise. Pledged. */
export class UtilTime {
  readonly rnd = rnd;
  readonly seedRandom = seedRandom;

  /** Seconds as on a clock, 01:01:01; without `isHour` no hours while there are none. */
  timeToStamp(seconds: number, isHour = true): string {
    const [hours = 0, ...rest] = clockOf(seconds);
    return (hours > 0 || isHour ? [hours, ...rest] : rest).map(two).join(':');
  }

  /** The same with days before it, and without zeros. */
  timeToStampDay(seconds: number): string {
    const days = Math.floor(seconds / 86_400);
    return (days > 0 ? `${days}天 ` : '') + clockOf(seconds % 86_400).join(':');
  }

  /** Calendar days from one moment to another; -1 when the second lies on an earlier day. */
  dayDiff(oldUTC: number, newUTC: number): number {
    return dayDiff(oldUTC, newUTC);
  }
  dayDiff2(date1: Date, date2: Date): number {
    return dayDiff(date1, date2);
  }

  /** Whole days that have gone by. */
  timeDayDiff(oldTime: number, newTime: number): number | undefined {
    return newTime < oldTime ? undefined : Math.floor((newTime - oldTime) / DAY);
  }

  /** Seconds that are left of so many. */
  surplusTime(oldTime: number, seconds: number): number {
    return seconds - this.intervalNowTime(oldTime);
  }
  /** Seconds since then. */
  intervalNowTime(oldTime: number | Date): number {
    return (Date.now() - Number(oldTime)) / 1000;
  }
}

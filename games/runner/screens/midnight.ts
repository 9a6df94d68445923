const DAY = 86_400_000;

/** Hours, minutes and seconds until the daily challenge changes, such as 07:04:09. */
export function untilMidnight(now = new Date()): string {
  const begin = new Date(now).setHours(0, 0, 0, 0);
  const seconds = Math.floor((begin + DAY - now.getTime()) / 1000);
  const parts = [Math.floor(seconds / 3600), Math.floor(seconds / 60) % 60, seconds % 60];
  return parts.map((part) => String(part).padStart(2, '0')).join(':');
}

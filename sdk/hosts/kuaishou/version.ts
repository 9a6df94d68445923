import { page } from '../../core/page.ts';

/** The oldest version of the host's app that will do: one for all phones, or one for each system. */
export type OldestVersion = string | { android: string; ios: string };

export function isVersionAtLeast(version: string, oldest: OldestVersion): boolean {
  const wanted = typeof oldest === 'string' ? oldest : forThisPhone(oldest);
  return wanted !== undefined && compare(version, wanted) >= 0;
}

function forThisPhone({ android, ios }: { android: string; ios: string }): string | undefined {
  const { userAgent } = page.navigator;
  if (/android/i.test(userAgent)) return android;
  return /iphone|ipad|ipod/i.test(userAgent) ? ios : undefined;
}

/** Part by part, as numbers: 12.9.0 is older than 12.10.30. */
function compare(one: string, other: string): number {
  const [left, right] = [one, other].map((version) => version.split('.').map(Number)) as [number[], number[]];
  for (let at = 0; at < Math.max(left.length, right.length); at++) {
    const difference = (left[at] || 0) - (right[at] || 0);
    if (difference !== 0) return difference;
  }
  return 0;
}

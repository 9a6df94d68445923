import { SdkCache } from '../store/SdkCache.ts';
import { getTimeDay } from './dates.ts';

/** How often the SDK has been started on this device; `add` counts one more. */
export function getActivateNum(add = false): number {
  const starts = SdkCache.getItem('sdk_activate_times', 0) + (add ? 1 : 0);
  if (add) SdkCache.setItem('sdk_activate_times', starts);
  return starts;
}

/** On how many days this was asked. */
export function getActivateNumDay(): number {
  const today = getTimeDay();
  const known = parse(SdkCache.getItem('sdk_activate_day', 'none'));
  if (known.date === today) return known.num;
  const num = known.num + 1;
  SdkCache.setItem('sdk_activate_day', JSON.stringify({ num, date: today }));
  return num;
}

function parse(text: string): { num: number; date: number } {
  try {
    const { num, date } = JSON.parse(text);
    if (typeof num === 'number' && typeof date === 'number') return { num, date };
  } catch {
    // Never asked before, or damaged: the count begins.
  }
  return { num: 0, date: 0 };
}

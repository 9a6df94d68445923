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
    return text === 'none' ? { num: 0, date: 0 } : JSON.parse(text);
  } catch {
    return { num: 0, date: 0 };
  }
}

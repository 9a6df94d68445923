import { large_number } from './large_number.ts';
import { UtilArray } from './UtilArray.ts';
import { UtilMath } from './UtilMath.ts';
import { UtilObject } from './UtilObject.ts';
import { UtilSchedule } from './UtilSchedule.ts';
import { UtilString } from './UtilString.ts';
import { UtilTime } from './UtilTime.ts';

/** Small helpers for all games, in one place. Pledged. */
export const UtilTool = {
  Math: new UtilMath(),
  String: new UtilString(),
  Time: new UtilTime(),
  Array: new UtilArray(),
  Object: new UtilObject(),
  Schedule: new UtilSchedule(),
  LargeNum: large_number,
} as const;

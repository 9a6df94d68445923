import { logInfo } from '../../core/log.ts';
import type { SpotTiming } from '../../core/online/record.ts';
import type { AdStyle } from '../ads/AdUnit.ts';
import type { HostInfo } from '../runtime/HostRuntime.ts';

/** Height of the host's templates for a width of 1. */
const SHAPE = 218 / 256;
/** Share of the screen's shorter side that a template takes, unless the online record says otherwise. */
const USUAL_SCALE = 0.8;

/**
 * Where a template stands on the screen: in the middle, at the bottom for a `tempADTop` below 0, or that
 * far from the top.
 */
export function templateStyle(
  { screenWidth, screenHeight = 0 }: HostInfo,
  { tempADScale, tempADTop = 0 }: SpotTiming,
): AdStyle {
  const width = Math.min(screenWidth, screenHeight) * (tempADScale || USUAL_SCALE);
  const height = width * SHAPE;
  const room = screenHeight - height;
  const top = tempADTop > 0 ? tempADTop : tempADTop < 0 ? room : room / 2;
  const style = { top, left: (screenWidth - width) / 2, width };
  logInfo(' wh:', width, height);
  logInfo('===mystyle:', style);
  return style;
}

import type { SystemInfo } from '../../core/host/PlatformBase.ts';
import { state } from '../../core/state.ts';

export enum CustomAdType {
  banner,
  spot,
  icon,
}

/** At the bottom (0), or in the middle (1). */
export type CustomAdStyle = 0 | 1;

export interface Place {
  top: number;
  left: number;
  [side: string]: number;
}

/** Hosts draw their templates for this width. */
const DESIGN = 720;
const WIDEST = 1280;
const WX_BANNER = { width: 360, height: 106 };
/** Height of the interstitial of one host, for each unit of the screen's width. */
const WX_SPOT = 352 / 360;

const either = (first: number, second: number) => (Math.random() > 0.5 ? first : second);

/** Which ad unit fits, and where an interstitial from it stands in the middle of the host's screen. */
export function placeCustom(
  type: CustomAdType,
  { screenWidth, screenHeight = screenWidth }: SystemInfo,
): { id: number; place?: Place | { top: number } } {
  const width = Math.min(screenWidth, screenHeight, WIDEST);
  const { id, height } = unitOf(type, width);
  const top = (screenHeight - height) / 2;
  // One host sets its templates in the middle by itself.
  return { id, place: state.isOppo ? { top } : { top, left: (screenWidth - width) / 2 } };
}

function unitOf(type: CustomAdType, width: number): { id: number; height: number } {
  const high = (units: number) => (width * units) / DESIGN;
  const isBanner = type === CustomAdType.banner;
  if (state.isVivo && isBanner) return { id: either(2, 3), height: high(300) };
  if (state.isVivo && type === CustomAdType.spot) return { id: 4, height: high(525) };
  if (state.isVivo) return { id: either(0, 1), height: high(630) };
  if (state.isOppo) return isBanner ? { id: 0, height: width / 4 } : { id: either(1, 2), height: high(525) };
  return { id: 0, height: 0 };
}

export function wxPlace(asSpot: boolean, { screenWidth, screenHeight = screenWidth }: SystemInfo): Place {
  if (asSpot) return { top: (screenHeight - screenWidth * WX_SPOT) / 2, left: 0 };
  return { top: screenHeight - WX_BANNER.height, left: (screenWidth - WX_BANNER.width) / 2 };
}

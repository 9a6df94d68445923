/** How an ad stands on the screen. */
export enum AdShowType {
  banner = 1,
  spot,
  grid,
  side,
  icon,
  button,
  box,
}

/** Where an ad comes from. */
export enum AdSourceType {
  sysBanner = 1,
  sysSpot,
  recomCustom,
  recomBox,
  native,
  nativeTemplate,
}

/** What becomes of two ads that want to be on the screen together. */
export enum AdMutexResult {
  coexist,
  /** The lower one is hidden as long as the upper one is there. */
  hideBelow,
  closeBelow,
  /** The upper one does not come at all. */
  dropTop,
  /** The upper one waits under the lower one, and comes when that has gone. */
  delayTop,
}

export interface Tags {
  show: AdShowType;
  source: AdSourceType;
}

/** Small things at the edge are in nobody's way. */
const AT_THE_EDGE = [AdShowType.side, AdShowType.icon, AdShowType.button];
/** Interstitials from these sources can't be covered. */
const UNCOVERED = [
  AdSourceType.sysSpot,
  AdSourceType.recomBox,
  AdSourceType.native,
  AdSourceType.nativeTemplate,
];

/** The rule for two ads; the first that fits holds. */
export function checkMutex(below: Tags, top: Tags): AdMutexResult {
  const { banner, spot, box } = AdShowType;
  const belowIsBox = below.source === AdSourceType.recomBox;
  const topIsBox = top.source === AdSourceType.recomBox;

  if (AT_THE_EDGE.includes(below.show) || AT_THE_EDGE.includes(top.show)) return AdMutexResult.coexist;
  if (below.show === spot && UNCOVERED.includes(below.source))
    return top.show === banner || top.show === box ? AdMutexResult.delayTop : AdMutexResult.dropTop;
  if (below.show === box && top.show === banner)
    return topIsBox ? AdMutexResult.hideBelow : AdMutexResult.delayTop;
  if (below.show === banner && top.show === box)
    return belowIsBox ? AdMutexResult.delayTop : AdMutexResult.hideBelow;
  if (below.show === top.show) return belowIsBox ? AdMutexResult.dropTop : AdMutexResult.closeBelow;
  return belowIsBox && topIsBox ? AdMutexResult.closeBelow : AdMutexResult.hideBelow;
}

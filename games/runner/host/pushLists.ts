/** A game that others promote. */
export interface PromotedGame {
  icon: string;
  gameName: string;
  gameIntroduce?: string;
  pushAppID?: string;
  openPath?: string;
  extraData?: object;
}

interface PushData {
  hotgameList?: PromotedGame[];
  fungameList?: PromotedGame[];
  moregameList?: PromotedGame[];
  moregroupList?: PromotedGame[];
  plaqueList?: PromotedGame[];
}

/** Where a host's promotion kit would put its lists. No page of the app loads one. */
const KIT = 'juheSdk';

export function pushLists(): PushData | undefined {
  const kit = (globalThis as Record<string, unknown>)[KIT] as { data?: { pushData?: PushData } } | undefined;
  return kit?.data?.pushData;
}

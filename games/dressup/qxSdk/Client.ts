/** Called when something is over; whoever doesn't care leaves it out. */
export type Done<Data extends unknown[] = []> = (...data: Data) => void;

/** Another game, as the client delivers it. Fields that it doesn't use are kept as the server has sent them. */
export interface ExportEntry extends Record<string, unknown> {
  app_icon?: string;
  app_title?: string;
  app_desc?: string;
}

/** Other games by the places where they are shown. Most hosts have only `promotion`. */
export interface ExportLists {
  more?: ExportEntry[];
  promotion?: ExportEntry[];
  indexFloat?: ExportEntry[];
  banner?: ExportEntry[];
  indexLeft?: ExportEntry[];
  gameFloat?: ExportEntry[];
  /** Read by all screens of this game. */
  endPage?: ExportEntry[];
  indexLeftFloat?: ExportEntry[];
  backAd?: ExportEntry[];
  iosLinkAd?: ExportEntry[];
}

/** What the publisher's client can do. Each host lacks some of it. */
export interface Client {
  /** Begins with the player's id. */
  init?(userId: unknown): void;
  loadAd(done: Done<[lists: ExportLists]>): void;
  /** Takes the player to another game, and reports it. */
  navigate2Mini?(entry: ExportEntry, userId: unknown, success?: Done, fail?: Done, complete?: Done): void;
  login?(success: Done<[id: unknown]>, fail?: Done<[why: unknown]>): void;
  loadCfg?(success: Done<[config: unknown]>, fail?: Done<[why: unknown]>): void;
  /** The game was opened through a link. */
  isFromLink?(): boolean;
  isExportValid?(): boolean;
  showMoreGamesModal?(success?: Done, fail?: Done): void;
}

declare global {
  /** There once the publisher's client has been fetched. */
  var qx: { sdk?: Client } | undefined;
}

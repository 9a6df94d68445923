/** How often a host may offer to keep the game at hand: on the desktop, or among the often used ones. */
export interface ShortcutConfig {
  /** 1 allows the offer for the desktop, so many times while the page lives. */
  installShortcut?: number;
  installShortcutNum?: number;
  /** The same for the often used ones. */
  addCommonUse?: number;
  addCommonUseNum?: number;
  /** Seconds after the SDK's start in which nothing is offered. */
  startTime?: number;
}

/** Until the online record brings its own; what that leaves out counts as off. */
export const usualShortcutConfig: ShortcutConfig = {
  installShortcut: 1,
  installShortcutNum: 2,
  addCommonUse: 1,
  addCommonUseNum: 1,
  startTime: 180,
};

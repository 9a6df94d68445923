/** Where a screen stands among the others, from the bottom to the top. */
export const EUILayer = {
  Bg: 'Bg',
  /** Under all menus: what the player touches in play. */
  Main: 'Main',
  Panel: 'Panel',
  Popup: 'Popup',
  Prop: 'Prop',
  Tip: 'Tip',
  Pause: 'Pause',
  Set: 'Set',
  Top: 'Top',
  Loading: 'Loading',
  Native: 'Native',
} as const;
export type EUILayer = keyof typeof EUILayer;

/** Colours that shine through a sticker: of one level it is always the same sheet, whatever the player picks. */
export const SHEETS = {
  rainbow: ['#ff5d8f', '#ff9f5a', '#ffd84d', '#6fdc8f', '#56c3ff', '#a57bff'],
  sunset: ['#ffb43a', '#ff6fa8', '#9b6bff'],
  night: ['#3b2d78', '#7a4fd0', '#ff7ac0'],
  gold: ['#ff8a2a', '#ffc12e', '#ffe06a'],
  sea: ['#0aa39a', '#1fc7a6', '#7fdc6a'],
  rose: ['#ff3f66', '#ff6f92', '#ff9fc0'],
};
export type SheetName = keyof typeof SHEETS;

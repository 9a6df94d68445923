/** Where the game stands between two races. */
export enum LevelState {
  /** No course was built yet. */
  Initing = 0,
  /** A course rises into place; the menu is open. */
  Waiting = 1,
  /** The course stands; the player may start. */
  WaitPlay = 2,
  Playing = 3,
  /** The player has finished; a result is shown. */
  GameOver = 4,
  /** The shop is open. */
  Shopint = 5,
}

/** The two kinds of race, as `LevelController.mlevelType` tells them apart. */
export const CLASSIC = 0;
export const DAILY = 1;
export type LevelKind = typeof CLASSIC | typeof DAILY;

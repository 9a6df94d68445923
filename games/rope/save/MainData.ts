import { BaseData } from './BaseData.ts';

/** What the player has reached and owns. */
export class MainData extends BaseData {
  /** Coins. */
  money = 0;
  /** Coins of the last win or opened chest, until they are claimed. */
  due = 0;
  /** How many hooks can fly at once, 1 to 3. */
  HookNumber = 1;
  /** The glove worn: the name of its picture. */
  GroveName = '1default_Pattern';
  /** The hook worn; "Magnet" while that is in use. */
  HookModel = 'Arrow';
  /** The hook to go back to after the magnet; empty for none. */
  LastHook = '';
  /** The watch worn. */
  ClockName = 'OriginalWatch';
  ClockList = ['OriginalWatch'];
  GroveList = ['1default_Pattern'];
  HookList = ['Arrow'];
  /** Counted from 0; players see one more. */
  level = 0;
  /** Nobody is left in the level, but it doesn't count yet: the last blast or the shop stand is still to come. */
  isWon = false;
  /** At 3 the next level is the treasure room. */
  keyNum = 0;
  /** A chest of the treasure room is paid for, with keys or a video, but not open yet. */
  isRoomDue = false;
}

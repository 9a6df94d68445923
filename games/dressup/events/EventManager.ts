import { Dispatcher } from '../../../engine/Dispatcher.ts';
import { stage } from '../../../engine/stage/stage.ts';

/** Told on the stage when a player has watched a video for more gold. The dressing pays it, once. */
export const MORE_GOLD = 'adGetDiamond';
export const payMoreGold = () => void stage.emit(MORE_GOLD);

interface Events {
  /** Set up a level, by its number from 1 on; without one, the first that is not done. */
  EVENT_INIT: [level?: number];
  /** Start the level that is set up. */
  EVENT_START: [];
  EVENT_CHANGE_STATE: [];
  /** The player's gold has changed. */
  EVENT_UPDATE_GOLD: [];
  /** The record was kept: the player may own something new. */
  kept: [];
  /** Set up a level, by its number from 1 on, and start it at once. */
  EVENT_SKIP_LEVEL: [level: number];
  /** Play a garment's custom level at once. */
  EVENT_SKIP_SPECIAL: [garment: number];
  /** An ad of the host's may come, on a card of the game's own. */
  EVENT_SHOW_NATIVE: [];
  EVENT_SHOW_EXPORTGAME: [];
}

/** Where screens and the dressing tell each other what happens. */
export class EventManager extends Dispatcher<Events> {
  static readonly EVENT_INIT = 'EVENT_INIT';
  static readonly EVENT_START = 'EVENT_START';
  static readonly EVENT_CHANGE_STATE = 'EVENT_CHANGE_STATE';
  static readonly EVENT_UPDATE_GOLD = 'EVENT_UPDATE_GOLD';
  static readonly EVENT_SKIP_LEVEL = 'EVENT_SKIP_LEVEL';
  static readonly EVENT_SKIP_SPECIAL = 'EVENT_SKIP_SPECIAL';
  static readonly EVENT_SHOW_NATIVE = 'EVENT_SHOW_NATIVE';
  static readonly EVENT_SHOW_EXPORTGAME = 'EVENT_SHOW_EXPORTGAME';

  private static ins: EventManager | undefined;

  static getIns(): EventManager {
    EventManager.ins ??= new EventManager();
    return EventManager.ins;
  }

  /** `emit` by another name. Pledged. */
  event<Name extends keyof Events>(name: Name, ...payload: Events[Name]): void {
    this.emit(name, ...payload);
  }
}

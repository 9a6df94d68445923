import { Dispatcher } from '../../../engine/Dispatcher.ts';

interface Events {
  /** The player's coins have changed. */
  changeGold: [];
  /** A video has brought a tool after its player had left the shop. */
  lateTool: [];
  /** A number that came with a reward. */
  cut: [number];
}

/** Where screens and the salon tell each other what happens. */
export class EventManager extends Dispatcher<Events> {
  private static ins: EventManager | undefined;

  static get Ins(): EventManager {
    EventManager.ins ??= new EventManager();
    return EventManager.ins;
  }

  /** Tells all who listen. Pledged. */
  event<Name extends keyof Events>(name: Name, ...payload: Events[Name]): void {
    this.emit(name, ...payload);
  }
}

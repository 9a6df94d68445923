import type { MesEvent } from './MesEvent.ts';

/** Names events. */
export class MesT {
  private static m_key = 0;

  /** Counts all events of the game. */
  static get key(): number {
    return MesT.m_key++;
  }

  /**
   * Gives each event of a list a text of its own: its number in the list, then the count of all. The list also says
   * which event a text is.
   */
  static packE<Events extends Record<string, MesEvent<unknown[]>>>(events: Events): Events {
    for (const [at, name] of Object.keys(events).entries()) {
      const text = `${at}${MesT.key}`;
      Object.assign(events, { [name]: text, [text]: name });
    }
    return events;
  }
}

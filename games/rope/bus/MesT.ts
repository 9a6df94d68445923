import type { MesEvent } from './MesEvent.ts';

/** Names events. */
export class MesT {
  private static m_key = 0;

  /** Counts all events of the game. */
  static get key(): number {
    return MesT.m_key++;
  }

  /**
   * Gives each event of an enum a text of its own: its number or text there, then the count of all. For what had a
   * number, the enum also says which event a text is.
   */
  static packE<Events extends Record<string, MesEvent<unknown[]> | number>>(events: Events): Events {
    for (const [name, value] of Object.entries(events)) {
      if (/^\d+$/.test(name)) {
        delete events[name];
        continue;
      }
      const text = `${value}${MesT.key}`;
      Object.assign(events, { [name]: text }, typeof value === 'number' && { [text]: name });
    }
    return events;
  }
}

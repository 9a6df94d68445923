import type { MesEvent } from './MesEvent.ts';

/** Names events. */
export class MesT {
  private static m_key = 0;

  /** Counts all events of the game. */
  static get key(): number {
    return MesT.m_key++;
  }

  /** Gives each event of a list a text of its own: its number in the list, then the count of all. */
  static packE<Events extends Record<string, MesEvent<unknown[]>>>(events: Events): Events {
    const names = Object.keys(events);
    return Object.fromEntries(names.map((name, at) => [name, `${at}${MesT.key}`])) as Events;
  }
}

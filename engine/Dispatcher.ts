import { hasEnded } from './ended.ts';
import { guarded } from './guard.ts';

/** A listener to events that carry this. Written as a method, so that he may know better what it is. */
type Listener<Data extends unknown[] = unknown[]> = { hear(...data: Data): void }['hear'];

interface Entry {
  owner: object | null;
  listener: Listener;
  once: boolean;
  /** Given to the listener before the event's own data. */
  first: unknown[];
}

/**
 * Named events, heard in the order of subscription and given up by owner (an event emitter). Nodes and
 * scripts hear no more when they have ended. `Events` can list the names, each with what it carries:
 * `new Dispatcher<{ won: [gold: number] }>()`.
 */
export class Dispatcher<Events extends Record<keyof Events, unknown[]> = Record<string, unknown[]>> {
  private readonly entries = new Map<string, Entry[]>();

  on<Name extends keyof Events & string>(
    type: Name,
    owner: object | null,
    listener: Listener<Events[Name]>,
    ...first: unknown[]
  ): void {
    this.add(type, { owner, listener, once: false, first });
  }

  once<Name extends keyof Events & string>(
    type: Name,
    owner: object | null,
    listener: Listener<Events[Name]>,
    ...first: unknown[]
  ): void {
    this.add(type, { owner, listener, once: true, first });
  }

  /** Gives up a subscription; with `onlyOnce`, one that was made for every time stays. */
  off<Name extends keyof Events & string>(
    type: Name,
    owner: object | null,
    listener: Listener<Events[Name]>,
    onlyOnce = false,
  ): void {
    const isMeant = (entry: Entry) => entry.owner === owner && entry.listener === listener;
    this.keep(type, (entry) => !isMeant(entry) || (onlyOnce && !entry.once));
  }

  /** Gives up every subscription to an event. */
  clear(type: string): void {
    this.entries.delete(type);
  }

  has(type: string): boolean {
    return this.entries.has(type);
  }

  /** Gives up every subscription of an owner. */
  offAll(owner: object): void {
    for (const type of [...this.entries.keys()]) this.keep(type, (entry) => entry.owner !== owner);
  }

  emit<Name extends keyof Events & string>(type: Name, ...data: Events[Name]): void {
    // A listener that leaves while the event goes round is still called: the round was decided at its start.
    for (const entry of this.entries.get(type) ?? []) {
      if (entry.owner && hasEnded(entry.owner)) {
        this.offAll(entry.owner);
        continue;
      }
      if (entry.once) this.keep(type, (other) => other !== entry);
      guarded(() => entry.listener.apply(entry.owner, [...entry.first, ...data]));
    }
  }

  private add(type: string, entry: Entry): void {
    // Events that are seldom told, such as a resize, would keep everybody who ever listened.
    this.keep(type, ({ owner }) => !owner || !hasEnded(owner));
    this.entries.set(type, [...(this.entries.get(type) ?? []), entry]);
  }

  private keep(type: string, stays: (entry: Entry) => boolean): void {
    const left = (this.entries.get(type) ?? []).filter(stays);
    if (left.length > 0) this.entries.set(type, left);
    else this.entries.delete(type);
  }
}

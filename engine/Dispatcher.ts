import { hasEnded } from './ended.ts';
import { guarded } from './guard.ts';

type Listener = (...data: never[]) => void;

interface Entry {
  owner: object | null;
  listener: Listener;
  once: boolean;
}

/**
 * Named events, heard in the order of subscription and given up by owner. Nodes and scripts hear no more
 * when they have ended.
 */
export class Dispatcher {
  private readonly entries = new Map<string, Entry[]>();

  on(type: string, owner: object | null, listener: Listener): void {
    this.add(type, { owner, listener, once: false });
  }

  once(type: string, owner: object | null, listener: Listener): void {
    this.add(type, { owner, listener, once: true });
  }

  off(type: string, owner: object | null, listener: Listener): void {
    this.keep(type, (entry) => entry.owner !== owner || entry.listener !== listener);
  }

  /** Gives up every subscription of an owner. */
  offAll(owner: object): void {
    for (const type of [...this.entries.keys()]) this.keep(type, (entry) => entry.owner !== owner);
  }

  emit(type: string, ...data: unknown[]): void {
    // A listener that leaves while the event goes round is still called: the round was decided at its start.
    for (const entry of this.entries.get(type) ?? []) {
      if (entry.owner && hasEnded(entry.owner)) {
        this.offAll(entry.owner);
        continue;
      }
      if (entry.once) this.keep(type, (other) => other !== entry);
      guarded(() => entry.listener.apply(entry.owner, data as never[]));
    }
  }

  private add(type: string, entry: Entry): void {
    this.entries.set(type, [...(this.entries.get(type) ?? []), entry]);
  }

  private keep(type: string, stays: (entry: Entry) => boolean): void {
    const left = (this.entries.get(type) ?? []).filter(stays);
    if (left.length > 0) this.entries.set(type, left);
    else this.entries.delete(type);
  }
}

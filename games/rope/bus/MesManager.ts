import { Dispatcher } from '../../../engine/Dispatcher.ts';
import type { Listener, MesEvent, Payload } from './MesEvent.ts';

const events = new Dispatcher();
type AnyListener = (...data: never[]) => void;

/** What a finger on the stage does has names of its own. */
const MOUSE_EVENT = /^(pointer|mouse|touch|right|wheel|click|tap)/;

/**
 * The game's message bus: play and screens say here what happened, and listen. Listeners run at once, in the
 * order in which they came; those of nodes and scripts that have ended are left out.
 */
export class MesManager {
  static event<Heard extends unknown[]>(type: MesEvent<Heard>, ...[payload]: Payload<NoInfer<Heard>>): void {
    if (Array.isArray(payload)) events.emit(type, ...payload);
    else if (payload === undefined) events.emit(type);
    else events.emit(type, payload);
  }

  /** `first` is handed to the listener before what the event tells. */
  static on<Heard extends unknown[], First extends unknown[] = []>(
    type: MesEvent<Heard>,
    owner: object,
    listener: Listener<[...First, ...Heard]>,
    ...first: First
  ): void {
    events.on(type, owner, listener as unknown as AnyListener, ...first);
  }

  /** The same for one time only. */
  static once<Heard extends unknown[], First extends unknown[] = []>(
    type: MesEvent<Heard>,
    owner: object,
    listener: Listener<[...First, ...Heard]>,
    ...first: First
  ): void {
    events.once(type, owner, listener as unknown as AnyListener, ...first);
  }

  /** With `onlyOnce`, one that listens every time goes on. */
  static off(type: MesEvent<unknown[]>, owner: object, listener: AnyListener, onlyOnce = false): void {
    events.off(type, owner, listener, onlyOnce);
  }

  /** Nobody hears that event any more. */
  static offAll(type: MesEvent<unknown[]>): void {
    events.clear(type);
  }

  /** The owner hears nothing any more. */
  static offAllCaller(owner: object): void {
    events.offAll(owner);
  }

  /** Pledged. */
  static hasListener(type: MesEvent<unknown[]>): boolean {
    return events.has(type);
  }

  /** Pledged. */
  static isMouseEvent(type: string): boolean {
    return MOUSE_EVENT.test(type);
  }
}

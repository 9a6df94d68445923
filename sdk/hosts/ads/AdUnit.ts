import { logInfo } from '../../core/log.ts';
import { say } from './words.ts';

/** What may happen to an ad, and what the host says of it. */
export interface AdEvents {
  load?: (loaded?: unknown) => void;
  show?: () => void;
  error?: (error?: unknown) => void;
  /** `isEnded` is missing on hosts that don't tell whether a video was watched to its end. */
  close?: (result?: { isEnded?: boolean; count?: number }) => void;
  hide?: () => void;
  resize?: (size?: { width: number; height: number }) => void;
  click?: () => void;
}
type AdEvent = keyof AdEvents;
type Listener = (detail?: unknown) => void;

/** In the units of the host's screen. */
export interface AdStyle {
  left?: number;
  top?: number;
  width?: number;
  height?: number;
  gravity?: string;
}

/** A place for ads that a host has given a game. It can be used many times. */
export type AdUnit = {
  /** These two may be refused. */
  show(): Promise<unknown>;
  load(): Promise<unknown>;
  destroy(): unknown;
  /** Some hosts add the size that the ad has really taken. */
  style?: AdStyle & { realWidth?: number; realHeight?: number };
} & { [On in `${'on' | 'off'}${Capitalize<AdEvent>}`]?: (listener: Listener) => void };

const EVENTS: readonly AdEvent[] = ['load', 'show', 'error', 'close', 'hide', 'resize', 'click'];

interface Hearing {
  name: string;
  listeners: Map<AdEvent, Listener>;
  /** Whoever waits until the host has loaded the ad. */
  waiting: { resolve: () => void; reject: (error?: unknown) => void }[];
}

const hearings = new WeakMap<AdUnit, Hearing>();

/**
 * Hears of all that happens to an ad, and logs it under the ad's name. Hosts may hand out the same unit
 * twice, so whoever heard it before no longer does.
 */
export function hear(ad: AdUnit, name: string, events: AdEvents = {}): void {
  silence(ad);
  const hearing: Hearing = { name, listeners: new Map(), waiting: [] };
  hearings.set(ad, hearing);
  for (const event of EVENTS) {
    const listener: Listener = (detail) => {
      say(name, event, detail);
      if (event === 'load') for (const { resolve } of hearing.waiting.splice(0)) resolve();
      if (event === 'error') for (const { reject } of hearing.waiting.splice(0)) reject(detail);
      (events[event] as Listener | undefined)?.(detail);
    };
    hearing.listeners.set(event, listener);
    ad[`on${capital(event)}`]?.(listener);
  }
}

/** What the host still says of an ad is of no interest any more. Whoever waits for it waits in vain. */
export function silence(ad: AdUnit): void {
  const hearing = hearings.get(ad);
  if (!hearing) return;
  hearings.delete(ad);
  for (const [event, listener] of hearing.listeners) ad[`off${capital(event)}`]?.(listener);
}

/** Ends an ad. */
export function destroy(ad: AdUnit): void {
  silence(ad);
  void succeeds(() => ad.destroy());
}

/** Whether the host does what it is asked; it may refuse now or later. */
export async function succeeds(call: () => unknown): Promise<boolean> {
  try {
    await call();
    return true;
  } catch (error) {
    logInfo('广告失败', error);
    return false;
  }
}

/** The name under which the log speaks of an ad. */
export function nameOf(ad: AdUnit): string {
  return hearings.get(ad)?.name ?? '广告';
}

/** Asks the host to show an ad, and tells whether it does. */
export async function shows(ad: AdUnit): Promise<boolean> {
  const name = nameOf(ad);
  try {
    await ad.show();
    return true;
  } catch (error) {
    say(name, 'refused', error);
    return false;
  }
}

/** What has to be done before an ad can be shown. Without it, the host has one ready at any time. */
export type Ready = (ad: AdUnit) => Promise<unknown>;

/** For hosts that load an ad when they are asked, and answer when it is there. */
export const loads: Ready = async (ad) => {
  await ad.load();
  // Some hosts would show what has been ended meanwhile.
  if (!hearings.has(ad)) throw 'the ad has gone';
};

/** For hosts that load an ad by themselves as soon as there is a unit, and tell its listeners. */
export const loadsItself: Ready = (ad) =>
  new Promise<void>((resolve, reject) => {
    const hearing = hearings.get(ad);
    if (hearing) hearing.waiting.push({ resolve, reject });
    else reject('nobody hears this ad');
  });

/** For hosts that load an ad when they are asked, but tell only its listeners. */
export const loadsAndTells: Ready = (ad) => Promise.all([loadsItself(ad), ad.load()]);

function capital<Event extends AdEvent>(event: Event): Capitalize<Event> {
  return (event[0]!.toUpperCase() + event.slice(1)) as Capitalize<Event>;
}

import { storage } from '../engine/storage.ts';

const STATUS = 'phone.status';
const VISITOR = 'phone.visitor';

/** What the phone remembers between games. */
export const settings = {
  /** JSON text: whether music, sound and vibration are on. */
  get status(): string {
    return storage.get(STATUS) ?? JSON.stringify({ music: true, sound: true, vibrate: true });
  },
  set status(text: string) {
    storage.set(STATUS, text);
  },

  /** Tells this browser from others. */
  get visitor(): string {
    const known = storage.get(VISITOR);
    if (known) return known;
    const fresh = Array.from(crypto.getRandomValues(new Uint8Array(8)), (byte) => byte.toString(16)).join('');
    storage.set(VISITOR, fresh);
    return fresh;
  },
};

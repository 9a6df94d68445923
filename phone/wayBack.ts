import { storage } from '../engine/storage.ts';

const LEFT = 'phone.left';

/** The hall may have been opened by its folder. Games know it by its full name. */
export function nameHall(hall: string): void {
  if (`${location.href}index.html` === hall) history.replaceState(null, '', hall);
}

/**
 * Leaves a game for the hall. As a rule that lies right below it in the history, and a step back is enough: with a
 * new hall for each game, the phone's back key would lead from one to the next, and never out.
 */
export function leaveFor(hall: string): void {
  storage.set(LEFT, location.pathname);
  if (document.referrer === hall) history.back();
  else location.replace(hall);
}

/** The address of the game that was left for this hall, told once. */
export function takeLeft(): string {
  const left = storage.get(LEFT) ?? '';
  storage.remove(LEFT);
  return left;
}

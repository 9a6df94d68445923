import { storage } from '../engine/storage.ts';
import { wayHere } from '../shell/wayHere.ts';

const LEFT = 'phone.left';

/** Links that people send one another often have something added to the address. */
const withoutQuery = (address: string) => address.replace(/[?#].*/, '');

/** The hall may have been opened by its folder. Games know it by its full name. */
export function nameHall(hall: string): void {
  if (`${withoutQuery(location.href)}index.html` !== hall) return;
  history.replaceState(null, '', hall + location.search + location.hash);
}

/** A browser may lose a step back, or a step forward brings this page back: it can ask again after so many milliseconds. */
const ASK_AGAIN = 3000;

let isLeaving = false;

/**
 * Leaves a game for the hall. As a rule that lies right below it in the history, and a step back is enough: with a
 * new hall for each game, the phone's back key would lead from one to the next, and never out. Only the first call
 * counts: a hurried finger's second step back would lead out of the hall, too.
 */
export function leaveFor(hall: string): void {
  if (isLeaving) return;
  isLeaving = true;
  setTimeout(() => {
    isLeaving = false;
  }, ASK_AGAIN);
  storage.set(LEFT, location.pathname);
  if (withoutQuery(wayHere()) === hall) history.back();
  else location.replace(hall);
}

/** The address of the game that was left for this hall, told once. */
export function takeLeft(): string {
  const left = storage.get(LEFT) ?? '';
  storage.remove(LEFT);
  return left;
}

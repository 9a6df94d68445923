/**
 * Notes in the history from which page the player has come. Browsers tell it only once: when the page is loaded again,
 * Safari has forgotten it, and others may name the page itself.
 */
export function noteWayHere(): void {
  // A tab of its own has nothing below it, whichever page has opened it.
  if (history.state === null) history.replaceState(history.length > 1 ? document.referrer : '', '');
}

/** The page that lies right below this one in the history, as far as it is known. */
export const wayHere = () => String(history.state ?? '');

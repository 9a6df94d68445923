import { askToTryAgain } from './notice.ts';

/** A network that hasn't brought the page by then is still away. */
const PATIENCE_MS = 10_000;

/**
 * For what only a new page can bring, while it is missing. The page opens once the network is back, which the player
 * says, or the browser: sooner, the game would give way to the browser's own page, from which many apps know no way on.
 */
export async function openAnew(isMissing = () => true): Promise<void> {
  while (isMissing()) {
    const isWanted = await Promise.race([askToTryAgain(true), networkComes()]);
    // Something else has come that was missing: this may still be.
    if (!isWanted) continue;
    // It may have come meanwhile: nobody shall be torn out of a game.
    if (!(await pageIsThere()) || !isMissing()) continue;
    // Safari takes a script that was missing once for missing in the next pages, too, until it is fetched as a file.
    for (const { href } of document.querySelectorAll<HTMLLinkElement>('link[rel=modulepreload]'))
      fetch(href).catch(() => {});
    location.reload();
    return;
  }
}

const networkComes = () =>
  new Promise<true>((comes) => window.addEventListener('online', () => comes(true), { once: true }));

export const pageIsThere = () =>
  fetch(location.href, { cache: 'no-store', signal: AbortSignal.timeout(PATIENCE_MS) }).then(
    ({ ok }) => ok,
    () => false,
  );

import { askToTryAgain } from '../engine/load/notice.ts';

/** A page whose own script doesn't come would stay empty: the player is asked, and the page opens anew. */
export function askWhenGameIsMissing(reload = () => location.reload()): void {
  const hear = async ({ target }: Event) => {
    if (!(target instanceof HTMLScriptElement) || target.type !== 'module' || (await isExplained())) return;
    await askToTryAgain(true);
    reload();
  };
  // Such an error tells nobody but the script itself, on its way down.
  window.addEventListener('error', hear, true);
}

/** While a game is being written, the development server says over the page what is wrong with its script. */
async function isExplained(): Promise<boolean> {
  if (!document.querySelector('script[src="/@vite/client"]')) return false;
  await new Promise((said) => setTimeout(said, 1000));
  return document.querySelector('vite-error-overlay') !== null;
}

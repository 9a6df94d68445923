import { askToTryAgain } from '../engine/load/notice.ts';

/** A page whose own script doesn't come would stay empty: the player is asked, and the page opens anew. */
export function askWhenGameIsMissing(reload = () => location.reload()): void {
  const hear = async ({ target }: Event) => {
    if (!(target instanceof HTMLScriptElement) || target.type !== 'module') return;
    await askToTryAgain([new URL(target.src).pathname], true);
    reload();
  };
  // Such an error tells nobody but the script itself, on its way down.
  window.addEventListener('error', hear, true);
}

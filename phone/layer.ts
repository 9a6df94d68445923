import { page } from '../shell/page.ts';

/** Something that the phone shows over the whole page. Nothing below it can be touched. */
export function openLayer(look: string, content: string): HTMLDialogElement {
  const layer = document.createElement('dialog');
  layer.className = `phone ${look}`;
  layer.innerHTML = `<div class="frame">${content}</div>`;
  // Keys belong to the layer, not to the game below.
  for (const type of ['keydown', 'keyup']) layer.addEventListener(type, (event) => event.stopPropagation());
  layer.addEventListener('close', () => layer.remove());
  document.body.append(layer);
  layer.showModal();
  // No stray key shall press a button.
  layer.tabIndex = -1;
  layer.focus();
  return layer;
}

let busy: Promise<unknown> = Promise.resolve();
let isOpen = false;
// The page opens at 0: a newcomer plays before the first ad.
let closedAt = 0;

/** For how long the player has been left alone, in milliseconds; 0 while something stands over the game. */
export function playedFor(): number {
  return isOpen ? 0 : performance.now() - closedAt;
}

/** Shows something while the game stands still. A second thing waits for the first to end. */
export function overGame<Result>(show: () => Promise<Result>): Promise<Result> {
  const shown = busy.then(async () => {
    isOpen = true;
    page.morvik_cpp_Calljs_setMusic?.(false);
    try {
      return await show();
    } finally {
      page.morvik_cpp_Calljs_setMusic?.(true);
      isOpen = false;
      closedAt = performance.now();
    }
  });
  busy = shown.catch(() => {});
  return shown;
}

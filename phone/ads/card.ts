import { blocks } from '../../shell/look/markup.ts';
import close from '../../shell/look/svg/mark-close.svg?raw';
import film from '../../shell/look/svg/video.svg?raw';
import { openLayer, overGame, playedFor } from '../layer.ts';

/** It closes by itself after this long. */
const SHOWN_MS = 5000;
/** Players want to play: after any ad, no card comes for this long, however often games ask. */
const REST_MS = 60_000;

/** Shows a test card between two parts of a game. */
export async function showCard(): Promise<void> {
  if (playedFor() >= REST_MS) await overGame(stay);
}

function stay(): Promise<void> {
  const layer = openLayer(
    'ad-card video',
    `<div class="card">
      ${blocks('测试广告', ['blue', 'yellow', 'red', 'green'])}
      <div class="paper">${film}<p>正式版里，这里是广告</p></div>
      <div class="rest"><i style="animation-duration:${SHOWN_MS}ms"></i></div>
      <button class="toy key stop" aria-label="关闭">${close}</button>
    </div>`,
  );
  const closing = setTimeout(() => layer.close(), SHOWN_MS);
  layer.querySelector('button')!.addEventListener('click', () => layer.close());
  return new Promise((resolve) => {
    layer.addEventListener('close', () => {
      clearTimeout(closing);
      resolve();
    });
  });
}

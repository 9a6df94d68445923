import { VIDEO_BEGINS, VIDEO_ENDED } from '../../shell/contract.ts';
import { blocks, outlined } from '../../shell/look/markup.ts';
import close from '../../shell/look/svg/mark-close.svg?raw';
import tick from '../../shell/look/svg/tick.svg?raw';
import { page } from '../../shell/page.ts';
import { openLayer, overGame } from '../layer.ts';

const SECONDS = 6;

/** Plays a test video, and tells the game whether the player has earned the reward. */
export async function playVideo(): Promise<void> {
  const seen = await overGame(() => {
    page.cpp_Calljs?.(VIDEO_BEGINS);
    return watch();
  });
  page.cpp_Calljs?.(VIDEO_ENDED, seen);
}

/** Ends with yes when the player has watched it all and takes the reward, with no when it is closed early. */
function watch(): Promise<boolean> {
  const layer = openLayer(
    'ad-video video',
    `<p class="label title">广告</p>
    <button class="toy key stop" aria-label="关闭" value="no">${close}</button>
    <div class="middle">
      ${blocks('测试广告', ['yellow', 'red', 'green', 'blue'])}
      <div class="countdown">
        <svg viewBox="0 0 320 320">
          <circle class="inside" cx="160" cy="160" r="144" />
          <circle class="left" cx="160" cy="160" r="144" pathLength="1" style="animation-duration:${SECONDS}s" />
        </svg>
        <div class="seconds"><b class="title">${SECONDS}</b>秒后有奖励</div>
        <div class="done">${tick}</div>
      </div>
      <p class="note">正式版里，这里是广告</p>
    </div>
    <p class="warning">现在关闭就没有奖励</p>
    <button class="toy play claim title" value="yes" hidden>${outlined('领取奖励')}</button>`,
  );
  const part = <Kind extends HTMLElement>(name: string) => layer.querySelector<Kind>(name)!;

  let left = SECONDS;
  const counting = setInterval(() => {
    left--;
    part('.seconds b').textContent = String(left);
    if (left > 0) return;
    clearInterval(counting);
    layer.classList.add('over');
    part('.note').textContent = '看完了，可以领奖励';
    part('.stop').hidden = true;
    part('.claim').hidden = false;
  }, 1000);

  return new Promise((resolve) => {
    for (const button of layer.querySelectorAll('button')) {
      button.addEventListener('click', () => layer.close(button.value));
    }
    layer.addEventListener('close', () => {
      clearInterval(counting);
      // The back key closes it, too. The reward is earned once the video is over.
      resolve(left <= 0);
    });
  });
}

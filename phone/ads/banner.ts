/*
 * Puts a strip with a test ad at the end of the page and takes it away again; the banner variable
 * holds the one that is there.
 */
import { BANNER_HEIGHT } from '../../shell/bannerHeight.ts';
import { outlined } from '../../shell/look/markup.ts';
import film from '../../shell/look/svg/video.svg?raw';

let banner: HTMLElement | undefined;

/** Shows a test banner at the lower edge, where games have no buttons. */
export function showBanner(): void {
  if (banner) return;
  banner = document.createElement('aside');
  banner.className = 'phone ad-banner video';
  banner.innerHTML = `<div class="frame"><div class="strip" style="height: ${BANNER_HEIGHT}px">
    ${film}
    <p><b class="title">${outlined('测试广告')}</b>正式版里，这里是广告</p>
    <small>广告</small>
  </div></div>`;
  document.body.append(banner);
}

export function hideBanner(): void {
  banner?.remove();
  // Without this, the next showBanner would return early and show nothing.
  banner = undefined;
}

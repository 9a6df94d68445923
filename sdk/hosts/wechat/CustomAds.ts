import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { stage } from '../../../engine/stage/stage.ts';
import type { AdUnits } from '../../../sdkConfig/HostAds.ts';
import { logInfo } from '../../core/log.ts';
import { adTrackPust } from '../../core/report/facade.ts';
import type { Point } from '../../core/TavoSdk.ts';
import { type AdUnit, destroy } from '../ads/AdUnit.ts';
import { bring } from '../ads/showAd.ts';
import { Turns } from '../ads/Turns.ts';
import { idsOf, makeUnit } from '../ads/units.ts';
import type { MiniGameHost } from '../MiniGameHost.ts';
import type { WeChat } from '../runtime/miniPrograms.ts';

export type BannerPosition = 'top' | 'bottom' | 'left' | 'right' | Point;
export type BannerType = 'horizontal' | 'vertical';

/** Sizes that the named positions count on; the host draws the ads as it likes. */
const SIZES = { horizontal: { width: 360, height: 106 }, vertical: { width: 72, height: 410 } };

/** Template ads of one kind. Whoever asks for one in the name of an owner has to end it. */
class CustomKind {
  private readonly ids: Turns;
  private kept: AdUnit[] = [];

  constructor(
    private readonly platform: MiniGameHost & { host: WeChat },
    /** What the log and the reports call them. */
    private readonly words: { code: number; kind: string; name: string },
    ids: string[],
  ) {
    this.ids = new Turns(ids);
  }

  show(style: { left: number; top: number }, owner: Node2D | undefined): AdUnit | undefined {
    const { code, kind, name } = this.words;
    const adUnitId = this.ids.next();
    const end = (ad: AdUnit) => () => !owner && this.end(ad);
    const ad = adUnitId
      ? makeUnit(
          '原生模版广告',
          () => this.platform.host.createCustomAd?.({ adUnitId, style }),
          (made) => ({ close: end(made), error: end(made) }),
          adUnitId,
          code,
        )
      : undefined;
    if (!ad) {
      logInfo(`创建${name}失败`);
      return undefined;
    }
    if (!owner) this.kept.push(ad);
    adTrackPust('request', kind, adUnitId);
    void bring(ad).then((shown) => {
      if (shown) adTrackPust('show', kind, adUnitId);
      logInfo(`${name}展示${shown ? '成功' : '失败'}`);
    });
    return ad;
  }

  hide(): void {
    for (const ad of this.kept.splice(0)) destroy(ad);
  }

  private end(ad: AdUnit): void {
    this.kept = this.kept.filter((one) => one !== ad);
    destroy(ad);
  }
}

/** Banners and icons that the host draws from templates of the publisher. */
export class CustomAds {
  private readonly horizontal: CustomKind;
  private readonly vertical: CustomKind;
  private readonly icon: CustomKind;

  constructor(private readonly platform: MiniGameHost & { host: WeChat }) {
    const name = '原生模版格子横幅';
    const ids = (kind: keyof AdUnits) => idsOf(platform.ptAdConfig, kind);
    this.horizontal = new CustomKind(platform, { code: 1, kind: 'customBanner1', name }, ids('custom2'));
    this.vertical = new CustomKind(platform, { code: 2, kind: 'customBanner2', name }, ids('custom3'));
    // Icons take no turns.
    const icon = { code: 3, kind: 'customIcon', name: '原生模版单格子' };
    this.icon = new CustomKind(platform, icon, ids('custom4').slice(0, 1));
  }

  /** A point has no type of its own: without one, there is no banner. */
  showBanner(position: BannerPosition, given: BannerType | undefined, owner?: Node2D): AdUnit | undefined {
    const place = this.placeOf(position);
    const type = given ?? usualType(position);
    if (!type) {
      logInfo('创建原生模版格子横幅失败', position);
      return undefined;
    }
    const ad = this[type].show(place, owner);
    return owner && ad;
  }

  hideBanners(): void {
    this.horizontal.hide();
    this.vertical.hide();
  }

  /** An icon belongs to whoever asked for it. */
  showIcon(node: Node2D): AdUnit | undefined {
    return this.icon.show(this.getWindowPosition(node), node);
  }

  private placeOf(position: BannerPosition): { left: number; top: number } {
    if (typeof position !== 'string') return this.getWindowPosition(position);
    const { width, height } = this.window();
    const size = SIZES[usualType(position)!];
    const middle = { left: (width - size.width) / 2, top: (height - size.height) / 2 };
    if (position === 'top') return { ...middle, top: 0 };
    if (position === 'bottom') return { ...middle, top: height - size.height };
    return { ...middle, left: position === 'left' ? 0 : width - size.width };
  }

  /** From the stage's middle, with y upwards, to the host's window. */
  private getWindowPosition({ x, y }: Point): { left: number; top: number } {
    const { width, height } = this.window();
    const left = width * (x / stage.width + 0.5);
    const top = height * (0.5 - y / stage.height);
    logInfo('getWindowPosition', left, top);
    return { left, top };
  }

  private window() {
    const { windowWidth: width = 0, windowHeight: height = 0 } = this.platform.getSystemInfoSync();
    return { width, height };
  }
}

function usualType(position: BannerPosition): BannerType | undefined {
  if (typeof position !== 'string') return undefined;
  return position === 'left' || position === 'right' ? 'vertical' : 'horizontal';
}

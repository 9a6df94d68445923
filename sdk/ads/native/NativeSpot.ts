import { Label } from '../../../engine/flat/Label.ts';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import { Slot } from '../../../engine/flat/Slot.ts';
import { Script } from '../../../engine/script/Script.ts';
import { servers } from '../../../sdkConfig/servers.ts';
import { logInfo } from '../../core/log.ts';
import { page } from '../../core/page.ts';
import { fillStage } from '../../core/panels/fillStage.ts';
import { adTrackPust } from '../../core/report/facade.ts';
import { loadUrl } from '../../core/services/resources.ts';
import { SdkNativeConfig } from '../../core/spots/SdkNativeConfig.ts';
import { randomItem } from '../../core/tools/random.ts';

/** An ad that a host delivers as data. */
export interface NativeSpotData {
  title?: string;
  desc?: string;
  clickBtnTxt?: string;
  /** One of the large pictures is shown; without any, one of the icons. */
  imgUrlList?: string[];
  iconUrlList?: string[];
  /** The mark that the host wants to see on its ads. */
  logoUrl?: string;
  icon?: string;
  /** The ad unit, for the records. */
  advertId: string;
  touchCallBack: () => void;
  /** Called for views without a title only: the others are closed by whoever opened them. */
  closeCallBack?: () => void;
  /** Tells the host that the ad was seen once more. */
  showCallBack?: () => void;
}

/** Draws an interstitial from what the host delivers, and reports what the player does with it. */
export class NativeSpot extends Script<Node2D> {
  readonly isSpot = true;
  private nativeData: NativeSpotData | undefined;
  private frame!: Node2D;
  private titleLabel: Node2D | undefined;

  override onAwake(): void {
    fillStage(this.owner);
    this.frame = this.owner.part('frame', Node2D);
    this.titleLabel = this.frame.child('titleLabel');
    if (this.titleLabel && SdkNativeConfig.SDKNativeAdLoadServerRes && servers.pictures) {
      void draw(this.frame.part('click/picture', Slot), `${servers.pictures}/oppo/q_ad/touch.png`);
      void draw(this.frame.part('close/close', Slot), `${servers.pictures}/oppo/q_ad/close.png`);
    }
  }

  override onDestroy(): void {
    logInfo('native spot node destroy');
  }

  /** Fills the view. Whoever opens it calls this once. */
  init(data: NativeSpotData): void {
    this.nativeData = data;
    const click = () => {
      adTrackPust('onclick', 'native_spot', data.advertId);
      this.callBackTouch();
    };
    const type = SdkNativeConfig.triggerMode === 0 ? 'pointertap' : 'pointerdown';
    for (const name of ['touch', 'click'] as const) this.frame.part(name, Node2D).on(type, click);
    this.showClose();
    this.write(data);
    this.showPictures(data);
  }

  callBackTouch(): void {
    this.nativeData?.touchCallBack();
  }

  callBackClose(): void {
    if (!this.titleLabel) this.nativeData?.closeCallBack?.();
    this.owner.destroy();
  }

  showCallBack(): void {
    this.nativeData?.showCallBack?.();
  }

  private showClose(): void {
    const { clickClose, closeAlpha, closeRange, closeSize } = SdkNativeConfig.getSpot();
    const close = this.frame.part('close', Node2D);
    close.on('pointerdown', () => this.callBackClose());
    close.visible = clickClose;
    close.alpha = closeAlpha / 255;
    close.resize(closeRange, closeRange);
    close.part('close', Node2D).resize(closeSize, closeSize);
  }

  private write({ title, desc, clickBtnTxt }: NativeSpotData): void {
    if (title && this.titleLabel) this.titleLabel.part('words', Label).text = title;
    if (desc) this.frame.part('desc', Label).text = desc;
    const button = this.frame.at('click/text');
    if (!(button instanceof Label)) return;
    // Quick-game hosts want to read what a press leads to.
    const words = page.qg ? '查看广告' : clickBtnTxt;
    if (words) button.text = words;
  }

  private showPictures({ imgUrlList, iconUrlList, logoUrl }: NativeSpotData): void {
    const large = randomItem(imgUrlList);
    const icon = randomItem(iconUrlList);
    if (large) void draw(this.frame.part('image', Slot), large);
    else if (icon) void draw(this.frame.part('icon', Slot), icon);
    if (logoUrl && this.titleLabel) void draw(this.titleLabel.part('logo', Slot), logoUrl);
  }
}

/** Shows a picture of the web when it has come. */
async function draw(place: Slot, address: string): Promise<void> {
  logInfo('===111=getOnlineSpriteTexture==222=', address, place.name === 'icon');
  if (await loadUrl(address)) place.url = address;
  else console.error('===========资源加载失败========', address);
}

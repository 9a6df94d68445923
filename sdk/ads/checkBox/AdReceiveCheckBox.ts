import { Label } from '../../../engine/flat/Label.ts';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import { Picture } from '../../../engine/flat/Picture.ts';
import { getScript } from '../../../engine/script/life.ts';
import { Script } from '../../../engine/script/Script.ts';
import { makePrefab } from '../../core/services/prefabs.ts';
import { state } from '../../core/state.ts';
import type { Point } from '../../core/TavoSdk.ts';
import { ButtonPair, isCheckBoxOffered, isTickedAtFirst } from './display.ts';

/** How the online record wants a claim by video to be marked. */
enum AdMarkType {
  /** As it is drawn. */
  unset = -1,
  none,
  videoAd,
  video,
}

/** The pictures for it, with their widths for each unit of height. */
const AD_MARKS: Record<number, { skin: string; ratio: number; faint?: boolean }> = {
  [AdMarkType.none]: { skin: '', ratio: 1 },
  [AdMarkType.videoAd]: { skin: 'sdkRes/sdk/videoAd.png', ratio: 54 / 40 },
  [AdMarkType.video]: { skin: 'sdkRes/sdk/video.png', ratio: 27 / 29, faint: true },
};

/** A check box with a video mark that can be laid over two buttons of any screen. */
export class AdReceiveCheckBox extends Script<Node2D> {
  /** How often one was offered since the page began. */
  static showCount = 0;

  checkBox!: Node2D;
  checkmark!: Node2D;
  adMark!: Picture;
  btns: readonly Node2D[] = [];
  /** Hears whether the box is ticked, each time the player changes it. */
  onCheckFun: ((ticked: boolean) => void) | undefined;

  /** Whether a claim plays a video. */
  get adVisible(): boolean {
    return this.adMark.visible;
  }
  set adVisible(on: boolean) {
    this.checkmark.visible = on;
    this.adMark.visible = on;
  }

  /** Offers the box for two buttons: the first claims with a video while it is ticked. */
  init(btn1: Node2D, btn2: Node2D, tips = ''): void {
    this.checkBox = this.owner.part('checkBox', Node2D);
    this.checkmark = this.checkBox.part('box/checkmark', Node2D);
    this.adMark = this.owner.part('ad', Picture);
    this.btns = [btn1, btn2];
    if (tips) this.checkBox.part('tips', Label).text = tips;
    this.dressMark();
    const offered = isCheckBoxOffered();
    this.checkBox.visible = offered;
    this.adMark.visible = false;
    if (!offered) return;
    AdReceiveCheckBox.showCount++;
    this.adVisible = isTickedAtFirst();
    new ButtonPair([btn1, btn2], this.adMark).arrange(AdReceiveCheckBox.showCount);
    this.checkBox.onTap(this, () => {
      this.adVisible = !this.checkmark.visible;
      this.onCheckFun?.(this.adVisible);
    });
  }

  private dressMark(): void {
    const look = AD_MARKS[state.adReceiveCheckBox.adMarkType ?? AdMarkType.unset];
    if (!look) return;
    const { adMark } = this;
    adMark.skin = look.skin;
    adMark.resize(adMark.height * look.ratio, adMark.height);
    if (look.faint) {
      adMark.pivot.x = adMark.width * 0.4;
      adMark.alpha = 0.6;
    }
  }
}

/** Adds the check box to a screen, for two of its buttons. */
export async function layOver(
  parent: Node2D,
  btn1: Node2D,
  btn2: Node2D,
  tips = '',
  boxPos?: Point,
  adPos?: Point,
): Promise<Node2D | undefined> {
  const widget = await makePrefab('sdkPref/sdk/AdReceiveCheckBox.json');
  if (!widget) return undefined;
  widget.name = 'adReceiveCheckBox';
  parent.addChild(widget);
  if (boxPos) widget.child('checkBox')?.position.copyFrom(boxPos);
  if (adPos) widget.child('ad')?.position.copyFrom(adPos);
  getScript(widget, AdReceiveCheckBox)?.init(btn1, btn2, tips);
  return widget;
}

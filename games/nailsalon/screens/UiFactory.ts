import type { PointData } from 'pixi.js';
import { answerOnce } from '../../../common/screens/answers.ts';
import { closeBox } from '../../../common/screens/closeBox.ts';
import { flyBetween } from '../../../common/screens/coins.ts';
import { makeScreen } from '../../../common/screens/makeScreen.ts';
import { Button } from '../../../engine/flat/Button.ts';
import { Label } from '../../../engine/flat/Label.ts';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import { Picture } from '../../../engine/flat/Picture.ts';
import { Shape } from '../../../engine/flat/Shape.ts';
import { isDestroyed } from '../../../engine/script/life.ts';
import { stage } from '../../../engine/stage/stage.ts';
import { AudioManager } from '../sound/AudioManager.ts';

const VIDEO_TIP = 'commonUI/VideoTip.scene';
const COIN = 'common/tips-09.png';
/** The middle of the coin in the counter, which stands there on all screens. */
const COUNTER = { x: 49, y: 119 };
/** Above all other screens. */
const NOTICE_Z = 9999;
const KEY = { width: 96, height: 104, mark: 60, top: 16 };
const MASK_EDGE = { x: 100, y: 200 };
/** What games have to say about healthy play in some countries, with the place of each line. */
const HEALTH = [
  ['健康游戏忠告', 294],
  ['抵制不良游戏，拒绝盗版游戏   注意自我保护，谨防受骗上当', 64],
  ['适度游戏益脑，沉迷游戏伤身   合理安排时间，享受健康生活', 64],
] as const;
const HEALTH_LINE = 40;

/** Parts that several screens share. Pledged. */
export class UiFactory {
  private static ins: UiFactory | undefined;

  static get Ins(): UiFactory {
    UiFactory.ins ??= new UiFactory();
    return UiFactory.ins;
  }

  /** Lets coins fly from a point into the counter, both as `parent` has them. */
  goldEffect(from: PointData, count = 10, parent: Node2D = stage, done?: () => void): void {
    flyBetween(parent.toStage(from), parent.toStage(COUNTER), {
      coin: COIN,
      count,
      ms: 500,
      apart: 50,
      done,
      landed: () => AudioManager.inst.playSound('Coins'),
    });
  }

  /** A button of one picture, which turns and grows about its middle. */
  createButton(parent: Node2D = stage, skin: string, tapped: () => void): Button {
    const button = new Button();
    button.face = { skin };
    button.middle = 'pivot';
    button.onTap(button, tapped);
    parent.addChild(button);
    return button;
  }

  /** The way out of the game, on hosts that ask for one. */
  createQuitBtton(parent?: Node2D, x = 0, y = 0, tapped = () => {}): Button {
    return this.createKey('kit/mark-home.png', { parent, x, y, tapped });
  }
  /** The way to what the game does with its players' data. */
  createPrivacyBtn(parent?: Node2D, x = 0, y = 0, tapped = () => {}): Button {
    return this.createKey('kit/lock.png', { parent, x, y, tapped });
  }

  /** A key like those of the menu. */
  private createKey(
    sign: string,
    { parent, x, y, tapped }: PointData & { parent?: Node2D; tapped: () => void },
  ): Button {
    const key = this.createButton(parent, 'kit/key-frame.png', tapped);
    const mark = new Picture(sign);
    mark.resize(KEY.mark, KEY.mark);
    mark.position.set((KEY.width - KEY.mark) / 2, KEY.top);
    key.addChild(mark);
    key.resize(KEY.width, KEY.height);
    key.position.set(x, y);
    return key;
  }

  /** Darkens everything below it and keeps touches from it. Its maker puts it in its place. */
  createMaskLayer(opacity = 1): Shape {
    const mask = new Shape();
    mask.opacity = opacity;
    mask.touch = 'solid';
    mask.position.set(-MASK_EDGE.x, -MASK_EDGE.y);
    mask.resize(stage.width + 2 * MASK_EDGE.x, stage.height + 2 * MASK_EDGE.y);
    return mask;
  }

  /** The advice on healthy play. */
  createHealthInfo(parent: Node2D = stage, x = 0, y = 0, fontSize = 22, color = '#000000'): Node2D {
    const info = new Node2D();
    for (const [at, [words, left]] of HEALTH.entries()) {
      const line = new Label(words, { face: 'text', fontSize, color });
      line.position.set(left, at * HEALTH_LINE);
      info.addChild(line);
    }
    info.position.set(x, y);
    parent.addChild(info);
    return info;
  }

  /** Reminds that only a whole video pays, and asks whether to go on with it. The first answer counts. It lies over all. */
  async createVideoNotViewTip(_parent?: Node2D, goesOn?: () => void, leaves?: () => void): Promise<void> {
    const tip = await makeScreen(VIDEO_TIP);
    if (!tip) return;
    const answer = answerOnce(
      () => !isDestroyed(tip),
      (act?: () => void) => {
        closeBox(tip);
        act?.();
      },
    );
    tip.find('goOn')?.onTap(tip, () => answer(goesOn));
    tip.find('leave')?.onTap(tip, () => answer(leaves));
    tip.zIndex = NOTICE_Z;
    stage.addChild(tip);
  }
}

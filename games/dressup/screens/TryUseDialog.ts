import { markVideo } from '../../../common/screens/claim.ts';
import { closeBox } from '../../../common/screens/closeBox.ts';
import { screenWith } from '../../../common/screens/ScreenScript.ts';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import { Picture } from '../../../engine/flat/Picture.ts';
import { Slot } from '../../../engine/flat/Slot.ts';
import { EventManager } from '../events/EventManager.ts';
import { between, dress, isPublished } from '../publisher/between.ts';
import { daysSince } from '../save/daysSince.ts';
import { GameManager } from '../save/GameManager.ts';
import { LOOK_ON_TRIAL } from '../save/pay.ts';
import { BELOW_CAMERA, lowerOnTall } from './display.ts';

/** A level that is offered, from 1 on; or a garment of the player's own colours. */
const level = (gate: number) => ({ gate });
const garment = (special: number) => ({ special });

/** Looks that are offered one after the other, from the first again on each day. */
const tryArray = [
  level(56),
  garment(12),
  level(60),
  garment(10),
  level(58),
  garment(11),
  level(47),
  garment(8),
  level(51),
  garment(9),
  level(55),
  garment(3),
  level(47),
  garment(7),
  level(59),
  garment(4),
  level(57),
];

const TICKED = { box: 'common/2-13.png', pass: 'common/2-20.png' };
/** Without the tick, the button below leads to the video, too. */
const OPEN = { box: 'common/2-14.png', pass: 'common/2-19.png' };

const parts = { icon0: Slot, videoBtn: Node2D, selectImg: Picture, passBtn: Picture, spLayertop: Node2D };

/** The older offer before a run, with looks in a fixed order. */
export class TryUseDialog extends screenWith(parts) {
  isGateSelect = true;
  /** The offered level, unless a garment is offered. */
  gate = 39;
  special = 0;
  private readonly game = GameManager.getIns();

  override onAwake(): void {
    super.onAwake();
    this.onTap(this.videoBtn, this.videoClick);
    markVideo(this.videoBtn, 'ad', LOOK_ON_TRIAL);
    this.onTap(this.selectImg, this.selectClick);
    this.onTap(this.passBtn, this.closeClick);
    lowerOnTall(this.spLayertop, BELOW_CAMERA);
    this.changeSelectGateSt();
    this.chooseOffer();
    void dress('offer', this, {
      passBtn: this.passBtn,
      selectImg: this.selectImg,
      choose: (isPlain) => this.choose(isPlain),
      leave: () => closeBox(this.owner),
    });
  }

  private chooseOffer(): void {
    const { gameInfo } = this.game;
    if (daysSince(gameInfo.popTrailTime) !== 0 || gameInfo.trial >= tryArray.length) gameInfo.trial = 0;
    Object.assign(this, tryArray[gameInfo.trial]);
    this.icon0.url = this.special ? `level/D-${this.special}.png` : `level/1-${this.gate}.png`;
  }

  private videoClick(): void {
    this.watchVideo(this.accept, { next: LOOK_ON_TRIAL, tip: '观看完整视频才能解锁' });
  }

  private accept(): void {
    const { game, special, gate } = this;
    game.gameInfo.trial = (game.gameInfo.trial + 1) % tryArray.length;
    game.gameInfo.popTrailTime = Date.now();
    game.isTrail = true;
    game.setStorage();
    if (special) EventManager.getIns().emit('EVENT_SKIP_SPECIAL', special);
    else EventManager.getIns().emit('EVENT_SKIP_LEVEL', gate);
    closeBox(this.owner);
  }

  private selectClick(): void {
    this.choose(!this.isGateSelect);
  }

  /** The button below begins the level that is set up, or shows the video. */
  private choose(isPlain: boolean): void {
    this.isGateSelect = isPlain;
    this.changeSelectGateSt();
  }

  private changeSelectGateSt(): void {
    const { box, pass } = this.isGateSelect ? TICKED : OPEN;
    this.selectImg.skin = box;
    this.passBtn.skin = pass;
  }

  private closeClick(): void {
    if (this.isGateSelect) closeBox(this.owner);
    else this.videoClick();
  }

  /** Whoever declines makes the level that is set up. A run that has begun already doesn't begin again. */
  override onDisable(): void {
    const start = () => void EventManager.getIns().emit('EVENT_START');
    if (isPublished()) void between('start').then(start);
    else start();
  }
}

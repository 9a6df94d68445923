import type { PointData } from 'pixi.js';
import { countTo } from '../../../../common/screens/celebrate.ts';
import { bounce, comeIn } from '../../../../common/screens/motion.ts';
import { screenWith } from '../../../../common/screens/ScreenScript.ts';
import { Button } from '../../../../engine/flat/Button.ts';
import { Label } from '../../../../engine/flat/Label.ts';
import { Node2D } from '../../../../engine/flat/Node2D.ts';
import type { Panel } from '../../../../engine/flat/Panel.ts';
import { registerScript } from '../../../../engine/script/registry.ts';
import { screenTweens } from '../../../../engine/time/Tweens.ts';
import { UserStore } from '../../save/UserStore.ts';
import { Stick } from '../../screens/hud/Stick.ts';
import type { HotelHud, RideDisplay } from '../outside/HotelHud.ts';
import { Pie } from './Pie.ts';
import { burstStars, showGuide, showStars } from './stars.ts';

const parts = {
  touchRoot: Node2D,
  joystickRoot: Node2D,
  joystickFg: Button,
  goldLabel: Label,
  setBtn: Button,
  starRoot: Node2D,
  star: Node2D,
  starLabel: Label,
  starFg: Node2D,
  starMask: Node2D,
  levelLabel: Label,
  guideRoot: Node2D,
  /** What a ride shows: its time, its picture, and the part of it that is over. */
  buffShow: Node2D,
  buffTime: Label,
  dulunShow: Node2D,
  mumaShow: Node2D,
  feitanShow: Node2D,
  zhezhao: Node2D,
};

const STAR = 'UIRes/hotel/kit/star.png';
/** From where guide pictures come. */
const ASIDE = { shiftX: -600 };
const GUIDE_MS = 240;
/** A ride's disc beats in its last seconds. */
const LAST = 10;
const STILL = { x: 0, y: 0 };

/** What is seen over the hotel: gold, stars, the stick, the ride, and what to do next. */
export class Display extends screenWith(parts) implements HotelHud {
  /** Opens the settings. */
  declare openSettings: () => void;
  /** A box asks the player something, or is on its way. */
  declare isAsked: () => boolean;
  declare private stick: Stick;
  declare private pie: Pie;
  private level = 0;
  private guide = 0;

  override onAwake(): void {
    super.onAwake();
    this.stick = new Stick(this.owner as Panel, this.touchRoot, this.joystickRoot, this.joystickFg);
    this.pie = this.zhezhao.addChild(new Pie(this.zhezhao.width / 2));
    this.onTap(this.setBtn, () => this.openSettings());
    this.goldLabel.text = UserStore.getUserData('gold');
    this.refreshStarUI();
  }

  /** Nobody walks while he is asked. A finger that stays down leads on when the box has closed. */
  get joystickVector(): { x: number; y: number } {
    return this.isAsked() ? STILL : this.stick.vector;
  }

  refreshGoldUI(): void {
    countTo(this.goldLabel, UserStore.getUserData('gold'));
  }

  refreshStarUI(): void {
    showStars(this);
    const level = UserStore.getUserData('hotelLevel');
    if (this.level > 0 && level > this.level) this.celebrateLevel();
    this.level = level;
  }
  private celebrateLevel(): void {
    this.star.angle = 0;
    screenTweens.to<Node2D>(this.star, { angle: 360 }, 400, { ease: 'backOut' });
  }

  /** The hotel's player can't be hurt. */
  refreshPlayerHealthUI(): void {}

  addMoneyEffectUI({ moneyCount, screenPos }: { moneyCount: number; screenPos: PointData }): void {
    const landed = () => bounce(this.star, 1.15, 90);
    burstStars({ skin: STAR, count: moneyCount, from: screenPos, to: this.starRoot.position, landed });
  }

  showGuideUI(on: boolean, { guideId } = { guideId: 0 }): void {
    const guide = on ? guideId : 0;
    if (guide === this.guide) return;
    this.guide = guide;
    showGuide(this.guideRoot, on, guideId);
    const shown = this.guideRoot.find(`guide${guide}`);
    if (!shown) return;
    shown.visible = false;
    comeIn(shown, ASIDE, GUIDE_MS);
  }

  showRide({ ride, secondsLeft, over }: RideDisplay): void {
    this.buffShow.visible = ride > 0;
    [this.dulunShow, this.mumaShow, this.feitanShow].forEach((picture, at) => {
      picture.visible = at + 1 === ride;
    });
    const [minutes, seconds] = [Math.floor(secondsLeft / 60), secondsLeft % 60].map(twoDigits);
    this.buffTime.text = `${minutes}:${seconds}`;
    this.pie.over = over;
    if (ride > 0 && secondsLeft <= LAST) bounce(this.buffShow, 1.06, 500);
  }
}

const twoDigits = (count: number): string => String(count).padStart(2, '0');

registerScript('hotel/Display', Display);

import { Picture } from '../../../../engine/flat/Picture.ts';
import { stage } from '../../../../engine/stage/stage.ts';
import { screenTimers } from '../../../../engine/time/Timers.ts';
import { screenTweens } from '../../../../engine/time/Tweens.ts';

const HAND = 'sdkRes/sdk/hand/img_hand_1.png';
const SIZE = 0.62;
/** Above all screens. */
const Z_ORDER = 500;
/** From where to where it swipes, as shares of the stage's height. */
const FROM = 2 / 5;
const TO = 3 / 5;
const SWIPES_MS = 500;
const RESTS_MS = 300;

/** Shows again and again how to swipe, until the stage hears `closeHandAi_MoveDown`. */
export class SwipeHand extends Picture {
  constructor() {
    super(HAND);
    this.touch = 'none';
    this.scale.set(SIZE);
    this.zIndex = Z_ORDER;
    this.x = stage.width / 2;
    stage.addChild(this);
    stage.events.once('closeHandAi_MoveDown', this, this.close);
    this.swipe();
  }

  private swipe(): void {
    this.y = stage.height * FROM;
    const rest = () => screenTimers.once(RESTS_MS, this, this.swipe);
    screenTweens.to<SwipeHand>(this, { y: stage.height * TO }, SWIPES_MS, { done: rest });
  }

  private close(): void {
    console.log('closeHandAi_MoveDown');
    this.destroy();
  }
}

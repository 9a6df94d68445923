import type { PointData } from 'pixi.js';
import { flyBetween } from '../../../common/screens/coins.ts';
import { AudioManager } from '../sound/AudioManager.ts';
import { SoundNames } from '../sound/SoundNames.ts';

const COIN = 'common/tips-09.png';
/** The middle of the coin in the counter, which stands there on all screens. */
const COUNTER = { x: 49, y: 119 };

/** Parts that several screens share. */
export class UiFactory {
  private static ins: UiFactory | undefined;

  static get Ins(): UiFactory {
    UiFactory.ins ??= new UiFactory();
    return UiFactory.ins;
  }

  /** Lets coins fly from a point of the stage into the counter. */
  goldEffect(from: PointData, count = 10, done?: () => void): void {
    flyBetween(from, COUNTER, {
      ...{ coin: COIN, count, ms: 500, apart: 50, done },
      landed: () => AudioManager.inst.playSound(SoundNames.Coins),
    });
  }
}

import type { Object3D } from 'three';
import { endLife } from '../../../engine/script/life.ts';
import { type TweenOptions, tweens } from '../../../engine/time/Tweens.ts';
import { turn } from '../../../engine/world/turns.ts';
import { ModelManager } from '../start/ModelManager.ts';

/** A new garment comes with a swing, and a finished one is shown from all sides: degrees, and milliseconds. */
const SWING = { from: -50, ms: 480 };
const TWIRL = { from: -360, ms: 1300 };

/** The stand that carries the garment while it is painted. It turns on its axis. */
export class Stand {
  /** The garment on it. */
  cloth: Object3D | null = null;
  private readonly way = { yaw: 0 };

  /** The node that turns; pinyin yijia: a clothes stand. */
  constructor(readonly yijia: Object3D) {}

  /** Hangs a new garment on it, in the place of the one before. */
  dressCloth(modelId: number): Object3D {
    this.clear();
    this.cloth = ModelManager.getIns().getRes(`yifu${modelId}`);
    this.yijia.add(this.cloth);
    this.turnFrom(SWING.from, SWING.ms, 'backOut');
    return this.cloth;
  }

  /** Shows the finished garment from all sides. */
  twirl(): void {
    this.turnFrom(TWIRL.from, TWIRL.ms, 'sineInOut');
  }

  /** Comes round to the front. */
  private turnFrom(yaw: number, ms: number, ease: TweenOptions['ease']): void {
    const { way } = this;
    tweens.stop(way);
    way.yaw = yaw;
    const step = () => turn(this.yijia, 0, way.yaw, 0);
    step();
    tweens.to(way, { yaw: 0 }, ms, { ease, step });
  }

  clear(): void {
    if (this.cloth) endLife(this.cloth);
    this.cloth = null;
    tweens.stop(this.way);
    turn(this.yijia, 0, 0, 0);
  }
}

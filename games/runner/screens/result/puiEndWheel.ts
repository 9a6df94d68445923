import { endWheel } from '../../../../sdk/index.ts';
import { clickSound } from '../Panel_ParentClass.ts';

/** The dial that multiplies a reward, on the parts of the classic result. */
export class puiEndWheel extends endWheel {
  protected override tellsEverybody = true as const;
  /** A new `coinNum` is seen with the next tick. */
  override updateRate = (rate: number) => this.updateGoldbar(rate);

  /** Begins to swing, for a new reward. */
  start(coinNum: number): void {
    this.coinNum = coinNum;
    this.direction = 1;
    // The race before may have earned more.
    this.updateGoldbar(this.rate);
    void this.initEndDuobei({ btnSoundFun: clickSound });
  }

  stop(): void {
    this.isPauseAni = true;
  }
}

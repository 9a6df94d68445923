/*
 * Answers each request for recommendations with no: whatever is to be shown reports false, and
 * `init` and the hiding methods do nothing. No state is kept, so the calls may come in any order.
 */
import type { Node2D } from '../../engine/flat/Node2D.ts';
import type { OnlineRecord } from '../core/online/record.ts';

/** Shows the player other games of the house, if the online record names any. */
export class SdkRecommend {
  static init(_record: OnlineRecord): void {}

  static canShowRecom(): boolean {
    return false;
  }

  /**
   * The promise resolves to false and doesn't reject, so a caller can go on as after an
   * interstitial that wasn't shown.
   */
  static async showRecomSpot(_isAuto = false): Promise<boolean> {
    return false;
  }
  static async hideRecomSpot(): Promise<void> {}

  static async showRecomBanner(): Promise<boolean> {
    return false;
  }
  static async hideRecomBanner(): Promise<void> {}

  static async showRecomBox(_line = 1): Promise<boolean> {
    return false;
  }
  static async hideRecomBox(): Promise<void> {}

  static async showRecomSide(_options?: unknown): Promise<boolean> {
    return false;
  }
  static async hideRecomSide(): Promise<void> {}

  static async showRecomIcon(_node?: Node2D): Promise<boolean> {
    return false;
  }
  static hideRecomIcon(_parent?: Node2D): void {}

  static async showRecomBtn(_parent: Node2D, _isRun = false): Promise<boolean | undefined> {
    return false;
  }
}

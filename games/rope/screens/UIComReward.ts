import { InstanceT } from '../tool/InstanceT.ts';
import { BaseSingleUICon } from './base/BaseSingleUICon.ts';

/** A reward that nothing gives yet. */
@InstanceT.DecorateInstance
export class UIComReward extends BaseSingleUICon {
  static readonly instance: UIComReward;
  protected readonly _UI = 'Reward';
}

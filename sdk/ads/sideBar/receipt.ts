import { parseRecord } from '../../core/online/record.ts';
import { SdkCache } from '../../core/store/SdkCache.ts';
import { dateChange } from '../../core/tools/dates.ts';

/** Where it is kept whether the player has taken the reward. */
export const RewardDataKey = 'SDK_Slider';

/** Whether the player has taken the reward, and when. */
interface Receipt {
  receive: boolean;
  time: number;
}

export function getReceiveData(): Receipt {
  const { receive, time } = parseRecord<Receipt>(SdkCache.getItem(RewardDataKey, '')) ?? {};
  return typeof receive === 'boolean' && typeof time === 'number' ? { receive, time } : initSaveData();
}

/** The player has never taken a reward. */
export function initSaveData(): Receipt {
  return setSaveDate({ receive: false, time: 0 });
}

export function setSaveDate(receipt: Receipt): Receipt {
  SdkCache.setItem(RewardDataKey, JSON.stringify(receipt));
  return receipt;
}

/** Whether the reward can be taken: it is free once a day. */
export function checkSliderBarReward(): boolean {
  const { receive, time } = getReceiveData();
  const free = !receive || dateChange(time);
  if (receive && free) setSaveDate({ receive: false, time });
  return free;
}

/** The player takes the reward now. */
export function setSaveData(): void {
  setSaveDate({ receive: true, time: Date.now() });
}

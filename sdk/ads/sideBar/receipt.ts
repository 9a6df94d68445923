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

/** What is known of it, once somebody has asked. */
let _receiveData: Receipt | undefined;

export function getReceiveData(): Receipt {
  _receiveData ??= readReceipt();
  return _receiveData ?? initSaveData();
}

function readReceipt(): Receipt | undefined {
  const { receive, time } = parseRecord<Receipt>(SdkCache.getItem(RewardDataKey, '')) ?? {};
  return typeof receive === 'boolean' && typeof time === 'number' ? { receive, time } : undefined;
}

/** The player has never taken a reward. */
export function initSaveData(): Receipt {
  _receiveData = { receive: false, time: 0 };
  setSaveDate();
  return _receiveData;
}

/** Keeps what is known for the next visit. */
export function setSaveDate(): void {
  if (_receiveData) SdkCache.setItem(RewardDataKey, JSON.stringify(_receiveData));
}

/** Whether the reward can be taken: it is free once a day. */
export function checkSliderBarReward(): boolean {
  const receipt = getReceiveData();
  if (receipt.receive && dateChange(receipt.time)) {
    receipt.receive = false;
    setSaveDate();
  }
  return !receipt.receive;
}

/** The player takes the reward now. */
export function setSaveData(): void {
  Object.assign(getReceiveData(), { receive: true, time: Date.now() });
  setSaveDate();
}

import { parseRecord } from '../../core/online/record.ts';
import { SdkCache } from '../../core/store/SdkCache.ts';
import { dateChange } from '../../core/tools/dates.ts';

const KEY = 'SDK_Slider';

/** Whether the player has taken the reward, and when. */
interface Receipt {
  receive: boolean;
  time: number;
}

const NONE: Receipt = { receive: false, time: 0 };

function read(): Receipt {
  const { receive, time } = parseRecord<Receipt>(SdkCache.getItem(KEY, '')) ?? {};
  return typeof receive === 'boolean' && typeof time === 'number' ? { receive, time } : write(NONE);
}

function write(receipt: Receipt): Receipt {
  SdkCache.setItem(KEY, JSON.stringify(receipt));
  return receipt;
}

/** The reward can be taken once a day. */
export function isRewardFree(): boolean {
  const { receive, time } = read();
  if (receive && dateChange(time)) write({ receive: false, time });
  return !receive || dateChange(time);
}

export function noteReward(): void {
  write({ receive: true, time: Date.now() });
}

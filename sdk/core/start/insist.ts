import { within } from '../hall/within.ts';
import { logInfo } from '../log.ts';
import { SdkUtils } from '../tools/SdkUtils.ts';

const AGAIN_MS = 5000;
const MOST_TRIES = 6;

/**
 * Asks for a file that a whole visit depends on, and asks again while none comes. An answer to an earlier question
 * counts, too: a slow network is not a lost one. In the end there may be nothing.
 */
export async function insist<Value>(ask: () => Promise<Value>): Promise<Value | undefined> {
  let answer: { value: Value } | undefined;
  const { promise: answered, resolve } = SdkUtils.withResolvers<void>();
  for (let tries = 0; !answer && tries < MOST_TRIES; tries++) {
    ask().then(
      (value) => {
        answer ??= { value };
        resolve();
      },
      (error) => logInfo('重试', error),
    );
    await within(AGAIN_MS, answered);
  }
  return answer?.value;
}

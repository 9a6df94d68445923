import { state } from '../state.ts';
import { endAsking } from '../user/asked.ts';

/** Mini-game hosts want consent and real names before anything else. In the hall, the app has asked. */
export async function initFirstYinSi(): Promise<void> {
  if (state.isWebsub || state.IsNative) return endAsking();
  console.log('===============initFirstYinSi=================');
  if (state.isProtocol === 1) {
    endAsking();
    await Verified();
  } else await showYinsixieyi();
}

/** Asks for consent to the documents, then for the real name (pinyin yinsi xieyi: privacy agreement). */
export async function showYinsixieyi(resolve = () => {}): Promise<void> {
  const { askConsent } = await import('../panels/consent.ts');
  await askConsent();
  resolve();
}

/** Asks for the player's real name, if the online record wants it. */
export async function Verified(resolve = () => {}): Promise<void> {
  const { checkRealName } = await import('../panels/realName.ts');
  await checkRealName();
  resolve();
}

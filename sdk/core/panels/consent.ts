import { getScript } from '../../../engine/script/life.ts';
import { makePrefab } from '../services/prefabs.ts';
import { state } from '../state.ts';
import { readWhole } from '../store/wholeValue.ts';
import { endAsking, whenAsked } from '../user/asked.ts';
import { CONSENT, privacyPanel } from './ConsentPanel.ts';
import { checkRealName } from './realName.ts';

/** Whether the player has agreed to both documents on this device. */
const hasConsent = () => readWhole<number>(CONSENT, 1) === 0;

/**
 * Whether anything may be sent that says who the player is. Where the host has asked for consent, it may; where the
 * SDK asks, the answer waits for the player's.
 */
export async function mayBeKnown(): Promise<boolean> {
  if (hasConsent()) return true;
  await whenAsked();
  return state.isProtocol === 1 || hasConsent();
}

/** Asks for consent where it hasn't been given, then for the player's real name. */
export async function askConsent(): Promise<void> {
  if (!hasConsent()) await openConsent();
  endAsking();
  await checkRealName();
}

/** Shows the panel until the player has made up their mind. */
export async function openConsent(): Promise<void> {
  const panel = await makePrefab('sdkPref/privacy/privacyPanel.json');
  if (!panel) return;
  await new Promise<void>((resolve) => {
    const script = getScript(panel, privacyPanel);
    if (!script) return resolve();
    script.okCallBack = resolve;
    state.sdkRoot.addChild(panel);
  });
}

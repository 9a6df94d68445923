import { getScript } from '../../../engine/script/life.ts';
import { makePrefab } from '../services/prefabs.ts';
import { state } from '../state.ts';
import { readWhole } from '../store/wholeValue.ts';
import { CONSENT, privacyPanel } from './ConsentPanel.ts';
import { checkRealName } from './realName.ts';

/** Whether the player has agreed to both documents: before, nothing is sent that says who they are. */
export const hasConsent = () => readWhole<number>(CONSENT, 1) === 0;

/** Asks for consent where it hasn't been given, then for the player's real name. */
export async function askConsent(): Promise<void> {
  if (!hasConsent()) await openConsent();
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

import { storage } from '../../../engine/storage.ts';
import { getOpenIdUuid } from '../identity.ts';
import { logInfo } from '../log.ts';
import { makePrefab } from '../services/prefabs.ts';
import { state } from '../state.ts';
import { readWhole } from '../store/wholeValue.ts';
import { Verified } from './RealNamePanel.ts';
import { isKnown } from './realNameServer.ts';

/** "true" once the player has passed the check on this device. */
const PASSED = 'morvik_ageAppropriateOk';

/** Asks for the player's real name, if the online record wants it and it isn't known yet. */
export async function checkRealName(): Promise<void> {
  if (readWhole(PASSED, false)) return logInfo('已经通过实名认证');
  if (!state.isVerified || state.isWebsub || (await isKnown(getOpenIdUuid()))) return;
  if (await openRealName()) storage.set(PASSED, 'true');
}

/** Shows the panel until the player has passed the check. Tells whether there was a panel to pass it in. */
export async function openRealName(): Promise<boolean> {
  const panel = await makePrefab('sdkPref/privacy/verifiedPre.json');
  if (!panel) return false;
  await new Promise<void>((resolve) => {
    Verified.callback = resolve;
    state.sdkRoot.addChild(panel);
  });
  return true;
}

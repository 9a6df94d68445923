import { within } from '../hall/within.ts';
import { getOpenid } from '../identity.ts';
import { page } from '../page.ts';
import { analytics } from '../report/events.ts';
import { state } from '../state.ts';

/** A kit that takes longer to start does so beside the game. */
const STARTS_MS = 5000;

/** Starts the analytics kit on the hosts that bring one. */
export async function initGe(): Promise<void> {
  const { geAccessToken } = state.sdk.ptAdConfig;
  if (geAccessToken) page.geAccessToken = geAccessToken;
  if (!state.isKuaishou && !state.isHuawei && !state.isTt && !state.isWx) return;
  const [kit, accessToken, openid] = [analytics(), page.geAccessToken, getOpenid()];
  if (!kit || !accessToken || !openid) return;
  state.geOpen = true;
  await within(STARTS_MS, kit.init({ accessToken: String(accessToken), openid }));
}

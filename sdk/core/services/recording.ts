import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { getScript } from '../../../engine/script/life.ts';
import { LuPingState } from '../constants.ts';
import { logInfo } from '../log.ts';
import { state } from '../state.ts';
import type { Point } from '../TavoSdk.ts';
import { makePrefab } from './prefabs.ts';

// Screen recording (pinyin: lu ping), where the host can do it.

export function startLuPing(seconds = 300): void {
  if (state.luPingSt !== LuPingState.idle) return;
  state.luPingSt = LuPingState.recording;
  state.sdk.startLuPing(seconds);
  logInfo('开始录屏');
}

export function pauseLuPing(): void {
  if (state.luPingSt !== LuPingState.recording) return;
  state.luPingSt = LuPingState.paused;
  state.sdk.pauseLuPing();
}

export function resumeLuPing(): void {
  if (state.luPingSt !== LuPingState.paused) return;
  state.luPingSt = LuPingState.recording;
  state.sdk.resumeLuPing();
}

/** Ends the recording; `stopped` is called when the host has it ready. */
export function stopLuPing(stopped: () => void = () => {}): void {
  if (state.luPingSt === LuPingState.idle) return;
  state.luPingSt = LuPingState.idle;
  state._onLuPingStop = stopped;
  state.sdk.stopLuPing();
  logInfo('结束录屏');
}

export function shareLuPing(call: (result: number) => void): void {
  state.sdk.shareLuPing(call);
}

/** Adds the recording key, on the one host that has it. Pledged. */
export async function addLuPingBtn(
  place: { node?: Node2D; vec?: Partial<Point>; isWhite?: boolean } = {},
): Promise<void> {
  if (!state.isTt) return;
  const button = await makePrefab('sdkPref/sdk/LuPingBtn.json');
  if (!button) return;
  (place.node ?? state.sdkRoot).addChild(button);
  if (place.vec) button.position.set(place.vec.x ?? 0, place.vec.y ?? 0);
  // The key has made itself known when it woke.
  state._luPingBtn?.init(place.isWhite);
}

/** Offers the player to send the last recording to friends. `call` hears how it went, as for `shareLuPing`. Pledged. */
export async function showShareVideo(call?: (result: number) => void): Promise<void> {
  if (!state.isTt) return;
  const panel = await makePrefab('sdkPref/sdk/ShareVideo.json');
  if (!panel) return;
  // It has come with the panel.
  const { ShareVideo } = await import('../../ads/keys/ShareVideo.ts');
  const script = getScript(panel, ShareVideo);
  if (script) script.shareCall = call;
  state.sdkRoot.addChild(panel);
}

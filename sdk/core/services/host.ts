import { Node2D } from '../../../engine/flat/Node2D.ts';
import { PlatformFlags } from '../constants.ts';
import type { ModalOptions, SystemInfo } from '../host/PlatformBase.ts';
import { ANDROID_CLASS, SdkNativeUtils } from '../host/SdkNativeUtils.ts';
import { isPlatform } from '../identity.ts';
import { DotManager } from '../report/DotManager.ts';
import { state } from '../state.ts';
import { makePrefab } from './prefabs.ts';

// What the host does for the game. Where it can't, nothing happens, and answers are harmless.

export function onShow(call: () => void): void {
  state.sdk.onShow(call);
}

export function onHide(call: () => void): void {
  state.sdk.onHide(call);
}

export function login(): void {
  void state.sdk.login();
}

export function showToast(text: string): void {
  state.sdk.showToast(text);
}

export function showLoading(title = ''): void {
  state.sdk.showLoading({ title });
}

export function hideLoading(): void {
  state.sdk.hideLoading();
}

/** Asks the player something; `confirm` or `cancel` is called with the answer. */
export function showModal(options: ModalOptions = {}): void {
  state.sdk.showModal({
    success(result) {
      if (result?.confirm) options.confirm?.();
      else if (result?.cancel) options.cancel?.();
    },
    ...options,
  });
}

/** Shows the key of the host's game club, in the place of a node if one is given. */
export function showForum(place: unknown): void {
  if (!state.isWx) return;
  state.sdk.showForum(place instanceof Node2D ? styleFrom(place) : place);
}

function styleFrom(node: Node2D): object {
  node.visible = true;
  const { x, y } = node.toStage({ x: 0, y: 0 });
  const scale = state.screenScale;
  const style = {
    left: (x + node.pivot.x) * scale,
    top: (y + node.pivot.y) * scale,
    width: node.width * scale,
    height: node.height * scale,
  };
  return { icon: '', style };
}

export function closeForum(): void {
  state.sdk.closeForum();
}

export function setRankingData(key: string, score: number, extend?: unknown): void {
  state.sdk.setRankingData(key, score, extend);
}

export function setClipboardData(text: unknown): Promise<void> {
  return state.sdk.setClipboardData(text);
}

export function shareAppMessage(): Promise<boolean> {
  return state.sdk.shareAppMessage();
}

/** Pledged. */
export function showShare(_type?: unknown): void {
  if (state.shareData.length > 0) void state.sdk.shareAppMessage();
}

/** Leads to another game, and reports the jump. */
export async function jumpApp(data: { jumpData: unknown; id: string }, type?: string): Promise<void> {
  const jumped = await state.sdk.jumpApp(data.jumpData);
  if (jumped && type) DotManager.setadtrack(data.id, type);
}

export function clearData(): void {
  void state.sdk.clearData();
}

/** Empties the storage and ends the game, which then starts anew. */
export async function startAnew(): Promise<void> {
  await state.sdk.clearData();
  state.sdk.quitGame();
}

export function quitGame(): void {
  state.sdk.quitGame();
}

export function needsHttps(): boolean {
  return state.sdk.needsHttps();
}

export function getSystemInfoSync(): SystemInfo {
  return state._sysInfo;
}

export function saveImageToPhotosAlbum(_options: unknown = {}): void {}

export function vibrateShort(): void {
  state.sdk.vibrateShort();
}

export function vibrateLong(): void {
  state.sdk.vibrateLong();
}

/** Up to 300 ms, short vibrations follow one another; above, there is one long one. */
export function vibrateCustom(time: number): void {
  if (time > 300) vibrateLong();
  else for (let left = time, delay = 1; left >= 0; left -= 30, delay += 10) setTimeout(vibrateShort, delay);
}

/** The sales channel of a native engine shell. */
export function getNativeSys(): string {
  return getStringValue('channel');
}

export function getStringValue(key: string): string {
  if (isPlatform(PlatformFlags.ios)) return 'ios';
  if (!isPlatform(PlatformFlags.android)) return '';
  return String(SdkNativeUtils.callStaticMethod(ANDROID_CLASS, 'getStringValue', key) ?? '');
}

/** Adds a key with which the player can forget everything and start anew. Pledged. */
export async function addClearDataBtn(parent: Node2D): Promise<void> {
  const key = await makePrefab('sdkPref/sdk/clearDataBtn.json');
  if (key && !parent.destroyed) parent.addChild(key);
}

/** Pledged; nothing is behind it in this version. */
export function addTestMenu(_menu?: unknown): void {}

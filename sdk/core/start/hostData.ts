import { VERSION } from 'pixi.js';
import { stage } from '../../../engine/stage/stage.ts';
import { SdkAD } from '../../ads/SdkAD.ts';
import type { HostName } from '../constants.ts';
import type { PlatformBase } from '../host/PlatformBase.ts';
import { logInfo } from '../log.ts';
import { get2 } from '../net/post.ts';
import { page } from '../page.ts';
import { DotManager } from '../report/DotManager.ts';
import { state } from '../state.ts';
import { SdkCache } from '../store/SdkCache.ts';
import type { StartOptions } from '../TavoSdk.ts';
import { miniGameHosts } from './hosts.ts';

/** The design against which `_gameScale` measures the stage. */
const DESIGN = { width: 720, height: 1280 };

/** Connects the SDK to its host: from here on, the facade speaks for this adapter. */
export function connect(adapter: PlatformBase, options: StartOptions): void {
  adapter.init(options);
  _initPlatformSdk(adapter);
  logInfo('平台 ', adapter.ptName);
  logInfo('sdk版本 ', state.SDKVersionString);
  logInfo('PixiJS版本 ', VERSION);
  initPlatform();
  DotManager.init();
  SdkAD.init();
}

/** Takes over what the page's settings say of the game on this host. */
export function _initPlatformSdk(adapter: PlatformBase): void {
  const { ptName } = adapter;
  Object.assign(state, { [`is${ptName[0]!.toUpperCase()}${ptName.slice(1)}`]: true });
  // Whoever is new stays so for the whole visit, also when a foreign host's adapter comes after its stand-in.
  state.newPlayer ||= SdkCache.getItem(SdkCache.NEW_PLAYER, true);
  if (state.newPlayer) SdkCache.setItem(SdkCache.NEW_PLAYER, false);
  state.sdk = adapter;
  state._logDebug = true;
  state._curPtId = state.platformIds[ptName as keyof typeof state.platformIds];
  state._qGameId = text(page.oppoGetOnlineDataId);
  if (miniGameHosts.includes(ptName as HostName)) {
    // A game has an id and a version of its own there, in page globals like `wxqGameId`.
    adapter.ptVersion = (page[`${ptName}GameVersion`] as number | undefined) ?? 1;
    state._qGameId = text(page[`${ptName}qGameId`]);
  }
  if (ptName === 'ios' || ptName === 'web') state._qGameId = '';
  if (ptName === 'ios') adapter.ptVersion = (page.iosGameVersion as number | undefined) ?? 1;
  if (ptName === 'web') adapter.ptAdConfig = { nativeid: ['123'] };

  const { protocoltype, ageAppropriate, qqShareTitle, qqShareImageUrl } = page.tavoAd?.[ptName] ?? {};
  if (protocoltype) state.protocoltype = Number(protocoltype);
  if (ageAppropriate) state.ageAppropriate = ageAppropriate;
  if (qqShareTitle) page.morvik_qqShareTitle = qqShareTitle;
  if (qqShareImageUrl) page.morvik_qqShareImageUrl = qqShareImageUrl;
}

/** Asks the host about its screen. */
export function initPlatform(): void {
  const info = state.sdk.getSystemInfoSync();
  info.platformVersionCode ??= info.SDKVersion;
  info.system ??= info.osVersionName;
  state._sysInfo = info;
  logInfo('宿主 ', info.appName);
  state._screenScale = info.screenWidth / stage.width;
  const [shorter, longer] = [stage.width, stage.height].sort((one, other) => one - other) as [number, number];
  state._gameScale = Math.min(shorter / DESIGN.width, longer / DESIGN.height);
  if (state.sdk.shareUrl) void get2(state.sdk.shareUrl, takeShareList);
}

function takeShareList(answer?: string): void {
  try {
    const list: unknown = JSON.parse(answer ?? '');
    if (Array.isArray(list)) state.shareData = list;
  } catch {
    // Without a list there is nothing to share.
  }
}

function text(value: unknown): string {
  return value ? String(value) : '';
}

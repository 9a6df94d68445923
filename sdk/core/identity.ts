import { PlatformFlags } from './constants.ts';
import type { LaunchOptions } from './host/PlatformBase.ts';
import { logInfo } from './log.ts';
import type { OnlineRecord } from './online/record.ts';
import { state } from './state.ts';
import { SdkCache } from './store/SdkCache.ts';

const LETTERS = '0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz';

/** The player's id on the host, as the host gave it. */
export function getOpenid(): string {
  return SdkCache.getItem('openid', state.openId);
}

export function setOpenid(id: string | undefined): void {
  if (!id) return;
  state.openId = id;
  SdkCache.setItem('openid', id);
}

/** The player's id in the SDK, made on first use; inside the app it is the phone's. */
export function getOpenIdUuid(): string {
  const known = SdkCache.getItem(SdkCache.OPENID_UUID, '');
  if (known) return known;
  const id = Array.from({ length: 32 }, () => LETTERS[Math.floor(Math.random() * LETTERS.length)]).join('');
  SdkCache.setItem(SdkCache.OPENID_UUID, id);
  return id;
}

/** The game's id on its host. */
export function getQGameId(): string {
  return isPlatform(PlatformFlags.ios) ? state._qGameId.replace(/^qgame_/, '') : state._qGameId;
}

export function getVersion(): number | string {
  return state.sdk.ptVersion;
}

/** Pledged. */
export function getPtName(): string {
  return state.sdk.ptName;
}

export function getPlatform(): number {
  return state.sdk.ptType;
}

/** Pledged. */
export function getLaunchTime(): number {
  return state._launchTime;
}

export function isPlatform(flags: number): boolean {
  return (flags & state._curPtId) === state._curPtId;
}

/** Pledged. */
export function isPlatformName(...names: string[]): boolean {
  return names.includes(state.sdk.ptName);
}

/** A setting of the online record, or the default while there is none, or an empty one. Pledged. */
export function getParamByKey<Value>({ key, defaultValue }: { key: string; defaultValue: Value }): Value {
  return (state.onlineData?.gameConfig?.[key] as Value) || defaultValue;
}

/** How the host has opened the game. */
export function getExtraData(): LaunchOptions {
  return state.sdk.getLaunchOptions();
}

/** Pledged. */
export function getGameCustomData(): unknown {
  return state.gameCustomData;
}

export function getUserTag(): string {
  return SdkCache.getItem('qk_userTag', '');
}

/** Pledged. */
export function getZvGameCustomParams(): unknown {
  return state.onlineData?.gameConfig?.gameCustom;
}

/** Pledged. */
export function getBtnDalayDisplay(): number {
  return state.pushDelayDisplay;
}

export function getLoginData(): OnlineRecord | undefined {
  return state.onlineData;
}

/** Pledged. */
export function setSceneName(name = 'main'): void {
  logInfo('进入场景', name);
  state.sceneName = name;
}

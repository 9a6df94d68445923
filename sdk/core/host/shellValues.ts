/*
 * Reads switches and texts of the native shell by key. The readers all go through `ask`, which
 * picks the iOS or the Android class by platform and answers 0 elsewhere, and then bring the
 * answer into their own form.
 */
import { PlatformFlags } from '../constants.ts';
import { isPlatform } from '../identity.ts';
import { logInfo } from '../log.ts';
import { ANDROID_CLASS, IOS_CLASS, SdkNativeUtils } from './SdkNativeUtils.ts';

/** A switch of the native engine shell. */
export function nativeIsOpen(key: string): boolean {
  // An answer that is no number, `undefined` included, parses to NaN and so counts as off.
  return Number.parseInt(String(ask('getValue2', key)), 10) === 1;
}

export function nativeIsOpenInt(key: string): number {
  const value = ask('getValue2', key) ?? '0';
  logInfo('======== native isOpenInt key = ', key, '========= value:', value);
  return Number.parseInt(String(value), 10);
}

/** A text of the shell; outside a shell the answer is 0, as for the others. */
export function nativeIsOpenString(key: string): unknown {
  const value = ask('getStringValue', key) ?? '';
  logInfo('======== native isOpenString key = ', key, '========= value:', value);
  return value;
}

function ask(method: string, key: string): unknown {
  logInfo('======== native isopen key = ', key);
  // In Objective-C the name of a method with one argument ends in a colon.
  if (isPlatform(PlatformFlags.ios)) return SdkNativeUtils.callStaticMethod(IOS_CLASS, `${method}:`, key);
  if (isPlatform(PlatformFlags.android)) return SdkNativeUtils.callStaticMethod(ANDROID_CLASS, method, key);
  return 0;
}

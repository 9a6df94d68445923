import { type ServerRole, servers } from '../../../sdkConfig/servers.ts';
import { SdkNativeUtils } from '../host/SdkNativeUtils.ts';

/** The beginning of a server's addresses; a native engine shell has one server for several roles. */
export function rootOf(role: ServerRole): string {
  const shared = role === 'sdk' || role === 'log';
  return servers[shared && SdkNativeUtils.isNative ? 'nativeShell' : role];
}

/** Whether an address lies on a server that the settings name. */
export function isNamed(url: string): boolean {
  return Object.values(servers).some((root) => root !== '' && url.startsWith(`${root}/`));
}

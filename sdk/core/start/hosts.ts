import type { HostName } from '../constants.ts';
import { PlatformBase } from '../host/PlatformBase.ts';
import { SdkNativeUtils } from '../host/SdkNativeUtils.ts';
import { WebSubPlatform } from '../host/WebSubPlatform.ts';
import { type Page, page } from '../page.ts';
import type { StartOptions } from '../TavoSdk.ts';
import { standInFor } from './standIn.ts';

type Adapter = new () => PlatformBase;

const isVivo = ({ navigator }: Page) => navigator.userAgent.includes('VVGame');

/** By what each foreign host is known; the first sign that is on the page holds. */
const SIGNS: [host: HostName, here: (page: Page) => boolean][] = [
  ['oppo', (page) => 'qg' in page && !('hbs' in page) && !isVivo(page)],
  ['vivo', isVivo],
  ['huawei', (page) => 'hbs' in page],
  ['kuaishou', (page) => Boolean(page.ks)],
  ['tt', (page) => 'tt' in page],
  ['qq', (page) => 'qq' in page],
  ['wx', (page) => 'wx' in page],
  ['ios', () => SdkNativeUtils.isNative && SdkNativeUtils.isIOS],
  ['android', () => SdkNativeUtils.isNative && SdkNativeUtils.isAndroid],
];

/** Hosts of mini-games. What the house has agreed with them stands in `sdkConfig/hosts.ts`. */
export const miniGameHosts: readonly HostName[] = SIGNS.map(([host]) => host).filter(
  (host) => host !== 'ios' && host !== 'android',
);

/** Adapters of foreign hosts, as `OppoPlatform.ts`; each is fetched only where its host is. */
const adapters = import.meta.glob<Record<string, Adapter>>([
  '../../hosts/*Platform.ts',
  '../shells/*Platform.ts',
]);

/** The foreign host that shows this page, if one does. */
export function foreignHost(): HostName | undefined {
  return SIGNS.find(([, here]) => here(page))?.[0];
}

/** The kind of adapter that a foreign host needs; nothing while there is none. */
export async function fetchAdapter(host: HostName): Promise<Adapter | undefined> {
  const name = `${host === 'ios' ? 'IOS' : host[0]!.toUpperCase() + host.slice(1)}Platform`;
  const file = Object.keys(adapters).find((path) => path.endsWith(`/${name}.ts`));
  return file ? (await adapters[file]!())[name] : undefined;
}

/** The kind of adapter to begin with. That of a foreign host has to be fetched, and somebody stands in for it. */
export function _parsePlatform({ isWebSub }: StartOptions = {}): Adapter {
  const host = foreignHost();
  if (host) return standInFor(host);
  return isWebSub && !SdkNativeUtils.isNative ? WebSubPlatform : PlatformBase;
}

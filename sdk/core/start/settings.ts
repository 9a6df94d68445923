import type { Game } from '../../../sdkConfig/games.ts';
import type { HostName } from '../constants.ts';
import { page } from '../page.ts';
import type { StartOptions } from '../TavoSdk.ts';
import { webRoot } from '../webRoot.ts';
import { miniGameHosts } from './hosts.ts';
import { insist } from './insist.ts';

/** The game of this page: the one that its start names, or else the one in whose folder the page lies. */
export function gameOf({ game }: StartOptions): Game {
  // The app itself may lie below a folder called `games`.
  const [, folder] = /.*\/games\/(\w+)\//.exec(page.document.baseURI ?? '') ?? [];
  const found = game ?? (folder as Game | undefined);
  if (!found) console.warn('No game was named to the SDK: it takes the colours and ways of the runner.');
  return found ?? 'runner';
}

/**
 * Brings what the house has agreed with a host for this game: ad units, ids, versions. Hosts whose page has
 * run these scripts by itself are not asked again; inside the app's hall nothing of it is needed.
 */
export async function bringSettings(game: Game, host: HostName): Promise<void> {
  if (page.tavoAd?.[host] || !miniGameHosts.includes(host)) return;
  const folder = `${webRoot()}sdkConfig/${game}/`;
  const files = [`SdkAdConfigData.js`, `ad/tavoAd_${host}.js`];
  await Promise.all(files.map((file) => insist(() => runScript(folder + file))));
}

function runScript(address: string): Promise<void> {
  return new Promise((done, failed) => {
    const script = page.document.createElement('script');
    script.src = address;
    script.onload = () => done();
    script.onerror = () => {
      console.warn(`The settings ${address} can't be loaded`);
      failed(address);
    };
    page.document.head.append(script);
  });
}

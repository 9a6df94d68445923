import type { BridgeFunctions } from './contract.ts';
import { askDevice, askForText } from './device.ts';
import { publish } from './page.ts';
import { reloadWhenThawed } from './thaw.ts';

/** What games ask of the phone, each as one function of the page. */
export const bridge = {
  getValue2(key: string): string {
    let value = '';
    // Games need it at once, so only an answer within the call counts.
    askDevice('getValue2', [key], (answer) => {
      value = String(answer ?? '');
    });
    return value;
  },
  getHeader: () => askForText('getHeader'),
  async getLoginData(callback?: (text: string) => void) {
    const text = await askForText('getLoginData');
    callback?.(text);
    return text;
  },
  async getStatusInfo(callback: (text: string) => void) {
    callback(await askForText('getStatusInfo'));
  },
  updateStatusInfo: (text: string) => askDevice('updateStatusInfo', [text]),

  showReward: (refused?: () => void) => askDevice('showReward', [], undefined, refused),
  showBanner: () => askDevice('showBanner'),
  hideBanner: () => askDevice('hideBanner'),
  showSpot: () => askDevice('showSpot'),
  showPauseSpot: () => askDevice('showPauseSpot'),
  showResultSpot: () => askDevice('showResultSpot'),
  showH5spot: () => askDevice('showH5spot'),

  loadH5Url: (url: string) => askDevice('loadH5Url', [url]),
  loadLocationAdr: (location: string) => askDevice('loadLocationAdr', [location]),
  vibrate: (ms: number) => askDevice('vibrate', [ms]),
  setOrientation: (isbl: boolean) => askDevice('setOrientation', [isbl]),
  h5back: () => askDevice('goBack'),
} satisfies BridgeFunctions & Record<string, unknown>;

publish(bridge);
// Native shells ask the page how it wants to be held.
publish({ screenOrientation: 'portrait' });
reloadWhenThawed();

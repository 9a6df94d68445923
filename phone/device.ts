import { noteWayHere } from '../shell/wayHere.ts';
import { hideBanner, showBanner } from './ads/banner.ts';
import { showCard } from './ads/card.ts';
import { playVideo } from './ads/video.ts';
import { pickGame } from './picker.ts';
import { settings } from './settings.ts';
import { leaveFor, nameHall } from './wayBack.ts';

/** Answers with a value within the call, or with a promise. */
type Action = (argument?: unknown) => unknown;

/** Switches that games ask for. */
const SWITCHES: Record<string, string> = { isAudit: '0', isOpenVideo: '1' };

/** The plugin `Device`, for an app whose hall lies in the folder `root`. */
export function makeDevice(root: string): Record<string, Action> {
  const hall = `${root}index.html`;
  noteWayHere();
  return {
    getWebUrl: async () => {
      nameHall(hall);
      return { bundle: await pickGame(), url: '' };
    },
    goBack: () => leaveFor(hall),

    showReward: () => void playVideo(),
    showSpot: () => void showCard(),
    showPauseSpot: () => void showCard(),
    showResultSpot: () => void showCard(),
    showH5spot: () => void showCard(),
    showBanner,
    hideBanner,

    getValue2: (key) => SWITCHES[String(key)] ?? '0',
    getHeader: () => JSON.stringify({ umid: '', device: navigator.userAgent, uuid: settings.visitor }),
    getLoginData: () => JSON.stringify({ data: { gameConfig: {} } }),
    getStatusInfo: () => settings.status,
    updateStatusInfo: (text) => {
      settings.status = String(text);
    },
    getDeviceInfo: () => ({ platform: 'browser', model: navigator.userAgent }),
    vibrate: (ms) => vibrate(Number(ms)),
    // A browser turns its window by itself, and other pages open as any link does.
    setOrientation() {},
    loadH5Url() {},
    loadLocationAdr() {},
  };
}

/** Browsers refuse, and complain, before the first touch. */
function vibrate(ms: number): void {
  if (navigator.userActivation?.hasBeenActive) navigator.vibrate?.(ms);
}

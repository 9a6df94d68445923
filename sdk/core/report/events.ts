import { getVersion } from '../identity.ts';
import { SdkNetUtils } from '../net/SdkNetUtils.ts';
import { page } from '../page.ts';
import { state } from '../state.ts';

/** Sends an event by its name: "open_ad", "level3_win". */
export function gameCustomEvents(action: string): void {
  const event = { action, gameVersion: getVersion(), type: '' };
  void SdkNetUtils.setDataForHttpPust(
    `${SdkNetUtils.getLogHttpUrl()}/mini/events/customEvents`,
    JSON.stringify(event),
  );
}

/** Sends a jump to another game. */
export function setadtrack(adid: string, location: string, targetUniqueGame = ''): void {
  const record = { adid, gameVersion: getVersion(), location, targetUniqueGame };
  void SdkNetUtils.setDataForHttpPust(
    `${SdkNetUtils.getLogHttpUrl()}/mini/events/extendRecord`,
    JSON.stringify(record),
  );
}

/** The analytics kit of some hosts. */
export interface Analytics {
  init(settings: { accessToken: string; openid: string }): Promise<void>;
  track(name: string, event: unknown): void;
  /** The player sees an ad. */
  adShow?(): void;
}

export function analytics(): Analytics | undefined {
  return page.analyticsKit as Analytics | undefined;
}

/** Tells the kit something, once it runs. Whatever it makes of that, the game goes on. */
export function tellKit(say: (kit: Analytics) => void): void {
  const kit = state.geOpen ? analytics() : undefined;
  try {
    if (kit) say(kit);
  } catch (error) {
    console.warn('The analytics kit has failed:', error);
  }
}

export function customGeEvent(name: string, event: unknown): void {
  tellKit((kit) => kit.track(name, event));
}

import type { Game } from '../../sdkConfig/games.ts';
import { SdkVersion } from './constants.ts';

/** Points in which games differ that came with different versions of the SDK. */
export interface Profile {
  version: string;
  /** Milliseconds before the phone is asked again for the online record. */
  onlineRetryMs: number;
  /** How often the hall is asked for its sound settings before the game goes on with its own. */
  statusTries: number;
  /** The hall's first answer holds for the page; otherwise the hall is asked each time. */
  keepsHallStatus: boolean;
  /** Chinese notices, badges and toasts appear only while the language is Chinese. */
  heedsLanguage: boolean;
  /** Inside the app, the place of the add-to-desktop key is hidden rather than left as it is. */
  hidesShortcut: boolean;
  /** In test mode, the key of the side-bar reward opens its page; otherwise it only logs the tap. */
  opensSideBarInTests: boolean;
}

const STANDARD: Profile = {
  version: SdkVersion,
  onlineRetryMs: 3000,
  statusTries: 4,
  keepsHallStatus: true,
  heedsLanguage: true,
  hidesShortcut: false,
  opensSideBarInTests: true,
};

/** The rope game keeps the ways of an older SDK. */
const ROPE: Profile = {
  version: 'v0.0.3.1',
  onlineRetryMs: 5000,
  statusTries: 1,
  keepsHallStatus: false,
  heedsLanguage: false,
  hidesShortcut: true,
  opensSideBarInTests: false,
};

/** The profile of the game that runs. */
export let profile = STANDARD;

export function useProfile(game: Game): void {
  profile = game === 'rope' ? ROPE : STANDARD;
}

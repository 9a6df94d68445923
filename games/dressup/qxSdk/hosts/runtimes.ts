import type { Call } from '../../../../sdk/hosts/index.ts';

/** How a game was opened: by whom, and with what. */
export interface Launch {
  scene?: number | string;
  query?: Record<string, unknown>;
  shareTicket?: string;
  referrerInfo?: { appId?: string; package?: string; extraData?: Record<string, unknown> };
}

/** What the publisher's client uses of a host. Each host lacks some of it, and answers as `Call` says. */
export interface Host {
  getLaunchOptionsSync?: () => Launch;
  getSystemInfoSync?: () => Record<string, unknown>;
}

export interface ProgramHost extends Host {
  login?: Call<{ force?: boolean }, { code?: string; anonymousCode?: string }>;
}

export interface QuickGameHost extends Host {
  login?: Call<object, { code?: number; data?: { token?: string } }>;
  navigateToMiniGame?: Call<{ pkgName: unknown; path: unknown; extraData: object }>;
}

/** Newer versions log in by a promise, older ones by leave. */
export interface VivoHost extends Omit<QuickGameHost, 'login'> {
  login?: () => Promise<{ data?: { token?: string } } | undefined>;
  authorize?: Call<{ type: 'code' }, { code?: string }>;
}

export interface ToutiaoHost extends ProgramHost {
  showMoreGamesModal?: Call<{ appLaunchOptions: { extraData: object }[] }, { errMsg?: string }>;
  offNavigateToMiniProgram?: () => void;
  onNavigateToMiniProgram?: (heard: (answer?: { errCode?: number }) => void) => void;
  offMoreGamesModalClose?: () => void;
  onMoreGamesModalClose?: (closed: (answer: unknown) => void) => void;
}

/** How the game was opened. Hosts that can't say so count as silent. */
export function launchOf(host: Host | undefined): Launch {
  try {
    return host?.getLaunchOptionsSync?.() ?? {};
  } catch {
    return {};
  }
}

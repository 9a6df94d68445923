import { within } from '../core/hall/within.ts';
import type { LaunchOptions } from '../core/host/PlatformBase.ts';
import { isRecord } from '../core/online/record.ts';
import { page } from '../core/page.ts';
import { setQueryData } from '../core/spots/launchQuery.ts';
import { MiniGameHost } from './MiniGameHost.ts';
import { ask, tell } from './runtime/ask.ts';
import type { LoginCodes, MiniProgram, Share } from './runtime/miniPrograms.ts';
import { queryOf } from './start/query.ts';

/** A login that takes longer is given up. */
const LOGIN_MS = 10_000;

/** What the hosts have in common that are apps with games in them. */
export abstract class MiniProgramHost extends MiniGameHost {
  declare readonly host: MiniProgram;

  /** Logs in to the host. Without its codes, the player stays unknown. */
  protected async _login(): Promise<LoginCodes | undefined> {
    const login = await within(LOGIN_MS, ask(this.host, 'login'));
    return login?.ok && login.result?.code ? login.result : undefined;
  }

  override getLaunchOptions(): LaunchOptions {
    return tell(this.host, 'getLaunchOptionsSync') ?? {};
  }

  /** What a campaign's link says holds over the online record. */
  protected takeLaunchQuery(): void {
    setQueryData(queryOf(this.getLaunchOptions()));
  }

  override quitGame(): void {
    void ask(this.host, 'exitMiniProgram');
  }

  override needsHttps(): boolean {
    return true;
  }

  /** Keeps a score for the rankings among friends. `extend` may carry more, and holds over the score. */
  override setRankingData(key: string, score: number, extend?: unknown): void {
    const record = {
      [`${this.ptName}game`]: { score, update_time: Date.now() },
      ...(isRecord(extend) && extend),
    };
    void ask(this.host, 'setUserCloudStorage', { KVDataList: [{ key, value: JSON.stringify(record) }] });
  }
}

/** What friends see of the game when a player shares it from the host's menu, as the game's settings say. */
export function shareFromMenu(): Share {
  const { morvik_qqShareTitle: title, morvik_qqShareImageUrl: imageUrl } = page;
  return { title: title as string | undefined, imageUrl: imageUrl as string | undefined };
}

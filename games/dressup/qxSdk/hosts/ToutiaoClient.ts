/*
 * Logs players in on the tt host, reports where they came from, and opens the host's own list of
 * games in place of a navigate2Mini. init must come first, because the report needs the player's
 * id. Lists and signed requests come from SignedClient.
 */
import { ask, page } from '../../../../sdk/hosts/index.ts';
import { conf } from '../../../../sdkConfig/publisher.ts';
import { servers } from '../../../../sdkConfig/servers.ts';
import type { Done } from '../Client.ts';
import { call } from '../calls.ts';
import { launchOf, type ToutiaoHost } from './runtimes.ts';
import { SignedClient } from './SignedClient.ts';

export class ToutiaoClient extends SignedClient {
  protected override get loginUrl(): string {
    return `${servers.publisherPlatform}/api/jrtt_login/index`;
  }
  private get host(): ToutiaoHost | undefined {
    return page.tt as ToutiaoHost | undefined;
  }

  init(userId: unknown): void {
    console.log('qxAdSdk.init');
    this.userId = userId ?? null;
    const { scene, referrerInfo } = launchOf(this.host);
    this.launchScene = scene ?? '';
    // Here a missing or empty sender is reported as 0.
    this.srcAppId = referrerInfo?.appId || '0';
    this.sendAppFrom();
  }

  async login(success: Done<[id: unknown]>, fail?: Done<[why: unknown]>): Promise<void> {
    const answer = await ask(this.host ?? {}, 'login', { force: false });
    const { code = '', anonymousCode } = (answer.ok && answer.result) || {};
    // Either code is enough, so a player for whom the host gives only an anonymousCode still gets
    // in. A refusal leaves both empty.
    if (!code && !anonymousCode) return call(fail, '头条登陆失败');
    await this.qxLogin(success, fail, { appid: conf.appId, code, anonymous_code: anonymousCode });
  }

  /** Opens the host's own list of other games. Calls with each jump that is made from it. */
  async showMoreGamesModal(success?: Done, fail?: Done): Promise<void> {
    const tt = this.host;
    if (!tt?.showMoreGamesModal) return;
    // Old listeners go before new ones are set; otherwise each opening would add another pair, and
    // one jump would call back several times.
    tt.offNavigateToMiniProgram?.();
    tt.offMoreGamesModalClose?.();
    tt.onMoreGamesModalClose?.((answer) => console.log('modal closed', answer));
    tt.onNavigateToMiniProgram?.((answer) => {
      console.log('是否有跳转的小游戏', answer);
      // The callbacks belong to jumps, not to the opening of the list: closing it without a jump
      // calls neither from here.
      call(answer?.errCode === 0 ? success : fail);
    });
    // On ios the listeners are set, but the list isn't opened from here.
    if (tt.getSystemInfoSync?.().platform === 'ios') return;
    const answer = await ask(tt, 'showMoreGamesModal', {
      appLaunchOptions: [{ extraData: { appId: conf.appId } }],
    });
    if (answer.ok) console.log('showMoreGamesModal success', answer.result?.errMsg);
    else console.log('showMoreGamesModal fail', answer.failure.message);
  }

  private sendAppFrom() {
    // The setting is checked before the id, so with reports off a missing id isn't logged as an
    // error.
    if (!conf.uploadLog) return;
    if (this.userId === null) return console.error('userId is null');
    if (!this.host) return;
    const fields = {
      appid: conf.appId,
      from_id: this.srcAppId,
      user_id: this.userId,
      from_path: launchOf(this.host).query ?? '0',
    };
    void this.report('jrtt_jump/index', fields, { fail: 'jrtt_jump fail', end: 'jrtt_jump complete' });
  }
}

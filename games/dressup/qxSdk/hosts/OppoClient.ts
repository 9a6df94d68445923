/*
 * Logs players in on the qg host, and tells the publisher which game sent them. Lists, switches
 * and jumps come from QuickGameClient. init has to be called first, since it keeps the player's id
 * for the report.
 */
import { ask, page } from '../../../../sdk/hosts/index.ts';
import { conf } from '../../../../sdkConfig/publisher.ts';
import { servers } from '../../../../sdkConfig/servers.ts';
import type { Done } from '../Client.ts';
import { call } from '../calls.ts';
import { QuickGameClient } from './QuickGameClient.ts';
import { launchOf, type QuickGameHost } from './runtimes.ts';

export class OppoClient extends QuickGameClient {
  userId: unknown = null;

  protected override get loginUrl(): string {
    return `${servers.publisherPlatform}/api/oppo_login/index`;
  }

  init(userId: unknown): void {
    // A missing id becomes null, and sendAppFrom then logs an error and reports nothing.
    this.userId = userId ?? null;
    this.sendAppFrom();
  }
  isExportValid(): boolean {
    return true;
  }
  isFromLink(): boolean {
    return false;
  }

  async login(success: Done<[id: unknown]>, fail?: Done<[why: unknown]>): Promise<void> {
    const answer = await ask((page.qg ?? {}) as QuickGameHost, 'login');
    // An answer may arrive and still be a refusal: only code 0 counts, and the token is read after
    // that check.
    if (!answer.ok || answer.result?.code !== 0) return call(fail, 'oppo登陆失败');
    await this.qxLogin(success, fail, { code: answer.result.data?.token, apk_id: conf.appId });
  }

  /** Reports which game has sent the player here. */
  private sendAppFrom() {
    if (this.userId === null) return console.error('userId is null');
    const { extraData, package: sender } = launchOf(page.qg as QuickGameHost | undefined).referrerInfo ?? {};
    // A start that no other game caused has no from, and is not reported.
    if (!extraData?.from) return;
    const fields = {
      from_id: extraData.from,
      oppo_id: conf.appId,
      user_id: this.userId,
      from_path: extraData.path || '0',
      from_page: sender || '0',
    };
    const logs = { done: 'oppo_in success', fail: 'oppo_in fail', end: 'oppo_in complete' };
    void this.report('oppo_in/index', fields, logs);
  }
}

/*
 * Reads how the game was opened on QQ, logs players in and reports where they came from. The
 * launch is read twice: in the constructor for isFromLink, and again in init for the report, which
 * also needs the player's id. Signing, lists and addresses come from SignedClient.
 */
import { ask, page } from '../../../../sdk/hosts/index.ts';
import { conf } from '../../../../sdkConfig/publisher.ts';
import { servers } from '../../../../sdkConfig/servers.ts';
import type { Done } from '../Client.ts';
import { call } from '../calls.ts';
import type { Fields } from '../requests.ts';
import { isLinked } from './links.ts';
import { type Launch, launchOf, type ProgramHost } from './runtimes.ts';
import { SignedClient } from './SignedClient.ts';

/** The place on the host that counts where there is no host. */
const ELSEWHERE = 1038;

export class QqClient extends SignedClient {
  launchInfo: Launch | null = null;
  protected override readonly endOfCfg = 'post loadConfig complete';

  constructor() {
    super();
    // Must follow super(): the field initialisers run right after it and set launchInfo to null,
    // so a value stored earlier would be lost.
    this.onAppLaunch();
  }

  protected override get loginUrl(): string {
    return `${servers.publisherPlatform}/api/qq_login/index`;
  }
  private get host(): ProgramHost | undefined {
    return page.qq as ProgramHost | undefined;
  }

  init(userId: unknown): void {
    console.log('qxAdSdk.init');
    this.userId = userId ?? null;
    const { scene, referrerInfo } = launchOf(this.host);
    // Without a host the scene is ELSEWHERE; a host that names no scene gives an empty one.
    this.launchScene = this.host ? (scene ?? '') : ELSEWHERE;
    this.srcAppId = referrerInfo?.appId ?? '';
    if (this.host) console.debug('来路统计', this.srcAppId);
    this.sendQQFrom();
  }
  isFromLink(): boolean {
    return isLinked(this.launchInfo);
  }

  async login(success: Done<[id: unknown]>, fail?: Done<[why: unknown]>): Promise<void> {
    const answer = await ask(this.host ?? {}, 'login');
    const code = answer.ok && answer.result?.code;
    // code is false when the host refused and undefined when its answer had none; both end as a
    // failed login.
    if (!code) return call(fail, 'QQ登陆失败');
    await this.qxLogin(success, fail, { code, appid: conf.appId });
  }

  /**
   * This host's switches are asked for with a signed request, where the base class sends the bare
   * apk_id.
   */
  protected override cfgFields(): Fields {
    return this.signedId();
  }

  private onAppLaunch(): void {
    if (!this.host) return;
    this.launchInfo = launchOf(this.host);
    console.debug('scene:', this.launchInfo.scene);
    if (this.isFromLink()) console.debug('open by link');
  }

  private sendQQFrom() {
    if (this.userId === null) return console.error('userId is null');
    // The sending game goes before the scene: with no referrer and scene 1001, from_id is 1001.
    const from_id = this.srcAppId || this.launchScene;
    const name = 'qq_jump/index  -->';
    const logs = { done: `${name} success`, fail: `${name} fail`, end: `${name} complete` };
    void this.report('qq_jump/index', { appid: conf.appId, from_id, user_id: this.userId }, logs);
  }
}

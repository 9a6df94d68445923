/*
 * Serves the publisher's calls on WeChat: login, jumps to other mini programs, export lists,
 * configuration and the start of the statistics. `login` trades the host's code through the
 * inherited `qxLogin`, and `navigate2Mini` asks the host to jump and reports the jump once it has
 * succeeded. The protected overrides hand addresses and request fields to the base class. Where
 * the page has no `wx`, calls to the host go to an empty object, and the statistics stay off.
 */
import { ask, mayBeKnown, page } from '../../../../sdk/hosts/index.ts';
import { conf } from '../../../../sdkConfig/publisher.ts';
import { servers } from '../../../../sdkConfig/servers.ts';
import { timestamp } from '../../publisher/config/post.ts';
import type { Done, ExportEntry, ExportLists } from '../Client.ts';
import { getStorageSync, setStorageSync } from '../cache.ts';
import { call, settle } from '../calls.ts';
import { listsByPosition } from '../lists.ts';
import { PublisherClient } from '../PublisherClient.ts';
import { type Fields, signed } from '../requests.ts';
import type { StatisticsHost } from '../statistics/host.ts';
import { Tracker } from '../statistics/Tracker.ts';
import { isLinked } from './links.ts';
import { type Launch, launchOf } from './runtimes.ts';

/** Places on the host from which games are opened by a scanned code. */
const linkSceneList = [1011, 1012, 1013, 1025, 1031, 1032, 1047, 1048, 1049, 1124, 1125, 1126];

export class WechatClient extends PublisherClient {
  readonly launchInfo: Launch | null;
  protected override readonly keeps = 600_000;

  constructor() {
    super();
    // Read once, at construction. Null stands for a page without the host, and `isLinked` answers
    // false for it.
    this.launchInfo = this.host ? launchOf(this.host) : null;
  }

  protected override get adUrl(): string {
    return `${servers.publisherWechatAds}/api/`;
  }
  protected override get loginUrl(): string {
    return `${servers.publisherWechatAccounts}/api/app_login/index`;
  }
  protected override get cfgUrl(): string {
    return `${servers.publisherWechatAccounts}/api/list_config/index`;
  }
  private get host(): StatisticsHost | undefined {
    return page.wx as StatisticsHost | undefined;
  }

  /** Starts the statistics as soon as the player may be known. */
  async init(): Promise<void> {
    console.log('qxAdSdk.init');
    // The order matters: without a host the player's consent is not waited for, and a `Tracker`
    // asks for a login and device data as soon as it starts.
    if (this.host && (await mayBeKnown()))
      new Tracker(this.host, { app_key: conf.appId, getLocation: false }).start();
  }
  isFromLink(): boolean {
    return isLinked(this.launchInfo, linkSceneList);
  }

  async login(success: Done<[id: unknown]>, fail?: Done<[why: unknown]>): Promise<void> {
    const answer = await ask(this.host ?? {}, 'login');
    const code = answer.ok && answer.result?.code;
    // Covers a failed call as well as a successful one that brought no code.
    if (!code) return call(fail, '微信登陆失败');
    await this.qxLogin(success, fail, { code, appid: conf.appId });
  }

  async navigate2Mini(
    entry: ExportEntry,
    userId: unknown,
    success?: Done,
    fail?: Done,
    complete?: Done,
  ): Promise<void> {
    // Changes the caller's entry itself, so the empty object stays on it after the jump.
    if (this.host) entry.extraData ??= {};
    const { ok } = await ask(this.host ?? {}, 'navigateToMiniProgram', {
      appId: entry.appid,
      path: entry.link_path,
      extraData: entry.extraData,
    });
    // Comes before `settle`, so the jump has been counted by the time the caller's callbacks run.
    // Failed jumps are not counted.
    if (ok) this.collect(entry, userId);
    settle(ok, success, fail, complete);
  }

  protected override askForLists(): [string, Fields] {
    return ['appad_new/index', signed({ appid: conf.appId, timestamp: timestamp() })];
  }
  protected override readLists(data?: unknown): ExportLists {
    return listsByPosition(data);
  }
  protected override cfgFields(): Fields {
    // Asks the host anew instead of using `launchInfo`. Without a host or a scene the field is 0.
    return { appid: conf.appId, scene: launchOf(this.host).scene ?? 0 };
  }

  /** Counts jumps to games of one kind, and reports all of them. */
  private collect({ appid, app_id, app_type }: ExportEntry, user_id: unknown): void {
    // The type may come as number or text, hence `String`. The count is kept under the target's
    // `appid`; a stored value that is not a number counts as 0, so the first jump stores 1.
    if (String(app_type) === '3')
      setStorageSync(String(appid), (Number(getStorageSync(String(appid))) || 0) + 1);
    this.postExportAppLog(app_id, user_id);
  }

  private postExportAppLog(to_id: unknown, user_id: unknown): void {
    // The timestamp has to be among the fields before `signed` runs, because the signature is
    // computed over all of them.
    const fields = { user_id, from_id: conf.appId, to_id, timestamp: timestamp() };
    const path = 'appad_new/collect';
    void this.report(path, signed(fields), { fail: `${path} fail`, end: `${path} complete` });
  }
}

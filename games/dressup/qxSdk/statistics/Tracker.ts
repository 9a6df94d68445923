/*
 * Gathers facts about the phone, the player and the launch, and posts them as records through the
 * host. `start` hooks into the host's events; each record begins as a copy of `base`, is stamped
 * with the current state, passes through the queue and ends in `send`. The server's last reply is
 * kept in `Memory`: its fields are laid over later records once it has an `openid`, and its
 * `rtime` decides whether the latest record is repeated. The login code is the gate, since `send`
 * drops records without one.
 */
import { screenTimers } from '../../../../engine/time/Timers.ts';
import { ask } from '../../../../sdk/hosts/index.ts';
import { servers } from '../../../../sdkConfig/servers.ts';
import { type Launch, launchOf } from '../hosts/runtimes.ts';
import { deviceFields } from './device.ts';
import type { StatisticsHost, UserInfo } from './host.ts';
import { installCalls } from './installCalls.ts';
import { Memory } from './Memory.ts';
import { RequestQueue } from './RequestQueue.ts';

const VERSION = '1.0.0';
/** A game that was opened from a shared card in a group. */
const GROUP_CARD = 1044;

type Kind = 'init' | 'show' | 'hide' | 'event';
/** What is reported; names are short because they travel often. */
export type Stat = Record<string, unknown>;

/** Whose records they are, and whether they say where the player is. */
export interface TrackerConf {
  app_key: string;
  getLocation: boolean;
}

/**
 * Takes numbers and text alike: "30" gives 30, while undefined or unreadable text gives 0, which
 * callers take as no repeat.
 */
const seconds = (rtime: unknown): number => Number.parseInt(String(rtime), 10) || 0;

/** Reports starts, shows, hides, errors, shares and events of the game. Without a login of the host nothing is sent. */
export class Tracker {
  readonly memory: Memory;
  readonly queue = new RequestQueue();
  /**
   * This and `openid` are set by the calls that `installCalls` puts on the host, and travel in the
   * request's header, not in the record.
   */
  sessionKey = '';
  openid = '';
  launch: Launch;
  /** The player as the host knows him, once he has allowed that. */
  user: UserInfo | undefined;
  /**
   * Shared by all records and filled in while the host answers. Records take copies, so later
   * changes here don't reach those already made.
   */
  private readonly base: Stat = { lng: '', lat: '', spd: '', nt: '', ufo: '' };
  private readonly startTime = Date.now();
  private lastShowTime = 0;
  /**
   * Requests since the last show. It stays an empty text until the first show or request;
   * `Number('')` is 0, so counting starts at 1 either way.
   */
  private requests: number | '' = '';
  private errors = 0;
  private code = '';
  private avatar = '';
  private wasShown = false;

  constructor(
    readonly host: StatisticsHost,
    private readonly tjconf: TrackerConf,
  ) {
    this.memory = new Memory(host);
    this.launch = launchOf(host);
  }

  start(): void {
    const { host, queue } = this;
    host.Queue = queue;
    void queue.all();
    if (!this.tjconf.app_key) console.error('请在配置文件中填写您的app_key');
    // Runs on only after the host's answers, so the device fields assigned at the end of `start`
    // are already in `base` when the first record copies it.
    void this.reportStart();
    host.onShow?.((launch) => this.onShow(launch ?? {}));
    host.onHide?.(() => void this.onHide());
    host.onError?.((message) => {
      this.errors++;
      this.sendEvent('h_error_message', message);
    });
    installCalls(this);
    Object.assign(this.base, deviceFields(host));
  }

  sendEvent(tp: string, ct?: unknown, more: Stat = {}): void {
    // `ct` is left out when undefined, and `more` comes last so that it can override fields of
    // `base`.
    this.postStat({ ...this.base, tp, ...(ct !== undefined && { ct }), ...more }, 'event');
  }

  /** What the host tells of the player, if he has allowed that; undefined when it doesn't answer as it should. */
  async fetchUser(): Promise<UserInfo | '' | undefined> {
    // Callers must tell three results apart: undefined for a failed call, an empty text for a
    // player who hasn't allowed it, and otherwise the player's data.
    const setting = await ask(this.host, 'getSetting');
    if (!setting.ok) return undefined;
    if (!setting.result?.authSetting?.['scope.userInfo']) return '';
    const answer = await ask(this.host, 'getUserInfo');
    return answer.ok ? answer.result : undefined;
  }

  private async reportStart(): Promise<void> {
    // Waits for all three answers. If the login fails this never goes on, so no 'init' record is
    // made.
    const [, network, place] = await Promise.all([
      this.fetchLoginCode(),
      this.fetchNetworkType(),
      this.fetchLocation(),
    ]);
    const { latitude = '', longitude = '', speed = '' } = place;
    Object.assign(this.base, { lat: latitude, lng: longitude, spd: speed, nt: network });
    this.postStat({ ...this.base }, 'init');
  }

  /** Settles only with a login: without one there is nobody to report. */
  private async fetchLoginCode(): Promise<void> {
    const answer = await ask(this.host, 'login');
    // A promise that never settles holds `reportStart` back for good without raising an error.
    // `code` stays empty, which also stops other records in `send`.
    if (!answer.ok) return new Promise(() => {});
    this.code = answer.result?.code ?? '';
  }
  private async fetchNetworkType(): Promise<string> {
    const answer = await ask(this.host, 'getNetworkType');
    return (answer.ok && answer.result?.networkType) || '';
  }
  private async fetchLocation(): Promise<{ latitude?: number; longitude?: number; speed?: number }> {
    if (!this.tjconf.getLocation) {
      await ask(this.host, 'getSetting');
      return {};
    }
    const answer = await ask(this.host, 'getLocation');
    return (answer.ok && answer.result) || {};
  }
  private async fetchShareInfo(): Promise<unknown> {
    if (this.launch.scene !== GROUP_CARD) return '';
    const answer = await ask(this.host, 'getShareInfo', { shareTicket: this.launch.shareTicket });
    return (answer.ok && answer.result) || '';
  }

  private onShow(launch: Launch): void {
    this.requests = 0;
    this.launch = launch;
    this.lastShowTime = Date.now();
    // The first show belongs to the run that began with the constructor, so only a second one ends
    // the first run.
    if (this.wasShown) this.memory.noteLaterRun();
    this.wasShown = true;
    if (launch.query?.h_share_src) {
      // A group card's share details need an answer from the host, so its click is reported later
      // than the 'show' record below. Other shared launches report "1" at once.
      if (launch.shareTicket && launch.scene === GROUP_CARD)
        void this.fetchShareInfo().then((info) => this.sendEvent('h_share_click', info));
      else this.sendEvent('h_share_click', '1');
    }
    this.postStat({ ...this.base, sm: this.lastShowTime - this.startTime }, 'show');
  }

  private async onHide(): Promise<void> {
    // The duration is taken before the wait for the player's data, which would otherwise lengthen
    // it.
    const record: Stat = { ...this.base, dr: this.lastShowTime ? Date.now() - this.lastShowTime : 0 };
    if (!this.user) {
      const user = await this.fetchUser();
      // A failed question about the player drops this 'hide' record. A player who hasn't allowed
      // it still gets one, without `ufo`.
      if (user === undefined) return;
      if (user) {
        this.user = user;
        record.ufo = user;
        const parts = (user.userInfo?.avatarUrl ?? '').split('/');
        this.avatar = parts.reduce((longest, part) => (part.length > longest.length ? part : longest));
      }
    }
    this.postStat(record, 'hide');
  }

  /** Sends a record as soon as there is room. */
  private postStat(record: Stat, kind: Kind): void {
    this.stamp(record, kind);
    this.queue.push(() => this.send(record, kind));
  }

  /** The server may want to hear the latest record again and again. */
  private readonly resend = (record: Stat, kind: Kind): void => {
    // Stamped anew so that a repeat carries the current time, counts and launch rather than those
    // of its first sending.
    this.stamp(record, kind);
    void this.send(record, kind);
  };

  private stamp(record: Stat, kind: Kind): void {
    // Raw data and the host's message are not sent on. `Object` turns a missing value into an
    // empty object, so taking it apart can't throw.
    const { rawData: _raw, errMsg: _message, ...ufo } = Object(record.ufo) as UserInfo;
    Object.assign(record, {
      rq_c: this.requests,
      cd: this.code,
      ifo: this.memory.isFirstRun,
      uu: this.memory.uuid,
      ak: this.tjconf.app_key.replace(/\s/g, ''),
      v: VERSION,
      st: Date.now(),
      ev: kind,
      wsr: this.launch,
      ufo: record.ufo ? ufo : '',
      ec: this.errors,
    });
  }

  private async send(record: Stat, kind: Kind): Promise<''> {
    // Must be read before the request, since a successful answer overwrites it and the old `rtime`
    // is still needed below.
    const last = this.memory.reply;
    if (last.openid) Object.assign(record, last);
    if (!record.cd || !servers.publisherWechatAds) return '';
    // `rq_c` was stamped before this, so a record tells how many requests went out ahead of it
    // since the last show.
    this.requests = Number(this.requests) + 1;
    const answer = await ask(this.host, 'request', {
      method: 'POST',
      url: `${servers.publisherWechatAds}/api/app_jump/in`,
      data: record,
      header: { se: this.sessionKey, op: this.openid, img: this.avatar },
    });
    const again = (rtime: unknown) =>
      screenTimers.once(seconds(rtime) * 1000, this, this.resend, record, kind);
    if (answer.ok) {
      this.memory.reply = answer.result?.data;
      // Drops the pending repeat, so that only the record answered last is repeated.
      screenTimers.clear(this, this.resend as () => void);
      const { rtime } = this.memory.reply;
      // A new time wins over the stored one. With 30 stored and an answer without a time, one more
      // repeat follows after 30000 ms; by then the stored reply has no time either, and repeating
      // ends.
      if (seconds(rtime) > 0) again(rtime);
      else if (seconds(last.rtime) > 0) again(last.rtime);
    } else if (seconds(last.rtime) > 0) again(last.rtime);
    return '';
  }
}

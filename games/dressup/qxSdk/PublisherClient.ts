import { mayBeKnown } from '../../../sdk/hosts/index.ts';
import { conf } from '../../../sdkConfig/publisher.ts';
import type { Client, Done, ExportLists } from './Client.ts';
import { getCache, setCache } from './cache.ts';
import { call } from './calls.ts';
import { type Fields, request } from './requests.ts';

/** Under this name the lists are kept. */
const LISTS = 'qxAd';

/** What the client does alike on every host: lists of other games, logins, switches and reports. */
export abstract class PublisherClient implements Client {
  /** Who waits for the lists, first come first served. */
  readonly adCbList: unknown[] = [];
  /** The lists have been asked for. */
  inAdRequest = false;

  protected abstract readonly adUrl: string;
  protected abstract readonly loginUrl: string;
  protected abstract readonly cfgUrl: string;
  /** How long the lists are kept, in ms. */
  protected abstract readonly keeps: number;
  /** What this host's player is called in an answer to a login. */
  protected readonly idField: 'openid' | 'user_id' = 'openid';
  protected readonly endOfCfg: string = 'loadCfg complete';
  protected readonly endOfLogin: string = 'requestAdData complete';

  /** The request for the lists: the end of its address, and what it says. */
  protected abstract askForLists(): [path: string, fields: Fields];
  /** The lists as this host's server has sent them; without any, all are empty. */
  protected abstract readLists(data?: unknown): ExportLists;

  /** Calls with the lists: at once while they are fresh, else when they have come. Those who ask together share them. */
  async loadAd(done: Done<[lists: ExportLists]>): Promise<void> {
    const kept = getCache(LISTS, this.keeps);
    if (kept) return done(kept);
    this.adCbList.push(done);
    if (this.inAdRequest) return;
    this.inAdRequest = true;
    const [path, fields] = this.askForLists();
    const answer = await request(this.adUrl + path, fields);
    this.inAdRequest = false;
    if (!answer.ok) {
      console.log('requestAdData fail');
      this.answerAll(this.readLists());
    } else if (answer.reply.data) {
      const lists = this.readLists(answer.reply.data);
      setCache(LISTS, lists);
      this.answerAll(lists);
    }
    console.log('requestAdData complete');
  }

  async loadCfg(success: Done<[config: unknown]>, fail?: Done<[why: unknown]>): Promise<void> {
    await this.askWell(this.cfgUrl, this.cfgFields(), (data) => call(success, data), fail);
    console.log(this.endOfCfg);
  }
  protected cfgFields(): Fields {
    return { apk_id: conf.appId };
  }

  /** Tells the publisher who has logged in on the host. It hears nothing of players who haven't agreed to be known. */
  protected async qxLogin(success: unknown, fail: unknown, fields: Fields): Promise<void> {
    const known = (data: unknown) => call(success, (data as Fields | undefined)?.[this.idField]);
    if (await mayBeKnown()) await this.askWell(this.loginUrl, fields, known, fail);
    else call(fail, 'no consent');
    console.log(this.endOfLogin);
  }

  /** Sends a report that says who the player is, if he has agreed to that. Nobody waits for it. */
  protected async report(path: string, fields: Fields, logs: { done?: string; fail: string; end: string }) {
    if (!(await mayBeKnown())) return;
    const { ok } = await request(this.adUrl + path, fields);
    if (!ok) console.log(logs.fail);
    else if (logs.done) console.log(logs.done);
    console.log(logs.end);
  }

  private async askWell(url: string, fields: Fields, success: Done<[data: unknown]>, fail: unknown) {
    const answer = await request(url, fields);
    if (!answer.ok) call(fail, answer.error);
    else if (Number(answer.reply.code) !== 200) call(fail, answer.reply.msg);
    else success(answer.reply.data);
  }

  private answerAll(lists: ExportLists): void {
    for (const done of this.adCbList.splice(0)) call(done, lists);
  }
}

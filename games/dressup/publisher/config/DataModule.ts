import { gSdk } from '../../../../common/adapter/Platform.ts';
import { mayBeKnown } from '../../../../sdk/hosts/index.ts';
import { SdkNativeUtils } from '../../../../sdk/index.ts';
import { servers } from '../../../../sdkConfig/servers.ts';
import { Gates } from './Gates.ts';
import { FORM, post, timestamp } from './post.ts';
import { addListLength, type ExportRow, readRows } from './rows.ts';
import { testConfig } from './testConfig.ts';
import { type Config, recordOf } from './values.ts';

const RETRIES = 3;

/** From where a player has jumped to another game, as reports say it. */
export enum JumpScene {
  rowList = 1,
  columnList = 2,
  icon = 3,
  moreGames = 5,
}

/** Holds the publisher's switches and its list of other games, and brings them from its servers. */
export class DataModule extends Gates {
  private static ins: DataModule | undefined;

  static get Ins(): DataModule {
    DataModule.ins ??= new DataModule();
    return DataModule.ins;
  }

  private _jumpGameList: { defaultData?: unknown } = {};
  /** The publisher's list for the last page, which nobody fills yet. */
  private _qxGameList: { endPage?: unknown } | undefined;
  private _loadFinish = false;
  private loadErrorCount = 0;

  /** The switches have come, or won't. */
  get isLoaded(): boolean {
    return this._loadFinish;
  }
  /** Pledged. */
  getSerConfig(): Config {
    return this._serConfig;
  }

  /** Brings list and switches, and then calls with the switches. */
  async load(done?: (config?: Config) => void): Promise<void> {
    if (SdkNativeUtils.isNative) return;
    this.loadErrorCount = 0;
    if (gSdk.isVV) return this.loadCtrCfgQX(done);
    await this.loadExportGame();
    this.loadErrorCount = 0;
    await this.loadCtrCfg(done);
  }

  async loadExportGame(done?: () => void): Promise<void> {
    const data = await this.bring('loadExportGame', () => this.askPlain('/api/export/list'));
    if (data) this._jumpGameList = data;
    done?.();
  }

  async loadCtrCfg(done?: (config?: Config) => void): Promise<void> {
    this.take(await this.bring('loadCtrCfg', () => this.askPlain('/api/cfg/getcfg')), done);
  }

  /** Two hosts have a server for their switches. */
  async loadCtrCfgQX(done?: (config?: Config) => void): Promise<void> {
    if (!gSdk.isWX && !gSdk.isVV) return;
    const root = gSdk.isWX ? servers.publisherWechat : servers.publisherVivo;
    const field = gSdk.isWX ? 'appid' : 'apk_id';
    const ask = () =>
      post(`${root}/api/list_config/index`, this.object2Query({ [field]: gSdk.sdk.getappId() }), FORM);
    this.take(await this.bring('loadCtrCfgQX', ask), done);
  }

  /** Reports that a player has gone to another game. It says who, so it waits for the player's consent. */
  async clickGameReqPelvo(row: ExportRow, scene: JumpScene): Promise<void> {
    const openid = gSdk.sdk.getOpenId();
    if (SdkNativeUtils.isNative || gSdk.isWX || !openid || !(await mayBeKnown())) return;
    const report = { appid: gSdk.sdk.getappId(), user_id: openid, link_id: row.id, scene, ext: row.app_name };
    void post(`${servers.publisher}/api/export/report`, JSON.stringify(report));
  }

  /** The other games; repeated up to that length unless told otherwise. */
  getGameList(fills = true, length = 30): ExportRow[] {
    return this.getPvGameList(fills, length);
  }
  getPvGameList(fills = true, length = 30): ExportRow[] {
    const rows = readRows(this._jumpGameList.defaultData);
    return fills ? addListLength(rows, length) : rows;
  }
  /** Pledged. */
  getQxGameList(fills = true, length = 30): ExportRow[] {
    const rows = readRows(this._qxGameList?.endPage);
    return fills ? addListLength(rows, length) : rows;
  }
  /** The games that the publisher's client has for the last page. */
  getQXNewGameData(done: (rows: ExportRow[]) => void): void {
    const client = globalThis.qx?.sdk;
    if (client) client.loadAd((lists) => done(readRows(lists.endPage)));
    else done([]);
  }

  /** Switches to try the screens with. Pledged. */
  settestConfig(): void {
    this._serConfig = testConfig;
  }

  /** A form as one of the servers wants it: nothing in it is escaped. */
  object2Query(record: Record<string, unknown>): string {
    return Object.entries(record)
      .map(([name, value]) => `${name}=${value}`)
      .join('&');
  }

  private askPlain(path: string) {
    const body = { appid: gSdk.sdk.getappId(), timestamp: timestamp(), sign: '' };
    return post(servers.publisher + path, JSON.stringify(body));
  }

  private take(config: Config | undefined, done?: (config?: Config) => void): void {
    if (config) this._serConfig = config;
    this._loadFinish = true;
    done?.(config);
  }

  /** Asks until there is an answer, but not for ever. */
  private async bring(name: string, ask: () => ReturnType<typeof post>) {
    for (;;) {
      const answer = await ask();
      if (answer.ok) return recordOf(answer.reply.data);
      if (this.loadErrorCount >= RETRIES) {
        console.log(`${name} 请求失败`, answer.error);
        return undefined;
      }
      this.loadErrorCount++;
      console.log(`${name} 重试`, this.loadErrorCount, answer.error);
    }
  }
}

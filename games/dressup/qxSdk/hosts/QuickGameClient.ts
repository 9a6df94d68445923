/*
 * Asks for the lists and makes jumps through the qg host, for the clients built on it. A jump goes
 * out with this game's id, is reported once it has succeeded, and ends with the caller's
 * callbacks. Subclasses add the login and its address.
 */
import { ask, page } from '../../../../sdk/hosts/index.ts';
import { conf } from '../../../../sdkConfig/publisher.ts';
import { servers } from '../../../../sdkConfig/servers.ts';
import { recordOf } from '../../publisher/config/values.ts';
import type { Done, ExportEntry, ExportLists } from '../Client.ts';
import { settle } from '../calls.ts';
import { promotionList } from '../lists.ts';
import { PublisherClient } from '../PublisherClient.ts';
import type { Fields } from '../requests.ts';
import type { QuickGameHost } from './runtimes.ts';

/** What two quick-game hosts have in common: jumps carry the name of the game they come from. */
export abstract class QuickGameClient extends PublisherClient {
  /**
   * Ten minutes, in ms.
   */
  protected override readonly keeps = 600_000;
  /**
   * Decides which field of the login answer qxLogin hands to the game.
   */
  protected override readonly idField = 'user_id';

  protected override get adUrl(): string {
    return `${servers.publisherPlatform}/api/`;
  }
  protected override get cfgUrl(): string {
    return `${servers.publisherPlatform}/api/list_config/index`;
  }

  protected override askForLists(): [string, Fields] {
    return ['apk_ad/index', { apk_id: conf.appId }];
  }
  protected override readLists(data?: unknown): ExportLists {
    return promotionList(data);
  }

  async navigate2Mini(
    entry: ExportEntry,
    userId: unknown,
    success?: Done,
    fail?: Done,
    complete?: Done,
  ): Promise<void> {
    const extraData = recordOf(entry.extraData);
    // Replaces any from that the entry brought. A game that is opened this way can read it as
    // OppoClient does in sendAppFrom.
    extraData.from = conf.appId;
    // The jump is started here but awaited only after the log line, so the data is logged even if
    // the host refuses.
    const jump = ask((page.qg ?? {}) as QuickGameHost, 'navigateToMiniGame', {
      pkgName: entry.pkg_name,
      path: entry.path,
      extraData,
    });
    console.log('navigateData:', JSON.stringify(extraData));
    const { ok } = await jump;
    if (ok) {
      // A refused jump is not reported. The report isn't awaited either, so a slow server can't
      // hold back the callbacks; report itself checks the consent.
      this.uploadNavigateEvent(entry, userId);
      console.log('targetMini:', entry);
    }
    settle(ok, success, fail, complete);
  }

  private uploadNavigateEvent({ link_id }: ExportEntry, user_id: unknown): void {
    const name = 'uploadNavigateEvent';
    void this.report(
      'apk_ad/click_log',
      { apk_id: conf.appId, link_id, user_id },
      { done: `${name} success`, fail: `${name} fail`, end: `${name} complete` },
    );
  }
}

import { conf } from '../../../../sdkConfig/publisher.ts';
import { servers } from '../../../../sdkConfig/servers.ts';
import { timestamp } from '../../publisher/config/post.ts';
import type { ExportLists } from '../Client.ts';
import { promotionList } from '../lists.ts';
import { PublisherClient } from '../PublisherClient.ts';
import { type Fields, signed } from '../requests.ts';

/** What two hosts have in common that want signed requests and show the publisher's games by means of their own. */
export abstract class SignedClient extends PublisherClient {
  userId: unknown = null;
  /** The game, and the place on the host, from which the player has come. */
  srcAppId = '';
  launchScene: unknown = '';
  protected override readonly keeps = 1000;

  protected override get adUrl(): string {
    return `${servers.publisherPlatform}/api/`;
  }
  protected override get cfgUrl(): string {
    return `${servers.publisherPlatform}/api/list_config/index`;
  }

  protected override askForLists(): [string, Fields] {
    return ['apk_ad/index', this.signedId()];
  }
  protected override readLists(data?: unknown): ExportLists {
    if (data) console.log('res.data', data);
    return promotionList(data, (row) => ({ app_id: row.link_appid }));
  }
  protected signedId(): Fields {
    return signed({ apk_id: conf.appId, timestamp: timestamp() });
  }
}

import { conf } from '../../../sdkConfig/publisher.ts';
import type { Client } from './Client.ts';
import { OppoClient } from './hosts/OppoClient.ts';
import { QqClient } from './hosts/QqClient.ts';
import { ToutiaoClient } from './hosts/ToutiaoClient.ts';
import { VivoClient } from './hosts/VivoClient.ts';
import { WechatClient } from './hosts/WechatClient.ts';
import { PlainClient } from './PlainClient.ts';

const CLIENTS: Record<string, new () => Client> = {
  wx: WechatClient,
  oppo: OppoClient,
  vivo: VivoClient,
  tt: ToutiaoClient,
  qq: QqClient,
};

/** The publisher's client for the channel that the settings name. */
export const makeClient = (channel = conf.channel): Client =>
  new (Object.hasOwn(CLIENTS, channel) ? CLIENTS[channel]! : PlainClient)();

// Whoever fetches this file has the client on the page.
globalThis.qx = { sdk: makeClient() };

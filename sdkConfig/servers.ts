/**
 * Where the SDK's servers are, as the beginning of an address (`https://sdk.example.com`). What has
 * no address here is off: nothing is sent to it, and the games miss nothing.
 */
export const servers = {
  /** Online configuration, host logins, ad records. */
  sdk: '',
  /** Stands in for `sdk` and `log` inside a native engine shell. */
  nativeShell: '',
  /** Events and the real-name check. */
  log: '',
  /** Level records. */
  events: '',
  /** Serves the bridge to the phone, over HTTPS only. Without one, the page's own origin does. */
  bundle: '',
  /** Pictures for ads that the SDK draws itself. Over HTTPS only, as all that is shown to players. */
  pictures: '',
  /** The dress-up game's publisher on other hosts: switches, lists of other games, and reports of jumps to them. */
  publisher: '',
  /** The publisher's switches for two single hosts. */
  publisherWechat: '',
  publisherVivo: '',
  /** The servers of the publisher's client: two for WeChat, one for all other hosts. */
  publisherWechatAds: '',
  publisherWechatAccounts: '',
  publisherPlatform: '',
};
export type ServerRole = keyof typeof servers;

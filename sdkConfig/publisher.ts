/**
 * The dress-up game at its publisher's, for hosts on which the publisher lists other games. Where `channel` names none
 * of them, the publisher's client answers without a server.
 */
export const conf = {
  /** The publisher's name for the game. */
  appId: '',
  /** Signs what its servers check. It comes from the deployment; the repository holds none. */
  secret: '',
  /** "wx", "oppo", "vivo", "tt" or "qq". */
  channel: '',
  /** One host reports only with this from where a player has come. */
  uploadLog: false,
};

/**
 * What the publisher of the dress-up game on other hosts has given it; where its servers are stands in `servers.ts`.
 * All of it is empty here: fill it in before the game goes to one of these hosts.
 */
export const conf = {
  /** The publisher's id of this game. */
  appId: '',
  /** Ends the text that requests are signed by. */
  secret: '',
  /** The host that the game goes to: "wx", "oppo", "vivo", "tt" or "qq"; exactly so written. */
  channel: '',
  /** Whether the client for "tt" reports which game has led here. */
  uploadLog: false,
};

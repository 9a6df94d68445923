/** Who jumps to another game, as the publisher's client wants it. */
export class PlayerInfo {
  static readonly user_id = 1;
}

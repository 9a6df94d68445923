/** What the turret of the player's tank does. */
export enum TurretState {
  /** It stays where it points. */
  Still = 10,
  SwingsBack = 20,
}

/** How a shot goes to its target. */
export enum ShotKind {
  /** Straight, as a shell does. */
  Bullet = 0,
  Shell = 1,
  /** It grows from its gun. */
  Beam = 2,
  /** It comes down from above. */
  Missile = 3,
}

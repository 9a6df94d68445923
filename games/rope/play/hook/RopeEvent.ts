/** What a hook is doing. */
export enum RopeEvent {
  /** It hangs at the hand and can be cast. */
  Idle = 0,
  AttackMove = 1,
  /** It flies, or its rope is wound back. */
  Move = 2,
  /** What it reached took the hit and let go: the rope is wound back. */
  Missed = 3,
  /** It holds something that a swipe can fling. */
  Hit_Target = 4,
}

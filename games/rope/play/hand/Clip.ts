/** What the arm does, as its model names it. */
export enum Clip {
  Attack = 'attack',
  /** Holds on after a bite. */
  AttackIdle = 'attackidle',
  Pull = 'Pull',
  Idle = 'idle',
  /** The last villain has gone. */
  Cheer = 'cheer',
  /** The player looks at his hand, and puts it down. */
  HandUp = 'hand',
  HandDown = 'put',
}

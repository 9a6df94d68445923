/** What people do, as their models name it. */
export enum ClipName {
  idle = 'idle',
  attack = 'attack',
  /** A villain with a popper looks round. */
  qIdle = 'qidle',
  /** He turns to the player and takes aim. */
  qTurn = 'qTurn',
  run = 'run',
  /** A friend calls for help. */
  turn = 'Turn',
  /** Caught by a hook. */
  underAttack = 'Under attack',
  takeTheShot = 'Take the shot',
  /** Head over heels through the air. */
  flung = 'flung',
}

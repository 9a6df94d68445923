/** What is heard in the game's world; each is also the name of its file. */
export const ESounds = {
  null: '',
  /** A villain is knocked away; one of the two. */
  EnemyDie: 'EnemyDie',
  EnemyDieTwo: 'EnemyDieTwo',
  /** An agent shoots. */
  EnenyShot: 'EnenyShot',
  Explosion: 'Explosion',
  /** A copter fires a missile. */
  Fireworks_Misc: 'Fireworks_Misc',
  /** A rope comes back. */
  PlayerRef: 'PlayerRef',
  /** Something hangs on the hook; sounds until it is thrown. */
  PlayerRopeDim: 'PlayerRopeDim',
  /** A hook flies. */
  PlayerShortRope: 'PlayerShortRope',
  /** A hook bites. */
  HookBite: 'HookBite',
  /** Something heavy hits something; wood breaks. */
  Thud: 'Thud',
  WoodBreak: 'WoodBreak',
  /** Screens. */
  Button: 'Button',
  Win: 'Win',
  Fail: 'Fail',
  Coins: 'Coins',
  Combo: 'Combo',
  /** Something new is the player's. */
  Unlock: 'Unlock',
} as const;
export type SoundName = (typeof ESounds)[keyof typeof ESounds];

export const EBGMs = {
  null: '',
  battleBGM: 'battleBGM',
  /** In the treasure room and before the shop stand. */
  treasureBGM: 'treasureBGM',
} as const;
export type MusicName = (typeof EBGMs)[keyof typeof EBGMs];

/** All sounds, as code asks for them. */
export const SoundNames = {
  bgm: 'bgm',
  button: 'button',
  /** A coin has landed. */
  Coins: 'Coins',
  /** A nail has turned out well. */
  praise: 'praise',
  /** The last nail is done. */
  win: 'win',
  /** The result opens. */
  win_end: 'win_end',
  win_photo: 'win_photo',
  /** A tool has been bought. */
  unlock: 'unlock',
  /** The drill. */
  prop1: 'prop1',
  /** The brush with polish. */
  prop2: 'prop2',
  /** The file. */
  prop3: 'prop3',
  /** The pen. */
  prop4: 'prop4',
} as const;
export type SoundName = keyof typeof SoundNames;

export const soundFile = (name: SoundName) => `res/sound/${name}.ogg`;

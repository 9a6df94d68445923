/** Everything that can be heard in the runner. */
export enum SoundFile {
  /** Music of the daily challenge ("richang": daily). */
  richang = 'res/Sound/dailyrace_bgm.ogg',
  /** Music of the classic race ("putong": ordinary). */
  putong = 'res/Sound/ordinary_bgm.ogg',
  /** A boost. */
  spead = 'res/Sound/speed_up.ogg',
  jump = 'res/Sound/jump.ogg',
  land = 'res/Sound/land.ogg',
  splash = 'res/Sound/splash.ogg',
  /** The player has passed a rival. */
  overtake = 'res/Sound/overtake.ogg',
  /** Gold comes in. */
  coin = 'res/Sound/coin.ogg',
  win = 'res/Sound/win.ogg',
  button = 'res/Sound/button.ogg',
}

export enum Vibrations {
  shortVibration = 10,
  longVibration = 300,
}

/*
 * Keeps the sound settings in local storage under one key. The constructor lays the stored values
 * over the defaults and then puts accessors on the instance, so that a plain assignment such as
 * `record.mute = 1` also saves the whole record.
 */
import { LocalStore } from '../save/LocalStore.ts';

/** The player's settings. Switches are 1 or 0, volumes lie between. */
export interface AudioSettings {
  soundVolume: number;
  musicVolume: number;
  musicMute: number;
  soundMute: number;
  /** Everything is off. */
  mute: number;
  vibrator: number;
}

const KEY = 'game-audio';
const FRESH: AudioSettings = {
  soundVolume: 1,
  musicVolume: 1,
  musicMute: 0,
  soundMute: 0,
  mute: 0,
  vibrator: 1,
};

/** How loud the player wants the game. Every change is kept at once. */
export class AudioRecord extends LocalStore implements AudioSettings {
  declare soundVolume: number;
  declare musicVolume: number;
  declare musicMute: number;
  declare soundMute: number;
  declare mute: number;
  declare vibrator: number;

  private readonly _audio: AudioSettings = { ...FRESH };

  constructor() {
    super();
    const kept = LocalStore.getJson(KEY);
    // A stored setting outside 0 to 1, or one that is no number, is dropped and its default stays:
    // a `soundVolume` of 5 becomes 1. Unknown keys pass and are written back by `save`.
    const sound = Object.entries(kept).filter(([key, value]) => !(key in FRESH) || isShare(value));
    Object.assign(this._audio, Object.fromEntries(sound));
    for (const key of Object.keys(FRESH) as (keyof AudioSettings)[])
      Object.defineProperty(this, key, {
        get: () => this._audio[key],
        set: (value: number) => {
          this._audio[key] = value;
          this.save();
        },
      });
    this.save();
  }

  override save(): void {
    LocalStore.setJson(KEY, this._audio);
  }
}

const isShare = (value: unknown) => typeof value === 'number' && value >= 0 && value <= 1;

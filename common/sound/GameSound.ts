import { sound } from '../../engine/sound/sound.ts';
import { followHall, heedSwitches, type Switches, tellHall } from './hallSwitches.ts';
import { keptSwitches } from './keptSwitches.ts';
import { Loop } from './Loop.ts';

/** Music, sounds and vibration of a game, as its player's switches allow. */
export class GameSound {
  /** The piece that was asked for last, whether it may be heard or not. */
  private piece: string | undefined;
  /** The player's switches. Music ends with its own and returns with it, whoever turns it. */
  readonly switches: Switches;

  constructor(kept: Switches) {
    this.switches = keptSwitches(
      { music: 'music', sound: 'sound', vibrate: 'vibrate' } as const,
      (name) => kept[name],
      (name, on) => {
        kept[name] = on;
        if (name === 'music') this.heedMusic();
      },
    );
  }

  /** Plays a piece without end, in place of the one before; at the latest when music is switched on. */
  playMusic(file: string): void {
    this.piece = file;
    if (this.switches.music) sound.playMusic(file);
  }

  stopMusic(): void {
    this.piece = undefined;
    sound.stopMusic();
  }

  /** Plays a sound so many times in a row; 0 is until it is stopped. What is far away has a volume below 1. */
  play(file: string, times = 1, volume = 1): void {
    if (this.switches.sound || times === 0) sound.play(file, { times, volume });
  }

  stop(file: string): void {
    sound.stop(file);
  }

  /** Plays a sound until its holder lets go. However many hold it, it is heard once. */
  hold(file: string): Loop {
    return new Loop(file);
  }

  vibrate(isLong = false): void {
    if (!this.switches.vibrate) return;
    if (isLong) globalThis.tavoSdk?.vibrateLong();
    else globalThis.tavoSdk?.vibrateShort();
  }

  /** The player has used a switch: it counts at once, and the hall learns of it. */
  turn(name: keyof Switches): void {
    const { switches } = this;
    switches[name] = !switches[name];
    heedSwitches(switches);
    // Felt at once when it is on now.
    if (name === 'vibrate') this.vibrate();
    tellHall(switches);
  }

  /** Goes by the player's switches, and by what the hall says of them as soon as that comes. `told` runs then. */
  follow(told?: () => void): void {
    heedSwitches(this.switches);
    followHall(this.switches, told);
  }

  private heedMusic(): void {
    if (!this.switches.music) sound.stopMusic();
    else if (this.piece) sound.playMusic(this.piece);
  }
}

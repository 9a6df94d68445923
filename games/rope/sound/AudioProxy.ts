import { SetDataProxy } from '../save/SetDataProxy.ts';
import { InstanceT } from '../tool/InstanceT.ts';
import { AudioT } from './AudioT.ts';
import type { EBGMs, ESounds } from './names.ts';

/** Music and sounds as the game asks for them; the player's switches decide what is heard. */
@InstanceT.DecorateInstance
export class AudioProxy {
  static readonly instance: AudioProxy;

  private m_stop = false;
  /** Sounds without end that play now. */
  private readonly m_onLoopSoundList = new Set<ESounds>();
  /** The music last asked for, whether it could be heard or not. */
  private m_onBGM?: EBGMs;

  /**
   * Plays a piece so many times, 0 without end, first from so many seconds on; `done` hears when it is over, and
   * nothing while the player has music switched off.
   */
  playBGM(name?: EBGMs, loops = 0, done?: () => void, from = 0): void {
    this.m_onBGM = name;
    if (SetDataProxy.instance.data.ifOpenMusic && !this.m_stop) AudioT.playBGM(name, loops, done, from);
  }

  /** The player has switched music on again. */
  BGMGoOn(): void {
    this.playBGM(this.m_onBGM);
  }

  stopBGM(): void {
    AudioT.pauseBGM();
  }

  /** The same for a sound; one without end plays until it is stopped. */
  playSound(name: ESounds, loops = 1, done?: () => void, player?: unknown, from = 0): void {
    if (!SetDataProxy.instance.data.ifOpenSound || this.m_stop) return;
    if (loops === 0) this.m_onLoopSoundList.add(name);
    AudioT.playSound(name, loops, done, player, from);
  }

  stopSound(name: ESounds): void {
    AudioT.stopSound(name);
    this.m_onLoopSoundList.delete(name);
  }

  /** Silence, until `soundGoOn`. Pledged. */
  soundSuspend(): void {
    this.m_stop = true;
    for (const name of this.m_onLoopSoundList) AudioT.stopSound(name);
  }

  /** Pledged. */
  soundGoOn(): void {
    this.m_stop = false;
    for (const name of this.m_onLoopSoundList) AudioT.playSound(name, 0);
  }
}

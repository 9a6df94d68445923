import { stage } from '../../../engine/stage/stage.ts';
import { page } from '../page.ts';

/** A sound player of a quick-game host. */
interface Player {
  src: string;
  loop: boolean;
  play(): void;
  pause(): void;
  stop(): void;
}

interface ScreenAnswer {
  w: number;
  h: number;
  rw: number;
  rh: number;
  scaleX: number;
  scaleY: number;
}

function newPlayer(address: string): Player | undefined {
  const host = page.qg as { createInnerAudioContext?(): Player } | undefined;
  const player = host?.createInnerAudioContext?.();
  if (player) player.src = address;
  return player;
}

/** Sound and screen on quick-game hosts, which have players of their own. Elsewhere it does nothing. */
export class qgTools {
  /** Players of the music that runs. */
  static channels: Player[] = [];

  static PlayMusic(address: string): Player | undefined {
    qgTools.StopMusic();
    const player = newPlayer(address);
    if (!player) return undefined;
    qgTools.channels.push(player);
    player.loop = true;
    player.play();
    return player;
  }

  static StopMusic(): void {
    for (const player of qgTools.channels.splice(0).reverse()) player.stop();
  }

  /** Pledged. */
  static PauseMusic(): void {
    for (const player of [...qgTools.channels].reverse()) player.pause();
  }

  /** Pledged. */
  static ResumeMusic(): void {
    for (const player of [...qgTools.channels].reverse()) player.play();
  }

  static PlaySound(address: string, _loop = true): void {
    newPlayer(address)?.play();
  }

  /** Fits the stage to hosts that say how large their screen is. */
  static ScreenAdaptation({
    width,
    height,
    scaleMode,
  }: {
    width: number;
    height: number;
    scaleMode: string;
  }): void {
    if (typeof page.getAdapterInfo !== 'function') return;
    const screen: ScreenAnswer = page.getAdapterInfo({ width, height, scaleMode });
    stage.resize(screen.rw, screen.rh);
    stage.scale.set(screen.scaleX, screen.scaleY);
  }
}

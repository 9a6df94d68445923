import { clock, TICK } from '../../../engine/time/Clock.ts';

/** A frame that took longer than this (milliseconds) moves nobody further. */
const LONGEST = 100;

/** How much game time has passed since the last frame. */
export class EngineUtils {
  static timeScale = 1;

  private static milliseconds = 30;
  private static seconds = 0.016;
  private static frame = 0;

  /** In milliseconds. */
  static get deltaTime(): number {
    EngineUtils.refresh();
    return EngineUtils.milliseconds * EngineUtils.timeScale;
  }

  /** In seconds: what every movement of the game goes by. */
  static get deltaTimeSec(): number {
    EngineUtils.refresh();
    return EngineUtils.seconds * EngineUtils.timeScale;
  }

  /** Pledged. */
  static get frameRate(): number {
    return 1000 / EngineUtils.deltaTime;
  }

  /** The frame's length as a share of 60 ms, 1 at most. Pledged. */
  static get deltaTimeScale(): number {
    return Math.min(60, frameDelta()) / 60;
  }

  private static refresh(): void {
    if (EngineUtils.frame === clock.frame) return;
    EngineUtils.frame = clock.frame;
    EngineUtils.milliseconds = Math.min(frameDelta(), LONGEST);
    EngineUtils.seconds = EngineUtils.milliseconds * 0.001;
  }
}

const frameDelta = () => TICK * clock.scale;

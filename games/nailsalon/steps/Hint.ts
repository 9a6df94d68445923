import { timers } from '../../../engine/time/Timers.ts';

/** A player who has got nowhere for so long is shown again. */
const STUCK_MS = 4000;

/** Shows how a tool is used until a finger tries it, and again whenever nothing comes of that. */
export class Hint {
  private isWanted = false;

  constructor(private readonly show: (isShown: boolean) => void) {}

  /** The tool waits for the finger, or is done. */
  want(isWanted: boolean): void {
    this.isWanted = isWanted;
    timers.clearAll(this);
    this.show(isWanted);
  }

  /** The player has begun, or has come on. */
  heed(): void {
    if (!this.isWanted) return;
    this.show(false);
    timers.once(STUCK_MS, this, this.show, true);
  }
}

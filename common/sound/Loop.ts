import { sound } from '../../engine/sound/sound.ts';

/** How many want each sound that plays without end. */
const wanted = new Map<string, number>();

/**
 * One holder of a sound that plays without end, such as the engine of one of five tanks. However many
 * want it, it is heard once.
 */
export class Loop {
  private isHeld = true;

  constructor(private readonly file: string) {
    const holders = wanted.get(file) ?? 0;
    wanted.set(file, holders + 1);
    if (holders === 0) sound.play(file, { times: 0 });
  }

  /** Lets go of it; it falls silent when nobody wants it any more. */
  stop(): void {
    if (!this.isHeld) return;
    this.isHeld = false;
    const holders = wanted.get(this.file)! - 1;
    wanted.set(this.file, holders);
    if (holders === 0) sound.stop(this.file);
  }
}

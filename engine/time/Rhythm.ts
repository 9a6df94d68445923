/** Pictures after which the screen's rate is looked at anew. */
const LOOK_AGAIN = 24;
/** How far from a whole number of pictures for each tick still counts as one: pages tell the time in whole milliseconds. */
const NEAR = 0.15;

/** Tells whether a fast screen's pictures fall between ticks, as those of 90 and 144 Hz do. */
export class Rhythm {
  fallsBetween = false;
  private readonly waits: number[] = [];

  constructor(private readonly tick: number) {}

  /** A picture came so many milliseconds after the last one. */
  hear(elapsed: number): void {
    const { waits } = this;
    waits.push(elapsed);
    if (waits.length < LOOK_AGAIN) return;
    // The one in the middle: pictures that were left out say nothing about the screen.
    const usual = waits.sort((one, other) => one - other)[LOOK_AGAIN >> 1]!;
    waits.length = 0;
    const pictures = this.tick / usual;
    this.fallsBetween = pictures > 1 + NEAR && Math.abs(pictures - Math.round(pictures)) > NEAR;
  }
}

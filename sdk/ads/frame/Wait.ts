/** A wait that goes on while the game is paused. A new one takes the place of the last. */
export class Wait {
  private handle: ReturnType<typeof setTimeout> | undefined;

  get running(): boolean {
    return this.handle !== undefined;
  }

  start(seconds: number, then: () => void): void {
    this.stop();
    this.handle = setTimeout(() => {
      this.handle = undefined;
      then();
    }, seconds * 1000);
  }

  stop(): void {
    clearTimeout(this.handle);
    this.handle = undefined;
  }
}

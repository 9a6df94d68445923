type Timer = ReturnType<typeof setTimeout>;

/** Timers of the page, which go on while the game stands still. */
export class UtilSchedule {
  private readonly _onceList = new Set<Timer>();
  private readonly _intervalList = new Set<Timer>();

  once(act: () => void, ms: number): Timer {
    const timer = setTimeout(() => {
      this._onceList.delete(timer);
      act();
    }, ms);
    this._onceList.add(timer);
    return timer;
  }

  stopOnce(timer: Timer): void {
    clearTimeout(timer);
    this._onceList.delete(timer);
  }

  /** Pledged. */
  stopAllOnce(): void {
    for (const timer of this._onceList) this.stopOnce(timer);
  }

  interval(act: () => void, ms: number): Timer {
    const timer = setInterval(act, ms);
    this._intervalList.add(timer);
    return timer;
  }

  /** Stops all that repeat, whichever is named: callers rely on it. Pledged. */
  stopInterval(_timer?: Timer): void {
    this.stopAllInterval();
  }

  stopAllInterval(): void {
    for (const timer of this._intervalList) clearInterval(timer);
    this._intervalList.clear();
  }
}

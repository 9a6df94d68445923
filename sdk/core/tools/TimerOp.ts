/** Times as texts. Pledged. */
export class TimerOp {
  /** Today: 2024/1/31. */
  static GetDateDir(): string {
    const today = new Date();
    return [today.getFullYear(), today.getMonth() + 1, today.getDate()].join('/');
  }

  /** The last midnight, in milliseconds since the epoch. */
  static getDayZeroTime(): number {
    return new Date().setHours(0, 0, 0, 0);
  }

  static TimeLog(): void {
    console.log(`log时间:${new Date().getSeconds()}S`);
  }

  /** What is left of a countdown of so many seconds that began at `lastTime`: 01:14. */
  static CountDownMinSecGetStr(countDownTime: number, lastTime: number): string {
    const left = Math.max(countDownTime - (Date.now() - lastTime) / 1000, 0);
    const twoDigits = (value: number) => String(Math.floor(value)).padStart(2, '0');
    return `${twoDigits(left / 60)}:${twoDigits(left % 60)}`;
  }
}

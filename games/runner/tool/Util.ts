/** Small helpers of the whole game. */
export class Util {
  /**
   * A whole number from `min` to `max`, both possible. The two ends come half as often as what lies
   * between: the prices and rewards of the game are tuned to that.
   */
  static getRandomInt(min: number, max: number): number {
    return min + Math.round(Math.random() * (max - min));
  }

  /** Today's day of the month, 1 to 31. */
  static getDateNum(): number {
    return new Date().getDate();
  }
}

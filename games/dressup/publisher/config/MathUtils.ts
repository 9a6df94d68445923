const DECIMAL = /^(\d+(\.\d+)?|-(?=[\d.]*[1-9])\d+(\.\d+)?)$/;

/** Small helpers for dates, numbers and versions. */
export class MathUtils {
  /** Whether a time lies on this phone's present day. */
  static isToday(time: number): boolean {
    return new Date(time).toDateString() === new Date().toDateString();
  }

  /** A plain decimal number, as a number or a text. A minus sign before a zero is none. */
  static IsNumber(value: unknown): boolean {
    return DECIMAL.test(String(value));
  }

  /** Compares versions part by part: 1 when the first is newer, -1 when it is older, else 0. Pledged. */
  static compareVersion(one: string, other: string): -1 | 0 | 1 {
    const [parts, others] = [one.split('.'), other.split('.')];
    for (let at = 0; at < Math.max(parts.length, others.length); at++) {
      const way = Math.sign(Number.parseInt(parts[at] ?? '0', 10) - Number.parseInt(others[at] ?? '0', 10));
      if (way !== 0) return way as -1 | 1;
    }
    return 0;
  }

  /** A random whole number from the first up to, but without, the second. */
  static random(from: number, to: number): number {
    return Math.trunc(from + Math.random() * (to - from));
  }
}

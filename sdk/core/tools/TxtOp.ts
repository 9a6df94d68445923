/** A letter for each three digits more, with how many decimals stand before it. */
const UNITS: [letter: string, decimals: number][] = [
  ['k', 1],
  ['M', 2],
  ['G', 2],
  ['T', 2],
  ['P', 2],
  ['E', 2],
];

/** Numbers as texts. Pledged. */
export class TxtOp {
  /** Shortens a number whose text is longer than `minLength`: 123.5k. Above the last unit, there is no text. */
  static setNumSize(value: number, minLength = 5): string {
    const text = String(value);
    if (text.length <= minLength) return text;
    const step = Math.ceil((text.length - 3) / 3);
    const unit = UNITS[step - 1];
    return unit ? (value / 1000 ** step).toFixed(unit[1]) + unit[0] : '';
  }
}

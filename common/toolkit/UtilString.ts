type Text = string | null | undefined;

const widthOf = (text: string) =>
  // biome-ignore lint/suspicious/noControlCharactersInRegex: all of the first 256 characters are narrow
  text.replace(/[^\x00-\xff]/g, '  ').length;

/** What can be done with texts. Characters are units of 16 bits. Pledged. */
export class UtilString {
  /** Cuts a name off where it gets wider than this: Chinese characters count twice. */
  cutName(name: string, widest = 10, isDot = true): string {
    if (widthOf(name) <= widest) return name;
    for (let length = Math.floor(widest / 2); length < name.length; length++) {
      const start = name.slice(0, length);
      if (widthOf(start) >= widest) return isDot ? `${start}...` : start;
    }
    return name;
  }

  /** 12345 becomes 12,345; four digits stay together. */
  numInsertComma(number: number): string {
    const digits = String(number);
    return digits.length <= 4 ? digits : digits.replace(/\B(?=(\d{3})+$)/g, ',');
  }

  /** Each character only once. */
  dropRepeat(text: string): string {
    return [...new Set(text.split(''))].join('');
  }

  isChinese(text: string): boolean {
    return /^\p{Script=Han}+$/u.test(text);
  }

  /** A line for each character, with its number. */
  str2Code(text: string): string {
    return text
      .split('')
      .map((character) => `${character}=${character.charCodeAt(0)}\n`)
      .join('');
  }

  /** Without space at both ends, and without line breaks anywhere. */
  trim(text: Text): string {
    return (text ?? '').trim().replace(/[\r\n]/g, '');
  }

  isBlank(text: Text): boolean {
    return this.trim(text) === '';
  }
  isNotBlank(text: Text): boolean {
    return !this.isBlank(text);
  }
  isEmpty(text: Text): boolean {
    return !text;
  }
  isNotEmpty(text: Text): boolean {
    return !this.isEmpty(text);
  }
  nullToStr(text: Text): string {
    return text || '';
  }

  equals(text: Text, that: Text): boolean {
    return text === that;
  }
  equalsIgnoreCase(text: string, that: string): boolean {
    return text.toUpperCase() === that.toUpperCase();
  }

  /** The pieces between separators. With `maxLen` there are fewer than that. */
  split(text: Text, separator: string, maxLen = 0): string[] | undefined {
    if (!text) return undefined;
    const pieces = text.split(separator);
    return maxLen ? pieces.slice(0, maxLen - 1) : pieces;
  }

  /** Puts the values in for each "%s". When there are too few, nothing is left. */
  sprintf(pattern: string, ...values: unknown[]): string {
    const [first = '', ...rest] = pattern.split('%s');
    if (rest.length > values.length) return '';
    return rest.reduce((text, piece, at) => text + String(values[at]) + piece, first);
  }

  /** Both ends are patterns (regular expressions). */
  startWith(text: string, start: string): boolean {
    return new RegExp(`^(?:${start})`).test(text);
  }
  endWith(text: string, end: string): boolean {
    return new RegExp(`(?:${end})$`).test(text);
  }
}

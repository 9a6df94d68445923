/** Brackets stay with what they enclose, and no line begins with a comma. */
const OPENING = '（《「『【〔“‘([{';
const CLOSING = '，。！？；：、）》」』】〕”’…—,.!?;:)\\]}%';

/** What stays together on a line: a character or a word, with its brackets and the spaces after it. */
const PIECE = new RegExp(`[${OPENING}]*(?:[\\w@#$&+/.:-]*\\w|[^])[${CLOSING}]*[ \\u3000]*`, 'gu');

/**
 * Breaks a text where it gets wider than `width`, as Chinese is set: between any two characters, but
 * not inside words of letters and numbers. `measure` tells how wide a piece of text is.
 */
export function breakLines(text: string, width: number, measure: (text: string) => number): string {
  return text
    .split('\n')
    .map((paragraph) => breakParagraph(paragraph, width, measure))
    .join('\n');
}

function breakParagraph(paragraph: string, width: number, measure: (text: string) => number): string {
  const lines: string[] = [];
  let line = '';
  for (const piece of paragraph.match(PIECE) ?? []) {
    if (line !== '' && measure((line + piece).trimEnd()) > width) {
      lines.push(line.trimEnd());
      line = '';
    }
    line += piece;
    // A word that is too long for any line is cut.
    while (line.length > 1 && measure(line.trimEnd()) > width) {
      let fits = line.length - 1;
      while (fits > 1 && measure(line.slice(0, fits)) > width) fits--;
      lines.push(line.slice(0, fits));
      line = line.slice(fits);
    }
  }
  return [...lines, line].join('\n');
}

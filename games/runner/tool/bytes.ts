/** The UTF-8 bytes of a text; each 16-bit unit is written by itself. */
export function stringToBytes(text: string): number[] {
  return Array.from({ length: text.length }, (_, at) => text.charCodeAt(at)).flatMap((code) => {
    const last = 0x80 | (code & 0x3f);
    if (code < 0x80) return code;
    if (code < 0x800) return [0xc0 | (code >> 6), last];
    return [0xe0 | (code >> 12), 0x80 | ((code >> 6) & 0x3f), last];
  });
}

/** The text of such bytes; a text comes back as it is. What is cut off or no text at all is left out. */
export function byteToString(bytes: readonly number[] | string): string {
  if (typeof bytes === 'string') return bytes;
  let text = '';
  for (let at = 0; at < bytes.length; at++) {
    const first = bytes[at]!;
    const more = first < 0x80 ? 0 : first >> 5 === 0b110 ? 1 : first >> 4 === 0b1110 ? 2 : -1;
    const rest = bytes.slice(at + 1, at + 1 + more);
    if (more < 0 || rest.length < more || rest.some((byte) => byte >> 6 !== 0b10)) continue;
    const head = more === 0 ? first : first & (0x3f >> more);
    text += String.fromCharCode(rest.reduce((code, byte) => (code << 6) | (byte & 0x3f), head));
    at += more;
  }
  return text;
}

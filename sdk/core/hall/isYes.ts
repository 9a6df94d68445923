/** Some phones send their switches as numbers or text. */
export function isYes(flag: unknown): boolean {
  return typeof flag === 'string' ? !['', '0', 'false', 'null', 'undefined'].includes(flag) : Boolean(flag);
}

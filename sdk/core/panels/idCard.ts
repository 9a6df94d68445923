/** The first two digits: provinces and regions. */
const AREAS = new Set(
  '11 12 13 14 15 21 22 23 31 32 33 34 35 36 37 41 42 43 44 45 46 50 51 52 53 54 61 62 63 64 65 71 81 82 91'.split(
    ' ',
  ),
);
/** How much each digit counts for the check character, and the character for each remainder. */
const WEIGHTS = [7, 9, 10, 5, 8, 4, 2, 1, 6, 3, 7, 9, 10, 5, 8, 4, 2];
const CHECKS = '10X98765432';

/** Whether a text can be the number of a mainland identity card, in its old or new form. */
export function checkIdCard(text: string): boolean {
  if (!AREAS.has(text.slice(0, 2))) return false;
  const old = /^[1-9]\d{5}(\d\d)(\d\d)(\d\d)\d{3}$/.exec(text);
  if (old) return isDate(1900 + Number(old[1]), Number(old[2]), Number(old[3]));
  const now = /^[1-9]\d{5}((?:19|20)\d\d)(\d\d)(\d\d)\d{3}[\dXx]$/.exec(text);
  return now !== null && isDate(Number(now[1]), Number(now[2]), Number(now[3])) && hasRightCheck(text);
}

function isDate(year: number, month: number, day: number): boolean {
  const date = new Date(year, month - 1, day);
  return date.getMonth() === month - 1 && date.getDate() === day;
}

function hasRightCheck(text: string): boolean {
  const sum = WEIGHTS.reduce((total, weight, at) => total + weight * Number(text[at]), 0);
  return text[17]!.toUpperCase() === CHECKS[sum % 11];
}

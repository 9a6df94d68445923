// Small ways to write and count things, for levels and screens to come. Pledged.

/** Large numbers in short: 1.2K, 3.4M. */
export function toNotationNumber(value: number): string | number {
  const [millions, thousands] = [Math.floor(value / 1e6), Math.floor((value % 1e6) / 1000)];
  if (millions > 0) return `${millions}.${Math.floor(thousands / 100)}M`;
  if (thousands > 0) return `${thousands}.${Math.floor((value % 1000) / 100)}K`;
  return value;
}

/** Seconds as days, hours, minutes and seconds: `1天2:3:4`. */
export function getDayHMTime(seconds: number): string {
  const [days, hours, minutes] = [seconds / 86_400, (seconds % 86_400) / 3600, (seconds % 3600) / 60];
  return `${Math.floor(days)}天${[hours, minutes, seconds % 60].map(Math.floor).join(':')}`;
}

const DAY = 86_400_000;
const MONDAY = 1;

/** The week of a year, counted from the first Monday after the first of January. */
export function getWeekOfYear(now = new Date()): number {
  const monday = new Date(now.getFullYear(), 0, 2);
  while (monday.getDay() !== MONDAY) monday.setDate(monday.getDate() + 1);
  const days = Math.ceil((now.getTime() - monday.getTime()) / DAY);
  return Math.ceil(days / 7) + 1;
}

/** How many lie beside and behind one another in a layer of a stack, and how far apart they are. */
interface Stack {
  columns: number;
  rows: number;
  apart: { x: number; y: number; z: number };
}

/** Where the nth thing of a stack lies: columns, then rows, then layers. */
export function getStackOffset(
  nth: number,
  { columns, rows, apart }: Stack,
): { x: number; y: number; z: number } {
  return {
    x: (nth % columns) * apart.x,
    y: Math.floor(nth / (columns * rows)) * apart.y,
    z: (Math.floor(nth / columns) % rows) * apart.z,
  };
}

/** Puts pairs in the order of their first numbers. */
export const mySort = (one: readonly number[], other: readonly number[]): number => one[0]! - other[0]!;

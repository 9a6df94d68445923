import { Util } from '../tool/Util.ts';
import { readNumber, writeNumber } from './texts.ts';

/** Percent that a daily race earns, by place; each is a whole number of hundredths. */
const EARNED: Record<number, [number, number]> = { 1: [1000, 2000], 2: [500, 1000] };
const EARNED_OTHERWISE: [number, number] = [200, 500];

/** The daily challenges are numbered 100 to 111 and follow one another through the month. */
export function challengeOf(dayOfMonth: number): number {
  return (dayOfMonth % 12) + 100;
}

export function readPercent(challenge: number): number {
  return readNumber(`Ranking${challenge}`);
}

/** Adds what a place earns to the percent of a challenge, and answers the new one. */
export function addPercent(challenge: number, place: number): number {
  const earned = Util.getRandomInt(...(EARNED[place] ?? EARNED_OTHERWISE));
  // Sums of fractions drift (74.99999999999999), and a tier would be missed by a hair.
  const hundredths = Math.round(readPercent(challenge) * 100) + earned;
  const percent = Math.min(hundredths / 100, 100);
  writeNumber(`Ranking${challenge}`, percent);
  return percent;
}

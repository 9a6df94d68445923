import { dailyHundredthsFor } from '../race/pay.ts';
import { Util } from '../tool/Util.ts';
import { readNumber, writeNumber } from './texts.ts';

/** The daily challenges are numbered from 100 on and follow one another through the month. */
export const FIRST_CHALLENGE = 100;
export const CHALLENGES = 12;

export function challengeOf(dayOfMonth: number): number {
  return FIRST_CHALLENGE + (dayOfMonth % CHALLENGES);
}

export function readPercent(challenge: number): number {
  return readNumber(`Ranking${challenge}`);
}

/** Adds what a place earns to the percent of a challenge, and answers the new one. */
export function addPercent(challenge: number, place: number): number {
  const earned = Util.getRandomInt(...dailyHundredthsFor(place));
  // Sums of fractions drift (74.99999999999999), and a tier would be missed by a hair.
  const hundredths = Math.round(readPercent(challenge) * 100) + earned;
  const percent = Math.min(hundredths / 100, 100);
  writeNumber(`Ranking${challenge}`, percent);
  return percent;
}

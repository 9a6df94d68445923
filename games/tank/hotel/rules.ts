// Every number that shapes how the hotel plays, but for gold: what is earned and paid stands in tables/prices.ts.

import type { Share } from '../../../engine/Share.ts';

/** Speeds and countdowns are given in ticks of 12.5 ms. */
export const TICKS_PER_SECOND = 80;

/** Units that somebody goes in a tick. The others are guests, cleaners and cars. */
export const SPEED = { player: 0.055, handyman: 0.05, others: 0.03 } as const;

/** What makes the player faster. */
export const RIDE = {
  /** Times his speed: on foot, and on unicycle, horse and carpet. */
  paces: [1, 1.4, 1.6, 1.8],
  /** How long it lasts, and until the next one stands there. */
  minutes: 3,
  /** Where it could be the unicycle or the carpet, it is the carpet so often. */
  carpetShare: 0.49 satisfies Share,
} as const;

/** Between two who come to a line, and for how long each is served there. */
export const DESK = { nextGuestTicks: 30, serviceTicks: 60 } as const;
export const BARRIER = { nextCarTicks: 90, serviceTicks: 180 } as const;
/** Until it is seen that the first in a line can be served, there and at the toilets. */
export const NOTICE_TICKS = 50;

/** How a guest spends his night. */
export const NIGHT = { lyingDownTicks: 90, sleepTicks: 180, gettingUpTicks: 90 } as const;

/** What he does at the toilets, and how often a roll of paper serves. */
export const TOILETS = { doorTicks: 120, seatTicks: 180, standingUpTicks: 90, usesOfRoll: 5 } as const;

/** Of the dirt on a thing, so much is taken off in a frame: by the player, and by a cleaner for each of his levels. */
export const CLEANING = { player: 0.02, cleaner: 0.01 } satisfies Record<string, Share>;
/** From one thing that a cleaners' post has been given to the next one that it offers. */
export const NEXT_OFFER_TICKS = 120;

/** The guest of honour: from one visit to the next, and between two coins that he loses. */
export const HONOURED = { awayMinutes: 1.5, nextCoinTicks: 20 } as const;
/** Until a money box or a safe that was taken or declined stands there again. */
export const MONEY_CASE_MINUTES = 2;

/** A price is paid in so many steps, with a pause after each. */
export const PAYMENT = { steps: 10, pauseTicks: 10 } as const;

/** Each level of the hotel takes so many stars more than the one before. */
export const STARS_PER_LEVEL = 30;

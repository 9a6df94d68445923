import { duckBay } from './duckBay/shore.ts';
import { ice } from './ice/shore.ts';
import { longNecks } from './longNecks/shore.ts';
import { octopus } from './octopus/shore.ts';
import type { Shore } from './Shore.ts';
import { sweets } from './sweets/shore.ts';
import { wavingCat } from './wavingCat/shore.ts';

/** The classic race comes to the next one every ten races, and begins again behind the last. */
export const SHORES: [first: Shore, ...others: Shore[]] = [
  duckBay,
  ice,
  sweets,
  longNecks,
  wavingCat,
  octopus,
];

import type { Expression } from '../look/Face.ts';

/** How she shows herself for the photo: a clip of hers, and what her face says. */
export interface Showing {
  clip: string;
  mood: Expression;
}

const ASIDE: Showing = { clip: 'aside', mood: 'wink' };
const DAINTY: Showing = { clip: 'dainty', mood: 'glad' };
const SHOWINGS: readonly Showing[] = [
  { clip: 'charm', mood: 'joy' },
  { clip: 'tada', mood: 'glad' },
  { clip: 'amazed', mood: 'joy' },
  DAINTY,
  ASIDE,
];

/** Handbag, wings and wand would hide behind her in other poses. */
const BEST: Record<number, readonly Showing[]> = { 7: [ASIDE, DAINTY], 9: [ASIDE], 10: [ASIDE] };

/** One in which her jewellery is seen, and another than last time where there is one. */
export function nextShowing(jewelryId: number, last?: Showing): Showing {
  const seen = BEST[jewelryId] ?? SHOWINGS;
  const others = seen.filter((showing) => showing !== last);
  return others[Math.floor(Math.random() * others.length)] ?? seen[0]!;
}

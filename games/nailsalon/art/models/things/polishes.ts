import { namesOf, POLISH_TINTS, type PolishName } from '../../../tables/choices.ts';

interface Polish {
  ink: string;
  finish?: 'shimmer' | 'glitter';
  /** The colour that it fades to at the nail's tip. */
  towards?: string;
}

/** What is special in some of the polishes. */
const SPECIAL: Partial<Record<PolishName, Omit<Polish, 'ink'>>> = {
  honey: { finish: 'shimmer' },
  // Beside skin, peach alone would look like no polish at all.
  peach: { towards: '#ff8f8a' },
  lilac: { towards: '#ffffff' },
  sand: { finish: 'glitter' },
  sky: { towards: '#ffffff' },
  lavender: { finish: 'shimmer' },
  silver: { finish: 'glitter' },
  pearl: { finish: 'shimmer' },
  magenta: { towards: '#7c5cff' },
};

/** Every tint of the game is a polish. */
export const POLISHES: readonly Polish[] = namesOf(POLISH_TINTS).map((name) => ({
  ink: `#${POLISH_TINTS[name].getHexString()}`,
  ...SPECIAL[name],
}));
export const inkOf = (polish: number): string => POLISHES[polish % POLISHES.length]!.ink;

import { GameTables } from '../../../tables/GameTables.ts';

interface Polish {
  ink: string;
  finish?: 'shimmer' | 'glitter';
  /** The colour that it fades to at the nail's tip. */
  towards?: string;
}

/** What is special in some of the polishes, by their places in `GameTables.ColorVec3`. */
const SPECIAL: Readonly<Record<number, Omit<Polish, 'ink'>>> = {
  0: { finish: 'shimmer' },
  3: { towards: '#ffffff' },
  6: { finish: 'glitter' },
  7: { towards: '#ffffff' },
  8: { finish: 'shimmer' },
  9: { finish: 'glitter' },
  10: { finish: 'shimmer' },
  11: { towards: '#7c5cff' },
};

/** Every colour of `GameTables.ColorVec3` is a polish. */
export const POLISHES: readonly Polish[] = GameTables.ColorVec3.map((colour, nth) => ({
  ink: `#${colour.getHexString()}`,
  ...SPECIAL[nth],
}));
export const inkOf = (polish: number): string => POLISHES[polish % POLISHES.length]!.ink;

/** The thirteen polishes: the tint, and what is special in it. `towards` is the colour that it fades to at the nail's tip. */
export const POLISHES: { ink: string; finish?: 'shimmer' | 'glitter'; towards?: string }[] = [
  { ink: '#ffd474', finish: 'shimmer' },
  { ink: '#f6f8bb' },
  { ink: '#fdddc3' },
  { ink: '#f2bee3', towards: '#ffffff' },
  { ink: '#eaf0bd' },
  { ink: '#fe8e70' },
  { ink: '#e9d2aa', finish: 'glitter' },
  { ink: '#a8e8ff', towards: '#ffffff' },
  { ink: '#b9b0ff', finish: 'shimmer' },
  { ink: '#b4b2b2', finish: 'glitter' },
  { ink: '#efdfea', finish: 'shimmer' },
  { ink: '#dc47dc', towards: '#7c5cff' },
  { ink: '#b8ffb4' },
];
export const inkOf = (polish: number): string => POLISHES[polish % POLISHES.length]!.ink;

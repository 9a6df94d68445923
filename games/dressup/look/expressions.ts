/** What her face can say, as it lies in its picture. With joy she laughs with shut eyes, and gladly she looks at you. */
const EXPRESSIONS = [
  ['calm', 'blink', 'glad'],
  ['joy', 'sulk', 'wink'],
] as const;
export type Expression = (typeof EXPRESSIONS)[number][number];

/** How many lie side by side, and how many rows there are. */
export const GRID = [EXPRESSIONS[0].length, EXPRESSIONS.length] as const;
export const CELLS = EXPRESSIONS.flatMap((row, y) => row.map((expression, x) => ({ expression, x, y })));

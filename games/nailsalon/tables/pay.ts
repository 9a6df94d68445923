// What the player gets and pays, in coins. A level pays what its customer thinks of it (`screens/level/score.ts`).

/** A tool costs so many times its class, which stands in `GameTables.ToolType`. */
export const CLASS_PRICE = 1000;

/** What the days of a week of signing in pay in coins (adwards: rewards). On the other days there is a tool. */
export const adwards = ['100', '', '', '300', '500', '1000', ''] as const;

/** The tools among the gifts, by their day: kind from 1, and which one from 0. */
export const signTool: Readonly<Record<number, readonly [kind: number, tool: number]>> = {
  2: [3, 3],
  3: [2, 3],
  7: [1, 4],
};

/** How the hall presents a game. Its colours stand in `colours.ts`. */
interface Card {
  name: string;
  /** What one does in it, in a few words. What moves on its card is drawn by its own art, in `art/card/`. */
  line: string;
}

/** The games of the house by their folders, in the order of the hall. */
export const games = {
  runner: { name: '跑酷大赛', line: '一起开跑，抢第一' },
  rope: { name: '抛绳闯关', line: '甩出飞钩，甩飞坏蛋' },
  tank: { name: '坦克狙击', line: '放大瞄准，一炮命中' },
  dressup: { name: '换装工坊', line: '喷色印花，搭出满分' },
  nailsalon: { name: '美甲小店', line: '修甲上色，贴上小花' },
} satisfies Record<string, Card>;
export type Game = keyof typeof games;
export const allGames = Object.keys(games) as Game[];

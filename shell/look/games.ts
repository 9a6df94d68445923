/** How the hall presents a game. What moves on its card is drawn by the game's own art, in `art/card/`. */
export interface GameCard {
  /** Where the game's page lies, seen from the hall. */
  folder: string;
  name: string;
  /** What one does in it, in a few words. */
  line: string;
  /** The colours of `tones.css` that it wears. */
  look: string;
}

export const games: GameCard[] = [
  { folder: 'games/runner', name: '跑酷大赛', line: '六人开跑,抢第一', look: 'runner' },
  { folder: 'games/rope', name: '抛绳闯关', line: '甩出飞钩,甩飞坏蛋', look: 'rope' },
  { folder: 'games/tank', name: '坦克狙击', line: '放大瞄准,一炮命中', look: 'tank' },
  { folder: 'games/dressup', name: '换装工坊', line: '剪裁喷色,搭出满分', look: 'dressup' },
  { folder: 'games/nailsalon', name: '美甲小店', line: '修甲上色,贴满亮片', look: 'nails' },
];

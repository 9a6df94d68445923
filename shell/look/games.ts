import dressup from './svg/dressup.svg?raw';
import nails from './svg/nails.svg?raw';
import rope from './svg/rope.svg?raw';
import runner from './svg/runner.svg?raw';
import tank from './svg/tank.svg?raw';

/** How the hall presents a game. */
export interface GameCard {
  /** Where the game's page lies, seen from the hall. */
  folder: string;
  name: string;
  /** What one does in it, in a few words. */
  line: string;
  /** Drawn by us: safe to put into a page. */
  picture: string;
  /** The colours of `tones.css` that it wears. */
  look: string;
}

export const games: GameCard[] = [
  { folder: 'games/runner', name: '跑酷大赛', line: '六人开跑,抢第一', picture: runner, look: 'runner' },
  { folder: 'games/rope', name: '抛绳闯关', line: '甩出飞钩,荡过去', picture: rope, look: 'rope' },
  { folder: 'games/tank', name: '坦克狙击', line: '放大瞄准,一炮命中', picture: tank, look: 'tank' },
  { folder: 'games/dressup', name: '换装工坊', line: '剪裁喷色,搭出满分', picture: dressup, look: 'dressup' },
  { folder: 'games/nailsalon', name: '美甲小店', line: '修甲上色,贴满亮片', picture: nails, look: 'nails' },
];

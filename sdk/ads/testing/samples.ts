import type { Prize } from '../chests/prizes.ts';
import type { RecomGameData } from '../moreGames/games.ts';

const PICTURE = 'sdkRes/toys/coin@2x.png';

/** Nine prizes; the last one comes only after a video. */
export const prizes = (): Prize[] =>
  [25, 20, 15, 12, 10, 8, 6, 3, 1].map((probability, at) => ({
    name: '金币',
    num: (at + 1) * 50,
    icon: PICTURE,
    probability,
    video: at === 8,
  }));

export const games: RecomGameData[] = [
  '抛绳闯关',
  '坦克狙击',
  '换装工坊',
  '美甲小店',
  '小火箭',
  '甜甜圈',
  '鲸鱼湾',
  '仙人掌',
  '机器人',
  '积木',
].map((name, id) => ({ id, name, uri: PICTURE }));

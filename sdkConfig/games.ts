/** From the light at the upper edge to the contour. */
export interface Tones {
  light: string;
  face: string;
  lip: string;
  deep: string;
}

/** How the hall presents a game, and the colours that all its screens wear. */
interface Look {
  name: string;
  /** What one does in it, in a few words. What moves on its card is drawn by its own art, in `art/card/`. */
  line: string;
  /** Its card, its page until it draws, and the frames, boards and keys in it. */
  frame: Tones;
  /** What lies on a board. */
  tint: string;
  /** The main button. */
  play: Tones;
  /** The contour of marks on keys. */
  mark: string;
}

/** The games of the house by their folders, in the order of the hall. */
export const games = {
  runner: {
    name: '跑酷大赛',
    line: '六人开跑，抢第一',
    frame: { light: '#7CC4FF', face: '#2F8BFF', lip: '#1B5FD6', deep: '#123A94' },
    tint: '#B5D0F4',
    play: { light: '#FFEB8F', face: '#FFC61E', lip: '#F08A00', deep: '#8A3F00' },
    mark: '#0B2A78',
  },
  rope: {
    name: '抛绳闯关',
    line: '甩出飞钩，甩飞坏蛋',
    frame: { light: '#FFC585', face: '#FF8A1F', lip: '#D96200', deep: '#7A3000' },
    tint: '#F6D2AA',
    play: { light: '#9AE0FF', face: '#27A9F5', lip: '#0F76C4', deep: '#0B3F7D' },
    mark: '#5E2400',
  },
  tank: {
    name: '坦克狙击',
    line: '放大瞄准，一炮命中',
    frame: { light: '#CBE08F', face: '#8CA84C', lip: '#64802F', deep: '#34461A' },
    tint: '#D3DFB4',
    play: { light: '#FFD99A', face: '#FF9A2E', lip: '#D96200', deep: '#7A3000' },
    mark: '#26340F',
  },
  dressup: {
    name: '换装工坊',
    line: '喷色印花，搭出满分',
    frame: { light: '#FFB9D6', face: '#FF5FA2', lip: '#D1307A', deep: '#7F1046' },
    tint: '#F9C4DB',
    play: { light: '#A5F1F5', face: '#18B7C4', lip: '#0C8492', deep: '#054B54' },
    mark: '#640C36',
  },
  nailsalon: {
    name: '美甲小店',
    line: '修甲上色，贴上小花',
    frame: { light: '#A2EFE2', face: '#2CC9B5', lip: '#148F82', deep: '#07524B' },
    tint: '#B4E7DE',
    play: { light: '#FFB3C8', face: '#FF5C8A', lip: '#D12F62', deep: '#7D1237' },
    mark: '#043E39',
  },
} satisfies Record<string, Look>;
export type Game = keyof typeof games;
export const allGames = Object.keys(games) as Game[];

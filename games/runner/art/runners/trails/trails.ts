import type { ParticleExtras } from '../../../../../engine/world/extras.ts';
import type { Sign } from './picture.ts';

/** What a hand trail looks like, in the race and on its picture in the shop. */
export interface TrailLook {
  name: string;
  /** Side by side, as the shop shows them. */
  stripes: string[];
  width?: number;
  /** Colour of a second, thin ribbon beside the first. */
  beside?: string;
  /** What falls from the hand. */
  sparks?: Partial<ParticleExtras> & Pick<ParticleExtras, 'colors'>;
  /** Little signs beside it on its picture. */
  sign?: Sign;
}

const floats = {
  look: 'ball',
  gravity: -0.6,
  size: [0.03, 0.05],
  alpha: [0.75, 0],
} satisfies Partial<ParticleExtras>;
const drops = { look: 'ball', gravity: 1.6, size: [0.034, 0.012] } satisfies Partial<ParticleExtras>;
const flutters = {
  look: 'strip',
  gravity: 0.6,
  size: [0.045, 0.03],
  life: [0.5, 0.8],
} satisfies Partial<ParticleExtras>;
const glows = { look: 'dot', glow: true, size: [0.05, 0.01] } satisfies Partial<ParticleExtras>;
const sparks = (how: Partial<ParticleExtras>, ...colors: string[]) => ({ ...how, colors });

/**
 * The hand trails by their numbers: eight that are sold, the prizes of the daily cups, and what is sold
 * beside them. A new one comes last: players own them by these numbers.
 */
export const TRAILS: TrailLook[] = [
  { name: 'cloud', stripes: ['#ffffff', '#dce9ff', '#ffffff'] },
  { name: 'cherry', stripes: ['#ff7c6e', '#ff5b4a', '#d2332c'] },
  { name: 'wave', stripes: ['#9ad4ff', '#2f8bff', '#1b5fd6'] },
  { name: 'rainbow', stripes: ['#ff5b4a', '#ffc61e', '#30c25c', '#2f8bff'], width: 0.1 },
  {
    name: 'star',
    stripes: ['#ffe27a', '#ffc61e'],
    sparks: sparks(glows, '#fff3b0', '#ffd23f'),
    sign: 'star',
  },
  {
    name: 'bubble',
    stripes: ['#bdf3fa', '#5fd9ec'],
    sparks: sparks(floats, '#ffffff', '#8fe9f7'),
    sign: 'bubble',
  },
  {
    name: 'heart',
    stripes: ['#ffb5d3', '#ff5fa2'],
    sparks: sparks(floats, '#ff5fa2', '#ff9ad0'),
    sign: 'heart',
  },
  { name: 'candy', stripes: ['#ffffff', '#ff5fa2', '#ffffff', '#ff5fa2'], width: 0.1 },
  {
    name: 'rain',
    stripes: ['#7be7f7', '#27a9f5', '#0f76c4'],
    sparks: sparks(drops, '#27a9f5', '#7be7f7'),
    sign: 'drop',
  },
  {
    name: 'foam',
    stripes: ['#ffffff', '#bdf3fa', '#7be7f7'],
    sparks: sparks(floats, '#ffffff', '#d8f7fc'),
    sign: 'bubble',
  },
  {
    name: 'sorbet',
    stripes: ['#ff9a8f', '#ff5fa2', '#27a9f5'],
    sparks: sparks(drops, '#ff9a8f', '#ff5fa2'),
    sign: 'bubble',
  },
  {
    name: 'fire',
    stripes: ['#ffd43b', '#ff8f3d', '#ff4a3a'],
    sparks: sparks({ ...glows, gravity: -1.2 }, '#ffd43b', '#ff7a1e'),
    sign: 'drop',
  },
  {
    name: 'comet',
    stripes: ['#ffe27a', '#ff8f3d'],
    sparks: sparks({ ...glows, rate: 36, gravity: 1.5 }, '#ffffff', '#ffd84d', '#ff8f3d'),
    sign: 'star',
  },
  {
    name: 'lava',
    stripes: ['#ff4a3a', '#ffd43b', '#7e2a00'],
    sparks: sparks(drops, '#ff4a3a', '#ffd43b'),
    sign: 'bubble',
  },
  {
    name: 'gravel',
    stripes: ['#ffffff', '#b4c0d9', '#6f7fa3'],
    sparks: sparks(flutters, '#ffffff', '#b4c0d9'),
    sign: 'block',
  },
  {
    name: 'lightning',
    stripes: ['#fff3b0', '#7c4dff', '#3a2f9a'],
    beside: '#fff3b0',
    sparks: sparks({ look: 'streak', glow: true, rate: 28, speed: [0.4, 0.9] }, '#ffffff', '#ffe94d'),
    sign: 'star',
  },
  {
    name: 'steam',
    stripes: ['#e8edf7', '#b4c0d9', '#8e9bbb'],
    width: 0.1,
    sparks: sparks(floats, '#e8edf7', '#b4c0d9'),
    sign: 'bubble',
  },
  {
    name: 'leaves',
    stripes: ['#b9f5a0', '#43c968', '#178f42'],
    sparks: sparks(flutters, '#43c968', '#b9f5a0'),
    sign: 'drop',
  },
  {
    name: 'blossom',
    stripes: ['#ffd0e4', '#ff8fbe', '#43c968'],
    sparks: sparks(flutters, '#ff8fbe', '#ffd0e4'),
    sign: 'heart',
  },
  {
    name: 'cactus',
    stripes: ['#43c968', '#ffc61e', '#178f42'],
    beside: '#43c968',
    sparks: sparks(drops, '#43c968', '#ffc61e'),
    sign: 'bubble',
  },
];

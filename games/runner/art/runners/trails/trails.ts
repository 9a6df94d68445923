import { Group } from 'three';
import type { NodeExtras, ParticleExtras, TrailExtras } from '../../../../../engine/world/extras.ts';

interface TrailLook {
  /** Newest first. */
  colors: string[];
  /** A second, thinner ribbon beside the first. */
  beside?: string[];
  /** What falls from the hand. */
  sparks?: Partial<ParticleExtras> & Pick<ParticleExtras, 'colors'>;
  width?: number;
}

const RIBBON = { time: 0.7, width: 0.06, alpha: 0.92, fades: 0.5 } satisfies Partial<TrailExtras>;

const SPARKS: ParticleExtras = {
  rate: 16,
  life: [0.3, 0.6],
  speed: [0.05, 0.25],
  towards: [0, 1, 0],
  spread: 180,
  size: [0.035, 0.008],
  colors: [],
  alpha: [1, 0],
  look: 'dot',
  stays: true,
};

/** The hand trails in the order of the shop: plain ones first, then the prizes of the daily cups. */
const TRAILS: TrailLook[] = [
  { colors: ['#ffffff', '#dff3ff', '#a9dcff'] },
  { colors: ['#ffe94d', '#ffb02e', '#ff5a5a'] },
  { colors: ['#ffffff', '#7fe3ff', '#2fa8ff', '#3f6bff'] },
  { colors: ['#ff5a5f', '#ffb02e', '#ffe94d', '#6fdc5a', '#3fa9ff', '#9b6bff'], width: 0.075 },
  { colors: ['#fff3b0', '#ffd23f', '#ffa51e'], sparks: { colors: ['#fff3b0', '#ffd23f'], look: 'dot' } },
  {
    colors: ['#ffffff', '#bff0ff', '#7fd8ff'],
    sparks: {
      colors: ['#ffffff', '#bff0ff'],
      look: 'ball',
      gravity: -0.6,
      size: [0.03, 0.05],
      alpha: [0.7, 0],
    },
  },
  { colors: ['#ffffff', '#ffc1e2', '#ff6fb5'], sparks: { colors: ['#ff6fb5', '#ff9ad0'], look: 'ball' } },
  { colors: ['#ff86c0', '#ffffff', '#ff86c0', '#ffffff'], beside: ['#8fe9ff', '#ffffff'] },
  { colors: ['#c9f6ff', '#35c6f2', '#1f7fe0'], width: 0.08 },
  { colors: ['#ffffff', '#d6f7ff', '#8fe0f5'], sparks: { colors: ['#ffffff'], look: 'ball', gravity: 1 } },
  { colors: ['#ffd0c2', '#ff8f7a', '#ff5f6d'], beside: ['#ffe9a8', '#ff9f7a'] },
  {
    colors: ['#fff3b0', '#ffb02e', '#ff5a1e', '#c92b12'],
    width: 0.08,
    sparks: { colors: ['#ffd23f', '#ff7a1e'], gravity: -1.2, glow: true },
  },
  {
    colors: ['#fff8d6', '#ffd84d'],
    sparks: { colors: ['#ffffff', '#ffd84d'], rate: 36, glow: true, gravity: 1.5 },
  },
  {
    colors: ['#ffe27a', '#ff5a1e', '#7a1a12'],
    width: 0.085,
    sparks: { colors: ['#ff8a1e'], look: 'ball', gravity: 2 },
  },
  { colors: ['#f4f8ff', '#b9c6d8', '#7f8fa8'] },
  {
    colors: ['#ffffff', '#ffe94d', '#7c5cff'],
    beside: ['#ffe94d', '#ffffff'],
    sparks: { colors: ['#ffffff', '#ffe94d'], rate: 30, look: 'streak', glow: true, speed: [0.4, 0.9] },
  },
  {
    colors: ['#e9e4f5', '#a99fc6', '#6d6388'],
    width: 0.09,
    sparks: { colors: ['#cfc6e6'], look: 'ball', gravity: -0.8 },
  },
  {
    colors: ['#eaff7a', '#7be04f', '#18b89a'],
    sparks: { colors: ['#7be04f', '#b9f06a'], look: 'strip', gravity: 0.8 },
  },
  {
    colors: ['#fff0f6', '#ffc1e2', '#ff8fc0'],
    sparks: { colors: ['#ffc1e2', '#ffffff'], look: 'strip', gravity: 0.5 },
  },
  { colors: ['#b9f06a', '#4fbf4a', '#1f7a4a'], beside: ['#d9f7a6', '#6fd13c'], width: 0.07 },
];

function ribbon(name: string, trail: TrailExtras, x = 0): Group {
  const node = new Group();
  node.name = name;
  node.position.x = x;
  node.userData = { trail } satisfies NodeExtras;
  return node;
}

export function makeTrails(): Group[] {
  return TRAILS.map(({ colors, beside, sparks, width = RIBBON.width }, index) => {
    const root = new Group();
    root.name = `taril_${index}`;
    root.add(ribbon('TrailSprite1', { ...RIBBON, width, colors }));
    if (beside) root.add(ribbon('TrailSprite2', { ...RIBBON, width: width * 0.55, colors: beside }, 0.12));
    if (sparks) {
      const node = new Group();
      node.name = 'Sparks';
      node.userData = { particles: { ...SPARKS, ...sparks } } satisfies NodeExtras;
      root.add(node);
    }
    return root;
  });
}

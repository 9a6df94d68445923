import { Group } from 'three';
import type { NodeExtras, ParticleExtras, TrailExtras } from '../../../../../engine/world/extras.ts';

interface TrailLook {
  /** Side by side, as the shop shows them. */
  stripes: string[];
  width?: number;
  /** Colour of a second, thin ribbon beside the first. */
  beside?: string;
  /** What falls from the hand. */
  sparks?: Partial<ParticleExtras> & Pick<ParticleExtras, 'colors'>;
}

const RIBBON = { time: 0.6, width: 0.085, alpha: 0.96, fades: 0.45 } satisfies Partial<TrailExtras>;
/** Width of the second ribbon, and how far it hangs from the first. */
const BESIDE = { width: 0.026, away: 0.3 };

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

/** The hand trails in the order of the shop: plain ones first, then the prizes of the daily cups. */
const TRAILS: TrailLook[] = [
  { stripes: ['#ffffff', '#dce9ff', '#ffffff'] },
  { stripes: ['#ff7c6e', '#ff5b4a', '#d2332c'] },
  { stripes: ['#9ad4ff', '#2f8bff', '#1b5fd6'] },
  { stripes: ['#ff5b4a', '#ffc61e', '#30c25c', '#2f8bff'], width: 0.1 },
  { stripes: ['#ffe27a', '#ffc61e'], sparks: sparks(glows, '#fff3b0', '#ffd23f') },
  { stripes: ['#bdf3fa', '#5fd9ec'], sparks: sparks(floats, '#ffffff', '#8fe9f7') },
  { stripes: ['#ffb5d3', '#ff5fa2'], sparks: sparks(floats, '#ff5fa2', '#ff9ad0') },
  { stripes: ['#ffffff', '#ff5fa2', '#ffffff', '#ff5fa2'], width: 0.1 },
  { stripes: ['#7be7f7', '#27a9f5', '#0f76c4'], sparks: sparks(drops, '#27a9f5', '#7be7f7') },
  { stripes: ['#ffffff', '#bdf3fa', '#7be7f7'], sparks: sparks(floats, '#ffffff', '#d8f7fc') },
  { stripes: ['#ff9a8f', '#ff5fa2', '#27a9f5'], sparks: sparks(drops, '#ff9a8f', '#ff5fa2') },
  {
    stripes: ['#ffd43b', '#ff8f3d', '#ff4a3a'],
    sparks: sparks({ ...glows, gravity: -1.2 }, '#ffd43b', '#ff7a1e'),
  },
  {
    stripes: ['#ffe27a', '#ff8f3d'],
    sparks: sparks({ ...glows, rate: 36, gravity: 1.5 }, '#ffffff', '#ffd84d', '#ff8f3d'),
  },
  { stripes: ['#ff4a3a', '#ffd43b', '#7e2a00'], sparks: sparks(drops, '#ff4a3a', '#ffd43b') },
  { stripes: ['#ffffff', '#b4c0d9', '#6f7fa3'], sparks: sparks(flutters, '#ffffff', '#b4c0d9') },
  {
    stripes: ['#fff3b0', '#7c4dff', '#3a2f9a'],
    beside: '#fff3b0',
    sparks: sparks({ look: 'streak', glow: true, rate: 28, speed: [0.4, 0.9] }, '#ffffff', '#ffe94d'),
  },
  { stripes: ['#e8edf7', '#b4c0d9', '#8e9bbb'], width: 0.1, sparks: sparks(floats, '#e8edf7', '#b4c0d9') },
  { stripes: ['#b9f5a0', '#43c968', '#178f42'], sparks: sparks(flutters, '#43c968', '#b9f5a0') },
  { stripes: ['#ffd0e4', '#ff8fbe', '#43c968'], sparks: sparks(flutters, '#ff8fbe', '#ffd0e4') },
  {
    stripes: ['#43c968', '#ffc61e', '#178f42'],
    beside: '#43c968',
    sparks: sparks(drops, '#43c968', '#ffc61e'),
  },
];

function ribbon(name: string, trail: TrailExtras, x = 0): Group {
  const node = new Group();
  node.name = name;
  node.position.x = x;
  node.userData = { trail } satisfies NodeExtras;
  return node;
}

export function makeTrails(): Group[] {
  return TRAILS.map(({ stripes, beside, sparks, width = RIBBON.width }, index) => {
    const root = new Group();
    root.name = `taril_${index}`;
    root.add(ribbon('TrailSprite1', { ...RIBBON, width, colors: stripes, striped: true }));
    if (beside)
      root.add(ribbon('TrailSprite2', { ...RIBBON, width: BESIDE.width, colors: [beside] }, BESIDE.away));
    if (sparks) {
      const node = new Group();
      node.name = 'Sparks';
      node.userData = { particles: { ...SPARKS, ...sparks } } satisfies NodeExtras;
      root.add(node);
    }
    return root;
  });
}

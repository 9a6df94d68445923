/*
 * Describes the particle effects round the player's runner as a table and builds a tree of nodes
 * from it. Each entry is laid over shared defaults, and the result is put into the userData of a
 * named group that stands where the effect belongs. Nothing is drawn or timed here: the groups
 * only carry settings for whoever reads the tree.
 */
import { Group } from 'three';
import type { NodeExtras, ParticleExtras, Triple } from '../../../../../engine/world/extras.ts';

const WHITE = ['#ffffff'];
const PAPER = ['#ff5a5f', '#ffcf2e', '#2fb5f5', '#7ddc5a', '#ff7ac0', '#9b6bff', '#ffffff'];

const MIDDLE: Triple = [0, 0, 0];

/**
 * The rate of 0 matters for effects that only burst: 'Jump Particle' gives no rate, so its burst
 * of 9 is all that it asks for.
 */
const BASE: ParticleExtras = {
  rate: 0,
  life: [0.3, 0.5],
  speed: [0.3, 0.7],
  towards: [0, 1, 0],
  spread: 60,
  size: [0.03, 0.01],
  colors: WHITE,
  alpha: [0.9, 0],
  look: 'ball',
  stays: true,
};

/**
 * Entries list only what differs from BASE. The two fields below steer how nodes are built and are
 * not particle settings.
 */
interface Effect extends Partial<ParticleExtras> {
  at?: Triple;
  /** The same on his other side. */
  mirrored?: true;
}

/** Effects round the player's runner, seen from the middle of his body (0.3 above his feet). */
const EFFECTS: Record<string, Effect> = {
  // Wind that rushes past on both sides. White is lost on the floor, and blue over the sea: each is seen on the other.
  'World Speed Line': {
    at: [1.25, 1.1, 4],
    mirrored: true,
    rate: 90,
    life: [0.28, 0.38],
    speed: [10, 14],
    towards: [0, 0, -1],
    spread: 0.5,
    from: [1.5, 2.6, 3],
    size: [0.07, 0.05],
    colors: ['#ffffff', '#4db8ff'],
    alpha: [0.9, 0.5],
    look: 'streak',
    stays: false,
  },
  'Wall Jump Particle L': {
    at: [-0.12, -0.1, 0],
    rate: 22,
    towards: [1, 0.6, -0.6],
    colors: ['#ffffff', '#d9c6ff'],
  },
  'Wall Jump Particle R': {
    at: [0.12, -0.1, 0],
    rate: 22,
    towards: [-1, 0.6, -0.6],
    colors: ['#ffffff', '#d9c6ff'],
  },
  'Jump Particle': {
    at: [0, -0.28, 0],
    burst: 9,
    lasts: 0.1,
    spread: 85,
    speed: [0.5, 1],
    size: [0.05, 0.01],
  },
  'Big Jump Particle': {
    at: [0, 0, 0],
    rate: 40,
    life: [0.4, 0.7],
    speed: [0.1, 0.3],
    spread: 180,
    size: [0.06, 0.01],
    colors: ['#ffffff', '#7fe3ff', '#ffe94d'],
    look: 'dot',
    glow: true,
  },
  'Run Particle': {
    at: [0, -0.28, -0.08],
    rate: 11,
    towards: [0, 0.7, -1],
    spread: 24,
    speed: [0.2, 0.5],
    size: [0.034, 0.016],
  },
  'Land Particle': {
    at: [0, -0.28, 0],
    burst: 14,
    lasts: 0.1,
    spread: 88,
    speed: [0.7, 1.3],
    size: [0.055, 0.012],
  },
  // What glows is lost on the pale floor: the sparks of speed are solid colours.
  'SpeedUp Particle': {
    at: [0, -0.05, 0],
    burst: 26,
    lasts: 0.1,
    life: [0.35, 0.6],
    speed: [1, 2.4],
    towards: [0, 0.5, -1],
    spread: 55,
    size: [0.12, 0.01],
    colors: ['#ffffff', '#ffcf2e', '#ff5a2e'],
  },
  'Win Particle': {
    at: [0, 1.1, 0],
    rate: 30,
    burst: 40,
    lasts: 3,
    life: [1.4, 2.2],
    speed: [0.4, 1.2],
    spread: 80,
    gravity: 1.1,
    from: [1.6, 0.2, 1],
    size: [0.05, 0.05],
    alpha: [1, 0.6],
    colors: PAPER,
    look: 'strip',
  },
  'Little Trail Speed': {
    at: [0, -0.16, -0.1],
    rate: 44,
    life: [0.22, 0.4],
    speed: [0.1, 0.4],
    towards: [0, 0.3, -1],
    spread: 30,
    from: [0.2, 0.2, 0],
    size: [0.1, 0.006],
    colors: ['#ffd23f', '#ff9a1f', '#ff6a3c'],
    alpha: [0.85, 0.2],
    look: 'dot',
  },
};

export function makeEffects(): Group {
  const root = new Group();
  root.name = 'PlayerFX';
  // Taking out at and mirrored here keeps them from ending up among the particle settings. The key
  // of the entry becomes the name of its node.
  for (const [name, { at = MIDDLE, mirrored, ...special }] of Object.entries<Effect>(EFFECTS)) {
    // The merge is shallow: a list in an entry replaces the default list whole, so both ends of a
    // range such as life must be given even if one stays the same.
    const particles = { ...BASE, ...special };
    const node = fountain(name, at, particles);
    // The second fountain is a child of the first, so its place counts from there: with at[0] =
    // 1.25 it is moved by -2.5 and ends at -1.25, at the same height and depth. Only the place is
    // mirrored. Both share one settings object, so a sideways direction in towards would point the
    // same way on both sides.
    if (mirrored) node.add(fountain('mirrored', [-2 * at[0], 0, 0], particles));
    root.add(node);
  }
  return root;
}

function fountain(name: string, at: Triple, particles: ParticleExtras): Group {
  const node = new Group();
  node.name = name;
  node.position.set(...at);
  node.userData = { particles } satisfies NodeExtras;
  return node;
}

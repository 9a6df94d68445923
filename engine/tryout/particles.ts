/*
 * Shows particle effects at the tapped place, or in the middle when a kind is chosen by its key.
 * The last choice stays in `chosen` and is used for later taps. Each showing gets a node of its
 * own, so several can run at once, and a game timer ends that node.
 */
import { Object3D, Plane, Vector3 } from 'three';
import { addScript, endLife } from '../script/life.ts';
import { stage } from '../stage/stage.ts';
import { timers } from '../time/Timers.ts';
import type { ParticleExtras } from '../world/extras.ts';
import { Particles } from '../world/Particles.ts';
import { COLORS, openPlayground, pointed, world } from './playground.ts';

// For developers: a burst or a fountain wherever the stage is tapped. Change the numbers and save.

const BASE: ParticleExtras = {
  rate: 0,
  life: [0.5, 1],
  speed: [2, 4],
  towards: [0, 1, 0],
  spread: 40,
  size: [0.3, 0],
  colors: COLORS,
  alpha: [1, 0],
  look: 'ball',
};
/**
 * `BASE` is spread first, so a kind's own fields win. Each name here also becomes a key of the
 * playground.
 */
const KINDS: Record<string, ParticleExtras> = {
  confetti: {
    ...BASE,
    burst: 120,
    life: [1.5, 3],
    speed: [6, 12],
    gravity: 9,
    size: [0.16, 0.16],
    alpha: [1, 0.8],
    look: 'strip',
  },
  fountain: {
    ...BASE,
    rate: 90,
    lasts: 3,
    speed: [7, 9],
    spread: 8,
    gravity: 9,
    colors: ['#ffffff', '#7fd6ff'],
  },
  dust: {
    ...BASE,
    burst: 24,
    speed: [0.5, 2.5],
    spread: 85,
    size: [0.3, 0.9],
    alpha: [0.5, 0],
    colors: ['#fff2cf'],
  },
  sparks: {
    ...BASE,
    burst: 60,
    speed: [6, 14],
    spread: 70,
    gravity: 14,
    size: [0.1, 0.02],
    look: 'streak',
    glow: true,
  },
};
/** Seconds until the last of a fountain has come down. */
const ENDS = 8;
/**
 * Height 0 is the top of the ground, which is 1 thick with its middle at -0.5.
 */
const TABLE = new Plane(new Vector3(0, 1, 0));
let chosen = KINDS.confetti!;

function show(at: Vector3): void {
  const node = new Object3D();
  node.position.copy(at);
  world.add(node);
  addScript(node, Particles, { settings: chosen });
  // The node owns the timer, so the timer goes too if the node ends sooner.
  timers.once(ENDS * 1000, node, () => endLife(node));
}

const choose = (kind: ParticleExtras) => () => {
  chosen = kind;
  show(new Vector3());
};

await openPlayground(Object.fromEntries(Object.entries(KINDS).map(([name, kind]) => [name, choose(kind)])));
stage.on('pointerdown', () => {
  const at = pointed().intersectPlane(TABLE, new Vector3());
  // A ray that misses the plane, as one towards the sky does, gives null and shows nothing.
  if (at) show(at);
});
show(new Vector3());

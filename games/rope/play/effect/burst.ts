import { Object3D, Vector3 } from 'three';
import { addScript, endLife } from '../../../../engine/script/life.ts';
import { timers } from '../../../../engine/time/Timers.ts';
import type { ParticleExtras } from '../../../../engine/world/extras.ts';
import { Particles } from '../../../../engine/world/Particles.ts';

const DUST: ParticleExtras = {
  rate: 0,
  burst: 16,
  life: [0.35, 0.65],
  speed: [1.5, 3.2],
  towards: [0, 1, 0],
  spread: 85,
  from: [0.5, 0, 0.5],
  size: [0.6, 0.1],
  colors: ['#ffffff', '#fff3e2', '#e6dcfb'],
  alpha: [0.95, 0.5],
  look: 'ball',
};

const PAPER: ParticleExtras = {
  rate: 0,
  burst: 60,
  life: [1.6, 2.4],
  speed: [6, 11],
  towards: [0, 1, 0],
  spread: 16,
  gravity: 8,
  size: [0.16, 0.16],
  colors: ['#ff5b4a', '#ffc933', '#30c25c', '#27a9f5', '#ff7db8', '#ffffff'],
  alpha: [1, 1],
  look: 'strip',
};
/** For something new on the hand, right before the player's eyes. */
const JOY: ParticleExtras = {
  ...PAPER,
  burst: 40,
  life: [0.7, 1.2],
  speed: [2.2, 4.6],
  spread: 50,
  size: [0.1, 0.1],
};
/** Where paper flies up: on both sides of the road, before the player. */
const POPPERS = [new Vector3(1.5, 0, 6.5), new Vector3(-1.5, 0, 6.5)];

/** Dust flies up at a point of the world; it goes with `parent`. */
export const puff = (at: Vector3, parent: Object3D) => burst(DUST, at, parent);

/** The level is won: paper flies. */
export function popPaper(parent: Object3D): void {
  for (const at of POPPERS) burst(PAPER, at, parent);
}

/** The player has won something to wear: paper flies off his hand. */
export const popJoy = (at: Vector3, parent: Object3D) => burst(JOY, at, parent);

function burst(settings: ParticleExtras, at: Vector3, parent: Object3D): void {
  const node = new Object3D();
  node.name = 'burst';
  node.position.copy(parent.worldToLocal(at.clone()));
  parent.add(node);
  addScript(node, Particles, { settings });
  timers.once(settings.life[1] * 1000, node, () => endLife(node));
}

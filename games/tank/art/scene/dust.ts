import type { ParticleExtras } from '../../../../engine/world/extras.ts';

/** Dust behind wheels and tracks. */
export const DUST: ParticleExtras = {
  rate: 7,
  life: [0.5, 0.8],
  speed: [0.4, 0.9],
  towards: [0, 0.6, -1],
  spread: 30,
  size: [0.25, 0.75],
  colors: ['#fff0d2', '#f2dcb8'],
  alpha: [0.75, 0],
  look: 'ball',
  stays: true,
};

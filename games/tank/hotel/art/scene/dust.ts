/*
 * Builds two puffs of pale dust for a spot: a thin strip half a cell further along z, and one over
 * the whole cell.
 */
import type { Object3D } from 'three';
import type { ParticleExtras } from '../../../../../engine/world/extras.ts';
import { node, withExtras } from '../../../../../tools/art/nodes.ts';
import { CELL } from '../plan/rooms.ts';
import type { Spot } from '../plan/Spot.ts';

/**
 * Both puffs spread a copy of these settings and add their own `from`, so a change here alters
 * both.
 */
const DUST: ParticleExtras = {
  rate: 0,
  burst: 12,
  life: [0.45, 0.8],
  speed: [0.3, 0.9],
  towards: [0, 1, 0.6],
  spread: 70,
  size: [0.7, 0.2],
  colors: ['#fffaf0', '#f6e2c0'],
  alpha: [1, 0.2],
  look: 'ball',
};

/** Dust rolls away from the walls that come out of the floor. */
export const makeDust = ([x, z]: Spot): Object3D[] => [
  withExtras(node('dust', [x, 0.1, z + CELL / 2]), { particles: { ...DUST, from: [CELL, 0.1, 0.2] } }),
  withExtras(node('dust', [x, 0.1, z]), { particles: { ...DUST, from: [CELL + 0.4, 0.1, CELL] } }),
];

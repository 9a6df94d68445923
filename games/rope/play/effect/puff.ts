import { Object3D, type Vector3 } from 'three';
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
const SETTLES_MS = 700;

/** Dust flies up at a point of the world, as long as the level stands to which `level` belongs. */
export function puff(at: Vector3, level: Object3D): void {
  const dust = new Object3D();
  dust.name = 'dust';
  dust.position.copy(level.worldToLocal(at.clone()));
  level.add(dust);
  addScript(dust, Particles, { settings: DUST });
  timers.once(SETTLES_MS, dust, () => endLife(dust));
}

import type { Object3D } from 'three';
import type { ParticleExtras, Triple } from '../../../../../engine/world/extras.ts';
import { node, withExtras } from '../../../../../tools/art/nodes.ts';

const PARTY = ['#ff7dab', '#ffc93f', '#5bb7f6', '#8bcf53', '#ab8bf3', '#ff9145', '#ffffff'];

const FALLING: ParticleExtras = {
  rate: 46,
  burst: 40,
  life: [2.6, 3.6],
  speed: [0.1, 0.5],
  towards: [-0.25, -1, 0],
  spread: 36,
  size: [0.032, 0.032],
  colors: PARTY,
  alpha: [1, 1],
  gravity: 0.22,
  from: [0.35, 0.1, 1.4],
  look: 'strip',
};

/**
 * What rains on a success: paper strips, and ribbons shot up from both sides. Pinyin caidai: ribbons. They keep to
 * the wall, since a strip before her face would spoil the photo.
 */
export function makeRibbons(at: Triple): Object3D {
  const shot: ParticleExtras = {
    ...FALLING,
    rate: 0,
    burst: 70,
    life: [1.8, 2.6],
    speed: [1.2, 2.1],
    towards: [-0.3, 1, 0],
    spread: 26,
    size: [0.044, 0.036],
    gravity: 1.5,
    from: [0.3, 0.1, 1],
  };
  return node(
    'caidai',
    at,
    withExtras(node('zhipian'), { particles: FALLING }),
    withExtras(node('sidai', [0, -1.7, 0]), { particles: shot }),
  );
}

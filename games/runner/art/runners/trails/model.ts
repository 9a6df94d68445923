/*
 * Builds one group of nodes for each entry of TRAILS. The nodes carry no meshes, only settings in
 * userData for ribbons and sparks. The root's name counts from 0 and becomes the file name in the
 * recipes, so the order of TRAILS decides which file a trail lands in.
 */
import { Group } from 'three';
import type { NodeExtras, ParticleExtras, TrailExtras } from '../../../../../engine/world/extras.ts';
import { TRAILS } from './trails.ts';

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
      // The trail's own values come last and win over SPARKS. Colours must come from the trail,
      // since the list in SPARKS is empty.
      node.userData = { particles: { ...SPARKS, ...sparks } } satisfies NodeExtras;
      root.add(node);
    }
    return root;
  });
}

import { Mesh, type Object3D } from 'three';
import type { Triple } from '../../../../../engine/world/extras.ts';
import { materialNamed, node, withExtras } from '../../../../../tools/art/nodes.ts';
import { GLOW } from '../../../art/materials.ts';
import { Model } from '../Model.ts';
import { drawDirty, drawServing, makeRing } from '../things/bars.ts';
import { tilted } from './places.ts';

const discs = {
  clean: new Model('disc', drawDirty, { material: GLOW }),
  serve: new Model('disc', drawServing, { material: GLOW }),
};
const rings = { clean: makeRing('clean'), serve: makeRing('serve') };

/** The face of a bar: a disc, and the ring that the game fills. */
function makeFace(kind: 'clean' | 'serve'): Object3D {
  const ring = new Mesh(rings[kind], materialNamed(GLOW));
  ring.name = 'Cleaner';
  return tilted(node('Londing', [0, 0, 0], discs[kind].show(), ring));
}

/** A bar. The game shows it while somebody works there. */
export const makeBar = (kind: 'clean' | 'serve', at: Triple): Object3D =>
  withExtras(node('barRoot', at, makeFace(kind)), { off: true });

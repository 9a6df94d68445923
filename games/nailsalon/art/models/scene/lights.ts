import type { Object3D } from 'three';
import type { Triple } from '../../../../../engine/world/extras.ts';
import { sunFrom } from '../../../../../tools/art/nodes.ts';

/** The salon's light from a direction. */
export const makeSun = (intensity: number, ...from: Triple): Object3D =>
  sunFrom('#fff6ec', intensity, ...from);

import type { PerspectiveCamera } from 'three';
import { castRayAll, type Hit } from '../../../../engine/world/rays.ts';
import { stageRay } from '../../../../engine/world/view.ts';
import { isOwnCover } from '../shells/cover.ts';
import { IGNORED } from '../shells/names.ts';

/** As far as anybody can see. */
const FAR = 300;

/** Everything under a point of the stage, near to far. */
export function seenAt(camera: PerspectiveCamera, x: number, y: number): Hit[] {
  const { origin, direction } = stageRay(camera, x, y);
  return castRayAll(origin, direction, FAR);
}

/** Whether a shell would stop there: not at volumes that only report who passes, nor at the own cover. */
export const stopsShells = ({ node }: Hit): boolean => !IGNORED.has(node.name) && !isOwnCover(node);

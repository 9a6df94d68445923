import type { Object3D } from 'three';
import { endLife } from '../../../../engine/script/life.ts';
import { tweens } from '../../../../engine/time/Tweens.ts';

/** Milliseconds that it takes. */
export const VANISHES = 160;

/** Lets something shrink to nothing, and ends it. */
export function vanish(node: Object3D): void {
  const { x, y, z } = node.scale;
  const size = { share: 1 };
  tweens.to(size, { share: 0.02 }, VANISHES, {
    ease: 'quadIn',
    step: () => node.scale.set(x, y, z).multiplyScalar(size.share),
    done: () => endLife(node),
  });
}

import type { Object3D } from 'three';
import { endLife, isDestroyed } from '../../../../engine/script/life.ts';
import { tweens } from '../../../../engine/time/Tweens.ts';

/** How much a barrel swells before it bursts. */
const SWELLS = 0.22;

/** What is seen of a barrel until the chain has come to it: it swells, and bursts. */
export function smoulder(shell: Object3D, ms: number, burst: () => void): void {
  const heat = { share: 0 };
  tweens.to(heat, { share: 1 }, ms, {
    ease: 'quadIn',
    step: (share) => shell.scale.setScalar(1 + SWELLS * share),
    done: () => {
      // Its level may have gone meanwhile.
      if (isDestroyed(shell)) return;
      endLife(shell);
      burst();
    },
  });
}

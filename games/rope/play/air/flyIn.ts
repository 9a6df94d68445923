import type { Object3D } from 'three';
import { tweens } from '../../../../engine/time/Tweens.ts';
import { COPTER, WAVE } from '../rules.ts';

/**
 * Lets a copter that drops out of the sky be seen to fly down slowly. Its body is on its place long before, so no hook
 * catches it in the air.
 */
export function flyIn(copter: Object3D, hull: Object3D): void {
  const ground = copter.position.y;
  // The hull itself is swayed by its animation.
  const parts = hull.children.map((node) => ({ node, height: node.position.y }));
  const way = { left: 1 };
  tweens.to(way, { left: 0 }, COPTER.fliesIn * 1000, {
    ease: 'quadOut',
    step: () => {
      const above = way.left * WAVE.high - (copter.position.y - ground);
      for (const { node, height } of parts) node.position.y = height + above;
    },
  });
}

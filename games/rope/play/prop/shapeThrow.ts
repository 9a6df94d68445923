import { Vector3 } from 'three';
import { THROW } from '../rules.ts';

/** Makes a force of a swipe (pixels from its end back to its start, y down). */
export function shapeThrow({ x, y }: Vector3): Vector3 {
  const isDown = Math.abs(2 * x) < Math.abs(y) && y < 0;
  if (isDown) {
    console.log('下拉');
    return new Vector3(x, THROW.liftDown, THROW.towardsPlayer);
  }
  const isSideways = Math.abs(x) > Math.abs(2 * y);
  if (isSideways) {
    console.log('左右');
    return new Vector3(x * THROW.sideways, THROW.liftSideways, 0);
  }
  return new Vector3(x, y, THROW.towardsPlayer);
}

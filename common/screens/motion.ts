import type { Node2D } from '../../engine/flat/Node2D.ts';
import { screenTweens } from '../../engine/time/Tweens.ts';

/** Ways by which parts come and go, in pixels from their place. */
type Way = { shiftX?: number; shiftY?: number; alpha?: number };

const COME_MS = 300;
const GO_MS = 260;
const HOME = { shiftX: 0, shiftY: 0, alpha: 1 };

/** Lets a part come to its place from somewhere else. One that is there stays. */
export function comeIn(node: Node2D, from: Way, ms = COME_MS): void {
  if (node.visible && !screenTweens.isMoving(node)) return;
  screenTweens.stop(node);
  node.visible = true;
  Object.assign(node, from);
  screenTweens.to<Node2D>(node, HOME, ms, { ease: 'backOut' });
}

/** Lets a part leave; then it is hidden, and back in its place for the next time. */
export function goOut(node: Node2D, to: Way, ms = GO_MS): void {
  if (!node.visible) return;
  screenTweens.stop(node);
  screenTweens.to<Node2D>(node, to, ms, {
    ease: 'quadIn',
    done: () => Object.assign(node, HOME, { visible: false }),
  });
}

/** Lets a screen end while what lies below shines through; that can be touched at once. */
export function fadeAway(screen: Node2D, ms = COME_MS): void {
  screen.touch = 'none';
  screenTweens.to(screen, { alpha: 0 }, ms, { done: () => screen.destroy() });
}

/** Lets a part jump to a size and back. */
export function bounce(node: Node2D, size: number, ms: number): void {
  const { scale } = node;
  screenTweens.stop(scale);
  scale.set(1);
  const home = () => screenTweens.to(scale, { x: 1, y: 1 }, ms / 2, { ease: 'quadInOut' });
  screenTweens.to(scale, { x: size, y: size }, ms / 2, { ease: 'quadOut', done: home });
}

import type { Object3D } from 'three';
import { isActive, setActive } from '../../../engine/script/life.ts';
import { tweens } from '../../../engine/time/Tweens.ts';
import type { Stage } from './Stage.ts';

/** How deep the pieces lie before they rise. */
export const RISE_DEPTH = 15;
const RISE_MS = 1500;
/** How deep a late piece lies when it comes into view. */
const LATE_DEPTH = 8;

/** Lifts a node out of the sea. */
export function rise(node: Object3D, y: number, done?: () => void): void {
  tweens.to(node.position, { y }, RISE_MS, { ease: 'quintOut', done });
}

/** Brings a piece into view that was kept back: it comes up while the race is on. */
export function bringLate(piece: Stage | undefined): void {
  if (!piece || isActive(piece.owner)) return;
  piece.owner.position.y = piece.pos.y - LATE_DEPTH;
  setActive(piece.owner, true);
  rise(piece.owner, piece.pos.y);
}

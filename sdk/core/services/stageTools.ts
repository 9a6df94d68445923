import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { timers } from '../../../engine/time/Timers.ts';
import { tweens } from '../../../engine/time/Tweens.ts';
import { state } from '../state.ts';
import type { Point } from '../TavoSdk.ts';

/** Where a point of the node is on the stage. The answer has the coordinates that were asked for. */
export function getWorldPos(node: Node2D | undefined, vec?: Partial<Point>): Partial<Point> {
  if (!node || !vec) return (!node && vec) || {};
  const { x, y } = node.toStage({ x: vec.x ?? 0, y: vec.y ?? 0 });
  return { ...(typeof vec.x === 'number' && { x }), ...(typeof vec.y === 'number' && { y }) };
}

/** Three swings that die down, then rest. */
const WOBBLE = [-15, 0, 15, -10, 0, 10, -5, 0, 5, 0];
const SWING_MS = 30;

/** Lets a node wobble every few seconds for as long as it lives. */
export function wobbleAni(node: Node2D, delay = 3): void {
  const swing = (at: number) => {
    const angle = WOBBLE[at];
    if (angle === undefined) timers.once(delay * 1000, node, begin);
    else tweens.to(node, { angle }, SWING_MS, { done: () => swing(at + 1) });
  };
  const begin = () => {
    if (!node.destroyed) swing(0);
  };
  begin();
}

const contacts: Record<string, number> = {};

/** Says yes to every so many-th call of a key, if the online record asks for false contacts. Pledged. */
export function addFlaseContacts(key = ''): boolean {
  if (state.fContacts <= 0) return false;
  const count = (contacts[key] ?? 0) + 1;
  const falsely = count === state.fContacts;
  contacts[key] = falsely ? 0 : count;
  return falsely;
}

// Pledged: games of older SDKs call these.

export function getScreenPos(_node?: Node2D, _vec?: Point): object {
  return {};
}
export function getLocalPos(_node?: Node2D, _vec?: Point): object {
  return {};
}
export function isInScene(_node?: Node2D): boolean {
  return true;
}
export function getScreenshot(): null {
  return null;
}
export function setBtnDelay(_node?: Node2D): void {}

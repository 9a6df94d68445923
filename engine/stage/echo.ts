import type { Container, PointData } from 'pixi.js';
import { clock } from '../time/Clock.ts';
import { hitNode } from './hit.ts';
import { stage } from './stage.ts';

/** How soon after the first tap those of a hurried finger come, and how far beside it, in units of the stage. */
const TICKS = 18;
const REACH = 40;

interface Press extends PointData {
  frame: number;
  /** Who would hear a tap there. */
  hears: Container | undefined;
}

let last: Press | undefined;

/**
 * Whether a press is a further one of a hurried finger, and something else has come to that place meanwhile.
 * Whoever taps so soon hasn't seen it: he means what the first tap has hit.
 */
export function isEcho({ x, y }: PointData): boolean {
  const now = { x, y, frame: clock.frame, hears: whoHears({ x, y }) };
  const is = last !== undefined && echoes(last, now);
  // However many follow, the first one is what they are measured by.
  if (!is) last = now;
  return is;
}

function echoes(first: Press, now: Press): boolean {
  if (!now.hears || now.hears === first.hears) return false;
  if (now.frame - first.frame >= TICKS || Math.hypot(now.x - first.x, now.y - first.y) >= REACH) return false;
  // What the first tap has hit is still there: this one means its neighbour.
  return whoHears(first) !== first.hears;
}

/** The next press is a first one. */
export function forgetPress(): void {
  last = undefined;
}

function whoHears(at: PointData): Container | undefined {
  let node: Container | null | undefined = hitNode(stage, at);
  while (node && !node.listenerCount('pointertap')) node = node.parent;
  return node ?? undefined;
}

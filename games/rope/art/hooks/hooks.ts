import { Shape } from '../../../../tools/art/shape/Shape.ts';
import type { PrefabName } from '../../load/_AllPrefabsNames.ts';
import { drawArrow } from './Arrow.ts';
import { drawAnchor, drawClaw, drawFork, drawMagnet, drawSaw } from './grabbers.ts';
import { drawBomb, drawFist, drawRings, drawSpikes } from './smashers.ts';

interface HookPlan {
  /** Drawn with +y ahead, as it flies, and +z towards the player. */
  draw: (shape: Shape) => void;
  /** Its size against the drawing, and how far it is moved back, so that all tips are equally far ahead. */
  size?: number;
  back?: number;
}

/** All hooks. Whoever adds one is asked for its package (`PREFAB_PACKAGES`); prices stand in `tables/goods.ts`. */
const HOOKS = {
  Arrow: { draw: drawArrow },
  Claw: { draw: drawClaw, size: 0.97, back: 0.06 },
  Fist: { draw: drawFist },
  Grappling_Hook: { draw: drawAnchor },
  Knuckles: { draw: drawRings, size: 1.08, back: 0.03 },
  Red_Bomb: { draw: drawBomb },
  Sai: { draw: drawFork, size: 0.95, back: 0.07 },
  Saw: { draw: drawSaw, size: 0.97, back: 0.05 },
  Spike_Brick: { draw: drawSpikes, size: 1.12, back: 0.03 },
  Magnet: { draw: drawMagnet },
} satisfies Partial<Record<PrefabName | 'Magnet', HookPlan>>;

export type HookName = keyof typeof HOOKS;

/** What the hand can hold. */
export const HOOK_NAMES = Object.keys(HOOKS) as HookName[];
/** What can be bought. */
export const GOODS = HOOK_NAMES.filter((name) => name !== 'Magnet');

/** A hook in world units: it flies towards its −z, and the rope ends in its origin. */
export function drawHook(name: HookName): Shape {
  const { draw, size = 1.1, back = 0 }: HookPlan = HOOKS[name];
  const shape = new Shape();
  return shape.at([0, 0, 0.02 + back], [-90, 0, 0], size, draw);
}

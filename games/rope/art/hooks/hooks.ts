import { Shape } from '../../../../tools/art/shape/Shape.ts';
import { drawArrow } from './Arrow.ts';

interface HookPlan {
  /** Drawn with +y ahead, as it flies, and +z towards the player. */
  draw: (shape: Shape) => void;
  /** Its size against the drawing, and how far it is moved back, so that all tips are equally far ahead. */
  size?: number;
  back?: number;
}

const HOOKS: Record<string, HookPlan> = {
  Arrow: { draw: drawArrow },
};

export const HOOK_NAMES = Object.keys(HOOKS);

/** A hook in world units: it flies towards its −z, and the rope ends in its origin. */
export function drawHook(name: string): Shape {
  const { draw, size = 1.1, back = 0 } = HOOKS[name]!;
  const shape = new Shape();
  return shape.at([0, 0, 0.02 + back], [-90, 0, 0], size, draw);
}

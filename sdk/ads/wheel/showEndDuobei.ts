import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { getScript } from '../../../engine/script/life.ts';
import { makePrefab } from '../../core/services/prefabs.ts';
import { type DuobeiOptions, endWheel } from './endWheel.ts';

/** Where the widget stands on the screen. */
export interface Placing {
  /** Distances from the middle of the parent. */
  centerPos?: { centerX?: number; centerY?: number };
  pos?: { x?: number; y?: number };
}

/**
 * Adds the widget that multiplies a reward to a win screen: a wheel (type 0) or a bar. A game may have a
 * prefab of its own for it. Should it be missing, the player gets the plain reward.
 */
export async function showEndDuobei(
  parent: Node2D,
  options: DuobeiOptions & Placing,
  type = 0,
  preUrl = `sdkPref/sdk/${type === 0 ? 'endWheel' : 'endRectangles'}.json`,
): Promise<Node2D | undefined> {
  const widget = await makePrefab(preUrl);
  const script = widget && getScript(widget, endWheel);
  if (!script) {
    console.error(`There is no widget in ${preUrl}`);
    options.onPutonglingquComplete?.(1);
    return widget;
  }
  const { centerPos, pos } = options;
  if (centerPos) widget.stretch = { ...widget.stretch, ...centerPos };
  parent.addChild(widget);
  if (pos) {
    widget.stretch = null;
    widget.position.set(pos.x ?? widget.x, pos.y ?? widget.y);
  }
  void script.initEndDuobei(options);
  return widget;
}

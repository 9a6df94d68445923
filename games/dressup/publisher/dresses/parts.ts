import { buildLayout } from '../../../../engine/flat/layout.ts';
import type { Node2D } from '../../../../engine/flat/Node2D.ts';
import { loadLayout } from '../../../../engine/load/layouts.ts';
import { bringScripts } from '../../../../engine/script/later.ts';
import { addScript, isDestroyed } from '../../../../engine/script/life.ts';
import { Script } from '../../../../engine/script/Script.ts';

type Part =
  'resultAd' | 'photoAd' | 'offerAd' | 'offerTick' | 'offerClose' | 'fiveTimes' | 'gold' | 'desktop';

/** Adds a part of the hosts' own to a screen. There is none when it can't be had, or the screen has gone meanwhile. */
export async function bringPart(name: Part, screen: Node2D): Promise<Node2D | undefined> {
  const layout = await loadLayout(`hosts/${name}.json`);
  if (!layout || !(await bringScripts(layout)) || isDestroyed(screen)) return undefined;
  return screen.addChild(buildLayout(layout));
}

/** Tells the host something, or asks it. Whatever it makes of that, the game goes on. */
export function tellHost<Answer>(say: () => Answer): Answer | undefined {
  try {
    return say();
  } catch (error) {
    console.warn('The host has failed:', error);
    return undefined;
  }
}

class Farewell extends Script<Node2D> {
  end = () => {};
  override onDestroy(): void {
    tellHost(this.end);
  }
}

/** Calls when a screen has gone. */
export function whenGone(screen: Node2D, end: () => void): void {
  addScript(screen, Farewell).end = end;
}

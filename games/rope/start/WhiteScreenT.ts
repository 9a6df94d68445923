import { buildLayout } from '../../../engine/flat/layout.ts';
import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { loadLayout } from '../../../engine/load/layouts.ts';
import { stage } from '../../../engine/stage/stage.ts';
import { screenTweens } from '../../../engine/time/Tweens.ts';

const FILE = 'loading.json';
/** Above all screens of the game. */
const Z_ORDER = 999;
const FADE_MS = 250;

/** What players see first: the game's name, and a bar that fills while everything else loads. */
export class WhiteScreenT {
  private static view?: Node2D;

  static async open(): Promise<void> {
    const layout = await loadLayout(FILE);
    if (!layout) return;
    const view = buildLayout(layout);
    view.zIndex = Z_ORDER;
    stage.addChild(view);
    WhiteScreenT.view = view;
    void tavoSdk?.showFastISBN(view.child('bg') ?? view);
  }

  /** Shows how much is loaded, from 0 to 1. */
  static setLoadPlan(share: number): void {
    const bar = WhiteScreenT.view?.child('pan');
    if (bar) bar.scale.x = share;
  }

  /** Lets what is below shine through, and ends. */
  static close(): void {
    const { view } = WhiteScreenT;
    WhiteScreenT.view = undefined;
    if (!view) return;
    view.touch = 'none';
    screenTweens.to(view, { alpha: 0 }, FADE_MS, { done: () => view.destroy() });
  }
}

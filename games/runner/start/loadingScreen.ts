import type { Bar } from '../../../engine/flat/Bar.ts';
import type { Label } from '../../../engine/flat/Label.ts';
import { buildLayout } from '../../../engine/flat/layout.ts';
import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { loadLayout } from '../../../engine/load/layouts.ts';
import { stage } from '../../../engine/stage/stage.ts';
import { screenTweens } from '../../../engine/time/Tweens.ts';
import { PlatformFlags } from '../../../sdk/index.ts';

const FILE = 'LoadingView.json';
/** Above all screens of the game. */
const Z_ORDER = 999;
const FADE_MS = 300;

let view: Node2D | undefined;

export async function openLoadingScreen(): Promise<void> {
  const layout = await loadLayout(FILE);
  if (!layout) return;
  view = buildLayout(layout);
  view.zIndex = Z_ORDER;
  stage.addChild(view);
  const logo = view.find('logo');
  if (logo) logo.visible = Boolean(tavoSdk?.isPlatform(PlatformFlags.tt) || tavoSdk?.isTestMode);
  tavoSdk?.showFastISBN(view);
}

/** Shows how much is loaded, from 0 to 1. */
export function showProgress(share: number): void {
  const label = view?.find('label_progress') as Label | undefined;
  const bar = view?.find('ProgressBar') as Bar | undefined;
  if (label) label.text = `(${Math.floor(share * 100 + 1e-9)}%)`;
  if (bar) bar.value = share * bar.max;
}

/** Lets the race shine through, and ends. */
export function closeLoadingScreen(): void {
  const closing = view;
  view = undefined;
  if (!closing) return;
  closing.touch = 'none';
  screenTweens.to(closing, { alpha: 0 }, FADE_MS, { done: () => closing.destroy() });
}

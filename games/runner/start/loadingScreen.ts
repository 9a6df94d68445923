/*
 * Holds the start's loading screen from its opening until it fades. The other functions reach it
 * through `view`; while that is undefined, they do nothing.
 */
import { fadeAway } from '../../../common/screens/motion.ts';
import { openLoadingScreen as open } from '../../../common/start/loadingScreen.ts';
import type { Bar } from '../../../engine/flat/Bar.ts';
import type { Label } from '../../../engine/flat/Label.ts';
import type { Node2D } from '../../../engine/flat/Node2D.ts';
import type { Picture } from '../../../engine/flat/Picture.ts';
import { showHostLogo } from '../host/hostLogo.ts';

let view: Node2D | undefined;

export async function openLoadingScreen(): Promise<void> {
  view = await open('LoadingView.json');
  showHostLogo(view?.find('logo') as Picture | undefined);
  if (view) tavoSdk?.showFastISBN(view);
}

/** Shows how much is loaded, from 0 to 1. */
export function showProgress(share: number): void {
  const label = view?.find('label_progress') as Label | undefined;
  const bar = view?.find('ProgressBar') as Bar | undefined;
  // The tiny addend makes up for rounding: 0.29 * 100 gives 28.999999999999996, which would show
  // as 28% instead of 29%.
  if (label) label.text = `(${Math.floor(share * 100 + 1e-9)}%)`;
  if (bar) bar.value = share * bar.max;
}

/** Lets the race shine through, and ends. */
export function closeLoadingScreen(): void {
  if (view) fadeAway(view);
  // Let go at once, so later progress no longer touches the fading screen.
  view = undefined;
}

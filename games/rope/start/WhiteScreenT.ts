import { fadeAway } from '../../../common/screens/motion.ts';
import { openLoadingScreen } from '../../../common/start/loadingScreen.ts';
import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { bringParts } from '../load/subpackages.ts';

/** What players see first: the game's name, and a bar that fills while everything else loads. */
export class WhiteScreenT {
  private static view?: Node2D;
  private static later: (() => void)[] = [];

  /** What a host wants to be done once its parts of the game are there. */
  static openLater: () => Promise<void> = async () => {};

  /** Shows it, and brings the game's parts where a host keeps them apart. */
  static async open(): Promise<void> {
    const view = await openLoadingScreen('loading.json');
    WhiteScreenT.view = view;
    if (view) void tavoSdk?.showFastISBN(view.child('bg') ?? view);
    await bringParts();
    await WhiteScreenT.openLater();
  }

  /** Shows how much is loaded, from 0 to 1. */
  static setLoadPlan(share: number): void {
    const bar = WhiteScreenT.view?.child('pan');
    if (bar) bar.scale.x = share;
  }

  /** Does something as soon as nothing is covered by it: at once, but for the first moments of a visit. */
  static after(act: () => void): void {
    if (WhiteScreenT.view) WhiteScreenT.later.push(act);
    else act();
  }

  /** Lets what is below shine through, and ends. */
  static close(): void {
    if (WhiteScreenT.view) fadeAway(WhiteScreenT.view);
    WhiteScreenT.view = undefined;
    for (const act of WhiteScreenT.later.splice(0)) act();
  }
}

import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { Script } from '../../../engine/script/Script.ts';
import { screenTweens } from '../../../engine/time/Tweens.ts';
import { page } from '../page.ts';
import { bringPrefab, makePrefab } from '../services/prefabs.ts';
import { state } from '../state.ts';
import { h5back } from './link.ts';

const KEY = 'sdkPref/fastModule/fastWebSubReturnBtn.json';
/** Milliseconds after which files that couldn't be had are asked for again. */
const AGAIN = 5000;

/** The key that leads back to the hall. Outside the app there is no hall, and it hides. */
export class FastWebSubReturnBtn extends Script<Node2D> {
  static ins: FastWebSubReturnBtn | undefined;

  override onAwake(): void {
    FastWebSubReturnBtn.ins = this;
  }

  override onEnable(): void {
    const inHall = Boolean(page.tavoSdk && state.isWebsub);
    this.owner.visible = inHall;
    this.owner.offTap(this, h5back);
    if (inHall) this.owner.onTap(this, h5back);
  }

  /** Lets the key grow in or shrink away. Pledged. */
  showBtn(on: boolean): void {
    const size = on ? 1 : 0;
    screenTweens.to(this.owner.scale, { x: size, y: size }, 200);
  }
}

/** Brings the key's files before a screen wants them: the network may have gone by then. */
export const bringReturnKey = () => bringPrefab(KEY);

/** Adds the return key to a screen. Nobody is left without the way back: it is asked for until it is there. */
export async function showH5ReturnBtn(parent: Node2D | undefined): Promise<void> {
  if (!parent) return;
  while (!parent.destroyed && !(await bringReturnKey()))
    await new Promise((resolve) => setTimeout(resolve, AGAIN));
  const key = await makePrefab(KEY);
  if (key && !parent.destroyed) parent.addChild(key);
}

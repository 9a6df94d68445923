import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { Script } from '../../../engine/script/Script.ts';
import { screenTweens } from '../../../engine/time/Tweens.ts';
import { page } from '../page.ts';
import { makePrefab } from '../services/prefabs.ts';
import { state } from '../state.ts';
import { h5back } from './link.ts';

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

  /** Lets the key grow in or shrink away. */
  showBtn(on: boolean): void {
    const size = on ? 1 : 0;
    screenTweens.to(this.owner.scale, { x: size, y: size }, 200);
  }
}

/** Adds the return key to a screen. */
export async function showH5ReturnBtn(parent: Node2D | undefined): Promise<void> {
  if (!parent) return;
  const key = await makePrefab('sdkPref/fastModule/fastWebSubReturnBtn.json');
  if (key && !parent.destroyed) parent.addChild(key);
}

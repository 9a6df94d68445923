import { closeBox } from '../../../common/screens/closeBox.ts';
import { screenWith } from '../../../common/screens/ScreenScript.ts';
import { Button } from '../../../engine/flat/Button.ts';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import { Panel } from '../../../engine/flat/Panel.ts';
import { Picture } from '../../../engine/flat/Picture.ts';
import { registerScript } from '../../../engine/script/registry.ts';
import { timers } from '../../../engine/time/Timers.ts';
import { screenTweens } from '../../../engine/time/Tweens.ts';
import { SpotMoment } from '../../../sdk/index.ts';
import { EventManager } from '../events/EventManager.ts';
import { GameGlobals } from '../state/GameGlobals.ts';
import { freeChoices } from '../state/win.ts';
import type { LevelRecord } from '../tables/LevelRecord.ts';
import { itemPicture } from '../tables/paths.ts';

const STAYS_MS = 5000;
const TURN_MS = 20_000;

/** Three choices are free from now on. */
export class UnlockNewDialog extends screenWith({
  ani: Panel,
  rays: Node2D,
  unlockBtn: Button,
  closeBtn: Button,
}) {
  /** The level that was won; the next one may be on the table already. */
  won: LevelRecord | undefined;
  /** Whoever opens it for a reward of kind 2 or 3 says so, and its number. */
  type = 0;
  id = 0;

  override onEnable(): void {
    this.onTap(this.unlockBtn, this.onUnLock);
    this.onTap(this.closeBtn, this.leave);
    screenTweens.to<Node2D>(this.rays, { angle: 360 }, TURN_MS, { times: 0 });
    const level = this.won ?? GameGlobals._curData!;
    const { UnlockState: steps, UnlockIndex: items } = level;
    for (const [at, step] of steps.entries())
      this.part(`lockImg${at + 1}`, Picture).skin = itemPicture(step, items[at]!);
    // Hosts may open it before a level whose win would bring them: then it only shows what is to come.
    if (GameGlobals.nCurScene >= level.UnlockLV) freeChoices(level);
    this.ani.transition('ani1').play();
    // By the game's time, which an ad stops: the box shall not close behind it.
    timers.once(STAYS_MS, this, this.leave);
    globalThis.tavoSdk?.showSpot(SpotMoment.pause);
  }

  private onUnLock(): void {
    if (this.type === 2 || this.type === 3) EventManager.Ins.emit('cut', this.id);
    this.leave();
  }

  private leave(): void {
    closeBox(this.owner);
  }
}

registerScript('script/core/UnlockNewDialog', UnlockNewDialog);

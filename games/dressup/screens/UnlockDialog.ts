import { closeBox } from '../../../common/screens/closeBox.ts';
import { screenWith } from '../../../common/screens/ScreenScript.ts';
import { Button } from '../../../engine/flat/Button.ts';
import { Slot } from '../../../engine/flat/Slot.ts';
import { registerScript } from '../../../engine/script/registry.ts';
import { EventManager } from '../events/EventManager.ts';
import { unlockPicture } from '../tables/unlockPicture.ts';
import { UIManager } from './UIManager.ts';

/** A garment that was just bought. It can be made at once. */
export class UnlockDialog extends screenWith({ imgIcon: Slot, btnUse: Button, btnClose: Button }) {
  /** Which one; whoever opens this says so. */
  unlockId = 1;
  /** What kind of thing it is; so far only garments are unlocked. */
  unlockType = 0;

  override onAwake(): void {
    super.onAwake();
    this.onTap(this.btnClose, () => closeBox(this.owner));
    this.onTap(this.btnUse, this.makeIt);
    globalThis.tavoSdk?.showSpot();
  }

  override onEnable(): void {
    this.imgIcon.url = unlockPicture(this.unlockId);
  }

  private makeIt(): void {
    if (this.unlockType === 0) {
      EventManager.getIns().emit('EVENT_SKIP_SPECIAL', this.unlockId);
      UIManager.close(UIManager.SHOP);
    }
    closeBox(this.owner);
  }
}

registerScript('scene/UnlockDialog', UnlockDialog);

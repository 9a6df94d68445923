import { closeBox } from '../../../common/screens/closeBox.ts';
import { screenWith } from '../../../common/screens/ScreenScript.ts';
import { Button } from '../../../engine/flat/Button.ts';

/** Says that a rare look can be had. It gives nothing yet: both of its buttons close it. */
export class UnlockNewDialog extends screenWith({ unlockBtn: Button, closeBtn: Button }) {
  /** Which one; whoever opens this says so, as `id`. */
  rareGateId = 0;
  type = 0;

  set id(id: number) {
    this.rareGateId = id;
  }

  override onAwake(): void {
    super.onAwake();
    const { type, rareGateId } = this;
    console.log('UnlockRareNewDialog', { type, id: rareGateId });
    this.onTap(this.closeBtn, () => closeBox(this.owner));
    this.onTap(this.unlockBtn, () => {
      console.log('onUnLock', rareGateId);
      closeBox(this.owner);
    });
  }
}

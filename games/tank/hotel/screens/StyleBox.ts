import { closeBox } from '../../../../common/screens/closeBox.ts';
import { screenWith } from '../../../../common/screens/ScreenScript.ts';
import { Button } from '../../../../engine/flat/Button.ts';
import { Picture } from '../../../../engine/flat/Picture.ts';
import { registerScript } from '../../../../engine/script/registry.ts';
import type { StyleChoice } from '../outside/HotelScreens.ts';
import { lookFile } from './files.ts';

const parts = { style0: Button, style1: Button, style2: Button, confirm: Button };
/** How much higher the chosen look stands. */
const RAISED = -6;

/** Lets the player choose how his better room looks. The room shows each look at once. */
export class StyleBox extends screenWith(parts) {
  declare choice: StyleChoice;

  override onEnable(): void {
    this.styles.forEach((button, style) => {
      button.part('room', Picture).skin = lookFile(this.choice.level, style);
      this.onTap(button, () => this.choose(style));
    });
    this.onTap(this.confirm, () => closeBox(this.owner));
    this.mark(0);
  }

  /** The look that was seen last stays, however the box closes. */
  override onDestroy(): void {
    this.choice.done();
  }

  private get styles(): Button[] {
    return [this.style0, this.style1, this.style2];
  }

  private choose(style: number): void {
    this.mark(style);
    this.choice.preview(style);
  }

  private mark(chosen: number): void {
    this.styles.forEach((button, style) => {
      const isChosen = style === chosen;
      button.shiftY = isChosen ? RAISED : 0;
      for (const name of ['chosen', 'tick'] as const) button.child(name)!.visible = isChosen;
      button.child('free')!.visible = !isChosen;
    });
  }
}

registerScript('hotel/StyleBox', StyleBox);

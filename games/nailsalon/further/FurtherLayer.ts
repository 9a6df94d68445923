import { Button } from '../../../engine/flat/Button.ts';
import { Label } from '../../../engine/flat/Label.ts';
import { stage } from '../../../engine/stage/stage.ts';
import { MainLayer } from '../screens/MainLayer.ts';
import { theSalon } from '../screens/Salon.ts';
import { GameGlobals } from '../state/GameGlobals.ts';

/** How high the tips stand. */
const TIPS_Y = 260;

/**
 * The panel of a level that players can end early. Its file's script has to be this one: `script/core/MainLayer`.
 * Pledged.
 */
export class FurtherLayer extends MainLayer {
  /** A result is about to come. */
  bwillopenresult = false;
  declare private btnComplete: Button;

  override onAwake(): void {
    super.onAwake();
    this.btnComplete = this.part('btnComplete', Button);
    this.showCompleteBtn(false);
    this.onTap(this.btnComplete, this.onComplete);
  }

  showCompleteBtn(isShown: boolean): void {
    this.btnComplete.visible = isShown;
  }

  private onComplete(): void {
    GameGlobals.bAdtoEnd = true;
    this.showCompleteBtn(false);
  }

  /** Shows the panel's line of text. */
  showTextTips(): void {
    const tips = this.part('textTips', Label);
    Object.assign(tips, { visible: true, alpha: 1, y: stage.height - TIPS_Y });
  }

  /** The step begins anew after a reckoning between. */
  AfterJiesuan(): void {
    theSalon().loadGameState();
  }

  ShowBannerAfterFull(): void {
    if (this.bwillopenresult) console.log('要打开结算页不能显示banner');
  }
}

import { screenWith } from '../../../common/screens/ScreenScript.ts';
import { Button } from '../../../engine/flat/Button.ts';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import { Picture } from '../../../engine/flat/Picture.ts';
import { registerScript } from '../../../engine/script/registry.ts';
import { stage } from '../../../engine/stage/stage.ts';
import { between, dress } from '../publisher/between.ts';
import { ScreenshotManager } from '../room/ScreenshotManager.ts';
import { UIManager } from './UIManager.ts';

/** The photo as the design has it, and what the phone round it adds. */
const WIDTH = 444;
const DESIGN = 558;
const PHONE = 912;

/** The photo of the finished look, in a toy phone that is as high as it needs. */
export class PhotoDialog extends screenWith({
  spPhoto: Picture,
  spPhone: Node2D,
  content: Node2D,
  btnContinue: Button,
}) {
  override onAwake(): void {
    super.onAwake();
    this.showPhoto();
    stage.events.on('resize', this, this.takeAnew);
    globalThis.tavoSdk?.showSpot();
    this.onTap(this.btnContinue, this.goOn);
    void dress('photo', this, () => void this.goOn());
  }

  private showPhoto(): void {
    const height = ((stage.height - 200) * WIDTH) / 720;
    this.spPhoto.height = height;
    this.spPhone.height = height - DESIGN + PHONE;
    this.content.y = height - DESIGN;
    const photo = ScreenshotManager.getIns().getPhoto();
    if (photo) {
      this.spPhoto.texture = photo;
      this.spPhoto.resize(WIDTH, height);
    }
  }

  /** On a phone that was turned, the photo has another height, and the way on another place. */
  private takeAnew(): void {
    ScreenshotManager.getIns().screenshot();
    this.showPhoto();
  }

  private async goOn(): Promise<void> {
    this.isClosing = true;
    // Without the result there is no next level: the player is asked until it is there.
    if (await between('photo')) await UIManager.open(UIManager.RESULT);
    this.owner.destroy();
  }

  override onDestroy(): void {
    ScreenshotManager.getIns().destroyPhoto();
  }
}

registerScript('scene/PhotoDialog', PhotoDialog);

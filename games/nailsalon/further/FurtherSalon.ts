import { getScript } from '../../../engine/script/life.ts';
import { stage } from '../../../engine/stage/stage.ts';
import { Particles } from '../../../engine/world/Particles.ts';
import type { ScreenTarget } from '../../../engine/world/ScreenTarget.ts';
import { takePhoto } from '../../../engine/world/takePhoto.ts';
import { NailSalonScene } from '../scene/NailSalonScene.ts';
import { GameGlobals } from '../state/GameGlobals.ts';

const PHOTO_WIDTH = 500;

/**
 * The salon on hosts with pages of their own between level and result. A page has it if its `Main` gets this one.
 * Pledged.
 */
export class FurtherSalon extends NailSalonScene {
  /** A host's page would come first, then its chests. Where there are none, the result follows at once. */
  openFull1(): void {
    this.openChest();
  }
  openChest(): void {
    this.onCloseFullAd(GameGlobals.bGameWin);
  }

  /** Lets paper and lights fly about the finished hand, or not. */
  showEndEffect(isShown: boolean): void {
    for (const node of this.parts.drawEnd.children) {
      const particles = getScript(node, Particles);
      if (isShown) particles?.play();
      else particles?.stop();
    }
  }

  /** Takes a picture of the hand as it is seen now, for a screen to show. It lasts until it is disposed of. */
  showGameUI(): ScreenTarget {
    const { world } = this.parts;
    return takePhoto(world, world.camera!, PHOTO_WIDTH, (PHOTO_WIDTH * stage.height) / stage.width);
  }

  /** How far to the side the tool is. */
  get tooltoPosX(): number {
    return GameGlobals.curTool?.position.x ?? 0;
  }
  set tooltoPosX(x: number) {
    if (GameGlobals.curTool) GameGlobals.curTool.position.x = x;
  }
}

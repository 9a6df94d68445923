import { Script } from '../../../engine/script/Script.ts';
import { logInfo } from '../../core/log.ts';

/** Ties a host's banner with other games to the node that it was shown for: they go together. */
export class MoreGameBoxComponent extends Script {
  /** The host's ad object. */
  moreGameBox: { destroy(): unknown } | undefined;
  /** What the host's adapter does once the banner has gone. */
  resolve: (() => void) | undefined;

  override onDisable(): void {
    this.destroyBox();
    const goOn = this.resolve;
    this.resolve = undefined;
    goOn?.();
  }

  destroyBox(): void {
    const box = this.moreGameBox;
    this.moreGameBox = undefined;
    if (box) void end(box);
  }
}

async function end(box: { destroy(): unknown }): Promise<void> {
  try {
    logInfo('moreGameBox destroy', await box.destroy());
  } catch (error) {
    console.error('moreGameBox destroy fail', error);
  }
}

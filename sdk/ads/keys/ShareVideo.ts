import { Node2D } from '../../../engine/flat/Node2D.ts';
import { Script } from '../../../engine/script/Script.ts';
import { fillStage } from '../../core/panels/fillStage.ts';
import { leave } from '../../core/panels/leave.ts';
import { shareLuPing } from '../../core/services/recording.ts';

/** The host has taken the recording. */
const SHARED = 0;

/** Lets the player send the last recording to friends, on the host that records. */
export class ShareVideo extends Script<Node2D> {
  /** Hears how it went, in the numbers of `shareLuPing`. */
  shareCall: ((result: number) => void) | undefined;

  override onAwake(): void {
    const view = this.owner;
    fillStage(view);
    view.part('box/close', Node2D).onTap(this, () => leave(view));
    view.part('box/share', Node2D).onTap(this, this.share);
  }

  private share(): void {
    shareLuPing((result) => {
      this.shareCall?.(result);
      if (result === SHARED && !this.destroyed) leave(this.owner);
    });
  }
}

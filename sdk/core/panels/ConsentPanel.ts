import { Label } from '../../../engine/flat/Label.ts';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import type { PartPath } from '../../../engine/flat/names.ts';
import { Script } from '../../../engine/script/Script.ts';
import { storage } from '../../../engine/storage.ts';
import { DocumentKind } from '../constants.ts';
import { quitGame } from '../services/host.ts';
import { state } from '../state.ts';
import { fillStage } from './fillStage.ts';
import { leave } from './leave.ts';
import { openDocument } from './openDocument.ts';

/** "1" while the player has still to consent, "0" afterwards. */
export const CONSENT = 'morvik_needShowOk';

/** Seconds in which a refusal can be taken back. */
const SECONDS = 5;

/** Asks for consent to both documents before the game begins. Without it, the game ends. */
export class privacyPanel extends Script<Node2D> {
  /** A refusal counts down. */
  isEnd = false;
  /** What comes after consent. */
  okCallBack: (() => void) | undefined;

  override onAwake(): void {
    const panel = this.owner;
    fillStage(panel);
    const tap = (name: PartPath, call: () => void) => panel.part(`bg/${name}`, Node2D).onTap(this, call);
    tap('privacy', () => void openDocument(DocumentKind.privacy, panel));
    tap('user', () => void openDocument(DocumentKind.agreement, panel));
    tap('ok', this.agree);
    tap('ret', this.refuse);
  }

  private agree(): void {
    storage.set(CONSENT, '0');
    this.goOn();
  }

  private refuse(): void {
    // Some hosts let players in who refuse; it is asked again next time.
    if (state.isProtocol !== 0) this.goOn();
    else if (state.isQq) quitGame();
    else if (!this.isEnd) {
      this.isEnd = true;
      this.countDown(SECONDS);
    }
  }

  private goOn(): void {
    this.okCallBack?.();
    // Ends a countdown, too.
    this.destroy();
    leave(this.owner);
  }

  private countDown(left: number): void {
    if (this.destroyed) return;
    const counter = this.owner.part('bg/ret', Node2D).childAt(0);
    if (counter instanceof Label) counter.text = `（${left}）`;
    if (left === 0) quitGame();
    else setTimeout(() => this.countDown(left - 1), 1000);
  }
}

/*
 * Fills the stage with one of two legal texts and lets the reader slide through it. The type is
 * read as the view wakes, for the title and the text alike, so a later change has no effect on
 * what is shown. The firm named in the text follows from state.protocoltype.
 */
import { Label } from '../../../engine/flat/Label.ts';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import { Script } from '../../../engine/script/Script.ts';
import { hideBanner } from '../adRequests.ts';
import { DocumentKind } from '../constants.ts';
import { state } from '../state.ts';
import { documentText } from './documents.ts';
import { fillStage } from './fillStage.ts';
import { leave } from './leave.ts';
import { letSlide } from './letSlide.ts';

const MARGIN = 20;

/** Shows a document over the whole screen (pinyin xieyi: agreement). */
export class xieyiView extends Script<Node2D> {
  /** Which document; whoever opens the view says so before it wakes. */
  type = DocumentKind.agreement;

  override onAwake(): void {
    const view = this.owner;
    fillStage(view);
    hideBanner();
    // Whatever isn't the agreement counts as the privacy policy, the same rule as in documentText,
    // so title and text agree.
    const isAgreement = this.type === DocumentKind.agreement;
    view.part('bg/title/agreement', Node2D).visible = isAgreement;
    view.part('bg/title/privacy', Node2D).visible = !isAgreement;
    view.part('bg/closeBtn', Node2D).onTap(this, () => leave(view));
    this.fill(view.part('bg/panel', Node2D));
  }

  private fill(panel: Node2D): void {
    const text = new Label();
    text.name = 'content';
    Object.assign(text, {
      face: 'text',
      fontSize: 30,
      color: '#000000',
      lineSpace: 10,
      wrap: true,
      width: panel.width - 2 * MARGIN,
      x: MARGIN,
      text: documentText(this.type, state.protocoltype),
    });
    // The holder gets the full height of the wrapped text, which can exceed the panel's; letSlide
    // is given both nodes.
    const holder = new Node2D();
    holder.resize(panel.width, text.textHeight);
    holder.addChild(text);
    panel.addChild(holder);
    letSlide(holder, panel);
  }
}

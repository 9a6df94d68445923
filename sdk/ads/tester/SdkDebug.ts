/*
 * Puts a log panel over the game and registers it in the shared state, through which others can
 * reach it to add lines. Lines are stacked downwards in a scroller by a running bottom edge, and a
 * second layer shows the dump of the SDK's data on request.
 */
import { Label } from '../../../engine/flat/Label.ts';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import type { PartPath } from '../../../engine/flat/names.ts';
import { Scroller } from '../../../engine/flat/Scroller.ts';
import { Script } from '../../../engine/script/Script.ts';
import { logInfo } from '../../core/log.ts';
import { fillStage } from '../../core/panels/fillStage.ts';
import { type LogPanel, state } from '../../core/state.ts';
import { dump } from './dump.ts';

const LINE = { width: 300, fontSize: 25, gap: 10 };

/** Shows the SDK's log over the game, and on request all that the SDK knows. */
export class SdkDebug extends Script<Node2D> implements LogPanel {
  /**
   * Both are found in onAwake; addTitle can't work before that.
   */
  private lines!: Scroller;
  private detail!: Node2D;
  /** The bottom of the last line. */
  private contentY = 0;

  override onAwake(): void {
    const view = this.owner;
    fillStage(view);
    this.lines = view.part('info/panel', Scroller);
    this.detail = view.part('detail', Node2D);
    view.part('info/version', Label).text = ` ${state.sdkVersion}/${state.sdk.ptVersion}`;
    const tap = (path: PartPath, act: () => void) => view.part(path, Node2D).onTap(this, act);
    tap('info/clear', this.onClear);
    tap('info/close', () => view.destroy());
    tap('info/check', this.onCheck);
    // Wrapped so that nothing a tap may pass along ends up as the text.
    tap('detail/close', () => this.showLayer());
    // Comes last, so whoever finds the panel here finds its scroller ready.
    state._sdkDebug = this;
  }

  override onDestroy(): void {
    // A newer panel may have taken the place, and must keep it.
    if (state._sdkDebug === this) state._sdkDebug = undefined;
  }

  /** Adds a line, and keeps the newest one in view. */
  addTitle(title: string, color = '#FFFFFF'): void {
    const line = new Label(title, { face: 'text', fontSize: LINE.fontSize, color, wrap: true });
    line.width = LINE.width;
    line.y = this.contentY + LINE.gap;
    this.lines.content.addChild(line);
    this.contentY = line.y + line.textHeight;
    this.lines.measure();
    this.lines.scrollTo(Number.POSITIVE_INFINITY);
  }

  private onClear(): void {
    // Taking lines out only detaches them, so each is destroyed as well.
    for (const line of this.lines.content.removeChildren()) line.destroy();
    this.contentY = 0;
    this.lines.measure();
    this.lines.scrollTo(0);
  }

  private onCheck(): void {
    logInfo('data', state.onlineData);
    if (state.onlineData) this.showLayer(dump());
  }

  /** Shows a page of text; without one, it goes. */
  private showLayer(text = ''): void {
    this.detail.visible = text !== '';
    const page = this.detail.part('text', Scroller);
    page.content.part('detailTxt', Label).text = text;
    // Measured after the text has changed, then back to the top, as the last page may have been
    // scrolled.
    page.measure();
    page.scrollTo(0);
  }
}

import { Screen } from '../../../../common/screens/Screen.ts';
import type { Button } from '../../../../engine/flat/Button.ts';
import type { Panel } from '../../../../engine/flat/Panel.ts';
import { createPanel } from '../../../../engine/flat/package.ts';
import { clock } from '../../../../engine/time/Clock.ts';
import { AudioProxy } from '../../sound/AudioProxy.ts';
import { ESounds } from '../../sound/names.ts';
import type { EUILayer } from './EUILayer.ts';
import { PUIRootManager } from './PUIRootManager.ts';

/** The UI package with all screens. */
export const PACKAGE = 'GameMain';

/** A second tap comes so soon after the one that opened or closed a screen (ticks): it means nothing new. */
const HURRY = 15;
let changed = -HURRY;

/**
 * A screen: one object for the life of the page, whose component is made anew at each `Show` and ends with
 * `Hide`. It opens, closes and changes when the bus says so. `Told` is what it is told when it opens.
 */
export abstract class BaseSingleUICon<Told extends unknown[] = []> extends Screen {
  /** Its component in the UI package. */
  protected abstract readonly _UI: string;
  protected readonly _layer: EUILayer = 'Panel';

  private m_ifShow = false;
  private m_ui?: Panel;
  /** It is on its way out, and hides at the end of it. */
  protected isLeaving = false;

  /** Runs once, when the game begins: the place to listen to the bus. */
  Init(): void {}

  get layer(): EUILayer {
    return this._layer;
  }
  get ifShow(): boolean {
    return this.m_ifShow;
  }
  /** The component; after `Hide`, the one that was shown last. */
  get ui(): Panel | undefined {
    return this.m_ui;
  }

  /** Opens the screen over all others of its layer. One that is open stays as it is; one that leaves begins anew. */
  Show(...told: Told): void {
    if (this.isLeaving) this.Hide();
    if (this.m_ifShow) return;
    this.m_ifShow = true;
    this.noteChange();
    this.beginAnew();
    this.m_ui = createPanel(PACKAGE, this._UI);
    this.m_ui.stretch = { left: 0, right: 0, top: 0, bottom: 0 };
    PUIRootManager.getLayerUI(this._layer).addChild(this.m_ui);
    this._onShow(...told);
  }

  /** Closes the screen; its component ends with all that was added to it. */
  Hide(): void {
    if (!this.m_ifShow) return;
    if (!this.isLeaving) this.noteChange();
    this.m_ifShow = false;
    this.isLeaving = false;
    this.beginAnew();
    this.m_ui?.destroy();
    this._onHide();
  }

  /** The component is there. */
  protected _onShow(..._told: Told): void {}
  protected _onHide(): void {}

  /** Plays the way out, then hides. */
  protected leave(way = 'Ani_close'): void {
    if (!this.m_ifShow || this.isLeaving) return;
    this.noteChange();
    this.isLeaving = true;
    this.view.transition(way).play({ done: () => this.isLeaving && this.Hide() });
  }

  protected override button(path: string, tapped: () => void): Button {
    return super.button(path, () => {
      if (this.isHeeded) tapped.call(this);
    });
  }

  /** Lets a tap beside the board, on the cover below it, do something. */
  protected beside(tapped: () => void): void {
    this.view.childAt(0)?.onTap(this, () => {
      if (this.isHeeded) tapped.call(this);
    });
  }

  /** Hurried fingers press once more than needed: on a screen that leaves, or on the next one. */
  protected get isHeeded(): boolean {
    return !this.isLeaving && clock.frame - changed >= HURRY;
  }

  /** Tips and loading screens come and go by themselves. */
  private noteChange(): void {
    if (this._layer !== 'Loading') changed = clock.frame;
  }

  protected get view(): Panel {
    if (!this.m_ui) throw new Error(`The screen ${this._UI} has never been shown`);
    return this.m_ui;
  }

  protected click(): void {
    AudioProxy.instance.playSound(ESounds.Button);
  }
}

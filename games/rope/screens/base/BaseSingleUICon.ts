import type { Button } from '../../../../engine/flat/Button.ts';
import type { PartPath, TransitionName } from '../../../../engine/flat/names.ts';
import type { Panel } from '../../../../engine/flat/Panel.ts';
import { clock } from '../../../../engine/time/Clock.ts';
import { GameMainBinder } from '../pui/bindings.ts';
import type { GAME_MAIN } from '../pui/components.ts';
import { BaseUICon } from './BaseUICon.ts';

/** The UI package with all screens. */
export const PACKAGE = 'GameMain';

/** A second tap comes so soon after the one that opened or closed a screen (ticks): it means nothing new. */
const HURRY = 15;
let changed = -HURRY;

/**
 * A screen: one object for the life of the page, whose component is made anew at each `Show` and ends with
 * `Hide`. It opens, closes and changes when the bus says so.
 */
export abstract class BaseSingleUICon<Told extends unknown[] = []> extends BaseUICon<Told> {
  /** Its component in the UI package. */
  protected abstract readonly _UI: keyof typeof GAME_MAIN;

  private m_ui?: Panel;
  /** It is on its way out, and hides at the end of it. */
  protected isLeaving = false;

  /** Runs once, when the game begins: the place to listen to the bus. */
  Init(): void {}

  /** The component; after `Hide`, the one that was shown last. */
  get ui(): Panel | undefined {
    return this.m_ui;
  }

  /** One that leaves begins anew. */
  override Show(...told: Told): void {
    if (this.isLeaving) this.Hide();
    if (this.ifShow) return;
    this.noteChange();
    this.beginAnew();
    super.Show(...told);
  }

  override Hide(clear = this._ifClear, ...told: unknown[]): void {
    if (!this.ifShow) return;
    if (!this.isLeaving) this.noteChange();
    this.isLeaving = false;
    this.beginAnew();
    super.Hide(clear, ...told);
  }

  protected override _createUIBeforeEx(): void {
    const uiCreate = GameMainBinder.classes[`PUI_${this._UI}`];
    this._UIs ??= new Map([['default', { uiCreate }]]);
  }

  protected override _createUIEX(): void {
    this.m_ui = this.getUI('default');
  }

  /** Plays the way out, then hides. */
  protected leave(way: TransitionName = 'Ani_close'): void {
    if (!this.ifShow || this.isLeaving) return;
    this.noteChange();
    this.isLeaving = true;
    this.view.transition(way).play({ done: () => this.isLeaving && this.Hide() });
  }

  protected override button(path: PartPath, tapped: () => void): Button {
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

  protected override get view(): Panel {
    if (!this.m_ui) throw new Error(`The screen ${this._UI} has never been shown`);
    return this.m_ui;
  }
}

/*
 * Gives a screen its view: a component built once in the constructor, hidden and put under the UI
 * root, then shown by InitUi and hidden by CloseUi as often as needed. Listeners therefore belong
 * in a subclass's constructor, since InitUi runs again at every opening.
 */
import { Screen } from '../../../common/screens/Screen.ts';
import type { Panel } from '../../../engine/flat/Panel.ts';
import { createPanel, uiRoot } from '../../../engine/flat/package.ts';
import { AudioController } from '../sound/AudioController.ts';
import { SoundFile } from '../sound/files.ts';

const PACKAGE = 'Kestrin';

/** A screen: a component of the UI package, as large as the stage, over those that came before. */
export abstract class Panel_ParentClass extends Screen {
  readonly _view: Panel;

  constructor(component: string) {
    super();
    this._view = createPanel(PACKAGE, component);
    this._view.visible = false;
    this._view.stretch = { left: 0, right: 0, top: 0, bottom: 0 };
    uiRoot().addChild(this._view);
  }

  InitUi(): void {
    this.beginAnew();
    this._view.visible = true;
  }

  CloseUi(): void {
    this.beginAnew();
    this._view.visible = false;
  }

  /**
   * Ends the view for good, so UiManager also drops the screen from its map.
   */
  DestroyUi(): void {
    this._view.destroy();
  }

  protected get view(): Panel {
    return this._view;
  }

  protected click(): void {
    clickSound();
  }
}

export function clickSound(): void {
  AudioController.instance.playSound(SoundFile.button);
}

import type { Button } from '../../../engine/flat/Button.ts';
import type { Holder } from '../../../engine/flat/Holder.ts';
import type { Label } from '../../../engine/flat/Label.ts';
import type { Node2D } from '../../../engine/flat/Node2D.ts';
import type { Panel } from '../../../engine/flat/Panel.ts';
import { createPanel, uiRoot } from '../../../engine/flat/package.ts';
import { AudioController } from '../sound/AudioController.ts';
import { SoundFile } from '../sound/files.ts';

const PACKAGE = 'Kestrin';

/** A screen: a component of the UI package, as large as the stage, over those that came before. */
export abstract class Panel_ParentClass {
  readonly _view: Panel;

  /** Counts how often it was opened: what was asked for in one opening must not come into the next. */
  private opening = 0;

  constructor(component: string) {
    this._view = createPanel(PACKAGE, component);
    this._view.visible = false;
    this._view.stretch = { left: 0, right: 0, top: 0, bottom: 0 };
    uiRoot().addChild(this._view);
  }

  InitUi(): void {
    this.opening++;
    this._view.visible = true;
  }

  CloseUi(): void {
    this.opening++;
    this._view.visible = false;
  }

  DestroyUi(): void {
    this._view.destroy();
  }

  /** The nearest part of that name, or a path from there. The package holds every name that is asked for. */
  protected part<Part extends Node2D = Panel>(path: string, from: Node2D = this._view): Part {
    const [name = '', ...way] = path.split('/');
    const node = from.find(name)?.at(way.join('/'));
    if (!node) throw new Error(`The screen ${this.constructor.name} has no "${path}"`);
    return node as Part;
  }

  protected label(path: string): Label {
    return this.part<Label>(path);
  }

  protected holder(path: string): Holder {
    return this.part<Holder>(path);
  }

  /** Lets a button do something, with the click that every button makes. */
  protected button(path: string, tapped: () => void): Button {
    const button = this.part<Button>(path);
    button.onTap(this, () => {
      clickSound();
      tapped.call(this);
    });
    return button;
  }

  /**
   * Shows a reward video. It pays once, and only while the screen is still in the opening that asked
   * for it.
   */
  protected watchVideo(reward: () => void): void {
    tavoSdk?.showVideoAd(this.onlyNow(reward));
  }

  /** An answer that counts once, and only while the screen is in the opening that it has now. */
  protected onlyNow<Data extends unknown[]>(answer: (...data: Data) => void): (...data: Data) => void {
    const { opening } = this;
    let answered = false;
    return (...data) => {
      if (answered || this.opening !== opening) return;
      answered = true;
      answer.call(this, ...data);
    };
  }
}

export function clickSound(): void {
  AudioController.instance.playSound(SoundFile.button);
}

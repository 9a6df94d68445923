import type { Button } from '../../engine/flat/Button.ts';
import type { Holder } from '../../engine/flat/Holder.ts';
import type { Label } from '../../engine/flat/Label.ts';
import type { Node2D } from '../../engine/flat/Node2D.ts';
import type { PartPath } from '../../engine/flat/names.ts';
import type { Panel } from '../../engine/flat/Panel.ts';
import { answerOnce, type VideoOptions, watchFor } from './answers.ts';

/**
 * What the screens of all games can do: find their parts, let buttons click, and show reward videos. Each
 * game builds its own life of screens on it, and says here when one opens and closes.
 */
export abstract class Screen {
  /** Counts how often it was opened and closed: what was asked for in one opening must not come into the next. */
  private opening = 0;

  /** The component that the screen shows. */
  protected abstract get view(): Panel;

  /** The click that every button makes. */
  protected abstract click(): void;

  /** Call it whenever the screen opens or closes: whoever still waits for an answer waits in vain. */
  protected beginAnew(): void {
    this.opening++;
  }

  /** The nearest part of that name, or a path from there. The package holds every name that is asked for. */
  protected part<Part extends Node2D = Panel>(path: PartPath, from: Node2D = this.view): Part {
    const [name = '', ...way] = path.split('/');
    const node = from.find(name)?.at(way.join('/'));
    if (!node) throw new Error(`The screen ${from.name} has no "${path}"`);
    return node as Part;
  }

  protected label(path: PartPath): Label {
    return this.part<Label>(path);
  }

  protected holder(path: PartPath): Holder {
    return this.part<Holder>(path);
  }

  /** Lets a button do something, with its click. One that sounds different has `button.onTap`, and plays its own. */
  protected button(path: PartPath, tapped: () => void): Button {
    const button = this.part<Button>(path);
    button.onTap(this, () => {
      this.click();
      tapped.call(this);
    });
    return button;
  }

  /**
   * Shows a reward video, which pays once. The reward counts while the screen is still in the opening that asked for
   * it, and says `false` when it finds nothing to pay.
   */
  protected watchVideo(reward: () => unknown, options: VideoOptions): void {
    const { opening } = this;
    const isThere = () => this.opening === opening;
    watchFor(this, (end) => tavoSdk?.showVideoAd(end), isThere, reward, options);
  }

  /** An answer that counts once, and only while the screen is in the opening that it has now. */
  protected onlyNow<Data extends unknown[]>(answer: (...data: Data) => unknown): (...data: Data) => boolean {
    const { opening } = this;
    return answerOnce(() => this.opening === opening, answer.bind(this) as typeof answer);
  }
}

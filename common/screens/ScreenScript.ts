import type { Node2D } from '../../engine/flat/Node2D.ts';
import type { PartPath } from '../../engine/flat/names.ts';
import { Script } from '../../engine/script/Script.ts';
import { answerOnce, type VideoOptions, watchFor } from './answers.ts';

type Kind<Part extends Node2D = Node2D> = abstract new (...given: never[]) => Part;

/** What a screen that is a file of its own can do. Its file names this script; it is made anew each time it opens. */
export abstract class ScreenScript extends Script<Node2D> {
  /** The click that every button makes. Each game sets its own when it starts. */
  static click: () => void = () => {};
  /**
   * Asks for a reward video, and calls when it was seen to its end. A game whose hosts have a way of their own sets
   * it; `tip` is what a player hears there who has closed the video early.
   */
  static playVideo: (watched: () => unknown, tip?: string) => void = (watched) =>
    globalThis.tavoSdk?.showVideoAd(watched);

  /** The nearest part of that name, which the file must hold. */
  protected part<Part extends Node2D>(name: PartPath, kind: Kind<Part>): Part {
    const part = this.owner.find(name);
    if (part instanceof kind) return part;
    throw new Error(`The screen ${this.owner.name} has no ${kind.name} "${name}"`);
  }

  /** It is on its way out: no tap and no video counts any more. */
  isClosing = false;
  /** It is there to stay: what is tapped or answered counts. */
  get isThere(): boolean {
    return this.live && !this.isClosing;
  }

  /** Lets a button do something, with its click. One that sounds different has `button.onTap`, and plays its own. */
  protected onTap(button: Node2D, tapped: () => void): void {
    button.onTap(this, () => {
      if (this.isClosing) return;
      ScreenScript.click();
      tapped.call(this);
    });
  }

  /**
   * Shows a reward video, which pays once. The reward counts while the screen is still there, and says `false` when it
   * finds nothing to pay. `tip` goes to `playVideo`.
   */
  protected watchVideo(reward: () => unknown, options: VideoOptions & { tip?: string }): void {
    const play = (end: () => boolean) => ScreenScript.playVideo(end, options.tip);
    watchFor(this, play, () => this.isThere, reward, options);
  }

  /** An answer that counts once, and only while the screen is there to stay. It tells whether it has counted. */
  protected onlyOnce(answer: () => unknown): () => boolean {
    return answerOnce(() => this.isThere, answer.bind(this));
  }
}

type Kinds = Record<string, Kind>;
type Parts<Named extends Kinds> = { readonly [Name in keyof Named]: InstanceType<Named[Name]> };

/** A screen script that has the named parts of its file as fields from the moment it wakes. */
export function screenWith<Named extends Kinds>(named: Named & Record<PartPath, Kind>) {
  abstract class View extends ScreenScript {
    override onAwake(): void {
      for (const [name, kind] of Object.entries(named))
        Object.assign(this, { [name]: this.part(name, kind) });
    }
  }
  return View as unknown as abstract new () => ScreenScript & Parts<Named>;
}

import type { Node2D } from '../../engine/flat/Node2D.ts';
import { isDestroyed } from '../../engine/script/life.ts';
import { stage } from '../../engine/stage/stage.ts';
import { makeScreen } from './makeScreen.ts';

interface Opening {
  /** Fields that the screen's script has when it wakes. */
  given?: object;
  /** There is no game without it: the player is asked until it is there. */
  needed?: boolean;
  /** Asked when it has come: whether anybody still waits for it. */
  isWanted?: () => boolean;
  /** Which of the other screens end when it has come. */
  ends?: (file: string) => boolean;
}

/** A game's screens that are files. Each is open once: two quick taps are one wish. */
export class OpenScreens {
  private readonly screens = new Map<string, Node2D>();
  private readonly coming = new Set<string>();

  isOpen(file: string): boolean {
    const screen = this.screens.get(file);
    return screen !== undefined && !isDestroyed(screen);
  }

  /** It is open, or on its way. */
  isComing(file: string): boolean {
    return this.coming.has(file) || this.isOpen(file);
  }

  /** Whether one of those that count is open, or on its way. */
  isAnyComing(counts: (file: string) => boolean): boolean {
    return [...this.screens.keys(), ...this.coming].some((file) => counts(file) && this.isComing(file));
  }

  /** Opens a screen over the others. Answers with nothing when it can't be had, is open, on its way, or too late. */
  async open(file: string, { given, needed, isWanted, ends }: Opening = {}): Promise<Node2D | undefined> {
    if (this.isComing(file)) return undefined;
    this.coming.add(file);
    const screen = await makeScreen(file, { given, needed });
    this.coming.delete(file);
    if (!screen) return undefined;
    if (isWanted && !isWanted()) {
      screen.destroy();
      return undefined;
    }
    if (ends) for (const other of this.screens.keys()) if (ends(other)) this.close(other);
    this.screens.set(file, screen);
    stage.addChild(screen);
    return screen;
  }

  /** Answers whether it was open. */
  close(file: string): boolean {
    const wasOpen = this.isOpen(file);
    this.screens.get(file)?.destroy();
    this.screens.delete(file);
    return wasOpen;
  }
}

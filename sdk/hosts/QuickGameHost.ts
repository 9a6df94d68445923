import { state } from '../core/state.ts';
import { MiniGameHost } from './MiniGameHost.ts';
import { ask } from './runtime/ask.ts';
import type { QuickGame } from './runtime/quickGames.ts';

/** What the quick-game hosts have in common. */
export abstract class QuickGameHost extends MiniGameHost {
  declare readonly host: QuickGame;

  override init(): void {
    // These hosts want the player's consent first, and the game to end without it.
    state.isProtocol = 0;
  }

  override quitGame(): void {
    void ask(this.host, 'exitApplication');
  }

  override async installShortcut(): Promise<boolean> {
    return (await ask(this.host, 'installShortcut')).ok;
  }

  override async hasShortcutInstalled(): Promise<boolean> {
    const answer = await ask(this.host, 'hasShortcutInstalled');
    return answer.ok && Boolean(answer.result);
  }
}

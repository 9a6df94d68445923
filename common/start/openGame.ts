import { loader } from '../../engine/load/loader.ts';
import { stageRenderer } from '../../engine/stage/drawing.ts';
import { stage } from '../../engine/stage/stage.ts';
import { type EngineOptions, startEngine } from '../../engine/stage/start.ts';
import { shownWorlds } from '../../engine/world/World.ts';
import { SdkManager } from '../../sdk/index.ts';
import type { Game } from '../../sdkConfig/games.ts';

/** What a game says of itself when its page opens. */
export interface GamePage extends EngineOptions {
  /** Its folder; the SDK's panels wear its colours, and its settings are used. */
  game: Game;
  /**
   * What its start will ask for, in that order. It comes while the stage is made, when the network would have
   * nothing to do. The loading screen's files, which the page names, come before.
   */
  first?: readonly string[];
}

const ATLASES = 'fileconfig.json';

/**
 * Opens a game's page: the stage, the pictures' atlas, and the SDK beside the game's own loading. The
 * facade `tavoSdk` is there when this returns.
 */
export async function openGame({ game, first = [], ...look }: GamePage): Promise<void> {
  await loader.versions();
  loader.announce(first);
  void loader.load([ATLASES, ...namedInPage(), ...first], { optional: true });
  await startEngine(look);
  showOnceFilled(stageRenderer().canvas);
  await loader.atlases(ATLASES);
  void SdkManager.init({ isWebSub: true, game });
}

/** Until then the page shows through, in the colours of the game's card: an empty stage would flash in between. */
function showOnceFilled(canvas: HTMLCanvasElement): void {
  if (stage.getLocalBounds().width > 0 || shownWorlds().length > 0) canvas.classList.add('filled');
  else requestAnimationFrame(() => showOnceFilled(canvas));
}

/** What the page has asked for already, beside the scripts. */
function namedInPage(): string[] {
  return document.querySelector<HTMLMetaElement>('meta[name=first]')?.content.split(' ') ?? [];
}

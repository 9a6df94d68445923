import { makeScreen } from '../../../common/screens/makeScreen.ts';
import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { isDestroyed } from '../../../engine/script/life.ts';
import { stage } from '../../../engine/stage/stage.ts';

/** Boxes over a screen. They stay when another screen takes its place. */
const isBox = (url: string) => url.startsWith('commonUI/');
const BOXES_Z = 10;

/** Opens and closes screens by their files, each of them once. */
export class SceneHelper {
  private static ins: SceneHelper | undefined;

  static get Ins(): SceneHelper {
    SceneHelper.ins ??= new SceneHelper();
    return SceneHelper.ins;
  }

  private readonly screens = new Map<string, Node2D>();
  private readonly coming = new Set<string>();

  isHave(url: string): boolean {
    const screen = this.screens.get(url);
    return screen !== undefined && !isDestroyed(screen);
  }

  /**
   * Opens a screen unless it is open already or on its way. `param` are fields that its script has when it wakes.
   * Answers with the screen; with nothing when a box could not be fetched. For the others the player is asked
   * until they are there: without them there is no game.
   */
  async sceneOpen(url: string, closeOthers = false, param: object = {}): Promise<Node2D | undefined> {
    if (this.isHave(url) || this.coming.has(url)) return undefined;
    this.coming.add(url);
    let screen = await makeScreen(url, param);
    while (!screen && !isBox(url)) screen = await makeScreen(url, param);
    this.coming.delete(url);
    if (!screen) return undefined;
    if (closeOthers) for (const other of this.screens.keys()) if (!isBox(other)) this.sceneClose(other);
    if (isBox(url)) screen.zIndex = BOXES_Z;
    this.screens.set(url, screen);
    stage.addChild(screen);
    return screen;
  }

  /** Answers whether the screen was open. */
  sceneClose(url: string): boolean {
    const isOpen = this.isHave(url);
    this.screens.get(url)?.destroy();
    this.screens.delete(url);
    return isOpen;
  }
}

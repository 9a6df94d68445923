import { OpenScreens } from '../../../common/screens/OpenScreens.ts';
import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { stage } from '../../../engine/stage/stage.ts';

/** Boxes over a screen. They stay when another screen takes its place. */
const isBox = (url: string) => url.startsWith('commonUI/');
const BOXES_Z = 10;

/** Opens and closes screens by their files. */
export class SceneHelper {
  /** Pledged. */
  static readonly EVENT_SCENE_OPEN = 'EVENT_SCENE_OPEN';
  private static ins: SceneHelper | undefined;

  static get Ins(): SceneHelper {
    SceneHelper.ins ??= new SceneHelper();
    return SceneHelper.ins;
  }

  private readonly screens = new OpenScreens();

  /** Pledged. */
  isHave(url: string): boolean {
    return this.screens.isOpen(url);
  }

  /**
   * Opens a screen unless it is open already or on its way. `param` are fields that its script has when it wakes.
   * The game can do without a box, but not without one of the others. `progress` and `complete`, which are pledged,
   * hear when it is there.
   */
  async sceneOpen(
    url: string,
    closeOthers = false,
    param: object = {},
    complete?: (screen: Node2D) => void,
    progress?: (share: number) => void,
  ): Promise<Node2D | undefined> {
    const ends = (other: string) => closeOthers && !isBox(other);
    const screen = await this.screens.open(url, { given: param, needed: !isBox(url), ends });
    if (!screen) return undefined;
    if (isBox(url)) screen.zIndex = BOXES_Z;
    progress?.(1);
    complete?.(screen);
    return screen;
  }

  /** Shows a node that is made by code. Pledged. */
  showDialogByClass<Kind extends Node2D>(kind: new () => Kind): Kind {
    return stage.addChild(new kind());
  }
  /** Takes a node out of sight. It isn't ended. Pledged. */
  removeSp(node: Node2D): void {
    node.removeFromParent();
  }

  /** Answers whether the screen was open. */
  sceneClose(url: string): boolean {
    return this.screens.close(url);
  }
}

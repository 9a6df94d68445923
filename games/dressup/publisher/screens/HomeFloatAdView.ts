import { screenWith } from '../../../../common/screens/ScreenScript.ts';
import { List } from '../../../../engine/flat/List.ts';
import { Node2D } from '../../../../engine/flat/Node2D.ts';
import { addScript } from '../../../../engine/script/life.ts';
import { UIManager } from '../../screens/UIManager.ts';
import { AdList } from '../lists/AdList.ts';
import { SceneManager } from '../lists/SceneManager.ts';

const MOST_GAMES = 9;
/** The way back stands so far below the board, from the start. */
const BELOW = 40;

/** Nine other games on a board over the home view. */
export class HomeFloatAdView extends screenWith({ adList: List, closeBtn: Node2D, middleUI: Node2D }) {
  override onAwake(): void {
    super.onAwake();
    this.onTap(this.closeBtn, this.closeView);
  }

  override onEnable(): void {
    const { closeBtn, middleUI } = this;
    closeBtn.y = middleUI.y + middleUI.height + BELOW;
  }

  override onStart(): void {
    addScript(this.adList, AdList).requestAdData('endPage', false, AdList.SCROLL_NONE, [], MOST_GAMES);
  }

  closeView(): void {
    SceneManager.inst.closeScene(UIManager.FLOATAD);
  }
}

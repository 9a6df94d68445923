import { ScreenScript } from '../../../../common/screens/ScreenScript.ts';
import { UIManager } from '../../screens/UIManager.ts';
import { ADConfig } from '../config/ADConfig.ts';
import { SceneManager } from '../lists/SceneManager.ts';

/** Leads to another list of games, where the publisher offers one. */
export class FakeExitBtn extends ScreenScript {
  override onAwake(): void {
    this.owner.visible = ADConfig.isPublicVersion() && ADConfig.qx_history_list_jump;
    this.onTap(this.owner, () => void SceneManager.inst.openScene(UIManager.FULLAD1));
  }
}

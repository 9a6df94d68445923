import { logInfo } from '../../core/log.ts';
import { ask } from '../runtime/ask.ts';
import type { Toutiao } from '../runtime/miniPrograms.ts';
import { usualShortcutConfig } from '../runtime/shortcutConfig.ts';

/** Offers to keep the game at hand: on the desktop, and among the player's favourites. */
export class Offers {
  shortcutConfig = usualShortcutConfig;
  /** How often the favourites were offered while the page lives. */
  private countCommUse = 0;

  constructor(private readonly host: Toutiao) {}

  async installShortcut(): Promise<boolean> {
    const answer = await ask(this.host, 'addShortcut');
    if (!answer.ok) logInfo('添加桌面失败: ', answer.failure.message);
    return answer.ok;
  }

  /** Where nothing is to be offered, the answer is yes. */
  async hasShortcutInstalled(): Promise<boolean> {
    if (this.shortcutConfig.installShortcut !== 1) {
      logInfo('未开启安装快捷方式');
      return true;
    }
    if (!this.host.checkShortcut) return true;
    const answer = await ask(this.host, 'checkShortcut');
    const { exist = false, needUpdate = false } = (answer.ok && answer.result?.status) || {};
    return exist && !needUpdate;
  }

  /** There is no answer when nothing is offered. */
  async installCommonUse(): Promise<boolean | undefined> {
    const { addCommonUse, addCommonUseNum = 0 } = this.shortcutConfig;
    const [shown, most] = [this.countCommUse, addCommonUseNum];
    if (addCommonUse !== 1) logInfo('未开启添加收藏');
    else if (shown >= most) logInfo(`超出收藏计数: ${shown}/${most}`);
    else {
      this.countCommUse++;
      return this.showFavoriteGuide();
    }
    return undefined;
  }

  private async showFavoriteGuide(): Promise<boolean> {
    logInfo('开始收藏');
    const answer = await ask(this.host, 'showFavoriteGuide', { type: 'customize' });
    logInfo(answer.ok ? '展示收藏成功' : '收藏失败');
    if (!answer.ok) return false;
    const kept = answer.result?.isFavorited;
    if (kept !== undefined) logInfo(kept ? '用户已收藏' : '用户未收藏');
    return kept ?? true;
  }
}

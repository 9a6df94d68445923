import { logInfo } from '../../core/log.ts';
import { state } from '../../core/state.ts';
import { ask, type Failure } from '../runtime/ask.ts';
import type { Kuaishou } from '../runtime/miniPrograms.ts';
import { type ShortcutConfig, usualShortcutConfig } from '../runtime/shortcutConfig.ts';

/** The host's word for what this phone can't do. */
const NOT_ON_THIS_PHONE = -10005;

/** What a request offers the player. */
enum ShortType {
  none = -1,
  desktop,
  commonUse,
}

/**
 * Offers to keep the game at hand: on the desktop, and among the often used ones. A request opens one
 * prompt at most, and has no answer when it opens none. Where nothing can be offered, the game counts as kept.
 */
export class Offers {
  private shortcutConfig = usualShortcutConfig;
  /** The time after the start in which nothing is offered may not be over. */
  private hasShortcutStartTime = false;
  /** Prompts opened while the page lives. */
  private countInsta = 0;
  private countCommUse = 0;
  /** How often both were missing; they take turns then. */
  private showShortCount = 0;

  constructor(private readonly host: Kuaishou) {}

  setConfig(config: ShortcutConfig): void {
    this.shortcutConfig = config;
    this.hasShortcutStartTime = Boolean(config.startTime);
  }

  async installShortcut(): Promise<boolean | undefined> {
    if (this.inShortcutStartTime()) {
      logInfo('在快捷方式的开始时间之内');
      return undefined;
    }
    const { installShortcutNum = 0, addCommonUseNum = 0 } = this.shortcutConfig;
    const type = await this.showShortType();
    if (type === ShortType.desktop && this.countInsta < installShortcutNum) {
      this.countInsta++;
      return this.addShortcut();
    }
    if (type === ShortType.commonUse && this.countCommUse < addCommonUseNum) {
      this.countCommUse++;
      return this.addCommonUse();
    }
    return undefined;
  }

  async hasShortcutInstalled(): Promise<boolean> {
    return (await this.hasShortcut()) && (await this.hasCommonUse());
  }

  private inShortcutStartTime(): boolean {
    const seconds = (Date.now() - state._launchTime) / 1000;
    this.hasShortcutStartTime &&= seconds < (this.shortcutConfig.startTime ?? 0);
    return this.hasShortcutStartTime;
  }

  private async showShortType(): Promise<ShortType> {
    const [desktop, commonUse] = [await this.hasShortcut(), await this.hasCommonUse()];
    if (desktop && commonUse) return ShortType.none;
    if (desktop) return ShortType.commonUse;
    if (commonUse) return ShortType.desktop;
    return this.showShortCount++ % 2 === 0 ? ShortType.desktop : ShortType.commonUse;
  }

  private async hasShortcut(): Promise<boolean> {
    if (this.shortcutConfig.installShortcut !== 1) {
      logInfo('未开启安装快捷方式');
      return true;
    }
    const answer = await ask(this.host, 'checkShortcut');
    if (answer.ok) return Boolean(answer.result?.installed);
    explain(answer.failure, '暂不支持添加桌面功能', '检查快捷方式失败');
    return answer.failure.message !== 'apk info is invalid';
  }

  private async hasCommonUse(): Promise<boolean> {
    if (this.shortcutConfig.addCommonUse !== 1) return true;
    const answer = await ask(this.host, 'checkCommonUse');
    if (answer.ok) return Boolean(answer.result?.isCommonUse);
    explain(answer.failure, '暂不支持设为常用功能', '设为常用查询失败');
    return true;
  }

  private async addShortcut(): Promise<boolean> {
    logInfo('开始添加到桌面');
    const answer = await ask(this.host, 'addShortcut');
    if (answer.ok) logInfo('添加桌面成功');
    else explain(answer.failure, '暂不支持添加桌面功能', '添加桌面失败: ');
    return answer.ok;
  }

  private async addCommonUse(): Promise<boolean> {
    logInfo('开始添加到常用');
    const answer = await ask(this.host, 'addCommonUse');
    if (answer.ok) logInfo('设为常用成功');
    else explain(answer.failure, '暂不支持设为常用功能', '设为常用失败');
    return answer.ok;
  }
}

function explain({ code, message }: Failure, unsupported: string, failed: string): void {
  if (code === NOT_ON_THIS_PHONE) logInfo(unsupported);
  else logInfo(failed, message);
}

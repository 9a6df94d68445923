import type { LaunchOptions } from '../core/host/PlatformBase.ts';
import { logInfo } from '../core/log.ts';
import { page } from '../core/page.ts';
import { SdkUtils } from '../core/tools/SdkUtils.ts';
import { MiniProgramHost, shareFromMenu } from './MiniProgramHost.ts';
import { ask, tell } from './runtime/ask.ts';
import type { HostInfo } from './runtime/HostRuntime.ts';
import type { QQ } from './runtime/miniPrograms.ts';

/** The way to the QQ host. The game shows no ads there, and the player hears so at once. */
export class QqPlatform extends MiniProgramHost {
  declare readonly host: QQ;

  constructor() {
    super('qq', page.qq);
  }

  /** What the host can do beyond what is named here, it does under its own names. */
  override init(): void {
    SdkUtils.copyTo(this, this.host);
    tell(this.host, 'showShareMenu', {});
    tell(this.host, 'addColorSign');
    tell(this.host, 'onShareAppMessage', shareFromMenu);
  }

  override async setClipboardData(text: unknown): Promise<void> {
    await super.setClipboardData(text);
    void ask(this.host, 'getClipboardData').then(
      (there) => there.ok && logInfo('成功复制到剪切板====', there.result?.data),
    );
  }

  override getLaunchOptions(): LaunchOptions {
    return {};
  }
  override getSystemInfoSync(): HostInfo {
    return { screenWidth: 0 };
  }
  override async hasShortcutInstalled(): Promise<boolean> {
    return false;
  }
  override showToast(): void {}
  override vibrateShort(): void {}
  override vibrateLong(): void {}
}

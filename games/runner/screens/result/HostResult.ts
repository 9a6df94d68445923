import type { Label } from '../../../../engine/flat/Label.ts';
import type { PartPath } from '../../../../engine/flat/names.ts';
import type { Panel } from '../../../../engine/flat/Panel.ts';
import { timers } from '../../../../engine/time/Timers.ts';
import { SdkManager } from '../../../../sdk/index.ts';
import { SdkMsg } from '../../host/SdkMsg.ts';
import { DESKTOP_GOLD } from '../../race/pay.ts';
import { Global } from '../../save/Global.ts';
import { showGold } from '../gold.ts';
import { clickSound } from '../Panel_ParentClass.ts';
import type { HostParts } from './hosts.ts';

// What results offer besides on hosts of their own. The app's phone is none of them, and fetches none of this.

/** A game that lies on the desktop needs no key for it; what stands below moves up. */
const MOVED_UP = 30;
/** Page of the classic result's controller for a game that is on the desktop. */
const ON_DESKTOP = 5;
const MEDAL_ASIDE = 214;
/** Milliseconds until a shared recording is answered in words, and until the way out comes after an interstitial. */
const ANSWER_AFTER = 300;
const LEAVE_AFTER_AD = 2000;

export class HostResult {
  private readonly host = SdkMsg.Instance;
  private isOnDesktop: boolean;

  constructor(
    private readonly view: Panel,
    private readonly parts: HostParts,
  ) {
    const { platform, m_OV_isOnDesk } = this.host;
    this.isOnDesktop = this.isQuickGame && m_OV_isOnDesk;
    const hasMore = parts.moreGames.includes(platform);
    this.key('btn_moreGame', hasMore, () =>
      platform === 'qq' ? this.host.qqCreateAppBox() : this.host.Juhe(),
    );
    this.key('btn_tianjiazhuomian', this.isQuickGame, () => void this.Btn_Chuanjianzhuomian_Click());
  }

  /** Each time that the result opens. */
  async open(): Promise<void> {
    this.host.showBanner();
    const { after, on } = this.parts.interstitial;
    if (Global.isSdk || this.host.platform === on) {
      timers.once(after, this, () => this.host.openInterstitial());
      timers.once(after + LEAVE_AFTER_AD, this, () => this.host.ttRecord());
    }
    if (this.isQuickGame && !this.isOnDesktop) {
      this.isOnDesktop = await SdkManager.hasShortcutInstalled();
      if (this.host.platform === 'vivo') console.log(this.isOnDesktop ? '已创建' : '未创建');
    }
    this.SetPlatFromPanel();
  }

  close(): void {
    timers.clearAll(this);
  }

  /** Shares the recording of the race, or the game itself. `pay` gives what it earns. */
  share(pay: () => void): void {
    if (this.host.platform !== 'tt') {
      pay();
      this.host.shareAppMessage();
      return;
    }
    this.host.ttShareRecord((shared) =>
      timers.once(ANSWER_AFTER, this, () => {
        (this.view.find(this.parts.note) as Label).text = shared ? '分享成功' : '分享失败';
        this.view.transition('AddFail').play();
        if (shared) pay();
      }),
    );
  }

  /** Puts the game on the phone's desktop ("chuangjian zhuomian"), which is paid once. */
  async Btn_Chuanjianzhuomian_Click(): Promise<void> {
    if (this.isOnDesktop || !(await SdkManager.installShortcut(true)) || this.isOnDesktop) return;
    this.isOnDesktop = true;
    Global.Gold += DESKTOP_GOLD;
    Global.saveScore();
    showGold(this.part('coin'));
    this.SetPlatFromPanel();
  }

  /** Arranges the result for its host, and for a game that is on the desktop already. */
  SetPlatFromPanel(): void {
    const key = this.part('btn_tianjiazhuomian');
    if (this.isOnDesktop && key.visible) this.part(this.parts.leave).y -= MOVED_UP;
    key.visible = this.isQuickGame && !this.isOnDesktop;
    if (!('platfrom' in this.view.pages)) return;
    const page = this.isOnDesktop ? ON_DESKTOP : this.host.platformid;
    this.view.controller('platfrom').page = page;
    if (page >= ON_DESKTOP - 1) this.part('n18').x = MEDAL_ASIDE;
  }

  private get isQuickGame(): boolean {
    return this.host.platform === 'oppo' || this.host.platform === 'vivo';
  }

  private key(name: PartPath, visible: boolean, tapped: () => void): void {
    const key = this.part(name);
    key.visible = visible;
    if (!visible) return;
    key.onTap(this, () => {
      clickSound();
      tapped();
    });
  }

  private part(name: PartPath): Panel {
    return this.view.find(name) as Panel;
  }
}

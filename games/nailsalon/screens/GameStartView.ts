import { screenWith } from '../../../common/screens/ScreenScript.ts';
import { Button } from '../../../engine/flat/Button.ts';
import { Label } from '../../../engine/flat/Label.ts';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import { Panel } from '../../../engine/flat/Panel.ts';
import { Picture } from '../../../engine/flat/Picture.ts';
import { registerScript } from '../../../engine/script/registry.ts';
import { stage } from '../../../engine/stage/stage.ts';
import { screenTimers } from '../../../engine/time/Timers.ts';
import { EventManager } from '../events/EventManager.ts';
import { AdControlRecord } from '../save/AdControlRecord.ts';
import { AudioManager } from '../sound/AudioManager.ts';
import { GameGlobals } from '../state/GameGlobals.ts';
import { itemPicture, type SceneFrom, ScenePaths } from '../tables/paths.ts';
import { LAST_UNLOCK } from '../tables/unlocks.ts';
import { theSalon } from './Salon.ts';
import { SceneHelper } from './SceneHelper.ts';
import { TRYUSE_CLOSE } from './TryUseDialog.ts';
import { UISign } from './UISign.ts';

const parts = {
  btnPlayer: Button,
  btnSetting: Button,
  btnShop: Button,
  btnSign: Button,
  m0: Button,
  m1: Button,
  m2: Button,
  taskimg: Button,
  taskbg: Panel,
  txtCoins: Label,
  textLevel: Label,
  unlockBg: Node2D,
  lockText: Label,
};

/** The menu may be open at midnight: so often it looks whether there is a new gift. */
const LOOK_MS = 1000;

/** The menu between two customers. */
export class GameStartView extends screenWith(parts) {
  /** From where it was opened. */
  declare fromscene: keyof typeof SceneFrom | undefined;
  /** A hurried player has pressed start before her table was laid. */
  private wantsStart = false;

  override onAwake(): void {
    super.onAwake();
    globalThis.tavoSdk?.showBanner();
    AudioManager.inst.playMusic('bgm');
  }

  override onEnable(): void {
    this.btnPlayer.on('pointerdown', this.onClickPlayer, this);
    this.onTap(this.btnSetting, this.onClickSetting);
    this.onTap(this.btnSign, this.onClickSign);
    this.onTap(this.btnShop, () => this.onClickShop(1));
    for (const [at, key] of [this.m0, this.m1, this.m2].entries())
      this.onTap(key, () => this.onClickShop(at + 1));
    this.txtCoins.text = GameGlobals.nTotalCoins;
    EventManager.Ins.on('changeGold', this, this.showDue);
    EventManager.Ins.emit('changeGold');
    screenTimers.loop(LOOK_MS, this, this.showDue);
    this.taskimg.part('picture', Picture).skin = itemPicture(1, GameGlobals.nCurScene);
    this.taskbg.transition('ani1').play({ times: 0 });
    this.showNext();
  }

  override onDisable(): void {
    EventManager.Ins.off('changeGold', this, this.showDue);
  }

  override onUpdate(): void {
    if (this.wantsStart && GameGlobals.bLoadEnd) this.startLevel();
  }

  /** Today's gift waits, until it has been taken. */
  private showDue(): void {
    this.btnSign.part('due', Node2D).visible = UISign.isGiftOpen;
  }

  /** What the next unlock brings. */
  private showNext(): void {
    const { nShowScene, _curData: level } = GameGlobals;
    this.unlockBg.visible = nShowScene <= LAST_UNLOCK && level !== undefined;
    level?.UnlockState.forEach((step, at) => {
      this.part(`lockImg${at + 1}`, Picture).skin = itemPicture(step, level.UnlockIndex[at]!);
    });
  }

  private onClickPlayer(): void {
    AudioManager.inst.playSound('button');
    if (GameGlobals.bBtnClicked) return;
    if (GameGlobals.bLoadEnd) this.startLevel();
    else this.wantsStart = true;
  }

  private startLevel(): void {
    AdControlRecord.inst.setIsPlaygame(true);
    this.owner.destroy();
    GameGlobals.nTryuseScene = GameGlobals.getUseLevel();
    globalThis.tavoSdk?.onGameStart('level', GameGlobals.nCurScene);
    if (GameGlobals.notfirstGameTry) void offerTrial();
    else {
      GameGlobals.notfirstGameTry = true;
      GameGlobals.setJson('lusen-notfirstGameTry', true);
      theSalon().initMainLayer();
    }
  }

  private onClickSetting(): void {
    void this.openOnce(ScenePaths.SettingView);
  }

  private onClickShop(kind: number): void {
    if (!GameGlobals.bBtnClicked) GameGlobals.nShopTab = kind;
    void this.openOnce(ScenePaths.ShopView, true);
  }

  private onClickSign(): void {
    void this.openOnce(ScenePaths.UISign);
  }

  /** Opens a box that says itself when it has closed; until then there is no other, and no level begins. */
  private async openOnce(url: string, isInstead = false): Promise<void> {
    if (GameGlobals.bBtnClicked) return;
    // What was wished last, counts.
    this.wantsStart = false;
    GameGlobals.bBtnClicked = true;
    if (!(await SceneHelper.Ins.sceneOpen(url, isInstead))) GameGlobals.bBtnClicked = false;
  }
}

/** Offers one of the finest levels for a video, and begins a level however that ends. */
async function offerTrial(): Promise<void> {
  stage.once(TRYUSE_CLOSE, beginLevel);
  const { nTryUseCount } = GameGlobals;
  const offer = await SceneHelper.Ins.sceneOpen(ScenePaths.TryUseView);
  if (!offer) {
    stage.emit(TRYUSE_CLOSE);
    return;
  }
  GameGlobals.nTryUseCount = nTryUseCount + 1;
  // As a text within the text: so it has always been kept.
  GameGlobals.setJson('TryCount', String(GameGlobals.nTryUseCount));
}

function beginLevel(): void {
  const salon = theSalon();
  if (!GameGlobals.bTry) {
    salon.initMainLayer();
    return;
  }
  // Another table is laid, which opens the panel when it stands.
  salon.reStartGame();
  salon.loadGameState();
}

registerScript('script/core/GameStartView', GameStartView);

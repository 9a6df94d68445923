import type { Container } from 'pixi.js';
import { countTo } from '../../../common/screens/celebrate.ts';
import { bounce, comeIn, goOut } from '../../../common/screens/motion.ts';
import { ScreenScript, screenWith } from '../../../common/screens/ScreenScript.ts';
import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { addScript } from '../../../engine/script/life.ts';
import { registerScript } from '../../../engine/script/registry.ts';
import { stage } from '../../../engine/stage/stage.ts';
import { screenTimers } from '../../../engine/time/Timers.ts';
import { screenTweens } from '../../../engine/time/Tweens.ts';
import { fast_videoAd_icon, SdkNativeUtils } from '../../../sdk/index.ts';
import type { FurtherHud, HealthReport } from '../battle/further/FurtherScreens.ts';
import { LevelActionState } from '../battle/level/LevelActionState.ts';
import { showStars } from '../hotel/screens/stars.ts';
import { payGold } from '../save/gold.ts';
import { FREE_GOLD } from '../save/pay.ts';
import { UserStore } from '../save/UserStore.ts';
import { SceneHub } from '../scene/SceneHub.ts';
import { SoundPlayer } from '../sound/SoundPlayer.ts';
import { bringGold, payLate } from './coins.ts';
import { Aiming } from './hud/Aiming.ts';
import { EdgeArrows } from './hud/EdgeArrows.ts';
import { HealthAlarm } from './hud/HealthAlarm.ts';
import { rejoice } from './hud/rejoice.ts';
import { ScopeKick } from './hud/ScopeKick.ts';
import { Sway } from './hud/Sway.ts';
import { EnemyArrow } from './hud/scopeParts.ts';
import { GameRunUI } from './hud/view.ts';
import type { PanelName } from './names.ts';
import { endOthers } from './openPanel.ts';
import { placeLogo } from './placeLogo.ts';
import { fetchCommander } from './preview/cheer.ts';
import { tankInBattle } from './preview/tankInBattle.ts';
import { UiHub } from './UiHub.ts';

/** Milliseconds in which the scope comes up and goes down, and in which the cover of the level goes. */
const SCOPE_UP = 200;
const SCOPE_DOWN = 150;
const COVER_FADE = 200;
/** How long a beaten player sees his tank before he is asked whether he goes on. */
const DEFEAT = 1300;

/** A bar that is empty still shows that it is one. */
const LEAST_HEALTH = 0.01;

/** From where counters come, and where the start's parts leave to, in pixels. */
const ABOVE = { shiftY: -160 };
const BELOW = { shiftY: 300 };

/** The display over a battle. Opening it loads the player's level; touches become what the battle does. */
export class PanelGameRun extends screenWith(GameRunUI) implements FurtherHud {
  /** True until the level is there: nothing can be pressed before. */
  loadGame = true;
  /** The first touch opens the offer of a tank on trial. */
  isShowPush = true;
  /** Set while the scope fades in, or out. */
  miaoZhunTween: object | null = null;
  songKaiTween: unknown = null;
  /** From the hit that ends the battle on; over when the player has seen it. */
  ending: Promise<void> | null = null;

  private readonly aiming = new Aiming(this);
  declare private sway: Sway;
  declare private alarm: HealthAlarm;
  declare private kick: ScopeKick;
  declare private edgeArrows: EdgeArrows;
  private hasBegun = false;
  private wantsFire = false;
  /** A screen that was asked for is on its way. */
  private isAsking = false;

  override onEnable(): void {
    // With the old display goes whatever was open over it.
    if (UiHub.gameUI) endOthers(this.owner);
    UiHub.gameUI = this;
    this.sway = new Sway(this.fireBut);
    this.alarm = new HealthAlarm(this);
    this.kick = new ScopeKick(this);
    this.edgeArrows = new EdgeArrows(this.xuTiaoRoot);
    void this.loadLevel();
    this.bindButtons();
    this.refreshUI();
    SoundPlayer.playMusic('BGM');
    placeLogo(this.logo);
    placeLogo(this.cover_logo);
    this.logo.visible = !SdkNativeUtils.isNative;
    addScript(this.video_gold, fast_videoAd_icon);
    globalThis.tavoSdk?.showH5ReturnBtn(this.hall);
    globalThis.tavoSdk?.showBanner();
  }

  private bindButtons(): void {
    const { aiming } = this;
    this.touchRoot.on('pointerdown', aiming.touch, aiming);
    this.miaobg.on('pointerdown', aiming.touchScope, aiming);
    this.firebangDing();
    this.fanHuiBut.on('pointerdown', this.fanHui, this);
    this.onTap(this.goldButton, this.watchForGold);
    this.onTap(this.shopButton, this.openShop);
    this.onTap(this.setBtn, () => this.ready(() => void this.ask('set')));
  }

  /**
   * Lets the fire button raise the scope (pinyin bang ding: bind), at the start and after a defeat; once however often
   * it is asked for.
   */
  firebangDing(): void {
    this.ending = null;
    const { fireBut, aiming } = this;
    fireBut.off('pointerdown', aiming.pressFire, aiming);
    fireBut.on('pointerdown', aiming.pressFire, aiming);
  }

  // The way into the battle

  /** Brings the player's level. The first one takes the loading screen's place. */
  private async loadLevel(): Promise<void> {
    const progress = (share: number) => UiHub.firstUI?.onProgress(0.5 + share / 2);
    if (!(await SceneHub.onSceneLoaded(progress))) return;
    this.sceneLoadOver();
    UiHub.firstUI?.closeFun();
    SceneHub.fetchNextLevel();
  }

  /** The level stands, and its battle can begin. */
  sceneLoadOver(): void {
    this.loadGame = false;
    goOut(this.loadPanel, { alpha: 0 }, COVER_FADE);
    // A day counts when its gift is the player's: whoever leaves before gets it after another win.
    const isNewDay = SceneHub.getDayZeroTime() > UserStore.getUserData('rewardDate');
    if (UserStore.isShowSignIn && isNewDay) void this.ask('Sign');
  }

  /** The player has touched the battle: the first time there is an offer, then it begins. */
  gameStartAction(): void {
    if (this.isAsking) return;
    if (this.isShowPush) {
      this.isShowPush = false;
      this.showPushUI();
    } else SceneHub.levelManager?.gameStart();
    this.showReadTipUI(false);
    this.kaishiyouxiqian(false);
  }

  /** Offers a tank on trial, unless the player holds an item for each. */
  showPushUI(): void {
    const offers = UserStore.getUserData('shopDatas').flatMap((_, at) =>
      UserStore.isHoldShopItem(at) ? [] : [at],
    );
    const offer = offers[Math.floor(Math.random() * offers.length)];
    if (offer === undefined) SceneHub.levelManager?.gameStart();
    else {
      UserStore.pushItemID = offer;
      void this.ask('Push').then((came) => came || SceneHub.levelManager?.gameStart());
    }
  }

  /** Opens a screen over this one. Until it is there, nothing else can be asked for. */
  private async ask(name: PanelName): Promise<boolean> {
    this.isAsking = true;
    const came = await UiHub.ShowUIPanel(name, false);
    this.isAsking = false;
    if (came) this.hideLogoBehind(stage.getChildByLabel(name));
    return came;
  }

  /** The blocks of the game's title would peep out behind those of a box. */
  private hideLogoBehind(box: Container | null): void {
    const { logo } = this;
    if (!box || !logo.visible) return;
    goOut(logo, { alpha: 0 });
    // The offer of a tank leads into the battle, where nobody waits for a title.
    box.once('removed', () => this.live && !this.hasBegun && comeIn(logo, { alpha: 0 }));
  }

  private ready(act: () => void): void {
    if (!this.loadGame && !this.isAsking) act();
  }

  /** Its button can be hit for a moment while it leaves, when the battle has begun. */
  private openShop(): void {
    this.ready(() => {
      const level = SceneHub.levelManager;
      if (level?.actionState !== LevelActionState.WaitingForStart) return;
      level.setActiionState(LevelActionState.ShopPaused);
      void this.ask('Shop').then((came) => came || level.setActiionState(LevelActionState.WaitingForStart));
    });
  }

  private watchForGold(): void {
    const pay = () => {
      payGold(FREE_GOLD);
      this.bringGold(this.goldButton);
    };
    // No coins fly into a battle that has begun meanwhile, nor behind the shop, which counts them itself.
    const isHere = () => this.goldButton.visible && !UiHub.shopUI;
    this.ready(() => this.watchVideo(() => isHere() && pay(), { late: () => payLate(FREE_GOLD) }));
  }

  // The scope

  /** The scope comes up. */
  miaoZhunAnXia(): void {
    void fetchCommander(tankInBattle());
    this.fireButUiShow(false);
    this.zhunXingUiShow(false);
    screenTweens.stop(this.miaoRoot);
    this.songKaiTween = null;
    this.miaoZhunTween = this.miaoRoot;
    Object.assign(this.miaoRoot, { alpha: 0, visible: true });
    screenTweens.to<Node2D>(this.miaoRoot, { alpha: 1 }, SCOPE_UP, {
      done: () => {
        this.miaoZhunTween = null;
      },
    });
  }

  /** The scope goes down; asked again on the way, it just goes on. */
  miaoZhunLiKai(): void {
    if (this.songKaiTween) return;
    screenTweens.stop(this.miaoRoot);
    this.miaoZhunTween = null;
    this.songKaiTween = this.miaoRoot;
    SoundPlayer.playSound('quxiaoMiaoZhun');
    screenTweens.to<Node2D>(this.miaoRoot, { alpha: 0 }, SCOPE_DOWN, {
      done: () => {
        this.miaoRoot.visible = false;
        this.foreverUiShow(true);
      },
    });
  }

  /** The player leaves the scope without a shot, as soon as he presses: he may be under fire. */
  fanHui(): void {
    ScreenScript.click();
    SceneHub.levelManager?.takeCover();
  }

  /** An arrow at the rim of the lens, for an enemy outside it. */
  createArrow(): EnemyArrow {
    return this.miaoRoot.addChild(new EnemyArrow(this.miaoZhunJing));
  }

  /** Shows the shells that are left (pinyin zi dan: bullet). */
  addZidan(count: number): void {
    this.kick.showShells(count);
  }

  /** Pledged. */
  hitUiShow(): void {
    this.kick.hideMarks();
  }

  /** The player is hit: a mark says from where, and his heart jumps. */
  hitUi(index: number): void {
    this.alarm.jump();
    this.kick.feelHit(index);
  }

  // What is seen

  refreshUI(): void {
    this.lvLabel.text = UserStore.getUserData('activeLevel');
    this.goldLabel.text = UserStore.getUserData('gold');
    this.refreshStarUI();
  }

  /** The stars of the player's hotel, towards its next level. */
  refreshStarUI(): void {
    showStars(this);
  }

  refreshGoldUI(): void {
    countTo(this.goldLabel, UserStore.getUserData('gold'));
  }

  /** Gold that was just paid comes flying from where it was earned. */
  bringGold(from: Node2D): void {
    bringGold(from, this);
  }

  /** Enemies left, and how many there were. */
  npcNumUi(left: number, total: number): void {
    const text = `${left}/${total}`;
    if (left < total && text !== this.npcNum.text)
      for (const part of [this.npcNum, this.foe]) bounce(part, 1.35, 260);
    this.npcNum.text = text;
    if (left === 0 && total > 0) this.celebrate();
  }

  /** There is nothing to fire at until the chests come. */
  private celebrate(): void {
    this.ending = rejoice(this, SceneHub.levelManager);
    this.foreverUiShow(false);
    this.reloadRootShow(false);
    this.alarm.calm();
  }

  seeDefeat(): void {
    this.ending = new Promise((over) => screenTimers.once(DEFEAT, this, over));
    this.foreverUiShow(false);
    this.reloadRootShow(false);
  }

  /** Before the battle, and while the tank reloads, there is nothing to fire. */
  fireButUiShow(on: boolean): void {
    this.wantsFire = on;
    this.fireBut.visible = on && this.hasBegun && !this.ending && !this.reloadRoot.visible;
  }

  zhunXingUiShow(on: boolean): void {
    this.zhunXing.visible = on && !this.ending;
  }

  /** Fire button and crosshair. */
  foreverUiShow(on: boolean): void {
    this.fireButUiShow(on);
    this.zhunXingUiShow(on);
  }

  xtShow(on: boolean): void {
    this.xtRoot.visible = on;
  }

  reloadRootShow(on: boolean): void {
    this.reloadRoot.visible = on && !this.ending;
    this.fireButUiShow(this.wantsFire);
  }

  loaded(): void {
    this.aiming.goOn();
  }

  /** How much of the reload is done, from 0 to 1. */
  reloadRootValue(share: number): void {
    this.reload.width = this.reloadRoot.width * share;
  }

  /** The buttons that are there only before the battle. */
  kaishiyouxiqian(on: boolean): void {
    for (const card of [this.shopButton, this.goldButton]) {
      if (on) comeIn(card, BELOW);
      else goOut(card, BELOW);
    }
  }

  showReadyUI(on: boolean): void {
    this.hasBegun = !on;
    if (on) comeIn(this.readyRoot, { alpha: 0 });
    else goOut(this.readyRoot, { alpha: 0 });
  }

  showReadTipUI(on: boolean): void {
    if (on) comeIn(this.readyTips, BELOW);
    else goOut(this.readyTips, BELOW);
  }

  /** Health and enemies left. */
  showLevelUI(on: boolean): void {
    if (on) comeIn(this.gameRoot, ABOVE);
    else this.gameRoot.visible = false;
  }

  showGameGoldUI(on: boolean): void {
    this.goldRoot.visible = on;
  }

  /** The player's health over his head, in levels that end by themselves. */
  refreshPlayerHealthUI({ healthValue, healthMax, screenPos }: HealthReport): void {
    const { playerHealthRoot, playerHealthFg, playerHealthMask, playerHealthLabel } = this;
    playerHealthRoot.visible = true;
    playerHealthRoot.position.set(screenPos.x, screenPos.y);
    playerHealthMask.width = playerHealthFg.width * Math.max(healthValue / healthMax, LEAST_HEALTH);
    // A bullet may cost half a point.
    playerHealthLabel.text = `${Math.ceil(healthValue)}`;
  }

  zhiyinshou1(on: boolean): void {
    this.zhiyin1.visible = on;
  }
  zhiyinshou2(on: boolean): void {
    this.zhiyin2.visible = on;
  }
  showCoverHint(on: boolean): void {
    this.coverHint.visible = on;
    // It stands where this one may still be read.
    if (on) this.zhiyinshou2(false);
  }

  /** Lets the fire button wiggle from now on. */
  animBut(): void {
    this.sway.begin();
  }

  /** One frame of the battle. */
  uiUpdate(): void {
    this.sway.update();
    this.alarm.update();
    this.edgeArrows.show(this.seesField ? SceneHub.levelManager!.npcs : []);
  }

  /** The player sees the battlefield as it is, without the scope. */
  private get seesField(): boolean {
    const level = SceneHub.levelManager;
    const isOn = level?.actionState === LevelActionState.Battle && !level.levelCameraTrackNode;
    return isOn && !this.miaoRoot.visible && !this.ending;
  }
}

registerScript('script/core/PanelGameRun', PanelGameRun);

import { ScreenScript, screenWith } from '../../../common/screens/ScreenScript.ts';
import { Button } from '../../../engine/flat/Button.ts';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import { Panel } from '../../../engine/flat/Panel.ts';
import { Picture } from '../../../engine/flat/Picture.ts';
import { registerScript } from '../../../engine/script/registry.ts';
import { stage } from '../../../engine/stage/stage.ts';
import { showWorld } from '../../../engine/world/World.ts';
import { CHOICES, wareOf } from '../dressing/choices.ts';
import { Dressing } from '../dressing/Dressing.ts';
import { WAY_MS } from '../dressing/rules.ts';
import { EventManager, MORE_GOLD } from '../events/EventManager.ts';
import { bringClient, dress, followJumps } from '../publisher/between.ts';
import { showVivonative } from '../publisher/nativeCard.ts';
import { PersonAniManager } from '../room/PersonAniManager.ts';
import { Room } from '../room/Room.ts';
import { STAND } from '../room/views.ts';
import { GameManager } from '../save/GameManager.ts';
import { BEGIN_ANEW, FREE_GOLD, OTHER_HEAD } from '../save/pay.ts';
import { reportStart } from '../save/reportStart.ts';
import { isSignInDue, keepSignInTime } from '../save/signIn.ts';
import { acquire, owns } from '../save/wares.ts';
import { Helper } from '../screens/Helper.ts';
import { lockScreen, unLockScreen } from '../screens/lock.ts';
import { UIManager } from '../screens/UIManager.ts';
import { SoundManager } from '../sound/SoundManager.ts';
import { followBench } from '../sound/toolSounds.ts';
import { ModelManager } from '../start/ModelManager.ts';
import { gState } from '../tables/gState.ts';
import { bringOffer, bringSlotPictures, bringWhatFollows } from './cards.ts';
import { Drawers } from './Drawers.ts';
import { Finale } from './Finale.ts';
import { Heads } from './Heads.ts';
import { HomeView } from './HomeView.ts';
import { Jewel } from './Jewel.ts';
import { NextButton } from './NextButton.ts';
import { RunView } from './RunView.ts';
import { Stars } from './Stars.ts';
import { Touch } from './Touch.ts';
import { cut } from './veil.ts';

const PARTS = {
  home: Panel,
  run: Node2D,
  boxTouch: Node2D,
  boxBtn1: Node2D,
  boxBtn2: Node2D,
  spStar: Node2D,
  btn_next: Button,
  btnRestart: Button,
};

/** Where her head would be, if she stood in the stand's place. */
const HEAD = 1.42;

/** The dressing: a level's run in the room, and what is seen over it. It stays as long as the page does. */
export class MainScene extends screenWith(PARTS) {
  private readonly game = GameManager.getIns();
  readonly dressing = new Dressing();
  declare private room: Room;
  declare private homeView: HomeView;
  declare private runView: RunView;
  declare private drawers: Drawers;
  declare private next: NextButton;
  declare private jewel: Jewel;
  declare private heads: Heads;
  declare private finale: Finale;
  declare private touch: Touch;

  override onAwake(): void {
    super.onAwake();
    const { dressing } = this;
    this.room = new Room(ModelManager.getIns().getRes('Main'));
    this.homeView = new HomeView(this.home);
    this.runView = new RunView(
      this.run,
      (ware) => dressing.hasMissed(ware),
      () => this.room.clothEnds(),
    );
    this.drawers = new Drawers(this.boxBtn1, this.boxBtn2, (slot) => this.onChooseClick(slot));
    this.next = new NextButton(this.btn_next);
    this.jewel = new Jewel(this.run.part('jewel', Picture));
    this.heads = new Heads(this.room.figure, this.homeView);
    this.finale = new Finale(this.room, new Stars(this.spStar));
    this.touch = new Touch(this.boxTouch, dressing, this.room.bench, {
      painted: () => this.runView.hideTip(),
      drawn: (aside) => (aside === null ? this.room.figure.turnBack() : this.room.figure.turnAfter(aside)),
      swiped: (step) => this.heads.change(step),
      tapped: () => this.room.poser.answer(),
    });
    showWorld(this.room.world);
    followBench(this.room.bench);
    bringOffer();
    SoundManager.getIns().init();
    bringSlotPictures();
    this.hearDressing();
    this.hearScreens();
    this.wireButtons();
    dressing.gameInit();
    void bringClient();
    followJumps();
    globalThis.tavoSdk?.showBanner();
  }

  override onUpdate(): void {
    if (this.touch.isPainting) this.room.bench.updateGame();
  }

  private hearDressing(): void {
    const { dressing, room, runView, next } = this;
    dressing.on('set', this, this.showHome);
    dressing.on('begin', this, this.goToStand);
    dressing.on('state', runView, runView.changeGameState);
    dressing.on('choose', room, room.take);
    dressing.on('choose', this, (ware, id) => {
      if (ware === 'jewelry') this.jewel.show(id, room.stageY(HEAD));
    });
    dressing.on('deal', this, () => {
      this.drawers.open(dressing, unLockScreen);
    });
    dressing.on('ready', next, next.comeIn);
    dressing.on('leave', this, this.leaveStep);
    dressing.on('finish', this, () => this.finale.goBackToModel(dressing.look.jewelryId));
    room.bench.on('covered', dressing, dressing.beReady);
    room.bench.on('covered', runView, runView.hideTip);
    room.bench.on('progress', runView, runView.updateProgress_brush);
    room.bench.on('bare', this, (height, aside = 0) => {
      runView.pointTo(height === null ? null : room.onCloth(height, aside));
    });
  }

  private hearScreens(): void {
    const [bus, { dressing }] = [EventManager.getIns(), this];
    bus.on(EventManager.EVENT_INIT, dressing, dressing.gameInit);
    bus.on(EventManager.EVENT_START, dressing, dressing.gameStart);
    bus.on(EventManager.EVENT_SKIP_LEVEL, dressing, dressing.skipToLevel);
    bus.on(EventManager.EVENT_SKIP_SPECIAL, dressing, dressing.skipToSpecial);
    bus.on('kept', this, () => {
      this.homeView.showOwned();
      this.drawers.updateAd(dressing);
    });
    bus.on(EventManager.EVENT_SHOW_NATIVE, null, showVivonative);
    stage.on(MORE_GOLD, () => Helper.getIns().payGold(FREE_GOLD));
  }

  private wireButtons(): void {
    const open = (scene: string, given?: object, closeOther?: boolean) => () =>
      void this.openAtHome(scene, given, closeOther);
    const shop = (tab: number) => open(UIManager.SHOP, { tab });
    const ways: Record<string, () => void> = {
      btnStart: this.startGame,
      btnSet: open(UIManager.SETTING, {}, true),
      btnSign: open(UIManager.SIGN, {}, true),
      btnGift: open(UIManager.Gift),
      btnShop: shop(0),
      spThink: shop(0),
      btnJewelry: shop(1),
      btnColor: shop(2),
      btnPattern: shop(3),
    };
    for (const [name, go] of Object.entries(ways)) this.onTap(this.homeView.part(name, Node2D), go);
    this.onTap(this.btnRestart, this.restartGame);
    this.onTap(this.btn_next, () => {
      // A hand that rests there must not keep the tool from the finger that comes next.
      this.touch.letGo();
      this.dressing.nextStep();
    });
  }

  private startGame(): void {
    const pay = this.dressing.onlyNow(() => this.payHead());
    if (this.homeView.costsVideo) this.watchVideo(pay, { next: OTHER_HEAD, tip: '观看完整视频才能解锁' });
    else void this.offerLook();
  }

  /** Her head is paid, unless its player is elsewhere by now, or has given her the level's own again. */
  private payHead(): boolean {
    if (!this.homeView.costsVideo || UIManager.isBusy) return false;
    this.homeView.costsVideo = false;
    void this.offerLook();
    return true;
  }

  /** Another look is offered first. Where that can't be had, the run begins at once. */
  private async offerLook(): Promise<void> {
    const { TRYUSE } = UIManager;
    if ((await UIManager.open(TRYUSE)) || UIManager.isComing(TRYUSE) || !this.dressing.isAtHome) return;
    reportStart();
    this.dressing.gameStart();
  }

  private restartGame(): void {
    const restart = this.dressing.onlyNow(() => this.dressing.restartGame2());
    this.watchVideo(restart, { next: BEGIN_ANEW, tip: '观看完整视频才能重新开始' });
  }

  private onChooseClick(slot: number): void {
    ScreenScript.click();
    const { dressing, drawers } = this;
    // A hand that has rested on the garment meanwhile doesn't rub it.
    this.touch.letGo();
    drawers.updateXZ(slot);
    if (!dressing.needsVideo(slot)) {
      dressing.choose(slot);
      return;
    }
    const ware = wareOf(dressing.gameState)!;
    const id = dressing.chooseArr[slot]!;
    const unlock = dressing.onlyNow(() => dressing.unlock(slot));
    const late = () => {
      const isNew = !owns(ware, id);
      acquire(ware, id);
      return isNew;
    };
    this.watchVideo(unlock, { late, tip: `观看完整视频才能获得${CHOICES[ware].word}` });
  }

  /** A level is set up: she comes in, and the home view with her. */
  private showHome(): void {
    const { game } = this;
    this.clearAway();
    // The first one comes when the loading screen goes.
    if (!game.isFirst) cut();
    this.room.reset();
    this.heads.showFor(game.level);
    this.homeView.show();
    void dress('home', this.home);
    const mayCome = !game.isFirst;
    game.isFirst = false;
    PersonAniManager.getIns().playPersonJin(() => {
      if (mayCome && this.dressing.isAtHome && isSignInDue()) void this.bringSignIn();
    });
  }

  /** Whoever begins a run before it is there sees it another time. */
  private async bringSignIn(): Promise<void> {
    if (await this.openAtHome(UIManager.SIGN, {}, true)) keepSignInTime();
  }

  /** What comes late must not cover a run that has begun meanwhile, nor take the place of the offer before it. */
  private openAtHome(scene: string, given?: object, closeOther?: boolean): Promise<boolean> {
    const isWanted = () => this.dressing.isAtHome && !UIManager.isComing(UIManager.TRYUSE);
    return UIManager.open(scene, given, closeOther, isWanted);
  }

  /** Whatever another run has left. */
  private clearAway(): void {
    this.touch.letGo();
    this.next.hide();
    this.jewel.hide();
    this.drawers.close();
    this.finale.cancel();
  }

  /** A run begins, perhaps out of the middle of another one: somebody has bought a garment, or got one on trial. */
  private goToStand(): void {
    this.clearAway();
    // It may have come just before the offer.
    UIManager.close(UIManager.SIGN);
    lockScreen();
    bringWhatFollows();
    void dress('run', true);
    this.homeView.hide();
    this.runView.show();
    this.room.camera.moveTo(STAND, WAY_MS);
  }

  /** The player goes on. Until the next step stands, nothing can be touched; a tool at hand paints at once. */
  private leaveStep(state: gState): void {
    const { room, dressing, drawers } = this;
    if (!dressing.hasTool) {
      lockScreen();
      this.touch.letGo();
    }
    this.next.hide();
    if (state === gState.SPRAY) void room.bench.onSPRAYComplete();
    else if (state === gState.BRUSH) void room.bench.onBRUSHComplete();
    else drawers.close();
    if (state !== gState.JEWELRY_CHOOSE) return;
    room.figure.changeCloth(dressing.look.modelId, room.bench.takeLook());
    room.stand.twirl();
    this.jewel.flyToHer();
  }
}

registerScript('scene/MainScene', MainScene);

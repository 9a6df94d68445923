import type { PointData } from 'pixi.js';
import { gSdk } from '../../../common/adapter/Platform.ts';
import { prefetchScreens } from '../../../common/screens/makeScreen.ts';
import { loader } from '../../../engine/load/loader.ts';
import { getScript } from '../../../engine/script/life.ts';
import { timers } from '../../../engine/time/Timers.ts';
import { Animator } from '../../../engine/world/Animator.ts';
import { compileAhead } from '../../../engine/world/compileAhead.ts';
import { makePrefab } from '../../../engine/world/prefabs.ts';
import { showWorld, type World } from '../../../engine/world/World.ts';
import { MainLayer } from '../screens/MainLayer.ts';
import type { Salon } from '../screens/Salon.ts';
import { SceneHelper } from '../screens/SceneHelper.ts';
import { PRAISE_SOUNDS } from '../sound/SoundNames.ts';
import { GameGlobals } from '../state/GameGlobals.ts';
import { moveOn, resetLevel } from '../state/progress.ts';
import { forgetWin, settleWin } from '../state/win.ts';
import type { Hud } from '../steps/Hud.ts';
import { picturesOf } from '../steps/pictures.ts';
import { Treatment } from '../steps/Treatment.ts';
import { GameTables } from '../tables/GameTables.ts';
import { LEVEL_TABLE, type LevelTable } from '../tables/LevelRecord.ts';
import {
  CUSTOMERS,
  itemPicture,
  Prefab3DPaths,
  Scene3DPaths,
  SceneFrom,
  ScenePaths,
  STEP_FILES,
} from '../tables/paths.ts';
import { Customer } from './Customer.ts';
import { playAnimations, playCrossFadeAni } from './moves.ts';
import { Parts } from './Parts.ts';
import { Turntable } from './Turntable.ts';

/** The customer comes in before the level can be given up. */
const COMES_MS = 1200;
/** What comes when a level is done, and before the next one: it is brought while the player is busy. */
const FOLLOWING = [ScenePaths.ShowOffView, ScenePaths.UnlockView, ScenePaths.TryUseView];
/** Seconds from where the raised hand stops to its turning in the light. */
const SETTLES = 0.6;

/** The salon: customers come in, their hands are treated on the table, and tools stand on the shop's turntable. */
export class NailSalonScene implements Salon {
  private static ins: NailSalonScene | undefined;

  static getInstance(): NailSalonScene {
    NailSalonScene.ins ??= new NailSalonScene();
    return NailSalonScene.ins;
  }
  static get instance(): NailSalonScene {
    return NailSalonScene.getInstance();
  }
  /** Pledged. */
  static create(): void {
    NailSalonScene.getInstance();
  }

  mainLayer: Hud | undefined;
  declare parts: Parts;
  declare private turntable: Turntable;
  private customer: Customer | undefined;
  private treatment: Treatment | undefined;

  get drawColor() {
    return this.treatment?.fingerSteps?.drawColor;
  }
  get drawPaper() {
    return this.treatment?.fingerSteps?.drawPaper;
  }

  /** Reads what was kept; then the game opens, or after a level the next customer comes. */
  initScene(isRestart = false): void {
    GameGlobals.GetCacheData();
    if (isRestart) {
      this.reStartGame();
      this.loadGameState();
    } else void SceneHelper.Ins.sceneOpen(ScenePaths.LoadSceneView);
  }

  onLoadedComplete(scene: World): void {
    this.parts = new Parts(scene);
    this.turntable = new Turntable(this.parts.shopTaiziNode);
    settleWin();
    this.onLoadedJosn();
    showWorld(scene);
    const menu = this.openMenu(SceneFrom.load_scene);
    void this.loadPlayer();
    void this.prepareSteps(menu);
  }

  reStartGame(): void {
    this.onLoadedJosn();
    if (!GameGlobals.bTryUse) void this.openMenu(SceneFrom.result_scene);
  }

  loadGameState(): void {
    this.treatment?.end();
    GameGlobals.bLoadEnd = false;
    this.treatment = new Treatment(this);
    void this.treatment.lay();
  }

  onStateLoaded(): void {
    GameGlobals.bLoadEnd = true;
    this.fetchWanted();
    if (!GameGlobals.bTry) return;
    GameGlobals.bTry = false;
    this.initMainLayer();
  }

  /**
   * In the order in which they are wanted: the offer of a special customer, the steps, what praises the player, and
   * the next customer's wish.
   */
  private fetchWanted(): void {
    const { nCurScene, nTotalScene, bTryUse, notfirstGameTry } = GameGlobals;
    const offer = notfirstGameTry && !bTryUse ? [itemPicture(1, GameGlobals.getUseLevel())] : [];
    const next = itemPicture(1, Math.min(nCurScene + 1, nTotalScene));
    void loader.prefetch([
      ...offer,
      ...picturesOf(GameGlobals._curData!),
      ...loader.listed(PRAISE_SOUNDS),
      next,
    ]);
  }

  initMainLayer(): void {
    void prefetchScreens(FOLLOWING);
    this.mainLayer?.destroy();
    this.mainLayer = undefined;
    void SceneHelper.Ins.sceneOpen(ScenePaths.MainLayer).then((panel) => {
      this.mainLayer = panel && getScript(panel, MainLayer);
      if (this.mainLayer) this.gameBegin();
    });
  }

  onTouchDown(finger: PointData): void {
    this.treatment?.press(finger);
  }
  onTouchMove(finger: PointData): boolean {
    return this.treatment?.move(finger) ?? false;
  }
  onMouseUp(): void {
    this.treatment?.release();
  }

  changeSwearTexture(): void {
    this.treatment?.choose();
  }
  changeDrawT(): void {
    this.treatment?.choose();
  }
  changePaperT(): void {
    this.treatment?.choose();
  }
  changeBeauty(): void {
    this.treatment?.choose();
  }

  /** Nothing: each view sets its own camera. Pledged. */
  reSetCamera(): void {}

  changeCam(isShop: boolean): void {
    this.parts.look(isShop ? 'shop' : 'salon');
    this.customer?.playWommenAni(!isShop);
  }
  changeShopTool(kind: number, tool: number): void {
    void this.turntable.changeShopTool(kind, tool);
  }
  shopRotY(): void {
    this.turntable.shopRotY();
  }

  /** Shows the finished hand, and what it earns. */
  showEndOff(): void {
    const { hand } = this.parts;
    this.treatment?.showNails();
    playAnimations(hand, 'Finish');
    getScript(hand, Animator)?.onEnd('Finish', () => playCrossFadeAni(hand, 'Admired', SETTLES));
    this.parts.look('finale');
    this.mainLayer?.updateLvPoint(false);
    this.mainLayer?.showRetButton(false);
    void SceneHelper.Ins.sceneOpen(ScenePaths.ShowOffView);
  }

  /** Shows the older result instead, on hosts whose own page has come between. */
  onCloseFullAd(isWon: boolean): void {
    void SceneHelper.Ins.sceneOpen(ScenePaths.ResultView, false, { gameresult: isWon });
  }

  GameFinish(): void {
    this.mainLayer?.destroy();
    this.mainLayer = undefined;
    if (!GameGlobals.bAdtoEnd) this.removeNode();
  }

  removeNode(): void {
    this.treatment?.end();
    this.treatment = undefined;
    this.customer?.playWommenAni(false);
    this.parts.look('salon');
  }

  nextGame(isWon: boolean): void {
    const { bTryUse, nTryuseScene, nShowScene } = GameGlobals;
    gSdk.sdk.endLevel(bTryUse ? nTryuseScene + 1000 : nShowScene, isWon ? 'complete' : 'fail');
    if (isWon && !bTryUse) moveOn();
    forgetWin();
    resetLevel();
    timers.clearAll(this);
    this.initScene(true);
    // Her nails are as her level wants them.
    this.customer?.playWommenAni(true);
  }

  private gameBegin(): void {
    const { parts } = this;
    const { bTryUse, nTryuseScene, nShowScene } = GameGlobals;
    GameGlobals.bStart = true;
    parts.look('table');
    playAnimations(parts.camareNode, 'idle');
    playAnimations(parts.hand, 'idle');
    this.changePlaneColor();
    this.treatment?.begin();
    gSdk.sdk.startLevel(bTryUse ? nTryuseScene + 1000 : nShowScene);
    timers.once(COMES_MS, this, () => {
      GameGlobals.bPlayerMove = false;
    });
  }

  /** Each customer has a mat of her own. */
  private changePlaneColor(): void {
    const colours = GameTables.PlaneColor;
    this.parts.plane.material.color.copy(colours[Math.floor(Math.random() * colours.length)]!);
  }

  /** Takes the record of the level that is due out of the table, which is JSON. */
  private onLoadedJosn(): void {
    const { bTryUse, nTryuseScene, nTotalScene } = GameGlobals;
    // Another version may have kept a level that this one doesn't know.
    GameGlobals.nCurScene = Math.min(GameGlobals.nCurScene, nTotalScene);
    const level = bTryUse ? nTryuseScene : GameGlobals.nCurScene;
    const record = loader.get<LevelTable>(LEVEL_TABLE)![`L${level}`]!;
    GameGlobals._curData = record;
    GameGlobals.nStateLen = record.GameState.length;
    GameGlobals.nDrawLen = record.DrawAt?.length ?? 0;
    GameGlobals.sNailShape = record.Shape - 1;
  }

  private openMenu(fromscene: keyof typeof SceneFrom): Promise<unknown> {
    return SceneHelper.Ins.sceneOpen(ScenePaths.GameStartView, true, { fromscene });
  }

  /** Brings what the steps need while the first customer comes in. The card learns their looks when the menu stands. */
  private async prepareSteps(menu: Promise<unknown>): Promise<void> {
    const { world, gameNode, mainNode } = this.parts;
    await Promise.all([loader.prefetch(STEP_FILES), menu]);
    for (const file of [Scene3DPaths.game, ...STEP_FILES, Prefab3DPaths.zhuangshi])
      await compileAhead(file, world, gameNode, mainNode);
  }

  private async loadPlayer(): Promise<void> {
    await loader.need(CUSTOMERS);
    this.customer = new Customer(makePrefab(CUSTOMERS), this.parts);
    this.customer.playWommenAni(true);
    this.loadGameState();
  }
}

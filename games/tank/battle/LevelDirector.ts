import { type Object3D, Vector3 } from 'three';
import { childNamed } from '../../../engine/script/find.ts';
import { addScript } from '../../../engine/script/life.ts';
import { stage } from '../../../engine/stage/stage.ts';
import { TICK } from '../../../engine/time/Clock.ts';
import type { Hit } from '../../../engine/world/rays.ts';
import { Script3D } from '../../../engine/world/Script3D.ts';
import { toStagePoint } from '../../../engine/world/view.ts';
import { UserStore } from '../save/UserStore.ts';
import { partNamed } from './find.ts';
import '../world/index.ts';
import { Scope } from './aim/Scope.ts';
import { seenAt } from './aim/sight.ts';
import { setOffBarrel } from './buildings/barrels.ts';
import type { Building } from './buildings/storeys.ts';
import { attackEnemy } from './damage/attackEnemy.ts';
import { ziDanClear, ziDanManagerUpdate } from './damage/clearShells.ts';
import { lose } from './damage/lose.ts';
import { win } from './damage/win.ts';
import { LastShot } from './lastShot/LastShot.ts';
import { CoverHint } from './level/CoverHint.ts';
import { frameFactor } from './level/frameFactor.ts';
import { LevelActionState as State } from './level/LevelActionState.ts';
import { PulsingHand, TUTORIAL_LEVELS } from './level/tutorial.ts';
import { Attention } from './light/Attention.ts';
import type { BattleHud } from './outside/BattleHud.ts';
import type { BattleScene } from './outside/BattleScene.ts';
import type { BattleScreens } from './outside/BattleScreens.ts';
import { PlayerTank } from './player/PlayerTank.ts';
import { type Arrow, jianTouLookUpdate } from './roster/arrows.ts';
import { enemyOn } from './roster/behaviour.ts';
import type { FamilyList } from './roster/families.ts';
import { Reserve } from './roster/Reserve.ts';
import { chackNodes, levelGameInit } from './roster/scan.ts';

/**
 * Directs one battle, from the set-up of its level to the win. It sits on the level's root, and everything
 * in the level reaches it. Each level begins with a new one.
 */
export class LevelDirector extends Script3D implements Record<FamilyList, Object3D[]> {
  /** The level's camera, muzzles and library. */
  declare scene: BattleScene;
  /** All that is seen over the battle. */
  declare screens: BattleScreens;

  actionState: number = State.SceneInitEnter;
  activeLevel = 1;
  /** The player has fired. Most enemies wait for it. */
  kaishiyouxi = false;
  isWin = false;
  /** Whose end the player is to see in whole: deaths from just before don't win the battle in the middle of it. */
  finale: Object3D | null = null;

  /** The enemies that are left, and how many there were. */
  npcs: Object3D[] = [];
  npcNum = 0;
  /** For each of them the arrow at the rim of the scope. */
  jianTouData: Arrow[] = [];
  /** All shots in flight, in the order in which they were fired. */
  ziDanData: Object3D[] = [];
  /** Barrels that can still blow up. */
  zhayaoNodesData: Object3D[] = [];
  /** The watch tower, until it falls. */
  shaota: (Object3D | null)[] = [];
  /** What stands of each building. */
  suiPian: Building[] = [];
  tankNodesData: Object3D[] = [];
  npcNodesData: Object3D[] = [];
  rpgNpcNodesData: Object3D[] = [];
  wuRenJiNodesData: Object3D[] = [];
  boosNodesData: Object3D[] = [];
  AirNodesData: Object3D[] = [];
  CarNpcNodesData: Object3D[] = [];
  AirNpcNodesData: Object3D[] = [];
  CombatNodesData: Object3D[] = [];

  /** The player's tank, and the point of it that enemies aim at. */
  declare playerControl: Object3D;
  declare playerHitPos: Object3D;
  player: PlayerTank | null = null;

  readonly scope = new Scope(this);
  readonly lastShot = new LastShot(this);
  private readonly reserve = new Reserve(this);
  private readonly attention = new Attention(this);
  readonly coverHint = new CoverHint(this);
  private readonly hand = new PulsingHand(() => this.hud);

  /** The display over the battle, while there is one. */
  get hud(): BattleHud | null {
    return this.screens.gameUI;
  }
  /** Where the crosshair is on the stage. */
  get crosshair(): { x: number; y: number } {
    return this.hud?.zhunXing ?? { x: stage.width / 2, y: stage.height / 2 };
  }
  get aimState(): 0 | 1 {
    return this.scope.aimState;
  }
  set aimState(state: 0 | 1) {
    this.scope.aimState = state;
  }
  get levelCameraTrackNode(): Object3D | null {
    return this.lastShot.levelCameraTrackNode;
  }

  override onUpdate(): void {
    this.gameUpdate();
    this.attention.update();
    this.screens.pushUI?.uiUpdate();
    this.hud?.uiUpdate();
    this.screens.shopUI?.uiUpdate();
  }

  override onDestroy(): void {
    this.hand.clearZhiYin3();
  }

  setActiionState(state: number): void {
    // The shop may be opened before the level is set up; it must not keep it from being so.
    if (this.actionState >= State.WaitingForStart) this.actionState = state;
  }

  /** Lets the player begin. */
  gameStart(): void {
    if (this.actionState !== State.WaitingForStart) return;
    this.actionState = State.StartEnter;
    const { hud } = this;
    hud?.showReadyUI(false);
    hud?.foreverUiShow(true);
    hud?.showLevelUI(true);
    hud?.xtShow(true);
    hud?.animBut();
    globalThis.tavoSdk?.onGameStart('level', this.activeLevel);
    if (this.activeLevel <= TUTORIAL_LEVELS) {
      hud?.zhiyinshou1(true);
      this.hand.show();
    }
    hud?.kaishiyouxiqian(false);
  }

  touchMouseDown(_event?: unknown): void {
    if (this.actionState === State.Battle) {
      this.DoubleAim();
      this.cameraRotateData();
    }
    this.hud?.gameStartAction();
  }

  touchMouseMove(_event?: unknown): void {
    if (this.actionState === State.StartUpdate || this.actionState === State.Battle)
      this.scope.cameraRotateFunction();
  }

  touchMouseUp(_event?: unknown): void {
    if ([State.WaitingForStart, State.StartUpdate, State.Battle].includes(this.actionState)) this.tankFire();
    this.scope.first = false;
  }

  clearZhiYin3(): void {
    this.hand.clearZhiYin3();
  }

  /** Shells left. */
  tankZiDanNum(): number {
    return this.player?.ziDanNum ?? 0;
  }
  /** Puts on the skin that was offered for this level. */
  tuiSongSkin(): void {
    this.player?.tuisong();
  }
  /** Puts on the skin that the shop has equipped. */
  resetSkin(): void {
    this.player?.resetSkin();
  }
  /** The player goes on after a defeat. */
  resetPlayerData(): void {
    this.player?.resetPlayerData();
    this.scope.reset();
    for (const unit of this.npcs) enemyOn(unit)?.hum?.goOn();
    // The last enemy may have ended while the player was down.
    this.win();
  }

  tankAim(): void {
    this.scope.tankAim();
  }
  tankFire(): void {
    this.scope.tankFire();
  }
  aimTEnd(): void {
    this.scope.aimTEnd();
  }
  miaoZhunLiKai(): void {
    this.scope.miaoZhunLiKai();
  }
  /** The player leaves the scope without a shot: nothing hits him then. */
  takeCover(): void {
    this.miaoZhunLiKai();
    this.coverHint.heed();
  }
  DoubleAim(): void {
    this.scope.DoubleAim();
  }
  cameraRotateData(): void {
    this.scope.cameraRotateData();
  }

  /** Sets a barrel off, if the node is one that still stands. */
  setOffBarrel(node: Object3D | null): boolean {
    return setOffBarrel(this, node);
  }
  /** Hurts a unit of either side. `attacker` shows the player where a hit has come from. */
  attackEnemy(target: Object3D | null, power: number, attacker: Object3D | null, from: Vector3): void {
    attackEnemy(this, target, power, attacker, from);
  }
  win(): void {
    win(this);
  }

  rayNodes(hits: readonly Hit[]): { answer: boolean; point: Vector3 } {
    return this.lastShot.rayNodes(hits);
  }
  cameraTrack(shell: Object3D): void {
    this.lastShot.cameraTrack(shell);
  }
  cameraRoatate(): void {
    this.lastShot.cameraRoatate();
  }

  /** Where a point of the world is seen on the stage; its z is 0. */
  scenePosToScreenPos(point: Vector3): Vector3 {
    const { x, y } = toStagePoint(this.scene.mainCamera, point);
    return new Vector3(x, y, 0);
  }
  /** All colliders under a point of the stage, near to far; none without a camera. Pledged. */
  cameraRayScene(x: number, y: number): Hit[] {
    const { mainCamera } = this.scene;
    return mainCamera ? seenAt(mainCamera, x, y) : [];
  }

  /** Lets all enemies pause, or go on. */
  stop(): void {
    for (const node of this.npcs) enemyOn(node)?.stop();
  }
  jixu(): void {
    for (const node of this.npcs) enemyOn(node)?.jixu?.();
  }
  chackNodes(prefix: string, first = 0): Object3D[] {
    return chackNodes(this.owner, prefix, first);
  }

  /** Ends all shots in flight. */
  ziDanClear(): void {
    ziDanClear(this.ziDanData);
  }

  private gameUpdate(): void {
    UserStore.frameOffsetValue = frameFactor(TICK, UserStore.gameTimeScale);
    switch (this.actionState) {
      case State.SceneInitEnter:
        this.initSceneEnter();
        this.actionState = State.SceneInitUpdate;
        break;
      case State.SceneInitUpdate:
        this.actionState = State.WaitingForStart;
        break;
      case State.StartEnter:
        this.actionState = State.StartUpdate;
        break;
      case State.StartUpdate:
        this.actionState = State.BattleEnter;
        break;
      case State.BattleEnter:
        this.actionState = State.Battle;
        break;
      case State.Battle:
        ziDanManagerUpdate(this);
        this.reserve.update();
        jianTouLookUpdate(this);
        this.lastShot.cameraTrackUpdate();
        this.coverHint.update();
        break;
      case State.PlayerDead:
        ziDanManagerUpdate(this);
        lose(this);
        break;
    }
  }

  /** Sets the level up: time and place, the enemies, the camera, the player. */
  protected initSceneEnter(): void {
    this.activeLevel = UserStore.getUserData('activeLevel');
    UserStore.levelDataId = (this.activeLevel % UserStore.levelMax) + 1;
    UserStore.isCrab = true;
    UserStore.levelUsedShopId = UserStore.getUserData('usedShopItem');
    UserStore.setTimeScale(1);
    UserStore.isCameraTrack = false;
    UserStore.boosUI = null;
    levelGameInit(this);
    this.reserve.begin();
    this.scope.begin();
    this.playerControl = childNamed(this.owner, 'Player')!;
    this.playerHitPos = partNamed(this.playerControl, 'playerHitPos')!;
    this.player = addScript(this.playerControl, PlayerTank, { level: this });
    this.player.initData({ roleType: 0 });
    this.attention.begin();
  }
}

import type { Object3D, Vector3 } from 'three';
import { stageRenderer } from '../../../../engine/stage/drawing.ts';
import { UserStore } from '../../save/UserStore.ts';
import { partNamed } from '../find.ts';
import { LevelDirector } from '../LevelDirector.ts';
import { placeOf, putAt } from '../space.ts';
import { AutoMove, CameraGlide, type Pivots } from './CameraGlide.ts';
import { addEffect } from './effects.ts';
import type { FurtherHud, FurtherScreens } from './FurtherScreens.ts';
import { LevelFinish } from './LevelFinish.ts';

/**
 * Directs levels that do more than be shot empty: they come to an end by themselves, and camera and things are led
 * about. No battle needs it, so none fetches it: a game with such levels begins them with this director. Pledged.
 */
export class FurtherDirector extends LevelDirector {
  declare screens: FurtherScreens;
  /** Cameras that can glide have pivots. */
  pivots: Pivots | null = null;
  /** What a camera looks at, and what carries its clips, where it has such nodes. */
  cameraFocus: Object3D | null = null;
  cameraAnimator: Object3D | null = null;
  readonly finish = new LevelFinish(this);
  private glide: CameraGlide | null = null;
  private readonly moves = new Map<Object3D, AutoMove>();

  override get hud(): FurtherHud | null {
    return this.screens.gameUI;
  }

  override onUpdate(): void {
    super.onUpdate();
    this.finish.update();
    this.glide?.cameraUpdate();
    for (const name of ['baseCooldown', 'shopCooldown'] as const)
      if (UserStore[name] >= 0) UserStore[name] -= UserStore.frameOffsetValue;
  }

  /** Says which row of a table of levels is played, and with what. */
  protected override initSceneEnter(): void {
    super.initSceneEnter();
    UserStore.levelDataId = (this.activeLevel % UserStore.levelMax) + 1;
    UserStore.levelUsedShopId = UserStore.getUserData('usedShopItem');
    UserStore.isCrab = true;
  }

  playerDead(): void {
    this.finish.playerDead();
  }
  levelFinishActive(): void {
    this.finish.levelFinishActive();
  }
  levelGameRelife(): void {
    this.finish.levelGameRelife();
  }

  // What is seen.

  /** The display as it is while somebody plays (pinyin kai shi: begin). */
  gameKaiShi(): void {
    const { hud } = this;
    hud?.showLevelUI(true);
    hud?.xtShow(true);
    hud?.showGameGoldUI(false);
    hud?.kaishiyouxiqian(false);
  }
  refreshPlayerHealthValue(): void {
    const { player, playerControl } = this;
    if (!player) return;
    const { selfHealth: healthValue, selfHealthMax: healthMax } = player;
    const head = partNamed(playerControl, 'headNode') ?? playerControl;
    const screenPos = this.scenePosToScreenPos(placeOf(head));
    this.hud?.refreshPlayerHealthUI({ healthValue, healthMax, screenPos });
  }
  showWoundTips(at: Vector3, value: number): void {
    this.screens.showWoundUI(this.scenePosToScreenPos(at), value);
  }
  addMoveSmokeEffect(at: Vector3): void {
    addEffect(this, 'E1', at);
  }
  addGrenadeEffect(at: Vector3): void {
    addEffect(this, 'E14', at);
  }
  /** Before the camera, where it has a place for that. */
  finishWinEffect(): void {
    const place = partNamed(this.pivots?.mainCameraNodeEulerX, 'EffectRoot');
    if (place) addEffect(this, 'E1', placeOf(place), place);
  }

  /** Frees the graphics card of pictures that haven't been shown for a while. */
  DestroyUnusedResources(): void {
    stageRenderer().gc.run();
  }

  // Cameras and things that are led about.

  /** Lets the camera glide to a node in so many frames. */
  cameraEnter(target: Object3D, frames: number): void {
    if (!this.pivots) return;
    this.glide ??= new CameraGlide(this.pivots);
    this.glide.cameraEnter(target, frames);
  }
  restCameraFocus(at: Vector3): void {
    if (this.cameraFocus) putAt(this.cameraFocus, at);
  }
  /** Brings what carries the camera's clips to the player. */
  cameraMoveUpdate(): void {
    if (this.cameraAnimator) putAt(this.cameraAnimator, placeOf(this.playerControl));
  }

  /** Has a node led from one place to another. Each `roleAutoMoveUpdate` is a frame of its way. */
  roleMoveAutoMoveEnter(node: Object3D, from: Vector3, to: Vector3, frames: number): void {
    this.moves.set(node, new AutoMove(node, from, to, frames));
  }
  roleAutoMoveUpdate(node: Object3D): void {
    if (this.moves.get(node)?.update()) this.roleAutoMoveEnd(node);
  }
  roleAutoMoveEnd(node: Object3D): void {
    this.moves.delete(node);
  }
}

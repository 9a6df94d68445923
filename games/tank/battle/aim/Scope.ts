import { Vector3 } from 'three';
import { stage } from '../../../../engine/stage/stage.ts';
import { clock } from '../../../../engine/time/Clock.ts';
import { timers } from '../../../../engine/time/Timers.ts';
import { tweens } from '../../../../engine/time/Tweens.ts';
import { turnOf } from '../../../../engine/world/turns.ts';
import { UserStore } from '../../save/UserStore.ts';
import type { LevelDirector } from '../LevelDirector.ts';
import { TUTORIAL_LEVELS } from '../level/tutorial.ts';
import { TurretState } from '../player/TurretState.ts';
import { placeOf } from '../space.ts';
import { comeBack, turnRig } from './drag.ts';
import { seenAt, stopsShells } from './sight.ts';
import { FULL_ZOOM, ZOOM_STEP, zoomTo } from './zoom.ts';

/** A finger that jumps further than this in a tick, in pixels of the stage, is another finger. */
const LONGEST_DRAG = 60;
/** How long the hint on dragging stays. */
const HINT_TIME = 2000;

/** The player's way to shoot: press and the scope comes up, drag and it turns, let go and the gun fires. */
export class Scope {
  /** 1 from the moment the scope is fully up until it goes down. Only then do enemies hit the player. */
  aimState: 0 | 1 = 0;
  /** How far the camera moves with each step of the zoom. */
  kaiJingSpeed = 1.2;
  /** Milliseconds that the scope stays up after a shot, for the next one. */
  miaoZhunDid = 1200;
  /** A drag is under way, and where it was last. */
  first = false;
  readonly point = { x: 0, y: 0 };
  private hasJumped = false;
  /** When the finger was heard of last: a slow phone tells of several ticks at once. */
  private heardAt = 0;
  /** How the rig was turned at the start: the middle of all aiming. */
  readonly mainCameraTranslateRotation = new Vector3();
  /** The hint on dragging was shown. */
  private kaiJingZhiYin = false;

  constructor(private readonly level: LevelDirector) {}

  /** The camera is at home, and no step of the way down is left. */
  get isDown(): boolean {
    return this.level.scene.mainCamera.position.z <= 0 && !timers.has(this.level, this.aimEnd);
  }

  /** Takes over how the level's camera stands, and keeps its view in a phone that is turned. */
  begin(): void {
    const { scene, owner } = this.level;
    this.mainCameraTranslateRotation.copy(turnOf(scene.mainCameraTranslate));
    const zoomAgain = () => zoomTo(scene.mainCamera, scene.mainCamera.position.z);
    stage.events.on('resize', owner, zoomAgain);
    zoomAgain();
  }

  /** The fire button is pressed. */
  tankAim(): void {
    const { level } = this;
    if (!level.scene.mainCamera || level.levelCameraTrackNode || level.tankZiDanNum() <= 0) return;
    // Whoever presses again while the scope goes down has it up again; only a lost battle ends it for good.
    if (UserStore.gameState) for (const step of [this.aimEnd, this.aimTEnd]) timers.clear(level, step);
    level.hud?.addZidan(level.tankZiDanNum());
    level.hud?.miaoZhunAnXia();
    timers.loop(ZOOM_STEP, this.level, this.aim);
  }

  /** The finger is lifted: a shot when the scope is fully up, the way down otherwise. */
  tankFire(): void {
    const { level } = this;
    const { player } = level;
    if (level.levelCameraTrackNode) return;
    if (this.aimState === 0) return void timers.loop(ZOOM_STEP, level, this.aimEnd);
    if (!player) return;
    const { target, isLast } = this.findTarget();
    player.addZiDan(target, isLast);
    level.kaishiyouxi = true;
    level.hud?.addZidan(player.ziDanNum);
    // The scope stays as it is while the camera is away.
    if (level.levelCameraTrackNode) return;
    // A gun that still rests has not fired, and nobody follows.
    if (isLast) UserStore.isCameraTrack = false;
    if (player.ziDanNum > 0) return void timers.once(this.miaoZhunDid, level, this.aimTEnd);
    this.aimState = 0;
    this.aimTEnd();
    player.tankReload();
  }

  /** The scope goes down, and the turret swings back. */
  readonly aimTEnd = (): void => {
    if (this.level.levelCameraTrackNode) return;
    timers.loop(ZOOM_STEP, this.level, this.aimEnd);
    this.level.player?.setSelfState(TurretState.SwingsBack);
  };

  miaoZhunLiKai(): void {
    this.aimState = 0;
    this.aimTEnd();
  }

  /** A new touch keeps a raised scope up. */
  DoubleAim(): void {
    if (this.aimState === 0) return;
    timers.clear(this.level, this.aimTEnd);
    timers.clear(this.level, this.aimEnd);
  }

  /** A drag begins where the finger is now. */
  cameraRotateData(): void {
    this.first = true;
    this.heardAt = clock.frame;
    tweens.stop(this.level.scene.mainCameraTranslate);
    Object.assign(this.point, { x: stage.pointer.x, y: stage.pointer.y });
  }

  /** The finger has moved. */
  cameraRotateFunction(): void {
    const { level, point } = this;
    if (level.levelCameraTrackNode || !this.first) return;
    const { x, y } = stage.pointer;
    const [dx, dy] = [x - point.x, y - point.y];
    const ticks = Math.max(clock.frame - this.heardAt, 1);
    this.heardAt = clock.frame;
    const isJump = Math.hypot(dx, dy) > LONGEST_DRAG * ticks;
    // One jump is ignored; a finger that stays away goes on from where it is.
    if (!isJump || this.hasJumped) Object.assign(point, { x, y });
    this.hasJumped = isJump && !this.hasJumped;
    if (isJump) return;
    turnRig(level.scene.mainCameraTranslate, this.mainCameraTranslateRotation, dx, dy);
  }

  /** The scope is down: the camera is at home, and the fire button can be pressed. */
  lower(): void {
    const { level } = this;
    const { hud, scene } = level;
    for (const step of [this.aim, this.aimEnd, this.aimTEnd]) timers.clear(level, step);
    zoomTo(scene.mainCamera, 0);
    this.aimState = 0;
    if (!hud) return;
    hud.songKaiTween = null;
    Object.assign(hud.miaoRoot, { alpha: 0, visible: false });
    hud.fireButUiShow(true);
  }

  /**
   * The view stays where the player has turned it, but for those who come, whom he has to see, and for the battle's
   * end: then it turns to the middle of the battlefield, if nobody aims.
   */
  lookAhead(): void {
    const rig = this.level.scene.mainCameraTranslate;
    if (!this.isDown) return;
    tweens.stop(rig);
    comeBack(rig, this.mainCameraTranslateRotation);
  }

  /** Puts everything back after a revival. */
  reset(): void {
    this.lower();
    this.level.hud?.foreverUiShow(true);
  }

  /** One step of the way up. */
  private readonly aim = (): void => {
    const { level } = this;
    const { mainCamera } = level.scene;
    timers.clear(level, this.aimTEnd);
    if (mainCamera.position.z < FULL_ZOOM)
      return void zoomTo(mainCamera, mainCamera.position.z + this.kaiJingSpeed);
    this.hint();
    level.player?.setSelfState(TurretState.Still);
    level.player?.attackPosReset();
    this.aimState = 1;
    if (level.hud) level.hud.miaoRoot.alpha = 1;
    zoomTo(mainCamera, FULL_ZOOM);
    timers.clear(level, this.aim);
  };

  /** One step of the way down. */
  private readonly aimEnd = (): void => {
    const { level } = this;
    const { hud, scene } = level;
    timers.clear(level, this.aim);
    if (scene.mainCamera.position.z > 0) {
      zoomTo(scene.mainCamera, scene.mainCamera.position.z - this.kaiJingSpeed);
      hud?.miaoZhunLiKai();
      this.aimState = 0;
      return;
    }
    this.lower();
    if (level.npcs.length === 0 || (level.player?.selfHealth ?? 0) <= 0) this.lookAhead();
  };

  /** What is under the crosshair, and whether a shot at it ends the battle. */
  private findTarget(): { target: Vector3; isLast: boolean } {
    const { level } = this;
    const { x, y } = level.crosshair;
    const hits = seenAt(level.scene.mainCamera, x, y).filter(stopsShells);
    const target = hits[0]?.point ?? placeOf(level.scene.fireForwardNode);
    if (!hits[0] || UserStore.isCameraTrack || level.player?.gun?.fires === 'burst')
      return { target, isLast: false };
    const last = level.rayNodes(hits);
    UserStore.isCameraTrack = last.answer;
    return last.answer ? { target: last.point, isLast: true } : { target, isLast: false };
  }

  private hint(): void {
    const { level } = this;
    if (this.kaiJingZhiYin || level.activeLevel > TUTORIAL_LEVELS) return;
    this.kaiJingZhiYin = true;
    level.hud?.zhiyinshou2(true);
    timers.once(HINT_TIME, level, this.hideHint);
  }
  private readonly hideHint = () => this.level.hud?.zhiyinshou2(false);
}

import { MathUtils, type Object3D, Vector3 } from 'three';
import { childNamed } from '../../../../engine/script/find.ts';
import { endLife, getScript, isDestroyed, setActive } from '../../../../engine/script/life.ts';
import type { Hit } from '../../../../engine/world/rays.ts';
import { turn, turnOf } from '../../../../engine/world/turns.ts';
import { UserStore } from '../../save/UserStore.ts';
import { fromLibrary } from '../effects.ts';
import { EnemyTank } from '../enemies/EnemyTank.ts';
import type { LevelDirector } from '../LevelDirector.ts';
import { tagOf } from '../roster/trace.ts';
import { PLAYER } from '../rules.ts';
import { Projectile } from '../shells/Projectile.ts';
import { placeOf, putAt } from '../space.ts';
import { freeSwing } from './freeSwing.ts';
import { Ride } from './Ride.ts';

/** Time passes at this pace while the camera follows the shell. */
const SLOW_MOTION = 0.5;
/** How much faster it gets in each tick once the shell has struck: the blast is seen for three seconds, not for six. */
const CATCHES_UP = 0.01;
/** Degrees that the camera swings round the wreck: in a tick, and in all, if nothing comes before it. */
const SWING = 0.5;
const WIDEST = 45;
const TANKS = new Set(['tank', 'tank6', 'tank16']);
/** Shots closer to the camera than this, in units, are not shown. */
const IN_THE_WAY = 7;

/** The shot that ends a battle: in slow motion, with the camera behind the shell. */
export class LastShot {
  /** The rig that flies with the shell; there from the shot on. */
  levelCameraTrackNode: Object3D | null = null;
  private levelTrackBullet: Object3D | null = null;
  private isLevelRotate = false;
  private levelOriginValue = 0;
  private levelCameraTrackRotateValue = 0;
  /** How far it can swing here. */
  private free = WIDEST;
  private ride: Ride | null = null;
  private readonly home = { place: new Vector3(), turned: new Vector3() };

  constructor(private readonly level: LevelDirector) {}

  /** Whether a shot at these hits destroys the last enemy, and where it meets a tank. */
  rayNodes(hits: readonly Hit[]): { answer: boolean; point: Vector3 } {
    const { npcs, player, scene } = this.level;
    const none = { answer: false, point: new Vector3() };
    const [last] = npcs;
    if (!last || npcs.length !== 1 || !TANKS.has(tagOf(last) ?? '') || !player) return none;
    const eye = placeOf(scene.cameraRoot);
    const [nearest] = hits
      .filter(({ node }) => node.name !== 'Ground_Green' && node.parent?.name === 'base')
      .sort((one, other) => eye.distanceTo(one.point) - eye.distanceTo(other.point));
    if (!nearest) return none;
    const tank = nearest.node.parent?.parent === last ? getScript(last, EnemyTank) : undefined;
    const power = player.gun?.fires === 'salvo' ? player.power * PLAYER.rounds : player.power;
    return { answer: tank !== undefined && tank.hp - power <= 0, point: nearest.point };
  }

  /** The camera sets out after the shell. */
  cameraTrack(shell: Object3D): void {
    if (this.levelCameraTrackNode) return;
    const { level } = this;
    const { scene, hud } = level;
    UserStore.setTimeScale(SLOW_MOTION);
    level.DoubleAim();
    level.aimState = 0;
    this.showScreens(false);
    if (hud) {
      hud.songKaiTween = null;
      Object.assign(hud.miaoRoot, { alpha: 0, visible: false });
    }
    this.home.place.copy(scene.cameraRoot.position);
    this.home.turned.copy(turnOf(scene.cameraRoot));
    this.ride = new Ride(scene, placeOf(shell), getScript(shell, Projectile)!.muBiaoPos);
    const rig = fromLibrary(level, 'TrackRoot', placeOf(shell));
    shell.getWorldQuaternion(rig.quaternion);
    (childNamed(rig, 'CameraNode') ?? rig).attach(scene.cameraRoot);
    this.levelCameraTrackNode = rig;
    this.levelTrackBullet = shell;
    level.finale = level.npcs[0] ?? null;
    this.showTank(false);
  }

  cameraTrackUpdate(): void {
    const rig = this.levelCameraTrackNode;
    const shell = this.levelTrackBullet;
    if (!rig || !shell) return;
    if (this.isLevelRotate) {
      UserStore.setTimeScale(Math.min(UserStore.gameTimeScale + CATCHES_UP, 1));
      this.swing(rig);
      return;
    }
    if (isDestroyed(shell)) return void this.giveUp(rig);
    putAt(rig, placeOf(shell));
    this.ride?.follow(placeOf(shell));
    this.clearView(shell);
  }

  /** The shell has struck: the camera swings round the place. */
  cameraRoatate(): void {
    if (this.isLevelRotate || !this.levelCameraTrackNode) return;
    this.isLevelRotate = true;
    this.levelOriginValue = turnOf(this.levelCameraTrackNode).y;
    this.free = freeSwing(placeOf(this.level.scene.mainCamera), placeOf(this.levelCameraTrackNode), WIDEST);
  }

  private swing(rig: Object3D): void {
    const turned = this.levelCameraTrackRotateValue + SWING * UserStore.frameOffsetValue;
    this.levelCameraTrackRotateValue = Math.min(turned, WIDEST);
    const { x, z } = turnOf(rig);
    // Slower and slower, until it rests.
    const eased = this.free * Math.sin((this.levelCameraTrackRotateValue / WIDEST) * (Math.PI / 2));
    turn(rig, x, this.levelOriginValue + MathUtils.clamp(eased, 0, WIDEST), z);
  }

  /** What the last enemy fires back would fill the whole picture. */
  private clearView(shell: Object3D): void {
    const eye = placeOf(this.level.scene.mainCamera);
    for (const shot of this.level.ziDanData)
      shot.visible = shot === shell || placeOf(shot).distanceTo(eye) > IN_THE_WAY;
  }

  /** The shell is gone without having struck: everything is as it was, and the battle goes on. */
  private giveUp(rig: Object3D): void {
    const { level } = this;
    const { cameraRoot } = level.scene;
    level.owner.add(cameraRoot);
    cameraRoot.position.copy(this.home.place);
    cameraRoot.scale.setScalar(1);
    turn(cameraRoot, this.home.turned.x, this.home.turned.y, this.home.turned.z);
    endLife(rig);
    this.levelCameraTrackNode = null;
    this.levelTrackBullet = null;
    level.finale = null;
    UserStore.isCameraTrack = false;
    UserStore.setTimeScale(1);
    level.scope.lower();
    this.showScreens(true);
    if (level.tankZiDanNum() === 0) level.player?.tankReload();
    this.showTank(true);
  }

  private showScreens(on: boolean): void {
    const { hud } = this.level;
    hud?.fireButUiShow(on);
    hud?.zhunXingUiShow(on);
    hud?.showLevelUI(on);
    if (!on) hud?.showGameGoldUI(false);
  }

  private showTank(on: boolean): void {
    const models = childNamed(this.level.playerControl, 'Players');
    if (models) setActive(models, on);
  }
}

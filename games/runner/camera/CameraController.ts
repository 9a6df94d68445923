import { MathUtils, type PerspectiveCamera, Vector3 as Vector } from 'three';
import { Script } from '../../../engine/script/Script.ts';
import { stage } from '../../../engine/stage/stage.ts';
import { tweens } from '../../../engine/time/Tweens.ts';
import { lookAt } from '../../../engine/world/turns.ts';
import { SPEED } from '../runner/speeds.ts';
import { Global } from '../save/Global.ts';
import { Vector3 } from '../tool/Vector3.ts';
import { clearView } from './clearView.ts';
import { gazeDown, keepNear, watchedHeight } from './heights.ts';
import { between, FACES, type Portrait, RACE_VIEW, viewOf, WINNER, widen } from './views.ts';

/** Where the camera stands when a course begins to rise. */
const FIRST_SPOT = new Vector(0, 7.616, -3.135);

/** How high the camera may stand over the player's feet, however he jumps and falls. */
const OVER_HIM = { least: 0.5, most: 1.75 };
/** How far behind him it may fall, however fast he runs. */
const FARTHEST = 2.7;

/** Share of the way that it changes its gaze and its width each second. */
const GAZE = 4;
/** How much nearer it looks for each unit that it looks lower. */
const NEARER = 0.6;

/** What a camera shows without a lift. */
const WHOLE = { enabled: true, fullWidth: 1, fullHeight: 1, offsetX: 0, offsetY: 0, width: 1, height: 1 };

/** Keys that nudge the camera by hand. */
const NUDGES: Record<number, Vector3> = {
  87: new Vector3(0, 0, 1),
  83: new Vector3(0, 0, -0.6),
  65: new Vector3(0.6, 0, 0),
  68: new Vector3(-0.6, 0, 0),
  69: new Vector3(0, 0.6, 0),
  81: new Vector3(0, -0.6, 0),
};

/**
 * The camera of the race. The player's runner moves it along, tick by tick, behind him. Before a start
 * and at the finish it swings round to the faces, and back.
 */
export class CameraController extends Script<PerspectiveCamera> {
  static instance: CameraController;

  /** How high it stands over the point that it follows. */
  vectorUp = new Vector3(0, 3, 0);
  backDistance = 2;
  rightDistance = -2;
  /** Share of the remaining way that it goes each second. */
  m_rotspeed = 1.6;

  /** Its place behind the runner, kept up also while it shows faces. */
  private readonly behind = FIRST_SPOT.clone();
  private focus = new Vector3();
  /** How much lower it looks than at the point that it follows. */
  private down = 0;
  /** How fast the player seems, 0 to 1: the picture widens with it. */
  private rush = 0;
  /** How far round it has swung: 0 behind him, 1 before him. */
  private readonly swing = { share: 0 };
  private portrait: Portrait = FACES;

  override onAwake(): void {
    CameraController.instance = this;
    stage.events.on('keydown', this, this.onKeyDown);
  }

  /** Stands behind the start again, at once. */
  begin(): void {
    tweens.stop(this.swing);
    this.swing.share = 0;
    this.behind.copy(FIRST_SPOT);
  }

  SetCameraAngle(backDistance: number, height: number, rightDistance: number, rate = 1): void {
    this.backDistance = backDistance;
    this.vectorUp = new Vector3(0, height, 0);
    this.rightDistance = rightDistance;
    this.m_rotspeed = rate;
  }

  /** Swings round the player: behind him for the race, before him to see his face. */
  show(what: 'race' | 'faces' | 'winner'): void {
    tweens.stop(this.swing);
    if (what !== 'race') this.portrait = what === 'faces' ? FACES : WINNER;
    const share = what === 'race' ? 0 : 1;
    const step = () => this.place();
    tweens.to(this.swing, { share }, this.portrait.swingMs, { ease: 'sineInOut', step });
  }

  /** One step behind the point that is followed; `forward` is the way the race goes. */
  cameraMove(target: Vector3, forward: Vector3, delta: number): void {
    const goal = target
      .add(this.vectorUp)
      .subtract(forward.multiply(this.backDistance))
      .add(rightOf(Global.player.owner).multiply(this.rightDistance));
    this.behind.lerp(goal.toVector(), (delta / 1000) * this.m_rotspeed);
    const y = watchedHeight(Global.player);
    const { z } = Global.player.owner.position;
    this.behind.y = keepNear(this.behind.y, y + OVER_HIM.least, y + OVER_HIM.most, delta);
    this.behind.z = keepNear(this.behind.z, z - FARTHEST, z, delta);
    const share = (delta / 1000) * GAZE;
    const down = MathUtils.lerp(this.down, gazeDown(Global.player), share);
    this.down = down;
    this.rush = MathUtils.lerp(this.rush, Global.player.m_speedWAdd / SPEED.mostBoost, share);
    this.focus = target.subtract(new Vector3(0, down, down * NEARER));
    this.place();
  }

  /** One step with the winner, who is followed by `target`. */
  cameraEndRoundMove(target: Vector3): void {
    this.cameraMove(target, new Vector3(0, 0, 1), 0);
  }

  onKeyDown({ keyCode }: KeyboardEvent): void {
    const nudge = NUDGES[keyCode];
    if (nudge) this.behind.add(nudge.toVector());
  }

  private place(): void {
    const fov = RACE_VIEW.fov + RACE_VIEW.wider * this.rush;
    const race = { fov, lift: RACE_VIEW.lift, from: this.behind, at: this.focus.toVector() };
    const { position } = Global.player.owner;
    const view = between(race, viewOf(this.portrait, position), position, this.swing.share);
    this.owner.position.copy(view.from);
    lookAt(this.owner, view.at);
    this.owner.fov = widen(view.fov, stage.width / stage.height);
    this.owner.view = { ...WHOLE, offsetY: view.lift };
    this.owner.updateProjectionMatrix();
    const rivals = Global.playerEnemyList.map(({ owner }) => owner);
    clearView(view.from, position, rivals);
  }
}

/** Where a runner's right is: models look along +z. */
function rightOf(node: { quaternion: PerspectiveCamera['quaternion'] }): Vector3 {
  return Vector3.of(new Vector(-1, 0, 0).applyQuaternion(node.quaternion));
}

import { type Object3D, Vector3 as Vector } from 'three';
import { Script } from '../../../engine/script/Script.ts';
import { stage } from '../../../engine/stage/stage.ts';
import { TICK } from '../../../engine/time/Clock.ts';
import { lookAt } from '../../../engine/world/turns.ts';
import { Global } from '../save/Global.ts';
import { Vector3 } from '../tool/Vector3.ts';

/** The view of the winner: beside him, a little lower. */
const END_DISTANCE = 2;
const END_PITCH = (-10 * Math.PI) / 180;
const END_SPOT = new Vector3(-END_DISTANCE * Math.cos(END_PITCH), END_DISTANCE * Math.sin(END_PITCH), 0);
const END_FOLLOW = 2;
const END_LOOK = new Vector3(0, 0.2, 0);

/** Keys that nudge the camera by hand. */
const NUDGES: Record<number, Vector3> = {
  87: new Vector3(0, 0, 1),
  83: new Vector3(0, 0, -0.6),
  65: new Vector3(0.6, 0, 0),
  68: new Vector3(-0.6, 0, 0),
  69: new Vector3(0, 0.6, 0),
  81: new Vector3(0, -0.6, 0),
};

/** The camera of the race. The player's runner moves it, tick by tick. */
export class CameraController extends Script<Object3D> {
  static instance: CameraController;

  /** How high it stands over the point that it follows. */
  vectorUp = new Vector3(0, 3, 0);
  backDistance = 2;
  rightDistance = -2;
  /** Share of the remaining way that it goes each second. */
  m_rotspeed = 1.6;

  override onAwake(): void {
    CameraController.instance = this;
    stage.events.on('keydown', this, this.onKeyDown);
  }

  SetCameraAngle(backDistance: number, height: number, rightDistance: number, rate = 1): void {
    this.backDistance = backDistance;
    this.vectorUp = new Vector3(0, height, 0);
    this.rightDistance = rightDistance;
    this.m_rotspeed = rate;
  }

  /** One step behind the point that is followed; `forward` is the way the race goes. */
  cameraMove(target: Vector3, forward: Vector3, delta: number): void {
    const goal = target
      .add(this.vectorUp)
      .subtract(forward.multiply(this.backDistance))
      .add(rightOf(Global.player.owner).multiply(this.rightDistance));
    this.glide(goal, (delta / 1000) * this.m_rotspeed);
    lookAt(this.owner, target.toVector());
  }

  /** One step towards the view of the winner. */
  cameraEndRoundMove(target: Vector3): void {
    this.glide(target.add(END_SPOT), (TICK / 1000) * END_FOLLOW);
    lookAt(this.owner, target.add(END_LOOK).toVector());
  }

  onKeyDown({ keyCode }: KeyboardEvent): void {
    const nudge = NUDGES[keyCode];
    if (nudge) this.owner.position.add(nudge.toVector());
  }

  private glide(goal: Vector3, share: number): void {
    this.owner.position.lerp(goal.toVector(), share);
  }
}

/** Where a runner's right is: models look along +z. */
function rightOf(node: Object3D): Vector3 {
  return Vector3.of(new Vector(-1, 0, 0).applyQuaternion(node.quaternion));
}

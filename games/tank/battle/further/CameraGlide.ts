import { Euler, MathUtils, type Object3D, Quaternion, Vector3 } from 'three';
import { UserStore } from '../../save/UserStore.ts';
import { placeOf, putAt } from '../space.ts';

/** A camera that turns about two nodes of its own: the outer one to the sides, the inner one up and down. */
export interface Pivots {
  cameraRoot: Object3D;
  mainCameraTranslate: Object3D;
  mainCameraNodeEulerX: Object3D;
  mainCameraNodeEulerY: Object3D;
}

/** Lets the camera glide to a node, which may move meanwhile. */
export class CameraGlide {
  private glide: { to: Object3D; frames: number; passed: number; from: Vector3; turned: Quaternion } | null =
    null;

  constructor(private readonly rig: Pivots) {}

  /** In so many frames; in none, it is there at once. */
  cameraEnter(to: Object3D, frames: number): void {
    const { cameraRoot, mainCameraTranslate, mainCameraNodeEulerX, mainCameraNodeEulerY } = this.rig;
    const from = placeOf(mainCameraTranslate);
    const turned = new Quaternion().setFromEuler(
      new Euler(mainCameraNodeEulerX.rotation.x, mainCameraNodeEulerY.rotation.y, 0, 'YXZ'),
    );
    putAt(cameraRoot, new Vector3());
    cameraRoot.quaternion.identity();
    this.glide = { to, frames, passed: 0, from, turned };
    if (frames === 0) this.show(1);
    else putAt(mainCameraTranslate, from);
  }

  /** One frame. */
  cameraUpdate(): void {
    const { glide } = this;
    if (!glide) return;
    glide.passed += UserStore.gameTimeScale;
    this.show(Math.min(glide.passed / glide.frames, 1));
  }

  private show(share: number): void {
    const { to, from, turned } = this.glide!;
    const { mainCameraTranslate, mainCameraNodeEulerX, mainCameraNodeEulerY } = this.rig;
    putAt(mainCameraTranslate, from.clone().lerp(placeOf(to), share));
    angles.setFromQuaternion(turned.clone().slerp(to.getWorldQuaternion(wanted), share), 'YXZ');
    mainCameraNodeEulerX.rotation.x = angles.x;
    mainCameraNodeEulerY.rotation.y = angles.y;
    if (share === 1) this.glide = null;
  }
}

/** Moves a node from one place to another in so many frames; in none, it is there at once. */
export class AutoMove {
  private passed = 0;

  constructor(
    private readonly node: Object3D,
    private readonly from: Vector3,
    private readonly to: Vector3,
    private readonly frames: number,
  ) {
    if (frames === 0) putAt(node, to);
  }

  /** One frame. Answers whether the node has arrived. */
  update(): boolean {
    if (this.passed >= this.frames) return true;
    this.passed++;
    putAt(this.node, this.from.clone().lerp(this.to, MathUtils.clamp(this.passed / this.frames, 0, 1)));
    return this.passed >= this.frames;
  }
}

const angles = new Euler();
const wanted = new Quaternion();

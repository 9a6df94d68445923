import { MathUtils, Matrix4, type PerspectiveCamera, Vector3 } from 'three';
import type { BattleScene } from '../outside/BattleScene.ts';
import { placeOf } from '../space.ts';

/** Where the camera stands as seen from the shell or its target: behind, above and to the left. */
interface Stand {
  behind: number;
  above: number;
  aside: number;
}

/** On the way it keeps close to the shell; before the target it stays behind, to see all of what happens there. */
const CLOSE: Stand = { behind: 4.4, above: 0.95, aside: 0.4 };
const END: Stand = { behind: 14, above: 4.2, aside: 3.4 };
/** Shares of the way in which it comes up to the shell, and from which on it stays behind. */
const CAUGHT_UP = 0.3;
const LETS_GO = 0.5;
/** Field of view at the end, in degrees. */
const VIEW = 44;
/** It looks so much above the place where the shell strikes. */
const LOOK_UP = 1.4;

const UP = new Vector3(0, 1, 0);

/** The way of the camera behind the last shell, from the scope to the enemy. */
export class Ride {
  private readonly camera: PerspectiveCamera;
  private readonly start: Vector3;
  private readonly startLook: Vector3;
  private readonly startView: number;
  private readonly from: Vector3;
  private readonly forwards: Vector3;
  private readonly left: Vector3;
  private readonly distance: number;
  /** How the camera stands in its rig, turned back. */
  private readonly inRig = new Matrix4();

  constructor(
    private readonly scene: BattleScene,
    shell: Vector3,
    private readonly target: Vector3,
  ) {
    const { mainCamera, cameraRoot } = scene;
    this.camera = mainCamera;
    this.start = placeOf(mainCamera);
    this.startView = mainCamera.fov;
    this.from = shell.clone();
    this.distance = Math.max(shell.distanceTo(target), 1);
    this.startLook = mainCamera
      .getWorldDirection(new Vector3())
      .multiplyScalar(this.distance)
      .add(this.start);
    this.forwards = target.clone().sub(shell).setY(0).normalize();
    this.left = new Vector3().crossVectors(UP, this.forwards);
    cameraRoot.updateWorldMatrix(true, true);
    this.inRig.copy(mainCamera.matrixWorld).invert().multiply(cameraRoot.matrixWorld);
  }

  /** Puts the camera where it belongs while the shell is there. */
  follow(shell: Vector3): void {
    const way = MathUtils.clamp(shell.distanceTo(this.from) / this.distance, 0, 1);
    const caught = MathUtils.smootherstep(way, 0, CAUGHT_UP);
    const late = MathUtils.smootherstep(way, LETS_GO, 1);
    const close = this.stand(shell, CLOSE, new Vector3());
    const end = this.stand(this.target, END, new Vector3());
    const place = this.start.clone().lerp(close, caught).lerp(end, late);
    // The shell flies between the camera and what it looks at, so both stay in the picture.
    const aim = this.target.clone();
    aim.y += LOOK_UP * late;
    this.put(place, this.startLook.clone().lerp(aim, caught));
    this.camera.fov = MathUtils.lerp(this.startView, VIEW, caught);
    this.camera.updateProjectionMatrix();
  }

  private stand(of: Vector3, { behind, above, aside }: Stand, into: Vector3): Vector3 {
    into.copy(of).addScaledVector(this.forwards, -behind).addScaledVector(this.left, aside);
    into.y += above;
    return into;
  }

  /** Moves the whole rig, so that recoil and shaking go on in it. */
  private put(place: Vector3, look: Vector3): void {
    const { cameraRoot } = this.scene;
    matrix.lookAt(place, look, UP).setPosition(place).multiply(this.inRig);
    if (cameraRoot.parent) {
      cameraRoot.parent.updateWorldMatrix(true, false);
      matrix.premultiply(outer.copy(cameraRoot.parent.matrixWorld).invert());
    }
    matrix.decompose(cameraRoot.position, cameraRoot.quaternion, cameraRoot.scale);
  }
}

const matrix = new Matrix4();
const outer = new Matrix4();

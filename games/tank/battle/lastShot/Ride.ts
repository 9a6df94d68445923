import { MathUtils, Matrix4, type PerspectiveCamera, Vector3 } from 'three';
import { setView, VIEW } from '../aim/zoom.ts';
import type { BattleScene } from '../outside/BattleScene.ts';
import { placeOf, towards } from '../space.ts';

/** Where the camera stands as seen from the shell or its target: behind, above and to the left. */
interface Stand {
  behind: number;
  above: number;
  aside: number;
}

/** On the way it keeps close to the shell; before the target it stays behind, to see all of what happens there. */
const CLOSE: Stand = { behind: 4.4, above: 0.95, aside: 0.4 };
const END: Stand = { behind: 14, above: 4.2, aside: 3.4 };
/** Share of the way in which it comes up to the shell. */
const CAUGHT_UP = 0.3;
/** Units in which it brakes. */
const BRAKES = 6;
/** It looks so much above the place where the shell strikes. */
const LOOK_UP = 1.4;

const UP = new Vector3(0, 1, 0);

/** The way of the camera behind the last shell, from the scope to the enemy. */
export class Ride {
  private readonly camera: PerspectiveCamera;
  private readonly start: Vector3;
  private readonly startLook: Vector3;
  private readonly from: Vector3;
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
    this.from = shell.clone();
    this.distance = Math.max(shell.distanceTo(target), 1);
    this.startLook = mainCamera
      .getWorldDirection(new Vector3())
      .multiplyScalar(this.distance)
      .add(this.start);
    this.left = new Vector3().crossVectors(UP, towards(shell, target)).normalize();
    cameraRoot.updateWorldMatrix(true, true);
    this.inRig.copy(mainCamera.matrixWorld).invert().multiply(cameraRoot.matrixWorld);
  }

  /** Puts the camera where it belongs while the shell is there. */
  follow(shell: Vector3): void {
    const flown = shell.distanceTo(this.from);
    const caught = MathUtils.smootherstep(flown / this.distance, 0, CAUGHT_UP);
    const last = this.distance - END.behind;
    const late = MathUtils.smootherstep(flown, Math.max(last, 0), this.distance);
    const along = lesser(flown - CLOSE.behind, last, BRAKES);
    const place = this.from.clone().lerp(this.target, along / this.distance);
    place.addScaledVector(this.left, MathUtils.lerp(CLOSE.aside, END.aside, late));
    place.y += MathUtils.lerp(CLOSE.above, END.above, late);
    place.lerp(this.start, 1 - caught);
    const target = this.target.clone().setY(this.target.y + LOOK_UP * late);
    // Halfway between the shell and where it goes, so that both are in the picture.
    const aim = towards(place, target).add(towards(place, shell)).setLength(this.distance).add(place);
    this.put(place, this.startLook.clone().lerp(aim, caught));
    setView(this.camera, MathUtils.lerp(VIEW.scope, VIEW.lastShot, caught));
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

/** The lesser of two numbers, with a soft passage from one to the other. */
const lesser = (one: number, other: number, soft: number) =>
  (one + other - Math.hypot(one - other, soft)) / 2;

const matrix = new Matrix4();
const outer = new Matrix4();

import { MathUtils, Object3D, Quaternion, Vector3 } from 'three';
import { node, withExtras } from '../../../../../tools/art/nodes.ts';
import { PLACE } from '../nail/place.ts';

/** The stage for which all views are made: taller phones see more above and below. */
const ASPECT = 1280 / 720;

export interface View {
  /** Vertical field of view in degrees. */
  fov: number;
  /** Degrees off the vertical, towards the player. */
  tilt: number;
  /** How much of the table is seen from left to right, in units. */
  width: number;
  looksAt: Vector3;
}

const LENS = 26;
/** One nail fills the view: a pixel of the stage is 1/4000 unit. */
export const WORK: View = { fov: LENS, tilt: 18, width: 0.18, looksAt: new Vector3(PLACE.x, PLACE.y, 0.385) };
/** The whole hand. */
export const WHOLE: View = { fov: LENS, tilt: 16, width: 0.7, looksAt: new Vector3(PLACE.x, 0.05, 0.62) };
/** A wide lens straight from above draws nails larger than the wrist. */
export const FINALE: View = { fov: 52, tilt: 0, width: 0.56, looksAt: new Vector3(PLACE.x, 0.25, 0.575) };

/** Where the camera of a view stands, and how it is turned. */
export function placeOf({ fov, tilt, width, looksAt }: View): { at: Vector3; turned: Quaternion } {
  const far = (width * ASPECT) / 2 / Math.tan(MathUtils.degToRad(fov / 2));
  const angle = MathUtils.degToRad(tilt);
  const at = new Vector3(0, far * Math.cos(angle), far * Math.sin(angle)).add(looksAt);
  const turned = new Quaternion().setFromAxisAngle(new Vector3(1, 0, 0), angle - Math.PI / 2);
  return { at, turned };
}

export function makeCamera(name: string, view: View): Object3D {
  const { at, turned } = placeOf(view);
  const camera = withExtras(node(name), { camera: { fov: view.fov, near: 0.02, far: 100 } });
  camera.position.copy(at);
  camera.quaternion.copy(turned);
  return camera;
}

/** A camera that stands somewhere and looks at a place. */
export function cameraAt(name: string, fov: number, at: Vector3, looksAt: Vector3): Object3D {
  const camera = withExtras(node(name), { camera: { fov, near: 0.05, far: 100 } });
  // Cameras look along −z, other nodes along +z.
  const eye = new Object3D();
  eye.position.copy(looksAt);
  eye.lookAt(at);
  camera.position.copy(at);
  camera.quaternion.copy(eye.quaternion);
  return camera;
}

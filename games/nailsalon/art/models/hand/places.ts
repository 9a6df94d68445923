import { Euler, MathUtils, Matrix4, Quaternion, Vector3 } from 'three';
import { CENTIMETRE, PLACE } from '../nail/place.ts';
import { FINGERS } from './fingers.ts';
import { ADMIRED, atWork, type HandPose, LYING, SHOWN, strike } from './poses.ts';
import { makeBones, nailName } from './rig.ts';

/** A hand as a whole: how its fingers are, and where it lies, how it is turned and how large it is. */
export interface Stance {
  pose: HandPose;
  at: Vector3;
  turned: Quaternion;
  size: number;
}

interface Lying {
  x: number;
  y: number;
  z: number;
  /** Degrees: to the left, up in front, and over to the thumb's side. */
  turned: number;
  pitched: number;
  rolled?: number;
}

/** Lays the knuckle of the middle finger on a place. */
function laid(pose: HandPose, { x, y, z, turned, pitched, rolled = 0 }: Lying): Stance {
  const [up, aside, over] = [pitched, turned, rolled].map(MathUtils.degToRad);
  const turn = new Euler(up, aside, over, 'YXZ');
  const [kx, ky, kz] = FINGERS[2]!.from;
  const place = new Matrix4()
    .makeTranslation(x, y, z)
    .multiply(new Matrix4().makeRotationFromEuler(turn))
    .multiply(new Matrix4().makeScale(CENTIMETRE, CENTIMETRE, CENTIMETRE))
    .multiply(new Matrix4().makeTranslation(-kx, -ky, -kz));
  return stanceAt(pose, place);
}

function stanceAt(pose: HandPose, place: Matrix4): Stance {
  const [at, turned, scale] = [new Vector3(), new Quaternion(), new Vector3()];
  place.decompose(at, turned, scale);
  return { pose, at, turned, size: scale.x };
}

/** Moves, turns and sizes the whole hand so that a finger's nail lies exactly at the place of work. */
export function nailAtWork(finger: number): Stance {
  const pose = atWork(finger);
  const bones = makeBones();
  strike(bones, pose);
  bones[0]!.updateMatrixWorld(true);
  const bed = bones[0]!.getObjectByName(nailName(finger))!;
  const place = new Matrix4().compose(
    new Vector3(PLACE.x, PLACE.y, PLACE.z),
    new Quaternion(),
    new Vector3().setScalar(PLACE.width),
  );
  return stanceAt(pose, place.multiply(bed.matrixWorld.clone().invert()));
}

export const WHOLE = laid(LYING, { x: PLACE.x + 0.02, y: 0.088, z: 0.75, turned: 7, pitched: -3 });
const RAISED = { x: PLACE.x, y: 0.25, z: 0.75, turned: 4, pitched: 40 };
/** High over the table: the finale has a ground of its own. */
export const FINALE = laid(SHOWN, RAISED);

/** How far it sways while it is admired, in degrees, and how far it is turned away from the thumb, which stays in sight. */
const SWAY = { rolled: 6, turned: 2.5, from: -7 };

/** Close to the eye, over the result's board. It turns in the light: `share` is how far it is on its way round. */
export function admired(share: number): Stance {
  const swing = Math.sin(2 * Math.PI * share);
  const [rolled, turned] = [SWAY.from + SWAY.rolled * swing, RAISED.turned + SWAY.turned * swing];
  return laid(ADMIRED, { ...RAISED, x: PLACE.x + 0.008, y: 0.44, z: 0.743, rolled, turned });
}

import { AnimationMixer, Euler, MathUtils, Matrix4, Mesh, type Object3D, type Vector3 } from 'three';
import { Shape } from '../../../../tools/art/shape/Shape.ts';
import { addPart, surfaceOf } from '../../../../tools/art/shape/surface.ts';
import type { PersonName } from '../people/looks.ts';
import { makeMoves, makePerson } from '../people/model.ts';

// The game's people and things as they stand in one moment, for pictures.

const moves = makeMoves().clips ?? [];

/** All that is seen of a model in a moment of one of its clips. */
export function posed(
  root: Object3D,
  clip: string,
  seconds: number,
  isSeen: (mesh: Mesh) => boolean,
  clips = moves,
): Shape {
  const found = clips.find(({ name }) => name === clip);
  if (!found) throw new Error(`Nobody moves like "${clip}"`);
  // Not everybody has a cape or a tail that could swing along.
  const tracks = found.tracks.filter(({ name }) => root.getObjectByName(name.replace(/\.\w+$/, '')));
  const own = Object.assign(found.clone(), { tracks });
  const mixer = new AnimationMixer(root);
  mixer.clipAction(own).play();
  mixer.setTime(seconds);
  root.updateMatrixWorld(true);
  const shape = new Shape();
  root.traverse((part) => {
    if (part instanceof Mesh && isSeen(part)) addPart(shape, surfaceOf(part));
  });
  return shape;
}

export interface Guest {
  name: PersonName;
  clip: string;
  seconds?: number;
  at: Vector3;
  /** Degrees: pitch, yaw, roll. People look to the player when they are turned by 180. */
  turned: [number, number, number];
}

/** Adds somebody to a picture; the signs over people's heads belong to play. */
export function addGuest(scene: Shape, { name, clip, seconds = 0, at, turned }: Guest): void {
  const guest = posed(makePerson(name, ''), clip, seconds, (mesh) => mesh.name === 'body');
  const [x, y, z] = turned.map(MathUtils.degToRad) as [number, number, number];
  addPart(scene, guest, new Matrix4().makeRotationFromEuler(new Euler(x, y, z, 'YXZ')).setPosition(at));
}

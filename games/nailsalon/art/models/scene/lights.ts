import { Matrix4, type Object3D, Vector3 } from 'three';
import { node, withExtras } from '../../../../../tools/art/nodes.ts';

/** A sun that stands in a direction. */
export function makeSun(intensity: number, ...from: [x: number, y: number, z: number]): Object3D {
  const sun = withExtras(node('Directional Light'), { light: { color: '#fff6ec', intensity } });
  const turn = new Matrix4().lookAt(new Vector3(...from), new Vector3(), new Vector3(0, 1, 0));
  sun.quaternion.setFromRotationMatrix(turn);
  return sun;
}

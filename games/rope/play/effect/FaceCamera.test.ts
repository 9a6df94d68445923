import { Vector3 } from 'three';
import { beforeAll, expect, it } from 'vitest';
import { addScript } from '../../../../engine/script/life.ts';
import { GlobalD3Environment } from '../../scene/GlobalD3Environment.ts';
import { node, openStreet, pass } from '../../testing/street.ts';
import { FaceCamera } from './FaceCamera.ts';

beforeAll(openStreet);

it('keeps a sign above somebody who tumbles, with its face to the player', () => {
  const sign = node('sign');
  sign.position.y = 2;
  const person = node('person', sign);
  person.position.set(1, 0, 12);
  person.rotation.set(1.2, 2, 0.7);
  GlobalD3Environment.Scene3D.add(person);
  addScript(sign, FaceCamera);
  pass(0.1);
  const at = sign.getWorldPosition(new Vector3());
  expect(at.distanceTo(new Vector3(1, 2, 12))).toBeLessThan(0.01);
  // Pictures of signs look to −z.
  const face = sign.localToWorld(new Vector3(0, 0, -1)).sub(at);
  const toPlayer = GlobalD3Environment.Camera.getWorldPosition(new Vector3()).sub(at).normalize();
  expect(face.dot(toPlayer)).toBeGreaterThan(0.9);
});

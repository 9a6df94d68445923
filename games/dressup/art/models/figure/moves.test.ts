import { Line3, Vector3 } from 'three';
import { expect, it } from 'vitest';
import type { Point } from '../../../../../tools/art/shape/Shape.ts';
import { MOVES } from './moves.ts';
import { type BoneName, makeSkeleton, pose } from './skeleton.ts';

/** Her trunk, down to her thighs, reaches at least so far around its middle; centimetres. */
const TRUNK = 13;
/** Poses that she strikes only with her right hand empty. */
const EMPTY_HANDED = ['charm', 'tada', 'amazed'];

it('never puts a wand through her', () => {
  const { bones } = makeSkeleton();
  const at = (bone: BoneName, [x, y, z]: Point = [0, 0, 0]) =>
    bones[bone].localToWorld(new Vector3(x, y, z).multiplyScalar(0.01)).multiplyScalar(100);
  const pierced = Object.entries(MOVES).filter(([, move]) =>
    Array.from({ length: 40 }, (_, nth) => (nth / 40) * move.lasts).some((seconds) => {
      pose(bones, move.at(seconds));
      bones.root.updateMatrixWorld(true);
      const trunk = new Line3(at('hips', [0, -15, 0]), at('neck'));
      return [6, 12, 18].some((out) => {
        const wand = at('handR', [0, -5, out]);
        return trunk.closestPointToPoint(wand, true, new Vector3()).distanceTo(wand) < TRUNK;
      });
    }),
  );
  expect(pierced.map(([name]) => name).filter((name) => !EMPTY_HANDED.includes(name))).toEqual([]);
});

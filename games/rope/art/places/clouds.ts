import { node } from '../../../../tools/art/nodes.ts';
import { Shape } from '../../../../tools/art/shape/Shape.ts';
import { type Prefab, thinned } from '../prefabs.ts';
import { clip, type Frame } from '../props/clip.ts';
import { farMesh } from './Place.ts';
import { drawCloud } from './sky.ts';

/** Clouds over the end of the road. They drift so slowly that one only notices it after a while. */
export function makeClouds(): Prefab {
  const shape = new Shape();
  for (const [x, y, z, size] of [
    [11, 25, 140, 3.6],
    [-12, 29, 150, 4.4],
    [26, 33, 150, 6],
    [-30, 36, 150, 7],
  ] as const)
    drawCloud(shape, [x, y, z], size);
  const clouds = thinned(farMesh('clouds', shape));
  const root = node('Sky', [0, 0, 0], clouds);
  const drift: Frame[] = [
    [0, [0, 0, 0]],
    [60, [-7, 0.4, 0]],
    [120, [0, 0, 0]],
  ];
  root.userData = { animator: { first: 'drift' } };
  return { root, clips: [clip('drift', [[clouds, drift]])] };
}

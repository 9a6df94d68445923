import type { Object3D, Vector3 } from 'three';
import type { Node2D } from '../../../../engine/flat/Node2D.ts';
import { toStagePoint } from '../../../../engine/world/view.ts';
import type { LevelDirector } from '../LevelDirector.ts';
import { placeOf } from '../space.ts';

/** An enemy and the arrow that points to him at the rim of the lens. */
export interface Arrow {
  node: Object3D;
  jianTou: Node2D;
}

/** Pixels from the middle of the lens from which an enemy counts as out of it. */
const LENS = 320;

/**
 * Where a point of the world is seen from the middle of the lens: how far, and in which direction, in
 * radians, 0 straight up and clockwise.
 */
export function bearingOf(
  level: LevelDirector,
  point: Vector3,
  from: { x: number; y: number },
): { distance: number; angle: number } {
  const seen = toStagePoint(level.scene.mainCamera, point);
  const { x, y } = level.hud!.miaoRoot.fromStage(seen);
  // What lies behind the camera is seen mirrored.
  const side = seen.behind ? -1 : 1;
  const [dx, dy] = [(x - from.x) * side, (y - from.y) * side];
  return {
    distance: seen.behind ? Number.POSITIVE_INFINITY : Math.hypot(dx, dy),
    angle: Math.atan2(dx, -dy),
  };
}

/** Turns the arrow towards its enemy, and shows it while he is out of the lens. */
export function jiantouLook(level: LevelDirector, { node, jianTou }: Arrow): void {
  const { distance, angle } = bearingOf(level, placeOf(node), jianTou);
  jianTou.alpha = distance > LENS ? 1 : 0;
  jianTou.rotation = angle;
}

import { MathUtils, type Object3D, type Vector3 } from 'three';
import type { Node2D } from '../../../../engine/flat/Node2D.ts';
import { isActive } from '../../../../engine/script/life.ts';
import { toStagePoint } from '../../../../engine/world/view.ts';
import type { LevelDirector } from '../LevelDirector.ts';
import { placeOf } from '../space.ts';

/** An arrow of the display, which goes round the lens when it is turned. */
export interface ScopeArrow extends Node2D {
  /** How large it is drawn, 1 at most, and in which row from the rim inwards. */
  lay(size: number, row: number): void;
  /** Its enemy has just hit the player. */
  flare(): void;
}

/** An enemy and the arrow that points to him at the rim of the lens. */
export interface Arrow {
  node: Object3D;
  jianTou: ScopeArrow;
}

/** Pixels from the middle of the lens from which an enemy counts as out of it. */
const LENS = 320;
/** Arrows of enemies from so near to so far away, in units, get smaller down to this size. */
const FAR = { from: 22, to: 60, size: 0.55 };
/** Arrows closer to one another than this, in radians, stand in rows. */
const APART = 0.14;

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

/** Turns all arrows. Nearer enemies have larger ones, and keep the place at the rim. */
export function jianTouLookUpdate(level: LevelDirector): void {
  const eye = placeOf(level.scene.mainCamera);
  const far = new Map(level.jianTouData.map((arrow) => [arrow, placeOf(arrow.node).distanceTo(eye)]));
  const laid: { turned: number; row: number }[] = [];
  for (const [arrow, distance] of [...far].sort(([, one], [, other]) => one - other)) {
    jiantouLook(level, arrow);
    const { jianTou } = arrow;
    if (jianTou.alpha === 0) continue;
    const turned = jianTou.rotation;
    const rows = new Set(
      laid.filter((other) => Math.cos(other.turned - turned) > Math.cos(APART)).map(({ row }) => row),
    );
    let row = 0;
    while (rows.has(row)) row++;
    laid.push({ turned, row });
    jianTou.lay(
      MathUtils.mapLinear(MathUtils.clamp(distance, FAR.from, FAR.to), FAR.from, FAR.to, 1, FAR.size),
      row,
    );
  }
}

/** Turns the arrow towards its enemy, and shows it while he is there and out of the lens. */
export function jiantouLook(level: LevelDirector, { node, jianTou }: Arrow): void {
  const { distance, angle } = bearingOf(level, placeOf(node), jianTou);
  jianTou.alpha = distance > LENS && isActive(node) ? 1 : 0;
  jianTou.rotation = angle;
}

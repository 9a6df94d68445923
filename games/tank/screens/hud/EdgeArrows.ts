import type { Object3D } from 'three';
import type { Node2D } from '../../../../engine/flat/Node2D.ts';
import { Picture } from '../../../../engine/flat/Picture.ts';
import { isActive } from '../../../../engine/script/life.ts';
import { stage } from '../../../../engine/stage/stage.ts';
import { clock } from '../../../../engine/time/Clock.ts';
import { toStagePoint } from '../../../../engine/world/view.ts';
import { placeOf } from '../../battle/space.ts';
import { SceneHub } from '../../scene/SceneHub.ts';

/** Pixels that arrows keep from the picture's edges: clear of counters, buttons and banner. */
const EDGE = { side: 46, top: 260, bottom: 420 };
/** They nudge outwards by so many pixels, once in so many frames. */
const NUDGE = { far: 8, frames: 50 };

/**
 * Points from the picture's edges to enemies who are out of it. In the scope, arrows of its own do that, so these are
 * there while it is down.
 */
export class EdgeArrows {
  private readonly arrows: Picture[] = [];

  constructor(private readonly root: Node2D) {}

  show(enemies: readonly Object3D[]): void {
    const ways = enemies
      .filter(isActive)
      .map(wayTo)
      .filter((way) => way !== undefined);
    for (const [nth, way] of ways.entries()) this.point(this.arrows[nth] ?? this.make(), way);
    for (const spare of this.arrows.slice(ways.length)) spare.visible = false;
  }

  private make(): Picture {
    const arrow = new Picture('UIRes/game/Image_game_14.png');
    arrow.middle = 'pivot';
    arrow.touch = 'none';
    this.arrows.push(arrow);
    return this.root.addChild(arrow);
  }

  private point(arrow: Picture, { x, y }: Way): void {
    const { width, height } = stage;
    const out = NUDGE.far * Math.abs(Math.sin((clock.frame / NUDGE.frames) * Math.PI));
    const [middleX, middleY] = [width / 2, (EDGE.top + height - EDGE.bottom) / 2];
    // As far along the way as the edges let it.
    const far = Math.min((middleX - EDGE.side) / Math.abs(x), (middleY - EDGE.top) / Math.abs(y));
    arrow.visible = true;
    arrow.rotation = Math.atan2(y, x);
    arrow.position.set(middleX + x * (far + out), middleY + y * (far + out));
  }
}

/** A direction on the stage, one long. */
type Way = { x: number; y: number };

/** From the middle of the picture to an enemy who is out of it. */
function wayTo(unit: Object3D): Way | undefined {
  const { x, y, behind } = toStagePoint(SceneHub.mainCamera, placeOf(unit));
  const { width, height } = stage;
  if (!behind && x > 0 && x < width && y > 0 && y < height) return undefined;
  // What lies behind the camera is seen mirrored.
  const side = behind ? -1 : 1;
  const [aside, down] = [(x - width / 2) * side, (y - height / 2) * side];
  const long = Math.hypot(aside, down);
  return { x: aside / long, y: down / long };
}

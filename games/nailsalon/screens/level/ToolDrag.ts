import type { FederatedPointerEvent, PointData } from 'pixi.js';
import type { Node2D } from '../../../../engine/flat/Node2D.ts';
import { followFinger } from '../../../../engine/stage/touches.ts';
import { GameGlobals } from '../../state/GameGlobals.ts';
import { GameTables } from '../../tables/GameTables.ts';
import { theSalon } from '../Salon.ts';

/** Units of the stage for one of the world: tools stay under the finger. */
const PIXELS = 4000;
/** Where tools can go: the pen reaches further to the right. */
const ACROSS = { tool: [-0.07, 0.02], pen: [-0.03, 0.08] } as const;
const ALONG = [0.225, 0.38] as const;

/** Leads the tool, the pen or the sticker by a finger on the table. */
export class ToolDrag {
  private curTouchId = -1;
  private originPiont: PointData = { x: 0, y: 0 };

  constructor(table: Node2D) {
    table.on('pointerdown', this.press, this);
  }

  /** A second finger takes the tool over. */
  private press({ pointerId, global }: FederatedPointerEvent): void {
    if (!GameGlobals.bStart) return;
    this.curTouchId = pointerId;
    this.originPiont = { x: global.x, y: global.y };
    GameGlobals.bMouseMoving = true;
    theSalon().onTouchDown();
    followFinger(pointerId, {
      move: (event) => this.onMoveEvent(pointerId, event.global),
      up: () => this.lift(pointerId),
    });
  }

  private onMoveEvent(finger: number, { x, y }: PointData): void {
    if (finger !== this.curTouchId || !GameGlobals.bStart || !GameGlobals.bMouseMoving) return;
    const [dx, dy] = [x - this.originPiont.x, y - this.originPiont.y];
    this.originPiont = { x, y };
    const { drawColor, drawPaper } = theSalon();
    const { curTool, nGameState } = GameGlobals;
    if (nGameState === GameTables.State_Draw) {
      if (checkPos(dx, dy, ACROSS.pen)) drawColor?.onMouseMove2(dx, dy);
    } else if (nGameState === GameTables.State_Draw2) drawPaper?.onMouseMove2(dx, dy);
    else if (curTool?.visible && checkPos(dx, dy, ACROSS.tool)) {
      curTool.position.x += dx / PIXELS;
      curTool.position.z += dy / PIXELS;
    }
  }

  private lift(finger: number): void {
    if (finger !== this.curTouchId) return;
    this.curTouchId = -1;
    GameGlobals.bMouseMoving = false;
    theSalon().onMouseUp();
  }
}

/** A tool that has left its place can only come back. */
function checkPos(dx: number, dy: number, [left, right]: readonly [number, number]): boolean {
  const at = GameGlobals.curTool?.position;
  if (!at) return false;
  const [far, near] = ALONG;
  return !(
    (dx > 0 && at.x > right) ||
    (dx < 0 && at.x < left) ||
    (dy > 0 && at.z > near) ||
    (dy < 0 && at.z < far)
  );
}

import type { FederatedPointerEvent, PointData } from 'pixi.js';
import type { Node2D } from '../../../../engine/flat/Node2D.ts';
import { isDestroyed } from '../../../../engine/script/life.ts';
import { Lead } from '../../../../engine/stage/Lead.ts';
import { followFinger } from '../../../../engine/stage/touches.ts';
import { GameGlobals } from '../../state/GameGlobals.ts';
import { STAGE_UNITS } from '../../steps/overNail.ts';
import { GameTables } from '../../tables/GameTables.ts';
import { theSalon } from '../Salon.ts';

/** Where tools can go: the pen reaches further to the right. */
const ACROSS = { tool: [-0.07, 0.02], pen: [-0.03, 0.08] } as const;
const ALONG = [0.225, 0.38] as const;

/** Leads the tool, the pen or the sticker by a finger on the table. */
export class ToolDrag {
  private readonly lead = new Lead();
  private originPiont: PointData = { x: 0, y: 0 };

  constructor(private readonly table: Node2D) {
    table.on('pointerdown', this.press, this);
  }

  private press({ pointerId, global }: FederatedPointerEvent): void {
    if (!GameGlobals.bStart) return;
    this.lead.press(pointerId, global);
    this.take(global);
    followFinger(pointerId, {
      move: (event) => this.onMoveEvent(pointerId, event.global),
      up: () => this.lift(pointerId),
    });
  }

  private take({ x, y }: PointData): void {
    this.originPiont = { x, y };
    GameGlobals.bMouseMoving = true;
    theSalon().onTouchDown(this.originPiont);
  }

  private onMoveEvent(finger: number, { x, y }: PointData): void {
    if (!GameGlobals.bStart || isDestroyed(this.table)) return;
    if (this.lead.move(finger, { x, y })) this.take({ x, y });
    if (finger !== this.lead.finger || !GameGlobals.bMouseMoving) return;
    const { originPiont } = this;
    const way = { x: x - originPiont.x, y: y - originPiont.y };
    const { drawColor, drawPaper } = theSalon();
    const { curTool, nGameState } = GameGlobals;
    if (nGameState === GameTables.State_Draw) {
      checkPos(way, ACROSS.pen);
      drawColor?.onMouseMove2(way.x, way.y);
    } else if (nGameState === GameTables.State_Draw2) drawPaper?.onMouseMove2(way.x, way.y);
    else if (curTool?.visible) {
      checkPos(way, ACROSS.tool);
      curTool.position.x += way.x / STAGE_UNITS;
      curTool.position.z += way.y / STAGE_UNITS;
    }
    // A tool that waits at its edge is taken along again when the finger comes back to it.
    originPiont.x += way.x;
    originPiont.y += way.y;
    if (theSalon().onTouchMove({ x, y })) this.originPiont = { x, y };
  }

  private lift(finger: number): void {
    // A thumb that has rested since the customer before takes no tool from the hand that works now.
    if (!this.lead.lift(finger) || isDestroyed(this.table)) return;
    GameGlobals.bMouseMoving = false;
    theSalon().onMouseUp();
    if (this.lead.place && GameGlobals.bStart) this.take(this.lead.place);
  }
}

/** Leaves of a way what the tool may go: up to the edge of its place, however far a swift finger is ahead. */
function checkPos(way: PointData, across: readonly [number, number]): void {
  const at = GameGlobals.curTool?.position;
  way.x = at ? cutOff(at.x, way.x, across) : 0;
  way.y = at ? cutOff(at.z, way.y, ALONG) : 0;
}

/** In pixels. A tool that stands beyond an edge stays where it is, or comes back. */
function cutOff(at: number, way: number, [least, most]: readonly [number, number]): number {
  const to = Math.min(Math.max(at + way / STAGE_UNITS, Math.min(least, at)), Math.max(most, at));
  return (to - at) * STAGE_UNITS;
}

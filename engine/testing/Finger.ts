import type { Node2D } from '../flat/Node2D.ts';
import { makeCanvas } from '../stage/frame.ts';
import { stage } from '../stage/stage.ts';
import { hearTouches } from '../stage/touches.ts';
import { clock } from '../time/Clock.ts';

let canvas: HTMLCanvasElement | undefined;

/** For tests: a finger on the stage, told to the page as a phone tells it. Each act takes one tick. */
export class Finger {
  private x = 0;
  private y = 0;

  constructor(readonly id = 1) {
    if (canvas) return;
    canvas = document.querySelector<HTMLCanvasElement>('canvas#stage') ?? undefined;
    if (canvas) return;
    canvas = makeCanvas('none');
    hearTouches(canvas);
  }

  /** Where it was last. */
  get place(): { x: number; y: number } {
    return { x: this.x, y: this.y };
  }

  down(x: number, y: number): this {
    return this.tell('pointerdown', x, y);
  }

  move(x: number, y: number): this {
    return this.tell('pointermove', x, y);
  }

  up(): this {
    return this.tell('pointerup', this.x, this.y);
  }

  /** The phone takes the finger away, for a call or a notice. */
  cancel(): this {
    return this.tell('pointercancel', this.x, this.y);
  }

  /** Taps the middle of a node, or a point of the stage. */
  tap(where: Node2D | { x: number; y: number }): this {
    const { x, y } = 'toStage' in where ? where.toStage({ x: where.width / 2, y: where.height / 2 }) : where;
    return this.down(x, y).up();
  }

  /** Tells the page without letting time pass, as when a finger is faster than the frames. */
  tell(type: string, x: number, y: number, ticks = 1): this {
    Object.assign(this, { x, y });
    const { left, top, width } = stage.screen;
    const scale = width / stage.width;
    canvas!.dispatchEvent(
      new PointerEvent(type, {
        pointerId: this.id,
        pointerType: 'touch',
        isPrimary: this.id === 1,
        clientX: left + x * scale,
        clientY: top + y * scale,
        button: type === 'pointermove' ? -1 : 0,
        buttons: type === 'pointerup' ? 0 : 1,
        bubbles: true,
        cancelable: true,
      }),
    );
    clock.step(ticks);
    return this;
  }
}

import type { FederatedPointerEvent } from 'pixi.js';
import { Dispatcher } from '../../../engine/Dispatcher.ts';
import type { Button } from '../../../engine/flat/Button.ts';
import type { Node2D } from '../../../engine/flat/Node2D.ts';
import type { Panel } from '../../../engine/flat/Panel.ts';
import { followFinger } from '../../../engine/stage/touches.ts';
import { screenTweens } from '../../../engine/time/Tweens.ts';

/** How far the knob travels, in design units, and how long (ms) it takes to come back. */
const RADIUS = 80;
const WAY_BACK = 300;
const NO_FINGER = -1;

interface Point {
  x: number;
  y: number;
}

/**
 * A joystick that comes to where the finger goes down. It tells how far the knob stands aside, from
 * −1 to 1, and when it is let go.
 */
export class JoystickModule extends Dispatcher {
  static readonly JoystickMoving = 'JoystickMoving';
  static readonly JoystickUp = 'JoystickUp';

  touchId = NO_FINGER;

  private readonly stick: Button;
  private readonly thumb: Node2D | undefined;
  private readonly ring: Node2D;
  private readonly rest: Point;
  private start: Point = { x: 0, y: 0 };
  private last: Point = { x: 0, y: 0 };

  /** `direction` ends the names of the parts: "left". */
  constructor(
    private readonly view: Panel,
    direction: string,
  ) {
    super();
    this.stick = view.child(`stick_${direction}`) as Button;
    this.thumb = this.stick.child('thumb');
    this.ring = view.child(`center_${direction}`)!;
    // They stand where the finger was: its next press is meant for what lies below them.
    this.stick.touch = this.ring.touch = 'none';
    this.rest = { x: this.ring.x + this.ring.width / 2, y: this.ring.y + this.ring.height / 2 };
    view.child(`touch_${direction}`)!.on('pointerdown', this.Trigger, this);
  }

  /** Once nothing is left to steer, it is out of the picture. */
  set seen(on: boolean) {
    this.stick.alpha = this.ring.alpha = on ? 1 : 0;
  }

  /** Begins to follow a finger that has just gone down. */
  Trigger(event: FederatedPointerEvent): void {
    this.emit('MouseDown');
    if (this.touchId !== NO_FINGER) return;
    this.touchId = event.pointerId;
    screenTweens.stop(this.stick);
    const finger = this.view.fromStage(event.global);
    this.start = this.last = this.onScreen(finger);
    this.stick.selected = true;
    this.ring.visible = true;
    centre(this.ring, this.start);
    centre(this.stick, this.start);
    this.point(this.start.x - this.rest.x, this.start.y - this.rest.y);
    followFinger(event.pointerId, {
      move: (moved) => this.move(this.view.fromStage(moved.global)),
      up: () => this.release(),
    });
  }

  private move(finger: Point): void {
    const x = middle(this.stick).x + finger.x - this.last.x - this.start.x;
    const y = middle(this.stick).y + finger.y - this.last.y - this.start.y;
    this.last = finger;
    this.point(x, y);
    const angle = Math.atan2(y, x);
    const offset = { x: limit(x, RADIUS * Math.cos(angle)), y: limit(y, RADIUS * Math.sin(angle)) };
    centre(this.stick, this.onScreen({ x: this.start.x + offset.x, y: this.start.y + offset.y }));
    this.emit(JoystickModule.JoystickMoving, offset.x / RADIUS);
  }

  private release(): void {
    this.touchId = NO_FINGER;
    if (this.thumb) this.thumb.angle += 180;
    this.ring.visible = false;
    const { x, y } = { x: this.rest.x - this.stick.width / 2, y: this.rest.y - this.stick.height / 2 };
    screenTweens.to(this.stick, { x, y }, WAY_BACK, { ease: 'circOut', done: () => this.settle() });
    this.emit(JoystickModule.JoystickUp);
  }

  private settle(): void {
    this.stick.selected = false;
    if (this.thumb) this.thumb.angle = 0;
    this.ring.visible = true;
    centre(this.ring, this.rest);
  }

  private point(x: number, y: number): void {
    if (this.thumb) this.thumb.angle = (Math.atan2(y, x) * 180) / Math.PI + 90;
  }

  private onScreen({ x, y }: Point): Point {
    return { x: Math.max(x, 0), y: Math.min(y, this.view.height) };
  }
}

function limit(offset: number, rim: number): number {
  return Math.abs(offset) > Math.abs(rim) ? rim : offset;
}

function middle(node: Node2D): Point {
  return { x: node.x + node.width / 2, y: node.y + node.height / 2 };
}

function centre(node: Node2D, { x, y }: Point): void {
  node.position.set(x - node.width / 2, y - node.height / 2);
}

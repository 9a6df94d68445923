import type { FederatedPointerEvent } from 'pixi.js';
import { Dispatcher } from '../Dispatcher.ts';
import { followFinger } from '../stage/touches.ts';
import { screenTweens } from '../time/Tweens.ts';
import type { Button } from './Button.ts';
import type { Node2D } from './Node2D.ts';
import type { Panel } from './Panel.ts';

/** How long (ms) the knob takes to come back. */
const WAY_BACK = 300;
const NO_FINGER = -1;
/** A thumb that has gone this far steers, and doesn't only rest there. */
const SLACK = 12;

interface Point {
  x: number;
  y: number;
}

interface JoystickEvents {
  /** Any finger has gone down, also one that it doesn't follow. */
  pressed: [];
  /** Where the knob stands: aside and down, each from −1 to 1. */
  moved: [x: number, y: number];
  released: [];
}

/** The parts of a joystick, all children of one screen. */
export interface JoystickParts {
  /** Where a finger may go down. */
  area: Node2D;
  /** Looks pressed while it is held. A child named "thumb" points where it is pushed, once it is. */
  knob: Button;
  ring: Node2D;
  /** How far the knob travels, in design units. */
  radius: number;
  /** The ring comes back with the knob; else it is there again when the knob has come back. */
  ringStays?: boolean;
}

/** A virtual joystick that comes to where the finger goes down (a floating stick). */
export class Joystick extends Dispatcher<JoystickEvents> {
  touchId = NO_FINGER;

  private readonly stick: Button;
  private readonly thumb: Node2D | undefined;
  private readonly ring: Node2D;
  private readonly radius: number;
  private readonly ringStays: boolean;
  /** Where it rests, from the lower edge up: a phone that is turned changes the height. */
  private readonly resting: Point;
  private start: Point = { x: 0, y: 0 };
  private last: Point = { x: 0, y: 0 };

  constructor(
    private readonly view: Panel,
    { area, knob, ring, radius, ringStays = false }: JoystickParts,
  ) {
    super();
    this.stick = knob;
    this.thumb = knob.child('thumb');
    this.showThumb(0);
    this.ring = ring;
    this.radius = radius;
    this.ringStays = ringStays;
    // They stand where the finger was: its next press is meant for what lies below them.
    this.stick.touch = this.ring.touch = 'none';
    this.resting = { x: ring.x + ring.width / 2, y: view.height - ring.y - ring.height / 2 };
    area.on('pointerdown', this.press, this);
  }

  /** Once nothing is left to steer, it is out of the picture. */
  set seen(on: boolean) {
    this.stick.alpha = this.ring.alpha = on ? 1 : 0;
  }

  /** Begins to follow a finger that has just gone down. */
  press(event: FederatedPointerEvent): void {
    this.emit('pressed');
    if (this.touchId === NO_FINGER) this.follow(event);
    else this.await(event);
  }

  /** Two thumbs take turns: one that came down before the other has left steers once it moves. */
  private await({ pointerId, global: { x, y } }: FederatedPointerEvent): void {
    followFinger(pointerId, {
      move: (now) => {
        const far = Math.hypot(now.global.x - x, now.global.y - y);
        if (this.touchId === NO_FINGER && far > SLACK) this.follow(now);
      },
    });
  }

  private follow(event: FederatedPointerEvent): void {
    this.touchId = event.pointerId;
    screenTweens.stop(this.stick);
    screenTweens.stop(this.ring);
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

  private get rest(): Point {
    return { x: this.resting.x, y: this.view.height - this.resting.y };
  }

  private move(finger: Point): void {
    const x = middle(this.stick).x + finger.x - this.last.x - this.start.x;
    const y = middle(this.stick).y + finger.y - this.last.y - this.start.y;
    this.last = finger;
    this.point(x, y);
    this.showThumb(Math.hypot(x, y));
    const angle = Math.atan2(y, x);
    const offset = {
      x: limit(x, this.radius * Math.cos(angle)),
      y: limit(y, this.radius * Math.sin(angle)),
    };
    centre(this.stick, this.onScreen({ x: this.start.x + offset.x, y: this.start.y + offset.y }));
    this.emit('moved', offset.x / this.radius, offset.y / this.radius);
  }

  private release(): void {
    this.touchId = NO_FINGER;
    if (this.thumb) this.thumb.angle += 180;
    this.showThumb(0);
    this.ring.visible = this.ringStays;
    if (this.ringStays) this.goBack(this.ring);
    this.goBack(this.stick, () => this.settle());
    this.emit('released');
  }

  private goBack(part: Node2D, done?: () => void): void {
    const { x, y } = this.rest;
    const corner = { x: x - part.width / 2, y: y - part.height / 2 };
    screenTweens.to(part, corner, WAY_BACK, { ease: 'circOut', done });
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

  /** In the middle there is nowhere to point to. */
  private showThumb(far: number): void {
    if (this.thumb) this.thumb.visible = far > SLACK;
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

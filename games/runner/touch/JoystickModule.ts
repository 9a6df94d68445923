import type { FederatedPointerEvent } from 'pixi.js';
import { Dispatcher } from '../../../engine/Dispatcher.ts';
import type { Button } from '../../../engine/flat/Button.ts';
import { Joystick } from '../../../engine/flat/Joystick.ts';
import type { Panel } from '../../../engine/flat/Panel.ts';

/** How far the knob travels, in design units. */
const RADIUS = 80;

interface JoystickEvents {
  /** Any finger has gone down, also one that steers nothing. */
  MouseDown: [];
  /** How far the knob stands aside, from −1 to 1. */
  JoystickMoving: [aside: number];
  JoystickUp: [];
}

/** The stick that steers the player, made of the parts of a screen whose names end in `direction`: "left". */
export class JoystickModule extends Dispatcher<JoystickEvents> {
  static readonly JoystickMoving = 'JoystickMoving';
  static readonly JoystickUp = 'JoystickUp';

  private readonly joystick: Joystick;

  constructor(view: Panel, direction: string) {
    super();
    this.joystick = new Joystick(view, {
      area: view.child(`touch_${direction}`)!,
      knob: view.child(`stick_${direction}`) as Button,
      ring: view.child(`center_${direction}`)!,
      radius: RADIUS,
    });
    this.joystick.on('pressed', this, () => this.emit('MouseDown'));
    this.joystick.on('moved', this, (x) => this.emit('JoystickMoving', x));
    this.joystick.on('released', this, () => this.emit('JoystickUp'));
  }

  /** Takes a press on something else for one on the stick. Pledged. */
  Trigger(event: FederatedPointerEvent): void {
    this.joystick.press(event);
  }

  /** Once nothing is left to steer, it is out of the picture. */
  set seen(on: boolean) {
    this.joystick.seen = on;
  }
}

import type { Button } from '../../../../engine/flat/Button.ts';
import { Joystick } from '../../../../engine/flat/Joystick.ts';
import type { Node2D } from '../../../../engine/flat/Node2D.ts';
import type { Panel } from '../../../../engine/flat/Panel.ts';
import { screenTweens } from '../../../../engine/time/Tweens.ts';

/** How far the knob goes, in pixels, and how small all of it is while nobody holds it. */
const RADIUS = 100;
const RESTING = 0.68;
const GROWS_MS = 80;

/** The stick with which the player walks: it comes to where a finger goes down. */
export class Stick {
  /** How far it is pushed, aside and down. */
  readonly vector = { x: 0, y: 0 };

  constructor(view: Panel, area: Node2D, ring: Node2D, knob: Button) {
    const joystick = new Joystick(view, { area, ring, knob, radius: RADIUS, ringStays: true });
    const grow = (size: number) => {
      for (const { scale } of [ring, knob]) screenTweens.to(scale, { x: size, y: size }, GROWS_MS);
    };
    area.on('pointerdown', () => grow(1));
    joystick.on('moved', this, (x, y) => {
      Object.assign(this.vector, { x: x * RADIUS, y: y * RADIUS });
    });
    joystick.on('released', this, () => {
      Object.assign(this.vector, { x: 0, y: 0 });
      grow(RESTING);
    });
  }
}

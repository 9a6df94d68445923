import { beforeEach, describe, expect, it, vi } from 'vitest';
import { buildLayout, type PanelLayout } from '../../../engine/flat/layout.ts';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import type { Panel } from '../../../engine/flat/Panel.ts';
import { stage } from '../../../engine/stage/stage.ts';
import { liftFingers } from '../../../engine/stage/touches.ts';
import { Finger } from '../../../engine/testing/Finger.ts';
import { clock } from '../../../engine/time/Clock.ts';
import { JoystickModule } from './JoystickModule.ts';

const LAYOUT: PanelLayout = {
  is: 'panel',
  name: 'menu',
  width: 750,
  height: 1334,
  children: [
    { is: 'node', name: 'touch_left', y: 600, width: 750, height: 700 },
    { is: 'node', name: 'center_left', x: 255, y: 930, width: 240, height: 240 },
    {
      is: 'button',
      name: 'stick_left',
      x: 311,
      y: 986,
      width: 128,
      height: 128,
      children: [{ is: 'node', name: 'thumb', width: 40, height: 40 }],
    },
  ],
};

let told: (number | 'up')[] = [];
let knob: Node2D;
let joystick: JoystickModule;

beforeEach(() => {
  liftFingers();
  clock.step();
  for (const child of [...stage.children]) child.destroy();
  const view = buildLayout(LAYOUT) as Panel;
  stage.addChild(view);
  knob = view.child('stick_left')!;
  told = [];
  joystick = new JoystickModule(view, 'left');
  joystick.on(JoystickModule.JoystickMoving, told, (x: number) => told.push(Math.round(x * 1000) / 1000));
  joystick.on(JoystickModule.JoystickUp, told, () => told.push('up'));
});

const middle = () => [knob.x + knob.width / 2, knob.y + knob.height / 2].map(Math.round);

describe('the joystick', () => {
  it('comes to the finger and follows its way, also back from beyond the rim', () => {
    const finger = new Finger().down(200, 800);
    expect(middle()).toEqual([200, 800]);
    finger.move(320, 800).move(290, 800).move(290, 700);
    expect(told.slice(0, 2)).toEqual([1, 0.625]);
    finger.up();
    expect(told.at(-1)).toBe('up');
    clock.step(20);
    expect(middle()).toEqual([375, 1050]);
  });

  it('points where it is pushed, and nowhere when the thumb is back in the middle', () => {
    const thumb = knob.child('thumb')!;
    const finger = new Finger().down(200, 800);
    const seen = [280, 202].map((x) => {
      finger.move(x, 800);
      return thumb.visible;
    });
    expect(seen).toEqual([true, false]);
    finger.move(280, 800).up();
    expect(thumb.visible).toBe(false);
  });

  it('says nothing of a tap but its end, and nothing of up and down', () => {
    new Finger().tap({ x: 300, y: 900 });
    expect(told).toEqual(['up']);
    new Finger().down(300, 900).move(300, 700);
    expect(told.at(-1)).toBe(0);
  });

  it('keeps to its finger, and starts anew with the next', () => {
    const finger = new Finger(1).down(300, 900);
    const other = new Finger(2).down(100, 700).move(180, 700);
    other.up();
    expect(told).toEqual([]);
    finger.move(340, 900).up();
    new Finger(3).down(500, 1000).move(460, 1000);
    expect(told).toEqual([0.5, 'up', -0.5]);
  });

  it('goes over to a thumb that came down before the first has left, once it moves', () => {
    const first = new Finger(1).down(300, 900).move(340, 900);
    const second = new Finger(2).down(500, 900).move(520, 900);
    first.up();
    second.move(520, 900).move(560, 900).move(480, 900);
    expect(told.filter((x) => x !== 0)).toEqual([0.5, 'up', 0.5, -0.5]);
    second.up();
    new Finger(3).down(300, 900).move(340, 900).up();
    expect(told.slice(-3)).toEqual(['up', 0.5, 'up']);
  });

  it('takes a press that something else passes on', () => {
    const presses = vi.fn();
    joystick.on('MouseDown', presses, presses);
    const key = new Node2D();
    key.resize(750, 600);
    key.touch = 'solid';
    key.on('pointerdown', joystick.Trigger, joystick);
    stage.addChild(key);
    const finger = new Finger(1).down(300, 100);
    expect(middle()).toEqual([300, 100]);
    new Finger(2).down(400, 200).up();
    finger.move(340, 100).up();
    expect(told).toEqual([0.5, 'up']);
    expect(presses).toHaveBeenCalledTimes(2);
  });

  it('lets go when the phone takes the finger away', () => {
    new Finger().down(300, 900).move(340, 900).cancel();
    expect(told).toEqual([0.5, 'up']);
  });

  it('rests as far above the lower edge when the phone was turned', () => {
    knob.parent!.height += 300;
    new Finger().tap({ x: 300, y: 900 });
    clock.step(20);
    expect(middle()).toEqual([375, 1350]);
  });
});

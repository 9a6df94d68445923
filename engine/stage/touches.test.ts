import { Container } from 'pixi.js';
import { afterEach, describe, expect, it, vi } from 'vitest';
import { Button } from '../flat/Button.ts';
import { Field } from '../flat/Field.ts';
import { Node2D } from '../flat/Node2D.ts';
import { Scroller } from '../flat/Scroller.ts';
import { Finger } from '../testing/Finger.ts';
import { clock } from '../time/Clock.ts';
import { screenTweens } from '../time/Tweens.ts';
import { stage } from './stage.ts';
import { followFinger, liftFingers } from './touches.ts';

const finger = new Finger();
let diary: string[] = [];
const read = () => diary.splice(0).join(' ');

/** A node on the stage that writes down what it hears. */
function pad(name: string, x: number, y: number, size = 100, parent: Node2D = stage): Node2D {
  const node = new Node2D();
  node.name = name;
  node.position.set(x, y);
  node.resize(size, size);
  for (const type of ['pointerdown', 'pointermove', 'pointerup', 'pointerupoutside', 'pointertap'] as const) {
    node.on(type, () => diary.push(`${name}:${type.slice(7)}`));
  }
  parent.addChild(node);
  return node;
}

afterEach(() => {
  liftFingers();
  clock.step();
  for (const child of [...stage.children]) child.destroy();
  diary = [];
});

describe('a finger', () => {
  it('taps what it pressed and left', () => {
    pad('a', 0, 0);
    pad('b', 200, 0);
    finger.down(50, 50).up();
    expect(read()).toBe('a:down a:up a:tap');
    finger.down(50, 50).move(250, 50).up();
    expect(read()).toBe('a:down b:move b:up a:upoutside');
  });

  it('is heard at most once a tick while it moves, and nothing that it does is lost', () => {
    pad('a', 0, 0);
    for (let x = 0; x < 5; x++) finger.tell('pointermove', x, 0, 0);
    finger.tell('pointerdown', 5, 0, 0);
    for (let x = 5; x < 9; x++) finger.tell('pointermove', x, 0, 0);
    finger.tell('pointerup', 9, 0, 0);
    expect(read()).toBe('');
    expect(stage.pointer.x).toBeCloseTo(8);
    clock.step();
    expect(read()).toBe('a:move a:down');
    clock.step();
    expect(read()).toBe('a:move a:up a:tap');
  });

  it('brings up the keyboard by a tap on a field, not by scrolling with it', () => {
    const scroller = new Scroller();
    scroller.resize(300, 400);
    scroller.content.resize(300, 2000);
    const field = new Field();
    field.resize(300, 100);
    field.y = 300;
    scroller.content.addChild(field);
    stage.addChild(scroller);
    finger.down(50, 350);
    for (let y = 350; y > 200; y -= 15) finger.move(50, y);
    finger.up();
    expect(document.querySelector('input')).toBeNull();
    scroller.scroll = 0;
    finger.tap(field);
    expect(document.querySelector('input')).not.toBeNull();
  });

  it('brings up the keyboard also while another finger rests, and trembles', () => {
    const field = new Field();
    field.resize(300, 100);
    stage.addChild(field);
    finger.down(50, 50);
    const thumb = new Finger(2).down(500, 900);
    finger.up();
    expect(document.querySelector('input')).not.toBeNull();
    field.destroy();
    thumb.up();
  });

  it('types where the field is, also after the phone was turned', () => {
    const field = new Field();
    field.resize(300, 100);
    field.stretch = { bottom: 50 };
    stage.addChild(field);
    finger.tap(field);
    const top = () => document.querySelector('input')!.getBoundingClientRect().top;
    const before = top();
    const { height } = stage;
    stage.resize(stage.width, height + 300);
    stage.events.emit('resize');
    expect(top() - before).toBeCloseTo((300 * stage.screen.width) / stage.width, 0);
    stage.resize(stage.width, height);
  });

  it('keeps both taps of a fast double tap', () => {
    pad('a', 0, 0);
    for (const type of ['pointerdown', 'pointerup', 'pointerdown', 'pointerup']) finger.tell(type, 5, 5, 0);
    clock.step();
    expect(read()).toBe('a:down a:up a:tap a:down a:up a:tap');
  });

  it('means the first thing with all of its quick taps, not what has come to its place meanwhile', () => {
    const first = pad('a', 0, 0);
    pad('beside', 60, 0);
    finger.tap(first);
    first.destroy();
    const next = pad('next', 0, 0);
    read();
    finger.tap(next).tap(next).tap(next);
    expect(read()).not.toContain('tap');
    finger.tap({ x: 110, y: 50 });
    expect(read()).toContain('beside:tap');
    clock.step(20);
    finger.tap(next);
    expect(read()).toContain('next:tap');
  });

  it('taps neighbours one after the other, and flicks through a list, as fast as it can', () => {
    const scroller = new Scroller();
    scroller.resize(100, 300);
    stage.addChild(scroller);
    for (let row = 0; row < 99; row++) pad(`${row}`, 0, row * 50, 50, scroller.content);
    scroller.measure();
    for (const y of [45, 55, 45]) finger.tap({ x: 25, y });
    expect(read().match(/\d+:tap/g)).toEqual(['0:tap', '1:tap', '0:tap']);
    for (let flick = 1; flick <= 4; flick++) {
      const before = scroller.scroll;
      finger.down(25, 250);
      for (let y = 225; y > 50; y -= 25) finger.move(25, y);
      finger.up();
      expect(scroller.scroll - before).toBeGreaterThan(100);
    }
  });

  it('lifts without a tap when the phone takes it away, the page is left or hidden', () => {
    pad('a', 0, 0);
    const ends = [() => finger.cancel(), () => window.dispatchEvent(new Event('blur'))];
    for (const end of ends) {
      let lifted = 0;
      finger.down(50, 50);
      followFinger(finger.id, { up: () => lifted++ });
      end();
      clock.step();
      expect([read(), lifted]).toEqual(['a:down a:upoutside', 1]);
      // What the page tells of it later finds it lifted already.
      finger.up();
      expect(read()).toBe('');
    }
  });

  it('is one of several, each with its own press', () => {
    const second = new Finger(2);
    pad('a', 0, 0);
    pad('b', 200, 0);
    const ids: number[] = [];
    stage.on('pointerdown', ({ pointerId }) => ids.push(pointerId));
    finger.down(50, 50);
    second.down(250, 50);
    finger.up();
    second.up();
    expect(read()).toBe('a:down b:down a:up a:tap b:up b:tap');
    expect(ids).toEqual([1, 2]);
    stage.removeAllListeners('pointerdown');
  });
});

describe('what a finger hits', () => {
  it('is stopped by an empty solid node with a size, and by nothing that is switched off, hidden or open', () => {
    pad('below', 0, 0);
    const cover = new Node2D();
    cover.resize(750, 1334);
    cover.zIndex = 9999;
    stage.addChild(cover);
    const hits = () => {
      finger.tap({ x: 50, y: 50 });
      return read() !== '';
    };
    expect(hits()).toBe(true);
    cover.touch = 'solid';
    expect(hits()).toBe(false);
    cover.visible = false;
    expect(hits()).toBe(true);
    cover.visible = true;
    cover.active = false;
    expect(hits()).toBe(true);
    cover.active = true;
    cover.touch = 'none';
    expect(hits()).toBe(true);
  });

  it('is the uppermost by z-order, then by the order of adding, also outside its parent', () => {
    const home = new Node2D();
    stage.addChild(home);
    pad('low', 300, 300, 100, home);
    pad('later', 300, 300);
    finger.tap({ x: 350, y: 350 });
    expect(read()).toBe('later:down later:up later:tap');
    home.zIndex = 1;
    clock.step(20);
    finger.tap({ x: 350, y: 350 });
    expect(read()).toBe('low:down low:up low:tap');
  });

  it('follows turns, scales and clipping, and PixiJS objects keep their own ways', () => {
    const window = new Node2D();
    window.resize(100, 100);
    window.clip = true;
    stage.addChild(window);
    const inner = pad('inner', 80, 0, 100, window);
    finger.tap({ x: 90, y: 50 });
    finger.tap({ x: 150, y: 50 });
    expect(read()).toBe('inner:down inner:up inner:tap');
    window.clip = false;
    window.scale.set(2);
    inner.angle = 90;
    finger.tap({ x: 40, y: 150 });
    expect(read()).toBe('inner:down inner:up inner:tap');
    const plain = new Container();
    plain.hitArea = { contains: (x, y) => x < 500 && y < 500 };
    stage.addChild(plain);
    finger.tap({ x: 40, y: 150 });
    expect(read()).toBe('inner:down inner:up inner:tap');
    plain.eventMode = 'static';
    finger.tap({ x: 40, y: 150 });
    expect(read()).toBe('');
  });
});

describe('a button', () => {
  const button = () => {
    const made = new Button();
    made.resize(200, 100);
    stage.addChild(made);
    made.onTap(null, () => diary.push('tapped'));
    return made;
  };
  const sizeOf = (drawn: Button) => {
    drawn.updateLocalTransform();
    return drawn.localTransform.a;
  };

  it('shrinks under the finger, swells when it is let go, and comes to rest whatever its tap did', () => {
    const start = button();
    start.scale.set(2);
    finger.down(50, 50);
    clock.step(4);
    expect(sizeOf(start)).toBeCloseTo(1.88);
    start.onTap(null, () => start.removeFromParent());
    finger.up();
    clock.step(3);
    expect(sizeOf(start)).toBeGreaterThan(2.03);
    clock.step(10);
    expect([sizeOf(start), read()]).toEqual([2, 'tapped']);
  });

  it('that fades in and grows goes on under a finger, and whoever stops that does not keep it pressed', () => {
    const start = button();
    start.alpha = 0;
    start.scale.set(0.5);
    screenTweens.to<Button>(start, { alpha: 1 }, 200);
    screenTweens.to(start.scale, { x: 2, y: 2 }, 200);
    clock.step(9);
    finger.tap(start);
    clock.step(20);
    expect([start.alpha, sizeOf(start)]).toEqual([1, 2]);
    finger.tap(start);
    clock.step(2);
    screenTweens.stop(start);
    screenTweens.stop(start.scale);
    clock.step(20);
    expect(sizeOf(start)).toBe(2);
  });

  it('that sinks has its own size as long as it is held, also by the second tap of a hurried finger', () => {
    const start = button();
    start.face = { skin: '', down: 'pressed' };
    finger.tap(start);
    clock.step(2);
    finger.down(50, 50);
    clock.step(10);
    expect(sizeOf(start)).toBe(1);
    finger.up();
  });

  it('comes to rest though its tap has failed', () => {
    const start = button();
    const errors = vi.spyOn(window, 'reportError').mockImplementation(() => {});
    start.onTap(null, () => {
      throw new Error('broken');
    });
    finger.tap(start);
    clock.step(20);
    expect([sizeOf(start), errors.mock.calls.length]).toEqual([1, 1]);
    errors.mockRestore();
  });

  it('that is not enabled takes no taps and lets none through', () => {
    pad('below', 0, 0);
    const start = button();
    start.enabled = false;
    finger.tap(start);
    expect(read()).toBe('');
    start.enabled = true;
    finger.tap(start);
    expect(read()).toBe('tapped');
  });
});

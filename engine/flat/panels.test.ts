/*
 * Plays the controllers and transitions of one small panel by stepping the shared clock by hand,
 * so that every moment of a movement can be checked without waiting. A controller sets looks at
 * once, while a transition needs ticks to get on. Each test builds its own panel, and none of them
 * is put onto the stage, which transitions don't need in order to run. Values between two ticks'
 * results are compared loosely, because they come from sums of fractions.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import { stage } from '../stage/stage.ts';
import { clock } from '../time/Clock.ts';
import { Button } from './Button.ts';
import { leave } from './compose.ts';
import { Label } from './Label.ts';
import { buildLayout, type PanelLayout } from './layout.ts';
import type { Panel } from './Panel.ts';

/**
 * Turns milliseconds into frames of a sixtieth of a second, rounded up: 100 ms are 6 steps and 50
 * ms are 3.
 */
const ticks = (ms: number) => clock.step(Math.ceil(ms / (1000 / 60)));

afterEach(() => {
  for (const child of [...stage.children]) child.destroy();
});

/**
 * The first page is empty and so stands for the layout as written. `come` lasts 200 ms in all,
 * with the button moving only in the second half; `wag` goes out and back within its 200 ms.
 */
const box: PanelLayout = {
  is: 'panel',
  name: 'box',
  width: 400,
  height: 300,
  children: [
    {
      is: 'button',
      name: 'yes',
      x: 10,
      width: 100,
      height: 50,
      children: [{ is: 'label', name: 'title', text: '好' }],
    },
    { is: 'label', name: 'note', text: 'rest', color: '#000000' },
  ],
  controllers: [
    {
      name: 'state',
      pages: [{}, { yes: { visible: false }, note: { text: 'one', x: 50 } }, { note: { text: 'two' } }],
    },
  ],
  transitions: [
    {
      name: 'come',
      steps: [
        { on: 'yes', at: 100, ms: 100, from: { shiftY: -60 }, to: { shiftY: 0 } },
        { on: 'note', ms: 200, to: { color: '#ffffff', alpha: 0.5 } },
        { on: 'note', at: 100, to: { text: 'late' }, label: 'word' },
      ],
    },
    { name: 'empty', steps: [] },
    { name: 'leave', steps: leave(['yes', 'note'], { shiftY: 260, alpha: 0 }, { ms: 100, apart: 50 }) },
    { name: 'wag', steps: [{ on: 'yes', ms: 200, to: { angle: 8 }, swings: 1 }] },
  ],
};
/**
 * The layout object is shared by all panels made here, so nothing that is done to one panel may
 * write into it.
 */
const makeBox = () => buildLayout(box) as Panel;

describe('a controller', () => {
  it('sets the looks of each page, and the layout’s own for what a page leaves out', () => {
    const panel = makeBox();
    const [yes, note] = [panel.part('yes', Button), panel.part('note', Label)];
    const looks = () => [yes.visible, note.text, note.x];
    const state = panel.controller('state');
    state.page = 1;
    expect(looks()).toEqual([false, 'one', 50]);
    // Page 2 says nothing of the button or of `x`, so both go back to the layout, not to what page
    // 1 left: visible, and 0.
    state.page = 2;
    expect(looks()).toEqual([true, 'two', 0]);
    yes.visible = false;
    // Choosing the page that is already set still applies it, which undoes the change made by
    // hand.
    state.page = 2;
    expect(looks()).toEqual([true, 'two', 0]);
    panel.controller(0).page = 0;
    expect(looks()).toEqual([true, 'rest', 0]);
    expect(() => panel.controller('nothing')).toThrow('"box"');
  });
});

describe('a transition', () => {
  it('moves named children in a pause, too; what comes later waits where it comes from', () => {
    const panel = makeBox();
    const [yes, note] = [panel.part('yes', Button), panel.part('note', Label)];
    const done = vi.fn();
    clock.pause();
    panel.transition('come').play({ done });
    // The button's step begins only at 100 ms, but it has to stand at its `from` at once, or it
    // would be seen at rest and then jump.
    expect(yes.y).toBe(-60);
    ticks(100);
    // The note is halfway through its 200 ms: alpha is 1 - 0.5 / 2 = 0.75, and the colour is a
    // middle grey that may round either way.
    expect([yes.y, note.text, note.color, note.alpha]).toEqual([
      expect.closeTo(-60),
      'late',
      expect.stringMatching(/#(7f|80){3}/),
      expect.closeTo(0.75),
    ]);
    ticks(50);
    expect(yes.y).toBeCloseTo(-30);
    ticks(50);
    clock.resume();
    expect([yes.y, note.color, done.mock.calls.length, panel.transition('come').playing]).toEqual([
      expect.closeTo(0),
      '#ffffff',
      1,
      false,
    ]);
  });

  it('completes though it is empty, and ends an earlier play first', () => {
    const panel = makeBox();
    const order: string[] = [];
    panel.transition('empty').play({ done: () => order.push('empty') });
    clock.step();
    const come = panel.transition('come');
    come.play({ done: () => order.push('first') });
    ticks(50);
    come.play({ done: () => order.push('second') });
    // No tick lies between the second play and this line, so `first` was reported by the play that
    // replaced it, at 50 of 200 ms.
    expect(order).toEqual(['empty', 'first']);
    ticks(250);
    expect(order).toEqual(['empty', 'first', 'second']);
  });

  it('freezes when stopped, repeats as often as asked, and swings back', () => {
    const panel = makeBox();
    const yes = panel.part('yes', Button);
    const wag = panel.transition('wag');
    const done = vi.fn();
    wag.play({ times: 2, done });
    ticks(100);
    expect(yes.angle).toBeCloseTo(8);
    ticks(100);
    expect(yes.angle).toBeCloseTo(0);
    ticks(100);
    // 300 ms are one and a half rounds: the angle is at its far end again, and `done` waits for
    // the second round to finish.
    expect([yes.angle, done.mock.calls.length]).toEqual([expect.closeTo(8), 0]);
    wag.stop();
    ticks(500);
    expect([yes.angle, done.mock.calls.length]).toEqual([expect.closeTo(8), 0]);
    // Zero times means without end: after 2000 ms, ten rounds, it still plays.
    wag.play({ times: 0 });
    ticks(2000);
    expect(wag.playing).toBe(true);
    // Without end, it rests while nobody sees it.
    ticks(100);
    const before = yes.angle;
    panel.visible = false;
    ticks(50);
    expect(yes.angle).toBe(before);
    panel.visible = true;
    ticks(50);
    expect(yes.angle).not.toBe(before);
    panel.destroy();
    // The end of the panel has to end its endless transition by the next tick, or it would go on
    // moving a destroyed node.
    clock.step();
    expect(wag.playing).toBe(false);
  });

  it('takes values from code by label, for this panel alone', () => {
    const [panel, other] = [makeBox(), makeBox()];
    // The label belongs to the step that sets the text at 100 ms. The other panel comes from the
    // same layout and still gets `late`.
    panel.transition('come').setValue('word', 'set');
    for (const each of [panel, other]) each.transition('come').play();
    ticks(200);
    expect([panel.part('note', Label).text, other.part('note', Label).text]).toEqual(['set', 'late']);
  });

  it('hides a child at the end of its way out, and shows it at the beginning of its way in', () => {
    const panel = buildLayout({
      is: 'panel',
      children: [{ is: 'node', name: 'sign' }],
      transitions: [
        { name: 'out', steps: [{ on: 'sign', ms: 100, to: { alpha: 0, visible: false } }] },
        { name: 'in', steps: [{ on: 'sign', ms: 100, to: { alpha: 1, visible: true } }] },
      ],
    }) as Panel;
    const sign = panel.child('sign')!;
    const looks = (ms: number) => {
      ticks(ms);
      return [sign.visible, Math.round(sign.alpha * 10) / 10];
    };
    panel.transition('out').play();
    // Each call of `looks` moves the clock on, so the order within this list counts: 50 ms first,
    // then the end at 100 ms.
    expect([looks(50), looks(50)]).toEqual([
      [true, 0.5],
      [false, 0],
    ]);
    panel.transition('in').play();
    expect(sign.visible).toBe(true);
    expect([looks(50), looks(50)]).toEqual([
      [true, 0.5],
      [true, 1],
    ]);
  });

  it('written with the short ways leaves from where the children rest, one after the other', () => {
    const panel = makeBox();
    const [yes, note] = [panel.part('yes', Button), panel.part('note', Label)];
    // This value must not be the start of the movement: the note's way out begins from the
    // layout's alpha, 1.
    note.alpha = 0.3;
    panel.transition('leave').play();
    ticks(50);
    // The button is halfway, at 260 / 2 = 130, and the note is just setting out, 50 ms after it.
    // It arrives at 150 ms, when both are checked again.
    expect([yes.shiftY, note.alpha]).toEqual([expect.closeTo(130), 1]);
    ticks(100);
    expect([yes.alpha, note.shiftY]).toEqual([0, 260]);
  });
});

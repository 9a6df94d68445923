import { afterEach, describe, expect, it, vi } from 'vitest';
import { stage } from '../stage/stage.ts';
import { Finger } from '../testing/Finger.ts';
import { clock } from '../time/Clock.ts';
import { Button } from './Button.ts';
import { List } from './List.ts';
import { buildLayout } from './layout.ts';
import type { Panel } from './Panel.ts';

const ticks = (ms: number) => clock.step(Math.ceil(ms / (1000 / 60)));

afterEach(() => {
  for (const child of [...stage.children]) child.destroy();
});

describe('a list', () => {
  const finger = new Finger();
  const makeList = () => {
    const list = new List();
    list.resize(300, 400);
    list.make = (component) =>
      buildLayout({
        is: 'panel',
        name: component,
        width: component === 'header' ? 300 : 100,
        height: component === 'header' ? 50 : 100,
        children: [{ is: 'button', name: 'buy', width: 40, height: 40 }],
      }) as Panel;
    stage.addChild(list);
    return list;
  };

  it('keeps only the items in sight alive, and fills them afresh with their new taps alone', () => {
    const list = makeList();
    const made = vi.spyOn(list as { make: (component: string) => Panel }, 'make');
    const bought: number[] = [];
    list.item = 'cell';
    list.render = (index, item) => {
      item.name = `item_${index}`;
      item.part('buy', Button).onTap(null, () => bought.push(index));
    };
    list.count = 3000;
    expect(list.items.length).toBeLessThan(30);
    list.scrollTo(1500);
    list.refresh();
    expect(list.items.map(({ name }) => name)).toContain('item_1500');
    expect(made.mock.calls.length).toBeLessThan(40);
    finger.tap({ x: 10, y: 10 });
    expect(bought).toEqual([1500]);
  });

  it('follows a finger without tapping, swings on, and comes back from beyond its ends', () => {
    const list = makeList();
    const picked: number[] = [];
    list.onPick = (_, index) => picked.push(index);
    list.take('header');
    for (let at = 0; at < 30; at++) list.take('cell');
    expect(list.items[4]!.position).toMatchObject({ x: 0, y: 150 });
    finger.tap({ x: 150, y: 100 });
    expect(picked).toEqual([2]);

    // Pressed in an item's middle, it stays over the same item all the way.
    finger.down(150, 390);
    for (let y = 390; y > 240; y -= 15) finger.move(150, y);
    finger.up();
    expect(picked).toEqual([2]);
    const let_go = list.scroll;
    expect(let_go).toBeGreaterThan(100);
    ticks(300);
    expect(list.scroll).toBeGreaterThan(let_go + 40);
    // A finger on a moving list stops it, and picks nothing.
    finger.tap({ x: 150, y: 100 });
    expect(picked).toEqual([2]);

    // One that only creeps can be read: a tap picks what lies there.
    list.scrollTo(0);
    finger.down(150, 390);
    for (let y = 390; y > 240; y -= 15) finger.move(150, y);
    finger.up();
    ticks(800);
    const creeping = list.scroll;
    ticks(100);
    expect(list.scroll).toBeGreaterThan(creeping + 5);
    const there = list.indexAt({ x: 150, y: 100 });
    finger.tap({ x: 150, y: 100 });
    expect(picked).toEqual([2, there]);

    list.scrollTo(0);
    finger.down(150, 50);
    for (let y = 50; y < 350; y += 15) finger.move(150, y);
    expect(list.scroll).toBeLessThan(-50);
    finger.up();
    ticks(1000);
    expect(list.scroll).toBe(0);
  });

  it('swings on as far on a slow screen as on a fast one', () => {
    const list = makeList();
    for (let at = 0; at < 300; at++) list.take('cell');
    /** Lets go of the list in full swing, on a screen that shows a frame every few ticks. */
    const fling = (ticksInFrame: number) => {
      list.scrollTo(0);
      finger.down(150, 390);
      for (let y = 390; y > 30; y -= 15 * ticksInFrame) finger.tell('pointermove', 150, y, ticksInFrame);
      finger.up();
      const from = list.scroll;
      ticks(3000);
      return list.scroll - from;
    };
    const usual = fling(1);
    expect(usual).toBeGreaterThan(100);
    expect(fling(3) / usual).toBeCloseTo(1, 1);
    // Who stops before letting go wants it to stay there.
    finger.down(150, 390);
    for (let y = 390; y > 90; y -= 15) finger.move(150, y);
    ticks(200);
    const stopped = list.scroll;
    finger.up();
    ticks(1000);
    expect(list.scroll - stopped).toBeLessThan(10);
  });

  it('scrolls sideways by a finger that goes sideways', () => {
    const list = makeList();
    list.sideways = true;
    list.resize(300, 100);
    for (let at = 0; at < 30; at++) list.take('cell');
    finger.down(250, 50);
    for (let x = 250; x > 100; x -= 15) finger.move(x, 50);
    expect(list.scroll).toBeGreaterThan(100);
    finger.up();
  });

  it('fills no more items once it has ended, though it was moving', () => {
    const list = makeList();
    const render = vi.fn();
    Object.assign(list, { item: 'cell', render, count: 3000 });
    finger.down(150, 350);
    for (let y = 350; y > 50; y -= 30) finger.move(150, y);
    finger.up();
    render.mockClear();
    ticks(50);
    expect(render).toHaveBeenCalled();
    list.destroy();
    render.mockClear();
    ticks(1000);
    expect(render).not.toHaveBeenCalled();
  });

  it('takes its items back into the pool without what they did on a tap', () => {
    const list = makeList();
    const tapped = vi.fn();
    const first = list.take('cell');
    first.onTap(null, tapped);
    list.clear();
    expect(list.take('cell')).toBe(first);
    finger.tap(first);
    expect(tapped).not.toHaveBeenCalled();
  });
});

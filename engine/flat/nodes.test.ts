/*
 * Checks the geometry that 2D nodes, labels and bars keep by themselves: sizes apart from scale,
 * places that follow the parent, a middle to grow about, and texts and fills that fit their room.
 * Most values are read straight after a setter, without a tick of the clock, so the nodes have to
 * answer at once. The expected numbers follow from the sizes given in each test.
 */
import { afterEach, describe, expect, it } from 'vitest';
import { stage } from '../stage/stage.ts';
import type { Bar } from './Bar.ts';
import { Label } from './Label.ts';
import { buildLayout } from './layout.ts';
import { Node2D } from './Node2D.ts';
import { Picture } from './Picture.ts';

afterEach(() => {
  for (const child of [...stage.children]) child.destroy();
});

describe('a 2D node', () => {
  it('has a size that never scales what stands on it, and children counted without its own drawing', () => {
    const picture = new Picture();
    const [first, second] = [new Node2D(), new Node2D()];
    first.name = 'first';
    picture.addChild(first, second);
    picture.resize(200, 100);
    picture.clip = true;
    // A plain PixiJS container changes its scale when its width is set; here the scale stays 1,
    // and the child's own width stays 0.
    expect([picture.scale.x, picture.width, first.width]).toEqual([1, 200, 0]);
    expect([picture.childCount, picture.childAt(0), picture.childAt(2)]).toEqual([2, first, undefined]);
    // The child is already there, so this moves it to the front of the order and adds no second
    // entry.
    picture.addChildAt(second, 0);
    expect([picture.childAt(0), picture.getChildIndex(first), picture.child('first')]).toEqual([
      second,
      1,
      first,
    ]);
    picture.swapChildren(second, first);
    expect([picture.childAt(0), picture.childAt(1)]).toEqual([first, second]);
    picture.removeChildren();
    expect([picture.childCount, picture.clip]).toEqual([0, true]);
  });

  it('keeps its distances when the parent changes its size, also while a transition has moved it', () => {
    const parent = new Node2D();
    parent.resize(750, 1334);
    const put = (stretch: Node2D['stretch']) => {
      const node = new Node2D();
      node.resize(100, 50);
      node.stretch = stretch;
      parent.addChild(node);
      return node;
    };
    const foot = put({ right: 20, bottom: 10 });
    const middle = put({ centerX: 0, centerY: 7 });
    const cover = put({ left: 0, right: 0, top: 0, bottom: 0 });
    // The shift is set before the parent grows, so the new place has to include it: 1624 - 10 - 50
    // = 1564, and 260 more make 1824. The centred node gets (1624 - 50) / 2 + 7 = 794.
    foot.shiftY = 260;
    parent.resize(750, 1624);
    expect([foot.x, foot.y, middle.x, middle.y]).toEqual([630, 1824, 325, 794]);
    expect([cover.width, cover.height]).toEqual([750, 1624]);
    foot.shiftY = 0;
    expect(foot.y).toBe(1564);
  });

  it('grows about its middle wherever its pivot stands', () => {
    const node = new Node2D();
    stage.addChild(node);
    node.resize(100, 60);
    node.middle = 'origin';
    node.position.set(10, 10);
    node.scale.set(2);
    // The middle, at 50 and 30, stays where it would be without the scale: 10 + 50 = 60 and 10 +
    // 30 = 40. With the pivot moved there, the position itself has to be 60 and 40 for the same
    // result.
    expect(node.toStage({ x: 50, y: 30 })).toMatchObject({ x: 60, y: 40 });
    node.pivot.set(50, 30);
    node.position.set(60, 40);
    expect(node.toStage({ x: 50, y: 30 })).toMatchObject({ x: 60, y: 40 });
    expect(node.fromStage({ x: 60, y: 40 })).toMatchObject({ x: 50, y: 30 });
  });
});

describe('a label', () => {
  it('knows its size at once, with lines, wrapping and shrinking', () => {
    const label = new Label('跑酷大赛', { fontSize: 40, lineSpace: 10 });
    expect([label.textHeight, label.height]).toEqual([40, 40]);
    const whole = label.textWidth;
    expect(whole).toBeGreaterThan(120);
    label.text = '跑酷大赛\n跑酷大赛';
    // Two lines of 40 with a space of 10 between them make 90.
    expect(label.textHeight).toBe(90);
    label.text = '跑酷大赛跑酷大赛';
    label.wrap = true;
    // Room for 4.4 characters breaks the eight into two lines of four; without wrapping, the same
    // width is what they shrink to.
    label.width = whole * 1.1;
    expect(label.textHeight).toBe(90);
    label.wrap = false;
    label.shrink = true;
    expect(label.textWidth).toBeCloseTo(whole * 1.1);
    label.text = '';
    expect(label.textWidth).toBe(0);
  });
});

describe('a bar', () => {
  it('keeps its value, draws within itself, and cuts a short fill instead of squeezing it', () => {
    const bar = buildLayout({
      is: 'bar',
      width: 520,
      height: 56,
      value: 50,
      children: [{ is: 'picture', name: 'fill', x: 10, width: 500, height: 44 }],
    }) as Bar;
    const fill = bar.part('fill', Picture);
    expect(fill.width).toBe(250);
    bar.value = 130;
    // The value is held at 100, so the fill gets its full 500 and no more.
    expect([bar.value, fill.width]).toEqual([130, 500]);
    bar.value = 2;
    // Two percent of 500 leaves 10 to be seen, while the picture itself stays 48 wide and is cut.
    expect([fill.width, fill.seenWidth]).toEqual([48, 10]);
    bar.value = 0;
    expect(fill.visible).toBe(false);
    bar.resize(270, 56);
    bar.value = 100;
    // The bar lost 520 - 270 = 250, and the full fill loses as much, which keeps its margins of
    // 10.
    expect(fill.width).toBe(250);
  });
});

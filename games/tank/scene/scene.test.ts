/*
 * Checks the helpers for nodes, angles, random numbers and price signs on small trees built by
 * hand, so that no level has to be loaded. Random draws are replaced by an even row of values,
 * which makes their spread exact instead of likely.
 */
import { Object3D, Vector3 } from 'three';
import { describe, expect, it, vi } from 'vitest';
import { isActive } from '../../../engine/script/life.ts';
import { SceneHub } from './SceneHub.ts';
import { SceneUtil } from './SceneUtil.ts';

/** A named node with its children. */
function tree(name: string, ...children: Object3D[]): Object3D {
  const node = new Object3D();
  node.name = name;
  if (children.length > 0) node.add(...children);
  return node;
}

describe('a node is found by name', () => {
  // `x` lies inside another `x`, and a second `y` lies deeper in a later branch, so the order of
  // the search decides which node is found.
  const inner = tree('x');
  const outer = tree('x', inner);
  const late = tree('y');
  const root = tree('root', tree('a', outer), late, tree('b', tree('y')));

  it.each([
    ['inside before outside', 'x', inner],
    ['in the earlier branch', 'y', late],
    ['never as the root itself', 'root', null],
  ])('%s', (_, name, found) => {
    expect(SceneUtil.getNodeByName(root, name)).toBe(found);
  });
});

it('knows the angle between directions, also where there is none', () => {
  const [x, y] = [new Vector3(2, 0, 0), new Vector3(0, 3, 0)];
  expect(SceneUtil.getAngleVector(x, y)).toBeCloseTo(Math.PI / 2);
  // A direction without length gives 0 / 0, which is NaN; the helper turns that into 0.
  expect(SceneUtil.getAngleVector(x, new Vector3())).toBe(0);
});

it('draws the ends of a range half as often as what is between them', () => {
  const luck = vi.spyOn(Math, 'random');
  const drawn = Array.from({ length: 90 }, (_, at) => {
    // Ninety even steps over the span of 9 give 1.05, 1.15 and so on to 9.95. Five of them round
    // to 1, but ten to 2.
    luck.mockReturnValue((at + 0.5) / 90);
    return SceneHub.RandomInt(1, 10);
  });
  luck.mockRestore();
  const often = (number: number) => drawn.filter((one) => one === number).length;
  expect([1, 2, 9, 10].map(often)).toEqual([5, 10, 10, 5]);
});

it.each([
  [0, '0'],
  [345, '345'],
  [1250, '1D2K'],
  [10_000, ' D0K'],
])('shows a price of %i', (value, signs) => {
  // Each slot holds every single sign, and showing a price leaves the fitting one active. 1250
  // fills four slots with 1, D, 2 and K; 345 needs three, so the fourth is switched off.
  const slots = Array.from({ length: 4 }, () =>
    tree('slot', ...[...'0123456789DK'].map((sign) => tree(sign))),
  );
  SceneUtil.showCostMoney(slots, value, 0.2);
  const seen = slots.filter(isActive).map((slot) => slot.children.find(isActive)?.name ?? ' ');
  expect(seen.join('')).toBe(signs);
});

import { afterEach, expect, test, vi } from 'vitest';
import { Node2D } from '../../engine/flat/Node2D.ts';
import { addScript } from '../../engine/script/life.ts';
import { stage } from '../../engine/stage/stage.ts';
import { ScreenScript } from './ScreenScript.ts';

class Offer extends ScreenScript {
  ask(reward: () => void): void {
    this.watchVideo(reward);
  }
}

afterEach(() => void vi.restoreAllMocks());

test('a video pays once, can be asked for again, and pays no screen that is on its way out', () => {
  const ends: (() => unknown)[] = [];
  vi.spyOn(ScreenScript, 'playVideo').mockImplementation((watched) => void ends.push(watched));
  const node = stage.addChild(new Node2D());
  const offer = addScript(node, Offer);
  const reward = vi.fn();
  for (let time = 0; time < 3; time++) offer.ask(reward);
  expect([ends[0]!(), ends[0]!(), ends[1]!()]).toEqual([true, false, true]);
  offer.isClosing = true;
  expect(ends[2]!()).toBe(false);
  expect(reward).toHaveBeenCalledTimes(2);
  node.destroy();
});

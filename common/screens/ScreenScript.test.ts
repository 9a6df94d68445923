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

test.each([
  ['two videos that were watched pay twice', [1, 0], [true, true]],
  ['one video that answers both requests pays once', [0, 1], [false, true]],
  ['a video that is told again and again pays once', [1, 1, 1], [true, false, false]],
])('who asks for a second video before the first has paid: %s', (_, answered, paid) => {
  const videos: (() => unknown)[] = [];
  vi.spyOn(ScreenScript, 'playVideo').mockImplementation((watched) => void videos.push(watched));
  const node = stage.addChild(new Node2D());
  const offer = addScript(node, Offer);
  const reward = vi.fn();
  for (let time = 0; time < 2; time++) offer.ask(reward);
  expect(answered.map((at) => videos[at]!())).toEqual(paid);
  expect(reward).toHaveBeenCalledTimes(paid.filter(Boolean).length);
  node.destroy();
});

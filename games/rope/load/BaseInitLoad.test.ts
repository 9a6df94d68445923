import { afterEach, expect, test, vi } from 'vitest';
import { BaseInitLoad } from './BaseInitLoad.ts';
import { EResLoadModel } from './EResLoadModel.ts';
import { PUIPack, type TypedUrl } from './PUIPack.ts';
import { ResLoad } from './ResLoad.ts';
import { ResLoadItem } from './ResLoadItem.ts';

afterEach(() => vi.restoreAllMocks());

test('a plan loads its items one after another and tells the share of the whole', async () => {
  const story: unknown[] = [];
  const arrivals: (() => void)[] = [];
  vi.spyOn(ResLoad, 'Load').mockImplementation((urls, _mode, onCompleted, onProgress) => {
    story.push(urls);
    // Half of the first of two items is 0.25 of the plan; half of the second is (1 + 0.5) / 2 =
    // 0.75.
    onProgress?.(0.5);
    arrivals.push(() => onCompleted?.());
  });
  // The hooks write to a variable outside the class, because `loadBefore` already runs in the base
  // constructor, when fields of `Plan` would not be set yet.
  class Plan extends BaseInitLoad {
    protected override loadBefore(): void {
      story.push('prepared');
    }
    protected override getLoadItems(): ResLoadItem[] {
      return [
        new ResLoadItem('a', EResLoadModel.D2, 'first', () => story.push('first is read')),
        new ResLoadItem([{ url: 'b', type: 'image' }], EResLoadModel.D2, 'second'),
      ];
    }
    protected override loadPlan(share: number): void {
      story.push(share);
    }
    protected override loadItemsCom(item: ResLoadItem): void {
      story.push(item.key);
    }
    protected override loadCom(): void {
      story.push('complete');
    }
  }

  const plan = new Plan();
  const finished = new Promise<void>((done) => plan.load(done));
  expect(story).toEqual(['prepared', ['a'], 0.25]);
  arrivals[0]!();
  // The second item needn't start in the same tick as the first one's arrival, so the test waits
  // for its request.
  await vi.waitFor(() => expect(arrivals).toHaveLength(2));
  arrivals[1]!();
  await finished;
  // Skips the three entries checked above. An item's own callback comes before `loadItemsCom`, and
  // `loadCom` comes last.
  expect(story.slice(3)).toEqual(['first is read', 'first', ['b'], 0.75, 'second', 'complete']);
});

// With −1 there is no picture at all, with 0 just the first atlas; 2 adds those ending in `_1` and
// `_2`.
test.each([
  [-1, ['a/Main.bin']],
  [0, ['a/Main.bin', 'a/Main_atlas0.png']],
  [2, ['a/Main.bin', 'a/Main_atlas0.png', 'a/Main_atlas0_1.png', 'a/Main_atlas0_2.png']],
])('a package with %i further pictures names its files', (count, urls) => {
  const list: TypedUrl[] = [];
  new PUIPack('a/Main', count).getResURL(list);
  expect(list.map(({ url }) => url)).toEqual(urls);
});

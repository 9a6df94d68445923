import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Node2D } from '../../engine/flat/Node2D.ts';
import { stage } from '../../engine/stage/stage.ts';
import { storage } from '../../engine/storage.ts';
import { clock } from '../../engine/time/Clock.ts';
import { SdkAD } from '../ads/SdkAD.ts';
import { SdkManager } from '../core/SdkManager.ts';
import type { Answers } from './runtime/ask.ts';
import { finish, startInside } from './testing/startInside.ts';

beforeEach(() => void vi.useFakeTimers());
afterEach(finish);

test('a refused login is explained, and the game goes on', async () => {
  const { host } = await startInside('huawei', { manner: 'refuses' });
  expect(SdkManager.getSystemInfoSync().screenWidth).toBe(stage.width);
  const toast = '需要成功登录才能进入游戏\n请检查网络与登录状态后点击重试';
  expect(host.asked).toContainEqual(['showToast', expect.objectContaining({ title: toast })]);
});

test('a native ad appears after its delay, is counted by the host, and makes way for the next', async () => {
  const { host, wait } = await startInside('huawei', { gameConfig: { nativeDelayShowTime: 3 } });
  const panels: Node2D[] = [];
  const init = vi.fn();
  vi.spyOn(SdkAD.Native, 'getSpot').mockImplementation((async () => {
    const owner = stage.addChild(new Node2D());
    panels.push(owner);
    return { owner, init };
  }) as never);
  const show = async () => {
    const shown = SdkManager.showNativeSpot();
    await wait();
    return shown;
  };

  expect(await show()).toBe(true);
  expect(panels[0]!.visible).toBe(false);
  clock.step(3 * 60 + 1);
  expect(panels[0]!.visible).toBe(true);
  host.handlers.onShow!();
  expect(host.timesAsked('reportAdShow')).toBe(2);

  expect(await show()).toBe(true);
  expect(panels[0]!.destroyed).toBe(true);
  init.mock.lastCall![0].touchCallBack();
  host.handlers.onShow!();
  expect(host.asked.at(-1)).toEqual(['reportAdClick', { adId: 'native' }]);

  host.nativeAds = [];
  expect(await show()).toBe(false);
});

test('why the host asks the player nothing stands in the log, in its own words', async () => {
  const showModal = ({ fail }: Answers) => fail({ data: 'busy' }, 200);
  await startInside('huawei', { runtime: { showModal } });
  const log = vi.spyOn(console, 'log');
  SdkManager.showModal({ title: '?' });
  await vi.advanceTimersByTimeAsync(0);
  expect(log).toHaveBeenLastCalledWith('sdk---', '{"data":"busy"}');
});

test('an account that is ended leaves nothing behind', async () => {
  const { host, wait } = await startInside('huawei');
  storage.set('save', 'level 9');
  SdkManager.clearData();
  await wait();
  expect(storage.get('save')).toBeNull();
  expect(host.asked.map(([call]) => call).slice(-2)).toEqual(['showToast', 'exitApplication']);
});

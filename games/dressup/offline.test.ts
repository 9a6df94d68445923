import { beforeAll, expect, it, vi } from 'vitest';
import { breathe } from '../../common/testing/breathe.ts';
import { loader } from '../../engine/load/loader.ts';
import { seen } from '../../engine/testing/seen.ts';
import { clock } from '../../engine/time/Clock.ts';
import { GameManager } from './save/GameManager.ts';
import { nextGarment } from './save/mystery.ts';
import { POINT_GOLD } from './save/pay.ts';
import { unlockPicture } from './tables/unlockPicture.ts';
import { openGame } from './testing/game.ts';
import { playOn } from './testing/plain.ts';

const MOST_ACTS = 300;

beforeAll(openGame);

it('brings the offer before a run while the player looks at the menu, so that start answers at once', async () => {
  while (!loader.get('TryUse.json') || !loader.get('kit/boxes.png')) await breathe();
  expect(seen('btn_nothank')).toBeUndefined();
});

it('whoever loses the network during a run still gets the photo, the gold and the next wish', async () => {
  vi.spyOn(clock, 'advance').mockImplementation(() => {});
  const playUntil = async (isSo: () => unknown) => {
    for (let act = 0; !isSo() && act < MOST_ACTS; act++) {
      playOn();
      await breathe();
    }
  };
  await playUntil(() => seen('progress_brush'));
  vi.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError('There is no network'));
  const game = GameManager.getIns();
  await playUntil(() => game.realLevel === 1 && seen('btnStart'));
  const { gold, completeness } = game.gameInfo;
  expect([game.realLevel, gold]).toEqual([1, completeness[0]! * POINT_GOLD]);
  const pictures = ['level/1-2.png', unlockPicture(nextGarment())];
  expect(pictures.map((picture) => Boolean(loader.get(picture)))).toEqual([true, true]);
});

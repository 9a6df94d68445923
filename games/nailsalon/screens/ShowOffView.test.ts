import { beforeAll, beforeEach, expect, it } from 'vitest';
import { breathe } from '../../../common/testing/breathe.ts';
import { endVideos, pass, tap } from '../../../common/testing/player.ts';
import type { Picture } from '../../../engine/flat/Picture.ts';
import { seen, text } from '../../../engine/testing/seen.ts';
import { clock } from '../../../engine/time/Clock.ts';
import { UserRecord } from '../save/UserRecord.ts';
import { NailSalonScene } from '../scene/NailSalonScene.ts';
import { GameGlobals } from '../state/GameGlobals.ts';
import { settleWin } from '../state/win.ts';
import { FULL_BAR } from '../steps/Hud.ts';
import { LOST_COINS, VIDEO_RATE } from '../tables/pay.ts';
import { atMenu, beginAnew, goOnUntil, openGame } from '../testing/game.ts';
import { gold, holdGame, play, win } from '../testing/level.ts';
import { playOn } from '../testing/plain.ts';

beforeAll(openGame);
beforeEach(holdGame);

it.each([
  ['before they are claimed', () => {}],
  ['while they fly', () => tap('getBtn')],
])(
  'coins, choices and the next level are there for whoever leaves at the finished hand, %s',
  async (_, act) => {
    await beginAnew({ nCurScene: 4, nShowScene: 4 });
    await win(60);
    act();
    // The next visit begins with what was kept.
    UserRecord.inst.getData();
    settleWin();
    for (const choices of Object.values(GameGlobals.tUnlockData)) choices.fill(0);
    Object.assign(GameGlobals, { nCurScene: 1, nShowScene: 1 });
    GameGlobals.GetCacheData();
    expect([gold(), GameGlobals.nCurScene, GameGlobals.nShowScene]).toEqual([60, 5, 5]);
    expect([4, 5, 6].map((step) => GameGlobals.tUnlockData[step]?.[0])).toEqual([1, 1, 1]);
    // All of it has come: the visit after that brings nothing more.
    settleWin();
    expect([gold(), GameGlobals.nCurScene]).toEqual([60, 5]);
    // Coins in the air lead on to the next level, which shall not be the next test’s.
    pass(2);
  },
);

it.each([
  ['the file', 1],
  ['a finger of its own', 4],
])(
  'a level that ends with %s is won with its last nail, while the hand is still admired',
  async (_, level) => {
    await beginAnew({ nCurScene: level, nShowScene: level });
    while (!GameGlobals.isOver) {
      playOn();
      await breathe();
    }
    expect(seen('ShowOffView')).toBeUndefined();
    // It can't be given up any more, and whoever leaves now has it next time.
    expect(seen('btnReset')).toBeUndefined();
    settleWin();
    expect([gold() > 0, GameGlobals.nShowScene]).toEqual([true, level + 1]);
    // The last mark has its tick before the hand is shown, and the bar stays full.
    await goOnUntil(() => GameGlobals.nStateSteps > GameGlobals.nStateLen);
    pass(0.5);
    const { skin } = seen(`img${Math.min(GameGlobals.nStateLen, 4)}`) as Picture;
    expect([skin, Math.round(seen('progressBar')!.width)]).toEqual(['res/image/state2.png', FULL_BAR]);
    await goOnUntil(() => seen('getBtn'));
  },
);

it.each([
  ['taken', () => tap('getBtn')],
  [
    'tripled',
    () => {
      tap('adGetBtn');
      endVideos();
    },
  ],
])('nobody can begin a video for coins that have been %s', async (_, take) => {
  await beginAnew({ nCurScene: 3, nShowScene: 3 });
  await win(40);
  take();
  tap('adGetBtn', 0.1);
  expect(endVideos()).toBe(0);
  await goOnUntil(atMenu);
});

it('coins that are tripled while the board still counts them stay as they are paid', async () => {
  await beginAnew();
  await play();
  GameGlobals.taskScore = 40;
  NailSalonScene.instance.showEndOff();
  await goOnUntil(() => seen('adGetBtn'));
  pass(0.4);
  tap('adGetBtn');
  endVideos();
  pass(0.1);
  expect(Number(text('scoreTxt'))).toBe(40 * VIDEO_RATE);
  await goOnUntil(atMenu);
});

it('an ad over the finished hand holds back what it has earned, until the hand has been seen', async () => {
  await beginAnew();
  await play();
  NailSalonScene.instance.showEndOff();
  await goOnUntil(() => seen('ShowOffView'));
  clock.pause('ad');
  pass(5);
  expect(seen('getBtn')).toBeUndefined();
  clock.resume('ad');
  pass(0.5);
  expect(seen('getBtn')).toBeUndefined();
  pass(1);
  expect(seen('getBtn')).toBeDefined();
});

it('the older result pays a won and a lost level, and counts the won one, once', async () => {
  const coins: number[] = [];
  for (const [isWon, way] of [
    [true, 'passBtn'],
    [false, 'closeBtn'],
  ] as const) {
    await beginAnew({ nCurScene: 3, nShowScene: 3 });
    await play();
    GameGlobals.taskScore = 40;
    NailSalonScene.instance.onCloseFullAd(isWon);
    await goOnUntil(() => seen(way));
    tap(way, 2);
    await goOnUntil(atMenu);
    coins.push(gold(), GameGlobals.nShowScene, UserRecord.inst.level);
  }
  expect(coins).toEqual([40 * VIDEO_RATE, 4, 2, LOST_COINS, 3, 1]);
});

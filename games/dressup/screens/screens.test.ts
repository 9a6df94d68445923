import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { ScreenScript } from '../../../common/screens/ScreenScript.ts';
import { breathe } from '../../../common/testing/breathe.ts';
import { endVideos, holdVideos, pass, tap } from '../../../common/testing/player.ts';
import { Label } from '../../../engine/flat/Label.ts';
import { buildLayout, type Layout } from '../../../engine/flat/layout.ts';
import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { Picture } from '../../../engine/flat/Picture.ts';
import { bringScripts } from '../../../engine/script/later.ts';
import { getScript } from '../../../engine/script/life.ts';
import { stage } from '../../../engine/stage/stage.ts';
import { storage } from '../../../engine/storage.ts';
import { Finger } from '../../../engine/testing/Finger.ts';
import { seen, text } from '../../../engine/testing/seen.ts';
import { clock } from '../../../engine/time/Clock.ts';
import { FastLinkAdReceiveCheckBox, PlatformT, VideoAdState } from '../../../sdk/index.ts';
import { EventManager } from '../events/EventManager.ts';
import { GameManager } from '../save/GameManager.ts';
import { keepWin } from '../save/mystery.ts';
import {
  adwards,
  BEGIN_ANEW,
  FAIL_GOLD,
  FREE_GOLD,
  ITEM_PRICE,
  LOOK_ON_TRIAL,
  OTHER_HEAD,
  POINT_GOLD,
  SIGN_VIDEO_RATE,
  SKIP_LEVEL,
} from '../save/pay.ts';
import { newRecord, readRecord } from '../save/record.ts';
import { acquire } from '../save/wares.ts';
import { ModelManager } from '../start/ModelManager.ts';
import { openGame } from '../testing/game.ts';
import { SignDialog } from './SignDialog.ts';
import { TipManager } from './TipManager.ts';
import { UIManager } from './UIManager.ts';

const game = GameManager.getIns();
const kept = () => JSON.parse(storage.get('mmCloth_tev') ?? '{}');

beforeAll(async () => {
  await openGame();
  vi.spyOn(clock, 'advance').mockImplementation(() => {});
  holdVideos();
});

beforeEach(() => {
  endVideos(VideoAdState.uncomplete);
  for (const screen of SCREENS) UIManager.close(screen);
  Object.assign(game.gameInfo, newRecord(), { popSignTime: Date.now() });
  for (const key of ['sign_time', 'sign_day']) storage.remove(key);
  for (const offer of [OTHER_HEAD, LOOK_ON_TRIAL, BEGIN_ANEW, SKIP_LEVEL]) offer.use();
  SignDialog.signData = null;
  Object.assign(game, { specialLevel: 0, isTrail: false });
  EventManager.getIns().emit('EVENT_INIT');
  pass(3);
});

const { AdGetDiamond, SHOP, SIGN, RESULT, TRYUSE, MYSTERY, PHOTO, Gift, TRYUSE2 } = UIManager;
const SCREENS = [AdGetDiamond, SHOP, SIGN, RESULT, TRYUSE, MYSTERY, PHOTO, Gift, TRYUSE2];

/** Opens a screen after a run of so many points. */
async function open(screen: string, score = 0): Promise<void> {
  game.score = score;
  expect(await UIManager.open(screen)).toBe(true);
  pass(1);
}

/** All that a video can give. */
const wealth = () => ({
  gold: game.gameInfo.gold,
  done: game.gameInfo.completeness[0] ?? 0,
  isTrail: game.isTrail,
});
const NOTHING = { gold: 0, done: 0, isTrail: false };

describe.each([
  // What, its screen, the points before it, the button with the video, what it gives; the plain way, and what the player
  // has when the video comes after it.
  ['more gold', AdGetDiamond, 0, 'btn_adGet', { gold: FREE_GOLD }, 'btn_close', { gold: FREE_GOLD }],
  ['gold in the shop', SHOP, 0, 'btnVideo', { gold: FREE_GOLD }, 'btnClose', { gold: FREE_GOLD }],
  [
    'five times the gold of a day',
    SIGN,
    0,
    'getMoreBtn',
    { gold: SIGN_VIDEO_RATE * adwards[0] },
    'getBtn',
    { gold: SIGN_VIDEO_RATE * adwards[0] },
  ],
  [
    'the gold of a day that was not signed',
    SIGN,
    0,
    'getMoreBtn',
    { gold: SIGN_VIDEO_RATE * adwards[0] },
    'closeBtn',
    { gold: SIGN_VIDEO_RATE * adwards[0] },
  ],
  ['a level that was lost', RESULT, 0, 'btnSkip', { done: 3 }, 'btnRestart', { gold: FAIL_GOLD }],
  ['another look', TRYUSE, 0, 'btn_free', { isTrail: true }, 'btn_nothank', {}],
  [
    'gold of the wheel',
    RESULT,
    3,
    'btn_duobeilingqu',
    { gold: 3 * 3 * POINT_GOLD, done: 3 },
    'btn_putonglingqu',
    { gold: 3 * 3 * POINT_GOLD, done: 3 },
  ],
])('the video for %s', (_, screen, score, button, gift, plain, late) => {
  beforeEach(() => open(screen, score));

  it('gives it once, however often it was asked for, and nothing when it was not seen to its end', () => {
    const before = wealth();
    tap(button);
    endVideos(VideoAdState.uncomplete);
    expect(wealth()).toEqual(before);
    tap(button, 2);
    endVideos();
    const gifts = { ...NOTHING, ...gift };
    expect(wealth()).toEqual(gifts);
    pass(3);
    expect(wealth()).toEqual(gifts);
  });

  it('gives who has gone on before its end what he keeps for good, once', () => {
    tap(button);
    tap(plain, 2);
    endVideos();
    pass(3);
    endVideos();
    expect(wealth()).toEqual({ ...NOTHING, ...late });
    expect(seen(plain)).toBeUndefined();
  });

  it('is not played any more for who has just gone on without it', () => {
    const offer = seen(button)!;
    tap(plain);
    new Finger().tap(offer);
    expect(endVideos()).toBe(0);
  });
});

it.each([
  [SIGN, 'getMoreBtn', 'closeBtn'],
  [Gift, 'btnReceive', 'btnClose'],
])(
  'a video that comes when %s is open again leaves nothing there to be had twice',
  async (screen, video, close) => {
    await open(screen);
    tap(video);
    tap(close);
    pass(1);
    await open(screen);
    endVideos();
    pass(1);
    const { gold, special } = structuredClone(game.gameInfo);
    if (seen(video)) tap(video);
    expect([endVideos(), Boolean(seen(video))]).toEqual([0, false]);
    expect(game.gameInfo).toMatchObject({ gold, special });
  },
);

it.each([
  ['level/1-1.png', [false, false, false]],
  ['level/1-1.png', [true, false, true]],
  [undefined, [true, true, true]],
])(
  'whoever has missed something sees at the result what was asked for, and what is wrong: %s, %o',
  async (card, met) => {
    const wares = ['special', 'color', 'pattern'] as const;
    game.wishes = wares.map((ware, at) => ({ ware, isMet: met[at]! }));
    await open(RESULT, met.filter(Boolean).length);
    const purpose = seen('spPurpose', seen('Result'));
    expect(purpose?.part('imgPurpose', Picture).skin).toBe(card);
    if (!purpose) return;
    const marks = [...wares, 'jewelry'].map(
      (ware) => seen(ware, purpose) && !seen('missed', seen(ware, purpose)),
    );
    expect(marks).toEqual([...met, undefined]);
  },
);

describe('a video for what counts only now, which ends when its player has gone on without it', () => {
  const swipe = () => {
    new Finger().down(500, 600).move(200, 600).up();
    pass(4);
  };
  const begin = (event: 'EVENT_INIT' | 'EVENT_START') => {
    EventManager.getIns().emit(event);
    pass(3);
  };

  it.each<
    [string, reach: () => unknown, key: string, mark: string, leave: () => unknown, has: () => unknown]
  >([
    [
      'another head',
      () => {
        begin('EVENT_INIT');
        swipe();
      },
      'btnStart',
      'vocStart',
      // After the last head comes the level's own again.
      () => {
        while (seen('vocStart')) swipe();
      },
      () => seen('btn_free'),
    ],
    [
      'another look',
      () => open(TRYUSE),
      'btn_free',
      'video_ad',
      () => tap('btn_nothank'),
      () => game.isTrail,
    ],
    [
      'beginning anew',
      () => begin('EVENT_START'),
      'btnRestart',
      'video_ad',
      () => {
        tap('slot0');
        tap('btn_next');
      },
      () => seen('btnStart'),
    ],
    [
      'passing a lost level',
      () => open(RESULT),
      'btnSkip',
      'video_ad',
      () => tap('btnRestart'),
      () => game.gameInfo.completeness[0],
    ],
  ])('pays for the next time: %s', async (_, reach, key, mark, leave, has) => {
    const costsVideo = () => Boolean(seen(mark, seen(key)));
    await reach();
    expect(costsVideo()).toBe(true);
    tap(key);
    await leave();
    pass(1);
    await breathe();
    pass(3);
    expect([endVideos(), Boolean(has())]).toEqual([1, false]);
    await reach();
    expect(costsVideo()).toBe(false);
    tap(key);
    await breathe();
    expect([endVideos(), Boolean(has())]).toEqual([0, true]);
    for (const screen of SCREENS) UIManager.close(screen);
    await reach();
    expect(costsVideo()).toBe(true);
  });

  it('leaves no word of a video on an offer that is open by then, nor on the next one', async () => {
    const words = () => ['offer', 'btn_use', 'checkBox'].filter((name) => seen(name));
    vi.spyOn(FastLinkAdReceiveCheckBox.ins, 'isShowCheckBox').mockReturnValue(true);
    await open(TRYUSE);
    tap('btn_free');
    UIManager.close(TRYUSE);
    await open(TRYUSE);
    expect(words()).toEqual(['offer', 'btn_use', 'checkBox']);
    endVideos();
    expect(words()).toEqual([]);
    UIManager.close(TRYUSE);
    await open(TRYUSE);
    expect([words(), Boolean(seen('btn_nothank'))]).toEqual([[], true]);
    vi.mocked(FastLinkAdReceiveCheckBox.ins.isShowCheckBox).mockRestore();
  });
});

it('the shop and the keys behind it show at once what is bought there, and what a late video brings', async () => {
  game.gameInfo.gold = 3 * ITEM_PRICE;
  await open(SHOP);
  for (const tab of ['tab1', 'tab2', 'tab3']) {
    tap(tab);
    tap('item3');
    tap('btnBuy');
  }
  const counts = () =>
    ['btnColor', 'btnPattern', 'btnJewelry'].map((key) => seen(key)!.part('text1', Label).text);
  expect(counts()).toEqual(['4+', '4+', '4+']);
  tap('item4');
  expect(text('txtBuy')).toBe(`${ITEM_PRICE} 解锁`);
  acquire('pattern', 5);
  expect([text('txtBuy'), ...counts()]).toEqual(['使用中', '4+', '5+', '4+']);
});

it('no can hangs beside the empty stand when somebody begins anew', () => {
  const isCanSeen = () => {
    const names: string[] = [];
    ModelManager.getIns()
      .getRes('Main')
      .traverseVisible(({ name }) => names.push(name));
    return names.includes('pengqi 1');
  };
  EventManager.getIns().emit('EVENT_SKIP_LEVEL', 1);
  for (const name of ['slot0', 'btn_next', 'slot0']) {
    pass(3);
    tap(name);
  }
  expect(isCanSeen()).toBe(true);
  EventManager.getIns().emit('EVENT_INIT');
  expect(isCanSeen()).toBe(false);
});

it('on a short phone, the shop lets a piece of its next goods be seen', async () => {
  await open(SHOP);
  const list = seen('list')!;
  const { y } = list.fromStage(seen('item9')!.toStage({ x: 0, y: 0 }));
  expect(list.height - y).toBeGreaterThan(40);
});

it('starts no video for who taps again to leave the photo, while the result comes in', async () => {
  game.score = 3;
  await UIManager.open(PHOTO);
  pass(1);
  tap('btnContinue');
  while (!seen('btn_duobeilingqu')) await breathe();
  pass(0.4);
  tap('btn_duobeilingqu');
  expect(endVideos()).toBe(0);
  pass(0.4);
  tap('btn_duobeilingqu');
  expect(endVideos()).toBe(1);
});

it('her head is paid by a video that comes into the shop, and the run waits for who is there', async () => {
  new Finger().down(500, 600).move(200, 600).up();
  pass(4);
  tap('btnStart');
  tap('btnPattern');
  await breathe();
  pass(1);
  expect(endVideos()).toBe(1);
  await breathe();
  expect([Boolean(seen('btn_free')), Boolean(seen('btnBuy'))]).toEqual([false, true]);
  tap('btnClose');
  pass(1);
  tap('btnStart');
  await breathe();
  expect([endVideos(), Boolean(seen('btn_free'))]).toEqual([0, true]);
});

it('a phone that is turned before the photo shows it whole, with the way on where it always is', async () => {
  const { width, height } = stage;
  const turn = (to: number) => {
    stage.resize(width, to);
    stage.events.emit('resize');
  };
  const wayOn = () => seen('btnContinue')!.toStage({ x: 0, y: 0 }).y;
  await open(PHOTO);
  const usual = wayOn();
  UIManager.close(PHOTO);
  turn(height + 290);
  await open(PHOTO);
  expect(wayOn()).toBeGreaterThan(usual + 100);
  turn(height);
  expect(wayOn()).toBeCloseTo(usual);
  const photo = seen('spPhoto') as Picture;
  expect(photo.texture.height / photo.texture.width).toBeCloseTo(photo.height / photo.width, 1);
});

describe('the phone hears which level begins', () => {
  const begun: unknown[][] = [];

  beforeEach(() => {
    begun.length = 0;
    vi.spyOn(globalThis.tavoSdk!, 'onGameStart').mockImplementation((...level) => void begun.push(level));
  });

  it('once, however hurriedly another look is declined', async () => {
    await open(TRYUSE);
    tap('btn_nothank', 3);
    pass(2);
    expect(begun).toEqual([['level', 1]]);
  });

  it('also after a look on trial that was lost, and is made again', async () => {
    EventManager.getIns().emit('EVENT_SKIP_LEVEL', 7);
    game.isTrail = true;
    pass(3);
    await open(RESULT);
    tap('btnRestart');
    await vi.waitUntil(() => {
      pass(0.1);
      return seen('txtLevel');
    });
    expect(text('txtLevel')).toBe('第 7 关');
    pass(3);
    await open(TRYUSE);
    tap('btn_nothank');
    expect(begun).toEqual([['level', 7]]);
  });

  it('but not of a garment that is made straight from the shop', async () => {
    game.gameInfo.special = [1];
    await open(SHOP);
    tap('btnBuy');
    expect([game.specialLevel, begun]).toEqual([1, []]);
  });
});

it('a screen that nobody waits for any more does not come, and ends no other', async () => {
  await open(SHOP);
  expect(await UIManager.open(SIGN, {}, true, () => false)).toBe(false);
  expect([Boolean(seen('btnVideo')), Boolean(seen('getBtn'))]).toEqual([true, false]);
});

it('gold is counted in one place, also while a screen lies over the home view', async () => {
  const home = seen('btnSign')!.parent as Node2D;
  const isCountedAtHome = () => Boolean(seen('spGold', home));
  expect(isCountedAtHome()).toBe(true);
  await open(SIGN);
  expect([Boolean(seen('spGold')), isCountedAtHome()]).toEqual([true, false]);
  UIManager.close(SIGN);
  expect(isCountedAtHome()).toBe(true);
});

it('the sign-in that comes by itself takes no offer away but waits for the next customer, and does not stay over a run', async () => {
  const arrive = async () => {
    EventManager.getIns().emit('EVENT_INIT');
    pass(3);
    await breathe();
    return [Boolean(seen('btn_nothank')), Boolean(seen('getBtn'))];
  };
  game.gameInfo.popSignTime = 0;
  await open(TRYUSE);
  expect(await arrive()).toEqual([true, false]);
  UIManager.close(TRYUSE);
  expect(await arrive()).toEqual([false, true]);
  expect(kept().popSignTime).toBeGreaterThan(0);
  EventManager.getIns().emit('EVENT_START');
  expect(seen('getBtn')).toBeUndefined();
});

it('the hall hears of the switches as the settings close, unless it has yet to tell its own', async () => {
  const tell = vi.spyOn(PlatformT, 'updateH5Data').mockReturnValue();
  const told = [];
  for (const loaded of [false, true]) {
    PlatformT.loaded = loaded;
    await open(UIManager.SETTING);
    tap('btnClose');
    pass(1);
    told.push(tell.mock.calls.length);
  }
  PlatformT.loaded = false;
  tell.mockRestore();
  expect(told).toEqual([0, 1]);
});

describe('the mystery garment', () => {
  /** What the player has who closes the page now and comes back. */
  const nextVisit = () => readRecord(storage.get('mmCloth_tev'));

  beforeEach(() => {
    game.gameInfo.completeness = [3, 3, 3, 3];
    EventManager.getIns().emit('EVENT_INIT');
    pass(3);
  });

  it('comes with the fifth level, and stays, as all that was won, also for who leaves before the result', async () => {
    const won = { special: [1], gold: 3 * POINT_GOLD, completeness: [3, 3, 3, 3, 3] };
    game.score = 3;
    keepWin();
    expect(nextVisit()).toMatchObject(won);
    await open(MYSTERY, 3);
    await vi.waitUntil(() => {
      pass(0.1);
      return seen('btnContinue');
    });
    pass(1);
    tap('btnContinue', 2);
    await vi.waitUntil(() => {
      pass(0.1);
      return seen('btn_putonglingqu');
    });
    expect(nextVisit()).toMatchObject(won);
    pass(1);
    tap('btn_putonglingqu');
    expect(nextVisit()).toMatchObject(won);
  });

  it('comes, too, when a video has passed the fifth level, and leads on to the next one', async () => {
    await open(RESULT);
    tap('btnSkip');
    endVideos();
    await vi.waitUntil(() => seen('txtRatio'));
    expect(nextVisit()).toMatchObject({ special: [1], completeness: [3, 3, 3, 3, 3] });
    pass(1.5);
    expect(seen('garment')).toBeTruthy();
    await vi.waitUntil(() => {
      pass(0.1);
      return !seen('txtRatio');
    });
    expect([seen('btnContinue'), text('txtLevel')]).toEqual([undefined, '第 6 关']);
  });

  it('stays as close as the screen has said, also after a look on trial that was made before', async () => {
    game.gameInfo.completeness = [3, 3];
    const rates: (string | undefined)[] = [];
    for (const level of [1, undefined]) {
      EventManager.getIns().emit('EVENT_INIT', level);
      pass(3);
      game.score = 3;
      keepWin();
      await UIManager.open(MYSTERY);
      rates.push(text('txtRatio'));
      UIManager.close(MYSTERY);
    }
    expect(rates).toEqual(['解锁率：40%', '解锁率：60%']);
  });

  it('is announced for a second, also when there is none left and the photo comes earlier', async () => {
    const isTold = () => stage.children.some(({ children }) => (children[1] as Label)?.text === '解锁成功~~');
    game.gameInfo.special = [1, 2, 3, 4, 5, 6, 7, 8];
    await open(MYSTERY, 3);
    pass(0.6);
    await vi.waitUntil(() => seen('btnContinue'));
    expect(isTold()).toBe(true);
    pass(0.5);
    expect(isTold()).toBe(false);
  });

  it('waits in the dark while an ad covers it', async () => {
    game.score = 3;
    await UIManager.open(MYSTERY);
    clock.pause('phone');
    pass(5);
    const covered = text('txtRatio');
    clock.resume('phone');
    pass(2);
    expect([covered, text('txtRatio')]).toEqual(['解锁率：80%', '解锁率：100%']);
  });

  it('comes a fifth further out of the dark with each level, evenly', async () => {
    game.gameInfo.completeness = [3];
    await UIManager.open(MYSTERY);
    const rates = Array.from({ length: 15 }, () => {
      const rate = Number(/\d+/.exec(text('txtRatio')!));
      pass(0.1);
      return rate;
    });
    expect(rates).toEqual([...rates].sort((one, other) => one - other));
    expect([rates[0], rates.at(-1)]).toEqual([20, 40]);
  });
});

it('a layout may hold a whole screen as a part of it', async () => {
  const layout: Layout = { is: 'node', width: 720, height: 1280, scripts: [{ is: 'ui.SettingUI' }] };
  await bringScripts(layout);
  const holder = stage.addChild(buildLayout(layout));
  await vi.waitUntil(() => seen('btnRock', holder));
  holder.destroy();
});

it('all words of a tip stand on its plate', () => {
  TipManager.Ins.showMsgTip('观看完整视频才能重新开始');
  const [plate, words] = stage.children.at(-1)!.children as [Node2D, Label];
  expect(words.textWidth).toBeLessThanOrEqual(plate.width);
});

const DAY_MS = 24 * 60 * 60 * 1000;

describe('gifts', () => {
  it('come one a day, hold what is missing, and the next one waits for tomorrow', async () => {
    game.gameInfo.special = [11];
    await open(Gift);
    expect(text('spTitle')).toBe('清凉一夏');
    tap('btnReceive', 2);
    endVideos();
    endVideos();
    expect(kept()).toMatchObject({
      special: [11],
      pattern: [1, 2, 3],
      color: [1, 2, 3, 5],
      jewelry: [1, 2, 3, 9],
      giftReceive: [0],
    });
    expect(seen('spReceiveEnd') && !seen('btnReceive')).toBe(true);
    tap('btnRight');
    pass(1);
    expect([text('spTitle'), Boolean(seen('spText2')), seen('btnReceive')]).toEqual([
      '丛林探险',
      true,
      undefined,
    ]);
    game.gameInfo.giftReceiveTime -= DAY_MS;
    UIManager.close(Gift);
    await open(Gift);
    expect([text('spTitle'), Boolean(seen('btnReceive'))]).toEqual(['丛林探险', true]);
  });

  it('are what the video was asked for, whatever is looked at when it comes', async () => {
    await open(Gift);
    tap('btnReceive');
    tap('btnRight');
    pass(1);
    endVideos();
    expect([kept().giftReceive, text('spTitle'), Boolean(seen('spReceiveEnd'))]).toEqual([
      [0],
      '清凉一夏',
      true,
    ]);
  });

  it('lie in a ring, and none can be taken while it moves', async () => {
    await open(Gift);
    tap('btnLeft');
    expect(seen('btnReceive')).toBeUndefined();
    pass(1);
    expect(text('spTitle')).toBe('轻舞精灵');
    tap('btnRight');
    pass(1);
    expect(text('spTitle')).toBe('清凉一夏');
  });
});

describe('the older offer', () => {
  it.each([
    ['goes on through its looks within a day', 5, 0, { special: 11 }, 6],
    ['begins anew on another day', 5, DAY_MS, { special: 0, gate: 56 }, 1],
    ['begins anew after the last look', 16, 0, { special: 0, gate: 57 }, 0],
  ])('%s', async (_, trial, ago, offer, next) => {
    Object.assign(game.gameInfo, { trial, popTrailTime: Date.now() - ago });
    await open(TRYUSE2);
    expect(getScript(stage.child('TryUseDialog')!, ScreenScript)).toMatchObject(offer);
    // Without its tick, the lower button leads to the video, too.
    tap('selectImg');
    tap('passBtn');
    endVideos();
    expect([game.isTrail, kept().trial]).toEqual([true, next]);
  });
});

import { Texture } from 'pixi.js';
import { afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { breathe } from '../../../common/testing/breathe.ts';
import { endVideos, holdVideos, pass, tap } from '../../../common/testing/player.ts';
import { Picture } from '../../../engine/flat/Picture.ts';
import { loader } from '../../../engine/load/loader.ts';
import { findNode } from '../../../engine/script/find.ts';
import { storage } from '../../../engine/storage.ts';
import { Finger } from '../../../engine/testing/Finger.ts';
import { seen } from '../../../engine/testing/seen.ts';
import { clock } from '../../../engine/time/Clock.ts';
import { textureOf } from '../../../engine/world/textures.ts';
import { toStagePoint } from '../../../engine/world/view.ts';
import { VideoAdState } from '../../../sdk/index.ts';
import { UserRecord } from '../save/UserRecord.ts';
import { NailSalonScene } from '../scene/NailSalonScene.ts';
import { materialOf, picture, picturePath } from '../scene/wear.ts';
import { GameGlobals } from '../state/GameGlobals.ts';
import { Filing } from '../state/phases.ts';
import { settleWin } from '../state/win.ts';
import { FULL_BAR } from '../steps/Hud.ts';
import { GameTables, ToolState } from '../tables/GameTables.ts';
import { LEVEL_TABLE, type LevelTable } from '../tables/LevelRecord.ts';
import { ScenePaths } from '../tables/paths.ts';
import { adwards, LOST_COINS, TRIAL_COINS, VIDEO_RATE } from '../tables/pay.ts';
import { atMenu, beginAnew, goOnUntil, openGame } from '../testing/game.ts';
import { playOn } from '../testing/plain.ts';
import { SceneHelper } from './SceneHelper.ts';

/** Whoever does just what he is shown is done by then. */
const PATIENT_SECONDS = 40;

const gold = () => UserRecord.inst.gold;

beforeAll(openGame);
beforeEach(() => {
  vi.spyOn(clock, 'advance').mockImplementation(() => {});
  holdVideos();
});
afterEach(() => {
  endVideos(VideoAdState.uncomplete);
  vi.restoreAllMocks();
});

/** From the menu into its level. */
async function play(): Promise<void> {
  tap('btnPlayer');
  await goOnUntil(() => GameGlobals.bStart);
}

/** The level is won, with so many points. */
async function win(points: number): Promise<void> {
  await play();
  GameGlobals.taskScore = points;
  NailSalonScene.instance.showEndOff();
  await goOnUntil(() => seen('getBtn'));
  pass(2);
}

/** Something to be had for a video. */
interface Offer {
  name: string;
  /** From the menu to where it is offered. */
  reach(): Promise<void>;
  /** What asks for the video, and what leads on without it. */
  video: string;
  without: string;
  /** What the player has of it: at first, after a video, and when it was left. */
  has(): unknown;
  at: { first: unknown; paid: unknown; left: unknown };
}

const OFFERS: Offer[] = [
  {
    name: 'a drill in the shop',
    reach: async () => {
      tap('btnShop');
      await goOnUntil(() => seen('cell4'));
      pass(1);
      tap('cell4');
    },
    video: 'videoBtn',
    without: 'closeBtn',
    has: () => GameGlobals.shopTools[GameTables.State_Cut]![4],
    at: { first: ToolState.locked, paid: ToolState.inUse, left: ToolState.locked },
  },
  {
    name: 'the double gift of a day',
    reach: async () => {
      tap('btnSign');
      await goOnUntil(() => seen('getBtn'));
    },
    video: 'getMoreBtn',
    without: 'getBtn',
    has: gold,
    at: { first: 0, paid: 2 * Number(adwards[0]), left: Number(adwards[0]) },
  },
  {
    name: 'a special customer',
    reach: async () => {
      GameGlobals.notfirstGameTry = true;
      tap('btnPlayer');
      await goOnUntil(() => seen('passBtn'));
    },
    video: 'videoBtn',
    without: 'passBtn',
    has: () => GameGlobals.bTryUse,
    at: { first: false, paid: true, left: false },
  },
  {
    name: 'three times the coins of a level',
    reach: () => win(40),
    video: 'adGetBtn',
    without: 'getBtn',
    has: gold,
    at: { first: 0, paid: 40 * VIDEO_RATE, left: 40 },
  },
  {
    name: 'a locked polish',
    reach: async () => {
      GameGlobals.tUnlockData[2]!.fill(0);
      await play();
      await goOnUntil(() => seen('cell1'));
      pass(0.5);
    },
    video: 'cell1',
    without: 'cell0',
    has: () => GameGlobals.nLookSelect,
    at: { first: 0, paid: 1, left: 0 },
  },
];

describe.each(OFFERS)('$name for a video', ({ reach, video, without, has, at }) => {
  // The third level begins with the polish.
  beforeEach(async () => {
    await beginAnew({ nCurScene: 3 });
    await reach();
    expect(has()).toEqual(at.first);
  });

  it('is had once, after it was turned down and however often it was asked for', () => {
    tap(video);
    endVideos(VideoAdState.uncomplete);
    expect(has()).toEqual(at.first);
    tap(video, 3);
    expect(endVideos()).toBeGreaterThan(0);
    expect(has()).toEqual(at.paid);
    pass(1);
    expect(has()).toEqual(at.paid);
  });

  it('doesn’t come when the video ends after the player has gone on', async () => {
    tap(video);
    await goOnUntil(() => seen(without));
    tap(without, 2);
    endVideos();
    pass(1);
    expect(has()).toEqual(at.left);
  });
});

it('a special customer is the one that was shown, with everything free, and doesn’t count as a level', async () => {
  await beginAnew({ nCurScene: 3, nShowScene: 3, notfirstGameTry: true });
  tap('btnPlayer');
  await goOnUntil(() => seen('passBtn'));
  const offered = GameGlobals.nTryuseScene;
  tap('videoBtn');
  endVideos();
  await goOnUntil(() => GameGlobals.bStart);
  const { RECORDS } = await import('../art/levels/records.ts');
  const { nTotalScene: last } = GameGlobals;
  expect([offered, GameGlobals._curData]).toEqual([last, RECORDS[`L${last}`]]);
  NailSalonScene.instance.showEndOff();
  await goOnUntil(() => seen('getBtn'));
  pass(2);
  tap('getBtn');
  await goOnUntil(atMenu);
  expect([gold(), GameGlobals.nCurScene, GameGlobals.nShowScene]).toEqual([TRIAL_COINS, 3, 3]);
});

it('a level that frees three choices shows them over the menu, and keeps them', async () => {
  await beginAnew({ nCurScene: 4, nShowScene: 4 });
  await win(100);
  tap('getBtn', 2);
  await goOnUntil(() => atMenu() && seen('unlockBtn'));
  tap('unlockBtn', 2);
  await goOnUntil(() => !seen('unlockBtn'));
  expect([gold(), GameGlobals.nShowScene]).toEqual([100, 5]);
  // What was kept, not what is still known.
  for (const choices of Object.values(GameGlobals.tUnlockData)) choices.fill(0);
  GameGlobals.GetCacheData();
  expect([4, 5, 6].map((step) => GameGlobals.tUnlockData[step]?.[0])).toEqual([1, 1, 1]);
});

it('the box with new choices frees none that are still to be earned, whoever opens it', async () => {
  await beginAnew({ nCurScene: 2, nShowScene: 2 });
  const before = structuredClone(GameGlobals.tUnlockData);
  await SceneHelper.Ins.sceneOpen(ScenePaths.UnlockView, false, { type: 2, id: 7 });
  pass(1);
  tap('unlockBtn');
  await goOnUntil(() => !seen('unlockBtn'));
  expect([GameGlobals.tUnlockData, storage.get('UnlockData')]).toEqual([before, null]);
});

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

it('the box with new choices waits until the ad over it has gone', async () => {
  await beginAnew({ nCurScene: 4, nShowScene: 4 });
  await SceneHelper.Ins.sceneOpen(ScenePaths.UnlockView);
  clock.pause('ad');
  pass(20);
  clock.resume('ad');
  pass(1);
  expect(seen('unlockBtn')).toBeDefined();
  pass(5);
  expect(seen('unlockBtn')).toBeUndefined();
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

it.each([
  { gets: 'what she wished', cell: 'cell0', isSpecial: false, isHappy: true },
  { gets: 'something else', cell: 'cell1', isSpecial: false, isHappy: false },
  { gets: 'something else, and is a special customer', cell: 'cell1', isSpecial: true, isHappy: true },
])(
  'who gets $gets is happy: $isHappy; so say bubble, step and result',
  async ({ cell, isSpecial, isHappy }) => {
    await beginAnew({ nCurScene: 3, nShowScene: 3 });
    GameGlobals.tUnlockData[2]!.fill(1);
    await play();
    GameGlobals.bTryUse = isSpecial;
    await goOnUntil(() => seen('cell1'));
    pass(1);
    tap(cell);
    pass(0.5);
    expect([Boolean(seen('met')), GameGlobals.taskScore > 0]).toEqual([isHappy, cell === 'cell0']);
    GameGlobals.nStateSteps++;
    const salon = NailSalonScene.instance;
    salon.mainLayer!.updateLvPoint();
    expect(Boolean(seen('missed', seen('img1')))).toBe(!isHappy);
    salon.showEndOff();
    await goOnUntil(() => seen('getBtn'));
    // The polish comes first; her second wish was never asked for.
    const marks = ['met', 'missed'].map((mark) => Boolean(seen(mark, seen('wish1'))));
    expect(marks).toEqual([isHappy, !isHappy]);
  },
);

it('whoever presses start before her table is laid begins when it is', async () => {
  await beginAnew();
  NailSalonScene.instance.loadGameState();
  expect(GameGlobals.bLoadEnd).toBe(false);
  tap('btnPlayer');
  expect(seen('btnPlayer')).toBeDefined();
  await goOnUntil(() => GameGlobals.bStart);
});

it('the shop has nothing of the old tab under the new one while its pictures are on their way', async () => {
  await beginAnew();
  tap('btnShop');
  await goOnUntil(() => seen('cell0'));
  pass(1);
  const icon = () => seen('cell0')!.part('icon', Picture).texture;
  await goOnUntil(() => icon() !== Texture.EMPTY);
  const get = loader.get.bind(loader);
  vi.spyOn(loader, 'get').mockImplementation((path) => (path.includes('shop/3_') ? undefined : get(path)));
  vi.spyOn(loader, 'fetch').mockImplementation(() => new Promise(() => {}));
  tap('tabBtn3');
  expect(icon()).toBe(Texture.EMPTY);
});

it('a nail isn’t done by rubbing while its picture is on the way', async () => {
  // Two pictures, one after the other.
  await beginAnew({ nCurScene: 27 });
  const isAsked = () => GameGlobals.nCurFinger === 2 && seen('selectNode');
  while (!isAsked()) {
    playOn();
    await new Promise((next) => setTimeout(next));
  }
  vi.spyOn(loader, 'load').mockImplementation(() => new Promise(() => {}));
  tap('cell0');
  pass(1);
  const finger = new Finger().down(360, 640);
  for (let move = 0; move < 50; move++) finger.move(360 + move, 640 + move);
  finger.up();
  expect([GameGlobals.nCurFinger, GameGlobals.nGameState]).toEqual([2, 4]);
});

it.each([
  ['drill', 1, GameTables.State_Cut, 5, () => NailSalonScene.instance.parts.slider.visible],
  ['file', 2, GameTables.State_Mill, 1, () => Boolean(seen('imgHand'))],
])(
  'whoever gets nowhere with the %s is shown again how it is used',
  async (_, level, step, touches, hint) => {
    await beginAnew({ nCurScene: level });
    while (!(GameGlobals.nGameState === step && GameGlobals.bStart)) {
      playOn();
      await breathe();
    }
    await goOnUntil(hint);
    const finger = new Finger();
    const hints = [1, 2, 3, 4, 5].map((second) => {
      // Beside the nail: the file works wherever the finger is.
      if (second <= touches) finger.down(700, 1200).up();
      pass(1);
      return hint();
    });
    expect([hints[2], hints[4]]).toEqual([false, true]);
    while (hint()) playOn();
  },
);

it.each([
  [4, 'state2 state2 state2 state3'],
  [5, 'state2 state2 state2 state2'],
  [2, 'state2 state3 state1 state1'],
])('at step %i of five, the four marks say how far she is', async (nStateSteps, marks) => {
  await beginAnew();
  await play();
  Object.assign(GameGlobals, { nStateSteps, nStateLen: 5 });
  NailSalonScene.instance.mainLayer!.updateLvPoint();
  const points = seen('pointbg')!.children.map((point) => /state\d/.exec((point as Picture).skin)![0]);
  expect(points.join(' ')).toBe(marks);
});

it('whoever looks at a tool in the shop waits for no picture: those of its tab have come with the tab', async () => {
  await beginAnew();
  tap('btnShop');
  await goOnUntil(() => seen('cell4'));
  pass(1);
  tap('tabBtn3');
  // Those that were asked for before have come, then.
  await loader.prefetch([]);
  expect([1, 2, 3, 4, 5, 6].filter((file) => !loader.get(picturePath(`3_${file}`)))).toEqual([]);
});

it('the turntable has the card that was chosen last, whichever picture comes first', async () => {
  await beginAnew();
  tap('btnShop');
  await goOnUntil(() => seen('cell4'));
  pass(1);
  tap('tabBtn2');
  const card = () => {
    const ruler = findNode(NailSalonScene.instance.parts.shopTaiziNode, 'Ruler');
    return ruler && materialOf(ruler).map;
  };
  await goOnUntil(card);
  const load = loader.load.bind(loader);
  const late: (() => void)[] = [];
  vi.spyOn(loader, 'load').mockImplementation(async (files, options) => {
    if (String(files).includes('2_4')) await new Promise<void>((arrives) => late.push(arrives));
    return load(files, options);
  });
  tap('cell3');
  await goOnUntil(() => late.length > 0);
  tap('cell4');
  const chosen = () => textureOf(picture('2_5'));
  await goOnUntil(() => loader.get(picturePath('2_5')) && card() === chosen());
  late[0]!();
  await goOnUntil(() => loader.get(picturePath('2_4')));
  await breathe();
  expect(card()).toBe(chosen());
});

it('whoever was further in a newer version goes on with the last level that there is', async () => {
  await beginAnew();
  storage.set('CurScene', '99');
  NailSalonScene.instance.nextGame(false);
  await goOnUntil(atMenu);
  expect(GameGlobals._curData).toBe(loader.get<LevelTable>(LEVEL_TABLE)![`L${GameGlobals.nTotalScene}`]);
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

it('a finger that lies on the table before the file comes is held, and one side of filing fills half of the bar', async () => {
  // Her nails are slanted.
  await beginAnew({ nCurScene: 11 });
  while (GameGlobals.nGameState !== GameTables.State_Mill) {
    playOn();
    await breathe();
  }
  const finger = new Finger().down(360, 640);
  await goOnUntil(() => GameGlobals.nSteps === Filing.Done);
  finger.up();
  pass(0.5);
  expect(Math.round(seen('progressBar')!.width)).toBe(FULL_BAR / 2);
});

it.each([
  ['the drill', 1, GameTables.State_Cut],
  ['the pen', 4, GameTables.State_Draw],
])(
  'whoever only follows the arrow with %s gets done, since it leads to what is left',
  async (_, level, step) => {
    await beginAnew({ nCurScene: level });
    const { slider, lead, world } = NailSalonScene.instance.parts;
    while (!(GameGlobals.nGameState === step && slider.visible)) {
      playOn();
      await breathe();
    }
    const finger = new Finger();
    const { nCurFinger } = GameGlobals;
    const isDone = () => GameGlobals.nGameState !== step || GameGlobals.nCurFinger !== nCurFinger;
    const from = clock.frame;
    const seconds = () => (clock.frame - from) / 60;
    while (!isDone() && seconds() < PATIENT_SECONDS) {
      const { x, y } = toStagePoint(world.camera!, lead.position);
      finger.down(x, y);
      for (let move = 0; move < 60; move++) finger.move(x, y + 90 * Math.sin(move / 6));
      finger.up();
      await breathe();
    }
    expect(seconds()).toBeLessThan(PATIENT_SECONDS);
  },
);

import { Vector3 as Vector } from 'three';
import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { isInFront } from '../../../common/testing/inFront.ts';
import type { Button } from '../../../engine/flat/Button.ts';
import { Label } from '../../../engine/flat/Label.ts';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import type { Panel } from '../../../engine/flat/Panel.ts';
import type { Slot } from '../../../engine/flat/Slot.ts';
import { loader } from '../../../engine/load/loader.ts';
import { findNode } from '../../../engine/script/find.ts';
import { isActive } from '../../../engine/script/life.ts';
import { sound } from '../../../engine/sound/sound.ts';
import { storage } from '../../../engine/storage.ts';
import { Finger } from '../../../engine/testing/Finger.ts';
import { seen } from '../../../engine/testing/seen.ts';
import { toStagePoint } from '../../../engine/world/view.ts';
import { PlatformT, VideoAdState } from '../../../sdk/index.ts';
import { CameraController } from '../camera/CameraController.ts';
import { LevelController } from '../course/LevelController.ts';
import { rowOf } from '../course/rows.ts';
import { GameController } from '../race/GameController.ts';
import { CLASSIC, DAILY, LevelState } from '../race/LevelState.ts';
import { GOLD_FOR_DAILY, GOLD_FOR_WIN } from '../race/pay.ts';
import { race } from '../race/Race.ts';
import { AnimType } from '../runner/AnimType.ts';
import { modelFile, modelName } from '../runner/files.ts';
import { onLoadShiyong } from '../save/chooseTryOut.ts';
import { CHALLENGES, FIRST_CHALLENGE } from '../save/daily.ts';
import { Global } from '../save/Global.ts';
import { writeNumber } from '../save/texts.ts';
import { tryOut } from '../save/tryOut.ts';
import { AudioController } from '../sound/AudioController.ts';
import { GameData } from '../tables/GameData.ts';
import { UnlockShopType, UnlockType } from '../tables/kinds.ts';
import { endVideos, openGame, pass, tap } from '../testing/game.ts';
import { skipAhead } from '../testing/plain.ts';
import { Util } from '../tool/Util.ts';
import { addHostWidgets } from './menu/hostWidgets.ts';
import { PUiPanel_Name } from './names.ts';
import { UiManager } from './UiManager.ts';

const menus = UiManager.instance();

/** Goes to the menu over a new course, with that much gold; no video was watched for anything yet. */
async function toMenu(gold = 0, level = 5): Promise<void> {
  for (const key of storage.keys()) if (key.startsWith('VideoNum')) storage.remove(key);
  // The course is hidden behind the shop until somebody leaves it.
  menus.GetPanel(PUiPanel_Name.Panel_Store)?.MyClose();
  GameController.instance.GameOver();
  for (const name of Object.values(PUiPanel_Name)) menus.CloseUi(name);
  endVideos(VideoAdState.uncomplete);
  Object.assign(Global, { Gold: gold, level, mianfei: 0, paidRun: 0 });
  Global.saveScore();
  menus.OpenUi(PUiPanel_Name.Panel_MainMenu);
  menus.GetPanel(PUiPanel_Name.Panel_MainMenu)!.btn_jingdianReal();
  onLoadShiyong();
  // Its pieces, and the runner that is offered to be tried on, may still be on their way.
  await vi.waitUntil(() => {
    pass(0.5);
    const dressed = Global.runners.every(({ m_IsLoad }) => m_IsLoad);
    const offered = loader.get(modelFile(modelName(tryOut.SkinIndex)));
    return dressed && offered && GameController.levelState === LevelState.WaitPlay;
  });
  pass(1);
}

/** The race begins by itself, as soon as all who run have come. */
const raceBegins = () =>
  vi.waitUntil(() => {
    pass(0.1);
    return GameController.levelState === LevelState.Playing;
  });

beforeAll(openGame);
beforeEach(() => toMenu());

describe('the menu', () => {
  it('starts as soon as the course stands for who taps before', async () => {
    LevelController.instance.newloadLevel(0, CLASSIC);
    pass(0.5);
    tap('btn_kaishitiaozhan', 2);
    expect(GameController.levelState).toBe(LevelState.Waiting);
    await raceBegins();
  });

  it('keeps only the last wish of who taps before the course stands', async () => {
    const { LevelEnd } = GameController.instance;
    const tapEarly = (...names: string[]) => {
      LevelEnd.call(GameController.instance);
      pass(0.5);
      for (const name of names) tap(name);
      expect([GameController.levelState, race.isDaily]).toEqual([LevelState.Waiting, false]);
    };
    tapEarly('btn_kaishitiaozhan', 'btn_richang');
    pass(2);
    expect(race.isDaily).toBe(true);
    pass(3);
    // Back in the classic race, nobody remembers the start any more.
    tap('btn_jingdian');
    pass(3);
    expect(GameController.levelState).toBe(LevelState.WaitPlay);
    tapEarly('btn_richang', 'btn_jingdian');
    pass(3);
    expect([GameController.levelState, race.isDaily]).toEqual([LevelState.WaitPlay, false]);
  });

  it('leads nowhere else once the race has begun, though it takes a moment to leave', () => {
    const shop = seen('btn_store')!;
    const { SkinIndex } = tryOut;
    // There is nothing to try on.
    tryOut.SkinIndex = 0;
    tap('btn_kaishitiaozhan');
    tap('btn_adGet');
    expect(endVideos()).toBe(1);
    new Finger().tap(shop);
    tryOut.SkinIndex = SkinIndex;
    expect([GameController.levelState, Boolean(seen('btn_return'))]).toEqual([LevelState.Playing, false]);
  });

  it('has its shop in reach beside the keys of hosts', () => {
    const hostKeys: Node2D[] = [];
    const addKey = async (place: Node2D) => {
      const key = place.addChild(new Node2D());
      Object.assign(key, { width: 120, height: 140, middle: 'pivot', touch: 'solid' });
      hostKeys.push(key);
    };
    for (const name of ['showSliderBarBtn', 'fastAddShortcutBtn'] as const)
      vi.spyOn(globalThis.tavoSdk!, name).mockImplementationOnce(addKey);
    // No host leads to the hall.
    vi.spyOn(globalThis.tavoSdk!, 'showH5ReturnBtn').mockImplementationOnce(() => {});
    const { xieyiRoot } = menus.GetPanel(PUiPanel_Name.Panel_MainMenu)!;
    const widgets = (xieyiRoot.parent as Node2D).addChild(new Node2D());
    xieyiRoot.visible = false;
    addHostWidgets(widgets, () => {});
    const inReach = [seen('btn_store')!, ...hostKeys].map(isInFront);
    xieyiRoot.visible = true;
    widgets.destroy();
    expect(inReach).toEqual([true, true, true]);
  });

  it('shows the player without anything that belongs to a race', async () => {
    await vi.waitUntil(() => findNode(Global.player.owner, 'PlayerFX'));
    const effects = findNode(Global.player.owner, 'PlayerFX')!.children;
    const seen = effects.filter((effect) => isActive(effect)).map(({ name }) => name);
    expect(seen).toEqual(['Run Particle']);
  });

  it('lets the race begin after both offers, declined or paid', () => {
    tap('btn_kaishitiaozhan', 2);
    pass(1);
    tap('btn_adGet', 2);
    endVideos();
    expect(Global.speedUpProp).toBe(2);
    pass(4);
    tap('btn_nothank', 2);
    const { z } = Global.player.owner.position;
    pass(1);
    expect(Global.player.owner.position.z).toBeGreaterThan(z + 1);
  });
});

it('starts no video for who taps twice to decline an offer, where the next one comes up', () => {
  tap('btn_kaishitiaozhan');
  pass(1);
  tap('btn_noThank');
  tap('Btn_ljsy');
  expect(endVideos()).toBe(0);
  pass(1);
  tap('Btn_ljsy');
  expect(endVideos()).toBe(1);
});

it('lets the race begin for who declines once more, because the next offer was late', () => {
  tap('btn_kaishitiaozhan');
  pass(1);
  const decline = seen('btn_noThank')!;
  const place = decline.toStage({ x: decline.width / 2, y: decline.height / 2 });
  tap('btn_noThank');
  pass(1);
  expect(seen('Btn_ljsy')).toBeTruthy();
  new Finger().tap(place);
  expect(endVideos()).toBe(0);
  const { z } = Global.player.owner.position;
  pass(1);
  expect(Global.player.owner.position.z).toBeGreaterThan(z + 1);
});

it('a video that comes into the race gives nothing of what was declined, and the race goes on', () => {
  Global.clearSpeedUpProp();
  tap('btn_kaishitiaozhan');
  pass(1);
  for (const [video, decline] of [
    ['btn_adGet', 'btn_noThank'],
    ['Btn_ljsy', 'btn_nothank'],
  ] as const) {
    tap(video);
    tap(decline);
    pass(1);
    const { z } = Global.player.owner.position;
    expect(endVideos(), video).toBe(1);
    pass(1);
    const gifts = [Global.speedUpProp, storage.keys().filter((key) => key.startsWith('VideoNum')).length];
    expect(gifts, video).toEqual([0, 0]);
    // The second offer holds him once more.
    if (decline === 'btn_nothank') expect(Global.player.owner.position.z).toBeGreaterThan(z + 1);
  }
});

it('stays in the menu for who taps twice to leave a race', () => {
  tap('btn_kaishitiaozhan');
  pass(1);
  tap('btn_noThank');
  pass(4);
  // Something to try on is offered where it came in time.
  if (seen('btn_nothank')) tap('btn_nothank');
  tap('btn_stop');
  const leave = seen('btn_stop_yes')!;
  const place = leave.toStage({ x: leave.width / 2, y: leave.height / 2 });
  new Finger().tap(place).tap(place);
  pass(4);
  expect(GameController.levelState).toBe(LevelState.WaitPlay);
});

it.each([
  ['a classic race', 'btn_kaishitiaozhan', () => [Global.Gold, Global.level], [GOLD_FOR_WIN, 6]],
  ['a daily one', 'btn_begin', () => [Global.mianfei, Global.paidRun], [1, 0]],
])('pays who pauses and leaves %s behind the line, once', async (_, start, earned, expected) => {
  await toMenu();
  if (start === 'btn_begin') tap('btn_richang');
  pass(3);
  tap(start);
  pass(1);
  tap('btn_noThank');
  pass(4);
  if (seen('btn_nothank')) tap('btn_nothank');
  skipAhead();
  for (const { owner } of Global.playerEnemyList) owner.position.z = 0;
  await vi.waitUntil(() => {
    pass(1 / 60);
    return Global.player.animType === AnimType.dance2;
  });
  tap('btn_stop');
  tap('btn_stop_yes');
  pass(4);
  expect(earned()).toEqual(expected);
  Global.readScore();
  expect(earned()).toEqual(expected);
});

it('a double tap on the batteries uses one', () => {
  tap('btn_kaishitiaozhan');
  pass(1);
  tap('btn_adGet');
  endVideos();
  pass(4);
  if (seen('btn_nothank')) tap('btn_nothank');
  pass(1);
  for (const battery of ['battery1', 'battery2']) new Finger().tap(seen(battery)!);
  expect([Global.speedUpProp, Global.player.m_speedWAdd > 0.03]).toEqual([1, true]);
});

describe('the result', () => {
  const finish = (place: number) => {
    Global.player.finish.done = true;
    LevelController.instance.playerRanking = place;
    menus.OpenUi(PUiPanel_Name.Panel_End_mode1);
    pass(1);
  };

  it('tells only who was near the first that he was, and counts to the hundredth race', () => {
    const words = [
      [2, 98],
      [6, 99],
      [6, 100],
    ].map(([place, level]) => {
      Global.level = level!;
      finish(place!);
      return ['text2', 'level'].map((name) => (seen(name) as Label).text);
    });
    expect(words).toEqual([
      ['差一点，再来一次!', '99/100'],
      ['别灰心，再来一次!', '100/100'],
      ['别灰心，再来一次!', '101'],
    ]);
  });

  it('never hides the face of the winner, also when he ducks in his dance', () => {
    tap('btn_kaishitiaozhan');
    pass(1);
    tap('btn_noThank');
    pass(4);
    if (seen('btn_nothank')) tap('btn_nothank');
    skipAhead();
    for (let tick = 0; tick < 600 && race.isOn; tick++) pass(1 / 60);
    pass(1);
    const wheel = seen('endWheel')!.toStage({ x: 0, y: 0 }).y;
    const chin = findNode(Global.player.body.model!, 'head')!;
    for (let tick = 0; tick < 240; tick++) {
      pass(1 / 60);
      const { y } = toStagePoint(CameraController.instance.owner, chin.getWorldPosition(new Vector()));
      expect(y).toBeLessThan(wheel);
    }
  });

  it('offers times what this race has earned, not the one before', () => {
    finish(1);
    const { _view } = menus.GetPanel(PUiPanel_Name.Panel_End_mode1)!;
    const offered = () => Number(_view.part('endWheel/itemNum', Label).text.slice(1));
    while (offered() < 3 * GOLD_FOR_WIN) pass(1 / 60);
    tap('btn_putonglingqu');
    LevelController.instance.playerRanking = 4;
    menus.OpenUi(PUiPanel_Name.Panel_End_mode1);
    expect(offered()).toBeLessThan(3 * GOLD_FOR_WIN);
  });

  it('multiplies the gold once for a video, however often it is tapped and answered', () => {
    finish(1);
    tap('btn_duobeilingqu', 3);
    const rate = Number((seen('itemNum') as unknown as { text: string }).text.slice(1)) / GOLD_FOR_WIN;
    expect(rate).toBeGreaterThanOrEqual(2);
    // Whoever got no answer may ask again; meanwhile the SDK takes the touches.
    expect(endVideos()).toBe(1);
    expect(Global.Gold).toBe((rate - 1) * GOLD_FOR_WIN);
    expect(storage.get('Gold')).toBe(`${Global.Gold}`);
    expect(seen('btn_kaishitiaozhan')).toBeTruthy();
  });

  it('lets what was earned fly to the menu, whose gold counts up to what is there by then', () => {
    const shown = () => Number(seen('n33')!.part('text_number', Label).text);
    finish(1);
    Global.Gold += 100;
    tap('btn_putonglingqu');
    expect(shown()).toBe(0);
    pass(0.85);
    expect(shown()).toBeGreaterThan(20);
    expect(shown()).toBeLessThan(80);
    Global.Gold -= 30;
    pass(1);
    expect(shown()).toBe(70);
  });

  it('keeps the coins that fly to the menu out of the shop', () => {
    finish(1);
    Global.Gold += 100;
    tap('btn_putonglingqu');
    pass(0.3);
    expect(Boolean(seen('flying'))).toBe(true);
    tap('btn_store');
    expect(seen('btn_return') && !seen('flying')).toBe(true);
  });

  it('swings on after a video that was left, and pays nothing for one that ends after the screen', () => {
    finish(4);
    tap('btn_duobeilingqu');
    endVideos(VideoAdState.uncomplete);
    expect(Global.Gold).toBe(0);
    tap('btn_duobeilingqu');
    tap('btn_putonglingqu', 2);
    expect(seen('btn_kaishitiaozhan')).toBeTruthy();
    endVideos();
    expect(Global.Gold).toBe(0);
  });
});

describe('the shop', () => {
  const [DEAR, FILMED] = [30, 31];
  const price = { UseVar: 500, UseVarSub: 2 };
  const pick = (index: number) => {
    tap('btn_store');
    pass(1);
    tap(`item_${index}`, 2);
  };

  beforeEach(() => {
    const skins = GameData.shopDataDic[UnlockType.StoreIndex];
    Object.assign(skins[DEAR]!, { ...price, lockType: 0, unlockShopType: UnlockShopType.Gold });
    Object.assign(skins[FILMED]!, { ...price, lockType: 1, unlockShopType: UnlockShopType.video });
    Object.assign(Global, { StoreIndexList: '', SkinIndex: 0 });
  });

  it('sells a skin once to who can pay it, and the runner wears it', async () => {
    await toMenu(700);
    pick(DEAR);
    tap('btn_buy_jinbi');
    expect([Global.Gold, Global.SkinIndex]).toEqual([200, DEAR]);
    expect(seen('btn_buy_jinbi')).toBeUndefined();
    tap('btn_return', 2);
    expect(GameController.levelState).toBe(LevelState.WaitPlay);
    Global.readScore();
    expect([Global.Gold, Global.SkinIndex]).toEqual([200, DEAR]);
    expect(Global.IsUnlock(UnlockType.StoreIndex, DEAR)).toBe(1);
  });

  it('sells nothing for too little gold', async () => {
    await toMenu(499);
    pick(DEAR);
    tap('btn_buy_jinbi', 2);
    expect([Global.Gold, Global.SkinIndex]).toEqual([499, 0]);
  });

  it('gives a skin for its videos, each counted for what it was watched for', () => {
    pick(FILMED);
    tap('btn_buy_shipin');
    tap(`item_${DEAR}`);
    endVideos();
    expect(Global.GetVideoNum(FILMED)).toBe(1);
    tap(`item_${FILMED}`);
    menus.GetPanel(PUiPanel_Name.Panel_Store)!.buy_shipinReal();
    expect(Global.SkinIndex).toBe(FILMED);
  });

  it('can be left before the course stands; the race waits for it', async () => {
    LevelController.instance.newloadLevel(0, CLASSIC);
    pass(0.5);
    tap('btn_store');
    pass(0.2);
    tap('btn_return');
    tap('btn_kaishitiaozhan');
    expect(GameController.levelState).toBe(LevelState.Waiting);
    await raceBegins();
  });

  it('leads to the daily challenge, with the whole menu in its place', () => {
    const { x } = seen('btn_store')!;
    pick(FILMED);
    tap('btn_buy_bisai');
    pass(3);
    expect(LevelController.instance.mlevelType).toBe(DAILY);
    expect(seen('btn_store')!.x).toBe(x);
  });
});

it.each([
  [1, false, '第3名'],
  [6, false, '第8名'],
  [1, true, '第1名'],
])('shows place %i, with the last caught up: %s, as %s', (place, caughtUp, text) => {
  tap('btn_kaishitiaozhan');
  pass(1);
  race.place = place;
  Global.player.m_isAiF = caughtUp;
  const display = menus.GetPanel(PUiPanel_Name.Panel_MainMenu)!;
  display.updataUi(Global.player.owner.position);
  expect((display._view.find('mingci') as Label).text).toBe(text);
});

describe('the daily challenge', () => {
  const open = () => {
    tap('btn_richang');
    pass(3);
    expect(LevelController.instance.mlevelType).toBe(DAILY);
  };

  it('runs once a day without paying, then for gold or a video', async () => {
    await toMenu(GOLD_FOR_DAILY);
    open();
    tap('btn_begin', 2);
    expect([GameController.levelState, Global.mianfei, Global.Gold]).toEqual([
      LevelState.Playing,
      1,
      GOLD_FOR_DAILY,
    ]);
    await toMenu(GOLD_FOR_DAILY + 40);
    writeNumber('mianfei', 1);
    Global.mianfei = 1;
    open();
    tap('btn_lai_jinbi', 2);
    expect([GameController.levelState, Global.Gold]).toEqual([LevelState.Playing, 40]);
  });

  it('starts once more, but calls it free no more, after another run was paid with gold', async () => {
    await toMenu(GOLD_FOR_DAILY + 150);
    open();
    const start = () => (seen('btn_begin') as Button).title;
    expect(start()).toBe('免费开跑');
    const { y } = seen('board')!;
    Global.mianfei = 1;
    GameController.instance.GameOver();
    menus.CloseUi(PUiPanel_Name.Panel_MainMenu);
    menus.OpenUi(PUiPanel_Name.Panel_End_mode2);
    pass(1);
    tap('btn_onceCoin', 2);
    pass(3);
    expect([Global.Gold, storage.get('Gold'), storage.get('mianfei')]).toEqual([150, '150', '0']);
    expect([seen('board')!.y, start()]).toEqual([y, '再跑一次']);
    // He leaves the page and comes back.
    Global.readScore();
    menus.OpenUi(PUiPanel_Name.Panel_MainMenu);
    expect(start()).toBe('再跑一次');
    tap('btn_begin');
    expect(GameController.levelState).toBe(LevelState.Playing);
  });

  it('takes the gold of who taps before its course stands once, and starts then', async () => {
    await toMenu(GOLD_FOR_DAILY + 600);
    Global.mianfei = 1;
    tap('btn_richang');
    pass(0.5);
    tap('btn_lai_jinbi', 2);
    expect([GameController.levelState, Global.Gold]).toEqual([LevelState.Waiting, GOLD_FOR_DAILY + 600]);
    pass(2);
    expect([GameController.levelState, Global.Gold]).toEqual([LevelState.Playing, 600]);
  });

  it('is run once for what it has cost, also by who leaves the page at the offers before it', async () => {
    await toMenu(GOLD_FOR_DAILY);
    Global.mianfei = 1;
    open();
    const comeBack = () => {
      Global.readScore();
      return [Global.mianfei, Global.Gold];
    };
    tap('btn_lai_jinbi');
    pass(1);
    expect(comeBack()).toEqual([0, 0]);
    await toMenu();
    open();
    tap('btn_begin');
    pass(1);
    tap('btn_noThank');
    pass(1);
    if (seen('btn_nothank')) tap('btn_nothank');
    pass(1);
    expect(comeBack()).toEqual([1, 0]);
  });

  it('asks for no video while its course still rises', async () => {
    await toMenu();
    Global.mianfei = 1;
    tap('btn_richang');
    pass(0.5);
    expect(GameController.levelState).toBe(LevelState.Waiting);
    // He has thought better of it: what he chose last counts, and costs no gold.
    Global.Gold = GOLD_FOR_DAILY;
    tap('btn_lai_jinbi');
    tap('btn_lai_shipin');
    expect(endVideos()).toBe(0);
    pass(2);
    expect([endVideos(), Global.Gold]).toEqual([1, GOLD_FOR_DAILY]);
    expect(GameController.levelState).toBe(LevelState.Playing);
  });

  it('has its start key at once, also where its course comes late, and starts then', async () => {
    await toMenu();
    let arrive = (_: boolean) => {};
    const load = vi.spyOn(loader, 'load').mockReturnValue(new Promise((there) => (arrive = there)));
    const { LevelData } = GameData.LevelDataList[rowOf(Global.specialLevel, DAILY)]!;
    GameData.LevelDataList[rowOf(Global.specialLevel, DAILY)]!.LevelData = `StageLate_${LevelData}`;
    tap('btn_richang');
    pass(1);
    expect(GameController.levelState).toBe(LevelState.Waiting);
    tap('btn_begin');
    load.mockRestore();
    GameData.LevelDataList[rowOf(Global.specialLevel, DAILY)]!.LevelData = LevelData;
    arrive(false);
    await raceBegins();
  });

  const result = () => {
    GameController.instance.GameOver();
    menus.CloseUi(PUiPanel_Name.Panel_MainMenu);
    menus.OpenUi(PUiPanel_Name.Panel_End_mode2);
    pass(1);
  };

  it('says what his place has added to the percent, and no more than was missing', async () => {
    await toMenu();
    open();
    tap('btn_begin', 2);
    const finish = (place: number, percent: number) => {
      writeNumber(`Ranking${Global.specialLevel}`, percent);
      Object.assign(race, { state: LevelState.Playing, place });
      GameController.instance.LevelComplete();
      pass(1);
      return ['place', 'won', 'n35'].map((name) => (seen(name) as Label).text);
    };
    const [place, won, percent] = finish(2, 20);
    expect(place).toBe('第2名');
    expect(Number.parseFloat(won!)).toBeGreaterThanOrEqual(5);
    expect(won).toBe(`+${(Number.parseFloat(percent!) - 20).toFixed(2)}%`);
    expect(finish(1, 96)).toEqual(['第1名', '+4.00%', '100.00%']);
  });

  it('shows gold for a prize that lies behind the player, and the item until then', async () => {
    await toMenu();
    const { type1, index1 } = GameController.instance.specialLevelData.get(Global.specialLevel)!;
    Object.assign(Global, { StoreTypeList: '', specialGold1: 0 });
    open();
    const prizeAt = (percent: number) => {
      writeNumber(`Ranking${Global.specialLevel}`, percent);
      result();
      return [(seen('jiangli_hui') as Slot).url, Boolean(seen('get1'))];
    };
    expect(prizeAt(75)).toEqual([GameData.shopDataDic[type1][index1]!.IconUrl, false]);
    expect(prizeAt(80)).toEqual(['coin', true]);
  });

  it('goes on with the next cup after midnight, in the menu and after a result', async () => {
    await toMenu(900);
    open();
    const cup = Global.specialLevel;
    const next = (days: number) => FIRST_CHALLENGE + ((cup - FIRST_CHALLENGE + days) % CHALLENGES);
    const loaded = vi.spyOn(LevelController.instance, 'newloadLevel');
    const day = vi.spyOn(Util, 'getDateNum').mockReturnValue(Global.nowTimeNum + 1);
    pass(3);
    expect(Global.specialLevel).toBe(next(1));
    expect(loaded).toHaveBeenLastCalledWith(next(1), DAILY);
    result();
    day.mockReturnValue(Global.nowTimeNum + 1);
    tap('btn_onceCoin');
    expect(loaded).toHaveBeenLastCalledWith(next(2), DAILY);
    day.mockRestore();
    loaded.mockRestore();
  });

  it('is still closed for new players', async () => {
    await toMenu(0, 1);
    tap('btn_richang', 2);
    pass(1);
    expect(LevelController.instance.mlevelType).toBe(CLASSIC);
  });
});

it('keeps the settings, switch by switch', () => {
  tap('n31');
  pass(1);
  const audio = AudioController.instance;
  const before = [audio.isSound, audio.isMusic, audio.isShake];
  const settings = menus.GetPanel(PUiPanel_Name.Panel_set)!._view as Panel;
  for (const at of [3, 4, 5]) tap(settings.childAt(at)!.name);
  expect([audio.isSound, audio.isMusic, audio.isShake]).toEqual(before.map((on) => !on));
  const menu = menus.GetPanel(PUiPanel_Name.Panel_MainMenu)!;
  const menuSwitch = menu._view.at('menu/setting_xiahua/n0') as Button;
  expect(menuSwitch.selected).toBe(audio.isShake);
  menu.BtnIsShake();
  expect([menuSwitch.selected, audio.isShake]).toEqual([before[2], before[2]]);
});

it('lets its music play on while the settings are open, though the hall repeats what is known', async () => {
  const hall = vi.spyOn(PlatformT, 'geth5Data');
  hall.mockImplementation(async (tell) => tell({ ...AudioController.instance.switches }));
  AudioController.instance.isMusic = true;
  const begins = vi.spyOn(sound, 'playMusic');
  tap('n31');
  pass(1);
  expect(hall).toHaveBeenCalled();
  expect(begins).not.toHaveBeenCalled();
});

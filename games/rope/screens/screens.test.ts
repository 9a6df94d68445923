import { Object3D, Vector3 } from 'three';
import { beforeAll, beforeEach, describe, expect, it, test, vi } from 'vitest';
import { breathe } from '../../../common/testing/breathe.ts';
import { Hands } from '../../../common/testing/Hands.ts';
import { endVideos, pass, tap } from '../../../common/testing/player.ts';
import type { Button } from '../../../engine/flat/Button.ts';
import type { PackageFile } from '../../../engine/flat/description.ts';
import { Frames } from '../../../engine/flat/Frames.ts';
import type { Label } from '../../../engine/flat/Label.ts';
import type { Panel } from '../../../engine/flat/Panel.ts';
import { createPanel } from '../../../engine/flat/package.ts';
import { Slot } from '../../../engine/flat/Slot.ts';
import { loader } from '../../../engine/load/loader.ts';
import { endLife, isDestroyed } from '../../../engine/script/life.ts';
import { stage } from '../../../engine/stage/stage.ts';
import { Finger } from '../../../engine/testing/Finger.ts';
import { seen } from '../../../engine/testing/seen.ts';
import { PlatformT, VideoAdState } from '../../../sdk/index.ts';
import { ESceneEvent, EUIEvent } from '../bus/events.ts';
import type { MesEvent } from '../bus/MesEvent.ts';
import { MesManager } from '../bus/MesManager.ts';
import { ComResUrl } from '../load/ComResUrl.ts';
import { MainData } from '../save/MainData.ts';
import { MainDataProxy } from '../save/MainDataProxy.ts';
import { SetDataProxy } from '../save/SetDataProxy.ts';
import { middleOf } from '../scene/middleOf.ts';
import { ClockDataProxy } from '../tables/ClockDataProxy.ts';
import { GroveDataProxy } from '../tables/GroveDataProxy.ts';
import { HookConfigProxy } from '../tables/HookConfigProxy.ts';
import type { ItemData } from '../tables/ItemData.ts';
import { VIDEO_WIN_COINS, WIN_COINS } from '../tables/pay.ts';
import { skinName } from '../tables/rows.ts';
import { SkinType } from '../tables/SkinType.ts';
import { openScreens } from '../testing/screens.ts';
import { PACKAGE } from './base/BaseSingleUICon.ts';
import { Spotlight } from './guide/Spotlight.ts';
import { UIComBox } from './UIComBox.ts';
import { SCREENS } from './UIConManager.ts';

const finger = new Finger();
const text = (name: string) => (seen(name) as Label | undefined)?.text;
const record = () => MainDataProxy.instance.data;

/** Counts how often something is said on the bus. */
function hear(event: MesEvent<unknown[]>) {
  const listener = vi.fn();
  MesManager.on(event, hearer, listener);
  return listener;
}
const hearer = {};

beforeAll(openScreens);

beforeEach(() => {
  MesManager.offAllCaller(hearer);
  for (const { instance } of SCREENS) instance.Hide();
  endVideos(VideoAdState.uncomplete);
  Object.assign(record(), new MainData());
  // Fails of the tests before lie long ago.
  vi.setSystemTime(Date.now() + 60_000);
  pass(1);
});

test('every component of the package can be made', () => {
  const { components } = loader.get<PackageFile>(`res/PUI/${PACKAGE}.bin`)!;
  for (const name of Object.keys(components)) createPanel(PACKAGE, name).destroy();
});

describe('the stage to play on', () => {
  it.each<[string, [number, number], [number, number], 'tap' | [number, number, number]]>([
    ['a touch', [0, 0], [0, 0], 'tap'],
    ['50 by 50 pixels', [50, 50], [50, 50], 'tap'],
    ['71 up', [0, -30], [0, -71], [0, 71, 10]],
    ['80 to the right', [40, 0], [80, 0], [-80, 0, 10]],
  ])('takes %s for what it is', (_, half, end, expected) => {
    const [taps, swipes] = [hear(ESceneEvent.FiringWeapons), hear(ESceneEvent.DragWeapons)];
    MesManager.event(EUIEvent.ShowUIMain);
    finger.down(300, 700);
    for (const [x, y] of [half, end]) if (x || y) finger.move(300 + x, 700 + y);
    finger.up();
    expect(taps).toHaveBeenCalledTimes(expected === 'tap' ? 1 : 0);
    if (expected !== 'tap') expect(swipes.mock.calls[0][0].toArray()).toEqual(expected);
  });

  it('takes a swipe that is faster than the frames for a swipe', () => {
    const swipes = hear(ESceneEvent.DragWeapons);
    MesManager.event(EUIEvent.ShowUIMain);
    finger.tell('pointerdown', 300, 500, 0).tell('pointermove', 300, 700, 0).tell('pointerup', 300, 700);
    expect(swipes).toHaveBeenCalledTimes(1);
  });

  it('heeds each of two thumbs, and takes neither for the other', () => {
    const [taps, swipes] = [hear(ESceneEvent.FiringWeapons), hear(ESceneEvent.DragWeapons)];
    MesManager.event(EUIEvent.ShowUIMain);
    const other = new Finger(2);
    finger.down(300, 500).move(300, 600);
    other.down(600, 400);
    finger.move(300, 610);
    other.up();
    finger.move(300, 700).up();
    expect(taps.mock.calls).toEqual([[{ x: 600, y: 400 }]]);
    expect(swipes.mock.calls.map(([force]) => force.toArray())).toEqual([[0, -200, 10]]);
  });

  it.each([
    ['ends on a button', () => seen('Btn_skip')!.toStage({ x: 40, y: 40 })],
    ['leaves the stage of a wide window', () => ({ x: stage.width + 60, y: 500 })],
  ])('takes a swipe that %s, unless the phone ends it', (_, end) => {
    MesManager.event(EUIEvent.ShowUIMain);
    MesManager.event(EUIEvent.ShowUIGame);
    pass(1);
    const [taps, swipes] = [hear(ESceneEvent.FiringWeapons), hear(ESceneEvent.DragWeapons)];
    const { x, y } = end();
    finger.down(500, 500).move(x, y).up();
    finger.down(500, 500).move(x, y).cancel();
    expect(swipes.mock.calls.map(([force]) => force.toArray())).toEqual([[500 - x, 500 - y, 10]]);
    expect([taps.mock.calls.length, endVideos()]).toEqual([0, 0]);
  });

  it('answers the next press, whatever several fingers have done in whatever order', () => {
    MesManager.event(EUIEvent.ShowUIMain);
    MesManager.event(EUIEvent.ShowUIGame);
    pass(1);
    const skip = seen('Btn_skip') as Button;
    const [taps, swipes] = [hear(ESceneEvent.FiringWeapons), hear(ESceneEvent.DragWeapons)];
    for (let seed = 1; seed <= 40; seed++) {
      const hands = new Hands(seed, () => [skip.toStage({ x: 85, y: 48 })]);
      hands.play(40);
      hands.leave();
      endVideos(VideoAdState.uncomplete);
      pass(0.5);
      const before = [taps, swipes].map(({ mock }) => mock.calls.length);
      // Nothing is held any more: a finger that only passes does nothing.
      new Finger(1000 + seed).move(200, 400).move(200, 900);
      finger.down(300, 500).up().down(300, 500).move(300, 700).up();
      const answers = [taps, swipes].map(({ mock }, at) => mock.calls.length - before[at]!);
      expect([answers, skip.scale.x], hands.diary.join('\n')).toEqual([[1, 1], 1]);
    }
    expect(Math.min(taps.mock.calls.length, swipes.mock.calls.length)).toBeGreaterThan(50);
    tap('Btn_skip');
    expect(endVideos(VideoAdState.uncomplete)).toBe(1);
  });

  it('lies below the menus, and shows the level', () => {
    const taps = hear(ESceneEvent.FiringWeapons);
    MesManager.event(EUIEvent.ShowUIMain);
    MesManager.event(EUIEvent.ShowUIStart);
    finger.down(375, 500).up();
    expect(taps).not.toHaveBeenCalled();
    record().level = 4;
    MesManager.event(ESceneEvent.GameStart);
    expect(text('Txt_level')).toBe('关卡 5');
  });
});

describe('the start', () => {
  it('counts a press that came before the level stood', () => {
    const { ClockList, GroveList, HookList } = record();
    const presses = hear(EUIEvent.UIClickStart);
    MesManager.event(EUIEvent.ShowUIStart);
    pass(1);
    tap('Btn_start');
    pass(0.5);
    // Something free is offered while the player doesn't own everything.
    tap('Btn_close', 2);
    expect(presses).toHaveBeenCalledTimes(1);
    MesManager.event(ESceneEvent.LevelLoadComplete);
    pass(0.1);
    expect(presses).toHaveBeenCalledTimes(2);
    MesManager.event(EUIEvent.HideUIStart);
    MesManager.event(ESceneEvent.EnvLoadComplete);
    pass(1);
    expect(presses).toHaveBeenCalledTimes(2);
    expect([ClockList, GroveList, HookList].map(({ length }) => length)).toEqual([1, 1, 1]);
  });

  it('keeps the newcomer’s hand on the start button when the phone is turned', async () => {
    const { width, height } = stage;
    MesManager.event(EUIEvent.ShowUIStart);
    await breathe();
    pass(1);
    const hand = seen('Btn_start')!.parent!.children.find((part) => part instanceof Frames)!;
    const away = () => hand.toStage(hand.pivot).y - seen('Btn_start')!.toStage({ x: 0, y: 0 }).y;
    const before = away();
    for (const turned of [height + 290, height]) {
      stage.resize(width, turned);
      stage.events.emit('resize');
      expect(away()).toBeCloseTo(before);
    }
  });

  it('makes one offer, however often start is pressed, and waits while the player looks at the settings', () => {
    const presses = hear(EUIEvent.UIClickStart);
    MesManager.event(EUIEvent.ShowUIStart);
    pass(1);
    for (const button of ['Btn_start', 'Btn_close', 'Btn_start']) {
      tap(button, 2);
      pass(0.3);
    }
    expect([presses.mock.calls.length, seen('Btn_unlock')]).toEqual([1, undefined]);
    tap('Btn_setting');
    MesManager.event(ESceneEvent.LevelLoadComplete);
    pass(1);
    expect(presses).toHaveBeenCalledTimes(1);
  });

  it('shows all coins to whoever comes back from the drawer, though he left before the last ones flew in', () => {
    record().money = 300;
    MesManager.event(ESceneEvent.GameCom);
    MainDataProxy.instance.claim(100);
    MesManager.event(EUIEvent.ShowUIStart);
    pass(0.3);
    expect(text('Txt_num')).toBe('300');
    tap('Btn_custom');
    pass(1);
    MesManager.event(ESceneEvent.LevelLoadComplete);
    tap('Btn_Close');
    pass(1);
    expect(text('Txt_num')).toBe('400');
  });

  it('lets coins fly in when the notice of a new hook has been read', () => {
    record().money = 300;
    MesManager.event(ESceneEvent.GameCom);
    MainDataProxy.instance.claim(100);
    MesManager.event(EUIEvent.ShowUIUnlock, 2);
    MesManager.event(EUIEvent.ShowUIStart);
    MesManager.event(ESceneEvent.LevelLoadComplete);
    pass(1);
    expect(text('Txt_num')).toBe('300');
    tap('Btn_ok');
    pass(2);
    expect(text('Txt_num')).toBe('400');
  });

  it('leaves a magnet on the hand that was paid for, whatever hook comes with the next video', () => {
    record().HookModel = 'Magnet';
    const [m_ItemData] = HookConfigProxy.instance.dataList.slice(-1);
    const change = hear(EUIEvent.ChangeHook);
    MesManager.event(EUIEvent.ShowUIGetProp, { m_ItemData: m_ItemData!, m_Itemtype: SkinType.Hook });
    pass(1);
    tap('Btn_unlock');
    endVideos();
    expect(change).toHaveBeenLastCalledWith('Magnet');
    expect([record().LastHook, record().HookList.at(-1)]).toEqual([m_ItemData!.model, m_ItemData!.model]);
    expect(record().HookModel).toBe('Magnet');
  });

  it('keeps for a hand that still loads what the player has won for it', () => {
    const rows = [GroveDataProxy, ClockDataProxy, HookConfigProxy].map(
      ({ instance }) => instance.dataList.at(-1)!,
    );
    for (const [at, m_Itemtype] of [SkinType.Grove, SkinType.Clock, SkinType.Hook].entries()) {
      MesManager.event(EUIEvent.ShowUIGetProp, { m_ItemData: rows[at]!, m_Itemtype });
      pass(1);
      tap('Btn_unlock');
      endVideos();
    }
    const { GroveName, ClockName, HookModel } = record();
    expect([GroveName, ClockName, HookModel]).toEqual(rows.map(skinName));
  });

  it('leads to the drawer again while that still closes', () => {
    MesManager.event(EUIEvent.ShowUISkin);
    pass(1);
    tap('Btn_Close');
    MesManager.event(EUIEvent.ShowUISkin);
    pass(1);
    expect(seen('Btn_Close')).toBeDefined();
  });

  it('asks for no video while the magnet could not be put on', () => {
    const answer = (back: boolean) =>
      MesManager.on(ESceneEvent.CheckUpdateHook, hearer, () =>
        MesManager.event(ESceneEvent.UpdateHook, back),
      );
    MesManager.event(EUIEvent.ShowUIStart);
    pass(1);
    answer(false);
    tap('Btn_useIt');
    expect(endVideos()).toBe(0);
    MesManager.offAllCaller(hearer);
    answer(true);
    const change = hear(EUIEvent.ChangeHook);
    record().HookModel = 'Saw';
    tap('Btn_useIt');
    expect(endVideos()).toBe(1);
    expect(change).toHaveBeenCalledWith('Magnet');
    expect([MainDataProxy.instance.TempMagnet, record().LastHook]).toEqual(['Magnet', 'Saw']);
  });

  it('offers no second magnet to whoever holds one, or will as soon as his hand has loaded', () => {
    MesManager.event(EUIEvent.ShowUIStart);
    pass(1);
    tap('Btn_useIt');
    endVideos();
    expect(seen('Btn_useIt')).toBeUndefined();
    record().HookModel = 'Saw';
    MesManager.event(EUIEvent.ShowUIStart);
    pass(1);
    expect(seen('Btn_useIt')).toBeDefined();
  });
});

describe('a win', () => {
  it('pays once, however often and late it is claimed', () => {
    const next = hear(ESceneEvent.GameStart);
    MesManager.event(EUIEvent.ShowUICom);
    pass(1.5);
    tap('Btn_ad', 3);
    tap('Btn_nothanks', 2);
    expect(endVideos()).toBe(1);
    pass(1);
    expect(record().money).toBe(WIN_COINS);
    expect(next).toHaveBeenCalledTimes(1);
  });

  it('pays more for a video that was watched to its end', () => {
    MesManager.event(EUIEvent.ShowUICom);
    pass(1.5);
    tap('Btn_ad');
    endVideos(VideoAdState.uncomplete);
    expect(record().money).toBe(0);
    tap('Btn_ad', 2);
    endVideos();
    expect(record().money).toBe(VIDEO_WIN_COINS);
  });

  it('can be multiplied by the bar over the board', async () => {
    MesManager.event(EUIEvent.ShowUICom);
    await vi.waitUntil(() => seen('img_zb'));
    pass(1.5);
    expect([2, 3, 4, 5].map((times) => `+${times * WIN_COINS}`)).toContain(text('Txt_cash'));
    tap('btn_putonglingqu', 2);
    expect(record().money).toBe(WIN_COINS);
  });

  it('is not claimed by a hurried tap where the bar will come', async () => {
    MesManager.event(EUIEvent.ShowUICom);
    await vi.waitUntil(() => seen('btn_putonglingqu'));
    pass(0.3);
    tap('btn_putonglingqu');
    expect(record().money).toBe(0);
    pass(1);
    // The screen's own claim stays beside it.
    expect(seen('Btn_nothanks')).toBeDefined();
    tap('btn_putonglingqu');
    expect(record().money).toBe(WIN_COINS);
  });
});

describe('a fail', () => {
  it('revives after a video, and only in its own level', () => {
    const [again, anew] = [hear(ESceneEvent.GameRestart), hear(ESceneEvent.GameStart)];
    MesManager.event(EUIEvent.ShowUIFail, true);
    pass(1);
    tap('Btn_Revive');
    tap('Btn_restart');
    endVideos();
    expect([again, anew].map(({ mock }) => mock.calls.length)).toEqual([0, 1]);

    vi.setSystemTime(Date.now() + 3001);
    MesManager.event(EUIEvent.ShowUIFail, true);
    pass(1);
    tap('Btn_Revive');
    endVideos();
    expect(again).toHaveBeenCalledTimes(1);
    // So soon after, the player goes on.
    vi.setSystemTime(Date.now() + 3000);
    MesManager.event(EUIEvent.ShowUIFail, true);
    pass(0.1);
    expect(seen('Btn_Revive')).toBeUndefined();
    expect(again).toHaveBeenCalledTimes(2);
  });

  it('offers no revival where nobody is left to be caught', () => {
    MesManager.event(EUIEvent.ShowUIFail, false);
    pass(1);
    expect([seen('Btn_Revive'), text('Txt_state'), text('Txt_level')]).toEqual([undefined, '失败', '关卡 1']);
    const anew = hear(ESceneEvent.GameStart);
    tap('large', 2);
    expect(anew).toHaveBeenCalledTimes(1);
  });
});

test.each([
  ['Btn_nothanks', true, ESceneEvent.GameStart],
  ['Btn_ad', true, ESceneEvent.ReSetTreasureBox],
  ['Btn_continue', false, ESceneEvent.GameStart],
])('a chest pays once by %s', (button, isAnotherLeft, event) => {
  const said = hear(event);
  MesManager.event(EUIEvent.ShowUIBox, [300, isAnotherLeft]);
  pass(2);
  tap(button);
  const node = seen(button);
  if (node) finger.tap(node);
  endVideos();
  endVideos();
  pass(1);
  expect([record().money, said.mock.calls.length, seen('Txt_number')]).toEqual([300, 1, undefined]);
});

test('nobody leaves the other chests behind by a tap where the way out is still to come', () => {
  const next = hear(ESceneEvent.GameStart);
  MesManager.event(EUIEvent.ShowUIBox, [300, true]);
  pass(2);
  const { x, y, width, height } = seen('Btn_nothanks')!;
  const way = { x: x + width / 2, y: y + height / 2 };
  UIComBox.instance.Hide();
  MesManager.event(EUIEvent.ShowUIBox, [300, true]);
  pass(0.7);
  finger.tap(way);
  expect(next).not.toHaveBeenCalled();
  pass(1);
  finger.tap(way);
  expect(next).toHaveBeenCalledTimes(1);
});

test('what comes to the shop stand after the player has its price, too', () => {
  const hook = { m_ItemObj: new Object3D(), m_Itemtype: SkinType.Hook, m_Price: 100 };
  const goods: ItemData[] = [];
  record().money = 200;
  MesManager.event(EUIEvent.ShowUIShop, [goods]);
  pass(1);
  goods.push({ ...hook, m_ItemName: 'Saw', m_Index: 2 });
  pass(1);
  tap('ShopBtn_3');
  goods.push({ ...hook, m_ItemObj: new Object3D(), m_ItemName: 'Claw', m_Index: 0 });
  pass(1);
  const isPriced = [1, 2, 3, 4].map((nth) => Boolean(seen(`ShopBtn_${nth}`)));
  expect([record().HookList, isPriced]).toEqual([
    ['Arrow', 'Saw'],
    [true, false, false, false],
  ]);
  tap('BackBtn', 2);
});

test('what was bought at the stand is shown to the player, who has it to choose', async () => {
  const [glove] = GroveDataProxy.instance.dataList.slice(-1);
  const bought = { m_ItemObj: new Object3D(), m_Itemtype: SkinType.Grove, m_Price: 10, m_Index: 0 };
  Object.assign(record(), { money: 10, level: 6 });
  MesManager.event(EUIEvent.ShowUIShop, [[{ ...bought, m_ItemName: glove!.texture }]]);
  pass(1);
  tap('ShopBtn_1');
  tap('BackBtn');
  const hand = (beside: string) => seen(beside)!.parent!.children.some((part) => part instanceof Frames);
  for (const visit of ['the first', 'a later']) {
    MesManager.event(EUIEvent.ShowUIStart);
    await breathe();
    pass(1);
    expect(hand('Btn_custom'), visit).toBe(visit === 'the first');
    tap('Btn_custom');
    await breathe();
    pass(1);
    if (visit === 'the first') expect(seen('List_Glove')).toBeDefined();
    tap('Btn_Close');
    pass(1);
  }
  expect(record().GroveName).not.toBe(glove!.texture);
});

test('the shop stand sells what can be paid, each thing at its own place', () => {
  const goods = [3, 0].map((m_Index): ItemData => {
    const place = { m_ItemObj: new Object3D(), m_Itemtype: SkinType.Hook, m_Index };
    return { ...place, m_ItemName: m_Index ? 'Saw' : 'Claw', m_Price: m_Index ? 250 : 251 };
  });
  record().money = 250;
  MesManager.event(EUIEvent.ShowUIShop, [goods]);
  pass(1);
  expect([1, 2, 3, 4].map((nth) => Boolean(seen(`ShopBtn_${nth}`)))).toEqual([true, false, false, true]);
  tap('ShopBtn_1');
  pass(0.2);
  expect([record().money, text('Tips_Txt')]).toEqual([250, '资金不足,无法购买！']);
  tap('ShopBtn_4');
  expect([record().money, record().HookList]).toEqual([0, ['Arrow', 'Saw']]);
  // It shows itself to its new owner first, and the coins count down.
  pass(2);
  expect(text('Txt_num')).toBe('0');
  expect([isDestroyed(goods[0]!.m_ItemObj), seen('ShopBtn_4')]).toEqual([true, undefined]);
  const won = hear(ESceneEvent.GameCom);
  tap('BackBtn', 2);
  expect(won).toHaveBeenCalledTimes(1);
});

test('equipment comes for a video, and is not put on when the drawer has been shut meanwhile', () => {
  const change = hear(EUIEvent.ChangeHook);
  MesManager.event(EUIEvent.ShowUISkin);
  pass(1);
  tap('tab_hook');
  const second = { x: 370, y: 320 };
  finger.tap(second);
  endVideos();
  expect([record().HookList, record().LastHook]).toEqual([['Arrow', 'Claw'], 'Claw']);
  expect(change).toHaveBeenLastCalledWith('Claw');
  finger.tap({ x: 600, y: 320 });
  tap('Btn_Close');
  pass(1);
  endVideos();
  expect(record().HookList).toEqual(['Arrow', 'Claw']);
  expect(seen('Btn_start')).toBeDefined();
});

test('a hook that is chosen in the drawer comes after the magnet that a video has paid for', () => {
  const [arrow, next] = HookConfigProxy.instance.dataList;
  Object.assign(record(), { HookModel: 'Magnet', LastHook: arrow!.model });
  record().HookList.push(next!.model);
  MesManager.event(EUIEvent.ShowUISkin);
  pass(1);
  tap('tab_hook');
  finger.tap({ x: 370, y: 320 });
  expect([record().HookModel, record().LastHook]).toEqual(['Magnet', next!.model]);
  expect((seen('worn')!.parent as Panel).part('item', Slot).url).toBe(ComResUrl.IconURL(next!.ui));
});

test('the tick in the drawer stands at what the hand has just put on', () => {
  MesManager.event(EUIEvent.ShowUISkin);
  pass(1);
  tap('tab_glove');
  for (const { texture, ui } of GroveDataProxy.instance.dataList.slice(0, 3).reverse()) {
    MesManager.event(ESceneEvent.ChangeGlove, texture);
    expect((seen('worn')!.parent as Panel).part('item', Slot).url).toBe(ComResUrl.IconURL(ui));
  }
});

test('the hall hears of each switch', () => {
  const tell = vi.spyOn(PlatformT, 'updateH5Data').mockReturnValue();
  MesManager.event(EUIEvent.ShowUISetting);
  pass(1);
  tap('Btn_music');
  expect(tell).toHaveBeenLastCalledWith(false, true, true);
  tap('Btn_music');
  expect(SetDataProxy.instance.data.ifOpenMusic).toBe(true);
  finger.tap({ x: 375, y: 1250 });
  pass(1);
  expect(seen('Btn_music')).toBeUndefined();
});

test('a switch that is used while the hall still looks up its old value stays as the player wants it', () => {
  vi.spyOn(PlatformT, 'updateH5Data').mockReturnValue();
  const asked = vi.spyOn(PlatformT, 'geth5Data').mockResolvedValueOnce();
  MesManager.event(EUIEvent.ShowUISetting);
  pass(1);
  tap('Btn_music');
  asked.mock.lastCall![0]({ music: true, sound: true, vibrate: true });
  expect(SetDataProxy.instance.data.ifOpenMusic).toBe(false);
  tap('Btn_music');
});

test('the loading screen stays for the next level when that begins at once', () => {
  const load = (share: number) => MesManager.event(EUIEvent.OnLevelLoad, share);
  load(0.4);
  load(1);
  pass(0.1);
  load(0);
  pass(1);
  expect(seen('progress')).toBeDefined();
  load(1);
  pass(0.5);
  expect(seen('progress')).toBeUndefined();
});

const hands = () => stage.children.filter((child) => child.constructor.name === 'SwipeHand').length;

test('what a guide shows goes with its level', () => {
  MesManager.event(EUIEvent.ShowUIGame);
  MesManager.event(EUIEvent.HideGuide);
  expect(hands()).toBe(1);
  MesManager.event(ESceneEvent.LevelDestroy);
  pass(1);
  expect([hands(), seen('Btn_skip')]).toEqual([0, undefined]);
});

test('the light of a guide opens for a hook that flies, and closes in again when that has missed', () => {
  const light = stage.addChild(new Spotlight(new Object3D()));
  pass(0.7);
  const closed = light.radius;
  MesManager.event(ESceneEvent.FiringWeapons, { x: 300, y: 700 });
  pass(0.4);
  expect(light.radius).toBeGreaterThan(3 * closed);
  pass(1.5);
  expect(light.radius).toBe(closed);
  light.destroy();
});

test('a guide gives way to the hand that swipes while the only hook holds something else', () => {
  let isFull = false;
  const light = stage.addChild(new Spotlight(new Object3D(), undefined, () => isFull));
  pass(1);
  const closed = light.radius;
  const shown = [true, false].map((full) => {
    isFull = full;
    pass(1);
    return [hands(), light.radius > closed];
  });
  expect(shown).toEqual([
    [1, true],
    [0, false],
  ]);
  light.destroy();
});

test('a guide’s hand taps in the closed light only, also for who has cast before it closed', async () => {
  const light = stage.addChild(new Spotlight(new Object3D()));
  const taps = async () => {
    await breathe();
    pass(0.05);
    return light.children.some((part) => part instanceof Frames && part.visible);
  };
  pass(0.2);
  MesManager.event(ESceneEvent.FiringWeapons, { x: 300, y: 700 });
  pass(0.5);
  expect(await taps()).toBe(false);
  pass(1.5);
  expect(await taps()).toBe(true);
  light.destroy();
});

test('a guide’s hand goes on to the next villain when a revive takes away the one it points at', async () => {
  const [first, next] = [new Object3D(), new Object3D()];
  next.position.set(1, 0, 12);
  let left: Object3D | undefined = next;
  const light = stage.addChild(new Spotlight(first, () => left));
  await breathe();
  pass(1);
  endLife(first);
  pass(0.1);
  const hand = light.children.find((part) => part instanceof Frames)!;
  expect(hand.x).toBeCloseTo(middleOf(next).x);
  left = undefined;
  endLife(next);
  pass(0.1);
  expect(light.visible).toBe(false);
  light.destroy();
});

test('the hand that shows how to swipe goes when somebody was flung, also by a swipe that came early', () => {
  MesManager.event(EUIEvent.ShowUIGame);
  MesManager.event(EUIEvent.HideGuide);
  MesManager.event(ESceneEvent.NPC_ApplyImpulse, [new Vector3(0, -300, 10), true]);
  expect(hands()).toBe(0);
});

test('whoever is revived before he has learnt to swipe is taught again', () => {
  MesManager.event(EUIEvent.ShowUIGame);
  MesManager.event(EUIEvent.HideGuide);
  MesManager.event(EUIEvent.ShowUIFail, true);
  expect(hands()).toBe(0);
  MesManager.event(ESceneEvent.GameRestart);
  MesManager.event(EUIEvent.HideGuide);
  expect(hands()).toBe(1);
  MesManager.event(ESceneEvent.DragWeapons, new Vector3(0, -300, 10));
  MesManager.event(EUIEvent.HideGuide);
  expect(hands()).toBe(0);
});

test('a level is skipped for a video, unless it has ended meanwhile', () => {
  const skipped = hear(ESceneEvent.GameCom);
  MesManager.event(EUIEvent.ShowUIGame);
  pass(1);
  tap('Btn_skip');
  MesManager.event(EUIEvent.ShowUIFail, true);
  endVideos();
  expect(skipped).not.toHaveBeenCalled();
  MesManager.event(ESceneEvent.GameRestart);
  for (const { instance } of SCREENS) if (instance.layer === 'Panel' && seen('Btn_Revive')) instance.Hide();
  MesManager.event(EUIEvent.ShowUIGame);
  pass(1);
  tap('Btn_skip');
  endVideos();
  expect(skipped).toHaveBeenCalledTimes(1);
});

test('nobody pays for a win that is there: with the last villain the way past the level goes', () => {
  const skipped = hear(ESceneEvent.GameCom);
  MesManager.event(EUIEvent.ShowUIGame);
  pass(1);
  const skip = seen('Btn_skip')!;
  tap('Btn_skip');
  MesManager.event(ESceneEvent.NoShoot);
  endVideos();
  expect(skipped).not.toHaveBeenCalled();
  pass(1);
  expect(skip.toGlobal({ x: 0, y: skip.height }).y).toBeLessThan(0);
  MesManager.event(EUIEvent.HideUIGame);
  expect(skip.destroyed).toBe(true);
});

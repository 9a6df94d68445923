import { Object3D } from 'three';
import { beforeAll, beforeEach, expect, test } from 'vitest';
import { breathe } from '../../../common/testing/breathe.ts';
import { pass, tap } from '../../../common/testing/player.ts';
import { Frames } from '../../../engine/flat/Frames.ts';
import { isDestroyed } from '../../../engine/script/life.ts';
import { seen, text } from '../../../engine/testing/seen.ts';
import { ESceneEvent, EUIEvent } from '../bus/events.ts';
import { MesManager } from '../bus/MesManager.ts';
import { GroveDataProxy } from '../tables/GroveDataProxy.ts';
import type { ItemData } from '../tables/ItemData.ts';
import { SkinType } from '../tables/SkinType.ts';
import { hear, newPlayer, openScreens, record } from '../testing/screens.ts';
import { payLate } from './payLate.ts';
import { own } from './wear.ts';

beforeAll(openScreens);
beforeEach(newPlayer);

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

test('at the stand, coins of a late video can be spent, and what one has brought costs nothing', () => {
  const hook = { m_ItemObj: new Object3D(), m_Itemtype: SkinType.Hook, m_Price: 100 };
  MesManager.event(EUIEvent.ShowUIShop, [[{ ...hook, m_ItemName: 'Saw', m_Index: 0 }]]);
  pass(1);
  own('Saw', SkinType.Hook);
  // He has less than its price, and need not have it.
  payLate(50);
  expect(text('Txt_num')).toBe('50');
  tap('ShopBtn_1');
  expect([record().money, record().HookList, seen('ShopBtn_1')]).toEqual([50, ['Arrow', 'Saw'], undefined]);
  // The number still counts when more comes.
  payLate(200);
  pass(1);
  expect(text('Txt_num')).toBe('250');
  tap('BackBtn', 2);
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

import { beforeAll, beforeEach, expect, test } from 'vitest';
import { endVideos, pass, tap } from '../../../common/testing/player.ts';
import type { List } from '../../../engine/flat/List.ts';
import type { Panel } from '../../../engine/flat/Panel.ts';
import { Slot } from '../../../engine/flat/Slot.ts';
import { Finger } from '../../../engine/testing/Finger.ts';
import { seen } from '../../../engine/testing/seen.ts';
import { ESceneEvent, EUIEvent } from '../bus/events.ts';
import { MesManager } from '../bus/MesManager.ts';
import { ComResUrl } from '../load/ComResUrl.ts';
import { GroveDataProxy } from '../tables/GroveDataProxy.ts';
import { HookConfigProxy } from '../tables/HookConfigProxy.ts';
import { SkinType } from '../tables/SkinType.ts';
import { hear, newPlayer, openScreens, record } from '../testing/screens.ts';

const finger = new Finger();

beforeAll(openScreens);
beforeEach(newPlayer);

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
  expect([record().HookList.length, record().LastHook]).toEqual([3, 'Claw']);
  expect(change).toHaveBeenLastCalledWith('Claw');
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

test('what was offered before the level lies in the drawer as soon as its late video has ended', () => {
  const [, m_ItemData] = GroveDataProxy.instance.dataList;
  MesManager.event(EUIEvent.ShowUIGetProp, { m_ItemData: m_ItemData!, m_Itemtype: SkinType.Grove });
  pass(1);
  tap('Btn_unlock');
  tap('Btn_close');
  MesManager.event(EUIEvent.ShowUISkin);
  pass(1);
  const isOwned = () => {
    const [, second] = (seen('List_Glove') as List).items;
    return (second as Panel).controller('state').page === 1;
  };
  expect(isOwned()).toBe(false);
  endVideos();
  expect(isOwned()).toBe(true);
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

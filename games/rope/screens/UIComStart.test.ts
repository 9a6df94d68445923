import { beforeAll, beforeEach, describe, expect, it } from 'vitest';
import { breathe } from '../../../common/testing/breathe.ts';
import { endVideos, pass, tap } from '../../../common/testing/player.ts';
import { Frames } from '../../../engine/flat/Frames.ts';
import { stage } from '../../../engine/stage/stage.ts';
import { seen, text } from '../../../engine/testing/seen.ts';
import { ESceneEvent, EUIEvent } from '../bus/events.ts';
import { MesManager } from '../bus/MesManager.ts';
import { MainDataProxy } from '../save/MainDataProxy.ts';
import { ClockDataProxy } from '../tables/ClockDataProxy.ts';
import { GroveDataProxy } from '../tables/GroveDataProxy.ts';
import { HookConfigProxy } from '../tables/HookConfigProxy.ts';
import { skinName } from '../tables/rows.ts';
import { SkinType } from '../tables/SkinType.ts';
import { hear, hearer, newPlayer, openScreens, record } from '../testing/screens.ts';
import { own } from './wear.ts';

beforeAll(openScreens);
beforeEach(newPlayer);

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

  it('asks for no second video for what a late one has brought while it was offered', () => {
    const m_ItemData = HookConfigProxy.instance.dataList.at(-1)!;
    MesManager.event(EUIEvent.ShowUIGetProp, { m_ItemData, m_Itemtype: SkinType.Hook });
    pass(1);
    own(m_ItemData.model, SkinType.Hook);
    tap('Btn_unlock');
    expect([endVideos(), record().LastHook, seen('Btn_unlock')]).toEqual([0, m_ItemData.model, undefined]);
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

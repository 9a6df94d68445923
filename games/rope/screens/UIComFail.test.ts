import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { endVideos, pass, tap } from '../../../common/testing/player.ts';
import { stage } from '../../../engine/stage/stage.ts';
import { seen, text } from '../../../engine/testing/seen.ts';
import { ESceneEvent, EUIEvent } from '../bus/events.ts';
import { MesManager } from '../bus/MesManager.ts';
import { hear, newPlayer, openScreens } from '../testing/screens.ts';

beforeAll(openScreens);
beforeEach(newPlayer);

describe('a fail', () => {
  it('revives after a video, and for a moment nobody fails twice', () => {
    const again = hear(ESceneEvent.GameRestart);
    MesManager.event(EUIEvent.ShowUIFail, true);
    pass(1);
    tap('Btn_Revive');
    endVideos();
    expect(again).toHaveBeenCalledTimes(1);
    vi.setSystemTime(Date.now() + 3000);
    MesManager.event(EUIEvent.ShowUIFail, true);
    pass(0.1);
    expect(seen('Btn_Revive')).toBeUndefined();
    expect(again).toHaveBeenCalledTimes(2);
  });

  it('covers nothing for a moment: the player sees what has struck him', () => {
    MesManager.event(EUIEvent.ShowUIFail, true);
    pass(0.45);
    const [shade, revive] = [seen('back')!, seen('Btn_Revive')!];
    const isBelow = () => revive.toStage({ x: 0, y: 0 }).y >= stage.height;
    expect([shade.alpha, isBelow()]).toEqual([0, true]);
    pass(0.6);
    expect([shade.alpha, isBelow()]).toEqual([1, false]);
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

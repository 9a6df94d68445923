import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import type { Button } from '../../../../engine/flat/Button.ts';
import type { Holder } from '../../../../engine/flat/Holder.ts';
import type { Label } from '../../../../engine/flat/Label.ts';
import type { Slot } from '../../../../engine/flat/Slot.ts';
import { loader } from '../../../../engine/load/loader.ts';
import { storage } from '../../../../engine/storage.ts';
import { seen, text } from '../../../../engine/testing/seen.ts';
import { toStagePoint } from '../../../../engine/world/view.ts';
import { CameraController } from '../../camera/CameraController.ts';
import { LevelController } from '../../course/LevelController.ts';
import { rowOf } from '../../course/rows.ts';
import { GameController } from '../../race/GameController.ts';
import { CLASSIC, DAILY, LevelState } from '../../race/LevelState.ts';
import { GOLD_FOR_DAILY } from '../../race/pay.ts';
import { race } from '../../race/Race.ts';
import { CHALLENGES, FIRST_CHALLENGE } from '../../save/daily.ts';
import { Global } from '../../save/Global.ts';
import { writeNumber } from '../../save/texts.ts';
import { GameData } from '../../tables/GameData.ts';
import { endVideos, openGame, pass, tap } from '../../testing/game.ts';
import { menus, raceBegins, toMenu } from '../../testing/menu.ts';
import { skipAhead } from '../../testing/plain.ts';
import { Util } from '../../tool/Util.ts';
import { PUiPanel_Name } from '../names.ts';
import { countVideo } from '../shop/wardrobe.ts';
import '../../../../engine/testing/longPlay.ts';

/** How high the winner's crown is over his soles. */
const CROWN = 0.5;

/** Says no to every offer before the race. */
function begin(): void {
  tap('btn_begin');
  pass(1);
  tap('btn_noThank');
  pass(1);
  if (seen('btn_nothank')) tap('btn_nothank');
}

beforeAll(openGame);
beforeEach(() => toMenu());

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
    begin();
    pass(1);
    expect(comeBack()).toEqual([1, 0]);
  });

  it('is there another time for a video that comes when the player runs already', async () => {
    await toMenu(GOLD_FOR_DAILY);
    Global.mianfei = 1;
    open();
    tap('btn_lai_shipin');
    tap('btn_lai_jinbi');
    pass(1);
    expect(endVideos()).toBe(1);
    expect([GameController.levelState, Global.mianfei]).toEqual([LevelState.Playing, 0]);
  });

  it('costs nothing more when its video comes after the menu was left for the shop', async () => {
    await toMenu(GOLD_FOR_DAILY);
    Global.mianfei = 1;
    open();
    tap('btn_lai_shipin');
    tap('btn_store');
    pass(1);
    tap('btn_return');
    pass(3);
    endVideos();
    tap('btn_begin');
    expect([GameController.levelState, Global.Gold]).toEqual([LevelState.Playing, GOLD_FOR_DAILY]);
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

  it('is free for who has left its result when the video for another run comes', async () => {
    await toMenu();
    open();
    Global.mianfei = 1;
    result();
    pass(7);
    tap('btn_onceVedio');
    tap('btn_noThanks');
    pass(3);
    expect([endVideos(), Global.mianfei]).toEqual([1, 0]);
  });

  describe('that a late video has paid for', () => {
    const isRunning = () => GameController.levelState === LevelState.Playing;
    beforeEach(async () => {
      await toMenu(GOLD_FOR_DAILY);
      Global.mianfei = 1;
      open();
      tap('btn_lai_shipin');
    });

    it.each(['btn_lai_jinbi', 'btn_lai_shipin'])(
      'begins for who has tapped %s before its course stands',
      (pay) => {
        tap('btn_jingdian');
        pass(3);
        tap('btn_richang');
        tap(pay);
        endVideos();
        pass(3);
        expect([isRunning(), Global.Gold, endVideos()]).toEqual([true, GOLD_FOR_DAILY, 0]);
      },
    );

    it('is all that a result offers', () => {
      result();
      const offers = () => ['btn_onceCoin', 'btn_onceVedio', 'btn_again'].filter((key) => seen(key));
      expect(offers()).toEqual(['btn_onceCoin', 'btn_onceVedio']);
      endVideos();
      expect(offers()).toEqual(['btn_again']);
      tap('btn_again');
      pass(3);
      tap('btn_begin');
      expect([isRunning(), Global.mianfei, Global.Gold]).toEqual([true, 1, GOLD_FOR_DAILY]);
    });

    it('waits while the settings are open', () => {
      tap('n31');
      endVideos();
      expect([isRunning(), Global.mianfei]).toEqual([false, 0]);
    });
  });

  it('leaves the winner room between the words over him and the prizes below', () => {
    open();
    begin();
    skipAhead();
    for (let tick = 0; tick < 600 && race.isOn; tick++) pass(1 / 60);
    pass(1);
    const soles = Global.player.owner.position;
    const crown = soles.clone().setY(soles.y + CROWN);
    const [top, bottom] = [crown, soles].map((at) => toStagePoint(CameraController.instance.owner, at).y);
    const { _view } = menus.GetPanel(PUiPanel_Name.Panel_End_mode2)!;
    const words = _view.children.find((part) => (part as Label).text === '今日挑战完成度')!;
    expect(top).toBeGreaterThan(words.y + words.height);
    expect(bottom).toBeLessThan(seen('board')!.y);
  });

  /** Comes in at that place, with that percent from before, and reads what the result says of it. */
  const finish = (place: number, percent: number) => {
    writeNumber(`Ranking${Global.specialLevel}`, percent);
    Object.assign(race, { state: LevelState.Playing, place });
    GameController.instance.LevelComplete();
    pass(1);
    return ['place', 'won', 'n35'].map(text);
  };

  it('says what his place has added to the percent, and no more than was missing', async () => {
    await toMenu();
    open();
    tap('btn_begin', 2);
    const [place, won, percent] = finish(2, 20);
    expect(place).toBe('第2名');
    expect(Number.parseFloat(won!)).toBeGreaterThanOrEqual(5);
    expect(won).toBe(`+${(Number.parseFloat(percent!) - 20).toFixed(2)}%`);
    expect(finish(1, 96)).toEqual(['第1名', '+4.00%', '100.00%']);
  });

  it('shows a prize that he has just won, then gold in its place, with which he can pay the next run', async () => {
    await toMenu(GOLD_FOR_DAILY - 40);
    const { type1, index1 } = GameController.instance.specialLevelData.get(Global.specialLevel)!;
    Object.assign(Global, { StoreTypeList: '', StoreIndexList: '', specialGold1: 0, mianfei: 1 });
    open();
    const won = () => {
      finish(2, 75);
      const [gold, mayPay] = [text('text_number'), Boolean(seen('btn_onceCoin'))];
      return [(seen('jiangli_hui') as Slot).url, Boolean(seen('get1')), gold, mayPay];
    };
    expect(won()).toEqual([GameData.shopDataDic[type1][index1]!.IconUrl, false, '460', false]);
    expect((seen('holder', seen('board')) as Holder).content).toBeTruthy();
    expect(won()).toEqual(['coin', true, '510', true]);
  });

  it('shows gold in the place of a prize on the menu as soon as its last video has ended', async () => {
    await toMenu();
    const { type1, index1 } = GameController.instance.specialLevelData.get(Global.specialLevel)!;
    const { IconUrl, UseVarSub } = GameData.shopDataDic[type1][index1]!;
    Global.StoreTypeList = '';
    open();
    const prize = () => (seen('jiangli_hui') as Slot).url;
    expect(prize()).toBe(IconUrl);
    for (let video = 0; video < UseVarSub; video++) countVideo(type1, index1);
    expect(prize()).toBe('coin');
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
    Global.mianfei = 1;
    result();
    expect(seen('btn_again')).toBeUndefined();
    day.mockReturnValue(Global.nowTimeNum + 1);
    menus.GetPanel(PUiPanel_Name.Panel_End_mode2)!.updataUi();
    expect(text('timeText')).toBe('00:00:00');
    tap('btn_again');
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

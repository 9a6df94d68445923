/*
 * Plays the shop through its buttons in a running game, and checks what purchases and watched
 * videos leave in `Global` and on the list. The game is opened once and its state lives on from
 * test to test, so each test starts from the menu again with two skins repriced and neither of
 * them worn. Several tests let a video end after the player has selected something else or left,
 * since the reward must still reach the item it was watched for.
 */
import { beforeAll, beforeEach, describe, expect, it } from 'vitest';
import type { Panel } from '../../../../engine/flat/Panel.ts';
import { seen, text } from '../../../../engine/testing/seen.ts';
import { LevelController } from '../../course/LevelController.ts';
import { GameController } from '../../race/GameController.ts';
import { CLASSIC, DAILY, LevelState } from '../../race/LevelState.ts';
import { Global } from '../../save/Global.ts';
import { GameData } from '../../tables/GameData.ts';
import { UnlockShopType, UnlockType } from '../../tables/kinds.ts';
import { endVideos, openGame, pass, tap } from '../../testing/game.ts';
import { menus, raceBegins, toMenu } from '../../testing/menu.ts';
import { PUiPanel_Name } from '../names.ts';
import { ShopItemState } from './Panel_Store.ts';
import { countVideo } from './wardrobe.ts';

beforeAll(openGame);
beforeEach(() => toMenu());

describe('the shop', () => {
  const [DEAR, FILMED] = [30, 31];
  const price = { UseVar: 500, UseVarSub: 2 };
  // Opening the shop selects the worn skin, 0 after the reset, so a tap on 30 or 31 is a real
  // change; a tap on the selected item does nothing.
  const pick = (index: number) => {
    tap('btn_store');
    pass(1);
    tap(`item_${index}`, 2);
  };

  beforeEach(() => {
    // Changes the shared table rows themselves, which the shop reads afresh. `lockType` picks the
    // page of `buyType`: 0 for gold, 1 for videos.
    const skins = GameData.shopDataDic[UnlockType.StoreIndex];
    Object.assign(skins[DEAR]!, { ...price, lockType: 0, unlockShopType: UnlockShopType.Gold });
    Object.assign(skins[FILMED]!, { ...price, lockType: 1, unlockShopType: UnlockShopType.video });
    Object.assign(Global, { StoreIndexList: '', SkinIndex: 0 });
  });

  it('sells a skin once to who can pay it, and the runner wears it', async () => {
    await toMenu(700);
    pick(DEAR);
    expect(text('n12')).toBe('0/16');
    tap('btn_buy_jinbi');
    // 700 less 500 leaves 200, and the heading counts the new skin without the shop being
    // reopened.
    expect([Global.Gold, Global.SkinIndex, text('n12')]).toEqual([200, DEAR, '1/16']);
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
    // 499 is one short of 500: the button is disabled, and `buy` checks the gold again.
    tap('btn_buy_jinbi', 2);
    expect([Global.Gold, Global.SkinIndex]).toEqual([499, 0]);
  });

  it('gives a skin for its videos, each counted for what it was watched for', () => {
    pick(FILMED);
    tap('btn_buy_shipin');
    // The video holds on to the item it was started for, so it counts for 31 though 30 is selected
    // when it ends.
    tap(`item_${DEAR}`);
    endVideos();
    expect(Global.GetVideoNum(FILMED)).toBe(1);
    tap(`item_${FILMED}`);
    const shop = menus.GetPanel(PUiPanel_Name.Panel_Store)!;
    // The second of two videos reaches `UseVarSub`, so the skin is bought and put on.
    expect([shop.buy_shipinReal(), Global.SkinIndex]).toEqual([true, FILMED]);
    // Who has it by then is told of no reward.
    expect([shop.buy_shipinReal(), Global.GetVideoNum(FILMED)]).toEqual([false, price.UseVarSub]);
  });

  it('gives a skin also for a last video that comes when the player runs, who goes on in what he wears', async () => {
    pick(FILMED);
    Global.AddVideoNum(FILMED);
    tap('btn_buy_shipin');
    tap('btn_return');
    expect(endVideos()).toBe(1);
    // With the shop closed the item counts as not looked at: it is unlocked, but skin 0 stays on.
    expect([Global.IsUnlock(UnlockType.StoreIndex, FILMED), Global.SkinIndex]).toEqual([1, 0]);
    // Who comes back sees it.
    pick(FILMED);
    expect([Global.SkinIndex, seen('btn_buy_shipin')]).toEqual([FILMED, undefined]);
  });

  it('takes the lock off a skin at once whose last video ends when another is selected', () => {
    pick(FILMED);
    tap('btn_buy_shipin');
    endVideos();
    tap('btn_buy_shipin');
    tap(`item_${DEAR}`);
    endVideos();
    // Owned, not Equipped, as 30 was selected when the second video ended.
    expect((seen(`item_${FILMED}`) as Panel).controller(1).page).toBe(ShopItemState.Owned);
  });

  it('asks for no more videos when the last one was watched for a try-out, and ends late', () => {
    pick(FILMED);
    Global.AddVideoNum(FILMED);
    // Counts the second video past the shop's own methods, so the shop has to notice the unlocking
    // by itself.
    countVideo(UnlockType.StoreIndex, FILMED);
    const { page } = (seen(`item_${FILMED}`) as Panel).controller(1);
    expect([page, Boolean(seen('btn_buy_shipin'))]).toEqual([ShopItemState.Owned, false]);
  });

  it('gives nothing for a video of what it doesn’t sell', () => {
    pick(FILMED);
    const shop = menus.GetPanel(PUiPanel_Name.Panel_Store)!;
    // One past the last index has no row, so nothing can be bought.
    shop.selcetIndex = GameData.shopDataDic[UnlockType.StoreIndex].length;
    shop.buy_shipinReal();
    expect(Global.SkinIndex).toBe(0);
  });

  it('can be left before the course stands; the race waits for it', async () => {
    LevelController.instance.newloadLevel(0, CLASSIC);
    pass(0.5);
    tap('btn_store');
    pass(0.2);
    tap('btn_return');
    tap('btn_kaishitiaozhan');
    // The shop was opened while the state was Waiting, and closing it must bring back that state,
    // not WaitPlay.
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

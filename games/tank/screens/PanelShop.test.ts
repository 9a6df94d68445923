import { beforeAll, beforeEach, describe, expect, it } from 'vitest';
import { Finger } from '../../../engine/testing/Finger.ts';
import { seen, text } from '../../../engine/testing/seen.ts';
import { LevelActionState } from '../battle/level/LevelActionState.ts';
import { FREE_GOLD, TANK_PRICES } from '../save/pay.ts';
import { UserStore } from '../save/UserStore.ts';
import { endVideos, level, openGame, opens, pass, tap } from '../testing/game.ts';
import { gold, kept, newBattle } from '../testing/screens.ts';

const finger = new Finger();

beforeAll(openGame);
beforeEach(newBattle);

describe('the shop', () => {
  const buy = (number: number) => {
    const card = seen(`cell${number}`)!;
    finger.tap(card.at('goumaiBut')!);
  };

  it('sells a tank for exactly its price, sends it to the start, and sells it once', async () => {
    UserStore.setUserData('gold', TANK_PRICES.Player2);
    tap('shopButton', 2);
    await opens('fanhuiBut');
    expect(level().actionState).toBe(LevelActionState.ShopPaused);
    buy(2);
    buy(2);
    expect(gold()).toBe(0);
    expect(kept().shopDatas[1]).toEqual({ selfId: 'Player2', goldValue: 0, isTrue: true });
    expect(level().player?.selfId).toBe('Player2');
    pass(2);
    expect(text('gold')).toBe('0');
    tap('fanhuiBut');
    expect(level().actionState).toBe(LevelActionState.WaitingForStart);
  });

  it('offers gold for a video when there is too little', async () => {
    tap('shopButton');
    await opens('fanhuiBut');
    buy(3);
    await opens('addBtn');
    tap('addBtn', 2);
    endVideos();
    pass(2);
    expect([gold(), text('gold')]).toEqual([FREE_GOLD, `${FREE_GOLD}`]);
    expect(UserStore.getUserData('shopDatas')[2]!.goldValue).toBe(TANK_PRICES.Player3);
  });

  it('has the gold of a video that was asked for at the start', async () => {
    tap('goldButton');
    tap('shopButton');
    await opens('fanhuiBut');
    endVideos();
    pass(2);
    expect([gold(), text('gold')]).toEqual([FREE_GOLD, `${FREE_GOLD}`]);
  });

  it('has the gold of a video that comes when its offer was left', async () => {
    tap('shopButton');
    await opens('fanhuiBut');
    buy(3);
    await opens('addBtn');
    tap('addBtn');
    tap('closeBtn');
    pass(1);
    endVideos();
    pass(2);
    expect([gold(), text('gold')]).toEqual([FREE_GOLD, `${FREE_GOLD}`]);
  });
});

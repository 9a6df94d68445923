/*
 * Plays visits to the kept record: a text is put into the storage under `userData`, the store
 * reads it, and the checks ask what the game then sees as gold, level and tanks. Damaged values
 * must fall back to their defaults one by one without taking sound neighbours along. Where saving
 * matters, the text is read back from the storage itself. Store, storage and clock are shared by
 * the tests, so each test begins with an empty visit. The last check leaves the record aside and
 * looks at the speed of the game.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { storage } from '../../../engine/storage.ts';
import { clock } from '../../../engine/time/Clock.ts';
import { TANK_PRICES } from './pay.ts';
import { buyTank, equippedTank } from './tanks.ts';
import { UserStore } from './UserStore.ts';

/** Begins a visit with that text in the storage. */
function visit(text?: string): void {
  if (text === undefined) storage.remove('userData');
  else storage.set('userData', text);
  // Emptied first, so that nothing an earlier visit has set can pass for something read from this
  // text.
  UserStore.userData = {};
  UserStore.getData();
}

beforeEach(() => visit());

describe('the record', () => {
  it.each([
    ['nothing', undefined],
    ['an empty text', ''],
    ['half a record', '{"gold":20'],
    ['no record', '[1,2]'],
    ['null', 'null'],
  ])('reads as new where there is %s', (_, text) => {
    visit(text);
    const read = (['gold', 'activeLevel', 'music'] as const).map((key) => UserStore.getUserData(key));
    expect([...read, equippedTank().selfId]).toEqual([0, 1, true, 'Player1']);
  });

  it('keeps what is sound in it when parts are damaged, and what a newer version has written', () => {
    const shopDatas = [
      null,
      { selfId: 'Player4', goldValue: 0, isTrue: true },
      { selfId: 'Player2', goldValue: null, isTrue: true },
    ];
    // `null` and 'two' are of the wrong type, so gold and sign-in count fall back to 0, while
    // level 7 and the muted music stay. `future` has no default to be measured against and passes
    // unchanged.
    visit(
      JSON.stringify({ gold: null, activeLevel: 7, music: false, signCount: 'two', shopDatas, future: 1 }),
    );
    expect([UserStore.getUserData('gold'), UserStore.getUserData('signCount')]).toEqual([0, 0]);
    expect([UserStore.getUserData('activeLevel'), UserStore.getUserData('music')]).toEqual([7, false]);
    const tanks = UserStore.getUserData('shopDatas');
    // Player4 was bought, so its 0 stays; the `null` price of Player2 gives way to the list price
    // of 2000.
    expect(tanks.map(({ goldValue }) => goldValue)).toEqual(Object.values({ ...TANK_PRICES, Player4: 0 }));
    // Both kept entries claim to be equipped, and only one tank may be.
    expect(tanks.filter(({ isTrue }) => isTrue)).toHaveLength(1);
    UserStore.saveData();
    expect(JSON.parse(storage.get('userData')!)).toMatchObject({ future: 1, activeLevel: 7 });
  });

  // None of these is a count: the numbers are negative, broken or beyond the safe integers, and
  // the rest have another type.
  it.each([-3, 2.5, 1e300, '7', [7], null, {}, true])('can be played on with %j in any place', (damage) => {
    for (const key of Object.keys(UserStore.userDefaultData) as (keyof typeof UserStore.userDefaultData)[]) {
      visit(JSON.stringify({ [key]: damage }));
      const [fresh, read] = [UserStore.userDefaultData[key], UserStore.getUserData(key)];
      // `true` is a proper value for a switch, so there it is kept and may differ from the
      // default.
      const wasSound = typeof fresh === 'boolean' && damage === true;
      // Lists and objects are left out here, since `{}` can pass for an object; for them the two
      // questions below must still have their answers.
      if (!wasSound && typeof fresh !== 'object') expect([key, read]).toEqual([key, fresh]);
      expect(equippedTank().selfId).toBe('Player1');
      expect(UserStore.isHoldShopItem(1)).toBe(false);
    }
  });

  it('takes no level, day or price that does not exist', () => {
    const tomorrow = Date.now() + 24 * 60 * 60 * 1000;
    // A negative price would pay the buyer. Of kept prices only 0 counts, so this tank costs 2000
    // again and can't be had for no gold.
    const shopDatas = [{ selfId: 'Player2', goldValue: -TANK_PRICES.Player2, isTrue: false }];
    // Seven days of gold allow sign-in counts from 0 to 6, so 7 is already one too many.
    visit(
      JSON.stringify({ activeLevel: 0, signCount: 7, rewardDate: tomorrow, holdItems: [null], shopDatas }),
    );
    const read = (['activeLevel', 'signCount', 'rewardDate'] as const).map((key) =>
      UserStore.getUserData(key),
    );
    expect(read).toEqual([1, 0, 0]);
    expect([UserStore.isHoldShopItem(0), buyTank(1), UserStore.getUserData('gold')]).toEqual([
      true,
      false,
      0,
    ]);
  });

  it('keeps only what was set', () => {
    visit(JSON.stringify({ gold: TANK_PRICES.Player2 + 500 }));
    expect(buyTank(1)).toBe(true);
    // Defaults stay out of the kept text: buying touches gold and shop, and just these two are
    // written.
    expect(Object.keys(JSON.parse(storage.get('userData')!))).toEqual(['gold', 'shopDatas']);
    visit(storage.get('userData')!);
    expect([UserStore.getUserData('gold'), equippedTank().selfId]).toEqual([500, 'Player2']);
  });
});

it('slows the whole game down, and brings it back to its speed', () => {
  UserStore.setTimeScale(0.5);
  // The frame scale is the inverse of the time scale: at half speed it is 1 / 0.5 = 2.
  expect([clock.scale, UserStore.gameTimeScale, UserStore.gameFrameScale]).toEqual([0.5, 0.5, 2]);
  UserStore.setTimeScale(1);
  expect([clock.scale, UserStore.gameFrameScale]).toEqual([1, 1]);
});

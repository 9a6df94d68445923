/*
 * Tests the button that pays for a place on the desktop, and the wall of promoted games. UiManager
 * keeps a screen once it is made, so `openOn` destroys and rebuilds it under another platform
 * name. Before each test the screens are closed and the gold is set to 0.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import type { Label } from '../../../engine/flat/Label.ts';
import type { List } from '../../../engine/flat/List.ts';
import { seen } from '../../../engine/testing/seen.ts';
import { SdkManager } from '../../../sdk/index.ts';
import { type HostWord, SdkMsg } from '../host/SdkMsg.ts';
import { DESKTOP_GOLD } from '../race/pay.ts';
import { Global } from '../save/Global.ts';
import { openGame, pass, tap } from '../testing/game.ts';
import { PUiPanel_Name } from './names.ts';
import { UiManager } from './UiManager.ts';

// What only other hosts show. The app never sets their names.

const menus = UiManager.instance();

/** Opens a screen as it is made on that host. */
function openOn(platform: HostWord, name: PUiPanel_Name): void {
  SdkMsg.Instance.platform = platform;
  menus.destroyUi(name);
  menus.OpenUi(name);
}

beforeAll(openGame);
beforeEach(() => {
  for (const name of Object.values(PUiPanel_Name)) menus.CloseUi(name);
  Global.Gold = 0;
});

it('pays once for the place on the desktop, where a host has one', async () => {
  vi.spyOn(SdkManager, 'hasShortcutInstalled').mockResolvedValue(false);
  vi.spyOn(SdkManager, 'installShortcut').mockResolvedValue(true);
  for (const name of [PUiPanel_Name.Panel_End_mode1, PUiPanel_Name.Panel_End_mode2]) {
    openOn('pc', name);
    pass(1);
    expect(seen('btn_tianjiazhuomian')).toBeUndefined();
    menus.CloseUi(name);

    openOn('oppo', name);
    // The button depends on the promise from `hasShortcutInstalled`, so the test waits for it
    // instead of passing game time.
    await vi.waitUntil(() => seen('btn_tianjiazhuomian'));
    Global.Gold = 0;
    tap('btn_tianjiazhuomian', 2);
    await vi.waitUntil(() => !seen('btn_tianjiazhuomian'));
    expect(Global.Gold).toBe(DESKTOP_GOLD);
    menus.destroyUi(name);
  }
  vi.restoreAllMocks();
  SdkMsg.Instance.platform = 'pc';
});

it('lets the wall of promoted games go round without a jump', () => {
  const hotgameList = ['一', '二', '三'].map((gameName) => ({ gameName, icon: '' }));
  Object.assign(globalThis, { juheSdk: { data: { pushData: { hotgameList, fungameList: hotgameList } } } });
  menus.OpenUi(PUiPanel_Name.Panel_Juhe);
  pass(0.5);
  const wall = seen('list_shu') as List;
  const names = (row: number) =>
    (wall.items[row]!.child('list_item') as List).items.map((cell) => (cell.child('name') as Label).text);
  // Three games in rows of two come out even after two rounds: 1 2, 3 1, 2 3. Row 3 would begin
  // with game 1 again.
  expect([0, 1, 2].map(names)).toEqual([
    ['一', '二'],
    ['三', '一'],
    ['二', '三'],
  ]);
  let largest = 0;
  let turns = 0;
  // `last` holds the scroll before each step, so a smaller value after it means that the wall went
  // back to its start. The loop ends at the second such turn.
  for (let last = wall.scroll; turns < 2; last = wall.scroll) {
    pass(0.05);
    if (wall.scroll < last) turns++;
    else largest = Math.max(largest, wall.scroll);
    expect(wall.scroll).toBeLessThan(wall.range);
  }
  // It came back to the first row where that row stands a second time.
  wall.scrollTo(3);
  // `largest` was seen in steps of 0.05, so it may fall just short of row 3; hence the margin of
  // 2.
  expect(Math.abs(wall.scroll - largest)).toBeLessThan(2);
});

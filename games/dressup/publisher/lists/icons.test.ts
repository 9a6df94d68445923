/*
 * Checks the rocking icon and the sliding strip against a played host, with time moved on by hand
 * in seconds. Each test chooses the host, offers some games, builds a small layout with the script
 * on it, lets time pass and looks at what is shown. The host and the offer must be set before the
 * script starts, since it reads both. The games, the switches and the client are shared by all
 * tests, so they are put back after each one.
 */
import { afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { SdkPlat } from '../../../../common/adapter/kinds.ts';
import { pass } from '../../../../common/testing/player.ts';
import type { Label } from '../../../../engine/flat/Label.ts';
import type { List } from '../../../../engine/flat/List.ts';
import type { Layout } from '../../../../engine/flat/layout.ts';
import { buildLayout } from '../../../../engine/flat/layout.ts';
import type { Node2D } from '../../../../engine/flat/Node2D.ts';
import { addScript, getScript } from '../../../../engine/script/life.ts';
import { stage } from '../../../../engine/stage/stage.ts';
import { Finger } from '../../../../engine/testing/Finger.ts';
import { clock } from '../../../../engine/time/Clock.ts';
import { ADConfig } from '../config/ADConfig.ts';
import { DataModule } from '../config/DataModule.ts';
import { leaveHost, playHost } from '../testing/playHost.ts';
import { ElectItem } from './ElectItem.ts';
import { MoreGame1 } from './MoreGame1.ts';

const { WX, QQ, TT, OP } = SdkPlat;
const games = (count: number) => Array.from({ length: count }, (_, id) => ({ id, link_name: `game ${id}` }));
const finger = new Finger();

/**
 * The names are those that the cell helpers look for: nameTxt takes the game's name, downBg the
 * coloured band, and hot and new are the badges.
 */
const CELL: Layout = {
  is: 'panel',
  width: 100,
  height: 100,
  children: [
    { is: 'label', name: 'nameTxt', text: '' },
    { is: 'shape', name: 'downBg', width: 10, height: 10 },
    { is: 'node', name: 'hot' },
    { is: 'node', name: 'new' },
  ],
};

// Without void the hook would return the mock, which is a function, and vitest would call it as a
// cleanup.
beforeAll(() => void vi.spyOn(clock, 'advance').mockImplementation(() => {}));
beforeEach(() => {
  Object.assign(DataModule.Ins, { _serConfig: { qx_switch: 1, qx_click_award_city: 1 } });
});
afterEach(() => {
  // Goes through a copy, so that destroying a child can't disturb the walk over the stage's own
  // array.
  for (const child of [...stage.children]) child.destroy();
  Object.assign(DataModule.Ins, { _jumpGameList: {} });
  ADConfig.qx_jump_switch = false;
  globalThis.qx = undefined;
  leaveHost();
});
const offer = (count: number) =>
  Object.assign(DataModule.Ins, { _jumpGameList: { defaultData: games(count) } });

describe('the icon of another game', () => {
  function show(fields: Partial<ElectItem> = {}) {
    const icon = stage.addChild(buildLayout(CELL));
    addScript(icon, ElectItem, fields);
    // A hidden icon gives undefined, so one check covers both whether it is there and which game
    // it shows.
    return { icon, shown: () => (icon.visible ? (icon.find('nameTxt') as Label).text : undefined) };
  }

  it.each([
    ['all in turn', {}, 5, [0, 1, 2, 3, 4, 0]],
    ['the first three', { itemType: 1 }, 5, [0, 1, 2, 0, 1, 2]],
    ['two, where there are no more', { itemType: 1 }, 2, [0, 1, 0, 1, 0, 1]],
    ['from the middle on', { looptype: 1 }, 5, [2, 3, 4, 0, 1, 2]],
  ])('shows %s', (_, fields, count, order) => {
    playHost(TT);
    offer(count);
    const { shown } = show(fields);
    // The list is first looked at after 1000 ms: at 0.9 seconds nothing can be seen yet, at 1.1
    // the first game is there. From then on each 5 seconds bring exactly one change. Begun in the
    // middle, five games start at floor(5 / 2) = 2 and go on 3, 4, 0, 1, 2.
    pass(0.9);
    expect(shown()).toBeUndefined();
    pass(0.2);
    const seen = order.map(() => {
      const name = shown();
      pass(5);
      return name;
    });
    expect(seen).toEqual(order.map((id) => `game ${id}`));
  });

  it('looks again while there is nothing, and stays away where it may not come', () => {
    playHost(OP);
    const [{ shown }, other] = [show(), show({ looptype: 1 })];
    // Looks at 1, 2 and 3 seconds find nothing. The game offered at 3.5 is found by the look at 4,
    // which the next 1.1 seconds take in. The other icon stays hidden, because on this host only a
    // looptype of 0 may work.
    pass(3.5);
    expect(shown()).toBeUndefined();
    offer(1);
    pass(1.1);
    expect([shown(), other.shown()]).toEqual(['game 0', undefined]);
    playHost(QQ);
    const third = show();
    pass(3);
    expect(third.shown()).toBeUndefined();
  });

  it('asks the client on one host, and ends with its owner', () => {
    playHost(WX);
    ADConfig.qx_jump_switch = true;
    // Holds the client's answer back until the test gives it, which is after the icon has been
    // destroyed. Rows that come so late must be dropped, not drawn on a dead owner.
    let answer = () => {};
    globalThis.qx = {
      sdk: {
        loadAd: (done) => {
          answer = () => done({ endPage: games(2) });
        },
      },
    };
    const { icon } = show();
    pass(1.2);
    icon.destroy();
    expect(answer).not.toThrow();
  });
});

describe('the strip of other games', () => {
  function show(): List {
    const strip = buildLayout({
      is: 'panel',
      width: 300,
      height: 250,
      components: { cell: CELL },
      children: [{ is: 'list', name: 'list', item: 'cell', width: 300, height: 250 }],
    });
    stage.addChild(strip);
    addScript(strip, MoreGame1);
    return strip.find('list') as List;
  }

  it('slides to its end and back, and marks the first two', () => {
    playHost(OP);
    offer(1);
    const list = show();
    const marks = list.items
      .slice(0, 3)
      .map((cell) => [cell.find('hot')!.visible, cell.find('new')!.visible]);
    // One game offered still gives 30 rows here, so the strip has a long way to slide.
    expect([list.count, marks]).toEqual([
      30,
      [
        [true, false],
        [false, true],
        [false, false],
      ],
    ]);
    // One second of rest, then 100 units a second: half of range / 100 seconds leads to the
    // middle. A whole range / 100 more leads to the end and back to the middle.
    pass(1 + list.range / 100 / 2);
    expect(list.scroll / list.range).toBeCloseTo(0.5, 1);
    pass(list.range / 100);
    expect(list.scroll / list.range).toBeCloseTo(0.5, 1);
  });

  it('begins anew when it is asked to, also after it was stopped', () => {
    playHost(OP);
    offer(1);
    const list = show();
    const strip = getScript(list.parent as Node2D, MoreGame1)!;
    pass(2);
    strip.stopMove();
    const rests = list.scroll;
    pass(1);
    expect([rests > 0, list.scroll]).toEqual([true, rests]);
    // Half a second is the way back to the first game. In the second after it the slide covers
    // about 100 units, well over the 50 asked for.
    strip.OnShow();
    pass(0.5);
    expect(list.scroll).toBeLessThan(5);
    pass(1);
    expect(list.scroll).toBeGreaterThan(50);
  });

  it('leads through a list once, row by row', () => {
    playHost(OP);
    offer(1);
    const list = show();
    const strip = getScript(list.parent as Node2D, MoreGame1)!;
    // The strip's first slide is still pending at this point. The flag set here makes it come to
    // nothing, so that only the tween moves the list.
    strip.stopMove();
    strip.tweenList(list, false);
    const rows = Math.ceil(list.range / 100);
    pass((rows * 1.5) / 2);
    expect(list.scroll / list.range).toBeCloseTo(0.5, 1);
    pass(rows * 1.5);
    expect(list.scroll).toBe(list.range);
  });

  it.each([
    [TT, 'showMoreGamesModal'],
    [OP, undefined],
    [WX, 'navigateToMiniProgram'],
  ])('on host %i a tap asks for: %s', (host, call) => {
    const adapter = playHost(host);
    offer(3);
    const { items } = show();
    // Less than the second of rest, so the strip stands still and the tapped cell is where it was
    // laid out.
    pass(0.3);
    finger.tap(items[1]!);
    const asked = adapter.asked.filter(([name]) => name !== 'showBanner');
    expect(asked.map(([name]) => name)).toEqual(call ? [call] : []);
  });
});

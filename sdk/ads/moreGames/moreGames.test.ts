/*
 * Runs SdkRecommend and its widgets on the stage that widgetStage sets up for each test, and
 * checks the list of games, the board, the icons and a host's own banner. Data goes in through
 * init, often by way of offer, and the results are read from the node tree under state.sdkRoot or
 * screen. Showing is asynchronous, so nodes are counted after the promises have settled. Views are
 * kept at module level and outlive a test, which is why the board is hidden after each one.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Label } from '../../../engine/flat/Label.ts';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import { Scroller } from '../../../engine/flat/Scroller.ts';
import { Slot } from '../../../engine/flat/Slot.ts';
import { addScript } from '../../../engine/script/life.ts';
import { clock } from '../../../engine/time/Clock.ts';
import { SdkManager } from '../../core/SdkManager.ts';
import { state } from '../../core/state.ts';
import { hideMoreGameIcon } from '../hostAds/index.ts';
import { type TestHost, tap, widgetStage } from '../testing/widgets.ts';
import { MoreGameBoxComponent } from './MoreGameBoxComponent.ts';
import { SdkRecommend } from './SdkRecommend.ts';

let host: TestHost;
let screen: Node2D;

const games = (count: number) =>
  Array.from({ length: count }, (_, id) => ({ id, name: `game ${id}`, uri: `${id}.png` }));
const offer = (count: number) =>
  SdkRecommend.init({
    recommendGameData: { dataPlay: games(count), baseUrl: 'http://games.test/' },
    crossSwitch: { mainSwitch: 1, showGameNum: 5 },
  });

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  // The outer brackets are needed: a statement that begins with a brace would be read as a block.
  ({ host, screen } = widgetStage());
});
afterEach(async () => {
  // hideView destroys the view but leaves it in its map; the next showView finds it destroyed and
  // makes a new one.
  await SdkRecommend.hideRecomBox();
  vi.restoreAllMocks();
});

test('ten games at most are drawn, and their pictures come over a safe way', () => {
  offer(14);
  // Fourteen games are cut to ten, and the count is ten as well, although the switch in offer says
  // 5.
  expect([SdkRecommend.dataPlay.length, SdkRecommend.showGameNum]).toEqual([10, 10]);
  expect(SdkRecommend.dataPlay.every(({ uri }) => uri?.startsWith('https://games.test/'))).toBe(true);
  SdkRecommend.init({
    recommendGameData: { dataPlay: [{ id: 1, uri: 'http://else.test/a.png' }], baseUrl: 'https://b/' },
  });
  // An address that is whole already gets no base in front and keeps its http, while the relative
  // ones above became https.
  expect(SdkRecommend.dataPlay[0]!.uri).toBe('http://else.test/a.png');
  // An answer without recommendGameData leaves the former games standing; one that has it but
  // brings no games leaves nothing to show.
  SdkRecommend.init({});
  expect(SdkRecommend.canShowRecom()).toBe(true);
  SdkRecommend.init({ recommendGameData: {} });
  expect(SdkRecommend.canShowRecom()).toBe(false);
});

test('the board shows all games; one that the player has looked at comes last from then on', async () => {
  offer(4);
  const jump = vi.spyOn(host, 'jumpApp');
  expect(await SdkRecommend.showRecomBox()).toBe(true);
  const box = state.sdkRoot.child('MoreGameBox')!;
  const list = box.part('box/games', Scroller).content;
  await vi.waitFor(() => expect(list.childCount).toBe(4));
  // The order of the cells isn't taken for granted: the name is read from whichever comes first,
  // and one digit in the pattern is enough for the ids 0 to 3.
  const first = list.childAt(0)!;
  const name = first.part('name', Label).text;
  expect(first.part('picture', Slot).url).toMatch(/^https:\/\/games\.test\/\d\.png$/);
  tap(first);
  expect(jump).toHaveBeenCalledWith(expect.objectContaining({ name }));
  expect(SdkRecommend.getRecomDatas().at(-1)!.name).toBe(name);
});

test('a view that was closed comes anew; two requests at once give one', async () => {
  offer(2);
  const boxes = () => state.sdkRoot.children.filter(({ label }) => label === 'MoreGameBox').length;
  // In showView the second call finds the promise of the first in the map, so both add the same
  // node and one child results.
  await Promise.all([SdkRecommend.showRecomBox(), SdkRecommend.showRecomBox()]);
  expect(boxes()).toBe(1);
  tap(state.sdkRoot.child('MoreGameBox')!.part('box/close', Node2D));
  clock.step(30);
  expect(boxes()).toBe(0);
  await SdkRecommend.showRecomBox();
  expect(boxes()).toBe(1);
  // Neither call waits for the other. hideView and showView await the same promise, the hide
  // first: it destroys the view, then the show sees that and builds another, so one box is left
  // rather than none.
  const [hidden, shown] = [SdkRecommend.hideRecomBox(), SdkRecommend.showRecomBox()];
  await Promise.all([hidden, shown]);
  expect(boxes()).toBe(1);
});

test('icons go with the node they were shown for, or all together', async () => {
  offer(2);
  const other = screen.addChild(new Node2D());
  for (const node of [screen, other, other]) await SdkRecommend.showRecomIcon(node);
  // Two requests were made for this node and nothing of them may remain, while the icon on its
  // parent stays as the one in the list.
  SdkRecommend.hideRecomIcon(other);
  expect([other.childCount, SdkRecommend._recomIcons.length]).toEqual([0, 1]);
  SdkRecommend.hideRecomIcon();
  expect(SdkRecommend._recomIcons).toEqual([]);
});

test.each([
  ['in the app', SdkManager.hideMoreGameIcon],
  ['on a host with ads of its own', hideMoreGameIcon],
])('%s, the icons that were shown can be hidden', async (_, hide) => {
  offer(2);
  await SdkManager.showMoreGameIcon(screen);
  expect(screen.childCount).toBe(1);
  // Called without its class in front, so neither function may depend on "this".
  hide();
  expect(screen.childCount).toBe(0);
});

test("a host's banner with games goes with its node, and its adapter hears it once", async () => {
  const [destroy, resolve] = [vi.fn(() => Promise.reject(new Error('busy'))), vi.fn()];
  const error = vi.spyOn(console, 'error').mockReturnValue();
  const holder = addScript(screen, MoreGameBoxComponent, { moreGameBox: { destroy }, resolve });
  screen.active = false;
  screen.active = true;
  // Going inactive a second time must not destroy the banner again; the holder has let go of it by
  // then.
  screen.active = false;
  // destroy rejects, and that is logged only once its promise has settled. The adapter's resolve
  // is called all the same.
  await vi.waitFor(() => expect(error).toHaveBeenCalledTimes(1));
  expect([destroy.mock.calls.length, resolve.mock.calls.length, holder.moreGameBox]).toEqual([
    1,
    1,
    undefined,
  ]);
});

/*
 * Lets random fingers loose on five SDK widgets and checks that each still works afterwards. For
 * each of the seeds 1 to 12 a test opens a new widget, plays 60 acts on it, lifts all fingers,
 * ends the video and lets 60 ticks pass. Then nothing may look pressed, and one plain tap on the
 * widget's key has to change what its `change` reads. The openers use the `screen` that is made
 * before each test.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Button } from '../../engine/flat/Button.ts';
import { Node2D } from '../../engine/flat/Node2D.ts';
import { Shape } from '../../engine/flat/Shape.ts';
import { getScript } from '../../engine/script/life.ts';
import { stage } from '../../engine/stage/stage.ts';
import { Finger } from '../../engine/testing/Finger.ts';
import { clock } from '../../engine/time/Clock.ts';
import { FastCheckBox } from '../../sdk/ads/checkBox/FastCheckBox.ts';
import { showAdGridChest, showEndDuobei } from '../../sdk/ads/facade.ts';
import { type TestHost, widgetStage } from '../../sdk/ads/testing/widgets.ts';
import { VideoAdState } from '../../sdk/core/constants.ts';
import { makePrefab } from '../../sdk/core/services/prefabs.ts';
import { state } from '../../sdk/core/state.ts';
import { Hands } from './Hands.ts';

// Several fingers at once on the SDK's widgets, as when a child holds the phone.

const HANDS = 12;
const finger = new Finger();
let host: TestHost;
let screen: Node2D;

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  ({ host, screen } = widgetStage());
  state.adReceiveCheckBox = { showBox: true, checkCount: 0 };
});
afterEach(() => {
  stage.removeChildren();
  vi.restoreAllMocks();
});

/**
 * Parents come before their children. Whatever hangs below a child of another kind is left out
 * with that child.
 */
function below(node: Node2D): Node2D[] {
  const children = node.children.filter((child) => child instanceof Node2D);
  return [node, ...children.flatMap(below)];
}
/**
 * One hidden or inactive ancestor is enough to hide a node. The climb ends at the first parent
 * that is no Node2D.
 */
const isSeen = (node: Node2D): boolean =>
  node.visible && node.active && (!(node.parent instanceof Node2D) || isSeen(node.parent));
const middleOf = (node: Node2D) => node.toStage({ x: node.width / 2, y: node.height / 2 });

/** What looks as if a finger were still on it. */
const pressed = (node: Node2D) =>
  (node instanceof Button && (node.sink !== 0 || node.swell !== 1)) ||
  (node instanceof Shape && node.name === 'face' && node.color === '#999999');

interface Widget {
  node: Node2D;
  /** Something that answers each press with a change. */
  key: Node2D;
  /**
   * Read before and after the tap and compared by identity, so it has to give a plain value, not
   * an object made anew.
   */
  change: () => unknown;
}

/**
 * Only makes the opener: `screen` is still unset while the table of tests is built.
 */
const wheel = (type: number) => async (): Promise<Widget> => {
  const node = (await showEndDuobei(screen, { coinNum: 150 }, type))!;
  const mark = node.part('checkBox/checkMark', Node2D);
  return { node, key: node.part('checkBox', Node2D), change: () => mark.visible };
};

async function row(): Promise<Widget> {
  const node = screen.addChild((await makePrefab('sdkPref/fastModule/fastCheckBox.json'))!);
  node.position.set(57, 500);
  const script = getScript(node, FastCheckBox)!;
  script.init(
    () => {},
    () => {},
  );
  return { node, key: script.checkBox, change: () => script.checkMark.visible };
}

async function chests(): Promise<Widget> {
  state.adGridChest = { showGridChest: true, showCount: 1, autoCloseTime: 0, freeCount: 1, adGetCount: 3 };
  const prizes = Array.from({ length: 9 }, () => ({ name: '', num: 1, icon: '', probability: 1 }));
  void showAdGridChest(prizes, () => {});
  const node = await vi.waitUntil(() => state.sdkRoot.child('AdGridChest'));
  clock.step(180);
  // Its key closes the widget, so the change is from false to true.
  return { node, key: node.part('page/btn/close', Node2D), change: () => node.destroyed };
}

async function menu(): Promise<Widget> {
  const node = state.sdkRoot.addChild((await makePrefab('sdkPref/sdk/SdkDebugMenu.json'))!);
  const pages = node.part('menu/panel/content', Node2D);
  return { node, key: node.part('menu/btn_next', Node2D), change: () => pages.x };
}

test.each<[string, () => Promise<Widget>]>([
  ['wheel', wheel(0)],
  ['bar', wheel(1)],
  ['row with a check box', row],
  ['chests', chests],
  ['testers’ menu', menu],
])('%s: nothing stays pressed, and the next press is answered', async (_, open) => {
  let answered = 0;
  for (let seed = 1; seed <= HANDS; seed++) {
    const { node, key, change } = await open();
    // Asked again whenever a finger picks a liked place, so the places follow what the widget
    // shows by then.
    const places = () =>
      below(node)
        .filter((one) => one.touch === 'solid' && isSeen(one))
        .map(middleOf);
    const hands = new Hands(seed, places);
    hands.play(60);
    hands.leave();
    await host.endVideo(VideoAdState.uncomplete);
    clock.step(60);
    // The diary holds 60 entries and each act writes one, so lifts at the end push out the oldest:
    // with three fingers left down, the first three are gone.
    const story = `hands ${seed}: ${hands.diary.join(', ')}`;
    if (!node.destroyed) {
      expect(below(node).filter(pressed), story).toEqual([]);
      const before = change();
      finger.tap(middleOf(key));
      clock.step(30);
      expect(change(), story).not.toBe(before);
      answered++;
    }
    // The tap itself may have closed it, as with the chests.
    if (!node.destroyed) node.destroy();
  }
  // Fails a widget that the hands closed in every round, as nothing would have been checked.
  expect(answered).toBeGreaterThan(0);
});

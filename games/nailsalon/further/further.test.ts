/*
 * Plays the salon through its own screens and checks the early end, the pages between level and
 * result, the extra keys, dialogs and tips, and then the plain helpers for ways and values. One
 * `FurtherSalon` is started once, and its stage and `GameGlobals` are shared, so tests with views
 * of their own destroy them at the end. The clock's own `advance` does nothing here: tests move
 * time on with helpers such as `pass`, which counts in seconds.
 */
import { Object3D, Vector3 } from 'three';
import { beforeAll, expect, it, vi } from 'vitest';
import { pass, tap } from '../../../common/testing/player.ts';
import type { Label } from '../../../engine/flat/Label.ts';
import { buildLayout, type Layout } from '../../../engine/flat/layout.ts';
import { bringScripts } from '../../../engine/script/later.ts';
import { registerScript } from '../../../engine/script/registry.ts';
import { stage } from '../../../engine/stage/stage.ts';
import { Finger } from '../../../engine/testing/Finger.ts';
import { seen } from '../../../engine/testing/seen.ts';
import { clock } from '../../../engine/time/Clock.ts';
import { turn, turnOf } from '../../../engine/world/turns.ts';
import '../look/index.ts';
import { UiFactory } from '../screens/UiFactory.ts';
import { Main } from '../start/Main.ts';
import { GameGlobals } from '../state/GameGlobals.ts';
import { atMenu, goOnUntil } from '../testing/game.ts';
import { FurtherLayer } from './FurtherLayer.ts';
import { FurtherSalon } from './FurtherSalon.ts';
import { SimpleMap } from './SimpleMap.ts';
import { showTips } from './showTips.ts';
import { caluMoveVector, radiansYTo, rotationYto } from './ways.ts';
import '../../../engine/testing/longPlay.ts';

const salon = new FurtherSalon();

beforeAll(async () => {
  document.head.append(Object.assign(document.createElement('base'), { href: '/games/nailsalon/' }));
  vi.spyOn(clock, 'advance').mockImplementation(() => {});
  await new Main(salon).start();
  // The name has to lead to `FurtherLayer` before the main panel is built, or the cast of
  // `salon.mainLayer` below would be wrong.
  registerScript('script/core/MainLayer', FurtherLayer);
  await goOnUntil(atMenu);
});

it('ends a level early, with tips on the way, and shows the older result behind what hosts put between', async () => {
  tap('btnPlayer');
  await goOnUntil(() => GameGlobals.bStart);
  // A press so soon after another one, at the same place, would be taken for a hurried finger's.
  pass(1);
  const panel = salon.mainLayer as FurtherLayer;
  expect([seen('btnComplete'), seen('textTips')]).toEqual([undefined, undefined]);
  panel.showTextTips();
  expect(panel.owner.find('textTips')).toMatchObject({ visible: true, y: stage.height - 260 });
  panel.showCompleteBtn(true);
  tap('btnComplete', 2);
  expect([GameGlobals.bAdtoEnd, seen('btnComplete')]).toEqual([true, undefined]);
  const photo = salon.showGameUI();
  expect(Math.abs(photo.texture.width - 500)).toBeLessThan(2);
  photo.dispose();
  // `openChest` reads this at once and hands it on as the result, so it has to be set before
  // `openFull1`.
  GameGlobals.bGameWin = true;
  salon.openFull1();
  await goOnUntil(() => seen('passBtn'));
  expect([seen('won'), seen('lost')].map(Boolean)).toEqual([true, false]);
});

it('can hold a whole screen as a part of another one', async () => {
  const layout: Layout = { is: 'node', scripts: [{ is: 'ui.commonUI.UnlockNewDialogUI' }] };
  expect(await bringScripts(layout)).toBe(true);
  const view = stage.addChild(buildLayout(layout));
  view.zIndex = 1000;
  await goOnUntil(() => seen('unlockBtn'));
  // The button found on the stage is the one inside `view`, so the screen was built into its part.
  expect(view.find('unlockBtn')).toBe(seen('unlockBtn'));
  view.destroy();
});

it('has keys for the way out and for data, where a host wants them', async () => {
  const tapped = vi.fn();
  const keys = [UiFactory.Ins.createQuitBtton(undefined, 100, 300, tapped)];
  keys.push(UiFactory.Ins.createPrivacyBtn(undefined, 100, 600, tapped));
  // Both keys need a width before a finger can hit them.
  await goOnUntil(() => keys.every(({ width }) => width > 0));
  for (const key of keys) {
    key.zIndex = 1000;
    new Finger().tap(key);
  }
  expect(tapped).toHaveBeenCalledTimes(2);
  for (const key of keys) key.destroy();
});

it('asks whoever leaves a video early, and takes one answer', async () => {
  const [goesOn, leaves] = [vi.fn(), vi.fn()];
  await UiFactory.Ins.createVideoNotViewTip(undefined, goesOn, leaves);
  pass(1);
  tap('goOn');
  // The dialog may still be seen after the first answer; a second press must then count for
  // nothing.
  if (seen('leave')) tap('leave');
  pass(1);
  expect([goesOn.mock.calls.length, leaves.mock.calls.length, seen('leave')]).toEqual([1, 0, undefined]);
});

// The second tip waits 500 ms and fades for 1000 ms, so it is still there after 1.4 s and gone
// after 1.6 s.
it('shows one tip at a time, and no longer than it says', () => {
  showTips('first');
  showTips('second', false, 500);
  const words = stage.children.filter(({ label }) => label === 'QuomTips').map((tip) => tip.children.at(-1));
  expect(words.map((label) => (label as Label).text)).toEqual(['second']);
  pass(1.4);
  expect(stage.child('QuomTips')).toBeTruthy();
  pass(0.2);
  expect(stage.child('QuomTips')).toBeFalsy();
});

it('knows ways over the floor', () => {
  // Adding 0 turns the -0 that rounding can leave into 0, since `toEqual` tells them apart.
  const near = (vector: Vector3) => vector.toArray().map((part) => Math.round(part * 1000) / 1000 + 0);
  expect(near(caluMoveVector(90, 2))).toEqual([2, 0, 0]);
  // Half a turn points to -z, and `reverse` flips that to +z.
  expect(near(caluMoveVector(Math.PI, 2, true, new Vector3(), true))).toEqual([0, 0, 2]);
  const node = new Object3D();
  node.position.set(3, 0, 4);
  radiansYTo(node, 0);
  expect(near(new Vector3(0, 0, -1).applyQuaternion(node.quaternion))).toEqual([1, 0, 0]);
  turn(node, 0, 10, 0);
  // Each frame adds 30 * 2 * 1 / 60 = 1 degree, so 10 becomes 30 after some twenty frames, and the
  // others must not turn it past that.
  for (let frame = 0; frame < 100; frame++) rotationYto(node, -30, 2, 1);
  expect(turnOf(node).y).toBeCloseTo(30);
});

it('keeps values by texts, whatever these are', () => {
  const map = new SimpleMap<number>();
  map.set('constructor', 1);
  map.set('b', 2);
  // Only own keys count: `toString` is inherited by the plain object and so is not there, while
  // `constructor` can be stored like any other text.
  expect([map.has('toString'), map.get('constructor'), map.delete('b')]).toEqual([false, 1, false]);
  expect(map.values()).toEqual([1]);
});

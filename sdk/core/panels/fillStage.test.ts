/*
 * Puts a touchable strip at the foot of the stage, lays a panel over it, and checks that a touch
 * on the strip doesn't reach it. The panels come from the prefab table, so a new solid one is
 * tested without being listed here.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import { hitNode } from '../../../engine/stage/hit.ts';
import { stage } from '../../../engine/stage/stage.ts';
import { prefabs } from '../../../sdkPref/art/prefabs.ts';
import { widgetStage } from '../../ads/testing/widgets.ts';
import { SdkManager } from '../SdkManager.ts';
import { makePrefab } from '../services/prefabs.ts';
import { state } from '../state.ts';

const { width, height } = stage;
/** How much higher the stage is on a phone that has been turned upright. */
const TURNED = 290;

/** Panels that keep touches from the game below them. */
const panels = Object.entries(prefabs)
  .filter(([, { is, touch }]) => is === 'panel' && touch === 'solid')
  .map(([path]) => path);

beforeEach(() => {
  widgetStage();
  SdkManager.setSliderBarConfig({
    gameName: '',
    gameIcon: '',
    rewardIcon: '',
    rewardNum: 1,
    callback: () => {},
  });
  vi.spyOn(console, 'log').mockReturnValue();
});
afterEach(() => {
  stage.resize(width, height);
  vi.restoreAllMocks();
});

test.each(['the cover under a video', ...panels])(
  '%s: nothing below it can be pressed, also when the phone is turned',
  async (path) => {
    const key = stage.addChild(new Node2D());
    Object.assign(key, { touch: 'solid', stretch: { left: 0, right: 0, bottom: 0 }, height: 100 });
    const panel = path in prefabs ? await makePrefab(`sdkPref/${path}`) : state._block;
    panel!.visible = true;
    state.sdkRoot.addChild(panel!);
    // Grows the stage first, then shrinks it back. A panel left at its old height would end 290
    // above the new lower edge and leave the strip bare.
    for (const turned of [height + TURNED, height]) {
      stage.resize(width, turned);
      stage.events.emit('resize');
      const point = { x: 5, y: turned - 5 };
      // Proves that the point lies on the strip, 5 above the edge and within its 100; otherwise
      // the next check would pass for nothing.
      expect(key.covers(point)).toBe(true);
      expect(hitNode(stage, point)).not.toBe(key);
    }
  },
);

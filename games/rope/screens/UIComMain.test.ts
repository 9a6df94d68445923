import { beforeAll, beforeEach, describe, expect, it } from 'vitest';
import { Hands } from '../../../common/testing/Hands.ts';
import { endVideos, pass, tap } from '../../../common/testing/player.ts';
import type { Button } from '../../../engine/flat/Button.ts';
import { stage } from '../../../engine/stage/stage.ts';
import { Finger } from '../../../engine/testing/Finger.ts';
import { seen, text } from '../../../engine/testing/seen.ts';
import { VideoAdState } from '../../../sdk/index.ts';
import { ESceneEvent, EUIEvent } from '../bus/events.ts';
import { MesManager } from '../bus/MesManager.ts';
import { hear, newPlayer, openScreens, record } from '../testing/screens.ts';

const finger = new Finger();

beforeAll(openScreens);
beforeEach(newPlayer);

describe('the stage to play on', () => {
  it.each<[string, [number, number], [number, number], 'tap' | [number, number, number]]>([
    ['a touch', [0, 0], [0, 0], 'tap'],
    ['50 by 50 pixels', [50, 50], [50, 50], 'tap'],
    ['71 up', [0, -30], [0, -71], [0, 71, 10]],
    ['80 to the right', [40, 0], [80, 0], [-80, 0, 10]],
  ])('takes %s for what it is', (_, half, end, expected) => {
    const [taps, swipes] = [hear(ESceneEvent.FiringWeapons), hear(ESceneEvent.DragWeapons)];
    MesManager.event(EUIEvent.ShowUIMain);
    finger.down(300, 700);
    for (const [x, y] of [half, end]) if (x || y) finger.move(300 + x, 700 + y);
    finger.up();
    expect(taps).toHaveBeenCalledTimes(expected === 'tap' ? 1 : 0);
    if (expected !== 'tap') expect(swipes.mock.calls[0][0].toArray()).toEqual(expected);
  });

  it('takes a swipe that is faster than the frames for a swipe', () => {
    const swipes = hear(ESceneEvent.DragWeapons);
    MesManager.event(EUIEvent.ShowUIMain);
    finger.tell('pointerdown', 300, 500, 0).tell('pointermove', 300, 700, 0).tell('pointerup', 300, 700);
    expect(swipes).toHaveBeenCalledTimes(1);
  });

  it('heeds each of two thumbs, and takes neither for the other', () => {
    const [taps, swipes] = [hear(ESceneEvent.FiringWeapons), hear(ESceneEvent.DragWeapons)];
    MesManager.event(EUIEvent.ShowUIMain);
    const other = new Finger(2);
    finger.down(300, 500).move(300, 600);
    other.down(600, 400);
    finger.move(300, 610);
    other.up();
    finger.move(300, 700).up();
    expect(taps.mock.calls).toEqual([[{ x: 600, y: 400 }]]);
    expect(swipes.mock.calls.map(([force]) => force.toArray())).toEqual([[0, -200, 10]]);
  });

  it.each([
    ['ends on a button', () => seen('Btn_skip')!.toStage({ x: 40, y: 40 })],
    ['leaves the stage of a wide window', () => ({ x: stage.width + 60, y: 500 })],
  ])('takes a swipe that %s, unless the phone ends it', (_, end) => {
    MesManager.event(EUIEvent.ShowUIMain);
    MesManager.event(EUIEvent.ShowUIGame);
    pass(1);
    const [taps, swipes] = [hear(ESceneEvent.FiringWeapons), hear(ESceneEvent.DragWeapons)];
    const { x, y } = end();
    finger.down(500, 500).move(x, y).up();
    finger.down(500, 500).move(x, y).cancel();
    expect(swipes.mock.calls.map(([force]) => force.toArray())).toEqual([[500 - x, 500 - y, 10]]);
    expect([taps.mock.calls.length, endVideos()]).toEqual([0, 0]);
  });

  it('answers the next press, whatever several fingers have done in whatever order', () => {
    MesManager.event(EUIEvent.ShowUIMain);
    MesManager.event(EUIEvent.ShowUIGame);
    pass(1);
    const skip = seen('Btn_skip') as Button;
    const [taps, swipes] = [hear(ESceneEvent.FiringWeapons), hear(ESceneEvent.DragWeapons)];
    for (let seed = 1; seed <= 40; seed++) {
      const hands = new Hands(seed, () => [skip.toStage({ x: 85, y: 48 })]);
      hands.play(40);
      hands.leave();
      endVideos(VideoAdState.uncomplete);
      pass(0.5);
      const before = [taps, swipes].map(({ mock }) => mock.calls.length);
      // Nothing is held any more: a finger that only passes does nothing.
      new Finger(1000 + seed).move(200, 400).move(200, 900);
      finger.down(300, 500).up().down(300, 500).move(300, 700).up();
      const answers = [taps, swipes].map(({ mock }, at) => mock.calls.length - before[at]!);
      expect([answers, skip.swell], hands.diary.join('\n')).toEqual([[1, 1], 1]);
    }
    expect(Math.min(taps.mock.calls.length, swipes.mock.calls.length)).toBeGreaterThan(50);
    tap('Btn_skip');
    expect(endVideos(VideoAdState.uncomplete)).toBe(1);
  });

  it('lies below the menus, and shows the level', () => {
    const taps = hear(ESceneEvent.FiringWeapons);
    MesManager.event(EUIEvent.ShowUIMain);
    MesManager.event(EUIEvent.ShowUIStart);
    finger.down(375, 500).up();
    expect(taps).not.toHaveBeenCalled();
    record().level = 4;
    MesManager.event(ESceneEvent.GameStart);
    expect(text('Txt_level')).toBe('关卡 5');
  });
});

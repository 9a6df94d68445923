import { Object3D, Vector3 } from 'three';
import { beforeAll, beforeEach, expect, test } from 'vitest';
import { breathe } from '../../../../common/testing/breathe.ts';
import { pass } from '../../../../common/testing/player.ts';
import { Frames } from '../../../../engine/flat/Frames.ts';
import { endLife } from '../../../../engine/script/life.ts';
import { stage } from '../../../../engine/stage/stage.ts';
import { seen } from '../../../../engine/testing/seen.ts';
import { ESceneEvent, EUIEvent } from '../../bus/events.ts';
import { MesManager } from '../../bus/MesManager.ts';
import { middleOf } from '../../scene/middleOf.ts';
import { newPlayer, openScreens } from '../../testing/screens.ts';
import { Spotlight } from './Spotlight.ts';

beforeAll(openScreens);
beforeEach(newPlayer);

const hands = () => stage.children.filter((child) => child.constructor.name === 'SwipeHand').length;

test('what a guide shows goes with its level', () => {
  MesManager.event(EUIEvent.ShowUIGame);
  MesManager.event(EUIEvent.HideGuide);
  expect(hands()).toBe(1);
  MesManager.event(ESceneEvent.LevelDestroy);
  pass(1);
  expect([hands(), seen('Btn_skip')]).toEqual([0, undefined]);
});

test('the light of a guide opens for a hook that flies, and closes in again when that has missed', () => {
  const light = stage.addChild(new Spotlight(new Object3D()));
  pass(0.7);
  const closed = light.radius;
  MesManager.event(ESceneEvent.FiringWeapons, { x: 300, y: 700 });
  pass(0.4);
  expect(light.radius).toBeGreaterThan(3 * closed);
  pass(1.5);
  expect(light.radius).toBe(closed);
  light.destroy();
});

test('a guide gives way to the hand that swipes while the only hook holds something else', () => {
  let isFull = false;
  const light = stage.addChild(new Spotlight(new Object3D(), undefined, () => isFull));
  pass(1);
  const closed = light.radius;
  const shown = [true, false].map((full) => {
    isFull = full;
    pass(1);
    return [hands(), light.radius > closed];
  });
  expect(shown).toEqual([
    [1, true],
    [0, false],
  ]);
  light.destroy();
});

test('a guide’s hand taps in the closed light only, also for who has cast before it closed', async () => {
  const light = stage.addChild(new Spotlight(new Object3D()));
  const taps = async () => {
    await breathe();
    pass(0.05);
    return light.children.some((part) => part instanceof Frames && part.visible);
  };
  pass(0.2);
  MesManager.event(ESceneEvent.FiringWeapons, { x: 300, y: 700 });
  pass(0.5);
  expect(await taps()).toBe(false);
  pass(1.5);
  expect(await taps()).toBe(true);
  light.destroy();
});

test('a guide’s hand goes on to the next villain when a revive takes away the one it points at', async () => {
  const [first, next] = [new Object3D(), new Object3D()];
  next.position.set(1, 0, 12);
  let left: Object3D | undefined = next;
  const light = stage.addChild(new Spotlight(first, () => left));
  await breathe();
  pass(1);
  endLife(first);
  pass(0.1);
  const hand = light.children.find((part) => part instanceof Frames)!;
  expect(hand.x).toBeCloseTo(middleOf(next).x);
  left = undefined;
  endLife(next);
  pass(0.1);
  expect(light.visible).toBe(false);
  light.destroy();
});

test('the hand that shows how to swipe goes when somebody was flung, also by a swipe that came early', () => {
  MesManager.event(EUIEvent.ShowUIGame);
  MesManager.event(EUIEvent.HideGuide);
  MesManager.event(ESceneEvent.NPC_ApplyImpulse, [new Vector3(0, -300, 10), true]);
  expect(hands()).toBe(0);
});

test('whoever is revived before he has learnt to swipe is taught again', () => {
  MesManager.event(EUIEvent.ShowUIGame);
  MesManager.event(EUIEvent.HideGuide);
  MesManager.event(EUIEvent.ShowUIFail, true);
  expect(hands()).toBe(0);
  MesManager.event(ESceneEvent.GameRestart);
  MesManager.event(EUIEvent.HideGuide);
  expect(hands()).toBe(1);
  MesManager.event(ESceneEvent.DragWeapons, new Vector3(0, -300, 10));
  MesManager.event(EUIEvent.HideGuide);
  expect(hands()).toBe(0);
});

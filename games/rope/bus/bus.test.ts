/*
 * Checks the message bus from the naming of events to the end of a listener's life. The first two
 * tests cover the texts that `MesT.packE` gives, the others what `MesManager` hands to listeners
 * and when it stops. Bus and counter are shared by the whole module, so each test uses owners of
 * its own.
 */
import { Object3D } from 'three';
import { expect, test, vi } from 'vitest';
import { addScript, endLife, setRoot } from '../../../engine/script/life.ts';
import { EngineBehaviour } from '../scene/EngineBehaviour.ts';
import { ESceneEvent, EUIEvent } from './events.ts';
import { MesManager } from './MesManager.ts';
import { MesT } from './MesT.ts';

test('every event has a text of its own', () => {
  // The keys made of digits are the texts that `packE` maps back to names. Two events with the
  // same text in different lists would make the set smaller than 70.
  const texts = [EUIEvent, ESceneEvent].flatMap((events) =>
    Object.keys(events).filter((key) => /^\d+$/.test(key)),
  );
  expect(new Set(texts).size).toBe(70);
  expect(EUIEvent).toHaveProperty('1818', 'ChangeHook');
  // A text is the number in the list followed by the count of all. `ChangeHook` is 18 in the first
  // list, hence 18 and 18; in the second it is 11, after 27 events of the first list, hence 11 and
  // 38.
  expect([EUIEvent.ChangeHook, ESceneEvent.ChangeHook, ESceneEvent.LevelDestroy]).toEqual([
    '1818',
    '1138',
    '1845',
  ]);
});

test('an enum keeps the numbers that it has, and knows its events by their texts only', () => {
  const packed = MesT.packE({ 7: 'Seventh', Seventh: 7, Named: 'Named' });
  // Reading `key` also counts. If the two events took 70 and 71, this read gives 72, and less 2 it
  // is the number of the first.
  const at = MesT.key - 2;
  expect(packed).toEqual({ Seventh: `7${at}`, [`7${at}`]: 'Seventh', Named: `Named${at + 1}` });
});

test('listeners get what was posted: one thing as it is, several one by one, a list in a list', () => {
  const hear = vi.fn();
  const me = {};
  const goods = [{ m_ItemName: 'Saw' }] as never[];
  MesManager.on(ESceneEvent.NPC_Destroy, me, hear, 'first');
  MesManager.once(EUIEvent.ShowUIShop, me, hear);
  MesManager.on(EUIEvent.OnLevelLoad, me, hear);
  const character = new EngineBehaviour();
  MesManager.event(ESceneEvent.NPC_Destroy, [character, true]);
  MesManager.event(EUIEvent.ShowUIShop, [goods]);
  // Posted twice, but `once` hears only the first.
  MesManager.event(EUIEvent.ShowUIShop, [goods]);
  // Zero must arrive as well: only `undefined` counts as nothing told.
  MesManager.event(EUIEvent.OnLevelLoad, 0);
  expect(hear.mock.calls).toEqual([['first', character, true], [goods], [0]]);
  MesManager.offAllCaller(me);
  expect(MesManager.hasListener(EUIEvent.OnLevelLoad)).toBe(false);
});

test('who gives up his one hearing keeps those for every time', () => {
  const hear = vi.fn();
  const me = {};
  MesManager.on(ESceneEvent.HandUp, me, hear);
  MesManager.once(ESceneEvent.HandUp, me, hear);
  // Owner and listener are the same for both, so only the last argument tells them apart. One call
  // in the end proves both halves: none would mean that the lasting one went too, two that the
  // single one stayed.
  MesManager.off(ESceneEvent.HandUp, me, hear, true);
  MesManager.event(ESceneEvent.HandUp);
  MesManager.off(ESceneEvent.HandUp, me, hear);
  MesManager.event(ESceneEvent.HandUp);
  expect(hear).toHaveBeenCalledOnce();
});

test('what has left the world hears no more', () => {
  const hear = vi.fn();
  const world = new Object3D();
  const node = new Object3D();
  setRoot(world, true);
  world.add(node);
  const script = addScript(node, EngineBehaviour);
  // The owner is the script, not the node; ending the node's life must silence it all the same,
  // without any `off`.
  MesManager.on(ESceneEvent.GameRestart, script, hear);
  MesManager.event(ESceneEvent.GameRestart);
  endLife(node);
  MesManager.event(ESceneEvent.GameRestart);
  expect(hear).toHaveBeenCalledOnce();
});

import { type BufferGeometry, type Mesh, Vector3 } from 'three';
import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { loader } from '../../../../engine/load/loader.ts';
import { endLife, getScripts, isDestroyed } from '../../../../engine/script/life.ts';
import { ESceneEvent, EUIEvent } from '../../bus/events.ts';
import { MesManager } from '../../bus/MesManager.ts';
import { MainDataProxy } from '../../save/MainDataProxy.ts';
import { GlobalD3Environment } from '../../scene/GlobalD3Environment.ts';
import {
  begin,
  clearStreet,
  openStreet,
  pass,
  put,
  putPerson,
  seenAt,
  swipe,
  tap,
} from '../../testing/street.ts';
import { Player } from '../hand/Player.ts';
import { Agent } from '../person/Agent.ts';
import { Woman } from '../person/Woman.ts';
import { Box } from '../prop/Box.ts';
import { Explosive } from '../prop/Explosive.ts';
import { IronWeight } from '../prop/IronWeight.ts';
import { Rope } from '../rope/Rope.ts';
import type { RopeMaterial } from '../rope/ropeMaterial.ts';
import { RopeEvent } from './RopeEvent.ts';
import { Weapon } from './Weapon.ts';

beforeAll(openStreet);
beforeEach(() => clearStreet());

const weapons = () => getScripts(Player.instance.owner, Weapon);
const states = () => weapons().map(({ RopeState }) => RopeState);
const { Idle, Move, Hit_Target } = RopeEvent;
const SKY = { x: 375, y: 60 };

/** Everything in a rope that has been cast hangs together, from the hand to the hook. */
function ropeHolds(slot = 0): boolean {
  const rope = getScripts(Player.instance.owner, Rope)[slot]!;
  return rope.poses.every((point) => point.toArray().every(Number.isFinite));
}

it('leaves the arm stretched out until the last hook is home', () => {
  clearStreet({ hooks: 2 });
  const [first, second] = [-2, 2].map((x) => put('Wooden_Box', Box, [x, 0, 12]));
  const rests = vi.spyOn(Player.instance, 'Rest');
  begin();
  tap(seenAt(first!, 0.5));
  pass(0.4);
  swipe(0, 300);
  tap(seenAt(second!, 0.5));
  pass(0.9);
  expect([states()[0], rests.mock.calls.length]).toEqual([Idle, 0]);
  swipe(0, 300);
  pass(0.9);
  expect(rests).toHaveBeenCalledTimes(1);
  rests.mockRestore();
});

describe('a hook', () => {
  it('flies to what is tapped, holds it, and flings it on a swipe', () => {
    const crate = put('Wooden_Box', Box, [0, 0, 12]);
    begin();
    tap(seenAt(crate, 0.5));
    expect(states()[0]).toBe(Move);
    pass(0.4);
    expect([states()[0], crate.isHit]).toEqual([Hit_Target, true]);
    const at = weapons()[0]!.hook.getWorldPosition(new Vector3());
    expect(at.distanceTo(new Vector3(0, 0.5, 11.5))).toBeLessThan(0.3);
    expect(ropeHolds()).toBe(true);
    swipe(0, 300);
    pass(0.3);
    expect(crate.owner.position.z).toBeLessThan(11);
    pass(0.6);
    expect([states()[0], weapons()[0]!.IsBackRope]).toEqual([Idle, true]);
    pass(0.3);
    expect(isDestroyed(crate.owner)).toBe(true);
  });

  it('minds a swipe that comes before it has arrived', () => {
    const crate = put('Wooden_Box', Box, [0, 0, 12]);
    begin();
    tap(seenAt(crate, 0.5));
    pass(0.05);
    swipe(0, 300);
    pass(0.7);
    expect(crate.owner.position.z).toBeLessThan(11);
  });

  it('is home for the next cast before a hurried player taps again', () => {
    const crates = [-1, 1].map((x) => put('Wooden_Box', Box, [x, 0, 12]));
    begin();
    tap(seenAt(crates[0]!, 0.5));
    pass(0.4);
    swipe(0, 300);
    pass(0.3);
    tap(seenAt(crates[1]!, 0.5));
    pass(0.4);
    expect(crates[1]!.isHit).toBe(true);
  });

  it('comes back from where nothing is, and can be cast again', () => {
    begin();
    for (let time = 0; time < 3; time++) {
      tap(SKY);
      expect([states()[0], Player.instance.isHitObj]).toEqual([Move, false]);
      tap(SKY);
      pass(0.8);
      expect(states()[0]).toBe(Idle);
    }
  });

  it('lets go of what is gone, and of what a blast throws away', () => {
    for (const take of [
      (crate: Box) => endLife(crate.owner),
      (crate: Box) => MesManager.event(ESceneEvent.Explode, [crate.owner.position.clone(), 4]),
    ]) {
      const crate = put('Wooden_Box', Box, [0, 0, 12]);
      begin();
      tap(seenAt(crate, 0.5));
      pass(0.4);
      expect(states()[0]).toBe(Hit_Target);
      take(crate);
      pass(0.6);
      expect(states()[0]).toBe(Idle);
    }
  });

  it('is pulled back once more when a blast throws away what it had let go, and is there for the next cast', () => {
    const weight = put('Iron', IronWeight, [0, 0, 12]);
    begin();
    tap(seenAt(weight, 0.5));
    pass(1);
    expect([states()[0], weight.isHit]).toEqual([Idle, false]);
    MesManager.event(ESceneEvent.Explode, [weight.owner.position.clone(), 4]);
    expect(states()[0]).toBe(Move);
    pass(0.1);
    expect(states()[0]).toBe(Idle);
  });

  it('sets off a barrel and returns at once', () => {
    const barrel = put('Explosive_Barrel', Explosive, [0, 0, 12]);
    begin();
    tap(seenAt(barrel, 0.5));
    pass(1);
    expect([isDestroyed(barrel.owner), states()[0]]).toEqual([true, Idle]);
  });

  it('bites somebody whom a finger only just misses, unless that is a friend', () => {
    const agent = putPerson('Agent', Agent, 0, 14);
    begin();
    const { x, y } = seenAt(agent);
    tap({ x: x + 45, y });
    pass(0.5);
    expect(agent.isHit).toBe(true);
  });
});

it.each([
  ['a friend', () => putPerson('Woman', Woman, 0, 12)],
  [
    'somebody who hangs on a rope already',
    () => Object.assign(putPerson('Ninja', Agent, 0, 12), { isHit: true }),
  ],
  ['a weight that has fallen', () => put('Iron', IronWeight, [0, 0, 12], { size: [0.66, 1.2, 0.5] })],
])('bites the villain who looks out behind %s', (_, stand) => {
  const agent = putPerson('Agent', Agent, 0.55, 14);
  const other = stand();
  begin();
  const { x, y } = seenAt(other);
  tap({ x: x - 15, y });
  pass(0.5);
  expect([agent.isHit, other.hook]).toEqual([true, null]);
});

it('bites what stands behind a crate that was flung a moment ago', () => {
  const [first, second] = [12, 15].map((z) => put('Wooden_Box', Box, [0, 0, z], { size: [2, 3, 1] }));
  begin();
  const there = seenAt(first!, 1.5);
  tap(there);
  pass(0.5);
  swipe(0, 200);
  pass(0.5);
  tap(there);
  pass(0.5);
  expect(second!.isHit).toBe(true);
});

it('casts the open hooks one after the other, and flings what all of them hold', () => {
  clearStreet({ hooks: 2 });
  const crates = [-1.5, 0, 1.5].map((x) => put('Wooden_Box', Box, [x, 0, 12]));
  begin();
  for (const crate of crates) tap(seenAt(crate, 0.5));
  pass(0.5);
  expect(states()).toEqual([Hit_Target, Hit_Target, Idle]);
  swipe(0, 300);
  pass(1.1);
  expect(crates.map(({ owner }) => isDestroyed(owner))).toEqual([true, true, false]);
});

it('flings with one swipe what hangs there and what the next hook is about to bite', () => {
  clearStreet({ hooks: 2 });
  const crates = [-1.5, 1.5].map((x) => put('Wooden_Box', Box, [x, 0, 12]));
  begin();
  tap(seenAt(crates[0]!, 0.5));
  pass(0.4);
  tap(seenAt(crates[1]!, 0.5));
  pass(0.1);
  swipe(0, 300);
  pass(0.7);
  for (const { owner } of crates) expect(owner.position.z).toBeLessThan(11);
});

it('comes home when the level is over, whatever it does', () => {
  const crate = put('Wooden_Box', Box, [0, 0, 12]);
  begin();
  for (const wait of [0.05, 0.5]) {
    tap(seenAt(crate, 0.5));
    pass(wait);
    MesManager.event(ESceneEvent.GameFail);
    pass(0.8);
    expect(states()[0]).toBe(Idle);
    MesManager.event(ESceneEvent.GameRestart);
  }
});

it('gives way to the hook that the player has chosen, after one cast', () => {
  const { data } = MainDataProxy.instance;
  data.LastHook = 'Claw';
  MesManager.event(EUIEvent.ChangeHook, 'Magnet');
  expect(data.HookModel).toBe('Magnet');
  begin();
  tap(SKY);
  pass(0.8);
  expect(data.HookModel).toBe('Claw');
});

it.each([
  ['stays for whoever is revived before he has thrown it', [ESceneEvent.GameRestart], 'Magnet'],
  ['goes with its level when that is begun again', [ESceneEvent.GameStart], 'Claw'],
  ['goes with its level when that is skipped', [ESceneEvent.GameRestart, ESceneEvent.GameCom], 'Claw'],
])('a magnet %s', (_, then, worn) => {
  const { data } = MainDataProxy.instance;
  putPerson('Agent', Agent, 0, 12);
  // The hook has been out before: it hangs at the hand again.
  begin();
  tap(SKY);
  pass(0.8);
  data.LastHook = 'Claw';
  MesManager.event(EUIEvent.ChangeHook, 'Magnet');
  for (const event of [ESceneEvent.GameFail, ...then]) MesManager.event(event);
  const hand = Player.instance.DeepFind('Hook_1')!.children.filter(({ visible }) => visible);
  expect([data.HookModel, hand.map(({ name }) => name)]).toEqual([worn, [worn]]);
});

it('flings whoever the magnet has drawn in, though another hook came home meanwhile', () => {
  clearStreet({ hooks: 2 });
  const { data } = MainDataProxy.instance;
  data.LastHook = 'Claw';
  MesManager.event(EUIEvent.ChangeHook, 'Magnet');
  const crate = put('Wooden_Box', Box, [0, 0, 12]);
  begin();
  tap(seenAt(crate, 0.5));
  pass(0.4);
  tap(SKY);
  pass(0.8);
  expect([data.HookModel, states()[0]]).toEqual(['Claw', Hit_Target]);
  const flung = vi.fn();
  MesManager.once(ESceneEvent.MagnetBackEffect, flung, flung);
  swipe(0, 300);
  expect(flung).toHaveBeenCalledOnce();
});

describe('the magnet, with two hooks', () => {
  const ASIDE = [-2.6, 2.6];
  const wear = () => {
    clearStreet({ hooks: 2 });
    MainDataProxy.instance.data.LastHook = 'Claw';
    MainDataProxy.instance.TempMagnet = 'Magnet';
    MesManager.event(EUIEvent.ChangeHook, 'Magnet');
  };

  it('lets those fly on whom it has flung when the other hook bites', () => {
    wear();
    const crates = [-1, 1].map((x) => put('Wooden_Box', Box, [x, 0, 12]));
    const villains = ASIDE.map((x) => putPerson('Agent', Agent, x, 13));
    begin();
    tap(seenAt(crates[0]!, 0.5));
    pass(1);
    swipe(0, 300);
    tap(seenAt(crates[1]!, 0.5));
    pass(0.5);
    expect([states()[1], ...villains.map(({ rigidBody }) => rigidBody!.kinematic)]).toEqual([
      Hit_Target,
      false,
      false,
    ]);
  });

  it('flings all whom it has drawn, though a blast has torn the other hook off meanwhile', () => {
    wear();
    const crates = [-1, 1].map((x) => put('Wooden_Box', Box, [x, 0, 12]));
    const villains = ASIDE.map((x) => putPerson('Agent', Agent, x, 13));
    begin();
    for (const crate of crates) tap(seenAt(crate, 0.5));
    pass(1);
    MesManager.event(ESceneEvent.TryRetractHook, crates[1]!);
    pass(1);
    swipe(0, 300);
    pass(1.2);
    expect(villains.map(({ isDispose }) => isDispose)).toEqual([true, true]);
  });
});

it('asks again for the pictures of rope and glove that could not be had at first', async () => {
  const told = vi.fn();
  MesManager.on(ESceneEvent.ChangeGlove, told, told);
  await vi.waitFor(() => expect(loader.busy).toBe(false));
  // Only now they lie where they are looked for.
  document.head.append(Object.assign(document.createElement('base'), { href: '/games/rope/' }));
  begin();
  tap(SKY);
  MesManager.event(ESceneEvent.GameStart);
  const ropes = GlobalD3Environment.Scene3D.children.filter(({ name }) => name === 'rope') as Mesh<
    BufferGeometry,
    RopeMaterial
  >[];
  const hasPicture = () => ropes.some(({ material }) => material.map);
  await vi.waitFor(() => expect([hasPicture(), told.mock.calls.length]).toEqual([true, 1]));
  MesManager.offAllCaller(told);
});

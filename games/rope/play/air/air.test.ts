import { Object3D, Vector3 } from 'three';
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { loader } from '../../../../engine/load/loader.ts';
import { getScript, isDestroyed } from '../../../../engine/script/life.ts';
import { stage } from '../../../../engine/stage/stage.ts';
import { Collider } from '../../../../engine/world/Collider.ts';
import { ESceneEvent } from '../../bus/events.ts';
import { MesManager } from '../../bus/MesManager.ts';
import { EssentialResUrls } from '../../load/EssentialResUrls.ts';
import { ResLoad } from '../../load/ResLoad.ts';
import { MainDataProxy } from '../../save/MainDataProxy.ts';
import { GlobalD3Environment } from '../../scene/GlobalD3Environment.ts';
import { middleOf } from '../../scene/middleOf.ts';
import { begin, clearStreet, node, openStreet, pass, put, putPerson } from '../../testing/street.ts';
import { EffectManager } from '../effect/EffectManager.ts';
import { pick } from '../hook/pick.ts';
import { roster } from '../level/roster.ts';
import { Agent } from '../person/Agent.ts';
import { Box } from '../prop/Box.ts';
import { Explosive } from '../prop/Explosive.ts';
import { COPTER, LEARNER } from '../rules.ts';
import { Bullet } from './Bullet.ts';
import { Copter } from './Copter.ts';
import { Missile } from './Missile.ts';

beforeAll(openStreet);
beforeEach(() => {
  clearStreet();
  MainDataProxy.instance.data.level = LEARNER.level + 1;
});

function hearFails(): () => number {
  const heard = vi.fn();
  MesManager.on(ESceneEvent.GameFail, { heard }, heard);
  return () => heard.mock.calls.length;
}

it('fails the level when a rocket arrives, unless a hook catches it', () => {
  const fails = hearFails();
  const { children } = GlobalD3Environment.Scene3D;
  const stood = children.length;
  const rockets = [3, 0].map((x) => put('Missile', Missile, [x, 4, 20], { body: { kinematic: true } }));
  for (const rocket of rockets) rocket.Fire();
  pass(1);
  expect(rockets[0]!.owner.position.z).toBeLessThan(16);
  rockets[0]!.OnHit(new Object3D());
  pass(2.9);
  expect(fails()).toBe(0);
  pass(0.3);
  expect([fails(), isDestroyed(rockets[1]!.owner)]).toEqual([1, true]);
  rockets[0]!.ApplyImpulse(new Vector3(0, 300, 10));
  pass(1.1);
  expect([fails(), isDestroyed(rockets[0]!.owner)]).toEqual([1, true]);
  // The stars that the player saw have gone as well.
  expect(children.length).toBe(stood);
});

it.each([
  [
    'flies home over whatever hides its copter, and brings that down, when it is flung away from the player',
    200,
    0,
  ],
  ['goes off with a bang and harms nobody when it is flung elsewhere', -200, 1],
])('%s', (_, up, left) => {
  const fails = hearFails();
  const copter = put('Aircraft', Copter, [0, 1.2, 22], { body: { kinematic: true }, size: [2, 1.6, 2.5] });
  const crate = put('Wooden_Box', Box, [0, 0, 17], { size: [2, 3, 1] });
  const rocket = put('Missile', Missile, [1.3, 1, 22], { body: { kinematic: true } });
  copter.owner.attach(rocket.owner);
  begin();
  rocket.Fire();
  pass(2);
  rocket.OnHit(new Object3D());
  const effect = vi.spyOn(EffectManager, 'PlayEffect').mockReturnValue();
  effect.mockClear();
  rocket.ApplyImpulse(new Vector3(20, up, 10));
  pass(1.1);
  expect(isDestroyed(rocket.owner)).toBe(true);
  expect(effect).toHaveBeenCalledWith('Explosion', expect.anything(), expect.anything());
  pass(1);
  expect([fails(), roster.enemies.length, crate.isHit]).toEqual([0, left, false]);
});

it.each<[string, (copter: Copter) => void]>([
  [
    'a rocket that is flung back at it',
    ({ owner }) => {
      const rocket = put('Missile', Missile, [1.3, 1, 22], { body: { kinematic: true } });
      owner.attach(rocket.owner);
      rocket.Fire();
      rocket.OnHit(new Object3D());
      rocket.ApplyImpulse(new Vector3(20, 200, 10));
    },
  ],
  [
    'a dart that comes back',
    (copter) => {
      const dart = put('Bullet', Bullet, [0, 0.6, 6], { body: { kinematic: true } });
      dart.Fire();
      dart.SetReflectTarget(copter);
    },
  ],
])('%s brings a copter down, and pulls nobody who hangs on a hook', (_, strike) => {
  const copter = put('Aircraft', Copter, [0, 1.2, 22], { body: { kinematic: true }, size: [2, 1.6, 2.5] });
  const agent = putPerson('Agent', Agent, 8, 12);
  begin();
  agent.OnHit(new Object3D());
  strike(copter);
  pass(4);
  expect([isDestroyed(copter.owner), agent.isHit, agent.isOut, agent.flight]).toEqual([
    true,
    true,
    false,
    null,
  ]);
});

it('can’t strike a player who has beaten everybody, and has no hook to cast any more', () => {
  const fails = hearFails();
  const agent = putPerson('Agent', Agent, 0, 14);
  const dart = put('Bullet', Bullet, [0, 0.6, 6], { body: { kinematic: true } });
  dart.Fire();
  pass(0.5);
  agent.Dispose();
  pass(1.5);
  expect(fails()).toBe(0);
});

it('leaves a revived player time to hook the next rocket, however near it was', () => {
  const fails = hearFails();
  for (const z of [20, 21]) put('Missile', Missile, [0, 4, z], { body: { kinematic: true } }).Fire();
  pass(4.15);
  MesManager.event(ESceneEvent.GameRestart);
  pass(2.9);
  expect(fails()).toBe(1);
  pass(0.2);
  expect(fails()).toBe(2);
});

it('comes at the face of the player, who can see and hook it until it arrives', () => {
  const dart = put('Bullet', Bullet, [1.5, 0.6, 12], { body: { kinematic: true }, parts: [node('mesh')] });
  dart.Fire();
  for (const seconds of [1, 1, 0.9]) {
    pass(seconds);
    const { x, y } = middleOf(dart.owner);
    expect([x > 0 && x < stage.width, y > 0 && y < 0.7 * stage.height]).toEqual([true, true]);
    expect(pick({ x, y }).target).toBe(dart);
  }
});

it('flies over the crates that hide its copter, where a hook can catch it', () => {
  const crates = { from: 12, to: 17, high: 3 };
  const parts = [node('mesh')];
  const rocket = put('Missile', Missile, [1.3, 1, 19], { body: { kinematic: true }, parts });
  rocket.Fire();
  const heights: number[] = [];
  while (rocket.owner.position.z > 0.2) {
    pass(0.05);
    const at = parts[0]!.getWorldPosition(new Vector3());
    if (at.z > crates.from && at.z < crates.to) heights.push(at.y);
    const { x, y } = middleOf(rocket.owner);
    expect([x > 0 && x < stage.width, y > 0 && y < 0.7 * stage.height]).toEqual([true, true]);
    expect(pick({ x, y }).target).toBe(rocket);
  }
  expect(Math.min(...heights)).toBeGreaterThan(crates.high);
});

it('sticks to the player’s face for a moment before the level is lost: he sees what has hit him', () => {
  const fails = hearFails();
  const mesh = node('mesh');
  put('Bullet', Bullet, [0, 0.5, 12], { body: { kinematic: true }, parts: [mesh] }).Fire();
  const seen = [2.3, 0.4, 0.2].map((seconds) => {
    pass(seconds);
    return mesh.getWorldPosition(new Vector3());
  });
  expect(seen[0]!.distanceTo(seen[1]!)).toBeGreaterThan(1);
  expect([seen[1]!.distanceTo(seen[2]!), fails()]).toEqual([expect.closeTo(0), 0]);
  pass(0.2);
  expect(fails()).toBe(1);
});

it('is struck where it is seen, also while it tumbles away', () => {
  const mesh = node('mesh');
  const rocket = put('Missile', Missile, [0, 4, 20], { body: { kinematic: true }, parts: [mesh] });
  const apart = () => {
    const touched = rocket.owner.localToWorld(new Vector3(...getScript(rocket.owner, Collider)!.at));
    return touched.distanceTo(mesh.getWorldPosition(new Vector3()));
  };
  rocket.Fire();
  pass(3);
  const before = apart();
  rocket.OnHit(node('hook'));
  pass(0.3);
  rocket.ApplyImpulse(new Vector3(300, 100, 10));
  for (let look = 0; look < 5; look++) {
    pass(0.1);
    expect(apart()).toBeCloseTo(before);
  }
});

it('sends a dart back to one of those who shoot', () => {
  const agent = putPerson('Agent', Agent, 0, 14);
  const fails = hearFails();
  begin();
  const dart = put('Bullet', Bullet, [0, 0.6, 6], { body: { kinematic: true }, size: [0.2, 0.2, 0.6] });
  dart.Fire();
  expect(dart.OnHit()).toBe(true);
  pass(1);
  expect(isDestroyed(dart.owner)).toBe(true);
  // He is out a second after he has fallen over.
  pass(2.5);
  expect([agent.isDispose, fails()]).toEqual([true, 0]);
});

it('fires rockets from both sides in turn, until a swipe brings the copter down', async () => {
  vi.spyOn(EssentialResUrls, 'PrefabURL').mockReturnValue('rocket');
  vi.spyOn(loader, 'fetch').mockResolvedValue(true);
  vi.spyOn(ResLoad, 'GetRes').mockImplementation((): never => node('Missile') as never);
  const parts = [node('Bullet_Left'), node('Bullet_Right')];
  const copter = put('Aircraft', Copter, [0, 5, 16], {
    body: { kinematic: true },
    size: [2, 1.6, 2.5],
    parts,
  });
  // In the level that teaches to pull it down, it hovers until somebody was flung.
  MainDataProxy.instance.data.level = LEARNER.level;
  begin();
  pass(20);
  expect(loader.fetch).not.toHaveBeenCalled();
  MesManager.event(ESceneEvent.NPC_ApplyImpulse, [new Vector3(), true]);
  pass(11.2);
  await vi.waitFor(() => expect(ResLoad.GetRes).toHaveBeenCalled());
  copter.OnHit(new Object3D());
  expect(copter.OnHit(new Object3D())).toBe(true);
  const barrel = put('Explosive_Barrel', Explosive, [0, 0, 13], { body: { kinematic: true } });
  copter.ApplyImpulse(new Vector3(0, -200, 10));
  pass(3);
  expect([isDestroyed(copter.owner), roster.enemies.length, isDestroyed(barrel.owner)]).toEqual([
    true,
    0,
    true,
  ]);
  vi.restoreAllMocks();
});

it('comes soon when its copter has dropped in behind crates', async () => {
  vi.spyOn(EssentialResUrls, 'PrefabURL').mockReturnValue('rocket');
  vi.spyOn(loader, 'fetch').mockResolvedValue(true);
  vi.spyOn(ResLoad, 'GetRes').mockImplementation((): never => node('Missile') as never);
  const parts = [node('Bullet_Left'), node('Bullet_Right')];
  const copter = put('Aircraft', Copter, [0, 1.2, 22], { body: { kinematic: true }, parts });
  copter.drop();
  copter.joinIn();
  pass(COPTER.fliesIn + COPTER.warns - 0.2);
  expect(loader.fetch).not.toHaveBeenCalled();
  pass(0.4);
  expect(loader.fetch).toHaveBeenCalled();
  vi.restoreAllMocks();
});

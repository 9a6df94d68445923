/*
 * Plays short scenes with villains, walking men and friends on a simulated street and checks who
 * falls, flies, is bound, fails the level or survives. A scene puts people and props down, lets
 * play begin, then hooks, flings or blasts somebody directly or through the event bus, and lets
 * game time pass before it looks at the outcome. Street, roster and save data are shared by the
 * scenes, so they are reset before each one. Many waits and distances sit just on either side of a
 * limit in the rules, so a change to those rules can turn a scene over.
 */
import { Object3D, Quaternion, Vector3 } from 'three';
import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { addScript, isActive, isDestroyed } from '../../../../engine/script/life.ts';
import { deal } from '../../../../engine/testing/chance.ts';
import { Animator } from '../../../../engine/world/Animator.ts';
import { ESceneEvent } from '../../bus/events.ts';
import { MesManager } from '../../bus/MesManager.ts';
import { MainDataProxy } from '../../save/MainDataProxy.ts';
import { begin, clearStreet, node, openStreet, pass, put, putPerson } from '../../testing/street.ts';
import { EffectManager } from '../effect/EffectManager.ts';
import { roster } from '../level/roster.ts';
import { Box } from '../prop/Box.ts';
import { Explosive } from '../prop/Explosive.ts';
import { LEARNER } from '../rules.ts';
import { Agent } from './Agent.ts';
import { ClipName } from './ClipName.ts';
import { Man } from './Man.ts';
import type { NPC } from './NPC.ts';
import { Woman } from './Woman.ts';

beforeAll(openStreet);
beforeEach(() => {
  // Blasts turn people any way; here each time the same.
  deal(1);
  // A level past the one that teaches, so men set off as soon as play begins. The scene about
  // learning sets the level back itself.
  clearStreet();
  MainDataProxy.instance.data.level = LEARNER.level + 1;
});

/**
 * Sends whoever is flung with it towards the player, who is at the origin: z falls from 12 to
 * below 11 within half a second.
 */
const PULL = new Vector3(0, -300, 10);
/**
 * Dispose() sets the flag at once, but the node goes only after the body has lain there for a
 * moment. Either one counts as gone.
 */
const isGone = ({ owner, isDispose }: NPC) => isDispose || isDestroyed(owner);

/** Counts how often something is said from now on. */
function hear(event: string): () => number {
  const heard = vi.fn();
  MesManager.on(event, { heard }, heard);
  // Reads the count when it is called, so one listener can be asked again after more time has
  // passed.
  return () => heard.mock.calls.length;
}

function hookAt(x: number, y: number, z: number): Object3D {
  // It has no parent, so its position is its place in the world. The height matters: a hook no
  // higher than a villain's node binds nobody else, so y = -1 catches one alone, and y = 1 can
  // bind his neighbours.
  const hook = new Object3D();
  hook.position.set(x, y, z);
  return hook;
}

describe('somebody', () => {
  // The limit is a cosine: cos 62° is about 0.47 and cos 58° about 0.53, and VILLAIN.topples has
  // to lie between them.
  it.each([
    ['goes when he has fallen over', 62, true],
    ['stays when he only leans', 58, false],
  ])('%s', (_, degrees, goes) => {
    const agent = putPerson('Agent', Agent, 0, 12);
    begin();
    // A kinematic body keeps the tilt that is set by hand; otherwise physics would go on turning
    // him.
    agent.rigidBody!.kinematic = true;
    const lean = new Quaternion().setFromAxisAngle(new Vector3(0, 0, 1), (degrees * Math.PI) / 180);
    agent.owner.quaternion.copy(lean);
    agent.owner.updateMatrixWorld();
    // Dispose() follows the fall only after VILLAIN.goneMs, so the wait has to be longer than
    // that.
    pass(1.2);
    expect(isGone(agent)).toBe(goes);
  });

  it('stands still on his feet for as long as nobody touches him', () => {
    const agent = putPerson('Agent', Agent, 0, 12);
    begin();
    pass(20);
    expect(agent.isDead).toBe(false);
    expect(agent.owner.position.distanceTo(new Vector3(0, 0, 12))).toBeLessThan(0.05);
  });

  it('can be hooked again when a blast has torn him off the rope and set him on his feet', () => {
    const agent = putPerson('Agent', Agent, 0, 12);
    begin();
    agent.OnHit(hookAt(0, -1, 12));
    MesManager.event(ESceneEvent.Explode, [new Vector3(0, 0, 13), 4]);
    // So much damping takes the spin out of his flight. He comes down upright, and land() chooses
    // Free() instead of Dispose().
    agent.rigidBody!.angularDamping = 1000;
    pass(2.5);
    expect([agent.isDead, agent.isHit]).toEqual([false, false]);
    // False means that the hook took hold. One who is still caught would answer true and let it
    // slip off.
    expect(agent.OnHit(hookAt(0, 1, 10))).toBe(false);
  });

  it('is out when a blast has thrown him out of the picture', () => {
    const agent = putPerson('Agent', Agent, 2.9, 12);
    begin();
    // The blast is on his inner side and drives him further out. As damping keeps him upright, it
    // is his place and not his tilt that puts him out.
    MesManager.event(ESceneEvent.Explode, [new Vector3(1, 0, 12), 4]);
    agent.rigidBody!.angularDamping = 1000;
    pass(2.5);
    expect(isGone(agent)).toBe(true);
  });

  it('lies with his head on the road, not in it, on whatever side', () => {
    const agent = putPerson('Agent', Agent, 0, 12);
    const model = agent.Find('GameObject')!;
    const lift = () =>
      model.getWorldPosition(new Vector3()).y - agent.owner.getWorldPosition(new Vector3()).y;
    begin();
    agent.rigidBody!.kinematic = true;
    for (const turn of [0, Math.PI / 2, Math.PI]) {
      // Yaw is applied after the tilt, so he lies flat each time but points another way. His own
      // axes differ with each turn, while the lift has to stay straight up in the world.
      agent.owner.rotation.set(Math.PI / 2, turn, 0, 'YXZ');
      pass(1 / 60);
      expect(lift()).toBeCloseTo(0.2);
    }
    agent.owner.rotation.set(0, 0, 0);
    pass(1 / 60);
    // Upright, the share is 0. Lying writes the position one last time because he was lifted
    // before, and that brings the model back to exactly 0.
    expect(model.position.length()).toBe(0);
  });

  it.each([
    ['aside, and still flies', 2, 12, new Vector3(4, 25, 0)],
    ['high above the roofs', 0, 12, new Vector3(0, 30, 0)],
    ['before the feet of the player', 1, 8, new Vector3(0, 3, -5)],
  ])('is out when a blast has thrown him %s', (_, x, z, flies) => {
    const agent = putPerson('Agent', Agent, x, z);
    begin();
    MesManager.event(ESceneEvent.Explode, [new Vector3(x, 0, z + 1), 4]);
    agent.rigidBody!.angularDamping = 1000;
    pass(0.1);
    // Replaces whatever speed the blast gave him, so his path doesn't depend on its strength. He
    // counts as blown already, and land() checks his place before his speed, so he can be out
    // while he still flies fast.
    agent.rigidBody!.velocity.copy(flies);
    pass(2);
    expect(isGone(agent)).toBe(true);
  });

  it('is out when he shoots, and something has pushed him out of the picture', () => {
    const agent = putPerson('Agent', Agent, 2, 12);
    begin();
    pass(0.1);
    expect(isGone(agent)).toBe(false);
    // Moved by hand, he is not blown, so land() has no part in this.
    agent.owner.position.x = 3.7;
    pass(0.1);
    expect(isGone(agent)).toBe(true);
  });

  it('raises dust where he comes down hard', () => {
    const agent = putPerson('Agent', Agent, 0, 12);
    const dust = () => agent.owner.parent!.children.some(({ name }) => name === 'burst');
    begin();
    MesManager.event(ESceneEvent.Explode, [new Vector3(0, 0, 13), 4]);
    pass(0.3);
    expect(dust()).toBe(false);
    // Goes on frame by frame, for three seconds at most, and stops at the first sight of dust, so
    // that a short burst isn't missed between two looks.
    for (let tick = 0; tick < 180 && !dust(); tick++) pass(1 / 60);
    expect(dust()).toBe(true);
  });

  it('sees stars at his chest, head over heels, too', () => {
    const agent = putPerson('Agent', Agent, 0, 12);
    agent.owner.position.y = 3;
    agent.owner.rotation.z = Math.PI;
    const shown = vi.mocked(EffectManager.PlayEffect).mockClear();
    agent.ApplyImpulse(PULL);
    // His chest is one unit along his own upward axis. Upside down at height 3 that makes 3 - 1 =
    // 2. The comparison is loose because a half turn leaves tiny rounding errors.
    expect(shown.mock.calls[0]![1].toArray()).toEqual([0, 2, 12].map((place) => expect.closeTo(place)));
  });

  it('takes along whoever he is flung against', () => {
    const thrown = putPerson('Agent', Agent, 0, 12);
    const other = putPerson('Terriest', Agent, 2, 12.5);
    begin();
    // The hook is below his feet and binds nobody, so the other one can only go by being struck.
    thrown.OnHit(hookAt(0, -1, 12));
    thrown.ApplyImpulse(new Vector3(250, 0, 10));
    pass(2.5);
    expect([thrown, other].map(isGone)).toEqual([true, true]);
    expect(roster.enemies).toEqual([]);
  });
});

describe('villains', () => {
  it('are bound by the first hook that bites near them, and fly together', () => {
    // From the hook at height 1 the second is sqrt(1 + 1.5²), about 1.8 units away, and the third
    // sqrt(1 + 4²), about 4.1. VILLAIN.binding lies between.
    const [caught, near, far] = [12, 13.5, 16].map((z) => putPerson('Agent', Agent, 0, z));
    begin();
    caught!.OnHit(hookAt(0, 1, 12));
    expect([caught, near, far].map((agent) => agent!.isHit)).toEqual([true, true, false]);
    caught!.ApplyImpulse(PULL);
    pass(2.5);
    expect([caught, near, far].map((agent) => isGone(agent!))).toEqual([true, true, false]);
  });

  // The one at x = 0 would be drawn to x = 2. A friend at 1 is one unit ahead of him and 0.3
  // beside his line, so she is in the way. At -1 she is a whole unit behind him, more than the 0.7
  // that still counts.
  it.each([
    ['a friend who stands between them parts them', 1, false],
    ['a friend who stands beside them does not', -1, true],
  ])('are bound together: %s', (_, x, isBound) => {
    const friend = putPerson('Woman', Woman, x, 12);
    const [caught, near] = [2, 0].map((at) => putPerson('Agent', Agent, at, 12.3));
    begin();
    caught!.OnHit(hookAt(2, 1, 12));
    pass(0.2);
    caught!.ApplyImpulse(new Vector3(300, 0, 10));
    pass(0.5);
    expect([near!.isHit, friend.isHit]).toEqual([isBound, false]);
  });

  it('are bound past a friend who is out: the player was revived, and can’t lose her again', () => {
    const friend = putPerson('Woman', Woman, 1, 12);
    const [caught, near] = [2, 0].map((at) => putPerson('Agent', Agent, at, 12.3));
    begin();
    // Set by hand, so that she is out without the level having failed. Friends who are out are
    // left off when the way is checked.
    friend.isDead = true;
    caught!.OnHit(hookAt(2, 1, 12));
    expect(near!.isHit).toBe(true);
  });

  // The barrel stands halfway between the two villains. At z = 9 the friend is 3 units from it,
  // within its blast, so the second villain stays where he is and nothing goes off. At z = 5 she
  // is 7 units away: he is drawn through the barrel and sets it off.
  it.each([
    ['not if that costs a friend: a mere tap loses no level', 9, false],
    ['if no friend is near', 5, true],
  ])('are drawn together through a barrel, %s', (_, z, isLit) => {
    const friend = putPerson('Woman', Woman, 1, z);
    const barrel = put('Explosive_Barrel', Explosive, [1, 0, 12]);
    const [caught] = [2.2, -0.2].map((at) => putPerson('Agent', Agent, at, 12));
    begin();
    caught!.OnHit(hookAt(2.2, 1, 12));
    pass(0.5);
    expect([barrel.isDispose, friend.isDispose]).toEqual([isLit, false]);
  });

  it('fly side by side when they are flung to the side, not at one another', () => {
    const places = [12, 13, 11];
    const bound = places.map((z) => putPerson('Agent', Agent, 1, z));
    begin();
    bound[0]!.OnHit(hookAt(1, 1, 12));
    pass(0.2);
    bound[0]!.ApplyImpulse(new Vector3(-300, 0, 10));
    pass(0.3);
    for (const [at, { owner }] of bound.entries()) {
      expect(owner.position.x).toBeLessThan(1);
      // Binding moves them along x only, so they keep their distance in depth. Had they been
      // pulled together or struck one another, z would have changed by more.
      expect(Math.abs(owner.position.z - places[at]!)).toBeLessThan(0.3);
    }
  });

  it('who were knocked over hang on no rope: the next throw leaves them alone', () => {
    const [struck, caught] = [-2, 2].map((x) => putPerson('Agent', Agent, x, 12));
    const crate = put('Wooden_Box', Box, [8, 0, 12]);
    begin();
    pass(0.1);
    crate.flight = new Vector3(0, 0, 8);
    // Called directly, as the crate stands far off and touches nobody. Its flight of 8 is fast
    // enough for Knock(), which marks him as hit and his one throw as used.
    struck!.onCollisionEnter(crate.owner);
    caught!.OnHit(hookAt(2, 1, 12));
    caught!.ApplyImpulse(PULL);
    pass(0.3);
    expect(caught!.owner.position.z).toBeLessThan(11);
    // The crate pushes him to greater z and the throw would take him the other way, so the side on
    // which he ends tells which of them moved him.
    expect(struck!.owner.position.z).toBeGreaterThan(12);
  });

  it('are free again when the one on the hook is blown away', () => {
    const [caught, near] = [0, 2].map((x) => putPerson('Agent', Agent, x, 12));
    const hook = hookAt(0, 1, 12);
    begin();
    caught!.OnHit(hook);
    expect(near!.isHit).toBe(true);
    near!.Free();
    expect(near!.isHit).toBe(false);
    // Coming free doesn't give back the one binding of his level, but he himself can be caught
    // again.
    expect(near!.OnHit(hook)).toBe(false);
  });
});

it('lets nobody be bound who is on his way out already', () => {
  const [caught, flung] = [0, 1.5].map((x) => putPerson('Agent', Agent, x, 12));
  begin();
  // He has no hook and isn't hit, so this throw isn't handed on to the other one.
  flung!.ApplyImpulse(PULL);
  // The flung one is within reach of this hook, about 1.8 units; only his flight keeps him from
  // being bound.
  caught!.OnHit(hookAt(0, 1, 12));
  pass(2.2);
  expect([caught, flung].map((agent) => isGone(agent!))).toEqual([false, true]);
});

it('lets a man walk up and strike; a revive takes him away', () => {
  const man = putPerson('man', Man, 0, 7);
  const fails = hear(ESceneEvent.GameFail);
  begin();
  pass(1.9);
  // He walks about one unit a second: 7 - 1.9 = 5.1. His blows then need some time before the
  // level fails, between 3.9 and 4.2 seconds after the start.
  expect(man.owner.position.z).toBeCloseTo(5.1, 1);
  pass(2);
  expect(fails()).toBe(0);
  pass(0.3);
  expect(fails()).toBe(1);
  // Resume() and OnGameResume() both answer this. The first frees him but leaves it noted that he
  // had reached the player, by which the second knows to remove him.
  MesManager.event(ESceneEvent.GameRestart);
  expect([isDestroyed(man.owner), roster.enemies.length]).toEqual([true, 0]);
});

// The flight is the same in all three cases. Only the speed at which the crate arrives, and
// whether a blast sent it, decide if a friend is knocked over.
it.each([
  ['what the player flings at her', 8, false, 'broken'],
  ['what a blast hurls about', 8, true, 'heart'],
  ['what was flung and only rolls against her feet', 1, false, 'heart'],
])('a friend’s heart and %s', (_, speed, isBlown, heart) => {
  const hearts = [node('heart'), node('broken')];
  const parts = [node('friend', ...hearts)];
  const friend = put('Woman', Woman, [0, 0, 10], { size: [0.66, 1.76, 0.5], parts });
  const crate = put('Wooden_Box', Box, [0, 0, 12]);
  begin();
  pass(0.1);
  Object.assign(crate, { flight: new Vector3(0, 0, -8), isBlown });
  crate.rigidBody!.arrival.set(0, 0, -speed);
  friend.onCollisionEnter(crate.owner);
  const shown = hearts.filter(({ visible }) => visible).map(({ name }) => name);
  expect([friend.isHit, shown]).toEqual([heart === 'broken', [heart]]);
});

it('takes the heart out of the way when the camera flies to the shop', () => {
  const heart = node('heart');
  put('Woman', Woman, [0, 0, 10], { size: [0.66, 1.76, 0.5], parts: [node('friend', heart)] });
  begin();
  expect(isActive(heart)).toBe(true);
  // Sent without a value, so no sign has the wanted name and all of them are hidden.
  MesManager.event(ESceneEvent.MoveCamera);
  expect(isActive(heart)).toBe(false);
});

it('lets friends leap for joy when the last villain has gone', () => {
  const model = putPerson('Woman', Woman, 0, 10).Find('GameObject')!;
  begin();
  MesManager.event(ESceneEvent.NoShoot);
  // Early enough to catch her in the air; the two seconds after that outlast all her leaps.
  pass(0.15);
  expect(model.position.y).toBeGreaterThan(0.2);
  pass(2);
  expect(model.position.y).toBe(0);
});

it('lets a man whom a blast has stopped come down again', () => {
  const man = put('man', Man, [0, 0, 12], { size: [0.66, 1.76, 0.5], body: { kinematic: true } });
  begin();
  pass(0.1);
  MesManager.event(ESceneEvent.Explode, [new Vector3(0, 0, 13), 4]);
  man.rigidBody!.angularDamping = 1000;
  pass(0.5);
  expect(man.owner.position.y).toBeGreaterThan(0.5);
  pass(2.5);
  expect(man.owner.position.y).toBeLessThan(0.2);
  // Both ends of land() will do: out, if he leans or has left the picture, or free again. He must
  // not stay hit for good.
  expect(man.isDispose || !man.isHit).toBe(true);
});

it.each([
  ['blown away', () => MesManager.event(ESceneEvent.Explode, [new Vector3(0, 0, 4), 4])],
  [
    'flung with another one',
    () => {
      const agent = putPerson('Agent', Agent, 2, 14);
      // The man is marked as hit while he strikes, so a throw from a rope reaches him as if he
      // were bound. The hook is needed, as a throw without one isn't handed on.
      agent.OnHit(hookAt(2, -1, 14));
      agent.ApplyImpulse(PULL);
    },
  ],
])('loses nobody the level by a man who was %s before he had won', (_, getRid) => {
  const man = putPerson('man', Man, 0, 5.2);
  const fails = hear(ESceneEvent.GameFail);
  begin();
  // From z = 5.2 he strikes by now, but would fail the level only after some 2.1 to 2.4 seconds.
  // The three seconds that follow go well past that.
  pass(1.5);
  expect(man.isHit).toBe(true);
  getRid();
  pass(3);
  expect([fails(), isGone(man)]).toEqual([0, true]);
});

it('rids who is revived of the man who had reached him, whatever has met that man since then', () => {
  const man = putPerson('man', Man, 0, 5.2);
  const crate = put('Wooden_Box', Box, [3, 0, 12]);
  const fails = hear(ESceneEvent.GameFail);
  begin();
  pass(3);
  crate.flight = new Vector3(0, 0, -8);
  // Play stands still after the fail, so Knock() does nothing. Otherwise he would forget that he
  // had reached the player, and the revive would leave him there.
  man.onCollisionEnter(crate.owner);
  MesManager.event(ESceneEvent.GameRestart);
  pass(3);
  expect([fails(), isGone(man)]).toEqual([1, true]);
});

it('gives the player who was revived a moment before the next man is there', () => {
  const man = putPerson('man', Man, 0, 6);
  begin();
  pass(0.5);
  MesManager.event(ESceneEvent.GameFail);
  MesManager.event(ESceneEvent.GameRestart);
  pass(2);
  // Half a second took him from 6 to 5.5, and he still gapes there two seconds after the revive.
  expect(man.owner.position.z).toBeCloseTo(5.5, 1);
  expect(man.OnHit(hookAt(0, -1, 5))).toBe(false);
});

// The blast has a radius of 1 and is far from the waiting man, so it can set him off only by what
// the player has learnt.
it.each([
  ['flung somebody', (other: Man) => other.ApplyImpulse(PULL)],
  ['set off a barrel', () => MesManager.event(ESceneEvent.Explode, [new Vector3(6, 0, 16), 1])],
])('lets nobody set off in the levels that teach before the player has %s', (_, learn) => {
  MainDataProxy.instance.data.level = LEARNER.level;
  const man = putPerson('man', Man, 0, 12);
  const walked = () => {
    pass(2);
    return 12 - man.owner.position.z;
  };
  begin();
  const other = putPerson('Ninja', Man, 6, 16);
  other.OnHit(hookAt(6, -1, 16));
  // Catching somebody isn't enough; he has to be flung.
  expect(walked()).toBe(0);
  learn(other);
  // His patience is cut to a single frame at most, so nearly the whole two seconds go into
  // walking.
  expect(walked()).toBeCloseTo(2, 1);
});

it('lets whoever comes free of a rope go on from there, on his feet', () => {
  const ways = node('ways', node('wp1'), node('wp2'));
  for (const [at, way] of ways.children.entries()) way.position.set(at * 4 - 2, 0, 10);
  // The crate is only there for its parent, to which the ways are added.
  put('Wooden_Box', Box, [6, 0, 12]).owner.parent!.add(ways);
  const woman = put('Woman', Woman, [0, 0, 10], { parent: ways });
  const man = putPerson('man', Man, 2, 12);
  begin();
  for (const person of [man, woman]) {
    const play = vi.spyOn(addScript(person.Find('GameObject')!, Animator), 'play').mockReturnValue();
    person.OnHit(hookAt(0, -1, 12));
    // Stands for the pull of the rope, which draws them off their way.
    person.owner.position.x = 0.4;
    pass(0.5);
    person.Free();
    expect(play).toHaveBeenLastCalledWith(ClipName.run);
  }
  pass(1 / 60);
  // His way begins anew from here. With the old starting point he would jump back to the line from
  // x = 2.
  expect(man.owner.position.x).toBeCloseTo(0.4, 1);
});

it('lets nobody fail a level that has gone', () => {
  putPerson('man', Man, 0, 5.2);
  const fails = hear(ESceneEvent.GameFail);
  begin();
  pass(1);
  clearStreet();
  // Four seconds in all, longer than he needs from there to fail a level that still exists.
  pass(3);
  expect(fails()).toBe(0);
});

it('knocks a man down on his way', () => {
  const man = putPerson('man', Man, 2, 12);
  const crate = put('Wooden_Box', Box, [-1, 0, 12]);
  begin();
  crate.OnHit(hookAt(-1, 0.5, 11.5));
  // Here the crate really flies across and meets him, unlike in the scenes that call the collision
  // by hand.
  crate.ApplyImpulse(new Vector3(300, 0, 10));
  pass(3);
  expect(isGone(man)).toBe(true);
});

describe('a friend', () => {
  it('walks to and fro between two points', () => {
    const group = node('group', node('wp1'), node('wp2'));
    group.children[0]!.position.set(-2, 0, 12);
    group.children[1]!.position.set(2, 0, 12);
    const crate = put('Wooden_Box', Box, [6, 0, 12]);
    crate.owner.parent!.add(group);
    const woman = put('Woman', Woman, [0, 0, 12], { parent: group, size: [0.6, 1.7, 0.5] });
    begin();
    // One way takes five seconds. After 2.5 she is halfway to the second point, and five seconds
    // later halfway back, now facing -x.
    pass(2.5);
    expect(woman.owner.position.x).toBeCloseTo(0, 0);
    pass(5);
    expect(woman.owner.position.x).toBeCloseTo(0, 0);
    expect(woman.owner.rotation.y).toBeCloseTo(-Math.PI / 2);
  });

  it('walks no further while she flies', () => {
    const ways = node('ways', node('wp1'), node('wp2'));
    for (const [at, way] of ways.children.entries()) way.position.set(at * 4 - 2, 0, 12);
    put('Wooden_Box', Box, [6, 0, 12]).owner.parent!.add(ways);
    const woman = put('Woman', Woman, [0, 0, 12], { parent: ways, size: [0.6, 1.7, 0.5] });
    begin();
    pass(1);
    woman.ApplyImpulse(PULL);
    pass(0.5);
    // Her walk sets her position outright. If it went on during the flight, it would put her back
    // at z = 12 each frame.
    expect(woman.owner.position.z).toBeLessThan(11);
  });

  it('must be spared: her end fails the level', () => {
    putPerson('Woman', Woman, 1, 12);
    const barrel = put('Explosive_Barrel', Explosive, [0, 0, 12]);
    const fails = hear(ESceneEvent.GameFail);
    begin();
    barrel.OnHit(null);
    // No time has to pass: blast, her end and the fail follow one another within the call. It must
    // be said once only.
    expect(fails()).toBe(1);
  });
});

it.each<[string, (agent: Agent) => void]>([
  ['a blast has thrown up', () => MesManager.event(ESceneEvent.Explode, [new Vector3(0, 0, 13), 4])],
  ['a dart that came back has struck', (agent) => agent.ApplyImpulse(new Vector3(0, 5, 8))],
])('warns of nobody whom %s', (_, strike) => {
  const mark = node('polySurface2_0');
  const agent = put('Agent', Agent, [0, 0, 12], { size: [0.66, 1.76, 0.5], parts: [mark] });
  begin();
  pass(3.2);
  // Well before a shot, which an agent left alone asks for after some 7.5 seconds.
  strike(agent);
  pass(0.9);
  expect([agent.flight !== null, isActive(mark)]).toEqual([true, false]);
});

it('shows no mark while a hook frightens it, which a revive doesn’t end', () => {
  const mark = node('polySurface2_0');
  const agent = put('Agent', Agent, [0, 0, 12], { size: [0.66, 1.76, 0.5], parts: [mark] });
  begin();
  // Sent as an event, not as a catch: this hook is far off and no higher than the agent, so it
  // frightens him without binding him.
  MesManager.event(ESceneEvent.NPC_Hit, hookAt(0, 0, 40));
  for (const event of [ESceneEvent.GameFail, ESceneEvent.GameRestart]) MesManager.event(event);
  // It looks round again.
  agent.CantShoot();
  pass(4);
  expect(isActive(mark)).toBe(false);
  // He isn't hit, so the throw doesn't fling him; it only ends his fright.
  MesManager.event(ESceneEvent.NPC_ApplyImpulse, [PULL, true]);
  pass(2.6);
  expect(isActive(mark)).toBe(true);
});

it('shoots when its mark is full, though others are flung meanwhile', () => {
  putPerson('Agent', Agent, 0, 12);
  const asks = hear(ESceneEvent.TryShoot);
  begin();
  // Each throw lets it look round again.
  for (const seconds of [3.7, 2.6, 1.2]) {
    pass(seconds);
    expect(asks()).toBe(0);
    MesManager.event(ESceneEvent.NPC_ApplyImpulse, [PULL, true]);
  }
  pass(0.2);
  expect(asks()).toBe(1);
});

it('warns before it shoots, and lets a hook frighten everybody', () => {
  const agent = putPerson('Agent', Agent, 0, 12);
  const asks = hear(ESceneEvent.TryShoot);
  begin();
  pass(7.5);
  expect(asks()).toBe(0);
  pass(0.2);
  expect(asks()).toBe(1);
  MesManager.event(ESceneEvent.NPC_Hit, hookAt(0, 0, 40));
  // Far longer than a shot needs, so the fright lasts until a throw ends it and doesn't wear off
  // by itself.
  pass(20);
  expect(asks()).toBe(1);
  MesManager.event(ESceneEvent.NPC_ApplyImpulse, [PULL, true]);
  pass(6.7);
  expect(asks()).toBe(2);
  expect(agent.isDead).toBe(false);
});

/*
 * Drops, flings and strikes props in a simulated street and checks what becomes of them and of the
 * people nearby. A test usually puts its things in place, calls `begin` to start play, sets
 * something off and lets time run with `pass`, in seconds, before it looks at heights, flight or
 * destruction. The street is opened once for all tests and cleared before each. Some contacts come
 * from the simulated bodies, while others are told straight to `onCollisionEnter`, so that a test
 * can choose who is touched and when.
 */
import { Vector3 } from 'three';
import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { isDestroyed } from '../../../../engine/script/life.ts';
import { ESceneEvent } from '../../bus/events.ts';
import { MesManager } from '../../bus/MesManager.ts';
import { MainDataProxy } from '../../save/MainDataProxy.ts';
import {
  begin,
  clearStreet,
  node,
  openStreet,
  pass,
  put,
  putPerson,
  seenAt,
  swipe,
  tap,
} from '../../testing/street.ts';
import { EffectManager } from '../effect/EffectManager.ts';
import { roster } from '../level/roster.ts';
import { Agent } from '../person/Agent.ts';
import type { NPC } from '../person/NPC.ts';
import { Woman } from '../person/Woman.ts';
import { AirShip } from './AirShip.ts';
import { Box } from './Box.ts';
import { Brick } from './Brick.ts';
import { Explosive } from './Explosive.ts';
import { IronWeight } from './IronWeight.ts';
import { shapeThrow } from './shapeThrow.ts';
import { Wood } from './Wood.ts';

beforeAll(openStreet);
beforeEach(() => clearStreet());

const isGone = ({ owner }: Box) => isDestroyed(owner);
const heightOf = ({ owner }: Box) => owner.position.y;

// A swipe counts as down only if twice its sideways part is strictly less than its downward part.
// With 30 and -200, 60 is below 200, so the lift becomes 50; with 50 and -100, 100 is not below
// 100, so x and y pass through unchanged. Sideways, 300 beats twice 100, which doubles x and
// leaves no depth.
it.each([
  ['down', [30, -200], [30, 50, -1000]],
  ['to the side', [300, 100], [600, 10, 0]],
  ['down and aside', [100, -150], [100, -150, -1000]],
  ['down, but just too far aside', [50, -100], [50, -100, -1000]],
])('makes a pull of a swipe %s', (_, [x, y], force) => {
  const swiped = new Vector3(x, y, 10);
  expect(shapeThrow(swiped).toArray()).toEqual(force);
  // The caller's vector must stay as it was, since the force is a new one.
  expect(swiped.toArray()).toEqual([x, y, 10]);
});

describe('a crate', () => {
  it('hangs frozen until play begins, and then falls', () => {
    const crate = put('Wooden_Box', Box, [0, 3, 10]);
    pass(0.5);
    expect(heightOf(crate)).toBe(3);
    begin();
    pass(2);
    expect(heightOf(crate)).toBeCloseTo(0, 1);
  });

  // The second throw starts the countdown afresh. At 1.5 seconds the crate is 0.9 past its last
  // throw and still there; at 1.7 it is 1.1 past it and gone.
  it('is gone a second after its last throw; wood stays', () => {
    const crate = put('Wooden_Box', Box, [0, 0, 10]);
    const plank = put('WaterTankPlank_14', Wood, [3, 0, 10]);
    begin();
    for (const thing of [crate, plank]) thing.ApplyImpulse(new Vector3(-100, 0, 10));
    pass(0.6);
    crate.ApplyImpulse(new Vector3(-100, 0, 10));
    pass(0.9);
    expect(isGone(crate)).toBe(false);
    pass(0.2);
    expect([isGone(crate), isGone(plank)]).toEqual([true, false]);
  });

  // Twelve seconds let the stack settle, and two more show whether it still creeps. The positions
  // are cloned because `owner.position` goes on changing with the crate.
  it('comes to rest after a blast, and lies still', () => {
    const crates = [0, 1].map((level) => put('Wooden_Box', Box, [0, level, 10]));
    begin();
    MesManager.event(ESceneEvent.Explode, [new Vector3(1, 0, 10), 4]);
    pass(12);
    const lay = crates.map(({ owner }) => owner.position.clone());
    pass(2);
    crates.forEach(({ owner }, at) => {
      expect(owner.position.distanceTo(lay[at]!)).toBeLessThan(0.01);
      expect(owner.position.y).toBeGreaterThan(-0.1);
    });
  });
});

// `Wood` empties both `Dispose` and `fade`, so the removal of a plank out here can't depend on
// either.
it('forgets what has fallen off the world', () => {
  const plank = put('WaterTankPlank_14', Wood, [30, 0, 10]);
  begin();
  pass(3);
  expect(isGone(plank)).toBe(true);
});

describe('a barrel', () => {
  it('sets off its neighbours, but not those four units away', () => {
    // The gaps are 3.5 and 4 units: the first barrel reaches the second, but the second doesn't
    // reach the third.
    const barrels = [0, 3.5, 7.5].map((x) => put('Explosive_Barrel', Explosive, [x, 0, 12]));
    begin();
    vi.mocked(EffectManager.PlayEffect).mockClear();
    expect(barrels[0]!.OnHit(null)).toBe(true);
    // Both barrels are gone before `OnHit` returns, though only one effect has played; the second
    // effect follows within the next 0.3 seconds.
    expect(barrels.map(isGone)).toEqual([true, true, false]);
    // The chain is seen to roll.
    expect(EffectManager.PlayEffect).toHaveBeenCalledTimes(1);
    pass(0.3);
    expect(EffectManager.PlayEffect).toHaveBeenCalledTimes(2);
  });

  it('throws nobody out of sight together with others', () => {
    for (const x of [-1, 0, 1]) put('Explosive_Barrel', Explosive, [x, 0, 13]);
    const agent = putPerson('Agent', Agent, 0.4, 14.5);
    begin();
    roster.barrels[0]!.OnHit(null);
    let highest = 0;
    // Two seconds are walked in single ticks, because one long `pass` would show only the height
    // at its end and miss the peak. The lower bound proves that he was thrown at all.
    for (let tick = 0; tick < 120; tick++) {
      pass(1 / 60);
      highest = Math.max(highest, heightOf(agent));
    }
    expect(highest).toBeGreaterThan(1);
    expect(highest).toBeLessThan(6);
  });

  it('goes off when something is flung against it, and throws up who stands there', () => {
    const barrel = put('Explosive_Barrel', Explosive, [3, 0, 12]);
    const crate = put('Wooden_Box', Box, [0, 0, 12]);
    const agent = putPerson('Agent', Agent, 4.5, 12);
    begin();
    crate.OnHit(node('hook'));
    crate.ApplyImpulse(new Vector3(600, 0, 10));
    pass(0.8);
    expect(isGone(barrel)).toBe(true);
    expect(heightOf(agent)).toBeGreaterThan(0.5);
  });
});

// The barrel stands 2.2 units off in depth, so a throw still steered towards it would leave z =
// 12. Precision 0 allows a drift of less than half a unit.
it('flings nobody towards a barrel that has gone off', () => {
  const barrel = put('Explosive_Barrel', Explosive, [1, 0, 9.8]);
  const crate = put('Wooden_Box', Box, [0, 0, 12]);
  begin();
  barrel.Dispose();
  crate.OnHit(node('hook'));
  crate.ApplyImpulse(new Vector3(300, 0, 10));
  pass(0.3);
  expect(crate.owner.position.z).toBeCloseTo(12, 0);
});

it('flattens whom a weight hits until he is gone: nobody stands there like a statue', () => {
  const weight = put('Iron', IronWeight, [0, 3, 12], { body: { kinematic: true, mass: 5 } });
  const man = putPerson('Agent', Agent, 0, 12);
  const model = man.Find('GameObject')!;
  begin();
  weight.OnHit();
  let flat = 0;
  for (let tick = 0; tick < 180 && !isGone(man); tick++) {
    pass(1 / 60);
    // Once he has been flat, a tick that finds him upright again fails, as `flat` is no longer 0.
    // At 60 ticks a second, the bounds below ask for more than half a second and less than one and
    // a half.
    if (model.scale.y < 0.5) flat++;
    else expect(flat).toBe(0);
  }
  expect([isGone(man), flat > 30, flat < 90]).toEqual([true, true, true]);
});

// A kinematic body is what makes the weight hang: it keeps its height through a second of play,
// until `OnHit` frees it.
it('lets a weight fall on somebody, who goes', () => {
  const weight = put('Iron', IronWeight, [0, 3, 12], { body: { kinematic: true } });
  const man = putPerson('Agent', Agent, 0, 12);
  begin();
  pass(1);
  expect(heightOf(weight)).toBe(3);
  expect(weight.OnHit()).toBe(true);
  pass(1);
  // After a second he may be in flight or already disposed of; either will do.
  expect(man.flight ?? man.isDispose).toBeTruthy();
  expect(heightOf(weight)).toBeLessThan(1);
  pass(2);
  expect(isGone(man)).toBe(true);
});

it.each(['Woman', 'Agent'])(
  'a weight that lies there flattens nobody: a %s who runs into it bounces off',
  (name) => {
    // Without `kinematic` the weight doesn't hang but lies on the ground. The contact is told by
    // hand while the person is still two units away, and a scale of 1 shows that nobody was
    // squashed.
    const weight = put('Iron', IronWeight, [0, 0, 12], { body: { mass: 5 } });
    const person = putPerson<NPC>(name, name === 'Woman' ? Woman : Agent, 2, 12);
    begin();
    pass(0.5);
    weight.onCollisionEnter(person.owner);
    pass(0.3);
    expect([person.flight !== null, person.Find('GameObject')!.scale.y]).toEqual([true, 1]);
  },
);

it('pulls nobody who hangs on a hook when a brick knocks out another one', () => {
  const [struck, hanging] = [0, 3].map((x) => putPerson('Agent', Agent, x, 12));
  const brick = put('Brick', Brick, [0, 3, 12], { size: [0.7, 0.4, 0.4] });
  begin();
  hanging!.OnHit(node('hook'));
  brick.onCollisionEnter(struck!.owner);
  expect([struck!.flight !== null, hanging!.isHit, hanging!.flight]).toEqual([true, true, null]);
});

// Both hang on hooks, and the weight asks for a rope to be taken back. That request names the one
// it struck, so the other must stay hooked and not fly.
it('pulls nobody who hangs on another hook when a weight comes down on somebody who hangs there, too', () => {
  const weight = put('Iron', IronWeight, [0, 3, 12], { body: { kinematic: true, mass: 5 } });
  const [struck, hanging] = [0, 4].map((x) => putPerson('Agent', Agent, x, 12));
  begin();
  for (const agent of [struck!, hanging!]) agent.OnHit(node('hook'));
  weight.OnHit();
  pass(0.6);
  expect([struck!.flight !== null, hanging!.isHit, hanging!.flight]).toEqual([true, true, null]);
});

// Only the first man is tapped, yet the one 1.8 units behind him is caught as well. The swipe
// comes after the weight has struck, and must no longer find him bound.
it('frees whoever was bound to somebody as soon as a weight comes down on him', () => {
  const weight = put('Iron', IronWeight, [0, 3, 12], { body: { kinematic: true, mass: 5 } });
  const [struck, bound] = [12, 13.8].map((z) => putPerson('Agent', Agent, 0, z));
  begin();
  tap(seenAt(struck!));
  pass(0.6);
  expect(bound!.isHit).toBe(true);
  weight.OnHit();
  pass(0.6);
  swipe(0, 260);
  pass(0.2);
  expect([struck!.flight !== null, bound!.isHit]).toEqual([true, false]);
});

it('spends a brick on the first one it hits', () => {
  const [first, second] = [putPerson('Agent', Agent, 0, 12), putPerson('Agent', Agent, 3, 12)];
  const brick = put('Brick', Brick, [0, 3, 12], { size: [0.7, 0.4, 0.4] });
  begin();
  pass(1);
  expect([first.isHit, second.isHit]).toEqual([true, false]);
  // This contact is told by hand after the brick has already struck the first man, so a brick that
  // could strike twice would fail here.
  brick.onCollisionEnter(second.owner);
  expect(second.isHit).toBe(false);
});

it.each([
  ['falls on her', [0, 3, 12], 0],
  ['is kicked against her feet', [2, 0, 12], -8],
] as const)('a friend is knocked out by a brick that %s', (_, at, speed) => {
  const friend = putPerson('Woman', Woman, 0, 12);
  const brick = put('Brick', Brick, [...at], { size: [0.7, 0.4, 0.4] });
  // The spy lets the real method run. It shows that the knock came from a simulated contact, which
  // at 8 units a second over 2 units takes about a quarter of a second.
  const touches = vi.spyOn(brick, 'onCollisionEnter');
  begin();
  pass(0.1);
  brick.rigidBody!.velocity.x = speed;
  pass(1);
  expect(touches).toHaveBeenCalledWith(friend.owner);
  expect(friend.isHit).toBe(true);
});

it('wins one key for an airship that is flung down, by however many hooks', () => {
  const ship = put('Airship', AirShip, [0, 5, 14]);
  const key = node('Key 1');
  ship.owner.add(key);
  begin();
  MainDataProxy.instance.data.keyNum = 1;
  ship.OnHit(node('hook'));
  // Two throws stand for two hooks on the same ship. The count must go from 1 to 2, not 3, and
  // does so at once, before the key has finished its flight.
  for (let hook = 0; hook < 2; hook++) ship.ApplyImpulse(new Vector3(0, -300, 10));
  expect(MainDataProxy.instance.data.keyNum).toBe(2);
  pass(0.7);
  expect(key.position.distanceTo(new Vector3(1, 0, 0))).toBeLessThan(6);
  pass(0.2);
  expect(isDestroyed(key)).toBe(true);
});

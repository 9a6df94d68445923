/*
 * Plays short battles with tanks, soldiers, flyers, a car and the boss, and checks where they
 * stand, when they fire and what the level shows afterwards. `play` must come first in each test,
 * because it opens the level that `wake`, `shots` and the clean-up after the test read from a
 * shared variable. Enemies then stay idle or hold their fire until `wake` sets the flag of the
 * first shot. Battle time is stepped by the tests, sixty ticks to a second, so `shots` also moves
 * the battle on where no shot is expected.
 */
import { AnimationClip, type Object3D } from 'three';
import { afterEach, beforeAll, describe, expect, it } from 'vitest';
import { loadBodies } from '../../../../engine/bodies/loadBodies.ts';
import { childNamed } from '../../../../engine/script/find.ts';
import { addScript, getScript, setActive } from '../../../../engine/script/life.ts';
import { clock } from '../../../../engine/time/Clock.ts';
import { Animator } from '../../../../engine/world/Animator.ts';
import type { Triple } from '../../../../engine/world/extras.ts';
import { UserStore } from '../../save/UserStore.ts';
import { ENEMIES, GUNS, PLAYER } from '../rules.ts';
import { placeOf } from '../space.ts';
import { openLevel, type TestLevel } from '../testing/level.ts';
import { begin, pass, press } from '../testing/marksman.ts';
import { enemy, node, path, piece, soldier, solid, tank } from '../testing/parts.ts';
import { EnemyBoss } from './EnemyBoss.ts';

let open: TestLevel;

beforeAll(() => loadBodies());
afterEach(() => open.end());

function play(...things: Object3D[]): TestLevel['level'] {
  open = openLevel(...things);
  begin(open.level);
  return open.level;
}

/** As if the player had fired his first shot. */
const wake = () => {
  open.level.kaishiyouxi = true;
};

/** The times, in seconds, at which enemies fire from now on. */
function shots(seconds: number): number[] {
  const times: number[] = [];
  // Shots already in the air are left out, and one that flies for many ticks is noted once, at the
  // tick when it first shows up.
  const known = new Set(open.level.ziDanData);
  for (let tick = 1; tick <= seconds * 60; tick++) {
    clock.step();
    for (const shot of open.level.ziDanData) {
      if (known.has(shot)) continue;
      known.add(shot);
      times.push(tick / 60);
    }
  }
  return times;
}
/**
 * The cut list runs one ahead, so `times[at]` is the shot before `time`: 1, 2.5, 4 gives 1.5 and
 * 1.5. Fewer than two shots give no gaps and a loop over them checks nothing, so the tests check
 * the count too.
 */
const gaps = (times: number[]) => times.slice(1).map((time, at) => time - times[at]!);

describe('a tank', () => {
  it('drives to the end of its path, and fires once the player has', () => {
    const unit = tank(0, [0, 0, 40]);
    play(unit, path(unit, ['lu', [0, 0, 39]], ['luEnd', [0, 0, 38]]));
    expect(shots(2)).toEqual([]);
    expect(placeOf(unit).z).toBeCloseTo(38.4, 1);
    wake();
    const times = shots(8);
    for (const gap of gaps(times)) expect(gap).toBeGreaterThan(1.25);
    expect(times.length).toBeGreaterThan(3);
    expect(placeOf(unit).z).toBeCloseTo(38, 1);
  });

  it.each<[string, string, number, number, number]>([
    ['four shells', 'tank6', 4, 0.15, 2.9],
    ['three rockets', 'tank16', 3, 1.5, 10],
  ])('of another kind fires %s in a row', (_, tag, count, gap, round) => {
    play(tank(0, [0, 0, 40], `T${tag.slice(1)}_`, tag));
    wake();
    // Long enough for one round and the first shot of the next, but not for its second. For four
    // shells that is 3.15 seconds, which fits if the first shot comes between 0.1 and 0.25 seconds
    // after the start.
    const times = shots(round + gap + 0.1);
    expect(times.length).toBe(count + 1);
    for (const each of gaps(times.slice(0, count))) expect(each).toBeCloseTo(gap, 1);
    expect(times[count]! - times[0]!).toBeCloseTo(round, 1);
  });
});

it('a soldier waits behind his door for the first shot, comes out to the end of his path, and fires', () => {
  const unit = soldier(0, [0, 0, 30]);
  const hut = node('hut', [0, 0, 29], piece('door', [1, 2, 0.1], [0, 1, 0]));
  unit.add(node('door', [0, 0, 0], node('hut')));
  play(hut, unit, path(unit, ['dengdai', [0, 0, 29]], ['luEnd', [0, 0, 28.5]]));
  pass(2);
  expect(placeOf(unit).z).toBe(30);
  wake();
  expect(shots(1.8)).toEqual([]);
  expect(hut.children).toEqual([]);
  expect(shots(2.5).length).toBeGreaterThan(0);
  expect(placeOf(unit).z).toBeCloseTo(28.5, 1);
});

it('a soldier who goes about stops where the first shot finds him, and stands until he fires', () => {
  const unit = soldier(0, [0, 0, 30]);
  const moves = addScript(childNamed(unit, 'Enemy_AKNpc')!, Animator);
  moves.furnish(
    {},
    ['Npc_baitou', 'Npc_yidong', 'Fire'].map((name) => new AnimationClip(name, 1)),
  );
  play(unit, path(unit, ['lu', [0, 0, 29]], ['lu', [0, 0, 30]]));
  pass(0.5);
  expect(moves.state).toBe('Npc_yidong');
  wake();
  pass(0.1);
  // Read once he has stopped; the exact comparison at the end fails if he moves at all while he
  // fires.
  const { z } = placeOf(unit);
  expect(moves.state).toBe('Npc_baitou');
  expect(shots(2).length).toBeGreaterThan(0);
  expect(moves.state).toBe('Fire');
  expect(placeOf(unit).z).toBe(z);
});

describe('flyers', () => {
  const loop: [string, Triple][] = [
    ['state', [0, 6, 38]],
    ['lu', [4, 7, 38]],
    ['lutingliu', [4, 6, 34]],
  ];

  it('a soldier with a jet pack hovers and fires for a second', () => {
    const unit = enemy('airnpc', 'feixingbing_', 0, [0, 6, 40], [1, 2, 1]);
    play(unit, path(unit, ...loop));
    pass(0.6);
    wake();
    const times = shots(4.2);
    expect(times.length).toBeGreaterThan(4);
    expect(times.at(-1)! - times[0]!).toBeLessThan(1.05);
  });

  it('a drone rests until the first shot, and never goes back to where it began', () => {
    const unit = enemy('wurenji', 'wurenji_', 0, [0, 6, 40], [2, 1, 2]);
    play(unit, path(unit, ...loop));
    pass(2);
    expect(placeOf(unit).z).toBe(40);
    wake();
    expect(shots(5).length).toBeGreaterThan(15);
    const xs: number[] = [];
    // Every tick is looked at, since a single look at the end could miss a trip back to x = 0. The
    // other two nodes lie at x = 4.
    for (let tick = 0; tick < 400; tick++) {
      clock.step();
      xs.push(placeOf(unit).x);
    }
    expect(Math.min(...xs)).toBeGreaterThan(3.5);
  });

  it('a bomber stops for four rockets, and takes six shells of the first tank', () => {
    const unit = enemy('Combat', 'Combat_', 0, [4, 6, 35], [8, 2, 6]);
    const level = play(unit, path(unit, ...loop.slice(2)));
    wake();
    const rockets = () => level.ziDanData.filter(({ name }) => name === 'ZD2').length;
    let most = 0;
    for (let tick = 0; tick < 3.6 * 60; tick++) {
      clock.step();
      most = Math.max(most, rockets());
    }
    expect(most).toBeGreaterThan(0);
    // The counter is read before each hit, so five shells must leave the bomber alive and the
    // sixth must end it.
    for (let shell = 1; shell <= 6; shell++) {
      expect(open.screens.gameUI.counter).toBe('1/1');
      level.attackEnemy(unit, GUNS.Player1!.power, level.playerControl, placeOf(unit));
    }
    expect(open.screens.gameUI.counter).toBe('0/1');
  });

  it('a helicopter spins down for a second before it breaks', () => {
    const mount = node(
      'GunContainer',
      [1, 0, 0],
      node('v'),
      node('you'),
      node('Pulemet'),
      node('ShootPoint'),
    );
    // The gun fires only while `v`, which turns to the player, is less than 0.7 radians off `you`.
    // The half turn of the mount sets which way `you` faces, and so whether the player is within
    // reach.
    mount.rotation.y = Math.PI;
    const unit = enemy('npcAir', 'Helicopter_', 0, [0, 9, 35], [2, 2, 4], mount);
    const level = play(unit);
    wake();
    expect(shots(2).length).toBeGreaterThan(10);
    const hull = unit.children[0]!.children[0]!;
    level.attackEnemy(unit, GUNS.Player1!.power, level.playerControl, placeOf(unit));
    // The crash lasts 1000 milliseconds: these 0.9 seconds end just before the explosion, and the
    // 0.4 that follow reach 1.3, when the hull must have been thrown from its place.
    expect(shots(0.9)).toEqual([]);
    const before = placeOf(hull).y;
    expect(before).toBeLessThan(9.5);
    pass(0.4);
    expect(Math.abs(placeOf(hull).y - before)).toBeGreaterThan(0.5);
    expect(open.screens.opened).toEqual([]);
    pass(3);
    expect(open.screens.opened).toEqual(['Box']);
  });
});

describe('a car', () => {
  /** The last volume begins at 18.5, and a car that comes at an angle reaches 1.6 before its middle. */
  const HALTS = 20.1;

  function openCar(): Object3D {
    const unit = enemy('car', 'qichebing_', 0, [0, 0, 40], [2, 1.5, 3], node('Enemy_AKNpc'));
    const spots: [string, Triple][] = [
      ['state', [0, 0, 36]],
      ['lu', [3, 0, 30]],
      ['lu', [-2, 0, 25]],
      ['luEnd', [-4, 0, 18]],
    ];
    // Each volume is one unit deep, so the last one, around z = 18, begins at 18.5. `HALTS` rests
    // on that and must change with the depth or the spot.
    const volumes = spots.map(([name, at]) => solid(name, [6, 3, 1], at, true));
    play(unit, node('qichebing_0LuJing', [0, 0, 0], ...volumes));
    return unit;
  }

  it('drives through the volumes of its path and halts in the last one', () => {
    const unit = openCar();
    pass(1);
    expect(placeOf(unit).z).toBe(40);
    wake();
    expect(shots(6).length).toBeGreaterThan(4);
    const end = placeOf(unit);
    expect(end.z).toBeLessThan(HALTS);
    pass(1);
    expect(placeOf(unit).distanceTo(end)).toBeLessThan(0.01);
  });

  it('waits where it is while the player is beaten, and drives on when he goes on', () => {
    const unit = openCar();
    wake();
    pass(1);
    open.level.player!.hit(PLAYER.health);
    pass(0.1);
    const halt = placeOf(unit);
    // The car must have set out already, or standing still for the next 20 seconds would prove
    // nothing.
    expect(halt.z).not.toBe(40);
    pass(20);
    expect(placeOf(unit).distanceTo(halt)).toBeLessThan(0.01);
    open.level.resetPlayerData();
    pass(6);
    expect(placeOf(unit).z).toBeLessThan(HALTS);
  });
});

describe('the boss', () => {
  // `waits` leaves him inactive when the level opens, `dies` is the length of his last clip in
  // seconds, and `escort` adds enemies that must fall too before the battle is won. The first shot
  // counts as fired on return.
  function openBoss({ waits = false, dies = 1, escort = [] as Object3D[] } = {}): Object3D {
    const body = node('body', [0, 0, 0], node('key'));
    const clips = [
      ...['Idle', 'Walk'].map((name) => new AnimationClip(name, 1)),
      new AnimationClip('Die', dies),
    ];
    addScript(body, Animator).furnish({}, clips);
    const eyes = ['rightEye', 'leftEye'].map((name) => node(name, [0, 0, 1], node('E7')));
    const unit = enemy('boos', 'Boss_', 0, [0, 0, 36], [6, 10, 6], node('Head', [0, 7, 0], ...eyes));
    // `add` would put the body behind the other children. Since it goes to the front by hand, its
    // parent must be set by hand too, or three would place it as if it stood alone.
    unit.children.unshift(body);
    body.parent = unit;
    const looks = node('Boss_0Look', [0, 0, 0], node('one', [6, 1, 0]), node('two', [-6, 1, 0]));
    setActive(unit, !waits);
    play(unit, ...escort, looks, path(unit, ['lutingliu', [0, 0, 35]], ['lu', [0, 0, 25]]));
    unit.rotation.y = Math.PI;
    wake();
    return unit;
  }

  it('burns whoever looks at him through the scope, until his beams are spent', () => {
    openBoss();
    const { level } = open;
    press(level);
    pass(6);
    const { selfHealth } = level.player!;
    expect(selfHealth).toBeLessThan(480);
    pass(3);
    const after = level.player!.selfHealth;
    // Burns come 200 milliseconds apart, so half a second would hold at least two if the beams
    // were still out.
    pass(0.5);
    expect(level.player!.selfHealth).toBe(after);
  });

  it('does no harm to whoever hides', () => {
    openBoss();
    pass(8);
    expect(open.level.player!.selfHealth).toBe(PLAYER.health);
  });

  it('shows how much health he has once he is there', () => {
    const unit = openBoss({ waits: true });
    expect(UserStore.boosUI).toBeNull();
    setActive(unit, true);
    pass(0.1);
    expect(UserStore.boosUI?.visible).toBe(true);
  });

  it('is gone with his last clip, and the battle is won', () => {
    const unit = openBoss();
    const { level, screens } = open;
    pass(3);
    level.attackEnemy(unit, ENEMIES.boss.health, level.playerControl, placeOf(unit));
    expect([getScript(unit, EnemyBoss)!.hp, screens.opened]).toEqual([0, []]);
    pass(1.1);
    expect([screens.opened, unit.parent]).toEqual([['Box'], null]);
  });

  describe('who falls before his escort', () => {
    /** Lets the last of his escort fall so many seconds after him. */
    function fall(secondsAfter: number): Object3D {
      const unit = openBoss({ dies: 4, escort: [tank(0, [9, 0, 40])] });
      const { level } = open;
      for (const wait of [0, secondsAfter]) {
        pass(wait);
        // The first round hits the boss, the second whoever then heads `npcs`, so he must have
        // left that list by then. `secondsAfter` must not be 0, because a wait of 0 is what picks
        // the boss.
        const next = wait === 0 ? unit : level.npcs[0]!;
        level.attackEnemy(next, ENEMIES.boss.health, level.playerControl, placeOf(next));
      }
      return unit;
    }

    it('is seen to his end when they fall while he does', () => {
      const unit = fall(0.2);
      // This is 3.4 seconds after the boss was hit, while his clip of 4 still runs. The next look,
      // at 3.9, must find him gone, slightly before the clip's full length.
      pass(3.2);
      expect([open.screens.opened, unit.parent !== null]).toEqual([[], true]);
      pass(0.5);
      expect([open.screens.opened, unit.parent]).toEqual([['Box'], null]);
    });

    it('ends the battle all the same: with the last of them his key comes back from the sky', () => {
      const unit = fall(6);
      expect(unit.parent).toBeNull();
      // The key starts to fall after 450 milliseconds and takes 520, so it is down at 0.97
      // seconds, at a height of 1.1. The win follows 1.4 seconds later, at 2.37: not yet now, but
      // before the last look at 2.7.
      pass(1.2);
      // The key is sought right under the level's owner, where it was moved when the boss hit the
      // ground; left on his body, it would have gone with him.
      const key = open.level.owner.children.find(({ name }) => name === 'key');
      expect([key && placeOf(key).y < 2, open.screens.opened]).toEqual([true, []]);
      pass(1.5);
      expect(open.screens.opened).toEqual(['Box']);
    });
  });
});

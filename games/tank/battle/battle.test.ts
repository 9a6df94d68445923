/*
 * Plays battles to their result: won, lost, revived or left. `play` opens and begins a level and
 * keeps it in `open` for the helpers and for `afterEach`. A test hurts units either with `strike`,
 * which goes straight to `attackEnemy`, or with `shootAt`, whose last shot the camera follows in
 * slow motion. Then `pass` lets time run, and the test reads the level, the clock and the list of
 * screens opened so far.
 */
import { type Object3D, Vector3 } from 'three';
import { afterEach, beforeAll, expect, it, vi } from 'vitest';
import { loadBodies } from '../../../engine/bodies/loadBodies.ts';
import { getScript, isActive } from '../../../engine/script/life.ts';
import { sound } from '../../../engine/sound/sound.ts';
import { storage } from '../../../engine/storage.ts';
import { clock } from '../../../engine/time/Clock.ts';
import { turnOf } from '../../../engine/world/turns.ts';
import { readRecord } from '../save/readRecord.ts';
import { UserStore } from '../save/UserStore.ts';
import { soundFile } from '../sound/names.ts';
import { SoundPlayer } from '../sound/SoundPlayer.ts';
import { LevelActionState } from './level/LevelActionState.ts';
import { ENEMIES, PLAYER } from './rules.ts';
import { Projectile } from './shells/Projectile.ts';
import { placeOf } from './space.ts';
import { openLevel, type TestLevel } from './testing/level.ts';
import { begin, pass, press, shootAt } from './testing/marksman.ts';
import { node, path, solid, tank } from './testing/parts.ts';

const ENGINE = soundFile('tankMove');
let open: TestLevel | undefined;

function play(...things: Parameters<typeof openLevel>): TestLevel {
  open = openLevel(...things);
  begin(open.level);
  return open;
}

beforeAll(() => loadBodies());
afterEach(() => {
  // One test ends its levels itself while `open` still holds the last of them, so end() runs twice
  // there.
  open?.end();
  // The last shot halves the clock's speed, which would otherwise carry over into the next test.
  UserStore.setTimeScale(1);
});

/** Hurts a unit as a shell of the player would. */
const strike = ({ level }: TestLevel, at: number, power: number = ENEMIES.tank.health) =>
  level.attackEnemy(level.npcs[at]!, power, level.playerControl, placeOf(level.playerControl));

it('is won by a good shot for each tank, the last one in slow motion', () => {
  const { level, screens } = play(tank(0, [-3, 0, 21]), tank(1, [4, 0, 30]), tank(2, [0, 0, 50]));
  expect(screens.gameUI.counter).toBe('3/3');
  // The loop goes through a copy, as `npcs` itself shrinks with each kill.
  for (const unit of level.npcs.slice(0, 2)) {
    expect(shootAt(level, unit)).toBe(true);
    pass(1.6);
  }
  expect([screens.gameUI.counter, clock.scale]).toEqual(['1/3', 1]);
  expect(shootAt(level, level.npcs[0]!)).toBe(true);
  expect([clock.scale, screens.gameUI.shown.fire]).toEqual([0.5, false]);
  const from = placeOf(level.scene.mainCamera).z;
  pass(2);
  expect(screens.gameUI.counter).toBe('0/3');
  expect(placeOf(level.scene.mainCamera).z).toBeGreaterThan(from + 20);
  pass(5);
  expect([screens.opened, clock.scale]).toEqual([['Box'], 1]);
});

it('ends with a tank that comes by parachute when nobody else is left, and fires once it has landed', () => {
  const [last, other] = [tank(0, [0, 0, 40]), tank(1, [6, 0, 30])];
  last.add(node('parachute'));
  const battle = play(last, other);
  const { level, screens } = battle;
  // A shot through the scope sets this in tankFire; `strike` passes the gun by, so it is set by
  // hand.
  level.kaishiyouxi = true;
  pass(3);
  const shotsOf = (unit: Object3D) =>
    level.ziDanData.filter((shot) => getScript(shot, Projectile)?.parentNode === unit).length;
  expect([isActive(last), shotsOf(last), screens.gameUI.counter]).toEqual([false, 0, '2/2']);
  strike(battle, 1);
  pass(0.5);
  expect([isActive(last), placeOf(last).y > 5, shotsOf(last)]).toEqual([true, true, 0]);
  // Stops within a tenth of a second of the first shell, so that the height read next is the one
  // it was fired at.
  for (let tenths = 0; tenths < 40 && shotsOf(last) === 0; tenths++) pass(0.1);
  expect([placeOf(last).y, shotsOf(last)]).toEqual([0, 1]);
  expect(shootAt(level, last)).toBe(true);
  expect(clock.scale).toBe(0.5);
});

it('lets the parachute hang still for the last shot, which hits the tank in the air', () => {
  const last = tank(0, [0, 0, 40]);
  last.add(node('parachute'));
  const { level, screens } = play(last);
  pass(0.8);
  expect([shootAt(level, last), placeOf(last).y > 1, clock.scale]).toEqual([true, true, 0.5]);
  pass(8);
  expect([level.npcs.length, screens.opened]).toEqual([0, ['Box']]);
});

it.each([
  ['aside', 9, 30, 45],
  ['where the camera would come to', -3.1, 31.5, 25],
  ['before the camera from the beginning', 2.4, 30, 45],
])('swings round the last wreck until a tower would hide it: one %s', (_, x, z, degrees) => {
  const { level } = play(tank(0, [0, 0, 40]), solid('tower', [1, 8, 1], [x, 4, z]));
  expect(shootAt(level, level.npcs[0]!)).toBe(true);
  pass(8);
  // With 0 digits the match allows half a degree. The swing reaches 45 unless a tower stands in
  // its way; the one at -3.1 ends it at 25.
  expect(turnOf(level.levelCameraTrackNode!).y).toBeCloseTo(degrees, 0);
});

it('points to enemies with arrows in rows, the nearest one largest; that of whoever hits the player flares', () => {
  const { level } = play(tank(0, [30, 0, 50]), tank(1, [18, 0, 25]), tank(2, [-20, 0, 25]));
  press(level);
  pass(0.5);
  // Read by name, so a rename of `laid` gives no type error. The objects are fetched before the
  // hit: `flares` has to change in place to be seen below.
  const laid = level.jianTouData.map(({ jianTou }) => Reflect.get(jianTou, 'laid'));
  // The first two stand on the same side, so the farther one gets row 1; the third has its side to
  // itself.
  expect(laid.map(({ row }) => row)).toEqual([1, 0, 0]);
  expect(laid[0].size).toBeLessThan(laid[1].size);
  level.attackEnemy(level.playerControl, 5, level.npcs[1]!, placeOf(level.npcs[1]!));
  expect(laid.map(({ flares }) => flares)).toEqual([0, 1, 0]);
});

it('is won when the first death after the last hit is over', () => {
  const { level, screens } = play(tank(0, [-3, 0, 21]), tank(1, [4, 0, 30]));
  strike(open!, 0);
  pass(1);
  strike(open!, 0);
  expect(level.npcs).toEqual([]);
  // This makes 2.9 s since the first death and 1.9 s since the second. The win comes at 3 s of the
  // first, and the second death, ending later, must not open another box.
  pass(1.9);
  expect(screens.opened).toEqual([]);
  pass(0.2);
  expect(screens.opened).toEqual(['Box']);
  pass(3);
  expect(screens.opened).toEqual(['Box']);
});

it('is won for whoever leaves from the last hit on, if he hasn’t fallen himself', () => {
  const levelAfter = (...hits: (() => void)[]) => {
    UserStore.userData = { activeLevel: 4 };
    UserStore.saveData();
    play(tank(0, [-3, 0, 21]), tank(1, [4, 0, 30]));
    for (const hit of hits) hit();
    open!.end();
    return readRecord(storage.get('userData')!).activeLevel;
  };
  const shoot = () => strike(open!, 0);
  const fall = () => open!.level.attackEnemy(open!.level.playerControl, PLAYER.health, null, new Vector3());
  // One tank of two is no win and leaves 4; both save 5; a fall before the last hit keeps 4,
  // although no enemy is left.
  expect([levelAfter(shoot), levelAfter(shoot, shoot), levelAfter(shoot, fall, shoot)]).toEqual([4, 5, 4]);
});

it.each([0.1, 1, 4])('shows the last blast for three seconds, %s s after another one', (before) => {
  const { level, screens } = play(tank(0, [-3, 0, 21]), tank(1, [4, 0, 30]));
  strike(open!, 0);
  pass(before);
  expect(shootAt(level, level.npcs[0]!)).toBe(true);
  // The three seconds count from the hit and not from the shot, so the flight is stepped through
  // first, for 200 ticks at most.
  for (let tick = 0; level.npcs.length > 0 && tick < 200; tick++) clock.step();
  pass(2.5);
  expect(screens.opened).toEqual([]);
  pass(1);
  expect(screens.opened).toEqual(['Box']);
});

it('is not lost any more once it is won', () => {
  const { level, screens } = play(tank(0, [0, 0, 30]));
  strike(open!, 0);
  pass(3.1);
  press(level);
  pass(0.5);
  level.attackEnemy(level.playerControl, PLAYER.health, null, placeOf(level.playerControl));
  pass(2);
  expect(screens.opened).toEqual(['Box']);
});

it('goes on when the camera’s shell is lost on its way', () => {
  const { level, screens } = play(tank(0, [0, 0, 50]));
  expect(shootAt(level, level.npcs[0]!)).toBe(true);
  pass(0.5);
  getScript(level.ziDanData[0]!, Projectile)!.vis = true;
  pass(0.1);
  const { shown } = screens.gameUI;
  // findTarget takes no shot for the last one while isCameraTrack is set, so it has to be false
  // again before the second shot can be followed.
  expect([clock.scale, shown.fire, shown.level, UserStore.isCameraTrack]).toEqual([1, true, true, false]);
  expect(placeOf(level.scene.mainCamera).z).toBeCloseTo(-13);
  expect(shootAt(level, level.npcs[0]!)).toBe(true);
  pass(9);
  expect(screens.opened).toEqual(['Box']);
});

it('lets nobody ride behind a shell that a resting gun has not fired', () => {
  const { level } = play(tank(0, [0, 0, 50]));
  level.player!.selfId = 'Player5';
  level.player!.attackCDState = 1;
  shootAt(level, level.npcs[0]!);
  // findTarget has already set isCameraTrack when the gun turns out to rest. tankFire takes it
  // back, or no later shot could count as the last.
  expect([UserStore.isCameraTrack, clock.scale, level.ziDanData.length]).toEqual([false, 1, 0]);
  pass(1.5);
  expect(level.scene.mainCamera.position.z).toBe(0);
});

it('is lost when the player’s health is gone, and goes on after a revival', () => {
  const { level, screens } = play(tank(0, [0, 0, 30]));
  press(level);
  pass(0.3);
  level.attackEnemy(level.playerControl, PLAYER.health, level.npcs[0]!, placeOf(level.npcs[0]!));
  expect([level.actionState, UserStore.gameState]).toEqual([LevelActionState.PlayerDead, false]);
  pass(0.5);
  expect(screens.opened).toEqual(['Fail']);
  level.resetPlayerData();
  expect([level.actionState, level.player!.selfHealth, level.tankZiDanNum()]).toEqual([
    45,
    PLAYER.health,
    PLAYER.shells,
  ]);
  expect(shootAt(level, level.npcs[0]!)).toBe(true);
});

it('tells whoever is hit hard how to take cover: once, and again after each defeat until he has done it', () => {
  UserStore.userData = {};
  const { level, screens } = play(tank(0, [0, 0, 30]));
  const isTold = () => Boolean(screens.gameUI.shown.cover);
  const raise = () => {
    press(level);
    pass(0.5);
  };
  const hide = () => {
    // Lowers the scope but does not count as taking cover: the hint still returns after each
    // defeat, until `takeCover` is called.
    level.miaoZhunLiKai();
    pass(0.5);
  };
  const isToldAfter = (power: number) => {
    level.attackEnemy(level.playerControl, power, null, placeOf(level.playerControl));
    return isTold();
  };
  raise();
  expect([isToldAfter(20), isToldAfter(40)]).toEqual([false, true]);
  // Nobody reads that fast.
  hide();
  expect(isTold()).toBe(false);
  raise();
  expect(isToldAfter(5)).toBe(true);
  // Two seconds on the screen count as read: after them not even a hit of 100 brings the hint back
  // before the next defeat.
  pass(2);
  expect(isTold()).toBe(true);
  hide();
  raise();
  expect([isTold(), isToldAfter(100)]).toEqual([false, false]);
  const lose = () => {
    isToldAfter(PLAYER.health);
    pass(0.5);
    level.resetPlayerData();
    raise();
  };
  for (let defeat = 0; defeat < 3; defeat++) {
    lose();
    expect([isToldAfter(20), isToldAfter(60)]).toEqual([false, true]);
    // Whoever goes on all the same isn't bothered for long.
    pass(6);
    expect([isTold(), isToldAfter(100)]).toEqual([false, false]);
  }
  level.takeCover();
  pass(0.5);
  lose();
  expect(isToldAfter(100)).toBe(false);
});

it('tells a quick player no more than twice: what he reads in short looks adds up', () => {
  UserStore.userData = {};
  const { level, screens } = play(tank(0, [0, 0, 30]));
  const looks = [1, 2, 3, 4].map(() => {
    press(level);
    pass(0.5);
    level.attackEnemy(level.playerControl, 50, null, placeOf(level.playerControl));
    const isTold = Boolean(screens.gameUI.shown.cover);
    // One look of 0.8 s is too short to count as read, so the second tells again; together they
    // are enough, and the third stays silent.
    pass(0.8);
    level.miaoZhunLiKai();
    pass(0.5);
    return isTold;
  });
  expect(looks).toEqual([true, true, false, false]);
});

it('has engines that are heard while their tanks drive, and not behind the question whether the player goes on', () => {
  // The spies come before `play`, so that engines starting with the level are counted too. Starts
  // less stops give the number running.
  const [begins, ends] = [vi.spyOn(sound, 'play'), vi.spyOn(sound, 'stop')];
  const isHeard = () => {
    const [on, off] = [begins, ends].map(({ mock }) => mock.calls.filter(([file]) => file === ENGINE).length);
    return on! - off!;
  };
  const [driver, standing] = [tank(0, [0, 0, 60]), tank(1, [8, 0, 40])];
  const { level, screens } = play(driver, path(driver, ['lu', [0, 0, 50]], ['luEnd', [0, 0, 50]]), standing);
  pass(1);
  expect(isHeard()).toBe(1);
  level.attackEnemy(level.playerControl, PLAYER.health, null, placeOf(level.playerControl));
  pass(0.5);
  expect([screens.opened, isHeard()]).toEqual([['Fail'], 0]);
  level.resetPlayerData();
  pass(0.5);
  expect(isHeard()).toBe(1);
  // Long enough for the driver to finish the ten units of its path, after which its engine stops.
  pass(20);
  expect(isHeard()).toBe(0);
});

it('is won by a revival when the last enemy has died with the player', () => {
  const { level, screens } = play(tank(0, [0, 0, 30]));
  strike(open!, 0);
  level.attackEnemy(level.playerControl, PLAYER.health, null, placeOf(level.playerControl));
  // The win would be due after three seconds but waits while the player is dead; the revival then
  // opens it without any time passing.
  pass(8);
  expect(screens.opened).toEqual(['Fail']);
  level.resetPlayerData();
  expect(screens.opened).toEqual(['Fail', 'Box']);
});

it.each(['Player3', 'Player5'])('lets %s fire three at a time, also after a revival in its pause', (skin) => {
  const { level } = play(tank(0, [-9, 0, 40]), tank(1, [9, 0, 40]));
  const tankOf = level.player!;
  tankOf.selfId = skin;
  const fire = () => {
    tankOf.addZiDan(placeOf(level.npcs[0]!), false);
    const before = level.ziDanData.length;
    pass(0.35);
    // Player5 has its three shells out at once; Player3 needs part of the 0.35 s to let all of
    // them go.
    return skin === 'Player5' ? before : level.ziDanData.length;
  };
  expect([fire(), tankOf.ziDanNum, tankOf.attackCDState]).toEqual([3, 4, 1]);
  level.resetPlayerData();
  pass(1);
  // Three shells cost one of the five in the gun. The revival fills it up again, so the second
  // round also leaves 4 and not 3.
  expect([fire(), tankOf.ziDanNum]).toEqual([3, 4]);
});

// A shell tested only where each tick leaves it could step over a wall 0.02 thick. The three
// distances put the wall at different points of such a step.
it.each([33, 33.4, 33.8])(
  'stops shells at a thin wall %s away, where they are seen and heard to burst',
  (z) => {
    const heard = vi.spyOn(SoundPlayer, 'playSound');
    const { level } = play(
      solid('sheet', [20, 20, 0.02], [0, 0, z]),
      tank(0, [0, 0, 45]),
      tank(1, [20, 0, 60]),
    );
    expect(shootAt(level, level.npcs[0]!)).toBe(true);
    pass(0.6);
    const mark = level.owner.children.find(({ name }) => name === 'E6');
    // One digit allows 0.05 either way, so the mark has to lie at the wall itself, not where the
    // shell's step would have ended.
    expect(placeOf(mark!).z).toBeCloseTo(z, 1);
    expect(heard).toHaveBeenCalledWith('playerZiDanBaozha');
  },
);

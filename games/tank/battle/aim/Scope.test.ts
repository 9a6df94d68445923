/*
 * Drives the scope through a whole level with presses, drags and passing time, then checks the
 * zoom, the shells left and the turn of the camera's rig. Each test gets a new level in `open`.
 * The times follow from the scope: steps of 1.2 every 15 ms take about 0.2 s for the way up or
 * down, and a shot keeps it up for 1.2 s more.
 */
import { afterEach, beforeAll, beforeEach, expect, it } from 'vitest';
import { loadBodies } from '../../../../engine/bodies/loadBodies.ts';
import { clock } from '../../../../engine/time/Clock.ts';
import { turnOf } from '../../../../engine/world/turns.ts';
import { openLevel, type TestLevel } from '../testing/level.ts';
import { begin, drag, pass, press } from '../testing/marksman.ts';
import { tank } from '../testing/parts.ts';

let open: TestLevel;

beforeAll(() => loadBodies());
beforeEach(() => {
  open = openLevel(tank(0, [-8, 0, 40]), tank(1, [8, 0, 40]));
  begin(open.level);
});
afterEach(() => open.end());

/** Looks through the scope and fires at what is there. */
function shoot(): void {
  press(open.level);
  pass(0.3);
  open.level.touchMouseUp();
}

const zoom = () => open.level.scene.mainCamera.position.z;

it('fires when it is fully up, and not before', () => {
  const { level, screens } = open;
  press(level);
  pass(0.1);
  expect(zoom()).toBeGreaterThan(0);
  level.touchMouseUp();
  pass(0.5);
  // After 0.1 s the scope is about half way up and aimState is still 0, so tankFire only starts
  // the way down and no shell is spent.
  expect([level.tankZiDanNum(), level.ziDanData.length, zoom()]).toEqual([5, 0, 0]);
  shoot();
  expect([level.tankZiDanNum(), level.ziDanData.length, zoom()]).toEqual([4, 1, 15]);
  expect(screens.gameUI.shells).toBe(4);
});

it('stays down after a tap that is shorter than a step of the zoom', () => {
  press(open.level);
  // Both loops wait now. The first step down clears the loop up, or they would work against each
  // other.
  open.level.touchMouseUp();
  pass(1);
  expect([zoom(), open.level.aimState]).toEqual([0, 0]);
});

it('comes up again for who presses while it goes down', () => {
  const { level } = open;
  shoot();
  // The way down starts at 1.2 s; the 0.15 s left are about ten steps, which bring the camera from
  // 15 to about 3.
  pass(1.35);
  expect(zoom()).toBeGreaterThan(0);
  expect(zoom()).toBeLessThan(15);
  press(level);
  pass(0.4);
  expect([zoom(), level.aimState]).toEqual([15, 1]);
});

it('stays up for the next shot, as long as the player comes back in time', () => {
  const { level } = open;
  shoot();
  pass(1.1);
  level.touchMouseDown();
  pass(3);
  expect(level.aimState).toBe(1);
  level.touchMouseUp();
  expect(level.tankZiDanNum()).toBe(3);
  pass(1.1);
  expect(zoom()).toBe(15);
  pass(0.5);
  expect([zoom(), level.aimState]).toEqual([0, 0]);
});

it('goes down with the last shell, and the gun is loaded in a second and a half', () => {
  const { level, screens } = open;
  for (let shot = 0; shot < 5; shot++) shoot();
  expect([level.aimState, level.tankZiDanNum(), screens.gameUI.shown.reload]).toEqual([0, 0, true]);
  press(level);
  pass(1.4);
  expect([level.tankZiDanNum(), level.aimState]).toEqual([0, 0]);
  pass(0.2);
  expect([level.tankZiDanNum(), screens.gameUI.shown.reload]).toEqual([5, false]);
});

const yaw = () => Math.round(turnOf(open.level.scene.mainCameraTranslate).y);

/** Aims at something far aside, and fires. */
function lookAside(): void {
  press(open.level);
  pass(0.3);
  for (let move = 0; move < 6; move++) drag(open.level, -40, 0);
  open.level.touchMouseUp();
}

it('leaves the view where it was turned, with the scope and without, until somebody comes', () => {
  const { level } = open;
  lookAside();
  pass(3);
  expect([level.aimState, yaw()]).toEqual([0, 24]);
  level.touchMouseDown();
  for (let move = 0; move < 3; move++) drag(level, 40, 0);
  level.touchMouseUp();
  pass(3);
  expect([level.aimState, yaw()]).toEqual([0, 12]);
  // With enemies left, the way down has not called this itself. It does nothing unless the scope
  // is fully down.
  level.scope.lookAhead();
  pass(0.6);
  press(level);
  pass(0.3);
  expect([level.aimState, yaw()]).toEqual([1, 0]);
});

it('turns one degree for ten pixels, thirty to each side, and not with a finger that jumps', () => {
  const { level } = open;
  const turned = () => {
    const { x, y } = turnOf(level.scene.mainCameraTranslate);
    return [Math.round(x * 10) / 10, Math.round(y * 10) / 10];
  };
  press(level);
  pass(0.3);
  drag(level, 50, 20);
  expect(turned()).toEqual([2, -5]);
  // One pixel too far for a tick: neither the rig nor the remembered point moves, so the drag back
  // adds up to nothing.
  drag(level, 61, 0);
  expect(turned()).toEqual([2, -5]);
  drag(level, -61, 0);
  for (let move = 0; move < 20; move++) drag(level, 40, -40);
  expect(turned()).toEqual([-30, -30]);
  // A fast finger is not left behind for good.
  for (const dx of [-80, -10, -50]) drag(level, dx, 0);
  // -80 is ignored; -10 makes it 90 from the old point, but a second jump in a row moves the point
  // there. Only -50 turns the rig, from -30 to -25.
  expect(turned()).toEqual([-30, -25]);
  level.touchMouseUp();
  drag(level, -50, 0);
  expect(turned()).toEqual([-30, -25]);
});

it('follows a quick finger on a phone that shows ten pictures a second', () => {
  const { level } = open;
  press(level);
  for (let picture = 0; picture < 3; picture++) {
    // Six ticks allow 360 pixels, so each 80 turns the rig by 8 degrees.
    clock.step(6);
    drag(level, -80, 0);
  }
  pass(0.3);
  expect(turnOf(level.scene.mainCameraTranslate).y).toBeCloseTo(24);
});

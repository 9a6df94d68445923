import { beforeAll, beforeEach, expect, it } from 'vitest';
import { makeScreen } from '../../../../common/screens/makeScreen.ts';
import { ScreenScript } from '../../../../common/screens/ScreenScript.ts';
import { getScript } from '../../../../engine/script/life.ts';
import { stage } from '../../../../engine/stage/stage.ts';
import { startEngine } from '../../../../engine/stage/start.ts';
import { Finger } from '../../../../engine/testing/Finger.ts';
import { seen } from '../../../../engine/testing/seen.ts';
import { UserStore } from '../../save/UserStore.ts';
import { Defence, GameType } from './Defence.ts';

let display: Defence;

beforeAll(async () => {
  document.head.append(Object.assign(document.createElement('base'), { href: '/games/tank/' }));
  await startEngine({ width: 720, height: 1280, background: '#88aa66' });
});
beforeEach(async () => {
  stage.removeChildren();
  UserStore.userData = {};
  display = getScript(stage.addChild((await makeScreen('UIPanel/Defence.json'))!), Defence)!;
});

it('shows what the player needs for his kind of game', () => {
  const parts = ['droneAim', 'aimRoot', 'moneyLevelUp'];
  const shown = (type: GameType) => {
    display.showGameTypeUI(type);
    return parts.filter((name) => seen(name));
  };
  expect([GameType.Run, GameType.Aim, GameType.Drone].map(shown)).toEqual([
    ['moneyLevelUp'],
    ['aimRoot'],
    ['droneAim'],
  ]);
});

it('whoever runs is led by a stick that comes to where his finger goes down', () => {
  display.showGameTypeUI(GameType.Run);
  const finger = new Finger().down(200, 700).move(230, 700).move(200, 900);
  const { x, y } = display.joystickVector;
  expect([Math.round(x), Math.round(y)]).toEqual([0, 100]);
  finger.up();
  expect(display.joystickVector).toEqual({ x: 0, y: 0 });
});

it('shows an empty bar as a bar', () => {
  display.refreshBaseHealthUI({ healthValue: 0, healthMax: 80 });
  expect(display.healthMask.width).toBeCloseTo(3.04);
  display.refreshBaseHealthUI({ healthValue: 40, healthMax: 80 });
  expect(display.healthMask.width).toBe(152);
});

it('raises the base for its price, and not for less', () => {
  display.costs = [{ costMoney: 300 }];
  UserStore.setUserData('gold', 299);
  display.baseGoldLevelUpActive();
  expect(UserStore.getUserData('baseLevel')).toBe(1);
  UserStore.setUserData('gold', 300);
  display.baseGoldLevelUpActive();
  display.baseGoldLevelUpActive();
  expect([UserStore.getUserData('baseLevel'), UserStore.getUserData('gold')]).toEqual([2, 0]);
  expect(display.baseLevelLabel.text).toBe('2');
});

it('raises the base for a video, also when that comes late', () => {
  const videos: (() => unknown)[] = [];
  ScreenScript.playVideo = (watched) => videos.push(watched);
  display.showGameTypeUI(GameType.Run);
  const level = UserStore.getUserData('baseLevel');
  for (let time = 0; time < 2; time++) new Finger().tap(display.adLevelUp);
  videos[0]!();
  expect(display.baseLevelLabel.text).toBe(`${level + 1}`);
  display.owner.destroy();
  videos[1]!();
  expect(UserStore.getUserData('baseLevel')).toBe(level + 2);
});

/*
 * Plays whole levels of `FurtherDirector` against a clock moved by hand, and checks losing,
 * reviving and finishing, the camera's glide, led movement and the effects. Each test opens its
 * own level through `play`, which keeps it in `open` so that it is ended afterwards. Tests set the
 * director's fields directly, let time pass and then read the state.
 */
import { Object3D, Vector3 } from 'three';
import { afterEach, beforeAll, expect, it } from 'vitest';
import { loadBodies } from '../../../../engine/bodies/loadBodies.ts';
import { loader } from '../../../../engine/load/loader.ts';
import { getScripts } from '../../../../engine/script/life.ts';
import { clock } from '../../../../engine/time/Clock.ts';
import { Particles } from '../../../../engine/world/Particles.ts';
import { makePrefab } from '../../../../engine/world/prefabs.ts';
import { UserStore } from '../../save/UserStore.ts';
import { MODELS } from '../../scene/files.ts';
import { PLAYER } from '../rules.ts';
import { placeOf } from '../space.ts';
import { openLevelBy, type TestLevel } from '../testing/level.ts';
import { begin, pass } from '../testing/marksman.ts';
import { node, tank } from '../testing/parts.ts';
import { FurtherDirector } from './FurtherDirector.ts';

let open: TestLevel<FurtherDirector>;

// Loaded once, before the first level is opened.
beforeAll(() => loadBodies());
afterEach(() => open.end());

function play(): TestLevel<FurtherDirector> {
  open = openLevelBy(FurtherDirector, tank(0, [0, 0, 30]));
  begin(open.level);
  return open;
}

it('a level that reaches its goal brings the chests a moment later, and a beaten player goes on in whole', () => {
  const { level, screens } = play();
  level.finish.applyHurt(200);
  expect([level.actionState, screens.gameUI.health]).toEqual([45, PLAYER.health - 200]);
  // With the 200 from before this makes 600, enough to lose the battle. Time has to pass before
  // the screen opens.
  level.finish.applyHurt(400);
  pass(0.2);
  expect(screens.opened).toEqual(['Fail']);
  level.levelGameRelife();
  expect([level.actionState, level.player!.selfHealth]).toEqual([45, PLAYER.health]);
  level.levelFinishActive();
  pass(0.5);
  // The chests aren't there yet after the first half, only after the second.
  expect(screens.opened).toEqual(['Fail']);
  pass(0.5);
  expect(screens.opened).toEqual(['Fail', 'Box']);
});

it('a level whose tower fell goes on with a whole one, and one that is over comes to rest', () => {
  const { level } = play();
  const { finish } = level;
  finish.levelTowerHealthMax = 80;
  // Simple objects with just a value and a state. Two of the three report true, so 10 + 10 = 20 is
  // expected below.
  finish.levelAllMoneys = [true, false, true].map((lies) => ({
    selfMoneyValue: 10,
    isThrowState: () => lies,
  }));
  finish.isNextState = true;
  pass(0.2);
  expect([level.actionState, UserStore.levelMoneyValue]).toEqual([55, 20]);
  level.levelGameRelife();
  expect([level.actionState, finish.levelTowerHealth]).toEqual([45, 80]);
  // The flag is set anew in each round, as one setting leads to just one resting state: from 45 to
  // 55, then 65, then 70.
  const states = [1, 2, 3].map(() => {
    finish.isNextState = true;
    pass(0.1);
    return level.actionState;
  });
  expect(states).toEqual([55, 65, 70]);
});

it('the camera glides after a node that moves, and looks where it looks', () => {
  const { level } = play();
  const { cameraRoot, mainCameraTranslate } = level.scene;
  const [mainCameraNodeEulerY, mainCameraNodeEulerX, target] = [
    new Object3D(),
    new Object3D(),
    new Object3D(),
  ];
  // `add` returns the node it was called on, so X ends up inside Y, and Y inside
  // `mainCameraTranslate`.
  mainCameraTranslate.add(mainCameraNodeEulerY.add(mainCameraNodeEulerX));
  level.pivots = { cameraRoot, mainCameraTranslate, mainCameraNodeEulerX, mainCameraNodeEulerY };
  const from = placeOf(mainCameraTranslate);
  target.position.set(4, 8, 10);
  // In the order YXZ the turn about Y stays apart from the tilt about X, so each pivot can be
  // compared with one of the two numbers.
  target.rotation.set(0.3, 1, 0, 'YXZ');
  level.owner.add(target);
  level.cameraEnter(target, 20);
  clock.step(10);
  // 10 of 20 have passed, so the camera is halfway. `lerp` changes `from` itself, which no longer
  // holds the start after this.
  expect(placeOf(mainCameraTranslate).distanceTo(from.lerp(target.position, 0.5))).toBeLessThan(0.01);
  // Moved in the middle of the glide: the camera has to arrive at the new place, not at the one
  // from the beginning.
  target.position.x = 6;
  clock.step(10);
  expect(placeOf(mainCameraTranslate).distanceTo(target.position)).toBeLessThan(0.01);
  expect(mainCameraNodeEulerX.rotation.x).toBeCloseTo(0.3);
  expect(mainCameraNodeEulerY.rotation.y).toBeCloseTo(1);
});

it('a thing is led from one place to another', () => {
  const { level } = play();
  const thing = new Object3D();
  level.owner.add(thing);
  level.roleMoveAutoMoveEnter(thing, new Vector3(), new Vector3(0, 0, 8), 4);
  level.roleAutoMoveUpdate(thing);
  expect(thing.position.z).toBe(2);
  // Six updates in all. At 2 for each it would come to 12, so this also shows that the thing stops
  // at its goal of 8.
  for (let frame = 0; frame < 5; frame++) level.roleAutoMoveUpdate(thing);
  expect(thing.position.z).toBe(8);
});

it.each([
  ['smoke', (level: FurtherDirector) => level.addMoveSmokeEffect(new Vector3())],
  ['a grenade', (level: FurtherDirector) => level.addGrenadeEffect(new Vector3())],
  ['the joy of a win', (level: FurtherDirector) => level.finishWinEffect()],
])('%s is seen for a while', async (_, show) => {
  // Relative addresses of files are resolved against this base, so it has to be there before the
  // models load.
  document.head.append(Object.assign(document.createElement('base'), { href: '/games/tank/' }));
  await loader.load([MODELS]);
  const { level } = play();
  Object.assign(level.scene, { models: makePrefab(MODELS) });
  const pivot = node('pivot', [0, 0, 0], node('EffectRoot'));
  level.owner.add(pivot);
  level.pivots = {
    cameraRoot: pivot,
    mainCameraTranslate: pivot,
    mainCameraNodeEulerX: pivot,
    mainCameraNodeEulerY: pivot,
  };
  // Searches the whole tree under the owner, so it doesn't matter which node an effect hangs on.
  const count = () => {
    let clouds = 0;
    level.owner.traverse((part) => {
      clouds += getScripts(part, Particles).length;
    });
    return clouds;
  };
  // Compared with this count rather than with zero, since the level may have clouds of its own.
  const before = count();
  show(level);
  expect(count()).toBeGreaterThan(before);
  // Just longer than the 3000 milliseconds after which a `TimedEffect` goes.
  pass(3.1);
  expect(count()).toBe(before);
});

/*
 * Plays races on a test track, tick by tick, and measures what the camera does: where it stands,
 * which way it looks, how wide it sees and where the player appears in its picture. Engine, track,
 * player and camera are shared by all tests, so each one first starts a race or loads a course,
 * and most let some time pass for the camera to settle before they measure.
 */
import { Vector3 } from 'three';
import { beforeAll, describe, expect, it } from 'vitest';
import { resizeDrawing } from '../../../engine/stage/drawing.ts';
import { stage } from '../../../engine/stage/stage.ts';
import { startEngine } from '../../../engine/stage/start.ts';
import { clock } from '../../../engine/time/Clock.ts';
import { toStagePoint } from '../../../engine/world/view.ts';
import { LevelController } from '../course/LevelController.ts';
import { CLASSIC } from '../race/LevelState.ts';
import { SPEED } from '../runner/speeds.ts';
import { Global } from '../save/Global.ts';
import { FLOOR, finishRace, LENGTH, openTrack, pass, startRace } from '../testing/track.ts';
import { CameraController } from './CameraController.ts';
import '../../../engine/testing/longPlay.ts';

beforeAll(() => openTrack());

/**
 * Asked for anew at each call, because `instance` changes when another controller awakes.
 */
const camera = () => CameraController.instance.owner;

/** Where the middle of the player is seen, as shares of the stage. */
function playerSeen(): { x: number; y: number; behind: boolean } {
  // A little above his feet, so that his body is measured. Shares of the stage keep the limits
  // below free of its size.
  const middle = Global.player.owner.position.clone().add(new Vector3(0, 0.3, 0));
  const { x, y, behind } = toStagePoint(camera(), middle);
  return { x: x / stage.width, y: y / stage.height, behind };
}

describe('the camera', () => {
  it.each([
    ['runs', 0, 0],
    ['jumps', 0.02, 4.5],
    ['is thrown high', 0.06, 9],
  ])('keeps the player in the picture when he %s', (_, boost, jump) => {
    const player = startRace({ z: 2 });
    pass(1.5);
    player.m_speedWAdd = boost;
    // A jump of 0 is the plain run and calls nothing.
    if (jump) player.moves.onJump(2, 0, jump);
    for (let tick = 0; tick < 240; tick++) {
      clock.step();
      const { y, behind } = playerSeen();
      expect(behind).toBe(false);
      expect(y).toBeGreaterThan(0.02);
      expect(y).toBeLessThan(0.78);
    }
  });

  it('keeps him in the picture when he runs from kerb to kerb', () => {
    const player = startRace({ z: 2, x: 1.2 });
    pass(1);
    for (let tick = 0; tick < 240; tick++) {
      const { x } = player.owner.position;
      // Between the kerbs his speed stays as it was, so he crosses the whole way before he turns.
      // The check for tick 0 sets him off if he begins in between.
      if (x > 1.15) player.m_speedAD = -0.035;
      else if (x < -1.15 || tick === 0) player.m_speedAD = 0.035;
      clock.step();
      expect(Math.abs(playerSeen().x - 0.5)).toBeLessThan(0.4);
    }
  });

  it('follows gently: it never jerks, whatever he does', () => {
    const player = startRace({ z: 2 });
    let last = camera().position.clone();
    let lastStep = 0;
    for (let tick = 0; tick < 400; tick++) {
      if (tick === 60) player.m_speedAD = 0.035;
      if (tick === 90) player.m_speedAD = -0.035;
      if (tick === 125) player.m_speedAD = 0;
      if (tick === 120) player.moves.onJump(2, 0.04, 7);
      clock.step();
      const step = camera().position.distanceTo(last);
      // Compares each step with the one before: a fast camera may take long steps, but their
      // length must change little. The first ticks, in which it settles, don't count.
      if (tick > 60) expect(Math.abs(step - lastStep)).toBeLessThan(0.03);
      last = camera().position.clone();
      lastStep = step;
    }
  });

  it.each([90, 144])('goes as far in each picture of a screen of %i Hz', async (rate) => {
    await startEngine({ width: 750, height: 1334 });
    resizeDrawing(0.02);
    const pictures: number[] = [];
    // Element 14 is the z of the drawn place. It is read at each picture, as a screen of 90 or 144
    // Hz draws more often than the game ticks.
    clock.onDraw(() => pictures.push(camera().matrixWorld.elements[14]));
    startRace({ z: 2 });
    pass(2);
    for (let frame = 0; frame < rate * 2; frame++) clock.advance(1000 / rate);
    // The last second only. Its first entry has none before it and gives 0, which `slice(1)` drops
    // below.
    const steps = pictures.slice(-rate).map((z, at, all) => z - (all[at - 1] ?? z));
    // `SPEED.forward` is the way of one tick, at 60 a second: a picture at 90 Hz covers two thirds
    // of it.
    const usual = (SPEED.forward * 60) / rate;
    for (const step of steps.slice(1)) expect(Math.abs(step / usual - 1)).toBeLessThan(0.1);
  });

  it('opens wide at a boost, and closes again while he is still as fast', () => {
    const player = startRace({ z: 2 });
    pass(2);
    const { fov } = camera();
    // A rise of 0.011 is worth 0.011 * 750 = 8.25 degrees of surge, under the limit of 13. That
    // fades within the two seconds; the smaller part that depends on the boost itself remains,
    // hence the two checks.
    player.speedWAdd(0.011);
    pass(0.25);
    const widest = camera().fov;
    pass(2);
    expect(widest).toBeGreaterThan(camera().fov + 2);
    expect(camera().fov).toBeGreaterThan(fov + 1);
  });

  it('shows the next course as wide as ever, however fast he came in', () => {
    const player = startRace({ z: LENGTH * 3 - 3 });
    pass(0.5);
    player.speedWAdd(0.03);
    finishRace();
    LevelController.instance.newloadLevel(0, CLASSIC);
    clock.step();
    const { fov } = camera();
    pass(0.5);
    // A precision of 0 allows less than half a degree. A surge left from the last course would
    // still be fading and change the width by more.
    expect(camera().fov).toBeCloseTo(fov, 0);
  });

  it('stays over the floor when he falls into the sea', () => {
    startRace({ z: 10 });
    pass(1);
    // Beside the course, where there is only sea under him.
    Global.player.owner.position.x = 5;
    for (let tick = 0; tick < 150; tick++) {
      clock.step();
      expect(camera().position.y).toBeGreaterThan(FLOOR + 0.6);
    }
  });

  it('has him in the picture again soon after the sea has put him back', () => {
    const { owner } = startRace({ z: 10 });
    pass(1);
    owner.position.x = 5;
    // Three waits: until he is at floor height, until he has sunk below it, and until he is back
    // above it. Only then does the quarter of a second for the camera begin.
    while (owner.position.y < FLOOR) clock.step();
    while (owner.position.y >= FLOOR) clock.step();
    while (owner.position.y < FLOOR) clock.step();
    pass(0.25);
    const { y, behind } = playerSeen();
    expect(behind).toBe(false);
    expect(y).toBeLessThan(1);
  });

  it('looks into the faces before a start and at the finish, and along the course in the race', () => {
    // 1 looks along the course, -1 back into the faces. A gaze almost straight across rounds to 0
    // and fits neither.
    const towards = () => Math.sign(Math.round(camera().getWorldDirection(new Vector3()).z * 10));
    LevelController.instance.newloadLevel(0, CLASSIC);
    // The swing to the faces hasn't turned the camera round yet after half a second; three seconds
    // later it has.
    pass(0.5);
    expect(towards()).toBe(1);
    pass(3);
    expect(towards()).toBe(-1);
    startRace({ z: LENGTH * 3 - 4 });
    pass(1.2);
    expect(towards()).toBe(1);
    finishRace();
    expect(towards()).toBe(-1);
    expect(playerSeen().y).toBeLessThan(0.75);
  });
});

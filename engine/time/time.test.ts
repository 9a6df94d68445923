/*
 * Drives the clock, timers and tweens by hand and checks them after a known number of ticks or
 * milliseconds, so no test waits for real time. The ten-second game hangs timers and tweens on a
 * clock of its own, as the engine does with the shared ones. Each test builds fresh instances
 * except the one about pausing, which moves the shared clock and must let go of its pause again.
 */
import { describe, expect, it, vi } from 'vitest';
import { Clock, clock, TICK } from './Clock.ts';
import { Timers } from './Timers.ts';
import { Tweens } from './Tweens.ts';

describe('the clock', () => {
  /** Ten seconds of a small game on a screen that shows a frame every `each` ms, give or take. */
  function play(each: number, jitter = 0): string[] {
    const own = new Clock();
    const timers = new Timers();
    const tweens = new Tweens();
    const diary: string[] = [];
    const ball = { x: 0, height: 0, speed: 0 };
    own.every('timers', (delta) => timers.advance(delta));
    own.every('tweens', (delta) => tweens.advance(delta));
    own.every('scripts', () => {
      ball.speed -= 0.01;
      ball.height += ball.speed;
      if (ball.height <= 0) Object.assign(ball, { height: 0, speed: 0.3 });
    });
    const note = (what: string) =>
      diary.push(`${own.frame} ${what} ${ball.x.toFixed(6)} ${ball.height.toFixed(6)}`);
    timers.loop(250, ball, () => note('loop'));
    timers.once(3000, ball, () => tweens.to(ball, { x: 100 }, 1234, { done: () => note('there') }));
    for (let frame = 0; own.frame < 600; frame++) {
      own.advance(each + (frame % 2 === 0 ? jitter : -jitter));
    }
    // A frame that catches up can run past tick 600, which would add lines that other rates don't
    // have.
    return diary.filter((line) => Number(line.split(' ')[0]) <= 600);
  }

  it('plays the same ten seconds on slow, usual and fast screens', () => {
    const usual = play(1000 / 60);
    // The loop of 250 ms is due every 15 ticks and writes 40 lines; only the end of the tween
    // brings the 41st.
    expect(usual.length).toBeGreaterThan(40);
    expect(play(1000 / 120)).toEqual(usual);
    expect(play(1000 / 20)).toEqual(usual);
    expect(play(1000 / 90, 3)).toEqual(usual);
  });

  it('gives one tick to each frame that comes a little early or late', () => {
    const own = new Clock();
    const ticks: number[] = [];
    // The second frame brings the sum to 16.633 ms, just under a tick of 16.667. `EARLY` grants
    // the tick all the same and -0.033 ms is carried over; otherwise this frame would get none and
    // the next one two.
    for (const elapsed of [16.7, 16.6, 17.9, 15.4, 16.7, 18.1, 15.2]) {
      const before = own.frame;
      own.advance(elapsed);
      ticks.push(own.frame - before);
    }
    expect(ticks).toEqual([1, 1, 1, 1, 1, 1, 1]);
  });

  it('draws only when something may have moved', () => {
    const own = new Clock();
    let drawn = 0;
    own.onDraw(() => drawn++);
    for (let frame = 0; frame < 120; frame++) own.advance(1000 / 120);
    // At 120 Hz every second frame completes a tick, and the 60 frames without one have nothing
    // new to show.
    expect(drawn).toBe(60);
  });

  it('slows down instead of jumping when the screen hangs', () => {
    const own = new Clock();
    own.advance(5000);
    // Of the 5000 ms only 100 are kept, which makes 6 ticks.
    expect(own.frame).toBe(6);
  });

  it('holds the game in a pause, but not touches and screens, and slows game time alone', () => {
    const own = new Clock();
    const passed = { touch: 0, screen: 0, timers: 0, physics: 0 };
    for (const phase of Object.keys(passed) as (keyof typeof passed)[]) {
      own.every(phase, (delta) => {
        passed[phase] += delta / TICK;
      });
    }
    own.pause();
    own.step(10);
    own.resume();
    own.scale = 0.5;
    own.step(10);
    // Touch and screen get the full tick 20 times; the others get nothing in the 10 paused ticks,
    // then 10 times 0.5.
    expect(passed).toEqual({ touch: 20, screen: 20, timers: 5, physics: 5 });
  });
});

describe('timers', () => {
  const step = (timers: Timers, ticks: number) => {
    // Tick by tick, because one large `advance` is a single pass, and what is armed in a pass
    // can't fire in it.
    for (let left = ticks; left > 0; left--) timers.advance(TICK);
  };

  it('keep the rate of loops that are shorter than a frame', () => {
    const timers = new Timers();
    let steps = 0;
    timers.loop(10, {}, () => {
      steps++;
    });
    step(timers, 90);
    // 90 ticks are 1500 ms, so some ticks call the loop twice.
    expect(steps).toBe(150);
  });

  it('replace the pending one of the same owner and callback, and end with one call', () => {
    const timers = new Timers();
    const [player, other] = [{}, {}];
    const heard: string[] = [];
    const tell = (what: string) => heard.push(what);
    timers.once(100, player, tell, 'early');
    timers.once(300, player, tell, 'late');
    timers.once(100, other, tell, 'other');
    // 12 ticks are 200 ms, so `early` would have been heard had `late` not replaced it. `other`
    // shares the callback but not the owner, and stays.
    step(timers, 12);
    expect(heard).toEqual(['other']);
    timers.clearAll(player);
    step(timers, 60);
    expect(heard).toEqual(['other']);
  });

  it('fire in the order of their times, and of their arming when those are equal', () => {
    const timers = new Timers();
    const heard: string[] = [];
    const arm = (ms: number, name: string) => timers.once(ms, {}, () => heard.push(name));
    step(timers, 3);
    arm(500, 'a');
    arm(400, 'b');
    step(timers, 6);
    // Due at the same time as `a` and `b`, if sums of thirds were exact.
    arm(400, 'c');
    arm(300, 'd');
    timers.frameOnce(24, {}, () => heard.push('e'));
    step(timers, 60);
    // Armed at tick 3, `a` is due at 33 and `b` at 27; armed at tick 9, `c` and `e` are due at 33
    // and `d` at 27.
    expect(heard).toEqual(['b', 'd', 'a', 'c', 'e']);
  });

  it('let what a timer arms wait for the next frame', () => {
    const timers = new Timers();
    const owner = {};
    let calls = 0;
    const again = () => {
      calls++;
      // Due at once, but armed in the running pass, so `takeDue` leaves it for the next one.
      timers.once(0, owner, again);
    };
    timers.once(0, owner, again);
    step(timers, 5);
    expect(calls).toBe(5);
  });
});

describe('tweens', () => {
  it('begin a delayed movement where the target is by then', () => {
    const tweens = new Tweens();
    const door = { x: 0 };
    const way: number[] = [];
    tweens.to(door, { x: 10 }, 100);
    tweens.to(door, { x: 0 }, 100, { delay: 100, ease: 'linear' });
    for (let part = 0; part < 4; part++) {
      tweens.advance(50);
      way.push(Math.round(door.x));
    }
    // The second movement reads its start at 100 ms, when the door is at 10. Had it read 0 when it
    // was asked for, the door would not come back gradually.
    expect(way).toEqual([5, 10, 5, 0]);
    expect(tweens.isMoving(door)).toBe(false);
  });

  it('tell their steps the eased way, and stop without a last word', () => {
    const tweens = new Tweens();
    const target = { x: 0 };
    const steps: number[] = [];
    let done = 0;
    tweens.to(target, { x: 1 }, 100, { ease: 'quadIn', step: (way) => steps.push(way), done: () => done++ });
    tweens.advance(50);
    expect(steps).toEqual([expect.closeTo(0.25)]);
    tweens.stop(target);
    tweens.advance(100);
    expect([target.x, done]).toEqual([expect.closeTo(0.25), 0]);
    // The last step stops the movement itself, so `forget` no longer finds it and `done` stays
    // uncalled.
    tweens.to(target, { x: 1 }, 100, { step: (way) => way === 1 && tweens.stop(target), done: () => done++ });
    tweens.advance(100);
    expect(done).toBe(0);
  });

  it('go on from their start again, as often as asked or for ever', () => {
    const tweens = new Tweens();
    const [lamp, bell] = [{ glow: 2 }, { angle: 0 }];
    let rung = 0;
    tweens.to(lamp, { glow: 4 }, 200, { times: 0 });
    tweens.to(bell, { angle: 1 }, 200, { times: 3, done: () => rung++ });
    const glow: number[] = [];
    for (let part = 0; part < 8; part++) {
      tweens.advance(150);
      glow.push(Math.round(lamp.glow * 10) / 10);
    }
    // A round takes 200 ms: at 150 the lamp is three quarters of the way from 2 to 4, at 300
    // halfway through its second round, and at 600 back at its start. The bell's three rounds end
    // there too.
    expect(glow).toEqual([3.5, 3, 2.5, 2, 3.5, 3, 2.5, 2]);
    expect([rung, tweens.isMoving(bell), tweens.isMoving(lamp)]).toEqual([1, false, true]);
  });

  it('stand still while the game is paused', async () => {
    const { screenTweens, tweens } = await import('./Tweens.ts');
    const [runner, cover] = [{ x: 0 }, { x: 0 }];
    tweens.to(runner, { x: 60 }, 1000);
    screenTweens.to(cover, { x: 60 }, 1000);
    clock.pause();
    // 30 ticks are 500 ms, half of each movement, but only the `screen` phase runs in the pause.
    clock.step(30);
    clock.resume();
    expect([runner.x, Math.round(cover.x)]).toEqual([0, 30]);
    clock.step(30);
    expect([Math.round(runner.x), Math.round(cover.x)]).toEqual([30, 60]);
  });
});

it('goes on with the tick when one of its systems fails', () => {
  const own = new Clock();
  const after = vi.fn();
  const reported = vi.spyOn(window, 'reportError').mockImplementation(() => {});
  own.every('screen', () => {
    throw new Error('broken');
  });
  own.every('scripts', after);
  own.step();
  expect(after).toHaveBeenCalledOnce();
  expect(reported).toHaveBeenCalledOnce();
  reported.mockRestore();
});

it('moves the others on when one target refuses to be moved', () => {
  const own = new Tweens();
  const reported = vi.spyOn(window, 'reportError').mockImplementation(() => {});
  // It comes first and fails in its setter. The single report shows that it was dropped after the
  // first `advance` and not tried again.
  const stubborn = {
    get x() {
      return 0;
    },
    set x(_: number) {
      throw new Error('never');
    },
  };
  const ball = { x: 0 };
  own.to(stubborn, { x: 1 }, 100);
  own.to(ball, { x: 1 }, 100);
  own.advance(50);
  own.advance(50);
  expect(ball.x).toBe(1);
  expect(own.isMoving(stubborn)).toBe(false);
  expect(reported).toHaveBeenCalledOnce();
  reported.mockRestore();
});

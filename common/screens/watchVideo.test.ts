import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { Node2D } from '../../engine/flat/Node2D.ts';
import { Panel } from '../../engine/flat/Panel.ts';
import { addScript } from '../../engine/script/life.ts';
import { stage } from '../../engine/stage/stage.ts';
import type { TavoSdk } from '../../sdk/index.ts';
import type { VideoOptions } from './answers.ts';
import { MomentaryOffer } from './MomentaryOffer.ts';
import { Screen } from './Screen.ts';
import { ScreenScript } from './ScreenScript.ts';

class Kept extends Screen {
  protected readonly view = new Panel();
  protected click(): void {}
  ask(reward: () => unknown, options: VideoOptions): void {
    this.watchVideo(reward, options);
  }
  close(): void {
    this.beginAnew();
  }
}

class Made extends ScreenScript {
  ask(reward: () => unknown, options: VideoOptions): void {
    this.watchVideo(reward, options);
  }
  close(): void {
    this.isClosing = true;
  }
}

/** What videos call at their ends. */
let ends: (() => unknown)[] = [];

beforeEach(() => {
  ends = [];
  const showVideoAd = (end: () => unknown) => ends.push(end);
  vi.stubGlobal('tavoSdk', { showVideoAd } as unknown as TavoSdk);
});
afterEach(() => {
  vi.unstubAllGlobals();
  stage.removeChildren();
});

describe.each([
  ['a screen that stays for the whole visit', () => new Kept()],
  ['a screen that is made anew each time', () => addScript(stage.addChild(new Node2D()), Made)],
])('a video that %s asks for', (_, open) => {
  it('pays once, and can be asked for again', () => {
    const [screen, reward, late] = [open(), vi.fn(), vi.fn()];
    for (let time = 0; time < 2; time++) screen.ask(reward, { late });
    expect([ends[0]!(), ends[0]!(), ends[1]!()]).toEqual([true, false, true]);
    expect([reward.mock.calls.length, late.mock.calls.length]).toEqual([2, 0]);
  });

  it('pays once what the player keeps when the screen has gone', () => {
    const [screen, reward, late] = [open(), vi.fn(), vi.fn()];
    screen.ask(reward, { late });
    screen.close();
    expect([ends[0]!(), ends[0]!()]).toEqual([true, false]);
    expect([reward.mock.calls.length, late.mock.calls.length]).toEqual([0, 1]);
  });

  it('pays for the next time when it ends too late for what counts only now', () => {
    const [screen, reward, ride] = [open(), vi.fn(), new MomentaryOffer('test.ride')];
    screen.ask(reward, { next: ride });
    screen.close();
    expect([ends[0]!(), reward.mock.calls.length]).toEqual([true, 0]);
    // It stays paid for as long as there is nothing to get.
    open().ask(() => false, { next: ride });
    // On a later visit, too.
    for (let time = 0; time < 2; time++) open().ask(reward, { next: new MomentaryOffer('test.ride') });
    // The first is paid already, the second asks for a video.
    expect([ends.length, reward.mock.calls.length]).toEqual([2, 1]);
  });

  it('pays the same when the screen finds nothing to pay any more', () => {
    const [screen, late] = [open(), vi.fn(() => false)];
    screen.ask(() => false, { late });
    expect([ends[0]!(), late.mock.calls.length]).toEqual([false, 1]);
  });
});

import { vi } from 'vitest';
import { Finger } from '../../../engine/testing/Finger.ts';
import { seen } from '../../../engine/testing/seen.ts';
import { clock } from '../../../engine/time/Clock.ts';
import { VideoAdState } from '../../../sdk/index.ts';
import { GameController } from '../race/GameController.ts';
import { LevelState } from '../race/LevelState.ts';
import { Main } from '../start/Main.ts';

// The whole game as a player has it, with videos that end when a test says so.

const finger = new Finger();

/** Ends the videos that were asked for and are still running. */
let running: ((state: VideoAdState) => void)[] = [];

export async function openGame(): Promise<void> {
  document.head.append(Object.assign(document.createElement('base'), { href: '/games/runner/' }));
  await new Main().start();
  await vi.waitUntil(() => globalThis.tavoSdk && GameController.levelState !== LevelState.Initing);
  const sdk = globalThis.tavoSdk!;
  vi.spyOn(sdk, 'showVideo').mockImplementation((answer) => void running.push(answer!));
  vi.spyOn(sdk, 'showVideoAd').mockImplementation((complete) => {
    running.push((state) => state === VideoAdState.complete && complete?.());
  });
  pass(3);
}

/** Lets that much time pass, in the race and on the screens. */
export const pass = (seconds: number) => clock.step(Math.round(seconds * 60));

/** Ends the running videos; answers how many there were. */
export function endVideos(state = VideoAdState.complete): number {
  const ended = running;
  running = [];
  for (const answer of ended) answer(state);
  return ended.length;
}

/** Taps what a player sees under that name, as often as a hurried player does. */
export function tap(name: string, times = 1): void {
  const node = seen(name);
  if (!node) throw new Error(`Nobody sees "${name}"`);
  for (let time = 0; time < times; time++) finger.tap(node);
}

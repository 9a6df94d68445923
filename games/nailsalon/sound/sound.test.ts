/*
 * Checks `AudioManager` against a mocked engine: `heard` gathers in one list, in order, the files
 * that would play and each stop of the music as "silence".
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { sound } from '../../../engine/sound/sound.ts';
import { storage } from '../../../engine/storage.ts';
import type { TavoSdk } from '../../../sdk/index.ts';
import { AudioManager, AudioSetting } from './AudioManager.ts';

const trembles = vi.fn();
const heard: string[] = [];
let audio: AudioManager;

beforeEach(() => {
  // Has to come before the manager is made, as its record reads the storage at once.
  storage.remove('game-audio');
  // Only the date is faked, which is what the pause between tools is measured by. It starts far
  // above 0, so the first tool isn't held back.
  vi.useFakeTimers({ toFake: ['Date'], now: 1_000_000 });
  heard.length = 0;
  trembles.mockClear();
  vi.spyOn(console, 'log').mockImplementation(() => {});
  vi.spyOn(sound, 'play').mockImplementation((file) => void heard.push(file));
  vi.spyOn(sound, 'playMusic').mockImplementation((file) => void heard.push(file));
  vi.spyOn(sound, 'stopMusic').mockImplementation(() => void heard.push('silence'));
  globalThis.tavoSdk = { vibrateShort: trembles, vibrateLong: trembles } as unknown as TavoSdk;
  audio = new AudioManager();
});
afterEach(() => {
  globalThis.tavoSdk = undefined;
  vi.useRealTimers();
  vi.restoreAllMocks();
});

it('lets the phone tremble with every move of a tool, and the tool be heard once in a second', () => {
  // The first number is the wait before each move, so they fall at 0, 500, 1000, 1500 and 2000 ms.
  // The file sounds at 0, kind 6 takes the turn at 1000 in silence, and the pen sounds at 2000.
  for (const [ms, kind] of [
    [0, 1],
    [500, 2],
    [500, 6],
    [500, 3],
    [500, 4],
  ] as const) {
    vi.advanceTimersByTime(ms);
    audio.playVibrator(kind);
  }
  expect(trembles).toHaveBeenCalledTimes(5);
  // What is only felt takes its turn all the same.
  expect(heard).toEqual(['res/sound/prop3.ogg', 'res/sound/prop4.ogg']);
  audio.update(AudioSetting.Vibrator);
  vi.advanceTimersByTime(1000);
  audio.playVibrator(3);
  expect([trembles.mock.calls.length, heard.at(-1)]).toEqual([5, 'res/sound/prop1.ogg']);
});

it('begins the last music anew when it is switched on again, and keeps what was switched', () => {
  audio.update(AudioSetting.Music_Mute);
  audio.update(AudioSetting.Music_Mute);
  // No music was asked for yet, so switching back on plays nothing.
  expect(heard).toEqual(['silence']);
  audio.playMusic('bgm');
  audio.update(AudioSetting.Mute);
  audio.update(AudioSetting.Mute);
  expect(heard).toEqual(['silence', 'res/sound/bgm.ogg', 'silence', 'res/sound/bgm.ogg']);
  audio.update(AudioSetting.Sound_Mute);
  audio.update(AudioSetting.Sound_Volume, 0.5);
  const over = vi.fn();
  // A second manager reads the stored mute: it plays nothing, yet calls `over`.
  new AudioManager().playSound('win', 1, over);
  expect([over.mock.calls.length, heard.length]).toEqual([1, 4]);
  expect(JSON.parse(storage.get('game-audio')!)).toEqual({
    soundVolume: 0.5,
    musicVolume: 1,
    musicMute: 0,
    soundMute: 1,
    mute: 0,
    vibrator: 1,
  });
});

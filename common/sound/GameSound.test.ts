import { beforeEach, expect, it, vi } from 'vitest';
import { sound } from '../../engine/sound/sound.ts';
import { PlatformT } from '../../sdk/index.ts';
import { GameSound } from './GameSound.ts';
import { followHall, type Switches } from './hallSwitches.ts';

/** What the loudspeaker was asked for. */
let heard: string[];
let switches: Switches;
let game: GameSound;

beforeEach(() => {
  heard = [];
  switches = { music: false, sound: false, vibrate: false };
  game = new GameSound(switches);
  vi.spyOn(sound, 'playMusic').mockImplementation((file) => void heard.push(file));
  vi.spyOn(sound, 'stopMusic').mockImplementation(() => void heard.push('no music'));
  vi.spyOn(sound, 'play').mockImplementation((file) => void heard.push(file));
  vi.spyOn(sound, 'stop').mockImplementation((file) => void heard.push(`no ${file}`));
});

it('plays the piece of the hour as soon as music is switched on, and lets it end with its switch', () => {
  game.playMusic('morning');
  game.playMusic('evening');
  game.turn('music');
  game.turn('sound');
  game.turn('music');
  game.stopMusic();
  game.turn('music');
  expect(heard).toEqual(['evening', 'no music', 'no music']);
});

it('heeds what the hall says late, unless the player has used a switch meanwhile', () => {
  const tell: ((said?: Switches) => void)[] = [];
  vi.spyOn(PlatformT, 'geth5Data').mockImplementation(async (told) => void tell.push(told as never));
  game.playMusic('evening');
  game.follow();
  game.follow();
  for (const answer of tell.splice(0)) answer({ music: true, sound: true, vibrate: true });
  expect([heard, switches.sound, sound.soundMuted]).toEqual([['evening'], true, false]);
  game.follow();
  game.turn('music');
  tell.pop()!({ music: true, sound: true, vibrate: true });
  expect(switches.music).toBe(false);
  // The first answer that says something may be that to a settings box.
  followHall(game.switches);
  tell.pop()!({ music: true, sound: true, vibrate: true });
  expect(heard).toEqual(['evening', 'no music', 'evening']);
});

it('hears no single sound while they are off, and an engine once, until the last of its tanks stops', () => {
  game.play('shot');
  const [one, other] = [game.hold('engine'), game.hold('engine')];
  one.stop();
  one.stop();
  expect(heard).toEqual(['engine']);
  other.stop();
  game.turn('sound');
  game.play('shot');
  expect(heard).toEqual(['engine', 'no engine', 'shot']);
});

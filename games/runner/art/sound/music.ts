import { music as piece } from '../../../../tools/art/tone/effect.ts';
import type { Song } from '../../../../tools/art/tone/song.ts';
import { carnival } from './carnival.ts';
import { seaside } from './seaside.ts';

const HOW = { loudness: -22, quality: -1 };

export const MUSIC = {
  // Of the classic race, and of the daily challenge.
  ordinary_bgm: seaside,
  dailyrace_bgm: carnival,
} satisfies Record<string, Song>;

export const music = Object.entries(MUSIC).map(([name, song]) => piece(name, song, HOW));

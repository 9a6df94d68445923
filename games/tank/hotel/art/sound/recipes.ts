import { effect, music, type Source } from '../../../../../tools/art/tone/effect.ts';
import { bandpass, highpass, lowpass } from '../../../../../tools/art/tone/filter.ts';
import { after, air, slide } from '../../../../../tools/art/tone/gestures.ts';
import * as band from '../../../../../tools/art/tone/instruments.ts';
import { tune } from '../../../../../tools/art/tone/score.ts';
import type { Song } from '../../../../../tools/art/tone/song.ts';
import { mix, noise, scale } from '../../../../../tools/art/tone/wave.ts';
import { lobby } from './lobby.ts';

/** A few tones, one after the other. */
const call = (tempo: number, tones: string, plays: band.Instrument = band.marimba): Source => ({
  tempo,
  bars: 2,
  parts: [{ plays, notes: tune(`${tones} | .`), level: 0, room: 0.2 }],
});

/** What is heard in the hotel, and how loud it is (LUFS). The names are pinyin. */
export const EFFECTS = {
  // A room slides out of the floor, and stands.
  FangJianChuXian: [
    () =>
      mix(
        scale(air(0.4, 300, 1700, 0.8, 5), 1.2),
        scale(slide(0.34, 150, 520, 5), 0.5),
        after(0.34, mix(scale(slide(0.16, 210, 90, 30), 1.2), scale(lowpass(noise(0.05, 8), 1800), 0.7))),
      ),
    -14,
  ],
  // Somebody new reports for work.
  ShengJiGongRen: [call(260, 'C5 . E5 G5 . C6! . .'), -15],
  // The bell on the desk.
  JieDaiLing: [call(300, 'A6! . . . . . . .', band.bells), -19],
  // The last speck is gone.
  WanChengQingJie: [
    () =>
      mix(
        scale(highpass(air(0.16, 1800, 3600, 0.4, 11), 1200), 0.7),
        after(0.13, scale(bandpass(air(0.2, 2200, 4800, 0.3, 12), 3000, 1), 0.9)),
        after(0.28, scale(slide(0.3, 1980, 2640, 14), 0.35)),
      ),
    -20,
  ],
  level_up: [call(220, 'C5 E5 G5 C6! . G5 C6! -', band.brass), -12],
  // A star.
  HuoQuXingXing: [call(420, 'E6 . B6! . . . . .', band.bells), -18],
} satisfies Record<string, [Source, number]>;

export const MUSIC = { lobby } satisfies Record<string, Song>;

const folder = 'Sound/hotel';

export const sound = [
  ...Object.entries(EFFECTS).map(([name, [source, loudness]]) => effect(name, source, loudness, folder)),
  ...Object.entries(MUSIC).map(([name, song]) => music(name, song, { loudness: -25, quality: 0, folder })),
];

import { bandpass, highpass, lowpass } from '../../../../tools/art/tone/filter.ts';
import { after } from '../../../../tools/art/tone/gestures.ts';
import {
  breath,
  dice,
  mix,
  noise,
  RATE,
  scale,
  strike,
  type Wave,
  wave,
} from '../../../../tools/art/tone/wave.ts';

// Tools at work. They are heard again and again, so they stay small, soft and short.

const TURN = 2 * Math.PI;

/** The drill purrs, and old polish crackles under it. */
export function drill(): Wave {
  const seconds = 0.75;
  const motor = wave(seconds, (time) => {
    const pitch = 236 + 16 * Math.sin(TURN * 2.6 * time) + 60 * Math.min(time / 0.08, 1);
    const phase = TURN * pitch * time;
    return (
      (Math.sin(phase) +
        0.45 * Math.sin(2 * phase) +
        0.25 * Math.sin(3 * phase) +
        0.1 * Math.sin(6 * phase)) *
      breath(time, 0.05, 0.45, 0.28)
    );
  });
  return mix(scale(lowpass(motor, 1600), 0.5), scale(crackle(seconds, 26, 11), 0.8));
}

/** Crumbs that break off, so many in all. */
function crackle(seconds: number, crumbs: number, seed: number): Wave {
  const random = dice(seed);
  const grit = highpass(noise(0.02, seed), 2400);
  const crumb = grit.map((value, at) => value * strike(at / RATE, 0.0004, 0.012));
  const falls = Array.from({ length: crumbs }, () =>
    after(random() ** 1.4 * (seconds - 0.05), scale(crumb, 0.2 + 0.8 * random())),
  );
  return mix(...falls);
}

/** One stroke over a surface: how long, around which pitch (Hz), and how rough. */
function stroke(seconds: number, pitch: number, rough: number, seed: number): Wave {
  const grain = bandpass(noise(seconds, seed), pitch, 1.1);
  return grain.map((value, at) => {
    const time = at / RATE;
    const teeth = 1 - rough * (0.5 + 0.5 * Math.sin(TURN * 74 * time));
    return value * teeth * Math.sin((Math.PI * time) / seconds) ** 1.3;
  });
}

/** The brush lays wet polish down. */
export const brush = (): Wave =>
  mix(stroke(0.5, 950, 0, 21), scale(stroke(0.5, 420, 0.2, 22), 0.7), after(0.04, scale(drop(720), 0.16)));

/** A drop that closes over itself. */
const drop = (pitch: number): Wave =>
  wave(0.09, (time) => Math.sin(TURN * (pitch * time + 2600 * time * time)) * strike(time, 0.006, 0.09));

/** The file goes there and back. */
export const file = (): Wave =>
  mix(
    stroke(0.26, 2500, 0.75, 31),
    scale(stroke(0.26, 1500, 0.6, 32), 0.5),
    after(0.27, scale(stroke(0.3, 2050, 0.75, 33), 0.85)),
  );

/** The pen draws on a smooth nail. */
export const pen = (): Wave =>
  mix(
    stroke(0.18, 2100, 0.3, 41),
    after(0.15, scale(stroke(0.24, 1750, 0.3, 42), 0.8)),
    after(0.1, scale(drop(1300), 0.08)),
  );

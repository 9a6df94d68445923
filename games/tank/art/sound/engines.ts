/*
 * Computes five running sounds, sample by sample, from sums of sines and filtered noise. Where a
 * sound beats, the fraction of time times a rate starts again from 0 at each stroke and drives a
 * falling exponential. Each rate times the length in seconds is a whole number, and a change to
 * either has to keep it so.
 */
import { bandpass, lowpass } from '../../../../tools/art/tone/filter.ts';
import { mix, noise, RATE, scale, type Wave, wave } from '../../../../tools/art/tone/wave.ts';

// Engines that run without end. Each lasts a whole number of its own turns, so that no seam is heard.

const TURN = 2 * Math.PI;

/** Noise whose end leads into its beginning. */
function steady(seconds: number, seed: number, low: number, sharp: number): Wave {
  const raw = noise(seconds, seed);
  // The filter carries a memory of what went before. The first copy brings it to the state it has
  // at the end of the noise, and only the second copy is kept, so its start follows on from its
  // end. One copy alone would start from rest and leave a seam.
  const twice = new Float32Array(raw.length * 2);
  twice.set(raw);
  twice.set(raw, raw.length);
  return bandpass(twice, low, sharp).slice(raw.length);
}

/** A wind-up tank: its motor putters, its tracks clack. */
export function tracks(): Wave {
  const seconds = 2;
  const putter = wave(seconds, (time) => {
    // Eleven strokes a second make 22 in the loop. 66 is six times 11, so each stroke begins where
    // all the sines cross zero, and the jump in loudness makes no click.
    const stroke = (time * 11) % 1;
    const tone = (part: number) => Math.sin(TURN * 66 * part * time);
    const low = 0.5 * tone(1) + 0.6 * tone(2) + 0.7 * tone(4);
    return (low + 0.8 * tone(7) + 0.6 * tone(10) + 0.3 * tone(15)) * Math.exp(-stroke * 4);
  });
  const links = steady(seconds, 3, 1300, 1.5).map((value, at) => {
    const link = ((at / RATE) * 8) % 1;
    return value * Math.exp(-link * 16);
  });
  return mix(
    putter.map((value) => Math.tanh(value * 1.5)),
    scale(links, 3),
  );
}

/** Four small propellers. */
export function buzz(): Wave {
  const seconds = 2;
  const rotor = (tone: number, wobble: number) =>
    wave(seconds, (time) => {
      // The inner sine sways the pitch: with a wobble of 1.5, the tone of 186 moves by 0.9 * 1.5 =
      // 1.35 either way.
      const phase = TURN * tone * time + 0.9 * Math.sin(TURN * wobble * time);
      return [0.6, 0.8, 0.7, 0.45, 0.25].reduce(
        (sum, part, at) => sum + part * Math.sin((at + 1) * phase),
        0,
      );
    });
  return lowpass(mix(rotor(186, 1.5), scale(rotor(193, 2), 0.8), scale(rotor(248, 2.5), 0.4)), 1900);
}

/** Large blades cut the air. */
export function blades(): Wave {
  const seconds = 2;
  // Wind and body share this envelope, so they beat together.
  const chop = (time: number) => Math.exp(-((time * 9) % 1) * 4.2);
  const wind = steady(seconds, 7, 650, 0.6).map((value, at) => value * chop(at / RATE));
  const body = wave(seconds, (time) => Math.sin(TURN * 72 * time) * chop(time));
  return mix(scale(wind, 3), scale(body, 0.45));
}

/** A motor without tracks. */
export const motor = (): Wave =>
  wave(2, (time) => {
    const tone = (part: number) => Math.sin(TURN * 48 * part * time + part);
    const low = 0.5 * tone(1) + 0.6 * tone(2) + 0.5 * tone(3);
    return (
      (low + 0.5 * tone(8) + 0.4 * tone(11) + 0.25 * tone(16)) * (0.8 + 0.2 * Math.sin(TURN * 12 * time))
    );
  });

/** In with a rattle, out with a sigh. */
export function snore(): Wave {
  const seconds = 4;
  // The second factor keeps later humps of the sine out: without it the rattle, from 0.2 for 1.3
  // seconds, would return at 2.8, in the middle of the sigh.
  const breath = (time: number, from: number, long: number) =>
    Math.max(0, Math.sin((Math.PI * (time - from)) / long)) * (time >= from && time < from + long ? 1 : 0);
  const air = (low: number, seed: number) => steady(seconds, seed, low, 0.9);
  const rattle = air(240, 11).map((value, at) => {
    const time = at / RATE;
    return value * breath(time, 0.2, 1.3) * (0.35 + 0.65 * Math.exp(-((time * 27) % 1) * 4));
  });
  const sigh = air(900, 12).map((value, at) => value * breath(at / RATE, 2, 1.5));
  return mix(scale(rattle, 3), scale(sigh, 0.6));
}

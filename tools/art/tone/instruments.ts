import { bandpass, highpass, lift, lowpass } from './filter.ts';
import { hertz, type Key } from './pitch.ts';
import { breath, dice, mix, noise, RATE, scale, silence, strike, type Wave, wave } from './wave.ts';

/** Plays one tone of so many seconds. Its end may ring on. */
export type Instrument = (tone: Key, seconds: number) => Wave;

const TURN = 2 * Math.PI;

/** Wooden bars over tubes: warm, short, clear. */
export const marimba: Instrument = (tone) => {
  const pitch = hertz(tone);
  const ring = 1.5 * (262 / pitch) ** 0.5;
  const bar = wave(ring, (time) => {
    const body = Math.sin(TURN * pitch * time) * strike(time, 0.002, ring);
    const knock = Math.sin(TURN * pitch * 3.93 * time) * strike(time, 0.001, ring * 0.28) * 0.28;
    return body + knock + Math.sin(TURN * pitch * 9.2 * time) * strike(time, 0.001, 0.06) * 0.08;
  });
  return mix(bar, scale(lowpass(mallet, 2500), 0.35));
};
const mallet = wave(0.02, (time) => strike(time, 0.0005, 0.012)).map(
  (value, at) => value * noise(0.02, 7)[at]!,
);

/** A tuned oil drum of the islands: bright, with an octave that blooms after the stroke. */
export const steelPan: Instrument = (tone, seconds) => {
  const pitch = hertz(tone);
  const ring = Math.min(1.3 * (523 / pitch) ** 0.35, seconds + 0.5);
  return wave(ring, (time) => {
    // The skin is tight at the stroke and relaxes.
    const phase = TURN * pitch * (time + 0.00012 * (1 - Math.exp(-time * 60)));
    const bloom = 1 - 0.6 * Math.exp(-time * 55);
    const shimmer = 1 + 0.12 * Math.sin(TURN * 5.5 * time);
    return (
      Math.sin(phase) * strike(time, 0.004, ring) +
      0.5 * bloom * shimmer * Math.sin(2.003 * phase) * strike(time, 0.006, ring * 0.75) +
      0.28 * Math.sin(3.01 * phase) * strike(time, 0.003, ring * 0.4) +
      0.16 * Math.sin(4.18 * phase) * strike(time, 0.002, ring * 0.22)
    );
  });
};

/** Small metal bars that sparkle. */
export const bells: Instrument = (tone) => {
  const pitch = hertz(tone);
  return wave(1.6, (time) => {
    const [one, two, three] = [1, 2.756, 5.404].map((part) => Math.sin(TURN * pitch * part * time));
    return (
      one! * strike(time, 0.001, 1.6) +
      two! * 0.3 * strike(time, 0.001, 0.5) +
      three! * 0.1 * strike(time, 0.001, 0.2)
    );
  });
};

/** Nylon strings on a small wooden body, plucked by a finger. */
export const ukulele: Instrument = (tone, seconds) => {
  const delay = RATE / hertz(tone) - 0.5;
  const whole = Math.floor(delay);
  const rest = delay - whole;
  const bend = (1 - rest) / (1 + rest);
  const random = dice(tone);
  const string = lowpass(
    silence((whole + 1) / RATE).map(() => random() * 2 - 1),
    4800,
  );
  const ring = Math.min(seconds + 0.08, 1.1);
  const output = silence(ring);
  let [last, before, passed] = [0, 0, 0];
  for (let at = 0; at < output.length; at++) {
    const place = at % whole;
    const value = string[place]!;
    const soft = (value + last) * 0.4975;
    passed = bend * soft + before - bend * passed;
    before = soft;
    last = value;
    string[place] = passed;
    const damp = Math.min((ring - at / RATE) / 0.05, 1);
    output[at] = value * damp;
  }
  return lift(highpass(output, 180), 420, 4, 1.2);
};

/** A round plucked bass whose overtones small speakers can give back. */
export const bass: Instrument = (tone, seconds) => {
  const pitch = hertz(tone);
  const held = Math.min(seconds, 1.2);
  return wave(held + 0.06, (time) => {
    const phase = TURN * pitch * time;
    const string = [1, 0.55, 0.3, 0.16, 0.07].reduce(
      (sum, part, at) => sum + part * Math.sin((at + 1) * phase) * Math.exp(-time * (1.2 + at * 3.5)),
      0,
    );
    return Math.tanh(string * 1.3) * breath(time, 0.004, held, 0.06);
  });
};

/** Somebody who whistles on the way to the beach. */
export const whistle: Instrument = (tone, seconds) => {
  const pitch = hertz(tone);
  let phase = 0;
  const tube = wave(seconds + 0.08, (time) => {
    const scoop = 1 - 0.03 * Math.exp(-time * 45);
    const vibrato = 1 + 0.006 * Math.min(Math.max(time - 0.12, 0) * 4, 1) * Math.sin(TURN * 5.6 * time);
    phase += (TURN * pitch * scoop * vibrato) / RATE;
    return (
      (Math.sin(phase) + 0.1 * Math.sin(2 * phase) + 0.05 * Math.sin(3 * phase)) *
      breath(time, 0.03, seconds, 0.08)
    );
  });
  const air = bandpass(noise(seconds + 0.08, tone), pitch * 1.5, 2);
  return mix(
    tube,
    air.map((value, at) => value * 0.05 * breath(at / RATE, 0.02, seconds, 0.06)),
  );
};

/** A button accordion: two reeds a little apart, as at a fair. */
export const accordion: Instrument = (tone, seconds) => {
  const pitch = hertz(tone);
  const parts = [1, 0.62, 0.5, 0.3, 0.26, 0.14, 0.1, 0.06].filter((_, at) => pitch * (at + 1) < 9000);
  const reed = (detune: number) => (time: number) =>
    parts.reduce(
      (sum, part, at) => sum + part * Math.sin(TURN * pitch * detune * (at + 1) * time + at * at),
      0,
    );
  const [low, high] = [reed(0.9985), reed(1.0035)];
  const bellows = wave(seconds + 0.07, (time) => {
    const push = 1 + 0.06 * Math.sin(TURN * 4.8 * time);
    return (low(time) + high(time)) * 0.35 * push * breath(time, 0.018, seconds, 0.07);
  });
  return lowpass(bellows, 5200);
};

/** A small brass section that plays short and bright. */
export const brass: Instrument = (tone, seconds) => {
  const pitch = hertz(tone);
  const count = Math.min(Math.floor(8500 / pitch), 14);
  return wave(seconds + 0.09, (time) => {
    const open = (0.45 + 0.55 * Math.exp(-time * 5)) * Math.min(time / 0.045, 1);
    const phase = TURN * pitch * time * (1 + 0.0008 * Math.sin(TURN * 5 * time));
    let sum = 0;
    for (let part = 1; part <= count; part++)
      sum += (Math.sin(part * phase) / part) * Math.exp((-part * (1 - open)) / 1.6);
    return sum * breath(time, 0.02, seconds, 0.09);
  });
};

/** A soft electric piano that fills the room behind the others. */
export const pad: Instrument = (tone, seconds) => {
  const pitch = hertz(tone);
  return wave(seconds + 0.25, (time) => {
    const phase = TURN * pitch * time;
    const tine = Math.sin(phase + 0.7 * Math.exp(-time * 4) * Math.sin(2 * phase));
    return (
      (tine + 0.25 * Math.sin(2.005 * phase)) *
      breath(time, 0.025, seconds, 0.25) *
      (0.6 + 0.4 * Math.exp(-time * 3))
    );
  });
};

/** Air that rushes past, higher and higher. */
export const rush: Instrument = (tone, seconds) => {
  const air = noise(seconds, tone);
  const pitch = hertz(tone);
  // A filter that climbs: the state of a simple resonator, moved on sample by sample.
  let [low, band] = [0, 0];
  return air.map((value, at) => {
    const share = at / air.length;
    const speed = 2 * Math.sin((Math.PI * pitch * 2 ** (share * 1.8)) / RATE);
    low += speed * band;
    band += speed * (value - low - 0.5 * band);
    return band * Math.sin(Math.PI * share ** 0.6) ** 2;
  });
};

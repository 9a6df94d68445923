import { bandpass } from './filter.ts';
import { noise, RATE, silence, strike, type Wave, wave } from './wave.ts';

// What toys, tools and things in the air sound like is mostly made of these few movements.

const TURN = 2 * Math.PI;

/** A tone that slides from one pitch to another (Hz), fast at first. */
export function slide(seconds: number, from: number, to: number, speed: number): Wave {
  return wave(seconds, (time) => {
    const phase = TURN * (to * time + ((from - to) / speed) * (1 - Math.exp(-time * speed)));
    return Math.sin(phase) * strike(time, 0.002, seconds);
  });
}

/** Air through which something flies; it is loudest at `peak`, a share of the time. */
export function air(seconds: number, low: number, high: number, peak: number, seed: number): Wave {
  const steps = 4;
  const raw = noise(seconds, seed);
  const bands = Array.from({ length: steps }, (_, at) =>
    bandpass(raw, low * (high / low) ** (at / (steps - 1)), 1.6),
  );
  return silence(seconds).map((_, at) => {
    const share = at / raw.length;
    const place = share * (steps - 1);
    const band = Math.min(Math.floor(place), steps - 2);
    const value = bands[band]![at]! * (1 - place + band) + bands[band + 1]![at]! * (place - band);
    const swell = share < peak ? share / peak : (1 - share) / (1 - peak);
    return value * Math.max(swell, 0) ** 1.5;
  });
}

/** A sound that begins so many seconds later. */
export function after(seconds: number, sound: Wave): Wave {
  const late = silence(seconds + sound.length / RATE);
  late.set(sound, Math.round(seconds * RATE));
  return late;
}

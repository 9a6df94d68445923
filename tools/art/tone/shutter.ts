/*
 * Makes two clicks of noise and tone, the second 85 ms later, lower and softer.
 */
import { highpass } from './filter.ts';
import { after } from './gestures.ts';
import { mix, noise, RATE, scale, strike, type Wave, wave } from './wave.ts';

/** A phone takes a picture. */
export function shutter(): Wave {
  const click = (tone: number, seed: number) => {
    // Read by sample index below, so it must last as long as the click.
    const air = highpass(noise(0.04, seed), 1800);
    return wave(
      0.04,
      (time) =>
        air[Math.floor(time * RATE)]! * strike(time, 0.0006, 0.03) +
        Math.sin(6.283 * tone * time) * 0.4 * strike(time, 0.0006, 0.018),
    );
  };
  return mix(click(1500, 3), after(0.085, scale(click(1100, 5), 0.8)));
}

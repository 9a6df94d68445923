import { bandpass, highpass, lowpass } from '../../../../tools/art/tone/filter.ts';
import { after, air, slide } from '../../../../tools/art/tone/gestures.ts';
import { mix, noise, RATE, scale, strike, type Wave, wave } from '../../../../tools/art/tone/wave.ts';

/** A small brass catch. */
const click = (tone: number, seed: number): Wave =>
  mix(
    scale(slide(0.045, tone * 1.4, tone, 90), 0.8),
    scale(
      highpass(noise(0.018, seed), 2600).map((value, at) => value * strike(at / RATE, 0.0004, 0.014)),
      0.8,
    ),
  );

/** The scope comes up: somebody draws breath and holds it, the lens slides out and catches. */
export const scopeUp = (): Wave =>
  mix(
    scale(air(0.3, 900, 2600, 0.75, 3), 1.5),
    scale(slide(0.16, 240, 520, 10), 0.16),
    click(1500, 5),
    after(0.15, scale(click(2100, 7), 0.9)),
    after(
      0.16,
      wave(0.5, (time) => 0.06 * Math.sin(2 * Math.PI * 3150 * time) * strike(time, 0.002, 0.45)),
    ),
  );

/** It goes down: a catch, and the breath comes out. */
export const scopeDown = (): Wave =>
  mix(
    click(1700, 9),
    after(0.07, scale(click(1150, 11), 0.8)),
    after(0.05, scale(lowpass(air(0.34, 2100, 600, 0.2, 13), 2600), 1.5)),
    scale(bandpass(noise(0.03, 15), 900, 1), 0.2),
  );

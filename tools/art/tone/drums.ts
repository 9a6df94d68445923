/*
 * Builds percussion from sine tones, often falling in pitch, and from noise shaped by filters. The
 * recipes at the bottom combine these with `mix` and `scale`, and `drum` wraps each one as an
 * Instrument. Nothing is computed until the first stroke. The tone and seconds that a player
 * passes are ignored, so a note's length doesn't shorten a drum.
 */
import { bandpass, highpass, lowpass, overtones } from './filter.ts';
import type { Instrument } from './instruments.ts';
import { mix, noise, scale, strike, type Wave, wave } from './wave.ts';

const TURN = 2 * Math.PI;

/** Noise that is struck. */
function burst(seed: number, attack: number, decay: number): Wave {
  return noise(decay, seed).map((value, at) => value * strike(at / 32_000, attack, decay));
}

/** A skin whose tone falls from the stroke on; frequencies in Hz. */
function skin(from: number, to: number, speed: number, decay: number): Wave {
  return wave(decay, (time) => {
    // This is the integral of a frequency that falls from `from` to `to`; multiplying the
    // momentary frequency by time would bend the pitch wrongly. With 190, 58 and 38, the tone has
    // dropped to about 107 Hz after 1/38 s.
    const phase = TURN * (to * time + ((from - to) / speed) * (1 - Math.exp(-time * speed)));
    return Math.sin(phase) * strike(time, 0.001, decay);
  });
}

/** A deep drum that phones play as well. */
const deep = (drum: Wave): Wave => mix(drum, scale(overtones(drum), 0.7));

/** Drums sound the same whatever the tone; each stroke is made once. */
function drum(make: () => Wave): Instrument {
  let made: Wave | undefined;
  return () => {
    // Every later stroke gets this same array, so callers may read it but must not change it.
    made ??= make();
    return made;
  };
}

export const kick = drum(() =>
  mix(
    deep(skin(190, 58, 38, 0.32).map((value) => Math.tanh(value * 1.8))),
    scale(lowpass(burst(3, 0.0005, 0.02), 3000), 0.4),
  ),
);
export const snare = drum(() =>
  mix(scale(skin(330, 190, 40, 0.14), 0.6), scale(highpass(lowpass(burst(5, 0.001, 0.2), 9000), 1400), 0.6)),
);
/** A stick on the rim. */
export const rim = drum(() =>
  mix(scale(skin(1700, 1650, 10, 0.03), 0.6), scale(bandpass(burst(6, 0.0005, 0.03), 2600, 1.5), 0.8)),
);
export const clap = drum(() => {
  // Three claps of 0.02 s at 0, 11 and 21 ms run into a fourth at 30 ms, which alone rings on for
  // 0.16 s.
  const hands = [0, 0.011, 0.021, 0.03].map((late, at) =>
    wave(0.2, (time) => (time < late ? 0 : strike(time - late, 0.001, at === 3 ? 0.16 : 0.02))),
  );
  const air = noise(0.2, 9);
  return scale(
    bandpass(
      mix(...hands).map((value, at) => value * air[at]!),
      1300,
      1.1,
    ),
    1.6,
  );
});
export const shaker = drum(() => highpass(burst(11, 0.018, 0.09), 5500));
export const hat = drum(() => highpass(burst(12, 0.0008, 0.06), 7500));
export const openHat = drum(() => highpass(burst(13, 0.001, 0.3), 7000));
export const cymbal = drum(() => scale(highpass(burst(14, 0.002, 1.5), 4500), 0.7));
export const tambourine = drum(() => {
  // Four sines can add up to 4, which 0.12 brings down to 0.48 at most before the envelope.
  const jingles = wave(
    0.16,
    (time) =>
      [6100, 7400, 8900, 10300].reduce((sum, tone) => sum + Math.sin(TURN * tone * time), 0) *
      0.12 *
      strike(time, 0.002, 0.16),
  );
  return mix(jingles, scale(highpass(burst(15, 0.002, 0.12), 6500), 0.6));
});
export const block = drum(() => mix(skin(980, 900, 60, 0.07), scale(skin(1520, 1480, 60, 0.04), 0.4)));
export const conga = drum(() =>
  mix(skin(270, 205, 30, 0.26), scale(bandpass(burst(17, 0.0005, 0.03), 1100), 0.4)),
);
export const bongo = drum(() =>
  mix(skin(480, 400, 35, 0.14), scale(bandpass(burst(19, 0.0005, 0.02), 2200), 0.4)),
);
/** The deep drum that carries a carnival parade. */
export const surdo = drum(() => deep(skin(105, 72, 18, 0.5).map((value) => Math.tanh(value * 1.7))));
/**
 * Each call has its own `drum` and so its own stored wave. For 660 the partials lie at 660, about
 * 997 and about 1729 Hz.
 */
const agogo = (tone: number) =>
  drum(() =>
    wave(
      0.3,
      (time) =>
        (Math.sin(TURN * tone * time) +
          0.6 * Math.sin(TURN * tone * 1.51 * time) +
          0.3 * Math.sin(TURN * tone * 2.62 * time)) *
        0.5 *
        strike(time, 0.001, 0.22),
    ),
  );
export const agogoLow = agogo(660);
export const agogoHigh = agogo(880);

import { bandpass, highpass, lowpass, overtones } from '../../../../tools/art/tone/filter.ts';
import { after, slide } from '../../../../tools/art/tone/gestures.ts';
import { dice, mix, noise, RATE, scale, strike, type Wave, wave } from '../../../../tools/art/tone/wave.ts';

// What comes apart: tin, springs, bricks.

const TURN = 2 * Math.PI;

const struck = (sound: Wave, attack: number, decay: number): Wave =>
  sound.map((value, at) => value * strike(at / RATE, attack, decay));

/** Many small things land one after the other. */
function clatter(count: number, from: number, to: number, low: number, high: number, seed: number): Wave {
  const random = dice(seed);
  return mix(
    ...Array.from({ length: count }, (_, at) => {
      const late = from + (to - from) * ((at + random() * 0.8) / count);
      const tone = low + (high - low) * random();
      return after(late, scale(slide(0.07, tone * 1.25, tone, 60), 0.55 * (1 - (at / count) * 0.6)));
    }),
  );
}

/** A spring that jumps off and sings. */
const spring = (late: number): Wave =>
  after(
    late,
    wave(0.45, (time) => {
      const tone = 640 + 210 * Math.sin(TURN * 15 * time) * Math.exp(-time * 4);
      return 0.16 * Math.sin(TURN * tone * time) * strike(time, 0.003, 0.42);
    }),
  );

/** A shell bursts: round and deep, then cogs and a spring come down. */
export function burst(): Wave {
  const boom = slide(0.95, 165, 36, 8).map((value) => Math.tanh(value * 3));
  return mix(
    scale(boom, 0.5),
    scale(overtones(boom), 0.9),
    scale(struck(bandpass(noise(1.1, 3), 520, 0.5), 0.002, 0.95), 3),
    scale(struck(highpass(noise(0.18, 5), 1100), 0.0004, 0.15), 0.9),
    scale(clatter(9, 0.22, 0.85, 1100, 2300, 7), 0.32),
    spring(0.3),
  );
}

/** A shell goes into a wall: a heavy knock, and bricks tumble. */
export function bricks(): Wave {
  const knock = slide(0.3, 260, 62, 24).map((value) => Math.tanh(value * 2.4));
  return mix(
    scale(knock, 0.5),
    scale(overtones(knock), 0.8),
    scale(struck(bandpass(noise(0.2, 11), 900, 0.7), 0.0006, 0.16), 2.6),
    scale(clatter(14, 0.05, 0.75, 300, 820, 13), 0.9),
    after(0.1, scale(struck(lowpass(noise(0.5, 15), 700), 0.03, 0.45), 0.5)),
  );
}

/** The player's own tank is hit: a tin bucket, and one feels it. */
export function clonk(): Wave {
  const belly = slide(0.22, 190, 70, 26).map((value) => Math.tanh(value * 2.2));
  return mix(
    scale(belly, 0.45),
    scale(overtones(belly), 0.7),
    wave(0.55, (time) =>
      [412, 617, 946, 1490].reduce(
        (sum, tone, at) =>
          sum + (Math.sin(TURN * tone * time) * strike(time, 0.001, 0.5 - at * 0.1)) / (at + 1.5),
        0,
      ),
    ),
    scale(struck(bandpass(noise(0.05, 17), 1700, 1), 0.0004, 0.04), 1.2),
  );
}

import { peak, RATE, type Wave } from './wave.ts';

/**
 * Filters with two poles; frequencies in Hz. A higher `sharp` rings more at that frequency, 0.7 not at all.
 */
export function lowpass(input: Wave, frequency: number, sharp = 0.7): Wave {
  const { cos, alpha } = angles(frequency, sharp);
  return run(input, [(1 - cos) / 2, 1 - cos, (1 - cos) / 2], [1 + alpha, -2 * cos, 1 - alpha]);
}

export function highpass(input: Wave, frequency: number, sharp = 0.7): Wave {
  const { cos, alpha } = angles(frequency, sharp);
  return run(input, [(1 + cos) / 2, -(1 + cos), (1 + cos) / 2], [1 + alpha, -2 * cos, 1 - alpha]);
}

export function bandpass(input: Wave, frequency: number, sharp = 0.7): Wave {
  const { cos, alpha } = angles(frequency, sharp);
  return run(input, [alpha, 0, -alpha], [1 + alpha, -2 * cos, 1 - alpha]);
}

/** Lifts or lowers a region by so many decibels. */
export function lift(input: Wave, frequency: number, decibels: number, sharp = 0.7): Wave {
  const { cos, alpha } = angles(frequency, sharp);
  const gain = 10 ** (decibels / 40);
  return run(
    input,
    [1 + alpha * gain, -2 * cos, 1 - alpha * gain],
    [1 + alpha / gain, -2 * cos, 1 - alpha / gain],
  );
}

/** Lifts or lowers everything above a frequency. */
export function shelf(input: Wave, frequency: number, decibels: number): Wave {
  const { cos, alpha } = angles(frequency, Math.SQRT1_2);
  const gain = 10 ** (decibels / 40);
  const root = 2 * Math.sqrt(gain) * alpha;
  return run(
    input,
    [
      gain * (gain + 1 + (gain - 1) * cos + root),
      -2 * gain * (gain - 1 + (gain + 1) * cos),
      gain * (gain + 1 + (gain - 1) * cos - root),
    ],
    [
      gain + 1 - (gain - 1) * cos + root,
      2 * (gain - 1 - (gain + 1) * cos),
      gain + 1 - (gain - 1) * cos - root,
    ],
  );
}

/**
 * The overtones of what lies below 250 Hz. A phone leaves that out but gives these back, and the ear hears the
 * deep tone in them.
 */
export function overtones(input: Wave): Wave {
  const deep = lowpass(input, 250);
  const loudest = peak(deep);
  const bent = deep.map((value) => Math.tanh((5 * value) / loudest + 0.5) * loudest);
  return lowpass(highpass(highpass(bent, 320), 320), 1800);
}

function angles(frequency: number, sharp: number) {
  const angle = (2 * Math.PI * Math.min(frequency, RATE * 0.49)) / RATE;
  return { cos: Math.cos(angle), alpha: Math.sin(angle) / (2 * sharp) };
}

type Triple = [number, number, number];

function run(input: Wave, [b0, b1, b2]: Triple, [a0, a1, a2]: Triple): Wave {
  const output = new Float32Array(input.length);
  let x1 = 0;
  let x2 = 0;
  let y1 = 0;
  let y2 = 0;
  for (let at = 0; at < input.length; at++) {
    const x = input[at]!;
    const y = (b0 * x + b1 * x1 + b2 * x2 - a1 * y1 - a2 * y2) / a0;
    x2 = x1;
    x1 = x;
    y2 = y1;
    y1 = y;
    output[at] = y;
  }
  return output;
}

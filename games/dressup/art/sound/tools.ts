import { bandpass, highpass, lowpass } from '../../../../tools/art/tone/filter.ts';
import { mix, noise, RATE, scale, type Wave } from '../../../../tools/art/tone/wave.ts';

// What goes on as long as a tool is pressed: both begin and end alike, so that they repeat without a seam.

const SECONDS = 1.6;
/** Of its end, so much passes into its beginning. */
const SEAM = 0.2;

function seamless(sound: Wave): Wave {
  const seam = Math.round(SEAM * RATE);
  const length = sound.length - seam;
  return sound.slice(0, length).map((value, at) => {
    if (at >= seam) return value;
    const share = at / seam;
    return value * Math.sqrt(share) + sound[length + at]! * Math.sqrt(1 - share);
  });
}

/** Beats that fit the length, so many in all. */
const beating = (sound: Wave, beats: number, depth: number) =>
  sound.map((value, at) => {
    const phase = (at / RATE / SECONDS) * beats * 2 * Math.PI;
    return value * (1 - depth + depth * Math.cos(phase));
  });

/** The can: air with fine drops in it. */
export const spray = (): Wave =>
  beating(
    seamless(
      mix(
        scale(highpass(noise(SECONDS + SEAM, 3), 4200), 0.6),
        scale(bandpass(noise(SECONDS + SEAM, 5), 2100, 0.7), 0.9),
        scale(lowpass(noise(SECONDS + SEAM, 7), 420), 0.25),
      ),
    ),
    11,
    0.09,
  );

/** The roller: wet felt on cloth. */
export const brush = (): Wave =>
  beating(
    seamless(
      mix(
        bandpass(noise(SECONDS + SEAM, 11), 900, 0.8),
        scale(highpass(noise(SECONDS + SEAM, 13), 5200), 0.18),
        scale(lowpass(noise(SECONDS + SEAM, 17), 260), 0.6),
      ),
    ),
    8,
    0.35,
  );

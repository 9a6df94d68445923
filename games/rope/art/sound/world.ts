import { bandpass, highpass, lowpass, overtones } from '../../../../tools/art/tone/filter.ts';
import { after, air, slide } from '../../../../tools/art/tone/gestures.ts';
import {
  dice,
  mix,
  noise,
  scale,
  silence,
  strike,
  type Wave,
  wave,
} from '../../../../tools/art/tone/wave.ts';
import { cry } from './voices.ts';

// What is heard in the game's world. All of it is made of toys: rubber, wood, rope and air.

const TURN = 2 * Math.PI;
const RATE = 32_000;

/** A cast: the arm cracks like a small whip, the rope hums away. */
export const cast = (): Wave =>
  mix(
    scale(
      highpass(noise(0.03, 2), 2500).map((value, at) => value * strike(at / RATE, 0.001, 0.025)),
      0.7,
    ),
    scale(air(0.3, 700, 3200, 0.25, 3), 2.4),
    scale(slide(0.22, 300, 900, 9), 0.25),
  );

/** Rubber bites: a plop, and the rope snaps tight. */
export const bite = (): Wave =>
  mix(
    slide(0.12, 240, 760, 26),
    after(0.045, scale(slide(0.2, 900, 330, 40), 0.5)),
    scale(
      lowpass(noise(0.04, 5), 1800).map((value, at) => value * strike(at / RATE, 0.001, 0.035)),
      0.9,
    ),
  );

/** A taut rope creaks softly, as long as somebody hangs on it. */
export function creak(): Wave {
  const seconds = 1.6;
  const random = dice(9);
  const rope = silence(seconds);
  // Fibres slip one by one, now faster, now slower.
  for (let time = 0; time < seconds; ) {
    const swing = 0.5 + 0.5 * Math.sin((TURN * 2 * time) / seconds);
    rope[Math.floor(time * RATE)] = (0.35 + random() * 0.65) * (0.3 + swing);
    time += 0.006 + 0.02 * (1 - swing) + random() * 0.003;
  }
  return mix(scale(bandpass(rope, 620, 9), 9), scale(bandpass(rope, 1150, 7), 5));
}

/** The rope comes home: it winds up faster and faster, and the hook claps into the hand. */
export function windBack(): Wave {
  const ticks = Array.from({ length: 9 }, (_, at) =>
    after(0.3 * (at / 9) ** 0.75, scale(slide(0.03, 1500 + at * 130, 900 + at * 110, 60), 0.28)),
  );
  return mix(
    scale(air(0.34, 2600, 800, 0.6, 11), 1.8),
    ...ticks,
    after(0.31, scale(slide(0.09, 420, 180, 40), 0.8)),
  );
}

/** Somebody heavy, or a crate, hits the ground. */
export function thud(): Wave {
  const body = slide(0.2, 210, 85, 30).map((value) => Math.tanh(value * 1.8));
  const dust = bandpass(noise(0.12, 17), 620, 0.7).map((value, at) => value * strike(at / RATE, 0.001, 0.1));
  return mix(scale(body, 0.5), scale(overtones(body), 0.9), scale(dust, 2.4));
}

/** Planks crack and clatter. */
export function woodBreak(): Wave {
  const random = dice(23);
  const planks = Array.from({ length: 9 }, (_, at) => {
    const tone = 380 + random() * 720;
    return after(
      0.012 + at * 0.028 + random() * 0.03,
      scale(slide(0.08, tone * 1.3, tone, 60), 0.75 - at * 0.06),
    );
  });
  const crack = bandpass(noise(0.09, 25), 1700, 0.8).map(
    (value, at) => value * strike(at / RATE, 0.001, 0.08),
  );
  return mix(scale(crack, 2.2), ...planks);
}

/** A barrel goes up: a round boom with a cheerful rattle behind it. */
export function blast(): Wave {
  const body = slide(0.8, 150, 42, 9).map((value) => Math.tanh(value * 2.6));
  const smoke = bandpass(noise(1, 31), 560, 0.5).map((value, at) => value * strike(at / RATE, 0.002, 0.9));
  const crack = highpass(noise(0.16, 33), 900).map((value, at) => value * strike(at / RATE, 0.0005, 0.14));
  const random = dice(35);
  const bits = Array.from({ length: 7 }, () =>
    after(0.18 + random() * 0.5, scale(slide(0.07, 1300 + random() * 900, 900 + random() * 500, 50), 0.12)),
  );
  return mix(scale(body, 0.55), scale(overtones(body), 0.9), scale(smoke, 3), scale(crack, 0.9), ...bits);
}

/** A dart leaves its popper like a cork. */
export const pop = (): Wave =>
  mix(
    slide(0.09, 420, 1150, 34),
    scale(
      bandpass(noise(0.05, 41), 1400, 1).map((value, at) => value * strike(at / RATE, 0.0005, 0.045)),
      1.6,
    ),
    after(0.03, scale(air(0.2, 1500, 2800, 0.15, 43), 0.9)),
  );

/** A firework rocket whistles off. */
export function rocket(): Wave {
  const seconds = 0.85;
  let phase = 0;
  const whistle = wave(seconds, (time) => {
    const tone = 700 + 1500 * (time / seconds) ** 0.8 + 25 * Math.sin(TURN * 26 * time);
    phase += (TURN * tone) / RATE;
    return Math.sin(phase) * Math.min(time / 0.05, 1) * (1 - time / seconds) ** 0.7;
  });
  return mix(scale(whistle, 0.4), scale(air(seconds, 900, 2600, 0.12, 47), 2));
}

/** A villain flies off: surprised, then far away. */
export const wah = (): Wave => cry({ seconds: 0.72, from: 'a', to: 'o', pitch: [330, 560, 520, 400, 250] });
export const yow = (): Wave =>
  cry({ seconds: 0.66, from: 'e', to: 'u', pitch: [260, 300, 470, 640, 580, 500], trembles: 0.05 });

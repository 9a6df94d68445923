import { bandpass, highpass, lowpass, overtones } from '../../../../tools/art/tone/filter.ts';
import { after, air, slide } from '../../../../tools/art/tone/gestures.ts';
import { dice, mix, noise, RATE, scale, strike, type Wave, wave } from '../../../../tools/art/tone/wave.ts';

// Guns of toys: corks, springs and compressed air, with a real punch behind the large ones.

const TURN = 2 * Math.PI;

const struck = (sound: Wave, attack: number, decay: number): Wave =>
  sound.map((value, at) => value * strike(at / RATE, attack, decay));

/** A cork leaves a tube. */
const cork = (low: number, high: number, seed: number): Wave =>
  mix(
    slide(0.08, low, high, 38),
    scale(struck(bandpass(noise(0.05, seed), high * 1.3, 1), 0.0004, 0.04), 1.6),
  );

/** Something flies off and is heard less and less. */
function whistle(seconds: number, from: number, to: number): Wave {
  let phase = 0;
  return wave(seconds, (time) => {
    const share = time / seconds;
    phase += (TURN * (from + (to - from) * share + 14 * Math.sin(TURN * 19 * time))) / RATE;
    return Math.sin(phase) * Math.min(time / 0.06, 1) * (1 - share) ** 1.4;
  });
}

/** The big gun: a punch in the chest, the barrel rings, and the shell whistles away. */
export function cannon(): Wave {
  const punch = slide(0.5, 230, 44, 17).map((value) => Math.tanh(value * 3.2));
  return mix(
    scale(punch, 0.6),
    scale(overtones(punch), 0.9),
    scale(struck(bandpass(noise(0.5, 3), 800, 0.5), 0.001, 0.34), 2.4),
    scale(struck(highpass(noise(0.06, 5), 1600), 0.0003, 0.05), 1.1),
    scale(cork(300, 900, 7), 0.5),
    scale(
      wave(
        0.5,
        (time) =>
          (Math.sin(TURN * 410 * time) + 0.5 * Math.sin(TURN * 1043 * time)) * strike(time, 0.003, 0.4),
      ),
      0.13,
    ),
    after(0.07, scale(whistle(0.85, 1650, 760), 0.2)),
    after(0.04, scale(air(0.5, 1800, 700, 0.15, 9), 1.1)),
  );
}

/** A soldier's pop gun. */
export const popGun = (): Wave =>
  mix(cork(420, 1250, 11), after(0.02, scale(air(0.14, 1600, 3000, 0.2, 13), 0.8)));

/** One that rattles: two quick ones. */
export const rattle = (): Wave => mix(cork(380, 1150, 15), after(0.075, scale(cork(400, 1220, 17), 0.9)));

/** The copter's gun purrs. */
export const purr = (): Wave =>
  mix(...[0, 1, 2, 3, 4].map((at) => after(at * 0.052, scale(cork(330 + at * 12, 980, 19 + at), 0.85))));

/** A rocket hisses off and climbs. */
export const rocket = (): Wave =>
  mix(
    scale(whistle(0.8, 620, 1750), 0.3),
    scale(air(0.8, 800, 2400, 0.14, 29), 2.2),
    slide(0.16, 190, 80, 24),
  );

/** One from the sky comes down. */
export const diving = (): Wave =>
  mix(
    scale(whistle(0.9, 1900, 520), 0.34),
    scale(air(0.9, 2400, 800, 0.3, 31), 1.6),
    slide(0.12, 210, 90, 26),
  );

/** The tin dinosaur's eyes: two coils that charge and let go. */
export function beam(): Wave {
  let phase = 0;
  const coil = wave(0.85, (time) => {
    const tone =
      time < 0.16 ? 260 + 3400 * time : 780 - 320 * (time - 0.16) + 55 * Math.sin(TURN * 37 * time);
    phase += (TURN * tone) / RATE;
    const buzz = Math.sin(phase) + 0.5 * Math.sin(2 * phase) + 0.35 * Math.sin(3.01 * phase);
    return Math.tanh(buzz * 1.2) * Math.min(time / 0.12, 1) * Math.min((0.85 - time) / 0.3, 1);
  });
  return mix(
    scale(lowpass(coil, 4200), 0.5),
    after(0.15, scale(struck(highpass(noise(0.4, 37), 3500), 0.002, 0.35), 0.35)),
  );
}

/** Sparks jump from a struck wall, a small shot is gone. */
export function ricochet(): Wave {
  const random = dice(41);
  const chips = Array.from({ length: 4 }, () =>
    after(0.02 + random() * 0.14, scale(slide(0.04, 1500 + random() * 900, 1100, 70), 0.18)),
  );
  return mix(
    scale(struck(bandpass(noise(0.05, 43), 2200, 1.2), 0.0004, 0.04), 2),
    after(0.01, scale(whistle(0.24, 2900, 1700), 0.16)),
    ...chips,
  );
}

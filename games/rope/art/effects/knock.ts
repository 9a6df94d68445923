import type { Prefab } from '../prefabs.ts';
import { Burst, type Moment } from './Burst.ts';
import { drawFlash, drawStar } from './star.ts';
import { between, pop } from './time.ts';

/** It appears at the chest of whoever is flung; his head is so much higher. */
const HEAD = 1;
const STARS = 5;
/** Effects look to −z, at the player: the flash frames whoever is flung, and never hides his face. */
const BEHIND = 0.7;
/** Seconds in which the stars go once round his head. */
const ROUND = 0.7;
const LASTS = 0.85;

/** A flash behind whoever is flung, and little stars that circle his head. */
export function makeKnock(): Prefab {
  const burst = new Burst(Array.from({ length: 18 }, (_, at) => (at / 17) * LASTS));
  burst.piece(
    (shape) => drawFlash(shape, 11, 0.62, ['#ffffff', '#ffcf3f', '#ffdd6e'], 4),
    (seconds): Moment => ({
      at: [0, 0.1, BEHIND],
      size: 1.3 * pop(between(0, 0.1, seconds)) * (1 - between(0.2, 0.35, seconds) ** 2),
      turned: [0, 0, 60 * seconds],
    }),
  );
  for (let star = 0; star < STARS; star++) {
    const size = 0.14 - 0.02 * (star % 2);
    burst.piece(
      (shape) => drawStar(shape),
      (seconds): Moment => {
        const angle = (star / STARS + seconds / ROUND) * Math.PI * 2;
        const [aside, ahead] = [Math.cos(angle) * 0.58, Math.sin(angle) * 0.58];
        return {
          at: [aside, HEAD + 0.08 * Math.sin(angle * 2 + 1), ahead],
          size: size * pop(between(0.04, 0.2, seconds)) * (1 - between(0.66, LASTS, seconds)),
          turned: [0, 0, star * 24 + 260 * seconds],
        };
      },
    );
  }
  return burst.effect('bz');
}

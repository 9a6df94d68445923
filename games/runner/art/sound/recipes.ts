import type { Recipe } from '../../../../tools/art/recipe.ts';
import { button } from '../../../../tools/art/tone/button.ts';
import { effect } from '../../../../tools/art/tone/effect.ts';
import { jump, land, overtake, speedUp, splash, win } from './effects.ts';
import { music } from './music.ts';

export const sound: Recipe[] = [
  ...music,
  effect('speed_up', speedUp, -17),
  effect('win', win, -14),
  effect('button', button, -19),
  effect('jump', jump, -26),
  effect('land', land, -24),
  effect('overtake', overtake, -20),
  effect('splash', splash, -20),
];

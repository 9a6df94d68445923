import type { Recipe } from '../../../../tools/art/recipe.ts';
import { button } from '../../../../tools/art/tone/button.ts';
import { effect, type Source } from '../../../../tools/art/tone/effect.ts';
import { jump, land, overtake, speedUp, splash, win } from './effects.ts';
import { music } from './music.ts';

/** Every sound of the game beside its music: what makes it, and how loud it is (LUFS). */
export const EFFECTS = {
  speed_up: [speedUp, -17],
  win: [win, -14],
  button: [button, -19],
  jump: [jump, -26],
  land: [land, -24],
  // The player has passed a rival.
  overtake: [overtake, -20],
  splash: [splash, -20],
} satisfies Record<string, [Source, number]>;

export const sound: Recipe[] = [
  ...music,
  ...Object.entries(EFFECTS).map(([name, [source, lufs]]) => effect(name, source, lufs)),
];

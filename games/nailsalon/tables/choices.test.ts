/*
 * Joins the names of each list of choices into one text and checks that it begins with the order
 * given here, so that inserting, renaming or swapping an earlier entry fails the test.
 */
import { expect, it } from 'vitest';
import {
  namesOf,
  ORNAMENT_NAMES,
  PICTURE_PIXELS,
  POLISH_TINTS,
  STICKER_NAMES,
  TOOL_CLASSES,
} from './choices.ts';

// Players' records know choices by their places. Whatever is new comes behind these.
it.each<[readonly string[], string]>([
  [
    namesOf(POLISH_TINTS),
    'honey lemon peach lilac pistachio coral sand sky lavender silver pearl magenta apple',
  ],
  [
    namesOf(PICTURE_PIXELS),
    'heart rainbow strawberry cat daisies butterfly stars cherries ladybird cupcake bunny',
  ],
  [STICKER_NAMES, 'hearts stars leopard zebra flowers bolts waves bubbles scales leaves'],
  [ORNAMENT_NAMES, 'bow heart daisy crown butterfly star bear'],
  [namesOf(TOOL_CLASSES), 'drill card file'],
  [namesOf(TOOL_CLASSES.drill), 'candy mint bee carrot unicorn jewel'],
  [namesOf(TOOL_CLASSES.card), 'plain checks dots lemons marble rainbow'],
  [namesOf(TOOL_CLASSES.file), 'hearts zebra melon cookies galaxy gold'],
])('players keep what they have earned of %s', (names, earned) => {
  // Only the beginning is compared: a name added after "bear" passes, while one put between
  // "heart" and "daisy" makes the texts differ after "bow heart" and fails.
  expect(names.join(' ').startsWith(earned), `these stay first: ${earned}`).toBe(true);
});

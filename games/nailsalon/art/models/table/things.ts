import type { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { box } from '../../../../../tools/art/shape/solids.ts';
import { bottle } from '../things/bottle.ts';
import { dish } from '../things/dish.ts';
import { inkOf } from '../things/polishes.ts';
import { flower, gem, pearl } from '../things/trinkets.ts';

// What lies round the hand, in centimetres from the root of the nail at work. The upper corner on the right
// stays free: the customer's wish is shown there.

const GEMS = ['#ff6fa8', '#6fd8ff', '#ffd84d', '#b48cff', '#7fe3b0'];
/** Middle of the dish. */
const DISH = [3.4, -9.4] as const;

/** Matte things: flowers, the folded towel under the wrist, a dish. */
export function drawSoftThings(shape: Shape): void {
  flower(shape, [-1.85, 0.02, -4.9], 0.42, '#ffffff');
  flower(shape, [-1.25, 0.02, -5.5], 0.3, '#ffb0cf');
  dish(shape, [DISH[0], 0, DISH[1]], 2, '#ffffff');
  box(shape, [0.9, 0.3, 15.6], [14.4, 0.56, 7.2], 0.27, '#ffffff');
  box(shape, [0.9, 0.78, 15.6], [14, 0.56, 6.9], 0.27, '#ff9cc0');
  for (const x of [-5.1, -4.5, 6.3, 6.9]) box(shape, [x, 0.8, 15.6], [0.24, 0.56, 6.92], 0.1, '#ffffff');
  flower(shape, [-6.2, 0.05, 7.6], 1, '#ffffff');
  flower(shape, [-7.1, 0.05, 9.3], 0.7, '#ffb0cf');
}

/** Glossy things: bottles, gems, pearls. */
export function drawHardThings(shape: Shape): void {
  gem(shape, [-1.15, 0, -4.75], 0.16, '#ff6fa8', 20);
  gem(shape, [1.6, 0, -5.3], 0.24, '#6fd0ff', 10);
  gem(shape, [2.1, 0, -4.7], 0.17, '#ffd84d', 40);
  pearl(shape, [1.95, 0.15, -5.6], 0.15);
  pearl(shape, [1.25, 0.11, -4.8], 0.11);
  bottle(shape, [-6.3, 0, -8.2], inkOf(5));
  bottle(shape, [-3.2, 0, -9.2], inkOf(7));
  bottle(shape, [6.9, 0, -6.6], inkOf(11), { lid: '#ffffff' });
  for (let nth = 0; nth < 11; nth++) {
    const [far, angle] = [0.42 * Math.sqrt(nth), nth * 2.4];
    const [x, z] = [DISH[0] + far * Math.cos(angle), DISH[1] + far * Math.sin(angle)];
    if (nth % 3) gem(shape, [x, 0.22, z], 0.36, GEMS[nth % GEMS.length]!, nth * 40);
    else pearl(shape, [x, 0.45, z], 0.3);
  }
  gem(shape, [-5.4, 0, 9.2], 0.34, '#ffd84d', 30);
}

/*
 * Puts together the customers of the salon: a body with hair, face and colours, and a separate
 * list of things worn over it. The looks are written by name, and the list at the end completes
 * each with its name, its skin and the open hand. Bow and earrings are functions that take a
 * colour and return what draws them. The order of the final list matters, as node names are
 * numbered by it.
 */
import { Color } from 'three';
import { standing } from '../../../../../tools/art/figure/head/surface.ts';
import type { Look, Wear } from '../../../../../tools/art/figure/Look.ts';
import { BONE } from '../../../../../tools/art/figure/rig.ts';
import { skirt } from '../../../../../tools/art/figure/wear/gear.ts';
import { curls, long, pigtails } from '../../../../../tools/art/figure/wear/hair.ts';
import { flower, headband } from '../../../../../tools/art/figure/wear/hats.ts';
import { type Ink, shade } from '../../../../../tools/art/shape/colors.ts';
import { ball } from '../../../../../tools/art/shape/solids.ts';
import { CUSTOMER_SKINS, type CustomerName, namesOf } from '../../../tables/choices.ts';
import { openHand } from './hands.ts';

/** A customer's tint lies over this on all of her, as it does on her hand on the table. */
const SKIN = '#ffd4c0';

function skinOf(name: CustomerName): Ink {
  // Cloned first, because the conversion changes a colour in place and would spoil the shared
  // table.
  const tint = CUSTOMER_SKINS[name].clone().convertLinearToSRGB();
  // Multiplies the values as seen on screen, not the linear ones: the skin's green of 212 under a
  // tint of one half becomes 106.
  const skin = new Color(SKIN).convertLinearToSRGB().multiply(tint);
  // `getHexString` turns linear values into screen values itself, so they have to be linear again
  // here.
  return `#${skin.convertSRGBToLinear().getHexString()}`;
}

const earrings =
  (ink: Ink): Wear =>
  (shape) => {
    shape.skin = BONE.head;
    for (const side of [1, -1]) ball(shape, [side * 11.9, 31.9, 0.2], 0.95, ink, { seg: 10, rings: 7 });
  };

/** A bow on top of the head. */
const bow =
  (ink: Ink): Wear =>
  (shape) => {
    shape.skin = BONE.head;
    standing(shape, 0, 62, 3, () => {
      // The loops are mirror images, each moved out by its own radius of 2.9 so that its inner end
      // reaches the middle.
      for (const side of [1, -1])
        shape.at([side * 2.9, 0, 0], [0, side * 8, side * 12], [side, 1, 1], () =>
          ball(shape, [0, 0, 0], [2.9, 1.3, 2.3], ink, {
            seg: 12,
            rings: 8,
            // Across the radius of 2.9, the height grows from 0.6 to 1.1 and the depth from 0.35
            // to 1.15, so a loop is narrow at the knot and wide outside.
            warp: (x, y, z) => [x, y * (0.85 + (0.25 * x) / 2.9), z * (0.75 + (0.4 * x) / 2.9)],
          }),
        );
      ball(shape, [0, 0.2, 0], [1.3, 1.3, 1.4], shade(ink, 0.85), { seg: 9, rings: 6 });
    });
  };

/** A customer: her body with hair and shoes, and what she wears over it. */
interface Customer<Body = Look> {
  body: Body;
  clothes: Wear[];
}

const BUILD: Look['build'] = [0.94, 1.24, 0.96];
const face = { lashes: true } as const;

/**
 * The type leaves out name, skin and hand, which are filled in below, and demands a look for every
 * customer name.
 */
const LOOKS: Record<CustomerName, Customer<Omit<Look, 'name' | 'skin' | 'hand'>>> = {
  auburn: {
    body: {
      hair: '#b5532c',
      shirt: '#2cc9b5',
      pants: '#2cc9b5',
      shoes: '#ff5c8a',
      build: BUILD,
      face,
      wears: [long],
    },
    clothes: [skirt('#2cc9b5', '#ffffff'), flower(50, 38, '#ff8fb8'), earrings('#ffd24a')],
  },
  curly: {
    body: {
      hair: '#3a2420',
      shirt: '#ffc93c',
      pants: '#ff7a4d',
      shoes: '#ffffff',
      build: BUILD,
      face,
      wears: [curls],
    },
    clothes: [skirt('#ff7a4d', '#ffc93c'), headband('#ff5c8a'), earrings('#ffffff')],
  },
  blonde: {
    body: {
      hair: '#f2b84a',
      tie: '#ff8fb8',
      shirt: '#a78bff',
      pants: '#a78bff',
      shoes: '#ffd24a',
      build: BUILD,
      face,
      wears: [pigtails],
    },
    clothes: [skirt('#a78bff', '#ffe3f0'), bow('#ff5c8a'), earrings('#ff8fb8')],
  },
};

/** In the order of the game's skins. */
export const CUSTOMERS: Customer[] = namesOf(CUSTOMER_SKINS).map((name) => {
  const { body, clothes } = LOOKS[name];
  return { body: { ...body, name, skin: skinOf(name), hand: openHand }, clothes };
});

import type { Object3D } from 'three';
import { node, withExtras } from '../../../../../tools/art/nodes.ts';
import { BUILD, EMPLOY, NAMES, type OfferType, UPGRADE } from '../../facilities/offers.ts';
import { LIBRARY } from '../library/files.ts';
import { Model } from '../Model.ts';
import type { Spot } from '../plan/Spot.ts';
import { drawGlyph, GLYPHS } from '../things/glyphs.ts';
import { drawFilling, drawSign, FRONT_EDGE, type Offer, PRICE } from '../things/signs.ts';
import { clipped } from './moves.ts';

/** The game puts digits a tenth apart. So their place is larger, and they are drawn that much smaller. */
const LARGER = 2.2;
const DIGIT = 0.33 / LARGER;
/** Digits that a price has at most. */
const SLOTS = 4;
/** The player pays when his middle is over the tile, or so little before it that he is seen to cover it. */
const TOUCHED = 0.5;
const BEFORE = 0.2;

const glyphs = GLYPHS.map(
  (name) =>
    new Model(name, (shape) =>
      shape.at([0, 0, 0], [0, 0, 0], [DIGIT, 0.1, DIGIT], () => drawGlyph(shape, name)),
    ),
);
const KINDS: Record<OfferType, Offer> = { [BUILD]: 'build', [UPGRADE]: 'improve', [EMPLOY]: 'hire' };
const tiles = Object.fromEntries(
  (['build', 'improve', 'hire', 'wing'] as const).map((offer) => [
    offer,
    new Model(`${offer} sign`, (shape) => drawSign(shape, offer)),
  ]),
) as Record<Offer, Model>;

const filling = new Model('filling', drawFilling);

/** All digits that a price may need, for the library: the game shows some of them. */
export function makePrice(): Object3D {
  const price = node(
    'Number',
    [PRICE.digits, PRICE.y, PRICE.z],
    ...Array.from({ length: SLOTS }, (_, slot) =>
      node(`${slot}`, [0, 0, 0], ...glyphs.map((glyph) => withExtras(glyph.show(), { off: true }))),
    ),
  );
  price.scale.setScalar(LARGER);
  return price;
}

/** A sign, whose price the game writes. */
export function makeSign(type: OfferType, [x, z]: Spot, offer: Offer = KINDS[type]): Object3D {
  const { sign, trigger } = NAMES[type];
  const price = withExtras(node('price'), { shows: { file: LIBRARY, node: 'Number' } });
  const touched = withExtras(node(trigger), {
    collider: {
      shape: 'box',
      size: [TOUCHED, 1, TOUCHED + BEFORE],
      at: [0, 0.5, BEFORE / 2],
      trigger: true,
    },
  });
  const tile = clipped(
    node(
      'sign',
      [x, 0, z],
      touched,
      node('tile', [0, 0, 0], tiles[offer].show(), filling.show([0, 0, FRONT_EDGE]), price),
    ),
    ['Pop'],
    'Pop',
  );
  return withExtras(node(sign, [0, 0, 0], tile), { off: true });
}

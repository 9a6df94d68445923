// What models of the dress-up game are made of, and what they do by themselves. Whoever loads them imports this first.
import { AdditiveBlending, Color } from 'three';
import { usePaintedToys } from '../../../engine/world/paint/PaintedToy.ts';
import { rimColor, ToyMaterial, toyKind } from '../../../engine/world/toy.ts';
import './Face.ts';
import { HairToy } from './HairToy.ts';

const SOFT = { wrap: 0.8, rim: 0.34, takesShadow: false };
/** So much more of the light does the room give back than other things, and a little rosier. */
const SALON_LIGHT = [1.13, 1.11, 1.17] as const;

usePaintedToys();
// Skin and what is sewn on take the softest light.
toyKind('lady', (look) => new ToyMaterial(SOFT, look));
toyKind('hair', (look) => new HairToy(SOFT, look));
// The room is full of light, which comes from everywhere.
toyKind('salon', (look) => {
  const salon = new ToyMaterial({ wrap: 0.15, rim: 0.1, takesShadow: true }, look);
  salon.color.multiply(new Color(...SALON_LIGHT));
  return salon;
});
// What bulbs add to whatever is behind them.
toyKind('halo', (look) =>
  Object.assign(new ToyMaterial({ wrap: 1, rim: 0, takesShadow: false }, look), {
    transparent: true,
    depthWrite: false,
    blending: AdditiveBlending,
  }),
);
// The room is lilac and rose.
rimColor.setRGB(1, 0.9, 0.95);

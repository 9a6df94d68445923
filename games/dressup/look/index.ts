// What models of the dress-up game are made of, and what they do by themselves. Whoever loads them imports this first.
import { usePaintedToys } from '../../../engine/world/paint/PaintedToy.ts';
import { rimColor, ToyMaterial, toyKind } from '../../../engine/world/toy.ts';
import './Face.ts';

usePaintedToys();
// Skin and what is sewn on take the softest light.
toyKind('lady', (look) => new ToyMaterial({ wrap: 0.5, rim: 0.34, takesShadow: false }, look));
// The room is lilac and rose.
rimColor.setRGB(1, 0.9, 0.95);

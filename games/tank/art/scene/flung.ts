/*
 * Builds the loose things that a blast can throw, from a table that gives each kind its node name
 * and its drawing. The drawn part is made when a kind is first asked for and then shared by later
 * things of that kind.
 */
import type { Object3D } from 'three';
import type { Shape } from '../../../../tools/art/shape/Shape.ts';
import { STANDING } from '../materials.ts';
import { Part } from '../parts/Part.ts';
import { drawBarricade, drawCrate, drawSign, drawTrailer, drawTyres } from '../things/loose.ts';
import { drawTree } from '../things/plants.ts';
import { loosePiece } from './loose.ts';

/** A blast flings things of these names, whatever they look like. */
const NAMES: Record<string, [name: string, draw: (shape: Shape) => void]> = {
  tree: ['tree_b_Variant', (shape) => drawTree(shape, '#6cc94f', { fruit: '#ff9f3c' })],
  crate: ['eat_Variant_2', drawCrate],
  barricade: ['barricade_tank', drawBarricade],
  tyres: ['barricade-tank', drawTyres],
  trailer: ['trailer_Variant', drawTrailer],
  sign: ['tree_without_leaves_Variant', drawSign],
};
/**
 * Must list the same kinds as the table above, which is keyed by plain strings: the type checker
 * won't notice a kind missing there, and makeFlung would fail on taking its entry apart.
 */
export type Flung = 'tree' | 'crate' | 'barricade' | 'tyres' | 'trailer' | 'sign';

const parts = new Map<Flung, Part>();

/** A thing that a blast flings through the air. */
export function makeFlung(kind: Flung, [x, z]: [number, number], turned: number, ground: number): Object3D {
  const [name, draw] = NAMES[kind]!;
  if (!parts.has(kind)) parts.set(kind, new Part(kind, draw, { material: STANDING }));
  const made = loosePiece(parts.get(kind)!, { name, at: [x, ground, z] });
  made.rotation.y = (turned * Math.PI) / 180;
  return made;
}

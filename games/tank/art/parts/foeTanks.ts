/*
 * Makes the parts of enemy tanks, which share one file: hull and rack rocket once for all kinds,
 * turret and gun for each kind.
 */
import type { Shape } from '../../../../tools/art/shape/Shape.ts';
import { drawRackRocket, type FoeTank, HULL, TOPS } from '../tanks/foes.ts';
import { TANK_FILE } from './files.ts';
import { Part } from './Part.ts';

const part = (name: string, draw: (shape: Shape) => void) => new Part(name, draw, { file: TANK_FILE });

export const HULL_PARTS = Object.entries(HULL).map(([name, draw]) => part(name, draw));
export const RACK_ROCKET = part('rack rocket', drawRackRocket);
/**
 * The kind goes into the name, as in `tank16 gun`, because parts in one file are found by name.
 */
export const TOP_PARTS = Object.fromEntries(
  Object.entries(TOPS).map(([kind, { turret, gun }]) => [
    kind,
    { turret: part(`${kind} turret`, turret), gun: part(`${kind} gun`, gun) },
  ]),
) as Record<FoeTank, { turret: Part; gun: Part }>;

export const FOE_TANK_PARTS = [
  ...HULL_PARTS,
  RACK_ROCKET,
  ...Object.values(TOP_PARTS).flatMap(({ turret, gun }) => [turret, gun]),
];

import type { Piece } from '../Piece.ts';
import * as bounces from './bounces.ts';
import * as climbs from './climbs.ts';
import * as finishes from './finishes.ts';
import * as floors from './floors.ts';
import * as soft from './soft.ts';
import * as walls from './walls.ts';

const drawn = { ...bounces, ...climbs, ...finishes, ...floors, ...soft, ...walls };
export type PieceName = Capitalize<keyof typeof drawn>;

/** All pieces that courses are made of: each function of these files, by its name with a capital letter. */
export const PIECES = Object.fromEntries(
  Object.entries(drawn).map(([name, draw]) => [name[0]!.toUpperCase() + name.slice(1), draw]),
) as Record<PieceName, (piece: Piece) => void>;

import { partFile } from '../../scene/files.ts';
import type { SoldierKind } from '../people/soldiers.ts';

// Models that many levels show lie in files of their own, one for what is needed together. A level fetches
// those of its units.

export const PLAYER_FILE = partFile('players');
export const BITS_FILE = partFile('bits');
export const TANK_FILE = partFile('tanks');
export const DRONE_FILE = partFile('drone');
export const BOMBER_FILE = partFile('bomber');
export const CAR_FILE = partFile('car');
export const HELICOPTER_FILE = partFile('helicopter');
export const BOSS_FILE = partFile('boss');
/** The commander of each of the player's tanks, glad of his win. */
export const winnerFile = (tank: string): string => partFile(`winner-${tank}`);
export const soldierFile = (kind: SoldierKind): string => partFile(kind);

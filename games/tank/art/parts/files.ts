import type { SoldierKind } from '../people/soldiers.ts';

/** Where the game looks for its library and its levels. */
export const FOLDER = 'res/Scene/Conventional/';

// Models that many levels show lie in files of their own, one for what is needed together. A level fetches
// those of its units.

const file = (name: string) => `${FOLDER}parts/${name}.lh`;
/** What battles copy by name. */
export const LIBRARY = `${FOLDER}Model.lh`;
export const PLAYER_FILE = file('players');
export const BITS_FILE = file('bits');
export const TANK_FILE = file('tanks');
export const DRONE_FILE = file('drone');
export const BOMBER_FILE = file('bomber');
export const CAR_FILE = file('car');
export const HELICOPTER_FILE = file('helicopter');
export const BOSS_FILE = file('boss');
/** The commander of each of the player's tanks, glad of his win. */
export const winnerFile = (tank: string): string => file(`winner-${tank}`);
export const soldierFile = (kind: SoldierKind): string => file(kind);

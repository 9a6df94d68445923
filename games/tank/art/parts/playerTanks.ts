import type { TankName } from '../../battle/rules.ts';
import { drawCommander } from '../people/commanders.ts';
import { bumble } from '../tanks/players/bumble.ts';
import { bumper } from '../tanks/players/bumper.ts';
import { chomp } from '../tanks/players/chomp.ts';
import { drawManned, type PlayerTank } from '../tanks/players/PlayerTank.ts';
import { rocket } from '../tanks/players/rocket.ts';
import { royal } from '../tanks/players/royal.ts';
import { scout } from '../tanks/players/scout.ts';
import { PLAYER_FILE } from './files.ts';
import { type Draw, Part } from './Part.ts';

const TANKS: Record<TankName, PlayerTank> = {
  Player1: scout,
  Player2: bumper,
  Player3: bumble,
  Player4: chomp,
  Player5: rocket,
  Player6: royal,
};

/** The player's tanks under the names by which shop and save know them. */
export const PLAYER_TANKS = Object.entries(TANKS).map(([name, tank]) => {
  const part = (what: string, draw: Draw, file?: string) => new Part(`${name} ${what}`, draw, { file });
  return {
    name,
    hull: part('hull', tank.hull, PLAYER_FILE),
    turret: part('turret', (shape) => drawManned(shape, tank), PLAYER_FILE),
    /** For who has won: the turret alone, and the commander with both arms up. */
    empty: part('empty turret', tank.turret),
    winner: part('winner', (shape) => drawCommander(shape, tank.commander, 'cheering')),
  };
});

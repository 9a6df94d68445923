import type { TankName } from '../../battle/rules.ts';
import { bumble } from '../tanks/players/bumble.ts';
import { bumper } from '../tanks/players/bumper.ts';
import { chomp } from '../tanks/players/chomp.ts';
import type { PlayerTank } from '../tanks/players/PlayerTank.ts';
import { rocket } from '../tanks/players/rocket.ts';
import { royal } from '../tanks/players/royal.ts';
import { scout } from '../tanks/players/scout.ts';
import { PLAYER_FILE } from './files.ts';
import { Part } from './Part.ts';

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
  const part = (what: 'hull' | 'turret') =>
    new Part(`${name} ${what}`, (shape) => tank[what](shape), { file: PLAYER_FILE });
  return { name, hull: part('hull'), turret: part('turret') };
});

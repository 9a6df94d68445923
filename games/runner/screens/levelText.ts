import { Global } from '../save/Global.ts';

/** So many races are counted down; who has won them all just goes on. */
const COUNTED = 100;

/** The number of the player's classic race, as the badge shows it. */
export function levelText(): string {
  const number = Global.level + 1;
  return number > COUNTED ? `${number}` : `${number}/${COUNTED}`;
}

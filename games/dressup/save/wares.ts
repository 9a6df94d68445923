import { GameManager } from './GameManager.ts';

/** What can be owned, by the list that keeps it: garments to colour as one likes, and what they are decorated with. */
export type Ware = 'special' | 'color' | 'pattern' | 'jewelry';

export const owns = (ware: Ware, id: number) => GameManager.getIns().gameInfo[ware].includes(id);

/** Gives something to the player for good, and keeps it at once. */
export function acquire(ware: Ware, id: number): void {
  const game = GameManager.getIns();
  if (!owns(ware, id)) game.gameInfo[ware].push(id);
  game.setStorage();
}

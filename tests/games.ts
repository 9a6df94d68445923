import type { Game } from '../sdkConfig/games.ts';
import { games as cards } from '../shell/look/games.ts';

interface Place {
  x: number;
  y: number;
}

/** Where each game's first screen has the key back to the hall. */
const WAYS_BACK: Record<Game, Place> = {
  runner: { x: 70, y: 300 },
  rope: { x: 684, y: 198 },
  tank: { x: 540, y: 72 },
  dressup: { x: 68, y: 66 },
  nailsalon: { x: 567, y: 127 },
};

/** The hall's cards, by what stands on them: where each leads, and the way back. */
export const GAMES = cards.map(({ name, folder }) => ({
  name,
  folder: `${folder}/`,
  wayBack: WAYS_BACK[folder.replace('games/', '') as Game],
}));

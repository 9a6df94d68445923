interface Place {
  x: number;
  y: number;
}

/** The hall's cards, by what stands on them: where each leads, and where the game's first screen has the key back. */
export const GAMES: { name: string; folder: string; wayBack: Place }[] = [
  { name: '跑酷大赛', folder: 'games/runner/', wayBack: { x: 70, y: 300 } },
  { name: '抛绳闯关', folder: 'games/rope/', wayBack: { x: 684, y: 198 } },
  { name: '坦克狙击', folder: 'games/tank/', wayBack: { x: 540, y: 72 } },
  { name: '换装工坊', folder: 'games/dressup/', wayBack: { x: 68, y: 66 } },
  { name: '美甲小店', folder: 'games/nailsalon/', wayBack: { x: 567, y: 127 } },
];

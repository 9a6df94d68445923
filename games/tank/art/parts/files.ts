/** Where the game looks for its library and its levels. */
export const FOLDER = 'res/Scene/Conventional/';
/** Models that many levels show, in a file each for those that are needed together. */
export const PLAYER_FILE = `${FOLDER}parts/players.lh`;
export const TANK_FILE = `${FOLDER}parts/tanks.lh`;

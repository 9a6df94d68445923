/** Pictures that the game's code asks for by fixed names, by the names of their drawings. */
export const FIXED: Record<string, string> = {
  shell: 'game/Image_game_06',
  'enemy-arrow': 'game/Image_game_14',
  bar: 'game/Image_game_15',
  'bar-red': 'game/Image_game_16',
  'bar-orange': 'game/Image_game_17',
  'boss-bar': 'game/Image_game_18',
  'boss-red': 'game/Image_game_19',
  'boss-orange': 'game/Image_game_20',
  'boss-badge': 'game/Image_game_21',
  'toggle-on': 'set/common_set_on',
  'toggle-off': 'set/common_set_off',
  coins: 'bgGas',
  star: 'main/Image_main_01',
};

/** Where the game's pictures lie. */
export const FOLDER = 'UIRes/';

/** Pictures that the game's code asks for by fixed names, by the names of their drawings. */
export const FIXED: Record<string, string> = {
  coin: 'common/tips-09',
  'tips-25': 'common/tips-25',
  'music-on': 'com/music',
  'music-off': 'com/music_02',
  'sound-on': 'com/sound',
  'sound-off': 'com/sound_02',
  'shake-on': 'com/shake',
  'shake-off': 'com/shake_02',
  shoptab1: 'game/shoptab1',
  shoptab2: 'game/shoptab2',
  ...Object.fromEntries(
    ['01_1', '01_2', '02_1', '02_2', '03_1', '03_2'].map((tab) => [
      `level_tabitem_${tab}`,
      `shop/level_tabitem_${tab}`,
    ]),
  ),
  ...Object.fromEntries(['state1', 'state2', 'state3'].map((name) => [name, `res/image/${name}`])),
  ...Object.fromEntries(
    ['title_2', 'title_4', 'title_5', 'title_6'].map((name) => [name, `res/image/item/${name}`]),
  ),
};

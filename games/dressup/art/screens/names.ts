/** Pictures that the game's code asks for by fixed names, by the names of their drawings. */
export const FIXED: Record<string, string> = {
  'star-won': 'main/4-03',
  'star-missed': 'main/4-02',
  'speech-make': 'main/home-21',
  'speech-free': 'main/home-22',
  coin: 'main/home-12',
  'toggle-on': 'main/9-04',
  'toggle-off': 'main/9-05',
  tick: 'main/14-32',
  'cell-equipped': 'main/14-33',
  item: 'main/shop_15',
  'choice-on': 'common/2-13',
  'choice-off': 'common/2-14',
  'pass-video': 'common/2-19',
  'pass-plain': 'common/2-20',
  'item-on': 'main/shop_16',
};

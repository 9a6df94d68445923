/** Pictures that the game's code asks for by fixed names, by the names of their drawings. */
export const FIXED: Record<string, string> = {
  'star-won': 'main/4-03',
  'star-missed': 'main/4-02',
  'speech-make': 'main/home-21',
  'speech-free': 'main/home-22',
};

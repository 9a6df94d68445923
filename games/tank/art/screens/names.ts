import type { Layout } from '../../../../engine/flat/description.ts';

/** Pictures that the game's code asks for by fixed names, by the names of their drawings. */
const FIXED: Record<string, string> = {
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

/** Those that no layout shows, only code does. */
export const SHOWN_BY_CODE = Object.keys(FIXED);

export const FOLDER = 'UIRes/';

/** The name of a drawing's picture in the folder. */
export const fileOf = (drawing: string) => `${FIXED[drawing] ?? `kit/${drawing}`}.png`;

/** Fields of a layout that name a picture. */
const PICTURES = new Set(['skin', 'url', 'down', 'off', 'selected']);

const isDrawing = (field: string, value: unknown): value is string =>
  PICTURES.has(field) && typeof value === 'string' && value !== '' && !value.includes('/');

/** The drawings that a layout shows. */
export function drawingsIn(layout: Layout): Set<string> {
  const found = new Set<string>();
  JSON.stringify(layout, (field, value) => {
    if (isDrawing(field, value)) found.add(value);
    return value;
  });
  return found;
}

/** The layout with the files of its pictures. */
export function withFiles(layout: Layout): Layout {
  return JSON.parse(JSON.stringify(layout), (field, value) =>
    isDrawing(field, value) ? FOLDER + fileOf(value) : value,
  ) as Layout;
}

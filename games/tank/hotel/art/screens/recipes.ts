/*
 * Gathers the hotel's layouts and turns them into recipes. The names in the record also list what
 * goes into the atlas, so a layout added there reaches both.
 */
import { join } from 'node:path';
import type { Layout } from '../../../../../engine/flat/description.ts';
import { drawings } from '../../../../../tools/art/kit/pictures.ts';
import { screenRecipes } from '../../../../../tools/art/kit/screens.ts';
import { screenFile } from '../../screens/files.ts';
import { Display } from './layouts/display.ts';
import { offers } from './layouts/offers.ts';
import { Styles } from './layouts/styles.ts';

/**
 * The offers are spread last, so one named Display or Styles would replace the layout before it.
 */
const layouts: Record<string, Layout> = { Display, Styles, ...offers };

/** The hotel's screens, with an atlas of their own. */
export const screens = screenRecipes({
  game: 'tank',
  layouts,
  fileOf: screenFile,
  svg: join(import.meta.dirname, 'svg'),
  drawn: drawings(join(import.meta.dirname, '../../../art/screens/svg')),
  folder: 'UIRes/hotel/',
  fixed: {},
  atlases: { 'UIRes/hotel/screens.png': Object.keys(layouts) },
});

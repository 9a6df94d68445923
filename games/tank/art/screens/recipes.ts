import { join } from 'node:path';
import type { Layout } from '../../../../engine/flat/description.ts';
import { screenRecipes } from '../../../../tools/art/kit/screens.ts';
import { sunburstDrawings } from '../../../../tools/art/kit/sunburst.ts';
import type { Recipe } from '../../../../tools/art/recipe.ts';
import { drawBackdrop } from './backdrop.ts';
import { GameRun } from './layouts/battle.ts';
import { Box } from './layouts/chests.ts';
import { Defence } from './layouts/defence.ts';
import { BACKDROP, First } from './layouts/loading.ts';
import { Push, Sign } from './layouts/offers.ts';
import { Fail, Win } from './layouts/results.ts';
import { set } from './layouts/settings.ts';
import { PanelAddGold, Shop } from './layouts/shop.ts';
import { FIXED, FOLDER } from './names.ts';

/** A screen as another host has it, under a name of its own. No script is behind it, and nobody opens it yet. */
const bare = (screen: Layout): Record<string, Layout> => {
  const name = `${screen.name}_tt`;
  return { [name]: { ...screen, name, scripts: [] } };
};

/** The screens by their files. A picture lies in the atlas of the first one that shows it. */
const layouts: Record<string, Layout> = {
  First,
  GameRun,
  Push,
  Box,
  Win,
  Fail,
  Shop,
  PanelAddGold,
  Sign,
  set,
  Defence,
  ...bare(Box),
  ...bare(Fail),
  ...bare(Push),
  ...bare(Win),
};

export const screens: Recipe[] = [
  {
    name: 'backdrop',
    from: [],
    make: async () => ({ [BACKDROP.file]: await drawBackdrop(BACKDROP) }),
  },
  ...screenRecipes({
    game: 'tank',
    layouts,
    fileOf: (name) => `UIPanel/${name}.json`,
    svg: join(import.meta.dirname, 'svg'),
    drawn: sunburstDrawings,
    folder: FOLDER,
    fixed: FIXED,
    // What the battle shows comes with it; the rest when the first box opens.
    atlases: {
      'UIRes/first.png': ['First'],
      'UIRes/battle.png': ['GameRun', null],
      'UIRes/boxes.png': Object.keys(layouts).filter((name) => name !== 'Defence'),
      'UIRes/defence.png': ['Defence'],
    },
  }),
];

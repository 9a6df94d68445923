import type { Layout } from '../../../../engine/flat/description.ts';
import { screenRecipes } from '../../../../tools/art/kit/screens.ts';
import type { Recipe } from '../../../../tools/art/recipe.ts';
import { drawn, SVG } from './drawn.ts';
import { MainLayer } from './layouts/level.ts';
import { LoadSceneView } from './layouts/loading.ts';
import { GameStartView } from './layouts/menu.ts';
import { TryUseDialog, UISign, VideoTip } from './layouts/offers.ts';
import { ResultView, ShowOffView, UnlockNewDialog } from './layouts/results.ts';
import { SettingView } from './layouts/settings.ts';
import { ShopDialog } from './layouts/shop.ts';
import { FIXED } from './names.ts';

/** The screens by their files. A picture lies in the atlas of the first one that shows it. */
const layouts: Record<string, Layout> = {
  'gameUI/LoadSceneView': LoadSceneView,
  'gameUI/GameStartView': GameStartView,
  'gameUI/MainLayer': MainLayer,
  'gameUI/ShowOffView': ShowOffView,
  'gameUI/ResultView': ResultView,
  'gameUI/SettingView': SettingView,
  'commonUI/ShopDialog': ShopDialog,
  'commonUI/TryUseDialog': TryUseDialog,
  'commonUI/UISign': UISign,
  'commonUI/UnlockNewDialog': UnlockNewDialog,
  'commonUI/VideoTip': VideoTip,
};

export const screens: Recipe[] = screenRecipes({
  game: 'nailsalon',
  layouts,
  fileOf: (name) => `${name}.json`,
  svg: SVG,
  drawn,
  folder: '',
  fixed: FIXED,
  // The menu and the level come while the first screen is seen; the boxes when the first of them opens.
  atlases: {
    'kit/loading.png': ['gameUI/LoadSceneView'],
    'kit/play.png': ['gameUI/GameStartView', 'gameUI/MainLayer', null],
    'kit/boxes.png': Object.keys(layouts),
  },
});

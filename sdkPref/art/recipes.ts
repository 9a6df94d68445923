import type { Layout } from '../../engine/flat/description.ts';
import { games } from '../../sdkConfig/games.ts';
import { recolour } from '../../sdkRes/art/colours.ts';
import type { Made, Recipe } from '../../tools/art/recipe.ts';
import { ageBtn, fastWebSubReturnBtn, xyBtn } from './keys.ts';
import { ageAppropriate } from './privacy/ageAppropriate.ts';
import { fastISBN } from './privacy/fastISBN.ts';
import { privacyPanel } from './privacy/privacyPanel.ts';
import { verifiedPre } from './privacy/verifiedPre.ts';
import { xieyiView } from './privacy/xieyiView.ts';

/** The SDK's prefabs by the paths under which it loads them. Each game has them in its own colours. */
const prefabs: Record<string, Layout> = {
  'fastModule/fastWebSubReturnBtn.json': fastWebSubReturnBtn,
  'privacy/ageBtn.json': ageBtn,
  'privacy/fastISBN.json': fastISBN,
  'privacy/morvik_ageAppropriate.json': ageAppropriate,
  'privacy/privacyPanel.json': privacyPanel,
  'privacy/verifiedPre.json': verifiedPre,
  'privacy/xieyiView.json': xieyiView,
  'privacy/xyBtn.json': xyBtn,
};

function makePrefabs(): Made {
  const made: Made = {};
  for (const [path, layout] of Object.entries(prefabs)) {
    for (const game of games) made[`${game}/${path}`] = recolour(JSON.stringify(layout), game);
  }
  return made;
}

const recipes: Recipe[] = [{ name: 'prefabs', from: [], make: makePrefabs }];
export default recipes;

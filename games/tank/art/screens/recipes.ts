import { join } from 'node:path';
import type { Layout } from '../../../../engine/flat/description.ts';
import { looseAtlases } from '../../../../tools/art/atlas.ts';
import { dressLayout, kitFor } from '../../../../tools/art/kit/colours.ts';
import { drawings } from '../../../../tools/art/kit/pictures.ts';
import type { Recipe } from '../../../../tools/art/recipe.ts';
import { drawBackdrop } from './backdrop.ts';
import { GameRun } from './layouts/battle.ts';
import { Box } from './layouts/chests.ts';
import { BACKDROP, First } from './layouts/loading.ts';
import { Push, Sign } from './layouts/offers.ts';
import { Fail, Win } from './layouts/results.ts';
import { set } from './layouts/settings.ts';
import { PanelAddGold, Shop } from './layouts/shop.ts';
import { drawingsIn, FOLDER, fileOf, SHOWN_BY_CODE, withFiles } from './names.ts';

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
};

/** Which screens are loaded together; the rest comes when the first of them opens. */
const FIRST = ['First'];
const BATTLE = ['GameRun'];

/** Pixels of an atlas for one unit of the design. */
const DENSITY = 1.5;

/** The drawings of these screens that no earlier atlas has. */
function takeFrom(screens: string[], others: Set<string>, more: string[] = []): string[] {
  const shown = screens.flatMap((name) => (layouts[name] ? [...drawingsIn(layouts[name])] : []));
  const own = [...new Set([...shown, ...more])].filter((drawing) => !others.has(drawing));
  for (const drawing of own) others.add(drawing);
  return own.sort();
}

async function makePictures() {
  const known: Record<string, string> = { ...kitFor('tank'), ...drawings(join(import.meta.dirname, 'svg')) };
  const atlas = (names: string[]) => ({
    ...{ prefix: FOLDER, density: DENSITY },
    pictures: Object.fromEntries(
      names.map((name) => {
        const svg = known[name];
        if (!svg) throw new Error(`The screens show "${name}", which nobody has drawn`);
        return [fileOf(name), svg];
      }),
    ),
  });
  const taken = new Set<string>();
  const first = takeFrom(FIRST, taken);
  const battle = takeFrom(BATTLE, taken, SHOWN_BY_CODE);
  const boxes = takeFrom(Object.keys(layouts), taken);
  return looseAtlases({
    ...(first.length > 0 && { 'UIRes/first.png': atlas(first) }),
    'UIRes/battle.png': atlas(battle),
    ...(boxes.length > 0 && { 'UIRes/boxes.png': atlas(boxes) }),
  });
}

const written = (layout: Layout) => JSON.stringify(withFiles(dressLayout(layout, 'tank')));

export const screens: Recipe[] = [
  {
    name: 'backdrop',
    from: [],
    make: async () => ({ [BACKDROP.file]: await drawBackdrop(BACKDROP) }),
  },
  { name: 'pictures', from: ['.', '/tools/art/kit/svg'], make: makePictures },
  {
    name: 'layouts',
    from: [],
    make: () =>
      Object.fromEntries(
        Object.entries(layouts).map(([name, layout]) => [`UIPanel/${name}.json`, written(layout)]),
      ),
  },
];

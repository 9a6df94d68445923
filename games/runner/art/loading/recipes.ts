import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { looseAtlases } from '../../../../tools/art/atlas.ts';
import { drawings, KIT_FOLDER } from '../../../../tools/art/kit/pictures.ts';
import type { Recipe } from '../../../../tools/art/recipe.ts';
import { LoadingView } from './LoadingView.ts';

/** Parts of the kit that the loading screen shows. The rest comes with the other screens. */
const PARTS = /^(block-(red|yellow|green|blue)|bar-track|bar-fill)$/;
const PHOTO = 'Background';

/** The loading screen shows its pictures by their own paths, as nothing else is loaded yet. */
function withPaths(): string {
  const path = (name: string) => (name === PHOTO ? `ui/${name}.jpg` : `ui/${name}.png`);
  return JSON.stringify(LoadingView, (key, value) => (key === 'skin' ? path(value) : value));
}

export const loading: Recipe[] = [
  {
    name: 'loading',
    from: ['.', '/tools/art/kit/svg'],
    async make() {
      const parts = Object.entries(drawings(KIT_FOLDER)).filter(([name]) => PARTS.test(name));
      const pictures = Object.fromEntries(parts.map(([name, svg]) => [`${name}.png`, svg]));
      return {
        'LoadingView.json': withPaths(),
        'ui/Background.jpg': readFileSync(join(import.meta.dirname, 'Background.jpg')),
        ...(await looseAtlases({ 'ui/loading.png': { prefix: 'ui/', pictures } }, 2)),
      };
    },
  },
];

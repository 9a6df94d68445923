import type { Recipe } from '../../../../tools/art/recipe.ts';
import { drawBackground } from './background.ts';
import { LoadingView } from './LoadingView.ts';

const PHOTO = 'Background';

/** The loading screen shows its pictures by their own paths, as nothing else is loaded yet. */
function withPaths(): string {
  const path = (name: string) => (name === PHOTO ? `ui/${name}.jpg` : `ui/${name}.png`);
  return JSON.stringify(LoadingView, (key, value) => (key === 'skin' ? path(value) : value));
}

export const loading: Recipe[] = [
  {
    name: 'loading',
    from: [],
    make: async () => ({ 'LoadingView.json': withPaths(), 'ui/Background.jpg': await drawBackground() }),
  },
];

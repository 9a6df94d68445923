import type { DepOptimizationOptions } from 'vite';
import pack from '../../package.json' with { type: 'json' };

/** One of its files is also asked for by itself: a bundle would hold it twice. */
const AS_IT_IS = ['@dimforge/rapier3d'];

/**
 * The libraries that Vite bundles before the first page asks for them. With the list given, it never
 * finds a new one in the middle and reloads the page or fails a test.
 */
export const libraries: DepOptimizationOptions = {
  include: [
    ...Object.keys(pack.dependencies).filter((name) => !AS_IT_IS.includes(name)),
    'pixi.js/unsafe-eval',
  ],
  exclude: AS_IT_IS,
  noDiscovery: true,
};

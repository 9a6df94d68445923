import type { DepOptimizationOptions } from 'vite';
import pack from '../../package.json' with { type: 'json' };

/**
 * The libraries that Vite bundles before the first page asks for them. With the list given, it never
 * finds a new one in the middle and reloads the page or fails a test.
 */
export const libraries: DepOptimizationOptions = {
  include: Object.keys(pack.dependencies),
  noDiscovery: true,
};

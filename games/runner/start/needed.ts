import { type LoadOptions, loader } from '../../../engine/load/loader.ts';

/**
 * Brings files without which there is no race. The player is told when they can't be had and may try
 * again; going on without them leads nowhere, so he is asked anew.
 */
export async function bringNeeded(paths: string[], options?: LoadOptions): Promise<void> {
  while (!(await loader.load(paths, options)));
}

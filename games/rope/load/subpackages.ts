import { bringParts as bring } from '../../../common/start/bringParts.ts';

/** Parts of the game that some hosts load apart, with the folders in which they put them. */
export const LoadSubpackagesConfig = {
  subpackages: ['res', 'Prefab1', 'Prefab2', 'Prefab3'].map((name) => ({ name, root: `${name}/` })),
} as const;

/** Parts that lie on other servers; none so far. */
export const CDNSubpackagesConfig: { CDNURLs: readonly { name: string; root: string }[] } = { CDNURLs: [] };

/** Lets a host that keeps the game in parts load all of them; elsewhere they are there already. */
export const bringParts = (): Promise<void> =>
  bring(LoadSubpackagesConfig.subpackages.map(({ name }) => name));

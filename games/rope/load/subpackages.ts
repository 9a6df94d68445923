import { PlatformT } from '../../../sdk/index.ts';

/** Parts of the game that some hosts load apart, with the folders in which they put them. */
export const LoadSubpackagesConfig = {
  subpackages: ['res', 'Prefab1', 'Prefab2', 'Prefab3'].map((name) => ({ name, root: `${name}/` })),
} as const;

/** Parts that lie on other servers; none so far. */
export const CDNSubpackagesConfig: { CDNURLs: readonly { name: string; root: string }[] } = { CDNURLs: [] };

/** How often a host is asked for a part. What it still lacks then, the loader misses, and asks the player. */
const TRIES = 3;

/** Lets a host that keeps the game in parts load all of them; elsewhere they are there already. */
export async function bringParts(): Promise<void> {
  await Promise.all(LoadSubpackagesConfig.subpackages.map(({ name }) => bringPart(name)));
}

async function bringPart(name: string): Promise<void> {
  for (let left = TRIES; left > 0; left--) {
    const there = await PlatformT.LoadSubPKG(name).then(
      () => true,
      () => false,
    );
    if (there) return;
  }
}

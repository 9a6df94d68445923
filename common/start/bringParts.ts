import { PlatformT } from '../../sdk/index.ts';

/** How often a host is asked for a part. What it still lacks then, the loader misses, and asks the player. */
const TRIES = 3;

/** Lets a host that keeps a game in parts load these; elsewhere they are there already. */
export async function bringParts(names: readonly string[]): Promise<void> {
  await Promise.all(names.map(bringPart));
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

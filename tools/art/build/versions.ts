import { createHash } from 'node:crypto';
import { readdirSync, readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import type { Versions } from '../../../engine/load/places.ts';
import { sharedPictures } from '../../../sdkConfig/pictures.ts';
import { writeWhole } from './memory.ts';
import { BUILT, filesBelow, ROOT } from './paths.ts';

/** Lists, for each game, the files that it may ask for, each under a name that changes with its content. */
export const VERSIONS = 'version.json';

export function writeVersions(): void {
  const prints = new Map<string, string>();
  const printOf = (file: string) => {
    const known =
      prints.get(file) ??
      createHash('sha256')
        .update(readFileSync(join(ROOT, file)))
        .digest('hex');
    prints.set(file, known);
    return known.slice(0, 8);
  };
  for (const game of readdirSync(join(ROOT, BUILT, 'games'))) {
    const folder = `${BUILT}/games/${game}/`;
    if (filesBelow(folder).every((file) => file === folder + VERSIONS)) {
      // The game is gone.
      rmSync(join(ROOT, folder), { recursive: true });
      continue;
    }
    // Where the games' paths lead: to the game's own folder, and to the SDK's in the colours of the game.
    const places = [
      [folder, ''],
      [`${BUILT}/sdkPref/${game}/`, 'sdkPref/'],
      [`${BUILT}/sdkRes/${game}/`, 'sdkRes/'],
      ...sharedPictures.map((name) => [`${BUILT}/sdkRes/${name}`, `sdkRes/${name}`] as const),
    ] as const;
    const versions: Versions = {};
    for (const [place, beginning] of places)
      for (const file of filesBelow(place)) {
        const path = beginning + file.slice(place.length);
        if (path !== VERSIONS) versions[path] = `${path}?v=${printOf(file)}`;
      }
    const text = JSON.stringify(versions);
    if (text !== read(folder + VERSIONS)) writeWhole(join(ROOT, folder, VERSIONS), text);
  }
}

function read(file: string): string | undefined {
  try {
    return readFileSync(join(ROOT, file), 'utf8');
  } catch {
    return undefined;
  }
}

import { loader } from '../../../engine/load/loader.ts';
import { sharedPictures } from '../../../sdkConfig/pictures.ts';
import type { Game } from '../../../shell/look/games.ts';
import { webRoot } from '../webRoot.ts';

/** Says where the SDK's prefabs and pictures lie. Each game sees them in its own colours. */
export function mountFolders({ game }: { game: Game }): void {
  const root = webRoot();
  loader.mount('sdkPref/', `${root}sdkPref/${game}/`);
  loader.mount('sdkRes/', `${root}sdkRes/${game}/`);
  for (const folder of sharedPictures) loader.mount(`sdkRes/${folder}`, `${root}sdkRes/${folder}`);
}

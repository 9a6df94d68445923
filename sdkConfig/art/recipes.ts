import type { Made, Recipe } from '../../tools/art/recipe.ts';
import { allGames } from '../games.ts';
import { hostGlobals, hostRecords } from '../hosts.ts';

/**
 * The settings as small scripts that a host's page runs before the game, so that they can be changed
 * without building anything.
 */
function makeScripts(): Made {
  const made: Made = {};
  for (const game of allGames) {
    const globals = Object.entries(hostGlobals(game));
    made[`${game}/SdkAdConfigData.js`] = globals
      .map(([name, value]) => assign(`window.${name}`, value))
      .join('');
    for (const [host, record] of Object.entries(hostRecords(game))) {
      made[`${game}/ad/tavoAd_${host}.js`] = `window.tavoAd ||= {};\n${assign(`tavoAd.${host}`, record)}`;
    }
  }
  return made;
}

function assign(name: string, value: unknown): string {
  return `${name} = ${JSON.stringify(value, null, 2)};\n`;
}

const recipes: Recipe[] = [{ name: 'scripts for hosts', from: [], make: makeScripts }];
export default recipes;

import type { Made, Recipe } from '../../../../tools/art/recipe.ts';
import { gloves, hooks, watches } from './goods.ts';

const FOLDER = 'res/ConfigJson/';

/** Tables as the game reads them. They are small: packing them would gain nothing. */
function writeTables(tables: Record<string, unknown>): Made {
  return Object.fromEntries(
    Object.entries(tables).map(([name, data]) => [
      `${FOLDER}${name}.json`,
      JSON.stringify({ zip: false, data }),
    ]),
  );
}

export const tables: Recipe[] = [
  {
    name: 'tables',
    from: ['../hand/pictures'],
    make: () =>
      writeTables({
        GroveConfig: gloves,
        ClockConfig: watches,
        HookConfig: hooks,
        // Pledged to tools: the game loads them with the others and reads nothing from them.
        SceneNodeConfig: [],
        TestConfig: [],
        TestConst: {},
      }),
  },
];

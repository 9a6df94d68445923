import type { Recipe } from '../../../../tools/art/recipe.ts';
import { PIECES } from '../course/pieces/index.ts';
import { RIVAL_PLACES } from '../course/rivals.ts';
import { COURSES, levelRow } from './courses.ts';
import { SHOP } from './shop.ts';

const FOLDER = 'res/subpackage/GameData/';
const table = (name: string, list: string, rows: object[]) => ({
  [`${FOLDER}${name}.json`]: JSON.stringify({ [list]: rows }),
});

/** All rivals run straight on, as fast as the player would. */
const RIVALS = {
  ID: 'AI1',
  Level: 1,
  StartDelay: 0,
  WaitProb: 0,
  WaitTime: 0,
  IgnoreProb: 0,
  FailedIgnoreProb: 0,
};

export const tables: Recipe[] = [
  {
    name: 'tables',
    from: ['../screens/svg/spray'],
    make: () => ({
      ...table('LevelData', 'LevelDataList', COURSES.map(levelRow)),
      ...table(
        'RoadData',
        'RoadDataList',
        Object.keys({ ...PIECES, ...RIVAL_PLACES }).map((name) => ({
          RoadID: `Stage${name}`,
          RoadRes: `Stage${name}`,
        })),
      ),
      ...table('AIData', 'AIDataList', [RIVALS]),
      ...table('NameData', 'namelist', [{ name: '小明' }]),
      ...table('ShopIndexData', 'ShopDataList', SHOP.skins),
      ...table('ShopDanceData', 'ShopDataList', SHOP.trails),
      ...table('ShopTypeData', 'ShopDataList', SHOP.sprays),
    }),
  },
];

/*
 * Gathers the layouts and their pictures into one package for the art tools. The exported recipe
 * lists the source folders and hands over makePackage, which collects the drawings, finds their
 * slices and passes all of it to uiPackage.
 */
import { join } from 'node:path';
import type { PanelLayout } from '../../../../engine/flat/description.ts';
import { drawings, KIT_FOLDER } from '../../../../tools/art/kit/pictures.ts';
import { sliceOf } from '../../../../tools/art/kit/slices.ts';
import type { Recipe } from '../../../../tools/art/recipe.ts';
import { uiPackage } from '../../../../tools/art/uiPackage.ts';
import { drawTrail } from '../runners/trails/picture.ts';
import { TRAILS } from '../runners/trails/trails.ts';
import { settings, speedUpView } from './layouts/boxes.ts';
import { mainMenu } from './layouts/menu.ts';
import { olderScreens } from './layouts/older.ts';
import { classicResult, dailyResult } from './layouts/results.ts';
import { shopParts, store } from './layouts/shop.ts';

const components: Record<string, PanelLayout> = {
  MainMenu: mainMenu,
  speedUpView,
  Setting: settings,
  Store: store,
  ...shopParts,
  Panel_End_mode1: classicResult,
  Panel_End_mode2: dailyResult,
  ...olderScreens,
};

/** Pixels of the atlas for one unit of the design. */
const DENSITY = 1.5;

/** Logos and emblems of the four daily cups and sprays go by their numbers: `spray_7`. */
const NUMBERED = /^(logo|emblem|spray)-0?(\d+).*$/;

async function makePackage() {
  // Anything after the number is dropped: spray-07-star becomes spray_7. Two files with the same
  // kind and number would end as one, the later.
  const own = Object.entries(drawings(join(import.meta.dirname, 'svg'))).map(([name, svg]) => [
    name.replace(NUMBERED, '$1_$2'),
    svg,
  ]);
  const trails = TRAILS.map((look, number) => [`trail_${number}`, drawTrail(look)]);
  const pictures = { ...drawings(KIT_FOLDER), ...Object.fromEntries([...own, ...trails]) };
  // Only pictures that sliceOf knows get an entry. Own drawings and trails were spread after the
  // kit's, so they replace kit pictures of the same name.
  const slices = Object.fromEntries(
    Object.keys(pictures).flatMap((name) => (sliceOf(name) ? [[name, sliceOf(name)]] : [])),
  );
  return uiPackage('res/pui/Kestrin', { components, pictures, slices, density: DENSITY });
}

export const screens: Recipe[] = [
  {
    name: 'screens',
    from: ['.', '../../../../tools/art/kit'],
    make: makePackage,
  },
];

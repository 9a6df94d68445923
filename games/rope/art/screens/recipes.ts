/*
 * Gathers the layouts and pictures of the game's screens into recipes, each a name with a function
 * that makes its files when called. Layouts are dressed in the colours of the rope game on their
 * way out, whether they go into the package or into a file of their own.
 */
import { join } from 'node:path';
import type { Layout } from '../../../../engine/flat/description.ts';
import type { Slice } from '../../../../engine/flat/skins.ts';
import { looseAtlases } from '../../../../tools/art/atlas.ts';
import { dressLayout, kitFor } from '../../../../tools/art/kit/colours.ts';
import { drawings } from '../../../../tools/art/kit/pictures.ts';
import { sliceOf } from '../../../../tools/art/kit/slices.ts';
import type { Recipe } from '../../../../tools/art/recipe.ts';
import { uiPackage } from '../../../../tools/art/uiPackage.ts';
import { drawGloaters, GLOATERS_FILE } from './gloaters.ts';
import { drawIcons } from './icons.ts';
import * as boxes from './layouts/boxes.ts';
import { dormant } from './layouts/dormant.ts';
import { PGameLoading } from './layouts/loading.ts';
import { endRectangles } from './layouts/multiplier.ts';
import * as play from './layouts/play.ts';
import * as results from './layouts/results.ts';
import * as shop from './layouts/shop.ts';
import * as skins from './layouts/skins.ts';
import * as start from './layouts/start.ts';
import { makeWhiteScreen, whiteScreenParts } from './whiteScreen.ts';

/**
 * Whole modules are spread here, so whatever a layout file exports becomes a component under its
 * export name; helpers there must stay unexported. On equal names the later entry wins.
 * PGameLoading is taken singly because its module also exports the white screen's layout, which
 * goes its own way.
 */
const components: Record<string, Layout> = {
  ...start,
  ...play,
  ...boxes,
  ...results,
  ...skins,
  ...shop,
  PGameLoading,
  ...dormant,
};

/** Pixels of the atlas for one unit of the design. */
const DENSITY = 1.5;

const dressed = (layout: Layout) => dressLayout(layout, 'rope');

/** Parts of this game alone that stretch. */
const OWN_SLICES: Record<string, Slice> = { drawer: [10, 50, 70, 50] };

function makePackage() {
  // The game's own drawings come second, so one with the same name replaces the kit's picture.
  const pictures = { ...kitFor('rope'), ...drawings(join(import.meta.dirname, 'svg')) };
  // Pictures without a slice give an empty list and so drop out; OWN_SLICES is spread after these
  // and wins on equal names.
  const kitSlices = Object.keys(pictures).flatMap((name) => (sliceOf(name) ? [[name, sliceOf(name)]] : []));
  return uiPackage('res/PUI/GameMain', {
    components: Object.fromEntries(Object.entries(components).map(([name, part]) => [name, dressed(part)])),
    pictures,
    slices: { ...Object.fromEntries(kitSlices), ...OWN_SLICES },
    density: DENSITY,
    ending: 'bin',
  });
}

export const screens: Recipe[] = [
  { name: 'screens', from: ['.', '/tools/art/kit'], make: makePackage },
  {
    name: 'multiplier bar',
    from: [],
    // This layout is no component of the package; it is written as a JSON file of its own.
    make: () => ({ 'endRectangles.json': JSON.stringify(dressed(endRectangles)) }),
  },
  {
    name: 'single pictures',
    from: ['../hand', '../hooks', '../watches', 'svg/loading', '/tools/art/kit/svg'],
    make: async () =>
      looseAtlases({ 'ui/loading.png': whiteScreenParts(), 'ui/icons.png': await drawIcons() }),
  },
  { name: 'gloaters', from: [], make: async () => ({ [GLOATERS_FILE]: await drawGloaters() }) },
  { name: 'white screen', from: ['../hand'], make: makeWhiteScreen },
];

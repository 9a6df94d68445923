import { WIN_COINS } from '../../tables/pay.ts';
import type { GroveRow, ModelRow } from '../../tables/rows.ts';
import { glovePictures } from '../hand/pictures.ts';
import type { HookName } from '../hooks/hooks.ts';
import type { WatchName } from '../watches/watches.ts';

/**
 * Everything that the hand can wear, with its price in wins that are paid without a video. A shop stand comes
 * every ten levels and shows four of these, so a visit brings three or four new things: one for every three
 * levels, and chests and videos on top. What comes first in each list is owned from the beginning.
 */
const GLOVES: Record<string, number> = {
  '1default_Pattern': 0,
  '2dots_Pattern': 1,
  '3stripes_Pattern': 1.5,
  '4checker_Pattern': 2,
  '5target_Pattern': 2,
  '6ghost_Pattern': 3,
  '7jelly_Pattern': 3,
  '8flame_Pattern': 4,
  '9candy_Pattern': 3.5,
};
/** What any other glove in `art/hand/pictures/` costs. */
const OTHER_GLOVE = 3;

const WATCHES: Record<WatchName, number> = {
  OriginalWatch: 0,
  Doughnut_Watch: 2,
  Star_Watch: 3,
  Gold_Watch: 5,
};

const HOOKS: Record<Exclude<HookName, 'Magnet'>, number> = {
  Arrow: 0,
  Claw: 1.5,
  Fist: 2,
  Grappling_Hook: 2.5,
  Knuckles: 2.5,
  Red_Bomb: 3,
  Sai: 3.5,
  Saw: 4,
  Spike_Brick: 5,
};

const price = (wins: number) => wins * WIN_COINS;

function gloveRows(): GroveRow[] {
  const drawn = Object.keys(glovePictures());
  const missing = Object.keys(GLOVES).find((name) => !drawn.includes(name));
  if (missing) throw new Error(`The shop has a glove "${missing}", which nobody has drawn`);
  return drawn.map((name) => ({ texture: name, ui: name, price: price(GLOVES[name] ?? OTHER_GLOVE) }));
}

export const gloves = gloveRows();
const rows = (goods: Record<string, number>): ModelRow[] =>
  Object.entries(goods).map(([model, wins]) => ({ model, ui: model, price: price(wins) }));
export const watches = rows(WATCHES);
export const hooks = rows(HOOKS);

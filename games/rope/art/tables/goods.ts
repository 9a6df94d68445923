import { WIN_COINS } from '../../tables/pay.ts';
import type { GroveRow, ModelRow } from '../../tables/rows.ts';
import { glovePictures } from '../hand/pictures.ts';
import { GOODS as HOOK_NAMES, type HookName } from '../hooks/hooks.ts';
import { WATCHES, type WatchName } from '../watches/watches.ts';

/**
 * Everything that the hand can wear, with its price in wins that are paid without a video. A shop stand comes
 * every ten levels and shows four of these, so a visit brings three or four new things: one for every three
 * levels, and chests and videos on top. What comes first in each list is owned from the beginning.
 */
const GLOVE_WINS: Record<string, number> = {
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

const WATCH_WINS: Partial<Record<WatchName, number>> = {
  OriginalWatch: 0,
  Doughnut_Watch: 2,
  Star_Watch: 3,
  Gold_Watch: 5,
};

const HOOK_WINS: Partial<Record<Exclude<HookName, 'Magnet'>, number>> = {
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

/** What is drawn, but not named above. */
const OTHER_WINS = 3;

/** Records keep whole coins only, and 2.3 wins are a hair less than 230. */
const coins = (wins: number) => Math.round(wins * WIN_COINS);

/** All that is drawn: first what the table names, in its order. */
function priced(drawn: string[], wins: Record<string, number>): { ui: string; price: number }[] {
  const missing = Object.keys(wins).find((name) => !drawn.includes(name));
  if (missing) throw new Error(`The shop has a "${missing}", which nobody has drawn`);
  const names = new Set([...Object.keys(wins), ...drawn]);
  return [...names].map((name) => ({ ui: name, price: coins(wins[name] ?? OTHER_WINS) }));
}

export const gloves: GroveRow[] = priced(Object.keys(glovePictures()), GLOVE_WINS).map((row) => ({
  texture: row.ui,
  ...row,
}));
const models = (rows: ReturnType<typeof priced>): ModelRow[] =>
  rows.map((row) => ({ model: row.ui, ...row }));
export const watches = models(priced(Object.keys(WATCHES), WATCH_WINS));
export const hooks = models(priced(HOOK_NAMES, HOOK_WINS));

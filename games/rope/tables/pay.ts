import { MomentaryOffer } from '../../../common/screens/MomentaryOffer.ts';

// What the player earns. Prices are set against it in art/tables/goods.ts.

/** Coins of a win without a video; the multiplier bar pays them several times. */
export const WIN_COINS = 100;
/** Coins of a win for the video beside the bar. */
export const VIDEO_WIN_COINS = 200;
/** Coins of the side bar that some hosts have, and how many times as many a video there brings. */
export const SIDE_BAR_COINS = 100;
export const SIDE_BAR_VIDEO_TIMES = 3;
/** What lies in the chests of the treasure room, in any order. */
export const CHEST_COINS = [100, 200, 300];

/** What a video gives for this level alone. */
export const REVIVE = new MomentaryOffer('rope.revive');
export const SKIP_LEVEL = new MomentaryOffer('rope.skip');
export const WEAR_MAGNET = new MomentaryOffer('rope.magnet');

import { DAILY_FROM_LEVEL, GOLD_FOR_WIN } from '../../race/pay.ts';
import { FIRST_PRIZE, UnlockType } from '../../tables/kinds.ts';
import { LOOKS } from '../runners/looks.ts';
import { sprays } from '../runners/sprays.ts';
import { TRAILS } from '../runners/trails/trails.ts';

/** A row of a shop table, in the game's own words and forms. */
interface Row {
  ID: number;
  /** "0" is bought for gold, "1" won in the daily challenge. */
  unlockShopType: '0' | '1';
  /** The price in gold, or the classic course from which the challenge is open. */
  UseVar: number;
  /** Any item can also be had for videos: "2" … */
  unlockShopTypeSub: '2';
  /** … and so many of them. */
  UseVarSub: number;
  IconUrl: string;
  /** What the shop offers: 0 gold and videos, 1 the challenge and videos. */
  lockType: 0 | 1;
}

/** Prices are counted in races that were won. */
const RACE = GOLD_FOR_WIN;

type Goods = Pick<Row, 'unlockShopType' | 'UseVar' | 'UseVarSub' | 'lockType'>;

/** Goods for gold. The first costs so many races, and each one after it a little more than the one before. */
function forGold(count: number, races: number, more: number, videos: (nth: number) => number): Goods[] {
  return Array.from({ length: count }, (_, nth) => ({
    unlockShopType: '0',
    UseVar: Math.round((races + nth * more) * 2) * (RACE / 2),
    UseVarSub: videos(nth),
    lockType: 0,
  }));
}

const PRIZES = 12;
/** Prizes of the four daily cups: of each three, the last are the rarest. */
const prizes = (videos: number): Goods[] =>
  Array.from({ length: PRIZES }, (_, nth) => ({
    unlockShopType: '1',
    UseVar: DAILY_FROM_LEVEL + 1,
    UseVarSub: videos + (nth % 3),
    lockType: 1,
  }));

const numbered = (goods: Goods[], icon: (at: number) => string): Row[] =>
  goods.map((each, ID) => ({ ID, unlockShopTypeSub: '2', IconUrl: icon(ID), ...each }));

/** So many come before the prizes; whatever is added to the lists comes after them. */
const FIRST = FIRST_PRIZE[UnlockType.StoreIndex];
const FIRST_TRAILS = FIRST_PRIZE[UnlockType.DanceIndex];
const FIRST_SPRAYS = FIRST_PRIZE[UnlockType.StoreType];

/** Everything that the shop sells. An item's place is its number everywhere, and the first are owned from the start. */
export const SHOP: Record<'skins' | 'trails' | 'sprays', Row[]> = {
  skins: numbered(
    [
      ...forGold(FIRST, 3, 0.75, (nth) => 1 + Math.floor(nth / 4)),
      ...prizes(4),
      // The finest, for whoever has everything else.
      ...forGold(LOOKS.length - FIRST - PRIZES, 16, 2, (nth) => 5 + Math.floor(nth / 4)),
    ],
    (at) => `${at + 1}`,
  ),
  trails: numbered(
    [
      ...forGold(FIRST_TRAILS, 2, 1, (nth) => 1 + Math.floor(nth / 3)),
      ...prizes(3),
      ...forGold(TRAILS.length - FIRST_TRAILS - PRIZES, 10, 1, (nth) => 4 + Math.floor(nth / 3)),
    ],
    (at) => `trail_${at}`,
  ),
  sprays: numbered(
    [
      ...forGold(FIRST_SPRAYS, 1, 0.5, (nth) => 1 + Math.floor(nth / 6)),
      ...prizes(2),
      ...forGold(sprays().length - FIRST_SPRAYS - PRIZES, 9, 1, (nth) => 4 + Math.floor(nth / 3)),
    ],
    (at) => `spray_${at}`,
  ),
};

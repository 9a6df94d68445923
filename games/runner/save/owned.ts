import { storage } from '../../../engine/storage.ts';
import { GameData } from '../tables/GameData.ts';
import { UnlockType } from '../tables/kinds.ts';
import { readCount } from './texts.ts';

/** What the player owns of a shop category: one character per item, "1" for owned. */
export interface OwnedList {
  key: string;
  /** How long it is when a new player begins; it grows with what the shop sells. */
  length: number;
}

export const OWNED: Record<UnlockType, OwnedList> = {
  [UnlockType.StoreIndex]: { key: 'StoreIndexList', length: 53 },
  [UnlockType.DanceIndex]: { key: 'DanceIndexList', length: 28 },
  [UnlockType.StoreType]: { key: 'StoreTypeList', length: 28 },
};

/** Early versions knew fewer runners; their lists are this long at most. */
const SHORT_LIST = 34;
const NEW_RUNNERS = 25;

/** A new player owns the first item alone. */
export function firstOwned({ length }: OwnedList): string {
  return '1'.padEnd(length, '0');
}

export function readOwned(kind: UnlockType): string {
  const list = OWNED[kind];
  // What is damaged costs the player nothing beside it, and never the first item.
  const text = storage.get(list.key)?.replace(/[^1]/g, '0').replace(/^0/, '1') || firstOwned(list);
  if (kind !== UnlockType.StoreIndex || text.length > SHORT_LIST) return text;
  const longer = text + '0'.repeat(NEW_RUNNERS);
  storage.set(list.key, longer);
  return longer;
}

/** The number of the item that is worn, from 0. One that no shop has ever sold counts as the first. */
export function readWorn(key: string, kind: UnlockType): number {
  const item = readCount(key);
  return item < Math.max(OWNED[kind].length, readOwned(kind).length) ? item : 0;
}

/** Whether the shop has an item of that number. */
export const isSold = (kind: UnlockType, index: number): boolean =>
  index >= 0 && index < Math.max(OWNED[kind].length, GameData.shopDataDic[kind].length);

/** The list with one more item owned. */
export function withItem(owned: string, index: number): string {
  return `${owned.slice(0, index).padEnd(index, '0')}1${owned.slice(index + 1)}`;
}

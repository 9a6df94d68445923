import { Global } from '../../save/Global.ts';
import { GameData } from '../../tables/GameData.ts';
import { UnlockShopType, UnlockType } from '../../tables/kinds.ts';
import type { ShopData } from '../../tables/rows.ts';

/** Where the equipped item of a category is kept. */
const EQUIPPED = {
  [UnlockType.StoreIndex]: 'SkinIndex',
  [UnlockType.DanceIndex]: 'DanceIndex',
  [UnlockType.StoreType]: 'SkinType',
} as const;

export const equipped = (kind: UnlockType): number => Global[EQUIPPED[kind]];

/** Lets the player's runner wear an item from now on. */
export function equip(kind: UnlockType, index: number): void {
  Global[EQUIPPED[kind]] = index;
  Global.saveScore();
}

/** Number under which the videos watched for an item are counted. */
export const videoNumber = (kind: UnlockType, index: number): number => kind * 100 + index;

/** Counts a watched video for an item. With the last one that it takes, the player owns the item. */
export function countVideo(kind: UnlockType, index: number): void {
  const number = videoNumber(kind, index);
  Global.AddVideoNum(number);
  const row = GameData.shopDataDic[kind][index];
  if (row && Global.GetVideoNum(number) >= row.UseVarSub) Global.Unlock(kind, index);
}

/** Whether the player could have an item now for his gold or his level. */
export function isUseUnlock({ unlockShopType, UseVar }: ShopData): boolean {
  if (unlockShopType === UnlockShopType.Gold) return Global.Gold >= UseVar;
  return unlockShopType === UnlockShopType.level && Global.level >= UseVar;
}

/** Whether a category holds something that the player could have now. */
export function TabIsUnlock(kind: UnlockType): boolean {
  return GameData.shopDataDic[kind]
    .slice(0, 28)
    .some((row, index) => !Global.IsUnlock(kind, index) && isUseUnlock(row));
}

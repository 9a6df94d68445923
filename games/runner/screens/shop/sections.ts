import { SdkNativeUtils } from '../../../../sdk/index.ts';
import { Global } from '../../save/Global.ts';
import { GameData } from '../../tables/GameData.ts';
import { FIRST_PRIZE, UnlockType } from '../../tables/kinds.ts';

/** Items that follow one another: from the first up to, but without, the end. */
export type Run = [from: number, end: number];

/** A heading of the shop's list, with the items below it. */
export interface Section {
  header: string;
  items: Run[];
  /** What the heading says; those of the daily prizes show their cup instead. */
  title?: string;
}

/** A skin that some phones' stores don't allow. */
const KEPT_BACK = 22;

/** The four daily cups have three prizes each. */
const CUPS = ['store_com_lan', 'store_com_cheng', 'store_com_hui', 'store_com_lv'];
const IN_CUP = 3;

/** The sections of a category: what is sold, and the prizes. The finest skins come first, on their own. */
export function sectionsOf(kind: UnlockType): Section[] {
  const first = FIRST_PRIZE[kind];
  const early: Run = [0, first];
  const late: Run = [first + CUPS.length * IN_CUP, GameData.shopDataDic[kind].length];
  const cups = CUPS.map((header, cup): Section => {
    const from = first + cup * IN_CUP;
    return { header, items: [[from, from + IN_CUP]] };
  });
  const sold = (title: string, ...items: Run[]) => ({ header: 'store_com_zi', title, items });
  if (kind === UnlockType.StoreIndex)
    return [{ header: 'store_com_jp', items: [late] }, sold('皮肤', early), ...cups];
  return [sold(kind === UnlockType.DanceIndex ? '特效' : '喷漆', early, late), ...cups];
}

/** How many items a section shows. */
export function countOf({ items }: Section, kind: UnlockType): number {
  const hides = ([from, end]: Run) => isKeptBack(kind, KEPT_BACK) && from <= KEPT_BACK && KEPT_BACK < end;
  return items.reduce((sum, run) => sum + run[1] - run[0] - (hides(run) ? 1 : 0), 0);
}

/** How many of these items the player has. */
export function ownedIn(items: Run[], kind: UnlockType): number {
  let owned = 0;
  for (const [from, end] of items)
    for (let index = from; index < end; index++)
      if (!isKeptBack(kind, index)) owned += Global.IsUnlock(kind, index);
  return owned;
}

export function isKeptBack(kind: UnlockType, index: number): boolean {
  return kind === UnlockType.StoreIndex && index === KEPT_BACK && SdkNativeUtils.isNative;
}

import { MainDataProxy } from '../../save/MainDataProxy.ts';
import { ClockDataProxy } from '../../tables/ClockDataProxy.ts';
import { GroveDataProxy } from '../../tables/GroveDataProxy.ts';
import { HookConfigProxy } from '../../tables/HookConfigProxy.ts';
import type { RandomItemData } from '../../tables/RandomItemData.ts';
import { type SkinRow, skinName } from '../../tables/rows.ts';
import { SkinType } from '../../tables/SkinType.ts';

/** Every watch, glove and hook that the player doesn't own yet, in the order of the tables. */
export function notOwned(): RandomItemData[] {
  const { ClockList, GroveList, HookList } = MainDataProxy.instance.data;
  return [
    ...missing(ClockDataProxy.instance.dataList, ClockList, SkinType.Clock),
    ...missing(GroveDataProxy.instance.dataList, GroveList, SkinType.Grove),
    ...missing(HookConfigProxy.instance.dataList, HookList, SkinType.Hook),
  ];
}

export const isOwned = (name: string) => !notOwned().some(({ m_ItemData }) => skinName(m_ItemData) === name);

function missing(rows: readonly SkinRow[], owned: readonly string[], kind: SkinType): RandomItemData[] {
  const left = rows.filter((row) => !owned.includes(skinName(row)));
  return left.map((row) => ({ m_ItemData: row, m_Itemtype: kind }));
}

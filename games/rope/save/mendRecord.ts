import { KEYS } from '../play/rules.ts';
import { ClockDataProxy } from '../tables/ClockDataProxy.ts';
import { GroveDataProxy } from '../tables/GroveDataProxy.ts';
import { HookConfigProxy } from '../tables/HookConfigProxy.ts';
import { type SkinRow, skinName } from '../tables/rows.ts';
import { countWin } from './countWin.ts';
import { MainData } from './MainData.ts';

const MAGNET = 'Magnet';
const MOST_HOOKS = 3;

/**
 * Gives what was won and not taken yet, and puts right what no game has written: without a hook at the hand, nobody
 * could play on.
 */
export function mendRecord(data: MainData): void {
  const first = new MainData();
  // Whoever has left before the win was counted, or before he had taken his coins.
  if (data.isWon) countWin(data);
  if (data.due > 0) Object.assign(data, { money: data.money + data.due, due: 0 });
  if (data.isRoomDue) data.keyNum = KEYS;
  const hooks = HookConfigProxy.instance.dataList;
  if (data.HookNumber < 1 || data.HookNumber > MOST_HOOKS) data.HookNumber = first.HookNumber;
  if (data.LastHook && !isReal(hooks, data.LastHook)) data.LastHook = first.LastHook;
  // The magnet is lent for one throw.
  const isSound = data.HookModel === MAGNET ? data.LastHook !== '' : isReal(hooks, data.HookModel);
  if (!isSound) data.HookModel = first.HookModel;
  if (!isReal(ClockDataProxy.instance.dataList, data.ClockName)) data.ClockName = first.ClockName;
  if (!isReal(GroveDataProxy.instance.dataList, data.GroveName)) data.GroveName = first.GroveName;
  for (const list of ['HookList', 'ClockList', 'GroveList'] as const) {
    const missing = first[list].filter((name) => !data[list].includes(name));
    if (missing.length > 0) data[list] = [...missing, ...data[list]];
  }
}

/** A table that could not be read knows of nothing, and takes nothing away. */
const isReal = (rows: readonly SkinRow[], name: string) =>
  rows.length === 0 || rows.some((row) => skinName(row) === name);

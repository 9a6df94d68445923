import type { Bar } from '../../../../engine/flat/Bar.ts';
import type { Holder } from '../../../../engine/flat/Holder.ts';
import type { Label } from '../../../../engine/flat/Label.ts';
import type { Node2D } from '../../../../engine/flat/Node2D.ts';
import type { Slot } from '../../../../engine/flat/Slot.ts';
import { REWARD_SLOT, UICameraController } from '../../preview/UICameraController.ts';
import { GameController } from '../../race/GameController.ts';
import { modelName } from '../../runner/files.ts';
import { FIRST_CHALLENGE } from '../../save/daily.ts';
import { Global } from '../../save/Global.ts';
import { GameData } from '../../tables/GameData.ts';
import { UnlockType } from '../../tables/kinds.ts';
import type { ShopData } from '../../tables/rows.ts';

/** A prize of today's challenge: its back spray, its hand trail, its skin. */
export type Nth = 1 | 2 | 3;

/** The four cups take turns with the challenges: sea, sun, storm, jungle. */
const CUPS = [3, 1, 2, 0];

/** Number of today's cup, as its logo and emblem have it. */
export function cupOfToday(): number {
  return CUPS[(Global.specialLevel - FIRST_CHALLENGE) % CUPS.length]!;
}

/** The shop's rows of today's prizes. */
export function prizesOfToday(): [spray: ShopData, trail: ShopData, skin: ShopData] | undefined {
  const row = GameController.instance.specialLevelData.get(Global.specialLevel);
  if (!row) return undefined;
  const { shopDataDic } = GameData;
  return [
    shopDataDic[row.type1][row.index1]!,
    shopDataDic[row.type2][row.index2]!,
    shopDataDic[UnlockType.StoreIndex][row.index3]!,
  ];
}

/** Number of the model that today's challenge has as its third prize. */
export function prizeModel(): number | undefined {
  const prizes = prizesOfToday();
  return prizes && Number(prizes[2].IconUrl);
}

/** The player has the item of one of today's prizes already. */
export function isOwned(nth: Nth): boolean {
  const row = GameController.instance.specialLevelData.get(Global.specialLevel);
  return Boolean(row && Global.IsUnlock(row[`type${nth}`], row[`index${nth}`]));
}

/** Shows today's three prizes on the menu's board or on the result's: each item, or gold instead. */
export function showPrizes(view: Node2D, isGold: (nth: Nth) => boolean): void {
  const prizes = prizesOfToday();
  if (!prizes) return;
  const [spray, trail] = prizes;
  (view.child('jiangli_hui') as Slot).url = isGold(1) ? 'coin' : spray.IconUrl;
  (view.child('jiangli_zi') as Slot).url = isGold(2) ? 'coin' : trail.IconUrl;
  view.child('jiangli_cheng')!.visible = isGold(3);
  const holder = view.child('holder') as Holder;
  holder.visible = !isGold(3);
  const model = prizeModel();
  if (!isGold(3) && model)
    UICameraController.instance.GetOrInitCamera(REWARD_SLOT, modelName(model), holder, 0);
  for (const nth of [1, 2, 3] as const)
    view.child(`get${nth}`)!.visible = isGold(nth) && Global[`specialGold${nth}`] === 0;
}

/** The stops on the bar do not stand at their percents, so the bar goes slower before them. */
function barOf(percent: number): number {
  if (percent >= 100) return 100;
  if (percent >= 90) return percent * 0.95;
  return percent * (percent >= 75 ? 0.75 : 0.45);
}

/** Shows the percent of today's challenge. */
export function showPercent(view: Node2D, percent: number): string {
  const text = `${Math.min(percent, 100).toFixed(2)}%`;
  const bar = view.child('mode2Progress') as Bar;
  bar.value = barOf(percent);
  (bar.child('n4') as Label).text = text;
  return text;
}

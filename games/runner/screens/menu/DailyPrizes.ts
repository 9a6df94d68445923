import type { Bar } from '../../../../engine/flat/Bar.ts';
import type { Holder } from '../../../../engine/flat/Holder.ts';
import type { Label } from '../../../../engine/flat/Label.ts';
import type { Node2D } from '../../../../engine/flat/Node2D.ts';
import type { Slot } from '../../../../engine/flat/Slot.ts';
import { REWARD_SLOT, UICameraController } from '../../preview/UICameraController.ts';
import { GameController } from '../../race/GameController.ts';
import { modelName } from '../../runner/files.ts';
import { Global } from '../../save/Global.ts';
import { GameData } from '../../tables/GameData.ts';
import { UnlockType } from '../../tables/kinds.ts';

/** A prize as a screen shows it: still to be had, or its gold instead. */
export interface Prize {
  /** The item is the player's, or its stop was passed: gold is shown. */
  earned: boolean;
  /** Today's gold for it was paid. */
  paid: boolean;
}

/** The four cups take turns with the challenges: sea, sun, storm, jungle. */
const CUPS = [3, 1, 2, 0];

/** Number of today's cup, as its logo and emblem have it. */
export function cupOfToday(): number {
  return CUPS[(Global.specialLevel - 100) % CUPS.length]!;
}

/** Number of the model that today's challenge has as its third prize. */
export function prizeModel(): number | undefined {
  const row = GameController.instance.specialLevelData.get(Global.specialLevel);
  const skin = row && GameData.shopDataDic[UnlockType.StoreIndex][row.index3];
  return skin && Number(skin.IconUrl);
}

/** Shows today's three prizes on the menu's board or on the result's. */
export function showPrizes(view: Node2D, prizes: [Prize, Prize, Prize]): void {
  const row = GameController.instance.specialLevelData.get(Global.specialLevel);
  if (!row) return;
  const [spray, trail, skin] = prizes;
  const icon = (kind: UnlockType, index: number) => GameData.shopDataDic[kind][index]?.IconUrl ?? '';
  (view.child('jiangli_hui') as Slot).url = spray.earned ? 'coin' : icon(row.type1, row.index1);
  (view.child('jiangli_zi') as Slot).url = trail.earned ? 'coin' : icon(row.type2, row.index2);
  view.child('jiangli_cheng')!.visible = skin.earned;
  const holder = view.child('holder') as Holder;
  holder.visible = !skin.earned;
  const model = prizeModel();
  if (!skin.earned && model)
    UICameraController.instance.GetOrInitCamera(REWARD_SLOT, modelName(model), holder, 0);
  prizes.forEach(({ earned, paid }, nth) => {
    view.child(`get${nth + 1}`)!.visible = earned && !paid;
  });
}

/** The stops on the bar do not stand at their percents, so the bar goes slower before them. */
export function barOf(percent: number): number {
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

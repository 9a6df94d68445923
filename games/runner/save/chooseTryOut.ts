import { loader } from '../../../engine/load/loader.ts';
import { modelFile, modelName } from '../runner/files.ts';
import { GameData } from '../tables/GameData.ts';
import { UnlockType } from '../tables/kinds.ts';
import { Util } from '../tool/Util.ts';
import { Global } from './Global.ts';
import { tryOut } from './tryOut.ts';

/** How many items of each kind can't be tried out: the last ones stay a surprise. */
const KEPT_SECRET = 1;

/** One of the items that the player doesn't have, or `undefined`. */
function pick(kind: UnlockType): number | undefined {
  const offered = GameData.shopDataDic[kind].slice(0, -KEPT_SECRET).map((_, index) => index);
  const locked = offered.filter((index) => !Global.IsUnlock(kind, index));
  return locked[Util.getRandomInt(0, locked.length - 1)];
}

/** Chooses three items for the next try-out ("shiyong"); false when the player has them all. */
export function UpdateShiyong(): boolean {
  const spray = pick(UnlockType.StoreType);
  const skin = pick(UnlockType.StoreIndex);
  const trail = pick(UnlockType.DanceIndex);
  tryOut.SkinType = spray ?? 0;
  tryOut.SkinIndex = skin === undefined ? 0 : skin + 1;
  tryOut.DanceIndex = trail ?? 0;
  const any = spray !== undefined || skin !== undefined || trail !== undefined;
  tryOut.isshiyongOpen ||= any;
  return any;
}

/** Chooses, and brings the model, so that the offer can be shown when its moment comes. */
export function onLoadShiyong(): void {
  if (UpdateShiyong() && tryOut.SkinIndex > 0) loader.prefetch([modelFile(modelName(tryOut.SkinIndex))]);
}

import { ESceneEvent, EUIEvent } from '../bus/events.ts';
import { MesManager } from '../bus/MesManager.ts';
import { Player } from '../play/hand/Player.ts';
import { WeaponType } from '../play/hook/WeaponType.ts';
import { isOwned } from '../play/shop/notOwned.ts';
import { MainDataProxy } from '../save/MainDataProxy.ts';
import { SkinType } from '../tables/SkinType.ts';

/** What the hand is asked to put on, and what is said as soon as it wears it. */
const CHANGES = {
  [SkinType.Grove]: [EUIEvent.ChangeGrove, ESceneEvent.ChangeGlove],
  [SkinType.Hook]: [EUIEvent.ChangeHook, ESceneEvent.ChangeHook],
  [SkinType.Clock]: [EUIEvent.ChangeClock, ESceneEvent.ChangeClock],
} as const;

/** Changes what is on the hand. One that still loads hears of nothing: it comes with what the record says. */
export function putOn(name: string, kind: SkinType): void {
  const [change, changed] = CHANGES[kind];
  MesManager.event(change, name);
  if (!Player.instance) MesManager.event(changed, name);
}

/** Puts something on. A magnet has cost a video, and stays on the hand: a new hook comes after it. */
export function wear(name: string, kind: SkinType): void {
  const { data } = MainDataProxy.instance;
  if (kind === SkinType.Hook) data.LastHook = name;
  const isAfterMagnet = kind === SkinType.Hook && data.HookModel === WeaponType.Magnet;
  putOn(isAfterMagnet ? data.HookModel : name, kind);
}

/** Gives something to the player for good: the screens lead to it until he has looked at it. `false`: he has it. */
export function own(name: string, kind: SkinType): boolean {
  if (isOwned(name)) return false;
  const main = MainDataProxy.instance;
  main.UnlockSkin(name, kind);
  main.unseen = name;
  return true;
}

/** Gives something to the player for good, and puts it on. */
export function unlockAndWear(name: string, kind: SkinType): void {
  MesManager.event(EUIEvent.UnlockSkin, [name, kind]);
  wear(name, kind);
}

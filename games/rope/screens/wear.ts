import { EUIEvent } from '../bus/events.ts';
import { MesManager } from '../bus/MesManager.ts';
import { MainDataProxy } from '../save/MainDataProxy.ts';
import { SkinType } from '../tables/SkinType.ts';

const CHANGES = {
  [SkinType.Grove]: EUIEvent.ChangeGrove,
  [SkinType.Hook]: EUIEvent.ChangeHook,
  [SkinType.Clock]: EUIEvent.ChangeClock,
};

/** Puts something on the hand. A hook is also the one to go back to after a magnet. */
export function wear(name: string, kind: SkinType): void {
  if (kind === SkinType.Hook) MainDataProxy.instance.data.LastHook = name;
  MesManager.event(CHANGES[kind], name);
}

/** Gives something to the player for good, and puts it on. */
export function unlockAndWear(name: string, kind: SkinType): void {
  MesManager.event(EUIEvent.UnlockSkin, [name, kind]);
  wear(name, kind);
}

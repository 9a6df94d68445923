import { ESceneEvent } from '../../bus/events.ts';
import { MesManager } from '../../bus/MesManager.ts';
import { MainDataProxy } from '../../save/MainDataProxy.ts';
import type { EngineBehaviour } from '../../scene/EngineBehaviour.ts';
import { LEARNER } from '../rules.ts';

/**
 * Answers how many seconds a villain leaves the player to do what his level teaches. `setOff` is called when he has
 * done it sooner: somebody was flung, or a barrel has gone off.
 */
export function timeToLearn(villain: EngineBehaviour, setOff: () => void): number {
  if (MainDataProxy.instance.data.level > LEARNER.level) return 0;
  MesManager.once(ESceneEvent.NPC_ApplyImpulse, villain, setOff);
  MesManager.once(ESceneEvent.Explode, villain, setOff);
  return LEARNER.seconds;
}

import { getScript } from '../../../../engine/script/life.ts';
import { Animator } from '../../../../engine/world/Animator.ts';
import { ESceneEvent } from '../../bus/events.ts';
import { MesManager } from '../../bus/MesManager.ts';
import { EngineBehaviour } from '../../scene/EngineBehaviour.ts';

/** A truck that drives off when play begins. No hook can hold it. */
export class Trunk extends EngineBehaviour {
  override onAwake(): void {
    MesManager.on(ESceneEvent.StartGame, this, this.drive);
  }

  private drive(): void {
    getScript(this.owner, Animator)?.play('Play');
  }
}

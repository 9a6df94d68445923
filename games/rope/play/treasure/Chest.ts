import { getScript } from '../../../../engine/script/life.ts';
import { Animator } from '../../../../engine/world/Animator.ts';
import { ESceneEvent } from '../../bus/events.ts';
import { MesManager } from '../../bus/MesManager.ts';
import { GameObject } from '../prop/GameObject.ts';
import { TreasureBoxManager } from './TreasureBoxManager.ts';

/** A chest in the treasure room. A hook opens it, if none is being opened just now. */
export class Chest extends GameObject {
  IsOpen = false;

  override ApplyImpulse(): void {}

  override OnHit(): boolean {
    if (this.IsOpen || !TreasureBoxManager.GetInstancle().IsBoXClick) return true;
    this.IsOpen = true;
    MesManager.event(ESceneEvent.OpenTreasureBox);
    const animator = getScript(this.owner, Animator);
    if (animator) animator.play('Play');
    else console.log('没有动画机');
    return true;
  }
}

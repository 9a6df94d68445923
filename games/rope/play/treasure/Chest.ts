import { getScript } from '../../../../engine/script/life.ts';
import { Animator } from '../../../../engine/world/Animator.ts';
import { ESceneEvent } from '../../bus/events.ts';
import { MesManager } from '../../bus/MesManager.ts';
import { EngineUtils } from '../../tool/EngineUtils.ts';
import { GameObject } from '../prop/GameObject.ts';
import { TreasureBoxManager } from './TreasureBoxManager.ts';

/** Closed chests hop one after the other: each so often (seconds), so long and so high, from the left to the right. */
const HOPS = { every: 2.2, seconds: 0.32, high: 0.2, perUnit: 0.16 };

/** A chest in the treasure room. A hook opens it, if none is being opened just now. */
export class Chest extends GameObject {
  IsOpen = false;
  private stands = 0;
  private time = 0;

  override onAwake(): void {
    super.onAwake();
    const { x, y } = this.owner.position;
    this.stands = y;
    this.time = x * HOPS.perUnit;
  }

  /** It can't wait to be opened. */
  override onUpdate(): void {
    this.time += EngineUtils.deltaTimeSec;
    const isWaiting = !this.IsOpen && TreasureBoxManager.GetInstancle().IsBoXClick;
    const share = (((this.time % HOPS.every) + HOPS.every) % HOPS.every) / HOPS.seconds;
    const hop = isWaiting && share < 1 ? Math.sin(share * Math.PI) * HOPS.high : 0;
    this.owner.position.y = this.stands + hop;
  }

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

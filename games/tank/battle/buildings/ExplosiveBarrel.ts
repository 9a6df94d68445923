import type { Object3D } from 'three';
import { childNamed } from '../../../../engine/script/find.ts';
import { addScript, getScript, setActive } from '../../../../engine/script/life.ts';
import { timers } from '../../../../engine/time/Timers.ts';
import { Script3D } from '../../../../engine/world/Script3D.ts';
import { endLater, explode } from '../effects.ts';
import type { LevelDirector } from '../LevelDirector.ts';
import { BLAST } from '../rules.ts';
import { BlastRangeTrigger } from '../shells/BlastRangeTrigger.ts';
import { blastNode } from '../shells/blast.ts';
import { placeOf } from '../space.ts';

/** Milliseconds until the blast reaches others: a row of barrels is seen to go off one after the other. */
const SPREADING = 90;
const GONE_AFTER = 250;

/** A red barrel that blows up, with everything round it. */
export class ExplosiveBarrel extends Script3D {
  declare level: LevelDirector;
  power: number = BLAST.barrelPower;
  attackRangeNode: Object3D | null = null;
  attackNodeDatas: Object3D[] = [];

  initData(): void {
    this.attackRangeNode = childNamed(this.owner, 'Cube') ?? null;
    if (!this.attackRangeNode) return;
    addScript(this.attackRangeNode, BlastRangeTrigger).initData({ node: this.owner });
    setActive(this.attackRangeNode, false);
  }

  /** Sets it off. */
  kaiqijiance(): void {
    explode(this.level, placeOf(this.owner), BLAST.barrelReach);
    timers.once(SPREADING, this, this.spread);
    endLater(this.owner, GONE_AFTER);
  }

  /** Its blast reaches a collider. */
  attackRangeFunction(node: Object3D): void {
    const { level, power } = this;
    const blow = {
      level,
      source: level.playerControl,
      from: placeOf(this.owner),
      power: power * BLAST.share,
    };
    blastNode(node, blow, this.attackNodeDatas, null);
  }

  private spread(): void {
    if (this.attackRangeNode) getScript(this.attackRangeNode, BlastRangeTrigger)?.sweep();
  }
}

import { bounce } from '../../../../common/screens/motion.ts';
import type { Node2D } from '../../../../engine/flat/Node2D.ts';
import { screenTweens } from '../../../../engine/time/Tweens.ts';
import { makeShellStrip } from './scopeParts.ts';

/** Pixels by which a shot and a hit move the ring of the scope, and milliseconds until it is back. */
const SHOT = { moves: 6, ms: 120 };
const HIT = { moves: 14, ms: 320 };
/** Milliseconds in which the mark of a hit fades. */
const MARK_FADES = 500;

interface Scope {
  readonly miaoRoot: Node2D;
  readonly miaoZhunJing: Node2D;
  readonly ring: Node2D;
  /** Marks that say where a hit came from. */
  readonly yuJing1: Node2D;
  readonly yuJing2: Node2D;
  readonly yuJing3: Node2D;
  readonly yuJing4: Node2D;
}

/** Lets the player see and feel in the scope what he fires and what hits him. His aim stays as it is. */
export class ScopeKick {
  private readonly marks: Node2D[];
  private shells: Node2D | null = null;
  private shellsLeft = 0;

  constructor(private readonly scope: Scope) {
    this.marks = [scope.yuJing1, scope.yuJing2, scope.yuJing3, scope.yuJing4];
  }

  /** Shows the shells that are left. One less than before was fired. */
  showShells(count: number): void {
    const { miaoRoot, miaoZhunJing, ring } = this.scope;
    this.shells?.destroy();
    this.shells = miaoRoot.addChild(makeShellStrip(count));
    if (count < this.shellsLeft) {
      bounce(miaoZhunJing, 1.15, 160);
      screenTweens.stop(ring);
      ring.shiftY = SHOT.moves;
      screenTweens.to<Node2D>(ring, { shiftY: 0 }, SHOT.ms, { ease: 'elasticOut' });
    }
    this.shellsLeft = count;
  }

  hideMarks(): void {
    for (const mark of this.marks) mark.alpha = 0;
  }

  /** A hit has come from the side of this mark, 0 to 3. */
  feelHit(side: number): void {
    const { ring } = this.scope;
    const mark = this.marks[side];
    if (!mark) return;
    screenTweens.stop(ring);
    ring.shiftX = HIT.moves;
    screenTweens.to<Node2D>(ring, { shiftX: 0, shiftY: 0 }, HIT.ms, { ease: 'elasticOut' });
    screenTweens.stop(mark);
    mark.alpha = 1;
    screenTweens.to<Node2D>(mark, { alpha: 0 }, MARK_FADES);
  }
}

import { TICK } from '../../../../engine/time/Clock.ts';
import { isCoverHintDue, keepCover, keepCoverHint } from '../../save/hints.ts';
import type { LevelDirector } from '../LevelDirector.ts';

/** Health after whose loss the player needs to know. */
const HARD = 50;
/** Milliseconds in which the hint can be read, in one look or in several, and after which it goes by itself. */
const READ = 1000;
const GONE = 5000;

/** Tells a player who is hit hard that nothing hits him while his scope is down. */
export class CoverHint {
  /** Milliseconds for which the hint has been there; nothing while it isn't. */
  private seen: number | undefined;
  /** Milliseconds for which it was there in all: quick players take many short looks through the scope. */
  private read = 0;
  /** This battle has told him. */
  private isTold = false;

  constructor(private readonly level: LevelDirector) {}

  /** The player was hit. */
  hit(): void {
    const { player, hud } = this.level;
    const lost = player ? player.selfHealthMax - player.selfHealth : 0;
    if (lost < HARD || this.seen !== undefined || !isCoverHintDue()) return;
    this.seen = 0;
    this.isTold = true;
    if (this.read >= READ) this.read = 0;
    hud?.showCoverHint(true);
  }

  /** The player has left the scope by himself. */
  heed(): void {
    if (this.isTold) keepCover();
  }

  /** One frame of the battle. The hint goes as soon as he takes cover; one that nobody could read comes again. */
  update(): void {
    if (this.seen === undefined) return;
    const before = this.read;
    this.seen += TICK;
    this.read += TICK;
    if (before < READ && this.read >= READ) keepCoverHint();
    if (this.level.aimState === 1 && this.seen < GONE) return;
    this.seen = undefined;
    this.level.hud?.showCoverHint(false);
  }
}

import type { Figure } from '../room/Figure.ts';
import { PersonAniManager } from '../room/PersonAniManager.ts';
import type { HomeView } from './HomeView.ts';

/**
 * Each level has a head of its own; they take turns. The player may give her another one, which costs a video at the
 * start.
 */
export class Heads {
  curRenwuTou = 1;
  curTryRenwuTou = 1;

  constructor(
    private readonly figure: Figure,
    private readonly home: HomeView,
  ) {}

  /** Puts on the head of a level, by its row in the table. */
  showFor(row: number): void {
    const { count } = this.figure.heads;
    this.curTryRenwuTou = (row + 1) % count || count;
    this.updateRenwuTou(this.curTryRenwuTou);
  }

  /** She goes, and comes back with the next head or the one before. */
  change(step: number): void {
    this.home.giveWay(true);
    PersonAniManager.getIns().playPersonTui(
      () => this.updateRenwuTou(this.curRenwuTou + step),
      () => this.home.giveWay(false),
    );
  }

  private updateRenwuTou(index: number): void {
    const { heads } = this.figure;
    this.curRenwuTou = ((index - 1 + heads.count) % heads.count) + 1;
    this.home.costsVideo = this.curRenwuTou !== this.curTryRenwuTou;
    heads.show(this.curRenwuTou);
  }
}

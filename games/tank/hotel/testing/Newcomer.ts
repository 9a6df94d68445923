import { SimplePlayer } from './SimplePlayer.ts';

/** Knows nothing: he goes where arrows on the floor lead him, and wherever something is untidy when none do. */
export class Newcomer extends SimplePlayer {
  protected override decide(): void {
    const { gameGuides, hints } = this.game.hotel;
    const shown = gameGuides.trail.lockedNode ?? hints.trail.lockedNode;
    const [aim, goal] = this.mess() ?? ['nothing', null];
    if (shown) this.go(`the arrows to ${shown.parent?.parent?.name}`, shown);
    else this.go(aim, goal);
  }
}

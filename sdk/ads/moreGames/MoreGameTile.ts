import { Label } from '../../../engine/flat/Label.ts';
import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { Slot } from '../../../engine/flat/Slot.ts';
import { Script } from '../../../engine/script/Script.ts';
import { jumpApp } from '../../core/services/host.ts';
import { gamesInOrder, noteClick, type RecomGameData } from './games.ts';

/** The key of one other game, with its picture and name. */
export class MoreGameTile extends Script<Node2D> {
  /** Whoever adds the tile says which game; by itself it shows the one whose turn it is. */
  game: RecomGameData | undefined;

  override onAwake(): void {
    const game = this.game ?? gamesInOrder()[0];
    if (!game) return;
    this.owner.part('picture', Slot).url = game.uri ?? '';
    this.owner.part('name', Label).text = game.name ?? '';
    this.owner.onTap(this, () => {
      noteClick(game);
      void jumpApp({ jumpData: game, id: String(game.id) }, 'moreGame');
    });
  }
}

/*
 * Fills a scrolling board with tiles for the other games, three to a row, in the order that
 * `gamesInOrder` gives. The tiles are made at the same time but placed in that order, and the
 * scroller is measured after the last one.
 */
import { Node2D } from '../../../engine/flat/Node2D.ts';
import { Scroller } from '../../../engine/flat/Scroller.ts';
import { getScript } from '../../../engine/script/life.ts';
import { Script } from '../../../engine/script/Script.ts';
import { fillStage } from '../../core/panels/fillStage.ts';
import { leave } from '../../core/panels/leave.ts';
import { makePrefab } from '../../core/services/prefabs.ts';
import { gamesInOrder, type RecomGameData } from './games.ts';
import { MoreGameTile } from './MoreGameTile.ts';

/** How many games stand side by side, and from one to the next. */
const COLUMNS = 3;
const STEP = { x: 196, y: 234 };

/** The board with other games. */
export class MoreGames extends Script<Node2D> {
  override onAwake(): void {
    const view = this.owner;
    fillStage(view);
    view.part('box/close', Node2D).onTap(this, () => leave(view));
    void this.fill(view.part('box/games', Scroller));
  }

  private async fill(place: Scroller): Promise<void> {
    const tiles = await Promise.all(gamesInOrder().map(makeTile));
    for (const [at, tile] of tiles.entries()) {
      if (!tile) return;
      // The fifth tile, at 4, lands in column 1 of row 1: x 196, y 234.
      tile.position.set((at % COLUMNS) * STEP.x, Math.floor(at / COLUMNS) * STEP.y);
      place.content.addChild(tile);
    }
    place.measure();
  }
}

async function makeTile(game: RecomGameData): Promise<Node2D | undefined> {
  const tile = await makePrefab('sdkPref/recom/MoreGameIcon.json');
  const script = tile && getScript(tile, MoreGameTile);
  // Has to happen before the tile awakes: it reads its game only then, and without one takes the
  // first of a newly drawn order.
  if (script) script.game = game;
  return tile;
}

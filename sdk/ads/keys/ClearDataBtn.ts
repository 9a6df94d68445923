import { Label } from '../../../engine/flat/Label.ts';
import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { Script } from '../../../engine/script/Script.ts';
import { startAnew } from '../../core/services/host.ts';

/** Empties the storage, every game's save included. Nothing brings it back, so it takes a second tap. */
export class ClearDataBtn extends Script<Node2D> {
  private isSure = false;

  override onAwake(): void {
    this.owner.onTap(this, () => {
      if (this.isSure) void startAnew();
      this.isSure = true;
      this.owner.part('title', Label).text = '再点一次清空';
    });
  }
}

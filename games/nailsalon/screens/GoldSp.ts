import { Label } from '../../../engine/flat/Label.ts';
import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { registerScript } from '../../../engine/script/registry.ts';
import { Script } from '../../../engine/script/Script.ts';
import { EventManager } from '../events/EventManager.ts';
import { UserRecord } from '../save/UserRecord.ts';

/** Shows the player's coins. */
export class GoldSp extends Script<Node2D> {
  override onAwake(): void {
    EventManager.Ins.on('changeGold', this, this.updateUI);
  }

  override onEnable(): void {
    this.updateUI();
  }

  override onDestroy(): void {
    EventManager.Ins.off('changeGold', this, this.updateUI);
  }

  updateUI(): void {
    this.owner.part('txt', Label).text = UserRecord.inst.gold;
  }
}

registerScript('script/core/GoldSp', GoldSp);

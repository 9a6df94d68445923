import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { Script } from '../../../engine/script/Script.ts';
import { fillPlace, mayFillPlace } from '../../core/services/shortcut.ts';

/** A place on a game's screen for the prompt that puts the game on the phone's desktop. */
export class btn_fast_shortcut extends Script<Node2D> {
  override onAwake(): void {
    if (mayFillPlace()) void fillPlace(this.owner);
    else this.owner.visible = false;
  }
}

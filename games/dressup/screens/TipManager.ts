import { type Face, Label } from '../../../engine/flat/Label.ts';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import { Picture } from '../../../engine/flat/Picture.ts';
import { stage } from '../../../engine/stage/stage.ts';
import { screenTweens } from '../../../engine/time/Tweens.ts';

/** Over every screen. */
const Z_ORDER = 900;
const SIZE = { width: 300, height: 100 };
const RISES = { by: 100, ms: 1000 };

interface FontData {
  color?: string;
  fontSize?: number;
  strokeColor?: string;
  font?: Face;
}

/** Short news that rise and go. */
export class TipManager {
  private static ins: TipManager | undefined;

  static get Ins(): TipManager {
    TipManager.ins ??= new TipManager();
    return TipManager.ins;
  }

  /** Shows a text about a point of a node; in its middle unless told otherwise. */
  showMsgTip(text: string, parent: Node2D = stage, x?: number, y?: number, fontdata: FontData = {}): void {
    const { color = '#ffffff', fontSize = 30, strokeColor = '#ff0000', font = 'title' } = fontdata;
    const tip = new Node2D();
    tip.resize(SIZE.width, SIZE.height);
    tip.pivot.set(SIZE.width / 2, SIZE.height / 2);
    tip.touch = 'none';
    tip.zIndex = Z_ORDER;
    const outline = { color: strokeColor, width: 6 };
    const words = new Label(text, {
      face: font,
      fontSize,
      color,
      outline,
      bold: true,
      align: 'center',
      valign: 'middle',
      wrap: true,
    });
    words.resize(SIZE.width, SIZE.height);
    const plate = new Picture('kit/panel-night.png');
    plate.resize(SIZE.width, SIZE.height);
    tip.addChild(plate, words);
    tip.position.set(x ?? parent.width / 2, y ?? parent.height / 2);
    parent.addChild(tip);
    screenTweens.to<Node2D>(tip, { y: tip.y - RISES.by }, RISES.ms, { done: () => tip.destroy() });
  }
}

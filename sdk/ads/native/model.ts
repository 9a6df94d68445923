import type { Node2D } from '../../../engine/flat/Node2D.ts';

/** What the SDK knows of an ad that the game draws on a node of its own. */
export interface NativeNodeModel {
  /** Its kind in the records. */
  track?: string;
  adId?: string;
  /** Runs when the ad is hidden. */
  closeCall?: () => void;
  /** Buttons that go with it. */
  clickBtns?: Node2D[];
  /** Seconds before it comes, and before it goes. */
  delayShow?: number;
  delayClose?: number;
  /** The text of its button; without one, the button itself. */
  clickBtnTxt?: Node2D;
  clickBtnImg?: Node2D;
  /** The host's mark. */
  logo?: Node2D;
}

/** A node that shows such an ad. Whoever has drawn it gives it the model. */
export type NativeNode = Node2D & { $model?: NativeNodeModel };

export function modelOf(node: NativeNode): NativeNodeModel | undefined {
  return node.$model;
}

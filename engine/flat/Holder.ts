import { Node2D } from './Node2D.ts';

/** A place in a screen for something from elsewhere, such as a 3D preview. */
export class Holder extends Node2D {
  /** What stands here now; setting it takes the former content out without ending it. */
  get content(): Node2D | null {
    return this.childAt(0) ?? null;
  }
  set content(content: Node2D | null) {
    if (content === this.content) return;
    this.content?.removeFromParent();
    if (content) this.addChild(content);
  }
}

import { Node2D } from '../../../engine/flat/Node2D.ts';
import { stage } from '../../../engine/stage/stage.ts';

/** Over every screen. */
const IN_FRONT = 10_000;
let cover: Node2D | undefined;

/** Keeps all touches from the screens until `unLockScreen`, however often it is called. */
export function lockScreen(): void {
  cover ??= makeCover();
  stage.addChild(cover);
}

export function unLockScreen(): void {
  cover?.removeFromParent();
}

function makeCover(): Node2D {
  const node = new Node2D();
  node.name = 'lockSprite';
  node.stretch = { left: 0, right: 0, top: 0, bottom: 0 };
  node.touch = 'solid';
  node.zIndex = IN_FRONT;
  return node;
}

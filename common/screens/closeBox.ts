import type { Node2D } from '../../engine/flat/Node2D.ts';
import { Panel } from '../../engine/flat/Panel.ts';
import { getScript } from '../../engine/script/life.ts';
import { ScreenScript } from './ScreenScript.ts';

/** Lets a box leave as its file says, and ends it. */
export function closeBox(box: Node2D): void {
  const script = getScript(box, ScreenScript);
  if (script) script.isClosing = true;
  const out = box instanceof Panel ? box.transition('out') : undefined;
  if (!out) box.destroy();
  else if (!out.playing) out.play({ done: () => box.destroy() });
}

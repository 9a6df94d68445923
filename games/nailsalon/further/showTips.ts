import { Label } from '../../../engine/flat/Label.ts';
import { Shape } from '../../../engine/flat/Shape.ts';
import { childNamed } from '../../../engine/script/find.ts';
import { stage } from '../../../engine/stage/stage.ts';
import { screenTweens } from '../../../engine/time/Tweens.ts';

const NAME = 'QuomTips';
const WIDEST = 800;
const EDGE = 24;
const SOLID = 0.9;
const FADES_MS = 1000;
/** Above everything else. */
const TIPS_Z = 99_999;

/** Shows a text in the middle of the stage for a moment, in place of the one before. No start fetches it. Pledged. */
export function showTips(text: string, withBackground = true, delay = 200): void {
  childNamed(stage, NAME)?.destroy();
  const words = new Label(text, {
    face: 'text',
    fontSize: 35,
    bold: true,
    align: 'center',
    color: '#FFFFFF',
  });
  words.width = Math.min(WIDEST, stage.width) - 2 * EDGE;
  words.wrap = true;
  const tips = new Shape();
  tips.addChild(words);
  words.position.set(EDGE, EDGE);
  tips.resize(words.width + 2 * EDGE, words.height + 2 * EDGE);
  tips.corner = EDGE;
  Object.assign(tips, {
    name: NAME,
    opacity: withBackground ? 1 : 0,
    alpha: SOLID,
    zIndex: TIPS_Z,
    touch: 'none',
  });
  tips.position.set((stage.width - tips.width) / 2, (stage.height - tips.height) / 2);
  stage.addChild(tips);
  screenTweens.to<Shape>(tips, { alpha: 0 }, FADES_MS, { delay, done: () => tips.destroy() });
}

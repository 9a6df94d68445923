import { Shape } from '../../../engine/flat/Shape.ts';
import { stage } from '../../../engine/stage/stage.ts';
import { type Ease, screenTweens } from '../../../engine/time/Tweens.ts';
import { SoundManager } from '../sound/SoundManager.ts';

interface Veil {
  color: string;
  /** At the beginning. */
  alpha: number;
  fadesMs: number;
  ease: Ease;
}

const FLASH: Veil = { color: '#ffffff', alpha: 0.9, fadesMs: 450, ease: 'quadOut' };
const CUT: Veil = { color: '#ffe3ee', alpha: 1, fadesMs: 400, ease: 'quadIn' };
/** Over the scene, and over the box that comes next. */
const IN_FRONT = 9000;

/** A photo is taken: the camera clicks and flashes. */
export function flash(): void {
  SoundManager.getIns().playSound(SoundManager.PHOTO);
  fadeFrom(FLASH);
}

/** Another customer is due, and nobody sees the last one vanish. */
export const cut = () => fadeFrom(CUT);

function fadeFrom({ color, alpha, fadesMs, ease }: Veil): void {
  const veil = new Shape();
  veil.stretch = { left: 0, right: 0, top: 0, bottom: 0 };
  veil.touch = 'through';
  veil.zIndex = IN_FRONT;
  Object.assign(veil, { color, alpha });
  stage.addChild(veil);
  screenTweens.to<Shape>(veil, { alpha: 0 }, fadesMs, { ease, done: () => veil.destroy() });
}

import type { Button } from '../../../engine/flat/Button.ts';
import { screenTweens } from '../../../engine/time/Tweens.ts';

const IN_MS = 320;
const SMALL = 0.6;

/** Leads on to the next step, and jumps up when that one may be taken. */
export class NextButton {
  constructor(private readonly btn_next: Button) {}

  comeIn(): void {
    const { btn_next } = this;
    btn_next.visible = true;
    btn_next.alpha = 0;
    btn_next.scale.set(SMALL);
    screenTweens.to<Button>(btn_next, { alpha: 1 }, IN_MS, { ease: 'backOut' });
    screenTweens.to(btn_next.scale, { x: 1, y: 1 }, IN_MS, { ease: 'backOut' });
  }

  hide(): void {
    this.btn_next.visible = false;
  }
}

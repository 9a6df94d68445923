import type { FederatedPointerEvent } from 'pixi.js';
import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { screenTweens } from '../../../engine/time/Tweens.ts';

const SLIDES_MS = 600;
/** A text that is let go slides so many times as far as the finger's last step. */
const STEPS = 20;

/** Lets a finger or the wheel move a long text up and down in its window. */
export function letSlide(text: Node2D, window: Node2D): void {
  let held: { finger: number; at: number; step: number } | undefined;
  const lowest = () => window.height - text.height;
  const within = (y: number) => Math.max(Math.min(y, 0), lowest());
  const heightOf = ({ global }: FederatedPointerEvent) => window.fromStage(global).y;

  text.on('pointerdown', (event) => {
    if (lowest() >= 0) return;
    screenTweens.stop(text);
    held = { finger: event.pointerId, at: heightOf(event), step: 0 };
  });
  text.on('pointermove', (event) => {
    if (event.pointerId !== held?.finger) return;
    const at = heightOf(event);
    held.step = at - held.at;
    held.at = at;
    // One step may go beyond an end; the slide leads back.
    if (held.step > 0 ? text.y < 0 : text.y > lowest()) text.y += held.step;
  });
  const letGo = (event: FederatedPointerEvent) => {
    if (event.pointerId !== held?.finger) return;
    const y = within(text.y + held.step * STEPS);
    held = undefined;
    screenTweens.to<Node2D>(text, { y }, SLIDES_MS, { ease: 'sineOut' });
  };
  for (const gone of ['pointerup', 'pointerupoutside', 'pointerleave'] as const) text.on(gone, letGo);
  text.on('wheel', ({ deltaY }) => {
    if (lowest() < 0) text.y = within(text.y - deltaY);
  });
}

import { Node2D } from '../../../engine/flat/Node2D.ts';
import { Script } from '../../../engine/script/Script.ts';
import { screenTweens } from '../../../engine/time/Tweens.ts';

const BEAT_MS = 500;
/** How large the heart grows while it fades, and how far the finger moves. */
const GROWS = 3;
const BOB = 20;

/** The prompt that puts the game on the phone's desktop: a heart beats, and a finger points at it. */
export class Shortcut extends Script<Node2D> {
  override onAwake(): void {
    this.beat(this.owner.part('heartBg', Node2D));
    this.bob(this.owner.part('figer', Node2D), BOB);
  }

  private beat(heart: Node2D): void {
    heart.alpha = 1;
    heart.scale.set(1);
    screenTweens.to(heart.scale, { x: GROWS, y: GROWS }, BEAT_MS);
    screenTweens.to(heart as { alpha: number }, { alpha: 0 }, BEAT_MS, { done: () => this.beat(heart) });
  }

  private bob(finger: Node2D, way: number): void {
    const goal = { y: finger.y + way };
    screenTweens.to(finger as { y: number }, goal, BEAT_MS, { done: () => this.bob(finger, -way) });
  }
}

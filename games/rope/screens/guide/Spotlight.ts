import { Graphics } from 'pixi.js';
import type { Object3D } from 'three';
import { Node2D } from '../../../../engine/flat/Node2D.ts';
import { addScript, isDestroyed } from '../../../../engine/script/life.ts';
import { Script } from '../../../../engine/script/Script.ts';
import { stage } from '../../../../engine/stage/stage.ts';
import { screenTimers } from '../../../../engine/time/Timers.ts';
import { screenTweens } from '../../../../engine/time/Tweens.ts';
import { ESceneEvent } from '../../bus/events.ts';
import { MesManager } from '../../bus/MesManager.ts';
import { middleOf } from '../../scene/middleOf.ts';
import { pointingHand } from './pointingHand.ts';
import { SwipeHand } from './SwipeHand.ts';

const DARKNESS = { color: '#000000', alpha: 0.6 };
/** Radius of the light when it is open: the whole picture. */
const open = () => Math.floor(stage.height / 2);
/** Radius of the light when it has closed in, and milliseconds until then. */
const CLOSED = 100;
const CLOSES_MS = 500;
/** The first casts deserve light: it opens for a hook that flies, and closes in again when that has missed. */
const OPENS_MS = 220;
const WATCHES_MS = 1100;

/** Darkens the scene but for a light that closes in on a target and goes with it; while it is closed, a hand taps there. */
export class Spotlight extends Node2D {
  radius = open();
  private readonly darkness = new Graphics();
  private hand?: Node2D;
  /** It has given way to the hand that swipes. */
  private isAside = false;

  /**
   * Whoever is shown may go before the player has learnt from him: `next` names another one. While `isHandFull`,
   * nobody can tap him: the player has caught something else, and is shown how to get rid of it.
   */
  constructor(
    private target: Object3D,
    private readonly next: () => Object3D | undefined = () => undefined,
    private readonly isHandFull = () => false,
    /** How far above the target's middle the light stands, design units. */
    private readonly raised = 0,
  ) {
    super();
    this.touch = 'none';
    this.addPart(this.darkness);
    addScript(this, Follower);
    this.draw();
    void this.addHand();
    this.turnTo(CLOSED, CLOSES_MS);
    MesManager.on(ESceneEvent.FiringWeapons, this, this.open);
  }

  private open(): void {
    this.turnTo(open(), OPENS_MS);
    screenTimers.once(WATCHES_MS, this, this.turnTo, CLOSED, CLOSES_MS);
  }

  private stepAside(isAside: boolean): void {
    this.isAside = isAside;
    screenTimers.clearAll(this);
    if (isAside) {
      this.turnTo(open(), OPENS_MS);
      new SwipeHand();
    } else {
      this.turnTo(CLOSED, CLOSES_MS);
      stage.events.emit('closeHandAi_MoveDown');
    }
  }

  private turnTo(radius: number, ms: number): void {
    screenTweens.stop(this);
    screenTweens.to<Spotlight>(this, { radius }, ms);
  }

  /** How far the light has closed in: it grows dark with it, not at once. */
  private get closed(): number {
    return Math.min(1, (2 * (open() - this.radius)) / (open() - CLOSED));
  }

  draw(): void {
    if (this.isHandFull() !== this.isAside) this.stepAside(!this.isAside);
    if (isDestroyed(this.target)) this.target = this.next() ?? this.target;
    this.visible = !isDestroyed(this.target);
    if (!this.visible) return;
    const middle = middleOf(this.target);
    const [x, y] = [middle.x, middle.y - this.raised];
    // The light has to lie within the darkness: one that reached over its edge would not be cut out at all.
    const far = stage.height;
    this.darkness
      .clear()
      .rect(x - far, y - far, 2 * far, 2 * far)
      .fill({ color: DARKNESS.color, alpha: DARKNESS.alpha * this.closed })
      .circle(x, y, this.radius)
      .cut();
    if (!this.hand) return;
    this.hand.position.set(x, y);
    this.hand.visible = Math.round(this.radius) === CLOSED;
  }

  private async addHand(): Promise<void> {
    const hand = await pointingHand();
    if (this.destroyed) return;
    this.hand = hand;
    this.addChild(hand);
    this.draw();
  }
}

class Follower extends Script<Spotlight> {
  override onUpdate(): void {
    this.owner.draw();
  }
}

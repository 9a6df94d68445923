import { Graphics } from 'pixi.js';
import { type Object3D, Vector3 } from 'three';
import { Node2D } from '../../../../engine/flat/Node2D.ts';
import { addScript, getScript, isDestroyed } from '../../../../engine/script/life.ts';
import { Script } from '../../../../engine/script/Script.ts';
import { stage } from '../../../../engine/stage/stage.ts';
import { screenTweens } from '../../../../engine/time/Tweens.ts';
import { Collider } from '../../../../engine/world/Collider.ts';
import { toStagePoint } from '../../../../engine/world/view.ts';
import { GlobalD3Environment } from '../../scene/GlobalD3Environment.ts';
import { pointingHand } from './pointingHand.ts';

const DARKNESS = { color: '#000000', alpha: 0.6 };
/** Radius of the light when it has closed in, and milliseconds until then. */
const CLOSED = 100;
const CLOSES_MS = 500;
/** How far above the target's middle the light stands, design units. */
const RAISED = 20;

/** Darkens the scene but for a light that closes in on a target and goes with it; then a hand taps there. */
export class Spotlight extends Node2D {
  radius = Math.floor(stage.height / 2);
  private readonly darkness = new Graphics();
  private hand?: Node2D;

  constructor(private readonly target: Object3D) {
    super();
    this.touch = 'none';
    this.addPart(this.darkness);
    addScript(this, Follower);
    this.draw();
    screenTweens.to<Spotlight>(this, { radius: CLOSED }, CLOSES_MS, { done: () => void this.addHand() });
  }

  /** How far the light has closed in: it grows dark with it, not at once. */
  private get closed(): number {
    const begun = Math.floor(stage.height / 2);
    return Math.min(1, (2 * (begun - this.radius)) / (begun - CLOSED));
  }

  draw(): void {
    if (isDestroyed(this.target)) return;
    const { x, y } = middleOf(this.target);
    this.darkness
      .clear()
      .rect(0, 0, stage.width, stage.height)
      .fill({ color: DARKNESS.color, alpha: DARKNESS.alpha * this.closed })
      .circle(x, y - RAISED, this.radius)
      .cut();
    this.hand?.position.set(x, y - RAISED);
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

/** Nodes stand on the ground; their shapes know where the middle is. */
function middleOf(node: Object3D): { x: number; y: number } {
  const [x, y, z] = getScript(node, Collider)?.at ?? [0, 0, 0];
  node.updateWorldMatrix(true, false);
  return toStagePoint(GlobalD3Environment.Camera, node.localToWorld(new Vector3(x, y, z)));
}

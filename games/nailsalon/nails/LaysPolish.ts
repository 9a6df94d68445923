import { type Object3D, Vector3 } from 'three';
import { registerScript } from '../../../engine/script/registry.ts';
import { Script } from '../../../engine/script/Script.ts';
import type { Triple } from '../../../engine/world/extras.ts';
import { brushAt, wet } from '../look/WetMaterial.ts';

/** Of the way to where it should be, the brush goes so much in each tick; so much of that way it is lifted. */
const FOLLOWS = 0.35;
const LIFTS = 0.3;
/** How far it sways with the finger. */
const SWAYS = 0.12;
/** The bristles cover the rim of the polish when their tip is so far beside it, in nail widths. */
const TIP = { across: -0.12, along: 0.1 };
/** Fresh polish comes a little more slowly than ticks. */
const RESTS = 2;

/**
 * Keeps the brush where polish comes onto the nail. It lies on the node that the finger moves, and takes its own
 * way from there while the polish grows.
 */
export class LaysPolish extends Script<Object3D> {
  /** Where the bristles are, seen from the finger's node. */
  declare reach: Triple;
  /** The middle of the nail's root, and the nail's width. */
  declare root: Triple;
  width = 1;

  private last = 0;
  private readonly finger = new Vector3();
  private rests = RESTS;

  override onEnable(): void {
    this.last = wet.value;
    this.finger.copy(this.owner.parent!.position);
  }

  override onUpdate(): void {
    const { position, parent } = this.owner;
    const went = gone.subVectors(parent!.position, this.finger);
    this.finger.copy(parent!.position);
    this.rests = wet.value === this.last ? this.rests + 1 : 0;
    this.last = wet.value;
    if (this.rests >= RESTS || wet.value === 1) return;
    position.sub(went);
    const [across, along] = brushAt(wet.value);
    const [x, , z] = this.root;
    tip.fromArray(this.reach).add(this.finger);
    goal.set(x + (across + TIP.across) * this.width, 0, z - (along + TIP.along) * this.width);
    goal.x += SWAYS * (tip.x - x);
    goal.sub(tip).setY(0);
    const far = Math.hypot(goal.x - position.x, goal.z - position.z);
    // The nail is round: beside its middle it lies lower.
    goal.y = LIFTS * far - 0.8 * across ** 2 * this.width;
    position.lerp(goal, FOLLOWS);
  }
}

const [gone, tip, goal] = [new Vector3(), new Vector3(), new Vector3()];

registerScript('LaysPolish', LaysPolish);

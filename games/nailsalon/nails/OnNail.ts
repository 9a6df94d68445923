import { Matrix4, Mesh, type Object3D } from 'three';
import { registerScript } from '../../../engine/script/registry.ts';
import { Script } from '../../../engine/script/Script.ts';
// The hand takes its pose first: whoever follows it before is a frame late.
import '../../../engine/world/Animator.ts';
import type { Triple } from '../../../engine/world/extras.ts';
import { ownMaterials } from '../../../engine/world/graphics.ts';
import { onFrame } from '../../../engine/world/World.ts';
import { solidShadow } from '../look/shadows.ts';
import { beds, cover } from './beds.ts';

/**
 * Keeps something on one nail of the hand, however the hand moves. Without a hand it stays at the place of
 * work, where its file has it.
 */
export class OnNail extends Script<Object3D> {
  /** From 1, the thumb, to 5. */
  finger = 3;
  /** It is a nail itself: the finger's own isn't seen below it. */
  covers = false;
  /** It wears a picture of its own. */
  paints = false;
  /** Place on the nail and size, in nail widths. */
  at: Triple = [0, 0, 0];
  size = 1;

  override onAwake(): void {
    if (!this.paints || !(this.owner instanceof Mesh)) return;
    ownMaterials(this.owner);
    this.owner.customDepthMaterial = solidShadow;
  }

  override onEnable(): void {
    riders.add(this);
    if (this.covers) cover(this.finger, this, true);
  }

  override onDisable(): void {
    riders.delete(this);
    if (this.covers) cover(this.finger, this, false);
  }

  follow(): void {
    const bed = beds[this.finger];
    const { owner } = this;
    if (!bed || !owner.parent) return;
    bed.updateWorldMatrix(true, false);
    owner.parent.updateWorldMatrix(true, false);
    place.makeScale(this.size, this.size, this.size).setPosition(...this.at);
    place.premultiply(bed.matrixWorld).premultiply(back.copy(owner.parent.matrixWorld).invert());
    place.decompose(owner.position, owner.quaternion, owner.scale);
  }
}

const riders = new Set<OnNail>();
const place = new Matrix4();
const back = new Matrix4();

onFrame('pose', () => {
  for (const rider of riders) rider.follow();
});

registerScript('OnNail', OnNail);

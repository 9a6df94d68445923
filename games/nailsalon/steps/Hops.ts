import { type Object3D, Vector3 } from 'three';
import type { Share } from '../../../engine/Share.ts';
import { Script } from '../../../engine/script/Script.ts';
// A tool takes its pose first, and hops from there.
import '../../../engine/world/Animator.ts';
import { onFrame } from '../../../engine/world/World.ts';

/** So much of the way is left after each tick, and so much of what is left the tool is lifted. */
const LEFT: Share = 0.6;
const LIFTS: Share = 0.25;

/** What players see of a tool that works at once where a finger puts it: it hops there from where it was. */
export class Hops extends Script<Object3D> {
  private readonly behind = new Vector3();
  private readonly place = new Vector3();
  private isShown = false;

  /** The tool has been moved so far at once. */
  hop(x: number, z: number): void {
    this.behind.x -= x;
    this.behind.z -= z;
  }

  override onUpdate(): void {
    this.behind.multiplyScalar(LEFT);
    this.putBack();
  }

  /** Whatever works with the tool finds it where it is. */
  private putBack(): void {
    if (this.isShown) this.owner.position.copy(this.place);
    this.isShown = false;
  }

  override onEnable(): void {
    hopping.add(this);
    this.behind.set(0, 0, 0);
  }

  override onDisable(): void {
    hopping.delete(this);
    this.putBack();
  }

  show(): void {
    const { behind, owner } = this;
    // A fast screen draws twice in a tick.
    this.putBack();
    this.isShown = true;
    this.place.copy(owner.position);
    owner.position.add(behind);
    owner.position.y += LIFTS * behind.length();
  }
}

const hopping = new Set<Hops>();

onFrame('pose', () => {
  for (const tool of hopping) tool.show();
});

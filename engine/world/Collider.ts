import type { Object3D } from 'three';
import { Script } from '../script/Script.ts';
import type { ColliderExtras, Triple } from './extras.ts';
import { BoxShape } from './solid/BoxShape.ts';
import { CapsuleShape } from './solid/CapsuleShape.ts';
import { forget, removeSolid } from './solid/contacts.ts';
import { MeshShape, Soup } from './solid/MeshShape.ts';
import type { Shape } from './solid/Shape.ts';
import { addSolid, type Solid } from './solid/solids.ts';

/** A shape of a node that walkers stand on and run against, or that reports who is in it. */
export class Collider extends Script<Object3D> {
  shape: ColliderExtras['shape'] = 'box';
  /** Box: full width, height, depth. Ball: diameter first. Capsule: diameter, whole height. */
  size: Triple = [1, 1, 1];
  /** Middle of the shape, in the node's own space. */
  at: Triple = [0, 0, 0];
  /**
   * Goes about and meets others, as walkers do: its triggers report also what only stands there.
   * Colliders of the scenery need it not, even if the scenery is moved.
   */
  moves = false;

  private isTrigger = false;
  private soup: Soup | null = null;
  private solid: Solid | null = null;

  /** Lets everybody through and reports who enters and leaves. May be switched at any time. */
  get trigger(): boolean {
    return this.isTrigger;
  }
  set trigger(on: boolean) {
    if (on === this.isTrigger) return;
    this.isTrigger = on;
    if (!this.solid) return;
    this.solid.trigger = on;
    forget(this.solid);
  }

  override onEnable(): void {
    const { owner, trigger, moves } = this;
    this.solid = { node: owner, shape: this.makeShape(), trigger, moves };
    addSolid(this.solid);
  }

  override onDisable(): void {
    const { solid } = this;
    this.solid = null;
    if (solid) removeSolid(solid);
  }

  override copyFrom(source: this): void {
    const { shape, size, at, moves, isTrigger } = source;
    // Made before the first copy, so that all copies share its triangles.
    if (shape === 'mesh') source.soup ??= new Soup(source.owner);
    Object.assign(this, { shape, size, at, moves, isTrigger, soup: source.soup });
  }

  private makeShape(): Shape {
    const { shape, size, at } = this;
    if (shape === 'box') return new BoxShape(size, at);
    if (shape === 'ball') return new CapsuleShape(size[0], size[0], at);
    if (shape === 'capsule') return new CapsuleShape(size[0], size[1], at);
    this.soup ??= new Soup(this.owner);
    return new MeshShape(this.soup);
  }
}

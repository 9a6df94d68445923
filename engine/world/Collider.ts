import type { Object3D } from 'three';
import { Script } from '../script/Script.ts';
import type { ColliderExtras, Triple } from './extras.ts';
import { BoxShape } from './solid/BoxShape.ts';
import { CapsuleShape } from './solid/CapsuleShape.ts';
import { forget, removeSolid } from './solid/contacts.ts';
import { MeshShape, Soup } from './solid/MeshShape.ts';
import type { Shape } from './solid/Shape.ts';
import { addSolid, reshape, type Solid } from './solid/solids.ts';

interface Form {
  readonly shape: ColliderExtras['shape'];
  readonly size: Readonly<Triple>;
  readonly at: Readonly<Triple>;
}

/** A collision shape of a node: walkers and bodies run against it, or it is a trigger that tells who is in it. */
export class Collider extends Script<Object3D> {
  /**
   * Goes about and meets others, as walkers and bodies do: its triggers report also what only stands
   * there. Blasts need it, scenery doesn't, even if it is moved.
   */
  moves = false;

  private form: Form = { shape: 'box', size: [1, 1, 1], at: [0, 0, 0] };
  private isTrigger = false;
  private soup: Soup | null = null;
  private solid: Solid | null = null;

  /** What kind of shape it is. It may be replaced at any time, as may its size and place. */
  get shape(): Form['shape'] {
    return this.form.shape;
  }
  set shape(shape: Form['shape']) {
    this.reshape({ shape });
  }

  /** Box: full width, height, depth. Ball: diameter first. Capsule: diameter, whole height. */
  get size(): Readonly<Triple> {
    return this.form.size;
  }
  set size(size: Readonly<Triple>) {
    this.reshape({ size });
  }

  /** Middle of the shape, in the node's own space. */
  get at(): Readonly<Triple> {
    return this.form.at;
  }
  set at(at: Readonly<Triple>) {
    this.reshape({ at });
  }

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
    const { form, moves, isTrigger } = source;
    // Made before the first copy, so that all copies share its triangles.
    if (form.shape === 'mesh') source.soup ??= new Soup(source.owner);
    Object.assign(this, { form, moves, isTrigger, soup: source.soup });
  }

  private reshape(change: Partial<Form>): void {
    this.form = { ...this.form, ...change };
    if (this.solid) reshape(this.solid, this.makeShape());
  }

  private makeShape(): Shape {
    const { shape, size, at } = this.form;
    if (shape === 'box') return new BoxShape(size, at);
    if (shape === 'ball') return new CapsuleShape(size[0], size[0], at);
    if (shape === 'capsule') return new CapsuleShape(size[0], size[1], at);
    this.soup ??= new Soup(this.owner);
    return new MeshShape(this.soup);
  }
}

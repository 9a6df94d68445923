import { Container, type FederatedPointerEvent, Point, type PointData } from 'pixi.js';
import { childNamed, findNode } from '../script/find.ts';
import { endLife, isActive, isDestroyed, setActive } from '../script/life.ts';
import { type Box, place, type Stretch } from './stretch.ts';

/**
 * Whether a node's own area takes touches. `through` lets them pass to what lies below, while its
 * children still take theirs; `none` switches off the children, too.
 */
export type Touch = 'solid' | 'through' | 'none';

const HEARD = ['pointertap', 'pointerdown', 'pointermove', 'pointerup', 'pointerover', 'pointerout', 'wheel'];

/** Anything 2D: a place on the screen with a size of its own, and children in order. */
export class Node2D extends Container {
  /** Cuts off what its children draw outside the node's own size. */
  clip = false;

  /** How many PixiJS objects at the front of `children` are this node's own drawing. */
  protected parts = 0;

  private ownWidth = 0;
  private ownHeight = 0;
  private stretching: Stretch | null = null;
  private chosenTouch: Touch | null = null;

  override get name(): string {
    return this.label ?? '';
  }
  override set name(name: string) {
    this.label = name;
  }

  /** The node's own size, which is also the area that takes touches. It never scales the children. */
  override get width(): number {
    return this.ownWidth;
  }
  override set width(width: number) {
    this.resize(width, this.ownHeight);
  }
  override get height(): number {
    return this.ownHeight;
  }
  override set height(height: number) {
    this.resize(this.ownWidth, height);
  }

  /** Sets both sides at once. */
  resize(width: number, height: number): void {
    if (width === this.ownWidth && height === this.ownHeight) return;
    const before = { width: this.ownWidth, height: this.ownHeight };
    this.ownWidth = width;
    this.ownHeight = height;
    this.onResize(before);
  }

  /** A node that listens to touches is solid, unless it was told otherwise. */
  get touch(): Touch {
    return this.chosenTouch ?? (HEARD.some((type) => this.listenerCount(type) > 0) ? 'solid' : 'through');
  }
  set touch(touch: Touch) {
    this.chosenTouch = touch;
  }

  /** Distances to the parent's edges or middle that are kept when the parent's size changes. */
  get stretch(): Stretch | null {
    return this.stretching;
  }
  set stretch(stretch: Stretch | null) {
    this.stretching = stretch;
    if (this.parent instanceof Node2D) place(this, this.parent);
  }

  /** Switched off, a node is not drawn, takes no touches, and its scripts and its children's sleep. */
  get active(): boolean {
    return isActive(this);
  }
  set active(on: boolean) {
    setActive(this, on);
  }

  get isDestroyed(): boolean {
    return isDestroyed(this);
  }

  /** The direct child of that name. */
  child(name: string): Node2D | undefined {
    return childNamed<Container>(this, name) as Node2D | undefined;
  }

  /** The nearest node of that name below this one, level by level. */
  find(name: string): Node2D | undefined {
    return findNode<Container>(this, name) as Node2D | undefined;
  }

  /** The child at a place in the layout's order; the node's own drawing does not count. */
  childAt(index: number): Node2D | undefined {
    return this.children[this.parts + index] as Node2D | undefined;
  }

  get childCount(): number {
    return this.children.length - this.parts;
  }

  /** The node at a path like `btn_men/title`. It throws when there is none of that kind: a screen can't do without. */
  part<Kind extends Node2D>(path: string, kind: abstract new (...given: never[]) => Kind): Kind {
    const node = path.split('/').reduce<Node2D | undefined>((at, name) => at?.child(name), this);
    if (node instanceof kind) return node;
    throw new Error(`"${this.name}" has no ${kind.name} "${path}"`);
  }

  /** Calls `tapped` with the owner as `this` whenever a finger goes down and up on this node. */
  onTap<Owner extends object | null>(
    owner: Owner,
    tapped: (this: Owner, event: FederatedPointerEvent) => void,
  ): this {
    return this.on('pointertap', tapped as (event: FederatedPointerEvent) => void, owner);
  }

  offTap(owner: object | null, tapped: (event: FederatedPointerEvent) => void): this {
    return this.off('pointertap', tapped, owner);
  }

  /** Where a point of this node lies on the stage. */
  toStage(point: PointData): Point {
    return this.toGlobal(point, new Point());
  }

  /** Where a point of the stage lies in this node. */
  fromStage(point: PointData): Point {
    return this.toLocal(point, undefined, new Point());
  }

  /** Ends the node and everything below it at once. Later calls on it do no harm. */
  override destroy(): void {
    endLife(this);
  }

  /** Runs when the node's own size has changed. */
  protected onResize(_before: Box): void {
    for (const child of this.children) if (child instanceof Node2D) place(child, this);
  }
}

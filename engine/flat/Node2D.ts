import {
  Container,
  extensions,
  FederatedContainer,
  type FederatedPointerEvent,
  Graphics,
  type ObservablePoint,
  Point,
  type PointData,
} from 'pixi.js';
import { endLife, isActive, setActive } from '../script/life.ts';
import { Family } from './Family.ts';
import './letGo.ts';
import { place, type Stretch } from './stretch.ts';

/**
 * Whether a node's own area takes touches. `through` lets them pass to what lies below, while its
 * children still take theirs; `none` switches off the children, too.
 */
export type Touch = 'solid' | 'through' | 'none';

const HEARD = ['pointertap', 'pointerdown', 'pointermove', 'pointerup', 'pointerover', 'pointerout'];

// PixiJS adds this only together with its own event system, which the stage does not use.
extensions.mixin(Container, FederatedContainer);

/** Anything 2D: a place on the screen with a size of its own, and children in order. */
export class Node2D extends Family {
  private ownWidth: number | null = null;
  private ownHeight: number | null = null;
  private stretching: Stretch | null = null;
  private chosenTouch: Touch | null = null;
  private middlePoint: 'pivot' | 'origin' | null = null;
  private clipMask: Graphics | null = null;
  private seen = Number.POSITIVE_INFINITY;
  private shift = { x: 0, y: 0 };

  constructor() {
    super();
    // Whether a node takes a touch is decided by `touch`; this lets it hear what its children took.
    this.eventMode = 'static';
  }

  /** The node's own size, which is also the area that takes touches. It never scales the children. */
  override get width(): number {
    return this.ownWidth ?? this.naturalWidth;
  }
  override set width(width: number) {
    this.resize(width, this.ownHeight);
  }
  override get height(): number {
    return this.ownHeight ?? this.naturalHeight;
  }
  override set height(height: number) {
    this.resize(this.ownWidth, height);
  }

  /** Sets both sides at once; `null` leaves a side to what the node shows. */
  resize(width: number | null, height: number | null): void {
    if (width === this.ownWidth && height === this.ownHeight) return;
    this.ownWidth = width;
    this.ownHeight = height;
    this.onResize();
  }

  /** A node that listens to touches is solid, unless it was told otherwise. */
  get touch(): Touch {
    return this.chosenTouch ?? (HEARD.some((type) => this.listenerCount(type) > 0) ? 'solid' : 'through');
  }
  set touch(touch: Touch) {
    this.chosenTouch = touch;
  }

  /** Cuts off what its children draw outside the node's own size; they take no touches there. */
  get clip(): boolean {
    return this.clipMask !== null;
  }
  set clip(on: boolean) {
    if (on === this.clip) return;
    if (on) {
      this.clipMask = new Graphics();
      this.addPart(this.clipMask);
      this.mask = this.clipMask;
      this.cutClip();
    } else {
      this.mask = null;
      this.removePart(this.clipMask!);
      this.clipMask = null;
    }
  }

  /** Cuts the node itself off, too, further right than this. */
  get seenWidth(): number {
    return this.seen;
  }
  set seenWidth(width: number) {
    this.seen = width;
    this.clip = this.clip || width < this.width;
    this.cutClip();
  }

  /** Distances to the parent's edges or middle that are kept when the parent's size changes. */
  get stretch(): Stretch | null {
    return this.stretching;
  }
  set stretch(stretch: Stretch | null) {
    this.stretching = stretch;
    this.takePlace();
  }

  /**
   * The point about which the node turns and grows is kept in its middle. With `pivot`, `x` and `y` say
   * where that middle stands; with `origin` they go on to say where the upper left corner is.
   */
  get middle(): 'pivot' | 'origin' | null {
    return this.middlePoint;
  }
  set middle(middle: 'pivot' | 'origin' | null) {
    this.middlePoint = middle;
    this.centre();
  }

  /** How far the node is moved from its place for the moment, as transitions do. `x` and `y` have it in them. */
  get shiftX(): number {
    return this.shift.x;
  }
  set shiftX(shift: number) {
    this.x += shift - this.shift.x;
    this.shift.x = shift;
  }
  get shiftY(): number {
    return this.shift.y;
  }
  set shiftY(shift: number) {
    this.y += shift - this.shift.y;
    this.shift.y = shift;
  }

  /** Switched off, a node is not drawn, takes no touches, and its scripts and its children's sleep. */
  get active(): boolean {
    return isActive(this);
  }
  set active(on: boolean) {
    setActive(this, on);
  }

  /** Calls `tapped` with the owner as `this` whenever a finger goes down and up on this node. */
  onTap<Owner extends object | null>(
    owner: Owner,
    tapped: (this: Owner, event: FederatedPointerEvent) => void,
  ): this {
    return this.on('pointertap', tapped as (event: FederatedPointerEvent) => void, owner);
  }

  offTap<Owner extends object | null>(
    owner: Owner,
    tapped: (this: Owner, event: FederatedPointerEvent) => void,
  ): this {
    return this.off('pointertap', tapped as (event: FederatedPointerEvent) => void, owner);
  }

  /** Where a point of this node lies on the stage. */
  toStage(point: PointData): Point {
    return this.toGlobal(point, new Point());
  }

  /** Where a point of the stage lies in this node. */
  fromStage(point: PointData): Point {
    return this.toLocal(point, undefined, new Point());
  }

  /** Whether a point of the stage lies in the node's area, whatever covers it. */
  covers(point: PointData): boolean {
    const { x, y } = this.fromStage(point);
    return x >= 0 && y >= 0 && x < this.width && y < this.height;
  }

  /** Ends the node and everything below it at once. Later calls on it do no harm. */
  override destroy(): void {
    endLife(this);
  }

  override addChild<Children extends Container[]>(...children: Children): Children[0] {
    super.addChild(...children);
    for (const child of children) if (child instanceof Node2D) child.takePlace();
    return children[0]!;
  }

  override addChildAt<Child extends Container>(child: Child, index: number): Child {
    super.addChildAt(child, index);
    if (child instanceof Node2D) child.takePlace();
    return child;
  }

  /** Whether somebody has given the node a width. */
  protected get hasWidth(): boolean {
    return this.ownWidth !== null;
  }
  protected get hasHeight(): boolean {
    return this.ownHeight !== null;
  }

  /** As large as what the node shows, while nobody has given it a size. */
  protected get naturalWidth(): number {
    return 0;
  }
  protected get naturalHeight(): number {
    return 0;
  }

  /** Runs when the node's size has changed. */
  protected onResize(): void {
    this.cutClip();
    this.centre();
    this.takePlace();
    for (const child of this.children) if (child instanceof Node2D && child.stretching) place(child, this);
  }

  override _onUpdate(point?: ObservablePoint): void {
    super._onUpdate(point);
    if (point !== undefined && this.middlePoint === 'origin' && point === this._pivot) this.centre();
  }

  private takePlace(): void {
    if (this.stretching && this.parent instanceof Node2D) place(this, this.parent);
  }

  private cutClip(): void {
    const width = Math.max(Math.min(this.width, this.seen), 0);
    this.clipMask?.clear().rect(0, 0, width, this.height).fill(0xffffff);
  }

  private centre(): void {
    const x = this.width / 2;
    const y = this.height / 2;
    if (this.middlePoint === 'pivot') this.pivot.set(x, y);
    // A pivot that someone has set moves the node, not the point about which it grows.
    else if (this.middlePoint === 'origin') this.origin.set(x - this.pivot.x, y - this.pivot.y);
  }
}

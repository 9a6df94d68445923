import { Matrix3, type Object3D, Vector3 } from 'three';
import { isLive } from '../script/life.ts';
import { TICK } from '../time/Clock.ts';
import { Script3D } from './Script3D.ts';
import { moveSmoothly } from './smooth.ts';
import { BoxShape } from './solid/BoxShape.ts';
import { CapsuleShape } from './solid/CapsuleShape.ts';
import { removeSolid, tell, walkers } from './solid/contacts.ts';
import { placeOf } from './solid/places.ts';
import { Support } from './solid/Support.ts';
import { addSolid, type Solid, settleSolid } from './solid/solids.ts';

/** Steepest ground (degrees) on which a walker keeps its pace and stays put when it stands. */
const STEEPEST = 50;
/** How far a walker reaches down for ground that falls away under it, for each unit that it walks. */
const REACH_DOWN = Math.tan((STEEPEST * Math.PI) / 180);

/**
 * A character controller: makes a node walk. It is an upright capsule, or a box for cars, that is stopped
 * by colliders, rolls over low steps, stays on slopes and falls. Walkers pass through one another. Setting
 * the node's position puts it there. Switched off, it stands still, and what it touches goes on touching it.
 */
export class Walker extends Script3D {
  radius = 0.15;
  height = 0.3;
  /** Full width, height and depth of a walker that is a box and turns with its node. */
  box: Vector3 | null = null;
  /** Middle of its shape, seen from the node. */
  offset = new Vector3(0, 0.15, 0);
  /** How far it walks each tick; kept until it is replaced. A vertical part lifts it. */
  walk = new Vector3();
  /** Units per second and second. */
  gravity = 11;
  /** It never falls faster (units per second); at 0 it hovers. */
  fallSpeed = 3.5;
  /** It stands on something. */
  grounded = false;

  /** Upwards, in units per second. */
  private speed = 0;
  private leap = 0;
  private solid: Solid | null = null;
  private hull: CapsuleShape | BoxShape | null = null;
  private against = new Set<Solid>();
  private readonly stoodAt = new Vector3();

  /** Jumps at the next tick, upwards as fast (units per second) as the vector is long. */
  jump(speed: Vector3): void {
    this.leap = speed.length();
    if (this.leap > 0) this.grounded = false;
  }

  /** Stands still at once: forgets its way, its jump and its fall. */
  halt(): void {
    this.walk.set(0, 0, 0);
    this.leap = 0;
    this.speed = 0;
  }

  override onEnable(): void {
    walkers.add(this);
    moveSmoothly(this.owner);
    if (this.solid) return;
    this.hull = this.makeHull();
    this.solid = { node: this.owner, shape: this.hull, trigger: false, moves: true };
    addSolid(this.solid);
  }

  override onDisable(): void {
    if (this.enabled || !isLive(this.owner)) this.leave();
  }

  override onDestroy(): void {
    this.leave();
  }

  override copyFrom(source: this): void {
    const { radius, height, gravity, fallSpeed, offset, walk, box } = source;
    Object.assign(this, { radius, height, gravity, fallSpeed });
    this.box = box?.clone() ?? null;
    this.offset.copy(offset);
    this.walk.copy(walk);
  }

  /** Goes on for one tick, or for a share of it in slow motion. */
  step(share: number): void {
    const { solid, hull } = this;
    if (!solid || !hull) return;
    // Its node may have been switched off while the walker was.
    if (!isLive(this.owner)) this.leave();
    if (!this.live) return;

    const seconds = (share * TICK) / 1000;
    if (this.leap > 0) this.speed = this.leap;
    this.leap = 0;
    this.speed = Math.max(this.speed - this.gravity * seconds, -this.fallSpeed);
    way.copy(this.walk).multiplyScalar(share);
    const reach = this.mayStayDown() ? Math.hypot(way.x, way.z) * REACH_DOWN : 0;
    way.y += this.speed * seconds;

    const support = new Support(hull, way, reach);
    support.go(way);
    if (!support.holds && reach > 0) support.sink(reach);
    this.grounded = support.holds && this.speed <= 0;
    if (this.grounded) this.speed = 0;
    if (support.stops && this.speed > 0) this.speed = 0;
    moveBy(this.owner, support.moved);
    this.stoodAt.copy(this.owner.position);
    settleSolid(solid);
    this.meetAnew(support.touched);
  }

  /** Whoever stood on the ground, and neither jumps nor was put elsewhere, follows it downhill. */
  private mayStayDown(): boolean {
    const stays = this.grounded && this.speed <= 0 && this.fallSpeed > 0 && this.walk.y <= 0;
    return stays && this.stoodAt.equals(this.owner.position);
  }

  private makeHull(): CapsuleShape | BoxShape {
    const at = this.offset.toArray();
    return this.box
      ? new BoxShape(this.box.toArray(), at)
      : new CapsuleShape(this.radius * 2, this.height, at);
  }

  private meetAnew(touched: Set<Solid>): void {
    const before = this.against;
    this.against = touched;
    for (const other of touched) {
      if (!before.has(other) && this.solid) tell(this.solid, other, 'onCollisionEnter');
    }
  }

  private leave(): void {
    const { solid } = this;
    walkers.delete(this);
    this.solid = null;
    this.grounded = false;
    this.against.clear();
    if (solid) removeSolid(solid);
  }
}

/** Moves a node by a way of the world. */
function moveBy(node: Object3D, way: Vector3): void {
  if (node.parent) way.applyMatrix3(inwards.setFromMatrix4(placeOf(node.parent).matrix).invert());
  node.position.add(way);
}

const way = new Vector3();
const inwards = new Matrix3();

import { type RigidBody, RigidBodyDesc, type World } from '@dimforge/rapier3d';
import { Matrix4, type Object3D, Quaternion, Vector3 } from 'three';
import { type Place, placeOf } from '../../world/solid/places.ts';
import type { Body } from '../Body.ts';

/** Nothing spins faster than the eye can follow (radians per second), however small it is. */
const FASTEST_SPIN = 20;
/** What falls off the world comes to rest so far below it. */
const DEEPEST = -200;

/** One loose body in the solver. It carries the pose to the body's node, and the speed both ways. */
export class Flight {
  readonly body: Body;
  readonly rigid: RigidBody;
  /** Its shapes know their share of its mass, and how they rub and bounce. */
  isFurnished = false;
  private readonly world: World;
  private mass = 0;
  private friction = 0;
  private bounce = 0;
  private linearDamping = 0;
  private angularDamping = 0;
  /** Where it was left: a body that is found elsewhere has been put there by its game. */
  private readonly position = new Vector3();
  private readonly turn = new Quaternion();
  private parent: Object3D | null = null;
  private outer = 0;
  private readonly velocity = new Vector3();
  private readonly spin = new Vector3();

  constructor(world: World, body: Body) {
    this.world = world;
    this.body = body;
    this.rigid = world.createRigidBody(RigidBodyDesc.dynamic().setCcdEnabled(true));
    this.takePlace();
  }

  end(): void {
    this.world.removeRigidBody(this.rigid);
  }

  /** Follows its node, if the game has moved it since the last tick. */
  follow(): void {
    const { position, quaternion, parent } = this.body.owner;
    if (parent === this.parent && position.equals(this.position) && quaternion.equals(this.turn)) return;
    this.takePlace();
  }

  /** Takes over what else the game has done to the body. */
  hear(): void {
    const { rigid, body } = this;
    const { mass, friction, bounce, linearDamping, angularDamping, velocity, spin, twist } = body;
    if (mass !== this.mass || friction !== this.friction || bounce !== this.bounce || !this.isFurnished)
      this.furnish();
    if (linearDamping !== this.linearDamping) rigid.setLinearDamping(linearDamping);
    if (angularDamping !== this.angularDamping) rigid.setAngularDamping(angularDamping);
    Object.assign(this, { linearDamping, angularDamping });
    if (body.isWoken) rigid.wakeUp();
    body.isWoken = false;
    if (!velocity.equals(this.velocity)) rigid.setLinvel(sound(velocity), true);
    if (!spin.equals(this.spin)) rigid.setAngvel(sound(spin), true);
    for (const { push, at } of body.blows.splice(0))
      twist.add(at.sub(rigid.worldCom() as Vector3).cross(push));
    if (twist.lengthSq() === 0) return;
    rigid.applyTorqueImpulse(sound(twist), true);
    rigid.setAngvel(spin.copy(rigid.angvel() as Vector3).clampLength(0, FASTEST_SPIN), true);
    twist.set(0, 0, 0);
  }

  /**
   * Puts the node where the solver has brought it in the world, whatever its parents have done. Answers
   * whether it had to.
   */
  tell(): boolean {
    const { rigid, body } = this;
    const { owner, velocity, spin } = body;
    const outer = owner.parent ? placeOf(owner.parent) : undefined;
    const isDragged = outer !== undefined && outer.version !== this.outer;
    if (rigid.isSleeping() && !isDragged) return false;
    point.copy(rigid.translation() as Vector3);
    rotation.copy(rigid.rotation() as Quaternion);
    if (point.y < DEEPEST) rigid.sleep();
    pose(owner, outer);
    this.remember(outer);
    body.arrival.copy(velocity);
    this.velocity.copy(velocity.copy(rigid.linvel() as Vector3));
    this.spin.copy(spin.copy(rigid.angvel() as Vector3));
    return true;
  }

  private furnish(): void {
    const { rigid, body } = this;
    const { mass, friction, bounce } = body;
    const shapes = Array.from({ length: rigid.numColliders() }, (_, at) => rigid.collider(at));
    const whole = shapes.reduce((sum, shape) => sum + shape.volume(), 0);
    for (const shape of shapes) {
      shape.setMass((mass * shape.volume()) / whole);
      shape.setFriction(friction);
      shape.setRestitution(bounce);
    }
    rigid.setAdditionalMass(shapes.length > 0 ? 0 : mass, false);
    // A blow beside the middle needs to know where that is now.
    rigid.recomputeMassPropertiesFromColliders();
    Object.assign(this, { mass, friction, bounce, isFurnished: true });
  }

  private takePlace(): void {
    const { owner } = this.body;
    placeOf(owner).matrix.decompose(point, rotation, scale);
    this.rigid.setTranslation(sound(point), true);
    this.rigid.setRotation(rotation, true);
    this.remember(owner.parent ? placeOf(owner.parent) : undefined);
  }

  private remember(outer: Place | undefined): void {
    const { position, quaternion, parent } = this.body.owner;
    this.position.copy(position);
    this.turn.copy(quaternion);
    this.parent = parent;
    this.outer = outer?.version ?? 0;
  }
}

/** A single number that is none would stop all bodies for good. */
function sound(vector: Vector3): Vector3 {
  if (Number.isFinite(vector.x + vector.y + vector.z)) return vector;
  console.error('A body was given a place or a speed that is no number');
  return vector.set(0, 0, 0);
}

/** Puts a node at `point` of the world, turned by `rotation`. */
function pose(node: Object3D, outer: Place | undefined): void {
  node.position.copy(point);
  if (outer) {
    node.position.applyMatrix4(inwards.copy(outer.matrix).invert());
    outer.matrix.decompose(point, outwards, scale);
    rotation.premultiply(outwards.invert());
  }
  node.quaternion.copy(rotation);
}

const point = new Vector3();
const scale = new Vector3();
const rotation = new Quaternion();
const outwards = new Quaternion();
const inwards = new Matrix4();

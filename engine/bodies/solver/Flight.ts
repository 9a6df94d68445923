import { type RigidBody, RigidBodyDesc, type World } from '@dimforge/rapier3d';
import { Matrix4, type Object3D, Quaternion, Vector3 } from 'three';
import { type Place, placeOf } from '../../world/solid/places.ts';
import type { Body } from '../Body.ts';

/** One loose body in the solver. It carries the pose to the body's node, and the body's speed both ways. */
export class Flight {
  readonly body: Body;
  readonly rigid: RigidBody;
  /** Its shapes carry its mass, each by its volume. */
  isWeighed = false;
  private mass = 0;
  private readonly world: World;
  /** Where it was left: whoever finds it elsewhere has been moved by the game. */
  private readonly position = new Vector3();
  private readonly turn = new Quaternion();
  private parent: Object3D | null = null;
  private outer = -1;
  private readonly velocity = new Vector3();
  private readonly spin = new Vector3();

  constructor(world: World, body: Body) {
    this.world = world;
    this.body = body;
    this.rigid = world.createRigidBody(RigidBodyDesc.dynamic().setCcdEnabled(true));
    this.takeOver();
  }

  end(): void {
    this.world.removeRigidBody(this.rigid);
  }

  /** Tells the solver what the game has done to the body since the last tick. */
  hear(): void {
    const { rigid, body } = this;
    const { position, quaternion, parent } = body.owner;
    if (parent !== this.parent || !position.equals(this.position) || !quaternion.equals(this.turn))
      this.takeOver();
    if (!this.isWeighed || this.mass !== body.mass) this.weigh();
    rigid.setLinearDamping(body.linearDamping);
    rigid.setAngularDamping(body.angularDamping);
    if (body.isWoken) rigid.wakeUp();
    body.isWoken = false;
    if (!body.velocity.equals(this.velocity)) rigid.setLinvel(body.velocity, true);
    if (!body.spin.equals(this.spin)) rigid.setAngvel(body.spin, true);
    const { twist } = body;
    for (const { push, at } of body.blows.splice(0))
      twist.add(at.sub(rigid.worldCom() as Vector3).cross(push));
    if (twist.lengthSq() > 0) rigid.applyTorqueImpulse(twist, true);
    twist.set(0, 0, 0);
  }

  /** Puts the node where the solver has brought it in the world, whatever its parents have done. */
  tell(): void {
    const { rigid, body } = this;
    const { parent } = body.owner;
    const outer = parent ? placeOf(parent) : undefined;
    const isDragged = outer !== undefined && outer.version !== this.outer;
    if (rigid.isSleeping() && !isDragged) return;
    pose(body.owner, rigid, outer);
    this.remember(outer);
    body.velocity.copy(rigid.linvel() as Vector3);
    body.spin.copy(rigid.angvel() as Vector3);
    this.velocity.copy(body.velocity);
    this.spin.copy(body.spin);
  }

  private weigh(): void {
    const { rigid, body } = this;
    const shapes = Array.from({ length: rigid.numColliders() }, (_, at) => rigid.collider(at));
    const whole = shapes.reduce((sum, shape) => sum + shape.volume(), 0);
    for (const shape of shapes) shape.setMass((body.mass * shape.volume()) / whole);
    rigid.setAdditionalMass(shapes.length > 0 ? 0 : body.mass, false);
    // A blow beside the middle needs to know where that is now.
    rigid.recomputeMassPropertiesFromColliders();
    this.isWeighed = true;
    this.mass = body.mass;
  }

  private takeOver(): void {
    const { owner } = this.body;
    placeOf(owner).matrix.decompose(point, rotation, scale);
    this.rigid.setTranslation(point, true);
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

function pose(node: Object3D, rigid: RigidBody, outer: Place | undefined): void {
  node.position.copy(rigid.translation() as Vector3);
  rotation.copy(rigid.rotation() as Quaternion);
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

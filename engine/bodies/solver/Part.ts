import {
  ActiveEvents,
  CoefficientCombineRule,
  type Collider,
  type RigidBody,
  RigidBodyDesc,
  RigidBodyType,
  type World,
} from '@dimforge/rapier3d';
import { Quaternion, Vector3 } from 'three';
import type { Shape } from '../../world/solid/Shape.ts';
import type { Solid } from '../../world/solid/solids.ts';
import type { Flight } from './Flight.ts';
import { formFor, sizeOf, turnOf } from './shapes.ts';

/** In no group, a shape meets nothing and yet has its weight. */
const NOTHING = 0;
const EVERYTHING = 0xffffffff;
/** What goes further in a tick was put there, and pushes nothing on its way. */
const LONGEST_STEP = 1;

/** A solid in the solver: a shape of a loose body, or one that stands or is moved by its game. */
export class Part {
  readonly collider: Collider;
  private readonly world: World;
  private readonly solid: Solid;
  private readonly flight: Flight | undefined;
  private readonly shape: Shape;
  private readonly trigger: boolean;
  private readonly size: Vector3;
  private version: number;
  /** Carries what doesn't fly. */
  private readonly stand: RigidBody | undefined;
  private readonly middle = new Vector3();
  private readonly turn = new Quaternion();

  constructor(world: World, solid: Solid, flight: Flight | undefined, version: number) {
    this.world = world;
    this.solid = solid;
    this.flight = flight;
    this.version = version;
    const { shape, trigger } = solid;
    this.shape = shape;
    this.trigger = trigger;
    this.size = sizeOf(shape, new Vector3());
    const description = formFor(shape, flight !== undefined)
      .setCollisionGroups(trigger ? NOTHING : EVERYTHING)
      .setRestitutionCombineRule(CoefficientCombineRule.Max);
    if (flight) description.setActiveEvents(ActiveEvents.COLLISION_EVENTS);
    else this.stand = world.createRigidBody(RigidBodyDesc.fixed());
    this.collider = world.createCollider(description, flight?.rigid ?? this.stand);
    if (flight) flight.isFurnished = false;
    this.place(true);
  }

  /** Brings it to where the solid is. Answers `false` when the solid has become something else. */
  follow(flight: Flight | undefined, version: number): boolean {
    const { shape, trigger, node } = this.solid;
    if (shape !== this.shape || trigger !== this.trigger || flight !== this.flight) return false;
    if (version === this.version) return true;
    this.version = version;
    if (sizeOf(shape, size).distanceToSquared(this.size) > SAME) return false;
    // A body's own shape flies with it.
    if (flight?.body.owner !== node) this.place(false);
    return true;
  }

  end(): void {
    if (this.stand) this.world.removeRigidBody(this.stand);
    // A body that has ended took its shapes along.
    else if (this.collider.isValid()) this.world.removeCollider(this.collider, true);
    if (this.flight) this.flight.isFurnished = false;
  }

  private place(isNew: boolean): void {
    const { flight, stand, collider, shape } = this;
    middle.copy(shape.frame.middle);
    turnOf(shape.frame, turn);
    if (flight) {
      outwards.copy(flight.rigid.rotation() as Quaternion).invert();
      middle.sub(flight.rigid.translation() as Vector3).applyQuaternion(outwards);
      turn.premultiply(outwards);
    }
    const way = middle.distanceToSquared(this.middle);
    if (!isNew && way < SAME && Math.abs(turn.dot(this.turn)) > STRAIGHT) return;
    this.middle.copy(middle);
    this.turn.copy(turn);
    if (flight) {
      collider.setTranslationWrtParent(middle);
      collider.setRotationWrtParent(turn);
    } else if (stand) {
      if (!isNew && stand.isFixed()) stand.setBodyType(RigidBodyType.KinematicPositionBased, true);
      if (isNew || way > LONGEST_STEP ** 2) {
        stand.setTranslation(middle, true);
        stand.setRotation(turn, true);
      } else {
        stand.setNextKinematicTranslation(middle);
        stand.setNextKinematicRotation(turn);
      }
    }
  }
}

/** Squares of ways below this are noise. */
const SAME = 1e-8;
/** So are turns whose half angle has a larger cosine. */
const STRAIGHT = 1 - 1e-6;
const size = new Vector3();
const middle = new Vector3();
const turn = new Quaternion();
const outwards = new Quaternion();

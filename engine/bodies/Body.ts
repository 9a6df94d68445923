import { Vector3 } from 'three';
import type { BodyExtras } from '../world/extras.ts';
import { Script3D } from '../world/Script3D.ts';
import { moveSmoothly } from '../world/smooth.ts';
import { carriers } from '../world/solid/solids.ts';

/** A blow beside the middle of the mass, which also turns the body. */
export interface Blow {
  /** Mass times speed. */
  push: Vector3;
  /** Where it hits, in the world. */
  at: Vector3;
}

/** How long a force acts, whatever the clock's scale. */
const SECONDS = 1 / 60;

/**
 * A rigid body: gravity, blows and other bodies move its node. Its shapes are the `Collider`s of its node
 * and of those below that have no body of their own. Set the node's position, and it is there. It rests
 * until `loadBodies` has brought the physics engine.
 */
export class Body extends Script3D implements Omit<BodyExtras, 'kinematic'> {
  mass = 1;
  /** How soon it slows down by itself, as a share of its speed for each second. */
  linearDamping = 0;
  angularDamping = 0.5;
  friction = 0.6;
  /** 0 falls dead, 1 comes back as high as it fell. */
  bounce = 0;
  /** Units per second, in the world. */
  velocity = new Vector3();
  /** Its speed before the last tick: with this it met whatever it has just touched. */
  readonly arrival = new Vector3();
  /** Radians per second, round each axis of the world. */
  spin = new Vector3();

  /** What will turn it in the next tick. */
  readonly blows: Blow[] = [];
  readonly twist = new Vector3();
  isWoken = false;
  private isKinematic = false;

  /** Moved by its game alone: it pushes others and is never pushed. May be switched at any time. */
  get kinematic(): boolean {
    return this.isKinematic;
  }
  set kinematic(on: boolean) {
    if (on === this.isKinematic) return;
    this.isKinematic = on;
    if (on) this.halt();
  }

  /** A force that acts for one tick of 1/60 s, at a point of the world. */
  applyForce(force: Vector3, at?: Vector3): void {
    this.applyImpulse(force.clone().multiplyScalar(SECONDS), at);
  }

  applyTorque(torque: Vector3): void {
    this.twist.addScaledVector(torque, SECONDS);
  }

  /** A blow: changes the speed at once by the impulse divided by the mass. */
  applyImpulse(impulse: Vector3, at?: Vector3): void {
    this.velocity.addScaledVector(impulse, 1 / this.mass);
    if (at) this.blows.push({ push: impulse.clone(), at: at.clone() });
  }

  /** Lets a body that has come to rest look whether the world round it has changed. */
  wake(): void {
    this.isWoken = true;
  }

  /** Takes all speed from it. */
  halt(): void {
    this.velocity.set(0, 0, 0);
    this.spin.set(0, 0, 0);
    this.twist.set(0, 0, 0);
    this.blows.length = 0;
  }

  override onEnable(): void {
    carriers.set(this.owner, this);
    moveSmoothly(this.owner);
  }

  override onDisable(): void {
    carriers.delete(this.owner);
  }

  override copyFrom(source: this): void {
    const { mass, linearDamping, angularDamping, friction, bounce, isKinematic } = source;
    Object.assign(this, { mass, linearDamping, angularDamping, friction, bounce, isKinematic });
    this.velocity.copy(source.velocity);
    this.spin.copy(source.spin);
  }
}

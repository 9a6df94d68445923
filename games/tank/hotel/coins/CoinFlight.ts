import { type Object3D, Vector3 } from 'three';
import { endLife, isDestroyed } from '../../../../engine/script/life.ts';
import { Script3D } from '../../../../engine/world/Script3D.ts';
import { placeOf } from '../../battle/space.ts';
import { Flight, scattered } from './flight.ts';

/** Ticks for each half of the way to the player, and for a throw. */
const PICK_UP = 10;
const THROW = 20;
/** How high a throw rises. */
const ARC = 2;

type Leg = 'rest' | 'thrown' | 'paid' | 'scattering' | 'homing';

/** Lets a coin fly: onto a pile, from the pile to the player, or from him to a sign. */
export class CoinFlight extends Script3D {
  private leg: Leg = 'rest';
  private readonly target = new Vector3();
  private collector: Object3D | null = null;
  private flight = new Flight(THROW, ARC);

  /** Flies onto a pile, where it stays. */
  throwActive(position: Vector3): void {
    this.begin('thrown', position);
  }
  /** Flies to a sign, which takes it. */
  throwPayActive(position: Vector3): void {
    this.begin('paid', position);
  }
  /** Jumps up and flies to a node, which takes it. */
  pickUpActive(node: Object3D): void {
    this.collector = node;
    this.flight = new Flight(PICK_UP);
    this.begin('scattering', scattered(this.owner.position, 1, 1));
  }

  override onUpdate(): void {
    const { owner, leg, collector } = this;
    if (leg === 'rest') return;
    if (leg === 'homing' && collector && !isDestroyed(collector)) placeOf(collector, this.target);
    if (!this.flight.move(owner, this.target)) return;
    if (leg === 'thrown') this.leg = 'rest';
    else if (leg === 'scattering') this.begin('homing', this.target);
    else endLife(owner);
  }

  private begin(leg: Leg, target: Vector3): void {
    this.leg = leg;
    this.target.copy(target);
    this.flight.begin(this.owner.position);
  }
}

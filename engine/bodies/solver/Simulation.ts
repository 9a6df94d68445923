import { EventQueue, World } from '@dimforge/rapier3d';
import type { Object3D } from 'three';
import { TICK } from '../../time/Clock.ts';
import { tell } from '../../world/solid/contacts.ts';
import { lookAgain } from '../../world/solid/places.ts';
import { carriers, type Solid, settleSolids, solids } from '../../world/solid/solids.ts';
import { Body } from '../Body.ts';
import { Flight } from './Flight.ts';
import { Part } from './Part.ts';

/** Units per second and second. */
const GRAVITY = 9.8;

/** The physics world: everything solid, in a form that can fall, push and bounce. */
export class Simulation {
  private readonly world = new World({ x: 0, y: -GRAVITY, z: 0 });
  private readonly events = new EventQueue(true);
  /** Bodies that are moved by it. */
  private readonly flights = new Map<Body, Flight>();
  private readonly parts = new Map<Solid, Part>();
  private readonly owners = new Map<number, Solid>();

  /** Goes on for one tick, or for a share of it in slow motion. */
  step(share: number): void {
    if (share === 0) return;
    this.takeBodies();
    this.takeSolids();
    for (const flight of this.flights.values()) flight.hear();
    this.world.timestep = (share * TICK) / 1000;
    this.world.step(this.events);
    this.tellPlaces();
    this.tellMeetings();
  }

  /** Parents first: what they do to their children's places is undone there. */
  private tellPlaces(): void {
    const flights = [...this.flights.values()].map((flight) => ({
      flight,
      depth: depthOf(flight.body.owner),
    }));
    flights.sort((one, other) => one.depth - other.depth);
    let level = -1;
    let hasMoved = false;
    for (const { flight, depth } of flights) {
      if (depth !== level) lookAgain();
      level = depth;
      hasMoved = flight.tell() || hasMoved;
    }
    if (hasMoved) settleSolids();
  }

  private takeBodies(): void {
    for (const [body, flight] of this.flights) {
      const isGone = carriers.get(body.owner) !== body;
      if (!isGone && !body.kinematic) {
        flight.follow();
        continue;
      }
      if (isGone) body.halt();
      flight.end();
      this.flights.delete(body);
    }
    for (const body of carriers.values()) {
      if (!(body instanceof Body) || this.flights.has(body)) continue;
      if (body.kinematic) body.halt();
      else this.flights.set(body, new Flight(this.world, body));
    }
  }

  private takeSolids(): void {
    for (const [solid, part] of this.parts) {
      const known = solids.get(solid);
      const flight = this.flightOf(solid);
      if (known && isNeeded(solid, flight) && part.follow(flight, known.version)) continue;
      this.owners.delete(part.collider.handle);
      part.end();
      this.parts.delete(solid);
    }
    for (const [solid, { version }] of solids) {
      if (this.parts.has(solid)) continue;
      const flight = this.flightOf(solid);
      if (!isNeeded(solid, flight)) continue;
      const part = new Part(this.world, solid, flight, version);
      this.parts.set(solid, part);
      this.owners.set(part.collider.handle, solid);
    }
  }

  private flightOf({ carrier }: Solid): Flight | undefined {
    return carrier && this.flights.get(carrier as Body);
  }

  private tellMeetings(): void {
    const met: [Solid, Solid][] = [];
    this.events.drainCollisionEvents((one, other, started) => {
      const [first, second] = [this.owners.get(one), this.owners.get(other)];
      if (started && first && second) met.push([first, second]);
    });
    for (const [one, other] of met) {
      // What was told before may have taken one of them away.
      if (solids.has(one) && solids.has(other)) tell(one, other, 'onCollisionEnter');
    }
  }
}

/** Triggers are no part of it, except those that fly: their weight counts. */
function isNeeded(solid: Solid, flight: Flight | undefined): boolean {
  return (flight !== undefined || !solid.trigger) && !solid.shape.bounds.isEmpty();
}

function depthOf(node: Object3D): number {
  let depth = 0;
  for (let at = node.parent; at; at = at.parent) depth++;
  return depth;
}

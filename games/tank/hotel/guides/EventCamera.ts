import type { Object3D, Vector3 } from 'three';
import { placeOf } from '../../battle/space.ts';
import { UserStore } from '../../save/UserStore.ts';
import { CameraFlight } from '../cameras/CameraFlight.ts';
import { EVENT_CAMERA, PLAYER_CAMERA } from '../cameras/CameraHolder.ts';
import { NAMES, type Offering, type OfferType } from '../facilities/offers.ts';
import type { HotelDirector } from '../HotelDirector.ts';
import { ConfigTables } from '../tables/ConfigTables.ts';
import { facilityNamed } from './facilityNamed.ts';

/** A sign that the camera is going to show. */
interface EventVisit {
  eventComponent: Offering;
  type: OfferType;
  cameraNode: Object3D;
}

/** Ticks of 12.5 ms between two looks into the queue, and for which it rests before and after a sign appears. */
const LOOK = 40;
const REST = 30;
/**
 * What was just built is looked at first: so long the camera takes to get there, stays while walls and furniture come,
 * and takes to the first sign. That appears as soon as it would without: after a flight and a rest.
 */
const NEW_PLACE = { there: 30, stays: 35, on: 65 };

/** Fires level events, which offer something, and flies the camera to those that are worth a look. */
export class EventCamera {
  readonly levelEventArray: EventVisit[] = [];
  /** Where something was just built, while the events fire that it brings. */
  newPlace: Vector3 | null = null;
  private levelEventTime = 0;
  private visits: Generator<void, void> | null = null;

  constructor(private readonly hotel: HotelDirector) {}

  /** Nothing has happened yet that is worth a look. */
  eventCameraInit(): void {
    this.levelEventArray.length = 0;
    this.levelEventTime = 0;
    this.visits = null;
  }

  /** Offers what the table says of an event. An event that says nothing does nothing. */
  levelEventTrigger(id: string): void {
    const row = ConfigTables.eventData[id];
    const facility = row && facilityNamed(this.hotel, row.targetId);
    if (!facility) return;
    const { type } = row;
    const cameraNode = NAMES[type] && facility[NAMES[type].camera]?.();
    if (!cameraNode) return;
    if (row.camera !== 1) {
      this.eventSend(facility, type);
      this.eventShow(facility, type);
      return;
    }
    this.levelEventArray.push({ eventComponent: facility, type, cameraNode });
    this.begin();
    this.eventSend(facility, type, true);
  }

  eventSend(facility: Offering, type: OfferType, atFront = false): void {
    if (NAMES[type]) facility[NAMES[type].offer]?.(atFront);
  }
  eventShow(facility: Offering, type: OfferType): void {
    if (NAMES[type]) facility[NAMES[type].show]?.();
  }

  eventCameraUpdate(): void {
    if (this.visits) {
      if (this.visits.next().done) this.visits = null;
      return;
    }
    this.levelEventTime -= UserStore.frameOffsetValue;
    if (this.levelEventTime >= 0) return;
    this.levelEventTime = LOOK;
    this.begin();
  }

  private begin(): void {
    const { camera } = this.hotel;
    if (this.visits || !camera.isPlayers || this.levelEventArray.length === 0) return;
    camera.levelCameraType = EVENT_CAMERA;
    this.visits = this.visitAll(this.newPlace);
  }

  private *visitAll(newPlace: Vector3 | null): Generator<void, void> {
    const { camera } = this.hotel;
    const origin = camera.place;
    const first = newPlace && this.levelEventArray.shift();
    if (first) {
      yield* this.fly(newPlace, NEW_PLACE.there);
      yield* rest(NEW_PLACE.stays);
      yield* this.fly(placeOf(first.cameraNode), NEW_PLACE.on);
      yield* this.present(first);
    }
    do {
      for (let visit = this.levelEventArray.shift(); visit; visit = this.levelEventArray.shift()) {
        yield* this.fly(placeOf(visit.cameraNode));
        yield* rest(REST);
        yield* this.present(visit);
      }
      yield* this.fly(origin);
    } while (this.levelEventArray.length > 0);
    camera.levelCameraType = PLAYER_CAMERA;
  }

  private *present({ eventComponent, type }: EventVisit): Generator<void, void> {
    this.eventShow(eventComponent, type);
    yield* rest(REST);
  }

  private *fly(to: Vector3, ticks?: number): Generator<void, void> {
    const flight = new CameraFlight(this.hotel.camera, to, ticks);
    while (!flight.update()) yield;
  }
}

/** Lets more than so many ticks of 12.5 ms pass. */
export function* rest(ticks: number): Generator<void, void> {
  for (let passed = 0; passed <= ticks; passed += UserStore.frameOffsetValue) yield;
}

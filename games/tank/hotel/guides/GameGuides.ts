import type { Object3D } from 'three';
import { setActive } from '../../../../engine/script/life.ts';
import { placeOf } from '../../battle/space.ts';
import { UserStore } from '../../save/UserStore.ts';
import { FLIGHT_STEP } from '../cameras/CameraFlight.ts';
import { PLAYER_CAMERA } from '../cameras/CameraHolder.ts';
import type { HotelDirector } from '../HotelDirector.ts';
import { ArrowTrail } from './ArrowTrail.ts';
import { buildRoomGuide } from './buildRoomGuide.ts';
import { checkInGuide } from './checkInGuide.ts';
import { employGuide } from './employGuide.ts';
import {
  type Guide,
  Lesson,
  PILE_COLLECTED,
  RECEIVED,
  WAITS_FOR_BUILDING,
  WAITS_FOR_PILE,
  WAITS_FOR_RECEPTION,
} from './Guide.ts';

const GUIDES: Readonly<Record<Lesson, Guide | null>> = {
  [Lesson.None]: null,
  [Lesson.CheckIn]: checkInGuide,
  [Lesson.Employ]: employGuide,
  [Lesson.BuildRoom]: buildRoomGuide,
};
/** The last picture. It stays until the player pays for toilets. */
const SAVE_FOR_TOILETS = 6;
/** Share of the way that the camera goes in a frame when it follows somebody. */
const FOLLOW = 0.05;

/** Leads a newcomer through the first minutes, one guide after the other. */
export class GameGuides {
  gameGuideId = Lesson.None;
  gameGuideState = 0;
  isCustomerArrive = false;
  isSleepOver = false;
  isCleanerOver = false;
  firstCleanerEmployOver = false;
  roomBuildOver = false;
  readonly trail: ArrowTrail;

  private running: Generator<void, void> | null = null;
  /** Marks the place where the player must go, and what is there. */
  private marker: Object3D | null = null;
  private marked: Object3D | null = null;

  constructor(private readonly hotel: HotelDirector) {
    this.trail = new ArrowTrail(hotel);
  }

  /** Begins the first guide that isn't done. */
  gameGuideEnter(): void {
    this.gameGuideId = UserStore.getUserData('gameGuides').indexOf(0);
    this.gameGuideState = 0;
    this.running = GUIDES[this.gameGuideId]?.(this, this.hotel) ?? null;
    if (!this.running) this.hotel.hints.auxiliaryGuideEnter();
  }

  gameGuideUpdate(): void {
    const { running } = this;
    if (running?.next().done && this.running === running) {
      this.finish();
      this.gameGuideEnter();
      if (!this.running) this.picture(SAVE_FOR_TOILETS);
    }
    this.trail.update();
    this.showMarker();
  }

  /** Building costs nothing for whoever has no gold left when a guide asks for it. */
  get isBuildingFree(): boolean {
    return this.gameGuideId === Lesson.BuildRoom && this.gameGuideState === WAITS_FOR_BUILDING;
  }

  receivingComplete(): void {
    if (this.gameGuideState === WAITS_FOR_RECEPTION) this.gameGuideState = RECEIVED;
  }
  pickUpStoreOver(): void {
    if (this.gameGuideId === Lesson.Employ && this.gameGuideState === WAITS_FOR_PILE)
      this.gameGuideState = PILE_COLLECTED;
  }
  roomBuildComplete(): void {
    if (this.isBuildingFree) this.keepDone();
    this.roomBuildOver = true;
  }
  /** Leads to any of the dirty things that are left in the first room. */
  refreshCleanTarget(markers: readonly Object3D[]): void {
    if (this.gameGuideId !== Lesson.CheckIn) return;
    this.trail.lockNode(markers[Math.floor(Math.random() * markers.length)] ?? null);
  }

  // What guides do.

  /** Holds the camera, or gives it back to the player. */
  hold(on: boolean): void {
    this.hotel.camera.guideLockCamera = on;
  }
  picture(guideId: number | null): void {
    this.hotel.hud?.showGuideUI(guideId !== null, { guideId: guideId ?? 0 });
  }
  mark(node: Object3D | null | undefined): void {
    this.marked = node ?? null;
    if (!node && !this.marker) return;
    this.marker ??= this.hotel.spawn('GuideSign', placeOf(this.hotel.playerControl));
    if (node) placeOf(node, this.marker.position);
    this.showMarker();
  }
  /** Whoever pays there sees himself instead, and the price below him. */
  private showMarker(): void {
    const { marker, marked } = this;
    if (marker) setActive(marker, marked !== null && !this.hotel.touching.isOn(marked));
  }
  /** Goes after a node for a frame, or, with a share of 1, stays with it. */
  follow(node: Object3D, share = FOLLOW): void {
    const { camera } = this.hotel;
    if (!this.isMotionCamera) camera.moveTo(camera.place.lerp(placeOf(node), share));
  }
  /** Flies to a node, which may move meanwhile. `step` is the share of the way for each tick of 12.5 ms. */
  *fly(node: Object3D, { step = FLIGHT_STEP } = {}): Generator<void, void> {
    const { camera } = this.hotel;
    for (let share = 0; share < 1; ) {
      if (!this.isMotionCamera) {
        share = Math.min(share + step * UserStore.frameOffsetValue, 1);
        camera.moveTo(camera.place.lerp(placeOf(node), share));
      }
      yield;
    }
  }

  /** Somebody else moves the camera just now. */
  private get isMotionCamera(): boolean {
    return this.hotel.levelCameraType !== PLAYER_CAMERA;
  }

  private finish(): void {
    this.mark(null);
    this.trail.lockNode(null);
    this.picture(null);
    this.hold(false);
    this.keepDone();
  }

  private keepDone(): void {
    const guides = UserStore.getUserData('gameGuides').map((done, at) =>
      at === this.gameGuideId ? 1 : done,
    );
    UserStore.setUserData('gameGuides', guides);
    UserStore.saveData();
  }
}

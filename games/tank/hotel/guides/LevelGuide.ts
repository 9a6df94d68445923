import type { Object3D } from 'three';
import { partNamed } from '../../battle/find.ts';
import { UserStore } from '../../save/UserStore.ts';
import { facilityOn } from '../facilities/Facility.ts';
import { roleOn } from '../facilities/roles.ts';
import type { HotelDirector } from '../HotelDirector.ts';
import { rest } from './EventCamera.ts';

/** All steps are done. */
export const ALL_DONE = 100;
/** From this step on the record knows how far the tour has come. */
const FIRST_KEPT = 4;
/** Ticks of 12.5 ms for which the dirty things are shown, and the share of its way back that the camera goes in one. */
const SHOW_DIRT = 120;
const FLY_BACK = 0.02;

/** Begins a step. What it goes on with until it is completed lets a frame pass with each `yield`. */
type Step = (hotel: HotelDirector) => Generator<void, void> | void;

/**
 * The longer tour through the hotel, in eight steps: a guest is received, walks to his room, sleeps, leaves it
 * untidy, it is cleaned, a cleaner is hired and a second room built. Records say that it is done; whoever is in it
 * goes on.
 */
const STEPS: readonly Step[] = [
  function receive({ levelHotelReceptionNode, gameGuides }) {
    gameGuides.mark(partNamed(levelHotelReceptionNode, 'PriceBorder'));
  },
  function* goToBed({ gameGuides, levelGuide }) {
    gameGuides.hold(true);
    for (;;) {
      if (levelGuide.levelGuideLockNode) gameGuides.follow(levelGuide.levelGuideLockNode);
      yield;
    }
  },
  function sleep({ gameGuides }) {
    gameGuides.hold(true);
  },
  function* showDirt(hotel) {
    hotel.gameGuides.hold(true);
    roleOn(hotel.getHotelRoomNode('zone1room1'), 'room')?.addGuideArrow();
    yield* rest(SHOW_DIRT);
    hotel.guideCompleteActive(3);
  },
  function* comeBack(hotel) {
    hotel.gameGuides.hold(true);
    yield* hotel.gameGuides.fly(hotel.playerControl, { step: FLY_BACK });
    hotel.guideCompleteActive(4);
  },
  function clean() {},
  function hireCleaner(hotel) {
    hotel.gameGuides.mark(buildSign(hotel.getHotelCleanSiteById('zone1cleaner1')));
  },
  function buildRoom(hotel) {
    const node = hotel.getHotelRoomNode('zone1room2');
    if (node && facilityOn(node)?.selfBuildState === 1) hotel.gameGuides.mark(buildSign(node));
    else hotel.guideCompleteActive(7);
  },
];

export class LevelGuide {
  levelGuideId: number = UserStore.getUserData('levelGuideId');
  /** The guest whom the camera follows. */
  levelGuideLockNode: Object3D | null = null;
  private running: ReturnType<Step> = undefined;

  constructor(private readonly hotel: HotelDirector) {}

  /** Begins the step that the tour has come to. */
  guideEnter(): void {
    this.running = STEPS[this.levelGuideId]?.(this.hotel);
  }

  guideUpdate(): void {
    // Somebody else moves the camera just now.
    if (this.hotel.levelCameraType === 0) this.running?.next();
  }

  /** Something has happened that a step waits for. */
  guideCompleteActive(step: number): void {
    if (step !== this.levelGuideId || !STEPS[step]) return;
    this.hotel.gameGuides.hold(false);
    this.hotel.gameGuides.mark(null);
    this.levelGuideId = step + 1 < STEPS.length ? step + 1 : ALL_DONE;
    if (step >= FIRST_KEPT) {
      UserStore.setUserData('levelGuideId', this.levelGuideId);
      UserStore.saveData();
    }
    this.guideEnter();
    if (this.levelGuideId === ALL_DONE) this.levelGuideOver();
  }

  /** Ends it; the small hints begin. */
  levelGuideOver(): void {
    this.levelGuideId = ALL_DONE;
    this.hotel.hints.auxiliaryGuideEnter();
  }
}

const buildSign = (node: Object3D | undefined) => node && facilityOn(node)?.getBuildCamera();

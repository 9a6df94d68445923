import type { Object3D } from 'three';
import { partNamed } from '../../battle/find.ts';
import { UserStore } from '../../save/UserStore.ts';
import { PLAYER_CAMERA } from '../cameras/CameraHolder.ts';
import { facilityOn } from '../facilities/Facility.ts';
import { roleOn } from '../facilities/roles.ts';
import type { HotelDirector } from '../HotelDirector.ts';
import { rest } from './EventCamera.ts';
import { TourStep } from './TourStep.ts';

/** From this step on the record knows how far the tour has come. */
const FIRST_KEPT = TourStep.ComeBack;
/** Ticks of 12.5 ms for which the dirty things are shown, and the share of its way back that the camera goes in one. */
const SHOW_DIRT = 120;
const FLY_BACK = 0.02;

/** Begins a step. What it goes on with until it is completed lets a frame pass with each `yield`. */
type Step = (hotel: HotelDirector) => Generator<void, void> | void;

/**
 * The longer tour through the hotel: a guest is received, walks to his room, sleeps, leaves it untidy, it is cleaned,
 * a cleaner is hired and a second room built. Records say that it is done; whoever is in it goes on.
 */
const STEPS: Readonly<Partial<Record<TourStep, Step>>> = {
  [TourStep.Receive]({ levelHotelReceptionNode, gameGuides }) {
    gameGuides.mark(partNamed(levelHotelReceptionNode, 'PriceBorder'));
  },
  *[TourStep.GoToBed]({ gameGuides, levelGuide }) {
    gameGuides.hold(true);
    for (;;) {
      if (levelGuide.levelGuideLockNode) gameGuides.follow(levelGuide.levelGuideLockNode);
      yield;
    }
  },
  [TourStep.Sleep]({ gameGuides }) {
    gameGuides.hold(true);
  },
  *[TourStep.ShowDirt](hotel) {
    hotel.gameGuides.hold(true);
    roleOn(hotel.getHotelRoomNode('zone1room1'), 'room')?.addGuideArrow();
    yield* rest(SHOW_DIRT);
    hotel.guideCompleteActive(TourStep.ShowDirt);
  },
  *[TourStep.ComeBack](hotel) {
    hotel.gameGuides.hold(true);
    yield* hotel.gameGuides.fly(hotel.playerControl, { step: FLY_BACK });
    hotel.guideCompleteActive(TourStep.ComeBack);
  },
  [TourStep.Clean]() {},
  [TourStep.HireCleaner](hotel) {
    hotel.gameGuides.mark(buildSign(hotel.getHotelCleanSiteById('zone1cleaner1')));
  },
  [TourStep.BuildRoom](hotel) {
    const node = hotel.getHotelRoomNode('zone1room2');
    if (node && facilityOn(node)?.selfBuildState === 1) hotel.gameGuides.mark(buildSign(node));
    else hotel.guideCompleteActive(TourStep.BuildRoom);
  },
};

export class LevelGuide {
  levelGuideId: TourStep = UserStore.getUserData('levelGuideId');
  /** The guest whom the camera follows. */
  levelGuideLockNode: Object3D | null = null;
  private running: ReturnType<Step> = undefined;

  constructor(private readonly hotel: HotelDirector) {}

  /** Begins the step that the tour has come to, unless it runs already. */
  guideEnter(): void {
    this.running ??= STEPS[this.levelGuideId]?.(this.hotel);
  }

  guideUpdate(): void {
    // Somebody else moves the camera just now.
    if (this.hotel.levelCameraType === PLAYER_CAMERA) this.running?.next();
  }

  /** Something has happened that a step waits for. */
  guideCompleteActive(step: TourStep): void {
    if (step !== this.levelGuideId || !STEPS[step]) return;
    this.hotel.gameGuides.hold(false);
    this.hotel.gameGuides.mark(null);
    this.running = undefined;
    this.levelGuideId = step === TourStep.BuildRoom ? TourStep.AllDone : step + 1;
    if (step >= FIRST_KEPT) {
      UserStore.setUserData('levelGuideId', this.levelGuideId);
      UserStore.saveData();
    }
    this.guideEnter();
    if (this.levelGuideId === TourStep.AllDone) this.levelGuideOver();
  }

  /** Ends it; the small hints begin. */
  levelGuideOver(): void {
    this.levelGuideId = TourStep.AllDone;
    this.hotel.hints.auxiliaryGuideEnter();
  }
}

const buildSign = (node: Object3D | undefined) => node && facilityOn(node)?.getBuildCamera();

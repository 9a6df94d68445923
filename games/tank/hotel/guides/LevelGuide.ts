import type { Object3D } from 'three';
import { UserStore } from '../../save/UserStore.ts';
import type { HotelDirector } from '../HotelDirector.ts';

/** All steps are done. */
export const ALL_DONE = 100;

/** The longer tour through the hotel, in numbered steps. Records say that it is done; whoever is in it goes on. */
export class LevelGuide {
  levelGuideId: number = UserStore.getUserData('levelGuideId');
  levelGuideLockNode: Object3D | null = null;

  constructor(private readonly hotel: HotelDirector) {}

  guideCompleteActive(_step: number): void {}
  guideUpdate(): void {}
  /** Ends it; the small hints begin. */
  levelGuideOver(): void {
    this.levelGuideId = ALL_DONE;
    this.hotel.hints.auxiliaryGuideEnter();
  }
}

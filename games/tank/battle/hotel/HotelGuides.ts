import type { Object3D } from 'three';
import { Script3D } from '../../../../engine/world/Script3D.ts';
import { UserStore } from '../../save/UserStore.ts';

/** A guide that is done, in the saved list of guides. */
const DONE = 1;
/** The guide that has a room built. */
const ROOM_GUIDE = 2;

/** What the hotel's guests, rooms and helpers report, so that its guides go on. */
export abstract class HotelGuides extends Script3D {
  isCustomerArrive = false;
  isSleepOver = false;
  isCleanerOver = false;
  firstCleanerEmployOver = false;
  roomBuildOver = false;
  /** Where each guide stands, and which one is on. */
  gameGuideState = 0;
  gameGuideId = 0;
  levelGuideId = 0;
  auxiliaryGuideState = 0;
  levelUpCameraState = 0;
  vipState = 0;
  /** What guides point at. */
  lockNode: Object3D | null = null;
  guideNode: Object3D | null = null;
  arrowNode: Object3D | null = null;
  sceneGuideNode: Object3D | null = null;

  guideLockNode(node: Object3D | null): void {
    this.lockNode = node;
  }
  gameGuideLockNode(node: Object3D | null): void {
    this.guideNode = node;
  }
  guideArrowLockNode(node: Object3D | null): void {
    this.arrowNode = node;
  }
  showSceneGuide(node: Object3D | null): void {
    this.sceneGuideNode = node;
  }

  customerArriveWait(): void {
    this.isCustomerArrive = true;
  }
  sleepComplete(): void {
    this.isSleepOver = true;
  }
  roomCleanComplete(): void {
    this.isCleanerOver = true;
  }
  cleanerEmployComplete(): void {
    this.firstCleanerEmployOver = true;
  }
  receivingComplete(): void {
    if (this.gameGuideState === 80) this.gameGuideState = 90;
  }
  pickUpStoreOver(): void {
    if (this.gameGuideState === 150 && this.gameGuideId === 1) this.gameGuideState = 160;
  }
  roomBuildComplete(): void {
    this.roomBuildOver = true;
    if (this.gameGuideState !== 100 || this.gameGuideId !== ROOM_GUIDE) return;
    const guides = UserStore.getUserData('gameGuides').map((done, at) => (at === ROOM_GUIDE ? DONE : done));
    UserStore.setUserData('gameGuides', guides);
    UserStore.saveData();
  }
  auxiliaryToiletComplete(): void {
    if (this.auxiliaryGuideState !== 90) return;
    this.arrowNode = null;
    this.auxiliaryGuideState = 30;
  }
  /** All guides of the level are over: the smaller ones begin. */
  levelGuideOver(): void {
    this.levelGuideId = 100;
    const isOpen = UserStore.getUserData('gameGuides').every((done) => done === DONE);
    if (isOpen && this.auxiliaryGuideState <= 20) this.auxiliaryGuideState = 30;
  }
  levelUpCameraBack(): void {
    this.levelUpCameraState = 110;
  }
  setVipCameraOver(): void {
    if (this.vipState === 30) this.vipState = 35;
  }
}

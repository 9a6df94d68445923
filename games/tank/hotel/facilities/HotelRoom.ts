import type { Object3D } from 'three';
import { childNamed } from '../../../../engine/script/find.ts';
import { endLife, getScript, isActive, setActive } from '../../../../engine/script/life.ts';
import { Animator } from '../../../../engine/world/Animator.ts';
import { partNamed } from '../../battle/find.ts';
import { placeOf } from '../../battle/space.ts';
import { UserStore } from '../../save/UserStore.ts';
import { SoundPlayer } from '../../sound/SoundPlayer.ts';
import { HotelCleaner } from '../characters/HotelCleaner.ts';
import { HotelGuest } from '../characters/HotelGuest.ts';
import { TourStep } from '../guides/TourStep.ts';
import { ConfigTables } from '../tables/ConfigTables.ts';
import { FIRST_ROOM_IS_CLEAN } from '../tables/gameEvents.ts';
import type { RoomRow } from '../tables/rows.ts';
import { CleanProp } from './CleanProp.ts';
import { buildTerms, Facility, type Terms } from './Facility.ts';
import { BUILD, type OfferType, UPGRADE } from './offers.ts';
import { RoomLook } from './RoomLook.ts';
import type { FacilitySaveEntry } from './record.ts';
import type { RoomRole } from './roles.ts';

enum Use {
  NotBuilt = 0,
  Vacant = 20,
  Occupied = 30,
  Messy = 50,
  /** Its new look is being chosen. */
  Closed = 500,
}

/** Highest level of a room. */
const BEST = 3;
/** The look that brings something on top. */
const BONUS_STYLE = 2;
/** How near one has to be to a thing to clean it. */
export const REACH = 0.8;

/** A room: guests sleep in it and leave it untidy; then it has to be cleaned. */
export class HotelRoom extends Facility implements RoomRole {
  protected readonly saveKey = 'roomDatas';
  selfStyleValue = 0;
  /** The look that is shown while a better room is being chosen. */
  selfUpgradeStylePreview = 0;
  selfWorkState: number = Use.NotBuilt;
  /** Who has the room: a guest, or the guest of honour. */
  selfCustomerNode: Object3D | null = null;
  /** A cleaner sees to it. */
  isCleaner = false;
  selfCleanDatas: CleanProp[] = [];
  private guideArrows: Object3D[] = [];
  declare private look: RoomLook;

  override initData(record: object): void {
    this.look = new RoomLook(this.owner, this.hotel.owner);
    this.showSign(false);
    super.initData(record);
    if (this.selfLevel > 0) this.selfWorkState = Use.Vacant;
  }

  protected makeTerms(): Partial<Record<OfferType, Terms>> {
    const { row } = this;
    if (!row) return {};
    const upgrade: Terms = {
      cost: () =>
        this.selfLevel > 0 && this.selfLevel < BEST ? row.upgradeCost[this.selfLevel - 1] : undefined,
      leadsTo: () => this.selfLevel + 1,
      kept: (levelValue) => ({ levelValue }),
      reward: (level) => row.upgradeReward[level - 2],
      events: (level) => row.upgradeEvent[level - 2],
      sound: 'hotel/FangJianChuXian',
      again: true,
    };
    return { [BUILD]: buildTerms(row, () => this.selfLevel), [UPGRADE]: upgrade };
  }

  protected override readEntry({ styleValue = 0 }: FacilitySaveEntry): void {
    this.selfStyleValue = styleValue;
  }

  protected selfRefreshShow(): void {
    this.showLook(this.selfLevel, this.selfStyleValue);
  }

  /** A new room has to be furnished first, as the player likes it. */
  protected override onPaid(type: OfferType): void {
    if (type === UPGRADE) this.showUpgradeSelect();
    else super.onPaid(type);
  }

  protected override onReached(type: OfferType): void {
    // Whoever has slept through the work keeps his room until he leaves it.
    this.selfWorkState = this.selfCustomerNode ? Use.Occupied : Use.Vacant;
    if (type === UPGRADE && this.selfStyleValue === BONUS_STYLE) this.addReward(this.row?.upgradeBuff);
    if (type === BUILD && this.selfRoomUUID === 'zone1room2') this.hotel.roomBuildComplete();
  }

  protected override onCompleted(type: OfferType): void {
    if (type === UPGRADE) {
      this.hotel.levelUpCameraBack();
      return;
    }
    if (this.selfRoomUUID === 'zone1room3') this.showGoldBoxes();
    this.hotel.guideCompleteActive(TourStep.BuildRoom);
  }

  private showGoldBoxes(): void {
    UserStore.setUserData('isShowGoldVideo', true);
    UserStore.saveData();
    this.hotel.refreshGoldProp();
  }

  // A better room.

  private showUpgradeSelect(): void {
    this.selfWorkState = Use.Closed;
    this.showSign(false);
    const view = childNamed(this.owner, 'LevelView');
    if (view) this.hotel.levelUpCamera(view);
    this.refreshUpgradePreview(0);
    this.hotel.screens.chooseStyle({
      level: this.selfLevel + 1,
      preview: (style) => this.refreshUpgradePreview(style),
      done: () => this.selfUpgradeOver(),
    });
  }

  refreshUpgradePreview(style: number): void {
    this.selfUpgradeStylePreview = style;
    this.showLook(this.selfLevel + 1, style);
    this.look.present();
  }

  /** The player has made up his mind: the look that is shown stays. */
  selfUpgradeOver(): void {
    if (this.selfWorkState === Use.Closed)
      this.complete(UPGRADE, { styleValue: this.selfUpgradeStylePreview });
  }

  private showLook(level: number, style: number): void {
    this.look.show(level, style);
    this.selfCleanDatas = CleanProp.allIn(this.look.furniture);
  }

  // Guests.

  isVacantRoom(): boolean {
    return this.selfWorkState === Use.Vacant;
  }
  getRoomId(): string {
    return this.selfRoomUUID;
  }
  /** What a stay costs. */
  getRoomUseMoney(): number {
    return this.row?.useValue[this.selfLevel - 1] ?? 1;
  }
  setCustomer(guest: Object3D): void {
    this.selfCustomerNode = guest;
    // Whoever comes while its new look is being chosen has it as soon as it is finished.
    if (this.selfWorkState !== Use.Closed) this.selfWorkState = Use.Occupied;
  }

  /** The guest of honour takes the room, whoever has it, and however it looks. */
  resetHotelRoom(guest: Object3D): void {
    if (this.selfCustomerNode) getScript(this.selfCustomerNode, HotelGuest)?.hideSelf();
    for (const prop of this.selfCleanDatas) if (prop.isDirty) prop.tidy();
    this.showSign(false);
    this.setCustomer(guest);
  }

  getGateInNode(): Object3D {
    return partNamed(this.owner, 'gateNode')!;
  }
  getBedNode(): Object3D {
    return partNamed(this.owner, 'bedNode')!;
  }
  getOutGateNode(): Object3D {
    return partNamed(this.owner, 'corridorNode')!;
  }

  setHotelRoomDim(): void {
    this.playLight('Shui');
  }
  setHotelRoomBright(): void {
    this.playLight('Idle');
  }
  private playLight(clip: 'Shui' | 'Idle'): void {
    const light = partNamed(this.owner, 'shui');
    if (light) getScript(light, Animator)?.restart(clip);
  }

  // Cleaning.

  setHotelRoomMessy(): void {
    this.selfCustomerNode = null;
    if (this.selfWorkState === Use.Closed) return;
    this.showSign(true);
    for (const prop of this.selfCleanDatas) prop.soil();
    this.selfWorkState = Use.Messy;
    this.isCleaner = false;
  }

  /** It waits for a cleaner. */
  isMessyRoom(): boolean {
    return this.selfWorkState === Use.Messy && !this.isCleaner;
  }
  setCleanerWork(): void {
    this.isCleaner = true;
  }
  /** Where one stands to clean, thing by thing. */
  getCleanProps(): Object3D[] {
    return this.selfCleanDatas.map(({ clearCheckNode }) => clearCheckNode);
  }
  getCleanPropPath(check: Object3D): Object3D[] {
    return this.propAt(check)?.path ?? [check];
  }
  /** A thing needs no more cleaning; without one, the whole room doesn't. */
  isCleanerPropOver(check?: Object3D): boolean {
    if (this.selfWorkState !== Use.Messy) return true;
    return check !== undefined && !this.propAt(check)?.isDirty;
  }
  private propAt(check: Object3D): CleanProp | undefined {
    return this.selfCleanDatas.find(({ clearCheckNode }) => clearCheckNode === check);
  }

  override onUpdate(): void {
    if (this.selfWorkState === Use.Messy) this.clearCheckUpdate();
  }

  private clearCheckUpdate(): void {
    const dirty = this.selfCleanDatas.filter((prop) => prop.isDirty);
    for (const prop of dirty) {
      if (!prop.clean(this.workAt(prop))) continue;
      this.hotel.addPropCleanEffect(prop.place);
      const arrow = this.guideArrows[this.selfCleanDatas.indexOf(prop)];
      if (arrow) setActive(arrow, false);
      this.showCleanArrowPath();
    }
    if (dirty.length === 0) this.beClean();
  }

  /** How much dirt all who stand there take off in this frame. */
  private workAt({ place, playersPlaces }: CleanProp): number {
    const { playerControl, player } = this.hotel;
    const isNear = (node: Object3D, to = place) => placeOf(node).distanceTo(to) < REACH;
    let work = playersPlaces.some((each) => isNear(playerControl, each)) ? player.getCleanValue() : 0;
    for (const node of this.hotel.getHotelRoomCleaners(this.selfRoomUUID)) {
      const cleaner = getScript(node, HotelCleaner);
      if (cleaner?.isCleanState() && isNear(node)) work += cleaner.getCleanValue();
    }
    return work;
  }

  private beClean(): void {
    const { hotel } = this;
    this.showSign(false);
    this.selfWorkState = Use.Vacant;
    SoundPlayer.playSound('hotel/WanChengQingJie');
    if (this.selfRoomUUID === 'zone1room1') {
      if (UserStore.getUserData('isFirstCleaner')) {
        UserStore.setUserData('isFirstCleaner', false);
        UserStore.saveData();
        hotel.levelEventTrigger(FIRST_ROOM_IS_CLEAN);
      }
      hotel.roomCleanComplete();
    }
    hotel.addRoomCleanEffect(this.middle);
    hotel.guideCompleteActive(TourStep.Clean);
  }

  /** The board that says that it has to be cleaned. */
  private showSign(on: boolean): void {
    const sign = partNamed(this.owner, 'cleanSign');
    if (sign) setActive(sign, on);
  }

  // Guides point at what is dirty.

  addGuideArrow(): void {
    for (const arrow of this.guideArrows) endLife(arrow);
    this.guideArrows = this.selfCleanDatas.map((prop) => this.hotel.spawn('GuideSign', prop.place));
    this.showCleanArrowPath();
  }
  private showCleanArrowPath(): void {
    this.hotel.refreshCleanTarget(this.guideArrows.filter(isActive));
  }

  private get row(): RoomRow | undefined {
    return ConfigTables.roomData[this.owner.name];
  }
}

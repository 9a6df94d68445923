import type { Object3D } from 'three';
import { placeOf } from '../../battle/space.ts';
import { UserStore } from '../../save/UserStore.ts';
import { Facility } from '../facilities/Facility.ts';
import { NAMES, OFFER_TYPES, type OfferType } from '../facilities/offers.ts';
import type { Earning } from '../facilities/roles.ts';
import { roleOn } from '../facilities/roles.ts';
import type { HotelDirector } from '../HotelDirector.ts';
import { ArrowTrail } from './ArrowTrail.ts';
import { facilityNamed } from './facilityNamed.ts';
import { ALL_DONE } from './LevelGuide.ts';

/** What the player could have next: a facility, a kind of offer, and the level or number that it leads to. */
export interface AuxiliaryGuideEntry {
  eventTargetId: string;
  eventType: number;
  parameter: number;
}

/** Where it stands. */
enum Hint {
  Begin = 10,
  Idle = 20,
  Next = 30,
  Find = 40,
  Weigh = 50,
  NoGold = 60,
  ToPile = 70,
  ToSign = 80,
  ToStoreroom = 90,
}
/** Ticks of 12.5 ms between two looks at the queue, and for gold. */
const LOOK = 50;
const LOOK_FOR_GOLD = 20;
/** So near (units), the player has seen the storeroom. */
const THERE = 1;
/** Piles that are farther away (units) are not pointed at. */
const FAR = 100;

/** Points to what the player can have next, or to gold when he has none. */
export class AuxiliaryGuide {
  levelAuxiliaryGuideState: number = Hint.Begin;
  /** What is left to pay for the thing that it shows. */
  levelTargetGoldValue = 0;
  private levelAuxiliaryGuideTime = 0;
  private levelAuxiliaryData: AuxiliaryGuideEntry | null = null;
  readonly trail: ArrowTrail;

  constructor(private readonly hotel: HotelDirector) {
    this.trail = new ArrowTrail(hotel);
  }

  auxiliaryGuideInit(): void {
    this.levelAuxiliaryGuideState = Hint.Begin;
    this.levelAuxiliaryGuideTime = 0;
    this.levelAuxiliaryData = null;
  }

  /** Begins, once the newcomer's guides are done. Open offers that it doesn't know of are added. */
  auxiliaryGuideEnter(): void {
    if (!this.mayHint) return;
    for (const facility of this.hotel.facilities()) {
      for (const type of OFFER_TYPES) this.addMissing(facility, type);
    }
    if (this.levelAuxiliaryGuideState <= Hint.Idle) this.levelAuxiliaryGuideState = Hint.Next;
  }

  addAuxiliaryGuide(entry: AuxiliaryGuideEntry, atFront = false): void {
    if (!this.mayHint) return;
    this.queue = atFront ? [entry, ...this.queue] : [...this.queue, entry];
    if (this.levelAuxiliaryGuideState === Hint.Idle) this.levelAuxiliaryGuideState = Hint.Next;
  }

  /** Something was paid: it is no longer hinted at. */
  auxiliaryGuideCompleteActive(eventTargetId: string, eventType: number, parameter: number): void {
    const done = { eventTargetId, eventType, parameter };
    const left = this.queue.filter((entry) => !isSame(entry, done));
    if (left.length === this.queue.length) return;
    this.queue = left;
    // Something newer may stand before it in the queue by now.
    if (this.levelAuxiliaryData && isSame(this.levelAuxiliaryData, done)) this.next();
  }

  /** Points to the nearest pile with gold on it. */
  auxiliaryGoldEmpty(): void {
    if (this.levelAuxiliaryGuideState === Hint.ToPile || !isTutorialOver()) return;
    const pile = this.nearestPile();
    this.trail.lockNode(pile);
    if (pile) this.levelAuxiliaryGuideState = Hint.ToPile;
  }

  /** The player has emptied a pile: on to what he wanted, or to the next pile. */
  pileCollected(): void {
    const { gold } = this.hotel.purse;
    if (this.levelAuxiliaryGuideState !== Hint.ToPile || gold <= 0) return;
    this.trail.lockNode(null);
    this.levelAuxiliaryGuideState = gold < this.levelTargetGoldValue ? Hint.NoGold : Hint.Next;
  }

  /** Points to the storeroom, which has just opened. */
  addAuxiliaryStoreroom(): void {
    const goal = roleOn(this.hotel.levelHotelStoreroomNode, 'storeroom')?.checkNode;
    if (!this.mayHint || !goal || this.levelAuxiliaryGuideState === Hint.ToStoreroom) return;
    this.levelAuxiliaryGuideState = Hint.ToStoreroom;
    this.trail.lockNode(goal);
  }

  auxiliaryGuideUpdate(): void {
    switch (this.levelAuxiliaryGuideState) {
      case Hint.Begin:
        this.levelAuxiliaryGuideState = Hint.Idle;
        break;
      case Hint.Next:
        // A new sign appears when the camera comes to it, and is hinted at when the camera is back.
        if (!this.hotel.camera.isPlayers || !this.hasPassed(LOOK)) break;
        this.levelAuxiliaryData = this.queue[0] ?? null;
        if (this.levelAuxiliaryData) this.levelAuxiliaryGuideState = Hint.Find;
        break;
      case Hint.Find:
        this.find();
        break;
      case Hint.Weigh:
        this.levelAuxiliaryGuideState = this.hotel.purse.gold > 0 ? Hint.ToSign : Hint.NoGold;
        break;
      case Hint.NoGold:
        if (this.hasPassed(LOOK_FOR_GOLD)) this.auxiliaryGoldEmpty();
        break;
      case Hint.ToPile:
        this.levelTargetGoldValue = this.remainingCost();
        this.trail.update();
        break;
      case Hint.ToSign:
        this.trail.update();
        break;
      case Hint.ToStoreroom:
        this.trail.update();
        if (this.isPlayerThere) this.next();
        break;
    }
  }

  private get queue(): AuxiliaryGuideEntry[] {
    return UserStore.getUserData('auxiliaryDatas');
  }
  private set queue(entries: AuxiliaryGuideEntry[]) {
    UserStore.setUserData('auxiliaryDatas', entries);
    UserStore.saveData();
  }
  private get mayHint(): boolean {
    return isTutorialOver() && this.hotel.levelGuide.levelGuideId === ALL_DONE;
  }

  /** The player has come to where the arrows lead. */
  private get isPlayerThere(): boolean {
    const goal = this.trail.lockedNode;
    return !goal || placeOf(goal).distanceTo(placeOf(this.hotel.playerControl)) < THERE;
  }

  private next(): void {
    this.levelAuxiliaryGuideState = Hint.Next;
    this.trail.lockNode(null);
  }

  private hasPassed(ticks: number): boolean {
    this.levelAuxiliaryGuideTime += UserStore.frameOffsetValue;
    if (this.levelAuxiliaryGuideTime <= ticks) return false;
    this.levelAuxiliaryGuideTime = 0;
    return true;
  }

  /** Looks for the sign of the entry at the head. What is no longer on offer is dropped. */
  private find(): void {
    const { eventTargetId, eventType } = this.levelAuxiliaryData!;
    const facility = facilityNamed(this.hotel, eventTargetId);
    const names = NAMES[eventType as OfferType];
    const sign = names && facility?.[names.camera]?.();
    this.levelTargetGoldValue = this.remainingCost();
    if (!facility || !sign || this.levelTargetGoldValue <= 0) {
      this.queue = this.queue.slice(1);
      this.next();
      return;
    }
    facility[names.show]?.();
    this.trail.lockNode(sign);
    this.levelAuxiliaryGuideState = Hint.Weigh;
  }

  private remainingCost(): number {
    const { eventTargetId = '', eventType = 0 } = this.levelAuxiliaryData ?? {};
    const facility = facilityNamed(this.hotel, eventTargetId);
    const sign = facility instanceof Facility ? facility.signOf(eventType as OfferType) : undefined;
    return sign?.state === 1 ? sign.value : 0;
  }

  private addMissing(facility: Facility, type: OfferType): void {
    const sign = facility.signOf(type);
    const isKnown = ({ eventTargetId, eventType }: AuxiliaryGuideEntry) =>
      eventTargetId === facility.selfRoomUUID && eventType === type;
    if (sign?.state === 1 && !this.queue.some(isKnown)) this.queue = [...this.queue, facility.hintOf(type)];
  }

  private nearestPile(): Object3D | null {
    const { hotel } = this;
    const from = placeOf(hotel.playerControl);
    const desk = roleOn(hotel.levelHotelReceptionNode, 'desk');
    const toilets = hotel.levelAllHotelToilets.map((node) => roleOn(node, 'toilet'));
    const parking = roleOn(hotel.levelHotelParkingNode, 'parking');
    let [nearest, distance]: [Object3D | null, number] = [null, FAR];
    for (const facility of [desk, ...toilets, parking] as (Earning | undefined)[]) {
      const pile = facility && facility.getStoreMoney() > 0 && facility.getStoreTargetNode();
      if (!pile || placeOf(pile).distanceTo(from) >= distance) continue;
      [nearest, distance] = [pile, placeOf(pile).distanceTo(from)];
    }
    return nearest;
  }
}

const isSame = (one: AuxiliaryGuideEntry, other: AuxiliaryGuideEntry): boolean =>
  one.eventTargetId === other.eventTargetId &&
  one.eventType === other.eventType &&
  one.parameter === other.parameter;

const isTutorialOver = (): boolean => UserStore.getUserData('gameGuides').every((done) => done === 1);

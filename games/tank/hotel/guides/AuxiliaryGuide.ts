import type { Object3D } from 'three';
import { isActive } from '../../../../engine/script/life.ts';
import { placeOf } from '../../battle/space.ts';
import { UserStore } from '../../save/UserStore.ts';
import { Facility } from '../facilities/Facility.ts';
import type { OfferType } from '../facilities/offers.ts';
import { roleOn } from '../facilities/roles.ts';
import type { Sign } from '../facilities/Sign.ts';
import type { HotelDirector } from '../HotelDirector.ts';
import { ArrowTrail } from './ArrowTrail.ts';
import { facilityNamed } from './facilityNamed.ts';
import { TourStep } from './TourStep.ts';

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
/** Nobody is sent to gold that is further away (units). */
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

  /** Begins, once the newcomer's guides are done. It knows what has been offered since. */
  auxiliaryGuideEnter(): void {
    if (this.mayHint && this.levelAuxiliaryGuideState <= Hint.Idle) this.levelAuxiliaryGuideState = Hint.Next;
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

  /** Points to the nearest pile, as soon as there is gold on one. */
  auxiliaryGoldEmpty(): void {
    if (this.levelAuxiliaryGuideState === Hint.ToPile || !isTutorialOver()) return;
    const pile = this.nearestPile();
    this.levelAuxiliaryData = this.newest();
    this.trail.lockNode(pile ?? null);
    this.levelAuxiliaryGuideState = pile ? Hint.ToPile : Hint.NoGold;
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
        this.levelAuxiliaryData = this.newest();
        if (this.levelAuxiliaryData) this.levelAuxiliaryGuideState = Hint.Find;
        break;
      case Hint.Find:
        this.find();
        break;
      case Hint.Weigh:
        this.levelAuxiliaryGuideState = this.hotel.purse.gold > 0 ? Hint.ToSign : Hint.NoGold;
        break;
      case Hint.NoGold:
        if (!this.hasPassed(LOOK_FOR_GOLD)) break;
        if (this.isRichEnough) this.next();
        else this.auxiliaryGoldEmpty();
        break;
      case Hint.ToPile:
        this.levelTargetGoldValue = this.remainingCost();
        this.trail.update();
        if (this.isRichEnough) this.next();
        break;
      case Hint.ToSign:
        this.trail.update();
        break;
      case Hint.ToStoreroom:
        this.trail.update();
        if (this.isPlayerThere) this.auxiliaryToiletComplete();
        break;
    }
  }

  /** The player has seen where the paper for his toilets is. */
  auxiliaryToiletComplete(): void {
    if (this.levelAuxiliaryGuideState === Hint.ToStoreroom) this.next();
  }

  private get queue(): AuxiliaryGuideEntry[] {
    return UserStore.getUserData('auxiliaryDatas');
  }
  private set queue(entries: AuxiliaryGuideEntry[]) {
    UserStore.setUserData('auxiliaryDatas', entries);
    UserStore.saveData();
  }
  private get mayHint(): boolean {
    return isTutorialOver() && this.hotel.levelGuide.levelGuideId === TourStep.AllDone;
  }

  /** The player has all that the chosen thing costs. He may have found it on the floor. */
  private get isRichEnough(): boolean {
    const { gold } = this.hotel.purse;
    return gold > 0 && gold >= this.remainingCost();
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

  /** What the camera has shown last, or else what was offered first. Some signs are seen only after others. */
  private newest(): AuxiliaryGuideEntry | null {
    const isSeen = (entry: AuxiliaryGuideEntry) => {
      const sign = this.signOf(entry);
      return sign?.state !== 1 || isActive(sign.root!);
    };
    return this.queue.find(isSeen) ?? null;
  }

  /** Looks for the sign of the chosen entry. What is no longer on offer is dropped. */
  private find(): void {
    const chosen = this.levelAuxiliaryData!;
    const sign = this.signOf(chosen)?.body;
    this.levelTargetGoldValue = this.remainingCost();
    if (!sign || this.levelTargetGoldValue <= 0) {
      this.queue = this.queue.filter((entry) => entry !== chosen);
      this.next();
      return;
    }
    this.trail.lockNode(sign);
    this.levelAuxiliaryGuideState = Hint.Weigh;
  }

  private signOf({ eventTargetId, eventType }: AuxiliaryGuideEntry): Sign | undefined {
    const facility = facilityNamed(this.hotel, eventTargetId);
    return facility instanceof Facility ? facility.signOf(eventType as OfferType) : undefined;
  }
  private costOf(entry: AuxiliaryGuideEntry): number {
    const sign = this.signOf(entry);
    return sign?.state === 1 ? sign.value : 0;
  }
  private remainingCost(): number {
    return this.levelAuxiliaryData ? this.costOf(this.levelAuxiliaryData) : 0;
  }

  /** The nearest gold; of equally near piles the first. */
  private nearestPile(): Object3D | undefined {
    const { hotel } = this;
    const from = placeOf(hotel.playerControl);
    const piles = [
      roleOn(hotel.levelHotelReceptionNode, 'desk'),
      ...hotel.levelAllHotelToilets.map((node) => roleOn(node, 'toilet')),
      roleOn(hotel.levelHotelParkingNode, 'parking'),
    ].flatMap((pile) => (pile?.getStoreMoney() && pile.getStoreTargetNode()) || []);
    const far = (pile: Object3D) => placeOf(pile).distanceTo(from);
    return piles.filter((pile) => far(pile) < FAR).sort((one, other) => far(one) - far(other))[0];
  }
}

const isSame = (one: AuxiliaryGuideEntry, other: AuxiliaryGuideEntry): boolean =>
  one.eventTargetId === other.eventTargetId &&
  one.eventType === other.eventType &&
  one.parameter === other.parameter;

const isTutorialOver = (): boolean => UserStore.getUserData('gameGuides').every((done) => done === 1);

import type { Object3D, Vector3 } from 'three';
import { childNamed } from '../../../../engine/script/find.ts';
import { getScript } from '../../../../engine/script/life.ts';
import { Script3D } from '../../../../engine/world/Script3D.ts';
import { partNamed } from '../../battle/find.ts';
import { placeOf } from '../../battle/space.ts';
import { UserStore } from '../../save/UserStore.ts';
import type { HotelSoundName } from '../../sound/names.ts';
import { SoundPlayer } from '../../sound/SoundPlayer.ts';
import type { AuxiliaryGuideEntry } from '../guides/AuxiliaryGuide.ts';
import type { HotelDirector } from '../HotelDirector.ts';
import {
  BUILD,
  EMPLOY,
  NAMES,
  OFFER_TYPES,
  type Offering,
  type OfferType,
  type Paid,
  type Reward,
  UPGRADE,
} from './offers.ts';
import { changeEntry, entryOf, type FacilityKey, type FacilitySaveEntry } from './record.ts';
import { Sign } from './Sign.ts';

/** What one kind of offer costs, brings and changes. `reached` is the new level or number of helpers. */
export interface Terms {
  /** The whole price of the next step; nothing when there is no further one. */
  cost(): number | undefined;
  /** The level or number of helpers that it leads to. */
  leadsTo(): number;
  /** What the record says of it then. */
  kept(reached: number): FacilitySaveEntry;
  reward(reached: number): Reward | undefined;
  /** Level events that it fires. */
  events(reached: number): readonly string[] | undefined;
  sound: HotelSoundName;
  /** It will be offered again: its state goes back to 0 instead of −1. */
  again?: boolean;
  /** What an offer changes besides, such as a lock. */
  offered?(): FacilitySaveEntry;
}

/**
 * Everything in the hotel that can be built, improved or given helpers. A kind of facility says under which
 * key it is kept and on what terms; offers, signs, paying, rewards and events are the same for all.
 */
export abstract class Facility extends Script3D implements Offering, Paid {
  declare hotel: HotelDirector;
  /** Its id: the name of its node. The first five letters name its wing. */
  selfRoomUUID = '';
  selfLevel = 0;

  protected abstract readonly saveKey: FacilityKey;
  protected terms: Partial<Record<OfferType, Terms>> = {};
  private signs: Partial<Record<OfferType, Sign>> = {};

  /** What can be had here, and on what terms. It is asked once, when id and node are known. */
  protected abstract makeTerms(): Partial<Record<OfferType, Terms>>;
  /** Reads the fields of its own from the record. It runs at the start and after each change. */
  protected readEntry(_entry: FacilitySaveEntry): void {}
  /** Shows how it stands: closed or built, which level, which helpers. */
  protected abstract selfRefreshShow(): void;
  /** Conditions of its own for showing a sign. */
  protected maySee(_type: OfferType): boolean {
    return true;
  }
  /** A step that was promised, and that no event will offer any more. */
  protected isOwed(_type: OfferType): boolean {
    return false;
  }
  /** Something was paid and is kept; its reward is given, its events are still to come. */
  protected onReached(_type: OfferType, _reached: number): void {}
  /** The last word on a payment, when its events have been fired. */
  protected onCompleted(_type: OfferType, _reached: number): void {}
  /** All is paid. Whoever has to ask the player something first completes later. */
  protected onPaid(type: OfferType): void {
    this.complete(type);
  }

  /** Sets it up from scene and record. Classes that need more do it before or after. */
  initData(_record: object): void {
    this.selfRoomUUID = this.owner.name;
    this.terms = this.makeTerms();
    this.signs = {};
    for (const type of this.types) this.signs[type] = new Sign(this.owner, type);
    this.selfResetData();
    this.selfRefreshShow();
    // What was on offer when the page was closed is there again, whatever has been offered since.
    for (const type of this.types) this.signs[type]!.refresh(this.terms[type]!.cost());
  }

  /** Ends what was paid when the page was closed, and offers what is owed. It runs when all is set up. */
  settle(): void {
    for (const type of this.types) {
      if (this.signs[type]!.isPaid) this.onPaid(type);
      if (this.signs[type]!.state === 1 || !this.isOwed(type)) continue;
      this.offer(type, false);
      this.refresh(type);
    }
  }

  /** Reads its fields from the record. */
  selfResetData(): void {
    const { entry } = this;
    this.selfLevel = entry.levelValue ?? 0;
    for (const type of this.types) {
      const sign = this.signs[type]!;
      sign.state = entry[NAMES[type].state] ?? 0;
      sign.value = entry[NAMES[type].value] ?? -1;
    }
    this.readEntry(entry);
  }

  protected get entry(): FacilitySaveEntry {
    return entryOf(this.saveKey, this.selfRoomUUID);
  }
  /** Changes what is kept of it, at once. */
  protected keep(change: FacilitySaveEntry): void {
    changeEntry(this.saveKey, this.selfRoomUUID, change);
    UserStore.saveData();
  }

  /** The player has paid, and chosen what there was to choose. `also` is what he chose. */
  protected complete(type: OfferType, also: FacilitySaveEntry = {}): void {
    const { terms, selfRoomUUID } = this;
    const { leadsTo, kept, reward, events, sound, again } = terms[type]!;
    const reached = leadsTo();
    const { state, value } = NAMES[type];
    this.keep({ ...kept(reached), ...also, [state]: again ? 0 : -1, [value]: -1 });
    this.selfResetData();
    this.selfRefreshShow();
    this.hotel.events.newPlace = type === BUILD ? this.middle : null;
    this.addReward(reward(reached));
    this.hotel.auxiliaryGuideCompleteActive(selfRoomUUID, type, reached);
    this.onReached(type, reached);
    for (const event of events(reached) ?? []) this.hotel.levelEventTrigger(event);
    this.hotel.events.newPlace = null;
    this.onCompleted(type, reached);
    SoundPlayer.playSound(sound);
    this.settle();
  }

  addReward(reward: Reward | undefined): void {
    const [kind, amount] = reward ?? [0, 0];
    if (kind === 1) this.hotel.purse.collect(amount);
    if (kind === 2) this.hotel.addStar(amount);
  }

  /** The middle of its site, or, where it has no site of its own, its sign. All nodes of facilities stand at 0, 0, 0. */
  get middle(): Vector3 {
    const site = partNamed(childNamed(this.owner, 'showRoot'), 'site');
    return site ? placeOf(site) : this.getBuildThrowTargetPos();
  }
  /** What the next step would take: what is left of an open offer, or its whole price. */
  priceOf(type: OfferType): number {
    const sign = this.signs[type];
    return sign?.state === 1 ? sign.value : (this.terms[type]?.cost() ?? 0);
  }
  /** How hints remember its next step. */
  hintOf(type: OfferType): AuxiliaryGuideEntry {
    return { eventTargetId: this.selfRoomUUID, eventType: type, parameter: this.terms[type]!.leadsTo() };
  }
  signOf(type: OfferType): Sign | undefined {
    return this.signs[type];
  }

  // The three kinds of offers, under the names that events, hints and the purse know.

  get selfBuildState(): number {
    return this.signs[BUILD]?.state ?? 0;
  }
  /** Pledged. */
  get selfBuildValue(): number {
    return this.signs[BUILD]?.value ?? -1;
  }
  /** Pledged. */
  get selfUpgradeState(): number {
    return this.signs[UPGRADE]?.state ?? 0;
  }
  /** Pledged. */
  get selfUpgradeValue(): number {
    return this.signs[UPGRADE]?.value ?? -1;
  }
  get selfEmployState(): number {
    return this.signs[EMPLOY]?.state ?? 0;
  }
  /** Pledged. */
  get selfEmployValue(): number {
    return this.signs[EMPLOY]?.value ?? -1;
  }

  buildEvent(atFront: boolean): void {
    this.offer(BUILD, atFront);
  }
  buildEventShow(): void {
    this.refresh(BUILD);
  }
  getBuildCamera(): Object3D | undefined {
    return this.signs[BUILD]?.body;
  }
  getBuildExpecteCast(): number {
    return this.signs[BUILD]?.expected ?? 0;
  }
  getBuildThrowTargetPos(): Vector3 {
    return this.signs[BUILD]!.target;
  }
  buildPayValue(amount: number): void {
    this.pay(BUILD, amount);
  }

  upgradeEvent(atFront: boolean): void {
    this.offer(UPGRADE, atFront);
  }
  upgradeEventShow(): void {
    this.refresh(UPGRADE);
  }
  getUpgradeCamera(): Object3D | undefined {
    return this.signs[UPGRADE]?.body;
  }
  getExpecteCast(): number {
    return this.signs[UPGRADE]?.expected ?? 0;
  }
  getUpgradeThrowTargetPos(): Vector3 {
    return this.signs[UPGRADE]!.target;
  }
  upgradePayValue(amount: number): void {
    this.pay(UPGRADE, amount);
  }

  employEvent(atFront: boolean): void {
    this.offer(EMPLOY, atFront);
  }
  employEventShow(): void {
    this.refresh(EMPLOY);
  }
  getEmployCamera(): Object3D | undefined {
    return this.signs[EMPLOY]?.body;
  }
  getEmployExpecteCast(): number {
    return this.signs[EMPLOY]?.expected ?? 0;
  }
  getEmployThrowTargetPos(): Vector3 {
    return this.signs[EMPLOY]!.target;
  }
  employPayValue(amount: number): void {
    this.pay(EMPLOY, amount);
  }

  private get types(): OfferType[] {
    return OFFER_TYPES.filter((type) => this.terms[type]);
  }

  /** Puts the next step on offer. One that is open keeps what was paid towards it. */
  private offer(type: OfferType, atFront: boolean): void {
    const terms = this.terms[type];
    const cost = terms?.cost();
    const isOpen = this.signs[type]?.state === 1;
    if (!terms || (isOpen ? !terms.offered : cost === undefined)) return;
    const { state, value } = NAMES[type];
    this.keep({ ...terms.offered?.(), ...(isOpen ? {} : { [state]: 1, [value]: cost }) });
    if (!isOpen) {
      this.hotel.addAuxiliaryGuide(this.hintOf(type), atFront);
    }
    this.selfResetData();
  }

  /** Shows its sign if it has something to offer. */
  private refresh(type: OfferType): void {
    this.signs[type]?.refresh(this.terms[type]!.cost(), this.maySee(type));
  }

  /** Takes gold at a sign. What was paid is kept with the purse's next change, so that neither gets lost. */
  private pay(type: OfferType, amount: number): void {
    const sign = this.signs[type];
    if (sign?.state !== 1) return;
    sign.value = Math.max(sign.value - amount, 0);
    changeEntry(this.saveKey, this.selfRoomUUID, { [NAMES[type].value]: sign.value });
    if (sign.value > 0) sign.showValue();
    else {
      sign.hide();
      this.onPaid(type);
    }
  }
}

/** The facility that a node is, of whatever kind. */
export const facilityOn = (node: Object3D): Facility | undefined => getScript(node, Facility);

/** The fields of a table's row that a building has. */
export interface BuildRow {
  /** The second number is the price in gold. */
  buildCost: readonly [kind: number, gold: number];
  buildReward: Reward;
  buildEvent: readonly string[];
}

/** Terms for putting something up, once. */
export const buildTerms = (row: BuildRow, level: () => number, more: Partial<Terms> = {}): Terms => ({
  cost: () => (level() === 0 ? row.buildCost[1] : undefined),
  leadsTo: () => 1,
  kept: (levelValue) => ({ levelValue }),
  reward: () => row.buildReward,
  events: () => row.buildEvent,
  sound: 'hotel/FangJianChuXian',
  ...more,
});

/*
 * Receives guests at the desk: they queue in two lines, get a vacant room held for them, are
 * served for a while and then walk off while their payment lands on the pile. Each update lets
 * guests come before it serves them. A counter keeps the room's price from the moment the room is
 * given until the guest leaves. The tour is told of each reception, and the hotel also of money
 * picked up.
 */
import type { Object3D } from 'three';
import { childNamed } from '../../../../engine/script/find.ts';
import { getScript } from '../../../../engine/script/life.ts';
import { placeOf } from '../../battle/space.ts';
import { SoundPlayer } from '../../sound/SoundPlayer.ts';
import { HotelGuest } from '../characters/HotelGuest.ts';
import { TourStep } from '../guides/TourStep.ts';
import { DESK } from '../rules.ts';
import { ConfigTables } from '../tables/ConfigTables.ts';
import type { ReceptionRow } from '../tables/rows.ts';
import type { Counter } from './Counter.ts';
import type { Terms } from './Facility.ts';
import { facilityAs } from './facilityAs.ts';
import type { HotelRoom } from './HotelRoom.ts';
import { EMPLOY, type OfferType } from './offers.ts';
import { pathOf } from './path.ts';
import type { FacilitySaveEntry } from './record.ts';
import type { DeskRole } from './roles.ts';
import { ServingFacility } from './ServingFacility.ts';

enum Receiving {
  Waiting = 0,
  Looking = 20,
  Serving = 50,
}

/** The desk: guests queue before it, and waiters give them their rooms. */
export class ReceptionDesk extends ServingFacility implements DeskRole {
  protected readonly saveKey = 'receptionData';
  protected readonly selfSpawnCheckTime = DESK.nextGuestTicks;
  protected readonly helperModel = 'RoleRoot/Waiter';
  selfWaiterCount = 0;

  override initData(record: object): void {
    // The counters have to exist before the base class gets the record, since hiring and placing
    // waiters both go through them.
    this.openCounters();
    this.selfStoreInit(this.row?.moenyPileMax ?? 1);
    super.initData(record);
  }

  protected makeTerms(): Partial<Record<OfferType, Terms>> {
    const { row } = this;
    // Only waiters are on offer here; the desk has no terms for building, and none at all without
    // a table row.
    return row ? { [EMPLOY]: this.hireTerms(row, (waiterCount) => ({ waiterCount })) } : {};
  }
  protected override readEntry({ waiterCount = 0 }: FacilitySaveEntry): void {
    this.selfWaiterCount = waiterCount;
  }
  protected selfRefreshShow(): void {
    this.refreshWaiter();
  }
  protected get helpers(): number {
    return this.selfWaiterCount;
  }

  override onUpdate(): void {
    this.selfCustomerSpawnUpdate();
    this.selfReceivingCustomerUpdate();
  }

  protected spawnFor(queue: number, place: Object3D): Object3D {
    // The new guest joins waitGroup after this returns, so its length is his index: with three
    // waiting, he gets 3, the fourth place.
    return this.hotel.addCustomer(queue, this.selfGroupDatas[queue]!.line.waitGroup.length, place);
  }

  protected receive(counter: Counter): void {
    switch (counter.receiveState) {
      case Receiving.Waiting:
        if (counter.isTimeToLook()) counter.receiveState = Receiving.Looking;
        break;
      case Receiving.Looking:
        // Without a free room, or with the head still walking, the counter goes back to Waiting
        // and tries again at its next look.
        counter.receiveState = this.giveRoom(counter) ? Receiving.Serving : Receiving.Waiting;
        break;
      case Receiving.Serving:
        // Stays in this state until the service time is over.
        if (!counter.serve(DESK.serviceTicks)) break;
        counter.receiveState = Receiving.Waiting;
        this.sendToRoom(counter);
        break;
    }
  }

  /** Holds a room for the first guest, if he is there and a room is free. */
  private giveRoom(counter: Counter): boolean {
    const { line } = counter;
    // A room is asked for only once the head stands at his place, so nobody on the way blocks one.
    const node = line.isHeadThere ? this.hotel.getVacantHotelRoom() : undefined;
    if (!node || !line.head) return false;
    const room = facilityAs<HotelRoom>(node);
    guestOn(line.head)?.setHotelRoomId(room.getRoomId());
    // Guest and room are told of each other here, before the service starts, so the room is
    // already his while he is being served.
    room.setCustomer(line.head);
    // Kept on the counter, because sendToRoom books the money later and does not look at the room
    // again.
    counter.useValue = room.getRoomUseMoney();
    return true;
  }

  private sendToRoom(counter: Counter): void {
    const { hotel } = this;
    // Read before moveUp removes him from the line; the money and the guide below still need his
    // node.
    const node = counter.line.head!;
    // If the guest's script is gone, this is skipped, but the line moves up and the payment is
    // booked all the same.
    guestOn(node)?.setMoveToHotelRoom();
    counter.line.moveUp((member, place) => guestOn(member)?.groupLineMove(place));
    this.addStoreMoney(counter.useValue, placeOf(node));
    SoundPlayer.playSound('hotel/JieDaiLing');
    hotel.guideLockNode(node);
    hotel.guideCompleteActive(TourStep.Receive);
    hotel.receivingComplete();
  }

  /** A guest has reached his place. */
  lineWait(place: Object3D): void {
    // Arrivals count only at the head place of the first line; other places are ignored.
    if (place === this.selfGroupDatas[0]?.line.lineNodes[0]) this.hotel.customerArriveWait();
  }
  getGuideLockCustomer(): Object3D | undefined {
    return this.selfGroupDatas[0]?.line.head;
  }

  /** From the desk towards the wings, by the queue in which a guest stood. */
  getReceptionPathNodes(queue: number): Object3D[] {
    // Queues count from 0 and the nodes from 1: queue 0 takes "inPath1".
    return pathOf(childNamed(this.owner, `inPath${queue + 1}`));
  }
  getOutPathNodes(index: number): Object3D[] {
    const paths = ['outPath1', 'outPath2'].map((name) => childNamed(this.owner, name));
    // Missing paths are dropped before the index is applied, so with "outPath1" absent, index 0
    // gives "outPath2".
    return pathOf(paths.filter((path) => path !== undefined)[index]);
  }

  // The player may stand behind the desk, but he receives nobody.
  selfPlayerEnter(): void {
    // Stays false even on entering, so the update serves a line only if it has a hired waiter.
    this.selfIsPlayerWork = false;
  }
  selfPlayerExiet(): void {
    this.selfIsPlayerWork = false;
  }

  forceAddMoney(value: number): void {
    // No guest pays here, so the money starts from the middle of the pile.
    this.addStoreMoney(value, this.pile.middle);
  }
  override pickUpStoreMoney(): void {
    super.pickUpStoreMoney();
    this.hotel.pickUpStoreOver();
  }

  private get row(): ReceptionRow | undefined {
    return ConfigTables.receptionData[this.owner.name];
  }
}

/** A guest may have been sent away by the guest of honour, who wanted his room. */
const guestOn = (node: Object3D): HotelGuest | undefined => getScript(node, HotelGuest);

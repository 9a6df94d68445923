/*
 * Runs two lines of cars past one shared barrier and puts their payment on the money pile. Each
 * update first lets cars come, then moves each counter that has a parking man, or the player,
 * through a small state machine: look, pay, raise, drive through, lower. The state lives on the
 * counter, while the barrier's animator is shared, so a counter may raise it only when no other is
 * using it. Nothing runs until the lot is built.
 */
import type { Object3D } from 'three';
import { childNamed } from '../../../../engine/script/find.ts';
import { addScript, getScript, isDestroyed, setActive } from '../../../../engine/script/life.ts';
import { Animator } from '../../../../engine/world/Animator.ts';
import { partNamed } from '../../battle/find.ts';
import { placeOf } from '../../battle/space.ts';
import { ParkingCar } from '../characters/ParkingCar.ts';
import { BARRIER } from '../rules.ts';
import { ConfigTables } from '../tables/ConfigTables.ts';
import type { ParkingRow } from '../tables/rows.ts';
import type { Counter } from './Counter.ts';
import { buildTerms, type Terms } from './Facility.ts';
import { BUILD, EMPLOY, type OfferType } from './offers.ts';
import type { FacilitySaveEntry } from './record.ts';
import type { ParkingRole } from './roles.ts';
import { ServingFacility } from './ServingFacility.ts';
import { showBuilt } from './showBuilt.ts';

/**
 * The order of the values matters: isFree takes everything from Opening upwards as using the
 * barrier. A new state has to be put on the right side of that border.
 */
enum Barrier {
  Waiting = 0,
  Looking = 20,
  Paying = 50,
  Paid = 60,
  Opening = 80,
  /** The car drives through. */
  Open = 100,
  Closing = 130,
}
/** A car that has come so far along z is through. */
const THROUGH = 7.5;
/** So much of a clip of the barrier is enough. */
const DONE = 0.99;

/** The car park: cars queue before the barrier and pay. Parking men serve them, or the player himself. */
export class ParkingLot extends ServingFacility implements ParkingRole {
  protected readonly saveKey = 'parkingData';
  protected readonly selfSpawnCheckTime = BARRIER.nextCarTicks;
  protected readonly helperModel = 'RoleRoot/ParkingMan';
  selfParkingManCount = 0;
  private isWorking = false;
  /** By counter, the car that drives through. */
  private readonly leaving = new Map<Counter, Object3D>();

  override initData(record: object): void {
    // Opened before the base class gets the record, because the hiring terms and refreshWaiter
    // work on these counters.
    this.openCounters();
    this.selfStoreInit(this.row?.moenyPileMax ?? 1);
    super.initData(record);
    // Read after the base class has had the record; a lot that is built later starts through
    // onReached instead.
    this.isWorking = this.selfLevel > 0;
  }

  protected makeTerms(): Partial<Record<OfferType, Terms>> {
    const { row } = this;
    if (!row) return {};
    const employ = this.hireTerms(row, (parkingManCount) => ({ parkingManCount }));
    return { [BUILD]: buildTerms(row, () => this.selfLevel), [EMPLOY]: employ };
  }
  protected override readEntry({ parkingManCount = 0 }: FacilitySaveEntry): void {
    this.selfParkingManCount = parkingManCount;
  }
  protected selfRefreshShow(): void {
    showBuilt(this.owner, this.selfLevel > 0);
    this.refreshWaiter();
    this.refreshMat();
  }
  /** As long as no parking man is there, a mat says where the player serves, and a marker calls him to it. */
  private refreshMat(): void {
    const mat = partNamed(this.owner, 'helpMat');
    const marker = mat && childNamed(mat, 'marker');
    if (!mat || !marker) return;
    // The first hire takes the mat away, even if the second counter still has nobody.
    setActive(mat, this.helpers === 0);
    setActive(marker, !this.selfIsPlayerWork);
  }
  protected override onReached(): void {
    this.isWorking = true;
  }
  protected get helpers(): number {
    return this.selfParkingManCount;
  }

  selfPlayerEnter(): void {
    this.selfIsPlayerWork = true;
    this.refreshMat();
  }
  selfPlayerExiet(): void {
    this.selfIsPlayerWork = false;
    this.refreshMat();
  }

  override onUpdate(): void {
    // An unbuilt lot neither spawns cars nor serves them.
    if (!this.isWorking) return;
    this.selfCustomerSpawnUpdate();
    this.selfReceivingCustomerUpdate();
  }

  protected spawnFor(_queue: number, place: Object3D): Object3D {
    // The scene's name for where cars appear is misspelt.
    const street = childNamed(this.owner, 'carSwpan')!;
    const node = this.hotel.spawn(Math.random() > 0.5 ? 'CarRoot/Car2' : 'CarRoot/Car1', placeOf(street));
    // The street node is nested, so its world rotation is taken to point the car along the road.
    street.getWorldQuaternion(node.quaternion);
    const car = addScript(node, ParkingCar, { hotel: this.hotel });
    car.initData({ endNode: childNamed(this.owner, 'end')! });
    car.groupLineMove(place);
    return node;
  }

  protected receive(counter: Counter): void {
    // Takes at most one step per call, so a car needs several frames to get from looking to paying
    // even when nothing holds it up.
    switch (counter.receiveState) {
      case Barrier.Waiting:
        if (counter.isTimeToLook()) counter.receiveState = Barrier.Looking;
        break;
      case Barrier.Looking:
        // With an empty line, carOn gives undefined and the counter goes back to waiting.
        counter.receiveState = carOn(counter.line.head)?.isAtGate() ? Barrier.Paying : Barrier.Waiting;
        break;
      case Barrier.Paying:
        if (counter.serve(BARRIER.serviceTicks)) counter.receiveState = Barrier.Paid;
        break;
      case Barrier.Paid:
        // A car that has paid stays at the gate in this state until the other line is done with
        // the barrier.
        if (this.isFree) this.move(counter, 'TaiQi', Barrier.Opening);
        break;
      case Barrier.Opening:
        if (this.hasMoved) this.letThrough(counter);
        break;
      case Barrier.Open:
        if (this.isThrough(counter)) this.move(counter, 'LuoXia', Barrier.Closing);
        break;
      case Barrier.Closing:
        // Goes straight to Looking, so the next car is checked without another wait for
        // isTimeToLook.
        if (this.hasMoved) counter.receiveState = Barrier.Looking;
        break;
    }
  }

  private letThrough(counter: Counter): void {
    // Taken before moveUp, which shifts the head out of the line. From then on the leaving map is
    // what still knows this car.
    const car = counter.line.head!;
    carOn(car)?.goToEnd();
    this.leaving.set(counter, car);
    counter.line.moveUp((member, place) => carOn(member)?.groupLineMove(place));
    this.addStoreMoney(this.row?.useValue ?? 0, placeOf(car));
    counter.receiveState = Barrier.Open;
  }

  /** The car may have driven on, and vanished, while nobody served here. */
  private isThrough(counter: Counter): boolean {
    const car = this.leaving.get(counter);
    // Cars drive towards smaller z: at 9 the car still holds the barrier up, at 7.4 it is through.
    // A destroyed car, or none, counts as through, or the barrier would stay open for good.
    if (car && !isDestroyed(car) && placeOf(car).z >= THROUGH) return false;
    this.leaving.delete(counter);
    return true;
  }

  private move(counter: Counter, clip: 'TaiQi' | 'LuoXia', state: Barrier): void {
    this.selfPoleAnimator?.restart(clip);
    counter.receiveState = state;
  }
  /** Both lines share one barrier, and cars would meet behind it: one after the other drives through. */
  private get isFree(): boolean {
    // With one counter Open (100) and the other Paid (60), the second waits, also during Closing
    // (130), until the first is back at Looking (20). If both have paid in the same frame, the
    // counter that is updated first sets Opening at once, and the other then finds the barrier
    // taken.
    return this.selfGroupDatas.every(({ receiveState }) => receiveState < Barrier.Opening);
  }
  private get hasMoved(): boolean {
    // Without an animator progress counts as 1, so cars still get through a scene that has no
    // moving barrier.
    return (this.selfPoleAnimator?.progress ?? 1) > DONE;
  }
  private get selfPoleAnimator(): Animator | undefined {
    const pole = partNamed(childNamed(this.owner, 'showRoot'), 'aniRoot');
    return pole && getScript(pole, Animator);
  }

  private get row(): ParkingRow | undefined {
    return ConfigTables.parkingData[this.owner.name];
  }
}

const carOn = (node: Object3D | undefined): ParkingCar | undefined => node && getScript(node, ParkingCar);

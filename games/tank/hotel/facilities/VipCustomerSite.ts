import type { Object3D } from 'three';
import { childNamed } from '../../../../engine/script/find.ts';
import { getScript, setActive } from '../../../../engine/script/life.ts';
import { Animator } from '../../../../engine/world/Animator.ts';
import { partNamed } from '../../battle/find.ts';
import { placeOf } from '../../battle/space.ts';
import { UserStore } from '../../save/UserStore.ts';
import { VipCamera } from '../cameras/VipCamera.ts';
import { loseCoin } from '../characters/loseCoin.ts';
import { Walking } from '../characters/Walking.ts';
import { wayIn, wayOut, wingsTo } from '../characters/ways.ts';
import { HONOURED, NIGHT, TICKS_PER_SECOND } from '../rules.ts';
import { GUEST_OF_HONOUR, moneyStepValue } from '../tables/prices.ts';
import { facilityAs } from './facilityAs.ts';
import type { HotelRoom } from './HotelRoom.ts';
import type { HotelZone } from './HotelZone.ts';
import type { VipRole } from './roles.ts';

/** The offer that the guest of honour makes. */
const OFFER = 5;
/** How near the player has to come to be asked. */
const NEAR = 0.6;

/** Where the guest of honour comes, waits for the player, and takes the best room if he is welcome. */
export class VipCustomerSite extends Walking implements VipRole {
  /** He has the best room, or is on his way there. */
  vipRoomId = '';
  private selfVipCustomer: Object3D | null = null;
  private visit: Generator<void, void> | null = null;
  /** What the player has said; nothing yet. */
  private answer: boolean | null = null;
  private isAsked = false;
  private losesCoins = false;
  private throwGoldTime = 0;
  /** Gold that he has yet to lose. A video has paid for it, so it is the player's already. */
  private promised = 0;
  declare private camera: VipCamera;

  /** Whoever came to this hotel before comes again. */
  initData(): void {
    this.camera = new VipCamera(this.hotel);
    this.showMarker(false);
    if (UserStore.getUserData('isShowVipCustomer')) this.arrive();
  }

  // An event brings him. He is no building, but is offered as one.
  buildEvent(_atFront?: boolean): void {
    UserStore.setUserData('isShowVipCustomer', true);
    UserStore.saveData();
  }
  buildEventShow(): void {
    this.arrive();
    this.camera.setVipCamera(this.walker);
  }
  getBuildCamera(): Object3D | undefined {
    return childNamed(this.owner, 'vipPos');
  }

  /** He sets out at once: the video that has let him in is paid for, and the page may be closed before the next frame. */
  acceptCustomer(): void {
    this.answer = true;
    this.visit?.next();
  }
  refuseCustomer(): void {
    if (this.isAsked) this.answer = false;
  }

  vipCameraUpdate(): void {
    this.camera.vipCameraUpdate();
  }
  setVipCameraOver(): void {
    this.camera.setVipCameraOver();
  }

  override onUpdate(): void {
    this.visit?.next();
    if (this.losesCoins) this.throwGoldUpdate();
  }

  private arrive(): void {
    const [stop] = this.selfInPathNodes;
    if (!this.selfVipCustomer && stop) {
      this.selfVipCustomer = this.hotel.spawn('RoleRoot/Vip', placeOf(stop));
      stop.getWorldQuaternion(this.selfVipCustomer.quaternion);
    }
    this.losesCoins = false;
    this.visit = this.visits();
  }

  private *visits(): Generator<void, void> {
    for (;;) {
      setActive(this.walker, true);
      yield* this.walk(this.selfInPathNodes);
      yield* this.waitForAnswer();
      if (this.answer) yield* this.stay();
      yield* this.walk([...nodesOf(this.owner, 'outPath'), ...this.selfInPathNodes.slice(0, 1)]);
      setActive(this.walker, false);
      yield* this.rest(60 * HONOURED.awayMinutes * TICKS_PER_SECOND);
    }
  }

  private *waitForAnswer(): Generator<void, void> {
    this.play('Idle');
    this.showMarker(true);
    this.setVipCameraOver();
    this.answer = null;
    while (this.answer === null) {
      if (!this.isAsked && this.isPlayerNear) this.ask();
      yield;
    }
    this.isAsked = false;
    this.camera.forget();
    // Whoever has let him in still sees where, but nobody is pointed at any more.
    this.showMarker(this.answer, false);
  }

  private ask(): void {
    this.isAsked = true;
    const answer = (taken: boolean) => (taken ? this.acceptCustomer() : this.refuseCustomer());
    this.hotel.screens.openOffer({ gameBuffId: OFFER, gameBuffGoldNum: -1, answer, next: GUEST_OF_HONOUR });
  }

  private *stay(): Generator<void, void> {
    const { hotel } = this;
    this.vipRoomId = hotel.getBestRoomId();
    const room = facilityAs<HotelRoom>(hotel.getHotelRoomNode(this.vipRoomId)!);
    const wings = hotel.getHotelZoneNodes(wingsTo(this.vipRoomId)).map((node) => facilityAs<HotelZone>(node));
    const lobby = childNamed(this.owner, 'rolePath')!;
    const toBed = [lobby, ...wayIn(wings), room.getGateInNode(), room.getBedNode()];
    const back = [room.getOutGateNode(), ...wayOut(wings), lobby, this.getBuildCamera()!];
    room.resetHotelRoom(this.walker);
    this.promise(this.goldOn([this.walker, ...toBed, ...back]));
    this.losesCoins = true;
    yield* this.walk(toBed);
    room.getBedNode().getWorldQuaternion(this.walker.quaternion);
    room.setHotelRoomDim();
    this.play('Sleep');
    yield* this.rest(NIGHT.lyingDownTicks);
    this.losesCoins = false;
    yield* this.rest(NIGHT.sleepTicks);
    this.play('Qichuang');
    room.setHotelRoomMessy();
    room.setHotelRoomBright();
    yield* this.rest(NIGHT.gettingUpTicks);
    this.losesCoins = true;
    yield* this.walk(back);
    this.losesCoins = false;
    this.promise(0);
  }

  private *walk(nodes: readonly Object3D[]): Generator<void, void> {
    this.play('Walk');
    this.walkPath(nodes);
    while (!this.selfMovePathUpdate()) yield;
  }
  private *rest(ticks: number): Generator<void, void> {
    for (let rested = 0; rested <= ticks; rested += UserStore.frameOffsetValue) yield;
  }

  private throwGoldUpdate(): void {
    this.throwGoldTime -= UserStore.frameOffsetValue;
    if (this.throwGoldTime >= 0) return;
    this.throwGoldTime = HONOURED.nextCoinTicks;
    this.promise(this.promised - moneyStepValue);
    loseCoin(this.hotel, this.walker, 2);
  }

  /** Says what he has yet to lose. */
  private promise(gold: number): void {
    const promised = Math.max(gold, 0);
    this.hotel.purse.owe(promised - this.promised);
    this.promised = promised;
  }
  /** About as much as he loses on his way from node to node, and while he lies down. */
  private goldOn(nodes: readonly Object3D[]): number {
    const places = nodes.map((node) => placeOf(node).setY(0));
    const far = places.reduce((sum, place, at) => sum + place.distanceTo(places[at - 1] ?? place), 0);
    const ticks = far / this.selfMoveSpeed + NIGHT.lyingDownTicks;
    return moneyStepValue * Math.ceil(ticks / HONOURED.nextCoinTicks);
  }

  protected override get walker(): Object3D {
    return this.selfVipCustomer!;
  }
  override get selfFaceNode(): Object3D {
    return childNamed(this.walker, 'FaceNode') ?? this.walker;
  }
  private get selfInPathNodes(): readonly Object3D[] {
    return nodesOf(this.owner, 'inPath');
  }
  private get marker(): Object3D {
    return childNamed(this.owner, 'trigger')!;
  }
  private get isPlayerNear(): boolean {
    return placeOf(this.hotel.playerControl).distanceTo(placeOf(this.marker)) < NEAR;
  }
  /** His rug, and the arrow over him. */
  private showMarker(on: boolean, points = on): void {
    setActive(this.marker, on);
    const pointer = childNamed(this.marker, 'pointer');
    if (pointer) setActive(pointer, points);
  }
  private play(clip: 'Idle' | 'Walk' | 'Sleep' | 'Qichuang'): void {
    const body = partNamed(this.walker, 'VIPNpc');
    if (body) getScript(body, Animator)?.restart(clip);
  }
}

const nodesOf = (owner: Object3D, name: string): readonly Object3D[] =>
  childNamed(owner, name)?.children ?? [];

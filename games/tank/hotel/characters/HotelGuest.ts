/*
 * Runs one guest's whole visit as a state machine, frame by frame: he queues at the desk, sleeps
 * in a room, uses a toilet if one takes him, then walks to the lobby and is removed. Walking and
 * timed steps end by themselves in visitUpdate, while the waits at the desk and in the toilet line
 * last until a call from outside moves him on. Facilities are looked up through the stored room id
 * and nodes, so these must be set before the steps that use them. Whether he is here, hidden or
 * gone is kept apart from the step.
 */
import type { Object3D } from 'three';
import { childNamed } from '../../../../engine/script/find.ts';
import { addScript, endLife, getScript, setActive } from '../../../../engine/script/life.ts';
import { Animator } from '../../../../engine/world/Animator.ts';
import { partNamed } from '../../battle/find.ts';
import { placeOf } from '../../battle/space.ts';
import { UserStore } from '../../save/UserStore.ts';
import { facilityAs } from '../facilities/facilityAs.ts';
import type { HotelRoom } from '../facilities/HotelRoom.ts';
import type { HotelToilet } from '../facilities/HotelToilet.ts';
import type { HotelZone } from '../facilities/HotelZone.ts';
import type { ReceptionDesk } from '../facilities/ReceptionDesk.ts';
import { TourStep } from '../guides/TourStep.ts';
import { NIGHT, TOILETS } from '../rules.ts';
import { TIP } from '../tables/prices.ts';
import { loseCoin } from './loseCoin.ts';
import { RoleAnimator } from './RoleAnimator.ts';
import { Walking } from './Walking.ts';
import { wayIn, wayOut, wingsTo } from './ways.ts';

/** Whether he is still on his visit. */
export enum Activity {
  Here = 40,
  Hidden = 50,
  Gone = 60,
}

/** A visit, step by step. */
export enum Visit {
  /**
   * The numbers must rise along the visit: selfFreeUpdate goes on only while the step has grown,
   * and the desk's calls compare with ToRoom. Spawned has no case in visitUpdate, so he stays in
   * it until he is given a place.
   */
  Spawned = 10,
  ToDesk = 20,
  /**
   * No case ends this step. Either groupLineMove sends him to another place or setMoveToHotelRoom
   * sends him off.
   */
  AtDesk = 30,
  ToRoom = 40,
  ToBed = 50,
  LyingDown = 60,
  Asleep = 70,
  GettingUp = 80,
  LeavingRoom = 90,
  ToToilet = 110,
  MovingUp = 120,
  /**
   * Ends from outside too, by toiletLineMove or goToiletCubicleGate.
   */
  InLine = 130,
  ToCubicle = 140,
  AtDoor = 150,
  SteppingIn = 160,
  Seated = 170,
  StandingUp = 180,
  SteppingOut = 190,
  LeavingToilet = 200,
  /**
   * Follows LeavingToilet, or LeavingRoom directly when no toilet takes him, so it has to lie
   * above both.
   */
  ToLobby = 500,
}

/** Ticks that he is hidden before he is taken away. */
const VANISH = 60;

/** A guest: he queues at the desk, sleeps in his room, goes to the toilet and leaves. */
export class HotelGuest extends Walking {
  activeState: number = Activity.Here;
  selfWorkState: number = Visit.Spawned;
  /** 1 to 4, as his model. */
  selfRoleType = 1;
  /**
   * Only declared, so it is unset until initData. The walking helpers use it, so initData must
   * come before any order to move.
   */
  declare roleComponent: RoleAnimator;
  /** In which of the desk's two queues he stands. */
  selfGroupId = 0;
  /**
   * Both the room and the wings on the way to it are found by this id, so it must be set before
   * setMoveToHotelRoom.
   */
  selfRoomId = '';
  /** Ticks that he has spent on this step, and hidden. */
  selfWorkTime = 0;
  activeTime = 0;
  /** What is seen over him while he sleeps. */
  selfSnoreNode: Object3D | null = null;
  selfTargetToiletNode: Object3D | null = null;
  /** A place nearer to the toilets, which came free while he was on his way. */
  selfLineNode: Object3D | null = null;
  selfToiletCubicleNode: Object3D | null = null;

  initData({ roleType }: { roleType: number }): void {
    this.selfRoleType = roleType;
    this.roleComponent = addScript(this.owner, RoleAnimator);
    this.roleComponent.initData({ roleType });
    // Has to follow the animator's initData, which empties its queue of clips.
    this.roleComponent.setWalkAnimation();
  }

  setGroupId(group: number): void {
    this.selfGroupId = group;
  }
  setHotelRoomId(id: string): void {
    this.selfRoomId = id;
  }
  /** His visit is over, and he can be taken away. Pledged. */
  isRemoveState(): boolean {
    return this.activeState >= Activity.Gone;
  }

  /** Goes to a place in the queue at the desk. */
  groupLineMove(node: Object3D): void {
    // Allowed while he waits at the desk as well: the step falls from 30 back to 20, and on
    // arrival waitAtDesk reports the new place.
    if (this.selfWorkState < Visit.ToRoom) this.walkTo(node, Visit.ToDesk);
  }

  /** The desk has received him. */
  setMoveToHotelRoom(): void {
    // A repeated call would otherwise send him along the path from the desk again, even out of his
    // bed.
    if (this.selfWorkState >= Visit.ToRoom) return;
    const path = [...this.desk.getReceptionPathNodes(this.selfGroupId), ...wayIn(this.wings)];
    this.walkAlong([...path, this.room.getGateInNode()], Visit.ToRoom);
  }

  /** Goes to a place in the line before the toilets. */
  toiletLineMove(node: Object3D): void {
    // While he is still on his way, the place is only kept, and toLineGroup uses it on arrival. A
    // later place replaces an earlier one.
    const isInLine = this.selfWorkState === Visit.MovingUp || this.selfWorkState === Visit.InLine;
    if (isInLine) this.walkTo(node, Visit.MovingUp);
    else this.selfLineNode = node;
  }

  goToiletCubicleGate(cubicle: Object3D): void {
    // Stored first, because the gate that he walks to is looked up in it.
    this.selfToiletCubicleNode = cubicle;
    this.selfLineNode = null;
    this.walkTo(this.selfToiletCubicleOutGate, Visit.ToCubicle);
  }

  /** Ends his visit at once, wherever he is. */
  hideSelf(): void {
    // A second call must not set activeTime back to 0 and keep him hidden for longer. His step
    // stays as it was, but onUpdate no longer runs it.
    if (this.activeState !== Activity.Here) return;
    this.activeState = Activity.Hidden;
    this.activeTime = 0;
    this.stopSnoring();
    const body = partNamed(this.owner, 'MeshNode');
    if (body) setActive(body, false);
  }

  override onUpdate(): void {
    if (this.activeState === Activity.Here) this.selfFreeUpdate();
    else if (this.activeState === Activity.Hidden) this.vanish();
  }

  /** A step that leads on to a later one begins it in the same frame. */
  selfFreeUpdate(): void {
    // Stops once a pass leaves the step unchanged. If he reaches the toilet's gate and no place
    // was kept, the step can go 110, 120, 130 in one frame; InLine has no case, so the next pass
    // changes nothing.
    for (let before = 0; before < this.selfWorkState; ) {
      before = this.selfWorkState;
      this.visitUpdate();
    }
  }

  /**
   * selfMovePathUpdate answers true just once for a path, so a case must act on that answer at
   * once, or he would stand there for good.
   */
  private visitUpdate(): void {
    switch (this.selfWorkState) {
      case Visit.ToDesk:
        if (this.selfMoveTargetUpdate()) this.waitAtDesk();
        break;
      case Visit.ToRoom:
        if (this.selfMovePathUpdate()) this.walkAlong([this.room.getBedNode()], Visit.ToBed);
        break;
      case Visit.ToBed:
        if (this.selfMovePathUpdate()) this.lieToBed();
        break;
      case Visit.LyingDown:
        if (this.hasSpent(NIGHT.lyingDownTicks)) this.sleepToBed();
        break;
      case Visit.Asleep:
        if (this.hasSpent(NIGHT.sleepTicks)) this.getUp();
        break;
      case Visit.GettingUp:
        if (this.hasSpent(NIGHT.gettingUpTicks)) this.goOutRoom();
        break;
      case Visit.LeavingRoom:
        if (this.selfMovePathUpdate()) this.findToilet();
        break;
      case Visit.ToToilet:
        if (this.selfMovePathUpdate()) this.toLineGroup();
        break;
      case Visit.MovingUp:
        if (!this.selfMoveTargetUpdate()) break;
        this.selfWorkState = Visit.InLine;
        this.roleComponent.setToiletIdleAnimation();
        break;
      case Visit.ToCubicle:
        if (this.selfMoveTargetUpdate()) this.waitToiletCubicleOpen();
        break;
      case Visit.AtDoor:
        if (this.hasSpent(TOILETS.doorTicks)) this.toToiletCubicleNode();
        break;
      case Visit.SteppingIn:
        if (this.selfMoveTargetUpdate()) this.sitDown();
        break;
      case Visit.Seated:
        if (this.hasSpent(TOILETS.seatTicks)) this.standUp();
        break;
      case Visit.StandingUp:
        if (this.hasSpent(TOILETS.standingUpTicks)) this.goOutCubicle();
        break;
      case Visit.SteppingOut:
        if (this.selfMoveTargetUpdate()) this.goOutToilet();
        break;
      case Visit.LeavingToilet:
        if (this.selfMovePathUpdate()) this.goToLobby();
        break;
      case Visit.ToLobby:
        if (this.selfMovePathUpdate()) this.hideSelf();
        break;
    }
  }

  private waitAtDesk(): void {
    this.selfWorkState = Visit.AtDesk;
    this.roleComponent.setEdleAnimation();
    // The target is the place that groupLineMove sent him to, so it is set whenever this step is
    // reached.
    this.desk.lineWait(this.selfMoveTargetNode!);
  }

  // In his room.

  private lieToBed(): void {
    // Walking has left him facing the way he came, so he takes the bed's direction before he lies
    // down.
    this.turnLike(this.room.getBedNode());
    this.begin(Visit.LyingDown);
    this.roleComponent.setLieSleepAnimation();
    this.room.setHotelRoomDim();
    this.hotel.guideCompleteActive(TourStep.GoToBed);
  }

  private sleepToBed(): void {
    this.begin(Visit.Asleep);
    const pillow = partNamed(this.hotel.getHotelRoomNode(this.selfRoomId), 'SnoreNode');
    // Kept so that stopSnoring can end it, either when he wakes or when hideSelf cuts his sleep
    // short.
    if (pillow) this.selfSnoreNode = this.hotel.spawn('FX/E2', placeOf(pillow));
  }

  private getUp(): void {
    this.begin(Visit.GettingUp);
    this.roleComponent.setGetUpAnimation();
    this.room.setHotelRoomMessy();
    this.room.setHotelRoomBright();
    this.stopSnoring();
    this.hotel.sleepComplete();
  }

  private goOutRoom(): void {
    this.walkAlong([this.room.getOutGateNode()], Visit.LeavingRoom);
    // Coins are dropped one by one: a tip of 3 would mean three calls of 1.
    for (let coin = 0; coin < TIP; coin++) loseCoin(this.hotel, this.owner, 1);
  }

  // At the toilets of his wing.

  private findToilet(): void {
    const node = this.hotel.getVacancyHotelToilet(this.selfRoomId);
    // He goes without a toilet in two cases: none is found for his room, or the one found does not
    // accept him.
    if (node && facilityAs<HotelToilet>(node).addGroup(this.owner)) this.goToToilet(node);
    else this.goToLobby();
  }

  private goToToilet(node: Object3D): void {
    // Must come before the path is built, since the toilet getter reads it.
    this.selfTargetToiletNode = node;
    this.walkAlong([this.toilet.getInGateNode(this.owner)!], Visit.ToToilet);
  }

  private toLineGroup(): void {
    this.turnLike(this.selfMovePathNode!);
    // If no place was kept, his target is still the gate that he has just reached, so MovingUp
    // ends there and he waits.
    if (this.selfLineNode) this.setMoveTarget(this.selfLineNode);
    this.selfLineNode = null;
    this.selfWorkState = Visit.MovingUp;
  }

  private waitToiletCubicleOpen(): void {
    this.begin(Visit.AtDoor);
    this.roleComponent.setToiletIdleAnimation();
    // The wait is counted in ticks and not read from the clip, so a cubicle without an animated
    // door does not hold him up.
    this.cubicGateAnimator?.restart('Open');
  }

  private toToiletCubicleNode(): void {
    this.walkTo(this.selfToiletCubicleStand, Visit.SteppingIn);
  }

  private sitDown(): void {
    this.begin(Visit.Seated);
    this.cubicGateAnimator?.restart('Close');
    this.roleComponent.setSitDownAnimation();
    this.turnLike(this.selfToiletCubicleStand);
  }

  private standUp(): void {
    this.begin(Visit.StandingUp);
    this.cubicGateAnimator?.restart('Open');
    this.roleComponent.setStandUpAnimation();
  }

  private goOutCubicle(): void {
    this.walkTo(this.selfToiletCubicleOutGate, Visit.SteppingOut);
  }

  private goOutToilet(): void {
    // Given back only when he stands before the door again. The node itself stays stored, because
    // closing the door below still needs it.
    this.toilet.freeCubicle(this.selfToiletCubicleNode!);
    this.walkAlong([this.toilet.getOutGateNode()], Visit.LeavingToilet);
    this.cubicGateAnimator?.restart('Close');
  }

  private goToLobby(): void {
    this.walkAlong([...wayOut(this.wings), ...this.desk.getOutPathNodes(0)], Visit.ToLobby);
  }

  /** Nobody notices that he is taken away: he was hidden for a while. */
  private vanish(): void {
    this.activeTime += UserStore.frameOffsetValue;
    // At one tick a frame he is taken away in the 61st hidden frame, when 61 exceeds 60.
    if (this.activeTime <= VANISH) return;
    this.activeState = Activity.Gone;
    this.hotel.removeCustomer(this.owner);
    endLife(this.owner);
  }

  /**
   * Timed steps must start here: walkTo and walkAlong leave selfWorkTime alone, so ticks of an
   * earlier step would count.
   */
  private begin(step: Visit): void {
    this.selfWorkState = step;
    this.selfWorkTime = 0;
  }
  private hasSpent(ticks: number): boolean {
    // Adds first and compares after, beginning in the very frame that started the step. With a
    // limit of 10 and one tick a frame, the 11th call answers true.
    this.selfWorkTime += UserStore.frameOffsetValue;
    return this.selfWorkTime > ticks;
  }

  private walkTo(node: Object3D, step: Visit): void {
    this.setMoveTarget(node);
    this.selfWorkState = step;
    this.roleComponent.setWalkAnimation();
  }
  private walkAlong(nodes: readonly Object3D[], step: Visit): void {
    this.walkPath(nodes);
    this.selfWorkState = step;
    this.roleComponent.setWalkAnimation();
  }
  private turnLike(node: Object3D): void {
    // Writes a world rotation into the guest's local one, which agree as long as his parent is not
    // rotated.
    node.getWorldQuaternion(this.owner.quaternion);
  }

  private stopSnoring(): void {
    if (this.selfSnoreNode) endLife(this.selfSnoreNode);
    this.selfSnoreNode = null;
  }

  private get desk(): ReceptionDesk {
    return facilityAs(this.hotel.getReceptionNode()!);
  }
  private get room(): HotelRoom {
    return facilityAs(this.hotel.getHotelRoomNode(this.selfRoomId)!);
  }
  private get wings(): HotelZone[] {
    // Looked up anew at each call, in the order that wingsTo gives, from which wayIn and wayOut
    // make the path.
    return this.hotel.getHotelZoneNodes(wingsTo(this.selfRoomId)).map((node) => facilityAs<HotelZone>(node));
  }
  private get toilet(): HotelToilet {
    return facilityAs(this.selfTargetToiletNode!);
  }
  /** Before the cubicle's door, and on its seat. */
  private get selfToiletCubicleOutGate(): Object3D {
    return childNamed(this.selfToiletCubicleNode!, 'checkNode')!;
  }
  private get selfToiletCubicleStand(): Object3D {
    return childNamed(this.selfToiletCubicleNode!, 'standNode')!;
  }
  private get cubicGateAnimator(): Animator | undefined {
    const door = partNamed(this.selfToiletCubicleNode, 'Cabin2');
    return door && getScript(door, Animator);
  }
}

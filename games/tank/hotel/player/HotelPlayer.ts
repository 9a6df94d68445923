import { type Object3D, Vector3 } from 'three';
import { childNamed } from '../../../../engine/script/find.ts';
import { addScript, setActive } from '../../../../engine/script/life.ts';
import { Collider } from '../../../../engine/world/Collider.ts';
import { Script3D } from '../../../../engine/world/Script3D.ts';
import { partNamed } from '../../battle/find.ts';
import { face, placeOf } from '../../battle/space.ts';
import { UserStore } from '../../save/UserStore.ts';
import { RoleAnimator } from '../characters/RoleAnimator.ts';
import { stepBeforeWalls } from '../characters/steps.ts';
import type { HotelDirector } from '../HotelDirector.ts';
import { CLEANING, RIDE, SPEED } from '../rules.ts';

const HEALTH = 500;
/** What signs, piles and coins feel of him. */
const BODY = {
  shape: 'capsule',
  size: [0.8, 1.6, 0.8],
  at: [0, 0.8, 0],
  trigger: true,
  moves: true,
} as const;
/** Names of what stops him contain one of these. */
const WALLS = ['Wall', 'ReceptionProps3', 'ParkingBlock', 'ParkingBuilding', 'Gates01'];
/** A push of the stick that is no longer than this counts as none. */
const STILL = 0.1;

/** The player in his hotel: walks where the stick points, on foot or on a ride. */
export class HotelPlayer extends Script3D {
  declare hotel: HotelDirector;
  declare roleAnimator: RoleAnimator;
  /** The part of him that turns. */
  declare roleMeshNode: Object3D;
  /** From where he looks for walls. */
  declare selfFaceNode: Object3D;
  /** Where coins fly to and from, and where stars rise. */
  declare playerCollectNode: Object3D;
  declare playerHeadNode: Object3D;
  /** What a ride leaves behind it. */
  selfBuffEffect: Object3D | undefined;
  selfBuffType = 0;
  selfUnicycleSpeed = 1;
  /** Rolls that he carries. */
  selfToiletPapers: Object3D[] = [];
  selfHealth = HEALTH;
  selfHealthMax = HEALTH;
  private isWalking = false;

  initData(): void {
    const part = (name: string) => partNamed(this.owner, name) ?? this.owner;
    this.roleMeshNode = childNamed(this.owner, 'MeshNode') ?? this.owner;
    this.selfFaceNode = part('FaceCheck');
    this.playerCollectNode = part('collectNode');
    this.playerHeadNode = part('headNode');
    this.selfBuffEffect = partNamed(this.owner, 'buffEffect');
    if (this.selfBuffEffect) setActive(this.selfBuffEffect, false);
    addScript(this.owner, Collider, BODY);
    this.roleAnimator = addScript(this.owner, RoleAnimator);
    this.roleAnimator.initData({ roleType: 0 });
  }

  /** Walks a frame in a direction as long as 1, or stands still. */
  selfMove(direction: Vector3): void {
    this.isWalking = direction.length() > STILL;
    if (this.isWalking) {
      const step = this.selfMoveCheck(direction);
      this.owner.position.add(step);
      face(this.roleMeshNode, placeOf(this.roleMeshNode).add(direction));
    }
    if (this.selfBuffEffect) setActive(this.selfBuffEffect, this.isWalking && this.selfBuffType !== 0);
    this.playClip();
  }

  selfMoveCheck(direction: Vector3): Vector3 {
    const pace = SPEED.player * this.selfUnicycleSpeed * UserStore.frameOffsetValue;
    const wanted = { x: direction.x * pace, z: direction.z * pace };
    const { x, z } = stepBeforeWalls(this.selfFaceNode, wanted, (name) => this.isAirWall(name));
    return new Vector3(x, 0, z);
  }

  isAirWall(name: string): boolean {
    return WALLS.some((wall) => name.includes(wall));
  }
  selfIsMove(): boolean {
    return this.isWalking;
  }
  getCleanValue(): number {
    return CLEANING.player;
  }

  /** Gets onto a ride: 1 unicycle, 2 horse, 3 carpet. */
  addBuffByType(type: number): void {
    this.selfBuffType = type;
    this.selfUnicycleSpeed = RIDE.paces[type] ?? 1;
  }
  removeBuff(): void {
    this.addBuffByType(0);
  }

  private playClip(): void {
    const { roleAnimator: role, selfBuffType: ride } = this;
    const carries = this.selfToiletPapers.length > 0;
    if (this.isWalking && carries) role.setPlayerCarryMoveAnimation(true, ride);
    else if (this.isWalking) role.setPlayerMoveAnimation(true, ride);
    else if (carries) role.setPlayerCarryIdleAnimation(true, ride);
    else role.setPlayerIdleAnimation(true, ride);
  }
}

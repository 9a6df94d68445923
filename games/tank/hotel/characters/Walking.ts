import { type Object3D, Vector3 } from 'three';
import { childNamed } from '../../../../engine/script/find.ts';
import { Script3D } from '../../../../engine/world/Script3D.ts';
import { face, placeOf } from '../../battle/space.ts';
import { UserStore } from '../../save/UserStore.ts';
import type { HotelDirector } from '../HotelDirector.ts';
import { SPEED } from '../rules.ts';
import { isFree, stepBeforeWalls } from './steps.ts';

/** What stops guests. Names of walls contain one of these. */
const GUEST_WALLS = ['WallStop', 'SM_Wall_1X', 'SM_fence_03', 'GateStop'];
export const STAFF_WALLS = ['WallStop', 'SM_Wall_1X'];

/** Share of the pace that is left along a wall. */
const SLIDING = 0.5;
/** So far ahead the way must be free before somebody leaves a wall. */
const LOOK_AHEAD = 1;

enum PathState {
  Begin = 10,
  Choose = 20,
  Turn = 30,
  Walk = 40,
  Arrived = 50,
  Over = 60,
}

/**
 * Whoever walks through the hotel by himself: straight from node to node, all at the height of the floor.
 * Guests, cleaners, handymen, the guest of honour and cars say how fast they are and what stops them.
 */
export abstract class Walking extends Script3D {
  declare hotel: HotelDirector;
  /** Units in a tick of 12.5 ms. */
  selfMoveSpeed: number = SPEED.others;
  selfSpeedBuff = 1;
  /** Parts of names of the colliders that stop it. Without any it looks for none. */
  protected walls: readonly string[] = GUEST_WALLS;
  /** It goes on along a wall. Whoever doesn't just stops. */
  protected slides = true;

  selfMoveTargetNode: Object3D | null = null;
  selfMoveTargetPos = new Vector3();
  selfMoveDirect = new Vector3();
  /** It has met a wall, and keeps its direction until the way is free. */
  selfIsObstruct = false;

  selfMovePathNodes: Object3D[] = [];
  selfMovePathIndex = 0;
  selfMovePathNode: Object3D | null = null;
  selfMovePathState: number = PathState.Choose;

  /** What walks: this node, unless a kind shows a model of its own. */
  protected get walker(): Object3D {
    return this.owner;
  }
  /** From where it looks for walls. */
  get selfFaceNode(): Object3D {
    return childNamed(this.walker, 'FaceCheck') ?? this.walker;
  }
  protected get pace(): number {
    return this.selfMoveSpeed * this.selfSpeedBuff * UserStore.frameOffsetValue;
  }

  /** Sets off towards a node, or a place given instead of one. */
  setMoveTarget(target: Object3D | Vector3): void {
    if (target instanceof Vector3) this.selfMoveTargetPos.copy(target);
    else {
      this.selfMoveTargetNode = target;
      placeOf(target, this.selfMoveTargetPos);
    }
    // What belongs to falling furniture may hang in the air just now.
    this.selfMoveTargetPos.y = this.walker.position.y;
    this.selfMoveDirectUpdate();
  }

  selfMoveDirectUpdate(): void {
    if (this.selfIsObstruct) return;
    this.selfMoveDirect.subVectors(this.selfMoveTargetPos, this.walker.position).normalize();
  }

  /** Walks on for a frame. Answers true when it was there already. */
  selfMoveTargetUpdate(): boolean {
    const { walker } = this;
    if (walker.position.distanceTo(this.selfMoveTargetPos) < this.pace) return true;
    this.selfDetourObstructUpdate();
    const { x, z } = this.selfMoveCheck(this.selfMoveDirect);
    const ahead = new Vector3(walker.position.x + x, walker.position.y, walker.position.z + z);
    face(walker, ahead);
    walker.position.copy(ahead);
    return false;
  }

  /** This frame's step in a direction, as far as walls allow. */
  selfMoveCheck(direction: Vector3): Vector3 {
    const wanted = { x: direction.x * this.pace, z: direction.z * this.pace };
    if (this.walls.length === 0) return new Vector3(wanted.x, 0, wanted.z);
    const step = stepBeforeWalls(this.selfFaceNode, wanted, (name) => this.isAirWall(name));
    if (!this.slides) return new Vector3(step.x, 0, step.z);
    this.selfIsObstruct ||= step.blockedX || step.blockedZ;
    const aside = SLIDING * this.pace;
    return new Vector3(
      step.blockedZ ? aside * Math.sign(wanted.x) : step.x,
      0,
      step.blockedX ? aside * Math.sign(wanted.z) : step.z,
    );
  }

  isAirWall(name: string): boolean {
    return this.walls.some((wall) => name.includes(wall));
  }

  /** Leaves a wall as soon as the straight way is free. */
  selfDetourObstructUpdate(): void {
    if (!this.selfIsObstruct) return;
    const way = new Vector3().subVectors(this.selfMoveTargetPos, this.walker.position);
    if (!isFree(this.selfFaceNode, way, LOOK_AHEAD, (name) => this.isAirWall(name))) return;
    this.selfIsObstruct = false;
    this.selfMoveDirectUpdate();
  }

  /** Begins to walk from node to node. */
  walkPath(nodes: readonly Object3D[]): void {
    this.selfMovePathNodes = [...nodes];
    this.selfMovePathIndex = 0;
    this.selfMovePathNode = null;
    this.selfMovePathState = PathState.Begin;
  }

  /** A frame on the path. Answers true once, when its last node is reached. */
  selfMovePathUpdate(): boolean {
    switch (this.selfMovePathState) {
      case PathState.Begin:
        this.selfMovePathState = PathState.Choose;
        break;
      case PathState.Choose:
        this.selfMovePathNode = this.selfMovePathNodes[this.selfMovePathIndex] ?? null;
        if (this.selfMovePathNode) this.selfMovePathState = PathState.Turn;
        break;
      case PathState.Turn:
        this.setMoveTarget(this.selfMovePathNode!);
        this.selfMovePathState = PathState.Walk;
        break;
      case PathState.Walk:
        if (this.selfMoveTargetUpdate()) this.selfMovePathState = PathState.Arrived;
        break;
      case PathState.Arrived:
        this.selfMovePathIndex++;
        if (this.selfMovePathIndex < this.selfMovePathNodes.length) this.selfMovePathState = PathState.Choose;
        else {
          this.selfMovePathState = PathState.Over;
          return true;
        }
        break;
    }
    return false;
  }
}

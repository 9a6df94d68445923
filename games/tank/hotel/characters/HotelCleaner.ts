import type { Object3D } from 'three';
import { addScript, endLife } from '../../../../engine/script/life.ts';
import { partNamed } from '../../battle/find.ts';
import { UserStore } from '../../save/UserStore.ts';
import type { CleanerStation } from '../facilities/CleanerStation.ts';
import { facilityAs } from '../facilities/facilityAs.ts';
import type { HotelRoom } from '../facilities/HotelRoom.ts';
import type { CleanerInfo, CleanerRole } from '../facilities/roles.ts';
import { wingOf } from '../facilities/wingOf.ts';
import { CLEANING } from '../rules.ts';
import { RoleAnimator } from './RoleAnimator.ts';
import { STAFF_WALLS, Walking } from './Walking.ts';

enum Job {
  Waiting = 20,
  ToRoom = 30,
  /** Goes from thing to thing, and cleans each. */
  Cleaning = 50,
  Leaving = 100,
  ToPost = 120,
}

/** Ticks between two questions for a room, and between two looks at what he cleans. */
const ASK = 50;
const LOOK = 45;
/** The first four roles are those of guests. */
const FIRST_ROLE = 4;

/** A cleaner of a post: fetches one untidy room of his wing after the other, and cleans what is in it. */
export class HotelCleaner extends Walking implements CleanerRole {
  protected override walls = STAFF_WALLS;
  declare selfCleanSite: Object3D;
  declare selfStandNode: Object3D;
  selfRoleLevel = 1;
  selfWorkState: number = Job.Waiting;
  selfCleanerRoom: Object3D | null = null;
  /** What there is to clean in the room, and which of it he is at. */
  private selfCleanNodes: Object3D[] = [];
  private selfCleanIndex = 0;
  private isAtIt = false;
  private selfWaitTime = 0;
  private selfAnimatorState: 'idle' | 'walk' | 'clean' = 'idle';
  private roleComponent: RoleAnimator | null = null;
  private selfMeshSkinNode: Object3D | null = null;

  initData({ cleanSite, roleLevel, standNode }: CleanerInfo): void {
    this.selfCleanSite = cleanSite;
    this.selfStandNode = standNode;
    this.selfCleanerUpgrade(roleLevel);
  }

  /** Dresses for a level. Whatever he does, he goes on with it. */
  selfCleanerUpgrade(level: number): void {
    this.selfRoleLevel = level;
    this.roleComponent?.destroy();
    if (this.selfMeshSkinNode) endLife(this.selfMeshSkinNode);
    const body = this.hotel.spawn(`CleanerRoot/BaoJie${level}`, this.owner.position);
    body.position.set(0, 0, 0);
    (partNamed(this.owner, 'MeshNode') ?? this.owner).add(body);
    this.selfMeshSkinNode = body;
    this.roleComponent = addScript(this.owner, RoleAnimator);
    this.roleComponent.initData({ roleType: FIRST_ROLE + level });
    this.play(this.selfAnimatorState);
  }

  isCleanState(): boolean {
    return this.selfWorkState === Job.Cleaning;
  }
  getCleanValue(): number {
    return CLEANING.cleaner * this.selfRoleLevel;
  }
  getZoneId(): string {
    return wingOf(this.selfCleanSite.name);
  }

  override onUpdate(): void {
    switch (this.selfWorkState) {
      case Job.Waiting:
        if (this.isTime(ASK)) this.lookOtherRoom();
        break;
      case Job.ToRoom:
        if (this.selfMovePathUpdate()) this.enter();
        break;
      case Job.Cleaning:
        this.clean();
        break;
      case Job.Leaving:
        if (this.selfMovePathUpdate() && !this.lookOtherRoom())
          this.walkAlong([this.selfStandNode], Job.ToPost);
        break;
      case Job.ToPost:
        if (!this.selfMovePathUpdate()) break;
        this.selfStandNode.getWorldQuaternion(this.owner.quaternion);
        this.play('idle');
        this.selfWorkState = Job.Waiting;
        break;
    }
  }

  /** Asks the post for a room, and goes there. */
  private lookOtherRoom(): boolean {
    const room = facilityAs<CleanerStation>(this.selfCleanSite).getMessyHotelRoom();
    if (!room) return false;
    this.selfCleanerRoom = room;
    this.room.setCleanerWork();
    this.walkAlong([this.room.getGateInNode()], Job.ToRoom);
    return true;
  }

  private enter(): void {
    this.selfCleanNodes = this.room.getCleanProps();
    this.selfCleanIndex = -1;
    this.goOn();
  }

  /** To the next thing, or out. */
  private goOn(): void {
    this.isAtIt = false;
    const next = this.selfCleanNodes[++this.selfCleanIndex];
    if (next) this.walkAlong(this.room.getCleanPropPath(next), Job.Cleaning);
    else this.walkAlong([this.room.getOutGateNode()], Job.Leaving);
  }

  /** The room takes off the dirt itself, of all who stand there. He only looks whether it is gone. */
  private clean(): void {
    if (this.isAtIt) {
      const node = this.selfCleanNodes[this.selfCleanIndex];
      if (this.isTime(LOOK) && this.room.isCleanerPropOver(node)) this.goOn();
    } else if (this.selfMovePathUpdate()) {
      if (this.room.isCleanerPropOver()) this.goOn();
      else this.begin();
    }
  }

  private begin(): void {
    this.isAtIt = true;
    this.selfWaitTime = 0;
    this.play('clean');
  }

  private isTime(ticks: number): boolean {
    this.selfWaitTime += UserStore.frameOffsetValue;
    if (this.selfWaitTime <= ticks) return false;
    this.selfWaitTime = 0;
    return true;
  }

  private walkAlong(nodes: readonly Object3D[], job: Job): void {
    this.walkPath(nodes);
    this.play('walk');
    this.selfWorkState = job;
  }

  private play(clip: 'idle' | 'walk' | 'clean'): void {
    this.selfAnimatorState = clip;
    if (clip === 'idle') this.roleComponent?.setEdleAnimation();
    else if (clip === 'walk') this.roleComponent?.setWalkAnimation();
    else this.roleComponent?.setCleanAnimation();
  }

  private get room(): HotelRoom {
    return facilityAs(this.selfCleanerRoom!);
  }
}

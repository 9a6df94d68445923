import type { Object3D } from 'three';
import { childNamed } from '../../../../engine/script/find.ts';
import { getScript } from '../../../../engine/script/life.ts';
import { Animator } from '../../../../engine/world/Animator.ts';
import { Script3D } from '../../../../engine/world/Script3D.ts';
import { partNamed } from '../../battle/find.ts';

/** By role: the player, four kinds of guests, four levels of cleaners. Their bodies lie below "MeshNode". */
const BODIES = ['Player', 'NPC01', 'Npc02', 'Npc03', 'Npc06', 'BaoJie1', 'BaoJie2', 'BaoJie3', 'BaoJie4'];

/** By what the player rides (nothing, unicycle, horse, carpet): standing and going, each also with paper in hand. */
const RIDES = [
  { idle: 'Idle', carryIdle: 'BanYun_Idle', move: 'Walk', carryMove: 'BanYun' },
  { idle: 'DuLunChe_Idle', carryIdle: 'DuLunChe_Idle', move: 'DuLunChe', carryMove: 'DuLunChe' },
  { idle: 'QiMa_Idle', carryIdle: 'QiMa_BanYunidle', move: 'QiMa_Walk', carryMove: 'QiMa_BanYun' },
  { idle: 'FeiTan', carryIdle: 'FeiTan', move: 'FeiTan', carryMove: 'FeiTan' },
] as const;
type Ride = (typeof RIDES)[number];

enum Queue {
  Empty = 10,
  Over = 20,
  Start = 30,
  Started = 40,
  Playing = 60,
  Next = 70,
}
/** A clip has been played when so much of it is over. */
const END = 0.999;

/** Plays the clips of a guest, a cleaner or the player, one after the other. */
export class RoleAnimator extends Script3D {
  selfRoleType = 0;
  selfMeshRoot: Object3D | undefined;
  roleAnimators: Animator[] = [];
  roleActiveAnimatorIndex = 0;
  /** The clips that follow each other, and which one plays. */
  animationFitNameArray: string[] = [];
  animationIndex = 0;
  roleCurAnimationName = '';
  roleAnimationState: number = Queue.Empty;
  animationTrigger = false;

  initData({ roleType }: { roleType: number }): void {
    this.selfRoleType = roleType;
    this.initAnimation();
  }

  initAnimation(): void {
    this.selfMeshRoot = partNamed(this.owner, 'MeshNode');
    const body = this.selfMeshRoot && childNamed(this.selfMeshRoot, BODIES[this.selfRoleType] ?? '');
    const animator = body?.children[0] && getScript(body.children[0], Animator);
    this.roleAnimators = animator ? [animator] : [];
    this.roleActiveAnimatorIndex = 0;
    this.animationFitNameArray = [];
    this.animationIndex = 0;
    this.roleCurAnimationName = '';
    this.roleAnimationState = Queue.Empty;
    this.animationTrigger = true;
  }

  setEdleAnimation(): void {
    this.play('Idle');
  }
  setWalkAnimation(): void {
    this.play('Walk');
  }
  setLieSleepAnimation(): void {
    this.play('Sleep');
  }
  setGetUpAnimation(): void {
    this.play('Qichuang');
  }
  setToiletIdleAnimation(): void {
    this.play('WcIdle');
  }
  setSitDownAnimation(): void {
    this.play('Sit');
  }
  setStandUpAnimation(): void {
    this.play('SitUp');
  }
  setCleanAnimation(): void {
    this.play('Work');
  }

  setPlayerIdleAnimation(_flag: boolean, ride = 0): void {
    this.play(rideOf(ride).idle);
  }
  setPlayerCarryIdleAnimation(_flag: boolean, ride = 0): void {
    this.play(rideOf(ride).carryIdle);
  }
  setPlayerMoveAnimation(_flag: boolean, ride = 0): void {
    this.play(rideOf(ride).move);
  }
  setPlayerCarryMoveAnimation(_flag: boolean, ride = 0): void {
    this.play(rideOf(ride).carryMove);
  }

  /** Begins the clip at that place of the queue. One that runs already goes on as it is. */
  animationChangeByName(index: number): void {
    const name = this.animationFitNameArray[index] ?? '';
    if (!name || name === this.roleCurAnimationName) return;
    this.roleCurAnimationName = name;
    this.active?.restart(name, this.active.blend);
  }

  override onUpdate(): void {
    if (this.animationTrigger) this.animationUpdate();
  }

  animationUpdate(): void {
    switch (this.roleAnimationState) {
      case Queue.Start:
        this.animationChangeByName(this.animationIndex);
        this.roleAnimationState = Queue.Started;
        break;
      case Queue.Started:
        this.roleAnimationState = Queue.Playing;
        break;
      case Queue.Playing:
        if ((this.active?.progress ?? -1) > END) this.roleAnimationState = Queue.Next;
        break;
      case Queue.Next:
        if (this.animationIndex + 1 < this.animationFitNameArray.length) {
          this.animationIndex++;
          this.roleAnimationState = Queue.Start;
        } else this.animationOver();
        break;
    }
  }

  animationOver(): void {
    this.roleAnimationState = Queue.Over;
  }

  private get active(): Animator | undefined {
    return this.roleAnimators[this.roleActiveAnimatorIndex];
  }

  private play(...clips: string[]): void {
    this.animationFitNameArray = clips;
    this.animationIndex = 0;
    this.roleAnimationState = Queue.Start;
  }
}

const rideOf = (ride: number): Ride => RIDES[ride] ?? RIDES[0];

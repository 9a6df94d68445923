import { Mesh, type Object3D } from 'three';
import { childNamed } from '../../../engine/script/find.ts';
import { addScript, getScript, setActive } from '../../../engine/script/life.ts';
import { Script } from '../../../engine/script/Script.ts';
import { Collider } from '../../../engine/world/Collider.ts';
import { AnimType, isFinishing } from '../runner/AnimType.ts';
import { Vector3 } from '../tool/Vector3.ts';
import { bringToLife } from './volumeNames.ts';
import { CollisionAdoptScript, CollisionEndMoBuScript, CollisionTouchdownScript } from './volumes.ts';

const START_SPOTS = '_EnemyPos';
const CATCH_UP_SPOTS = '_EnemyAutoPos';
const CURTAIN = 'mubu';

/** A piece of the course: its floors and volumes, and the spots where rivals stand. */
export class Stage extends Script<Object3D> {
  stageName = '';
  /** Where it stands when the course is in place. */
  pos = new Vector3();
  EnemyPosList: Vector3[] = [];
  /** Where the last rivals appear who have fallen far behind. */
  EnemyAutoPosList: Vector3[] = [];
  /** The curtain before the finish; only the last piece shows it. */
  m_EndMoBu: Object3D | undefined;
  EndPassParticle: Object3D | undefined;
  CameraSpeed = 1;

  /** A copied piece reads its own nodes. */
  override copyFrom(): void {}

  override onAwake(): void {
    this.read();
  }

  /** Brings the volumes to life that the piece holds. */
  init(): void {
    this.EnemyPosList = [];
    this.EnemyAutoPosList = [];
    for (const part of this.owner.children) {
      if (part.name === START_SPOTS) continue;
      if (part.name === CURTAIN) this.hangCurtain(part);
      else this.readSection(part);
    }
  }

  /** Takes down where everything stands, once the piece has its place. */
  initPos(): void {
    // Placed while the shop hides the scene, it wakes later.
    this.read();
    this.pos = Vector3.of(this.owner.position);
    this.EnemyPosList = spotsOf(childNamed(this.owner, START_SPOTS));
    this.EnemyAutoPosList = spotsOf(childNamed(this.owner, CATCH_UP_SPOTS));
    for (const section of this.owner.children) {
      for (const volume of childNamed(section, 'Dager')?.children ?? []) {
        const floor = getScript(volume, CollisionTouchdownScript);
        if (!floor) continue;
        const spots = spotsOf(volume);
        floor.isRecovery = spots.length === 1;
        if (floor.isRecovery) floor.recoveryPos = spots[0]!;
      }
    }
  }

  /** The move that a name means; whatever else it says, a runner just runs. Pledged. */
  isAnimType(name: string): AnimType {
    return Object.values(AnimType).find((type) => type === name && !isFinishing(type)) ?? AnimType.run;
  }

  private read(): void {
    if (this.stageName) return;
    this.stageName = this.owner.name;
    this.EndPassParticle = childNamed(this.owner, 'confettiLeft');
    this.init();
  }

  private hangCurtain(curtain: Object3D): void {
    if (!getScript(curtain, CollisionEndMoBuScript)) addScript(curtain, CollisionEndMoBuScript);
    this.m_EndMoBu = curtain;
    setActive(curtain, false);
  }

  private readSection(section: Object3D): void {
    for (const ground of childNamed(section, 'Ground')?.children ?? [])
      for (const mesh of [ground, ...ground.children]) if (mesh instanceof Mesh) mesh.receiveShadow = true;
    for (const volume of childNamed(section, 'Dager')?.children ?? [])
      bringToLife(volume, this.stageName === 'Start');
    for (const volume of childNamed(section, 'Adopt')?.children ?? []) {
      if (getScript(volume, CollisionAdoptScript)) continue;
      const collider = getScript(volume, Collider);
      if (collider) collider.trigger = true;
      addScript(volume, CollisionAdoptScript);
    }
  }
}

function spotsOf(group: Object3D | undefined): Vector3[] {
  return (group?.children ?? []).map((spot) => Vector3.of(spot.getWorldPosition(spot.position.clone())));
}

import { type Object3D, Vector3 } from 'three';
import { childNamed } from '../../../../engine/script/find.ts';
import { addScript, setActive } from '../../../../engine/script/life.ts';
import { castRayAll } from '../../../../engine/world/rays.ts';
import { Script3D } from '../../../../engine/world/Script3D.ts';
import { moveSmoothly } from '../../../../engine/world/smooth.ts';
import { UserStore } from '../../save/UserStore.ts';
import { SoundPlayer } from '../../sound/SoundPlayer.ts';
import type { LevelDirector } from '../LevelDirector.ts';
import { BLAST, SHELL } from '../rules.ts';
import { frontOf, placeOf, putAt, towards } from '../space.ts';
import { BlastRangeTrigger } from './BlastRangeTrigger.ts';
import { blastNode } from './blast.ts';
import { landMissile, meetAsEnemyShot, meetAsPlayerShot } from './contact.ts';
import { MissileFlight } from './MissileFlight.ts';
import { ProjectileHitTrigger } from './ProjectileHitTrigger.ts';
import { ShotKind } from './ShotKind.ts';

export interface ShotRecord {
  id: ShotKind;
  /** What it goes for. */
  mubiao: Vector3;
  /** Damage of a direct hit. */
  power: number;
  /** Who has fired it. */
  parentNode: Object3D;
  /** The camera follows it to the last enemy. */
  isCameraTrack?: boolean;
}

/** A beam grows no longer than this. */
const LONGEST_BEAM = 30;
/** A shell looks ahead for this many of its steps. */
const AHEAD = 1.3;
/** The camera's shell must not fail. */
const SURE = 3;

/** A shell, bullet or missile in flight. */
export class Projectile extends Script3D {
  declare level: LevelDirector;
  selfId = ShotKind.Shell;
  declare muBiaoPos: Vector3;
  declare parentNode: Object3D;
  isCameraTrack = false;
  power = 0;
  /** Units that it flies in a tick. */
  selfMoveSpeed: number = SHELL.speed;
  selfMoveVector = new Vector3();
  /** How far it has flown. */
  slefJuLi = 0;
  /** It flies. */
  yidong = true;
  /** It is spent, and will be taken away. */
  vis = false;
  /** Whom it has hit directly, and whom its blast has reached. */
  attackNodeData: Object3D | null = null;
  attackNodeDatas: Object3D[] = [];
  attackRangeNode: Object3D | null = null;
  private flight: MissileFlight | null = null;
  /** Where it has looked for obstacles so far. */
  private readonly looked = new Vector3();

  /** Whether the player has fired it. */
  get isPlayers(): boolean {
    return this.parentNode === this.level.playerControl;
  }

  initData({ id, mubiao, power, parentNode, isCameraTrack = false }: ShotRecord): void {
    Object.assign(this, { selfId: id, muBiaoPos: mubiao, parentNode, isCameraTrack });
    this.power = isCameraTrack ? power * SURE : power;
    placeOf(this.owner, this.looked);
    towards(this.looked, mubiao, this.selfMoveVector);
    moveSmoothly(this.owner);
    const attack = childNamed(this.owner, 'attack');
    if (attack) {
      setActive(attack, false);
      addScript(attack, ProjectileHitTrigger).initData({ node: this.owner });
    }
    if (id === ShotKind.Missile) this.flight = new MissileFlight(this.owner, mubiao);
    if (id === ShotKind.Bullet || id === ShotKind.Shell) this.initRange();
  }

  override onUpdate(): void {
    const step = this.selfMoveSpeed * UserStore.frameOffsetValue;
    if (this.selfId === ShotKind.Missile) this.daoDanUpdate(step);
    else if (this.selfId === ShotKind.Beam) this.grow(step);
    else if (this.yidong) this.fly(step);
  }

  /** Looks for what is in the way, from where it has looked last to a little ahead of the shell. */
  ziDanRay(way: Vector3, step: number): void {
    const end = placeOf(this.owner).addScaledVector(way, step * AHEAD);
    const distance = end.distanceTo(this.looked);
    for (const { node, point } of castRayAll(this.looked, way, distance)) {
      this.attackFunction(node, point);
      if (this.vis) break;
    }
    this.looked.copy(end);
  }

  /** The shell runs into a collider. */
  attackFunction(node: Object3D, point: Vector3): void {
    if (this.isPlayers) meetAsPlayerShot(this, node, point);
    else meetAsEnemyShot(this, node, point);
  }

  /** Its blast reaches a collider. */
  attackRangeFunction(node: Object3D): void {
    const { level, parentNode: source, attackNodeDatas, attackNodeData, power } = this;
    const blow = { level, source, from: placeOf(this.owner), power: power * BLAST.share };
    blastNode(node, blow, attackNodeDatas, attackNodeData);
  }

  /** Where it ends, it ends: what it leaves behind appears there. */
  stopAt(point: Vector3): void {
    putAt(this.owner, point);
    this.yidong = false;
    this.vis = true;
  }

  baozhan(): void {
    if (this.isPlayers) SoundPlayer.playSound('playerZiDanBaozha');
  }

  private initRange(): void {
    this.attackRangeNode = childNamed(this.owner, 'attackRange') ?? null;
    if (!this.attackRangeNode) return;
    setActive(this.attackRangeNode, false);
    addScript(this.attackRangeNode, BlastRangeTrigger).initData({ node: this.owner });
  }

  private fly(step: number): void {
    const way = this.isCameraTrack ? this.selfMoveVector : frontOf(this.owner);
    this.owner.position.addScaledVector(way, step);
    this.ziDanRay(way, step);
    this.slefJuLi += step;
    if (this.slefJuLi >= SHELL.range) this.vis = true;
  }

  private grow(step: number): void {
    if (!this.yidong || this.slefJuLi >= LONGEST_BEAM) return;
    this.owner.scale.z += step;
    this.slefJuLi += step;
  }

  private daoDanUpdate(step: number): void {
    if (this.vis || !this.flight?.move(step)) return;
    landMissile(this);
  }
}

import type { Texture } from 'pixi.js';
import { Mesh, type Object3D, Vector3 } from 'three';
import { loader } from '../../../../engine/load/loader.ts';
import { timers } from '../../../../engine/time/Timers.ts';
import { textureOf } from '../../../../engine/world/textures.ts';
import { onFrame } from '../../../../engine/world/World.ts';
import { EngineBehaviour } from '../../scene/EngineBehaviour.ts';
import { GlobalD3Environment } from '../../scene/GlobalD3Environment.ts';
import { EngineUtils } from '../../tool/EngineUtils.ts';
import { Player } from '../hand/Player.ts';
import { HOOK } from '../rules.ts';
import { RopeLine } from './RopeLine.ts';
import { RopeRender } from './RopeRender.ts';
import { makeRopeShadow, RopeMaterial } from './ropeMaterial.ts';
import { VerletIK } from './VerletIK.ts';

const POINTS = 200;
/** Rest length of a segment (units) while the rope is out, and while it is wound back. */
const SEGMENT = 0.01;
const WOUND = 0.00001;
/** How far apart the points begin, in the hand. */
const PACKED = 0.001;
/** The hook is home when it is this close (squared units) to the hand. */
const HOME = 0.1;
/** Milliseconds until a rope that is home rests. */
const SETTLES = 80;

/** How the rope sways while it is out: how fast each pull changes, and between what bounds. */
const SWAY = { x: { pace: 2.9, least: -1.5, most: 1.5 }, y: { pace: 0.9, least: -1.5, most: -0.3 }, z: 2 };
/** The way a rope leaves the hand. */
const AHEAD = new Vector3(0, 0, 1);
/** The pull downwards with which each cast begins. */
const FIRST_PULL = -0.2;

const PICTURE = 'res/rope.png';

/** The rope between the hand and a hook. */
export class Rope extends EngineBehaviour {
  readonly poses: Vector3[] = [];
  readonly lens: number[] = [];
  declare verlet: VerletIK;
  readonly meshRender = new RopeRender();
  meshRedius = 0.01;
  /** Kept for whoever sets it; the rope is as long as its way. Pledged. */
  CurrentLen = 0;

  private _isReady = false;
  private _isShrinking = false;
  private _isCompress = false;
  private acXSign = -1;
  private axYSign = 1;
  private _hook: Object3D | null = null;
  private readonly _target = new Vector3();
  private _onShrinkComplete: (() => void) | null = null;
  declare private _meshSprite: Mesh;
  private readonly line = new RopeLine(POINTS);
  private readonly material = new RopeMaterial();

  /** Where the rope is held. */
  get RootPos(): Vector3 {
    return this.verlet.rootPos;
  }
  set RootPos(at: Vector3) {
    this.verlet.rootPos.copy(at);
  }
  get EndPos(): Vector3 {
    return this.poses.at(-1)!;
  }
  set RootDir(way: Vector3) {
    this.verlet.rootDir.copy(way);
  }
  /** Pledged. */
  set GoalDir(way: Vector3) {
    this.verlet.goalDir.copy(way);
  }

  /** The hook leaves the hand. */
  Shoot(start: Vector3, end: Vector3, hook: Object3D): this {
    this._isShrinking = false;
    this._isCompress = false;
    this._hook = hook;
    this._target.copy(end);
    if (!this._isReady) this.setUp(start, end);
    // The network was away when it was asked for first.
    if (!this.material.map) void this.bringPicture();
    this.RootDir = AHEAD;
    this._meshSprite.visible = true;
    this.verlet.acY = FIRST_PULL;
    this.line.cast();
    return this;
  }

  /** The hook has bitten. */
  ReachTarget(): void {
    this.lens.fill(SEGMENT);
    this.line.tighten();
  }

  /** Winds the rope back with the hook at its end, and then calls `onComplete`, once. */
  TryShrink(onComplete: (() => void) | null): void {
    this._isShrinking = true;
    this._onShrinkComplete = onComplete;
    this.lens.fill(WOUND);
    this.line.wind();
  }

  override onUpdate(): void {
    if (!this._isReady || !this._hook) return;
    const seconds = EngineUtils.deltaTimeSec;
    if (this._isShrinking) this.shrink(seconds);
    else {
      this.sway(seconds);
      this.verlet.Update(this._target);
    }
    this._hook.getWorldPosition(this._target);
    Player.instance.Hand.getWorldPosition(this.verlet.rootPos);
    this.line.age(seconds);
  }

  override onAwake(): void {
    this.meshRender.createMesh(this.line.points, 8, this.meshRedius);
    this._meshSprite = this.makeSprite();
    void this.bringPicture();
  }

  override onEnable(): void {
    ropes.add(this);
  }

  override onDisable(): void {
    ropes.delete(this);
  }

  /** Takes its shape when hand and hook have their places in the picture. */
  draw(): void {
    if (!this._meshSprite.visible || !this._hook) return;
    this.line.follow(
      this.poses,
      Player.instance.Hand.getWorldPosition(from),
      this._hook.getWorldPosition(to),
    );
    this.material.length = this.line.length;
    this.meshRender.Update();
  }

  /** Takes the rope away; the next cast lays a new one. */
  Dispose(): void {
    this._meshSprite.removeFromParent();
    this._isReady = false;
  }

  override onDestroy(): void {
    this.Dispose();
    this.meshRender.mesh?.dispose();
    this.material.dispose();
  }

  /** A speck of rope is drawn as soon as its picture is there, or the first cast would wait for the card. */
  private async bringPicture(): Promise<void> {
    const picture = await loader.fetch<Texture>(PICTURE);
    if (!picture || this.destroyed) return;
    this.material.wearPicture(textureOf(picture));
    timers.once(SETTLES, this, this.hide);
  }

  private setUp(start: Vector3, end: Vector3): void {
    this.poses.length = this.lens.length = 0;
    GlobalD3Environment.Scene3D.add(this._meshSprite);
    const towards = new Vector3().subVectors(end, start).normalize();
    for (let at = 0; at < POINTS; at++) this.poses.push(start.clone().addScaledVector(towards, at * PACKED));
    this.poses.at(-1)!.copy(end);
    for (let at = 1; at < POINTS; at++) this.lens.push(SEGMENT);
    this.verlet = new VerletIK(this.poses, this.lens);
    this._isReady = true;
  }

  private makeSprite(): Mesh {
    const sprite = new Mesh(this.meshRender.mesh!, this.material);
    sprite.name = 'rope';
    sprite.castShadow = true;
    sprite.frustumCulled = false;
    sprite.customDepthMaterial = makeRopeShadow();
    GlobalD3Environment.Scene3D.add(sprite);
    return sprite;
  }

  private sway(seconds: number): void {
    const { verlet } = this;
    if (this._isCompress) {
      verlet.acX = verlet.acY = verlet.acZ = 0;
      return;
    }
    verlet.acX += seconds * SWAY.x.pace * this.acXSign;
    if (verlet.acX > SWAY.x.most) this.acXSign = -1;
    else if (verlet.acX < SWAY.x.least) this.acXSign = 1;
    verlet.acY += seconds * SWAY.y.pace * this.axYSign;
    if (verlet.acY > SWAY.y.most) this.axYSign = -1;
    else if (verlet.acY < SWAY.y.least) this.axYSign = 1;
    verlet.acZ = SWAY.z;
  }

  /** Draws every segment in by the same share, from the hand on; the hook rides on the end. */
  private shrink(seconds: number): void {
    const { poses, verlet } = this;
    verlet.acX = verlet.acY = 0;
    let whole = 0;
    for (let at = 1; at < poses.length; at++) {
      lengths[at] = poses[at]!.distanceTo(poses[at - 1]!);
      whole += lengths[at]!;
    }
    const share = 1 - (seconds * HOOK.returns) / whole;
    // The hand goes on moving while it winds.
    poses[0]!.copy(verlet.rootPos);
    for (let at = 1; at < poses.length; at++) {
      const before = poses[at - 1]!;
      way.subVectors(poses[at]!, before).normalize();
      poses[at]!.copy(before).addScaledVector(way, Math.max(PACKED, lengths[at]! * share));
    }
    verlet.ResetLastPos();
    if (poses.at(-1)!.distanceToSquared(poses[0]!) > HOME) this.carryHook();
    else this.comeHome();
  }

  private carryHook(): void {
    const { _hook } = this;
    if (!_hook) return;
    _hook.position.copy(this.poses.at(-1)!);
    _hook.parent?.worldToLocal(_hook.position);
  }

  private comeHome(): void {
    const call = this._onShrinkComplete;
    if (!call) return;
    this._onShrinkComplete = null;
    call();
    timers.once(SETTLES, this, this.rest);
  }

  private rest(): void {
    if (!this._isShrinking || this._onShrinkComplete) return;
    this._isShrinking = false;
    this._isCompress = true;
    this.hide();
  }

  /** What hangs at the hand needs no rope: it would run through the fingers. */
  private hide(): void {
    if (this._isCompress || !this._hook) this._meshSprite.visible = false;
  }
}

const ropes = new Set<Rope>();
onFrame('shape', () => {
  for (const rope of ropes) rope.draw();
});

const lengths = new Float32Array(POINTS);
const way = new Vector3();
const from = new Vector3();
const to = new Vector3();

import { Vector3 } from 'three';
import { addScript, setActive } from '../../../../engine/script/life.ts';
import { ESceneEvent } from '../../bus/events.ts';
import { MesManager } from '../../bus/MesManager.ts';
import { EngineUtils } from '../../tool/EngineUtils.ts';
import { FaceCamera } from '../effect/FaceCamera.ts';
import { isFriendStruck } from '../level/roster.ts';
import { FRIEND_WAYS } from '../rules.ts';
import { ClipName } from './ClipName.ts';
import { face } from './face.ts';
import { NPC } from './NPC.ts';
import { leap } from './reactions.ts';
import { STROLLS } from './states.ts';

/** How often she jumps for joy. */
const LEAPS = 4;

/** A friend. She walks to and fro between two points, or stands and calls for help. */
export class Woman extends NPC {
  private _t = 0;
  /** From the first point to the second. */
  private _dir = true;
  private _wp1: Vector3 | undefined;
  private _wp2: Vector3 | undefined;

  override onAwake(): void {
    super.onAwake();
    const heart = this.DeepFind('friend');
    if (heart) addScript(heart, FaceCamera);
    this.showHeart('heart');
    MesManager.on(ESceneEvent.NoShoot, this, this.cheer);
    // On its way to the shop the camera would fly through the heart.
    MesManager.on(ESceneEvent.MoveCamera, this, this.showHeart);
    this.InitWps();
    if (!this._wp1 || !this._wp2) return;
    this.canMove = true;
    this.stateList = STROLLS;
    this.InitState();
    const help = this.DeepFind('help');
    if (help) setActive(help, false);
  }

  override onStart(): void {
    if (this.canMove) this.Move(0);
  }

  override onUpdate(): void {
    super.onUpdate();
    if (!this.canMove || !this.mayAct) return;
    this._t += EngineUtils.deltaTimeSec * FRIEND_WAYS;
    if (this._t > 1) {
      this._t = 0;
      this._dir = !this._dir;
    }
    this.Move(this._t);
  }

  override OnExplode(position: Vector3, distance = 3): void {
    if (this.destroyed || this.owner.getWorldPosition(here).distanceTo(position) >= distance) return;
    super.OnExplode(position, distance);
    this.Dispose();
  }

  /** Only what is hurled at her brings her down, not a plank that rolls against her feet. */
  override TryOpenRigidBody(): void {}

  protected override OnClickStart(): void {
    super.OnClickStart();
    if (!this.canMove) return;
    this.currState = this.stateNamed(ClipName.run);
    this.SwitchState(this.currState);
  }

  /** Whatever throws her off her feet breaks the heart over her, too: nobody has to ask why the level is lost. */
  protected override PlayClip(clip: ClipName): void {
    super.PlayClip(clip);
    if (clip === ClipName.flung) this.showHeart('broken');
  }

  /** The last villain has gone: she turns to the player and jumps for joy. */
  private cheer(): void {
    if (!this.mayAct || isFriendStruck()) return;
    this.canMove = false;
    this.currState = undefined;
    face(this.owner, PLAYER);
    this.PlayClip(ClipName.turn);
    leap(this.Find('GameObject'), LEAPS);
  }

  private showHeart(shown?: 'heart' | 'broken'): void {
    for (const sign of this.DeepFind('friend')?.children ?? []) setActive(sign, sign.name === shown);
  }

  private InitWps(): void {
    const [one, two] = ['wp1', 'wp2'].map((name) =>
      this.owner.parent?.children.find((node) => node.name === name),
    );
    if (!one || !two) return;
    this._wp1 = one.getWorldPosition(new Vector3());
    this._wp2 = two.getWorldPosition(new Vector3());
    setActive(one, false);
    setActive(two, false);
  }

  private Move(t: number): void {
    const [from, to] = this._dir ? [this._wp1!, this._wp2!] : [this._wp2!, this._wp1!];
    here.lerpVectors(from, to, t);
    this.owner.position.copy(this.owner.parent?.worldToLocal(here) ?? here);
    face(this.owner, to);
  }
}

const PLAYER = new Vector3();
const here = new Vector3();

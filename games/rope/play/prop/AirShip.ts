import { type Object3D, Vector3 } from 'three';
import { addScript, endLife, getScript } from '../../../../engine/script/life.ts';
import { tweens } from '../../../../engine/time/Tweens.ts';
import { Animator } from '../../../../engine/world/Animator.ts';
import { MainDataProxy } from '../../save/MainDataProxy.ts';
import { AudioProxy } from '../../sound/AudioProxy.ts';
import { FaceCamera } from '../effect/FaceCamera.ts';
import { GameObject } from './GameObject.ts';

/** Where the key flies to, beside the player, and how long it takes. */
const POCKET = new Vector3(1, 0, 0);
const KEY_FLIES_MS = 800;

/** An airship that carries a key to the treasure room. */
export class AirShip extends GameObject {
  private hasKey = true;

  override onAwake(): void {
    super.onAwake();
    const key = this.DeepFind('Key 1');
    if (key) addScript(key, FaceCamera);
  }

  /** It stops in the air as soon as somebody aims at it, or hooks would miss. */
  override Log(): void {
    this.stop();
  }

  override OnHit(hook: Object3D | null): boolean {
    this.stop();
    return super.OnHit(hook);
  }

  /** It gives its key once, though two hooks may pull it down together. */
  override ApplyImpulse(force: Vector3): void {
    super.ApplyImpulse(force);
    if (!this.hasKey) return;
    this.hasKey = false;
    AudioProxy.instance.playSound('Coins');
    MainDataProxy.instance.AddKey(1);
    this.flyKey();
  }

  private stop(): void {
    const animator = getScript(this.owner, Animator);
    if (animator) animator.enabled = false;
  }

  private flyKey(): void {
    const key = this.DeepFind('Key 1');
    const { parent } = this.owner;
    if (!key || !parent) return;
    // From here on its place is its own.
    const facing = getScript(key, FaceCamera);
    if (facing) facing.enabled = false;
    parent.attach(key);
    const { x, y, z } = parent.worldToLocal(POCKET.clone());
    tweens.to(key.position, { x, y, z }, KEY_FLIES_MS, { done: () => endLife(key) });
  }
}

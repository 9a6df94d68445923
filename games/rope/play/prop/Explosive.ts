import { type Object3D, Vector3 } from 'three';
import { ESceneEvent, EUIEvent } from '../../bus/events.ts';
import { MesManager } from '../../bus/MesManager.ts';
import { AudioProxy } from '../../sound/AudioProxy.ts';
import { VibrabeProxy } from '../../sound/VibrabeProxy.ts';
import { EffectManager } from '../effect/EffectManager.ts';
import { BLAST } from '../rules.ts';
import { chain } from './chain.ts';
import { GameObject } from './GameObject.ts';
import { smoulder } from './smoulder.ts';

/** How far above the barrel's foot the fire begins. */
const FIRE_HEIGHT = 0.5;

/** A barrel. Whatever touches it sets it off, and it sets off its neighbours. */
export class Explosive extends GameObject {
  private _hasExplosed = false;

  override onAwake(): void {
    super.onAwake();
    MesManager.event(ESceneEvent.Explosive_Create, this);
    MesManager.on(ESceneEvent.TryExplode, this, this.TryExplode);
  }

  /** Too heavy to be flung. */
  override ApplyImpulse(): void {}

  override OnHit(_hook: Object3D | null): boolean {
    MesManager.event(EUIEvent.HideGuide);
    this.Explode();
    return true;
  }

  Explode(): void {
    if (this._hasExplosed) return;
    this._hasExplosed = true;
    chain.link(() => {
      this.burst(chain.waits);
      // Neighbours go off inside this call, one after the other.
      MesManager.event(ESceneEvent.Explode, [this.place(), BLAST.distance]);
    });
    this.Dispose();
  }

  /** What is seen and heard of it; in a chain, when its turn has come. */
  private burst(waits: number): void {
    const { parent } = this.owner;
    const at = this.place();
    at.y += FIRE_HEIGHT;
    const show = () => {
      VibrabeProxy.instance.vibrate();
      AudioProxy.instance.playSound('Explosion', 1);
      if (parent) EffectManager.PlayEffect('Explosion', at, parent);
    };
    const [shell] = this.owner.children;
    if (waits === 0 || !shell) {
      show();
      return;
    }
    parent?.attach(shell);
    smoulder(shell, waits, show);
  }

  override OnExplode(position: Vector3, distance = 3): void {
    super.OnExplode(position, distance);
    this.TryExplode(position, distance);
  }

  TryExplode(position: Vector3, distance: number): void {
    if (!this.destroyed && this.place().distanceTo(position) < distance) this.Explode();
  }

  private place(): Vector3 {
    return this.owner.getWorldPosition(new Vector3());
  }
}

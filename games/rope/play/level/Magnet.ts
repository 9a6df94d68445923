import { Object3D, Vector3 } from 'three';
import { endLife, isDestroyed } from '../../../../engine/script/life.ts';
import { tweens } from '../../../../engine/time/Tweens.ts';
import { ESceneEvent } from '../../bus/events.ts';
import { MesManager } from '../../bus/MesManager.ts';
import { MainDataProxy } from '../../save/MainDataProxy.ts';
import { EffectManager } from '../effect/EffectManager.ts';
import { endangersFriend } from '../person/endangersFriend.ts';
import { NPC } from '../person/NPC.ts';
import { MAGNET_MS } from '../rules.ts';
import type { Villain } from './roster.ts';

/** Those who are drawn in stand this far round the hook, not in one another. */
const CROWD = 0.55;

/** Draws all villains to the hook that holds one, until a swipe flings them all. */
export class Magnet {
  /** Holds the effect; there while the magnet draws. */
  private holder: Object3D | null = null;
  private pulled: NPC[] = [];

  pull(at: Vector3, hook: Object3D, villains: readonly Villain[]): void {
    if (this.holder) return;
    MesManager.event(ESceneEvent.MagnetEffectAttackTarget);
    this.holder = new Object3D();
    this.holder.name = 'citie';
    hook.add(this.holder);
    EffectManager.PlayEffect('citie', at, this.holder);
    const people = villains.filter((villain) => villain instanceof NPC);
    // Whoever flies or lies there is on his way out: drawn in, he would stop in mid-air.
    const inReach = people.filter((villain) => !villain.flight && !villain.isOut);
    this.pulled = inReach.filter((villain) => villain.isHit || isSafe(villain, at));
    this.pulled.forEach((villain, number) => {
      if (villain.rigidBody) villain.rigidBody.kinematic = true;
      const isHeld = villain.isHit;
      villain.OnHit(hook);
      if (!isHeld) this.draw(villain.owner, at, (number / this.pulled.length) * 2 * Math.PI);
    });
  }

  /** The swipe. Without a force one of the hooks only comes back: whoever hangs on another one waits for his swipe. */
  letGo(force?: Vector3): void {
    this.stop();
    if (!force) return;
    for (const villain of this.pulled.splice(0)) {
      if (isDestroyed(villain.owner) || !villain.isHit) continue;
      if (villain.rigidBody) villain.rigidBody.kinematic = false;
      villain.ApplyImpulse(force);
    }
    MainDataProxy.instance.TempMagnet = '';
  }

  /** The level is over: the next magnet begins anew. */
  stop(): void {
    if (this.holder) endLife(this.holder);
    this.holder = null;
  }

  private draw(node: Object3D, at: Vector3, angle: number): void {
    const to = new Vector3(at.x + Math.cos(angle) * CROWD, at.y, at.z + Math.sin(angle) * CROWD);
    const { x, y, z } = node.parent?.worldToLocal(to) ?? to;
    tweens.to(node.position, { x, y, z }, MAGNET_MS);
  }
}

/** Nobody who taps a villain may lose a friend by that. Whoever is left alone comes with the next cast. */
const isSafe = ({ owner }: NPC, at: Vector3) => !endangersFriend(owner.getWorldPosition(new Vector3()), at);

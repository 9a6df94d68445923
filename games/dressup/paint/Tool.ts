import type { Object3D } from 'three';
import { getScript } from '../../../engine/script/life.ts';
import { tweens } from '../../../engine/time/Tweens.ts';
import { Animator } from '../../../engine/world/Animator.ts';
import { Script3D } from '../../../engine/world/Script3D.ts';
import { ModelManager } from '../start/ModelManager.ts';
import { READY } from './rules.ts';

/** Where tools hang when nobody has chosen them. */
const AWAY = [0.7, 0.7, 0.5] as const;

/** Something to paint with: a node that carries a copy of its model. */
export abstract class Tool extends Script3D {
  declare protected body: Object3D;

  protected carry(model: string): void {
    this.body = ModelManager.getIns().getRes(model);
    this.owner.add(this.body);
  }

  playAni(name: string): void {
    getScript(this.body, Animator)?.play(name);
  }

  /** Hangs it aside, where it comes from. */
  putAway(): void {
    tweens.stop(this.owner.position);
    this.owner.position.set(...AWAY);
  }

  /** Slides it to a garment, whose middle is so high. */
  comeNear(middle: number): void {
    const place = { x: READY.x, y: middle - READY.below };
    tweens.to(this.owner.position, place, READY.ms, { ease: 'quadOut' });
  }

  /** Brings it to where it first came from. Pledged. */
  moveToOrgin(): void {
    tweens.to(this.owner.position, { x: READY.x, y: 0.3 }, READY.ms);
  }
}

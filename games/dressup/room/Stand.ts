import type { Object3D } from 'three';
import { endLife } from '../../../engine/script/life.ts';
import { turn } from '../../../engine/world/turns.ts';
import { ModelManager } from '../start/ModelManager.ts';

/** The stand that carries the garment while it is painted. It turns on its axis. */
export class Stand {
  /** The garment on it. */
  cloth: Object3D | null = null;

  /** The node that turns; pinyin yijia: a clothes stand. */
  constructor(readonly yijia: Object3D) {}

  /** Hangs a new garment on it, in the place of the one before. */
  dressCloth(modelId: number): Object3D {
    this.clear();
    this.cloth = ModelManager.getIns().getRes(`yifu${modelId}`);
    this.yijia.add(this.cloth);
    return this.cloth;
  }

  clear(): void {
    if (this.cloth) endLife(this.cloth);
    this.cloth = null;
    turn(this.yijia, 0, 0, 0);
  }
}

import type { Object3D } from 'three';
import { registerScript } from '../../../engine/script/registry.ts';
import { Script } from '../../../engine/script/Script.ts';
import { beds, whenCovered } from './beds.ts';

/** The place of a nail on the hand. The nail that grows there makes room for those that others put on it. */
export class NailBed extends Script<Object3D> {
  /** From 1, the thumb, to 5. */
  finger = 1;

  override onAwake(): void {
    beds[this.finger] = this.owner;
    const [nail] = this.owner.children;
    whenCovered(this.finger, (covered) => {
      if (nail) nail.visible = !covered;
    });
  }

  override onDestroy(): void {
    if (beds[this.finger] === this.owner) beds[this.finger] = undefined;
  }
}

registerScript('NailBed', NailBed);

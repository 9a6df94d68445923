import type { Object3D } from 'three';
import { copyNode } from '../../../engine/world/copy.ts';

/** The toys of the bay come again and again, each time this much further out, on the other side. */
const APART = 50;
const COUNT = 4;
/** How far a bay reaches, and from how far it is seen. */
const LONG = 112;
const SEEN = 105;

/** The toys on the sea beside the whole course, made of those at its beginning. */
export class Bays {
  readonly all: Object3D[];

  constructor(first: Object3D) {
    this.all = Array.from({ length: COUNT }, (_, nth) => (nth === 0 ? first : copyNode(first)));
    this.all.forEach((bay, nth) => {
      bay.position.z = nth * APART;
      bay.scale.x = nth % 2 ? -1 : 1;
    });
  }

  /** Shows those near a place along the course. */
  follow(z: number): void {
    for (const bay of this.all) bay.visible = bay.position.z - z < SEEN && z - bay.position.z < LONG;
  }
}

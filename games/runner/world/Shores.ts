import type { Object3D } from 'three';
import { loader } from '../../../engine/load/loader.ts';
import { childNamed } from '../../../engine/script/find.ts';
import { endLife } from '../../../engine/script/life.ts';
import { copyNode } from '../../../engine/world/copy.ts';
import { makePrefab } from '../../../engine/world/prefabs.ts';
import { RISE_DEPTH, rise } from '../course/rise.ts';
import { shoreFile } from '../course/shores.ts';
import { Bays } from './Bays.ts';

/** The shore that came with the scene. It is always at hand, so there is never an empty sea. */
const HOME = 0;

/** What stands and floats round the course. Only one shore is there at a time. */
export class Shores {
  private readonly home: Object3D;
  private now = HOME;
  private bays!: Bays;
  private harbour!: Object3D;

  constructor(private readonly scenery: Object3D) {
    this.home = childNamed(scenery, 'Shore0')!;
    this.home.removeFromParent();
    this.build(copyNode(this.home));
  }

  /**
   * Puts a shore in the place of the one before; if it `rises`, out of the sea. While its file isn't there, the
   * one before stays.
   */
  show(shore: number, rises: boolean): void {
    if (shore === this.now || !(shore === HOME || loader.get(shoreFile(shore)))) return;
    // What nobody shows any more leaves the graphics card.
    for (const part of this.parts) endLife(part);
    this.build(shore === HOME ? copyNode(this.home) : makePrefab(shoreFile(shore)));
    this.now = shore;
    if (!rises) return;
    for (const part of this.parts) {
      part.position.y = -RISE_DEPTH;
      rise(part, 0);
    }
  }

  /** Shows what is near a place along the course. */
  follow(z: number): void {
    this.bays.follow(z);
  }

  private get parts(): Object3D[] {
    return [...this.bays.all, this.harbour];
  }

  private build(shore: Object3D): void {
    this.bays = new Bays(childNamed(shore, 'bay')!);
    this.harbour = childNamed(shore, 'harbour')!;
    this.scenery.add(...this.parts);
  }
}

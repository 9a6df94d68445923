import { type Box3, Mesh, Vector3 } from 'three';
import type { Triple } from '../../../../engine/world/extras.ts';
import { materialNamed, node, withExtras } from '../../../../tools/art/nodes.ts';
import { Shape } from '../../../../tools/art/shape/Shape.ts';

import { TOY } from '../materials.ts';

export type Draw = (shape: Shape) => void;

interface Place {
  /** The file that holds it for all levels; without one it lies in the level's own. */
  file?: string;
  /** Fewer segments for what is never near. */
  detail?: number;
  material?: string;
}

/**
 * A solid that moves by itself: it is drawn round its own middle, so that it tumbles and shrinks as things
 * do. Levels show it as often as they like.
 */
export class Part {
  /** Where its middle belongs in the thing that it is a part of. */
  readonly middle: Triple;
  readonly size: Triple;
  private readonly mesh: Mesh;

  constructor(
    readonly name: string,
    draw: Draw,
    private readonly place: Place = {},
  ) {
    const shape = new Shape();
    shape.detail = place.detail ?? 1;
    draw(shape);
    const geometry = shape.geometry();
    geometry.computeBoundingBox();
    const box = geometry.boundingBox as Box3;
    this.middle = box.getCenter(new Vector3()).toArray();
    this.size = box.getSize(new Vector3()).toArray();
    geometry.translate(...(this.middle.map((part) => -part) as Triple));
    this.mesh = new Mesh(geometry, materialNamed(place.material ?? TOY));
    this.mesh.name = name;
  }

  /** What is written into its file. */
  written(): Mesh {
    return this.mesh.clone();
  }

  /** A node that shows it. Its middle is there. */
  show(at: Triple = [0, 0, 0]): ReturnType<typeof node> | Mesh {
    const { file } = this.place;
    if (file) return withExtras(node('look', at), { shows: { file, node: this.name } });
    const mesh = this.written();
    mesh.name = 'look';
    mesh.position.set(...at);
    return mesh;
  }
}

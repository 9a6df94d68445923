import { type BufferGeometry, Mesh } from 'three';
import type { Triple } from '../../../../engine/world/extras.ts';
import { materialNamed } from '../../../../tools/art/nodes.ts';
import { Shape } from '../../../../tools/art/shape/Shape.ts';
import { STANDING } from '../../art/materials.ts';

interface Look {
  material?: string;
  /** More or fewer segments than usual. */
  detail?: number;
}

/** Something that is drawn once and stands at many places: its file holds one shape for all of them. */
export class Model {
  private shape: BufferGeometry | null = null;

  constructor(
    readonly name: string,
    private readonly draw: (shape: Shape) => void,
    private readonly look: Look = {},
  ) {}

  /** A node that shows it, turned to its left by so many degrees. */
  show(at: Triple = [0, 0, 0], turned = 0): Mesh {
    const { material = STANDING } = this.look;
    this.shape ??= this.drawn();
    const mesh = new Mesh(this.shape, materialNamed(material));
    mesh.name = this.name;
    mesh.position.set(...at);
    mesh.rotation.y = (turned * Math.PI) / 180;
    return mesh;
  }

  private drawn(): BufferGeometry {
    const shape = new Shape();
    shape.detail = this.look.detail ?? 1;
    this.draw(shape);
    return shape.geometry();
  }
}

/** Shows something that stands at one place only. */
export const once = (name: string, draw: (shape: Shape) => void, look?: Look): Mesh =>
  new Model(name, draw, look).show();

import { type BufferGeometry, Mesh } from 'three';
import type { Triple } from '../../../../engine/world/extras.ts';
import { materialNamed, withExtras } from '../../../../tools/art/nodes.ts';
import { Shape } from '../../../../tools/art/shape/Shape.ts';
import { box } from '../../../../tools/art/shape/solids.ts';
import { STANDING } from '../../art/materials.ts';

export type Draw = (shape: Shape) => void;

interface Look {
  material?: string;
  /** More or fewer segments than usual. */
  detail?: number;
  /** What throws its shadow, but isn't seen: something simple. */
  core?: Draw;
}

/** Something that is drawn once and stands at many places: its file holds one shape for all of them. */
export class Model {
  private shape: BufferGeometry | null = null;
  private core: BufferGeometry | null = null;

  constructor(
    readonly name: string,
    private readonly draw: Draw,
    private readonly look: Look = {},
  ) {}

  /** A node that shows it, turned to its left by so many degrees. */
  show(at: Triple = [0, 0, 0], turned = 0): Mesh {
    const { material = STANDING, detail, core } = this.look;
    this.shape ??= drawn(this.draw, detail);
    const mesh = new Mesh(this.shape, materialNamed(material));
    mesh.name = this.name;
    mesh.position.set(...at);
    mesh.rotation.y = (turned * Math.PI) / 180;
    if (core) mesh.add(this.makeCore(core));
    return mesh;
  }

  private makeCore(draw: Draw): Mesh {
    this.core ??= drawn(draw);
    const core = new Mesh(this.core, materialNamed(STANDING));
    core.name = 'core';
    return withExtras(core, { casts: 'only' });
  }
}

function drawn(draw: Draw, detail = 1): BufferGeometry {
  const shape = new Shape();
  shape.detail = detail;
  draw(shape);
  return shape.geometry();
}

/** Shows something that stands at one place only. */
export const once = (name: string, draw: Draw, look?: Look): Mesh => new Model(name, draw, look).show();

/** A block that throws a shadow, from the floor up. */
export const block =
  (wide: number, high: number, deep: number, x = 0, z = 0): Draw =>
  (shape) => {
    box(shape, [x, high / 2, z], [wide, high, deep], 0, '#ffffff', { steps: 0, without: [2] });
  };

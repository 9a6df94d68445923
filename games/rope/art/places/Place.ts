import { type Group, Mesh, MeshBasicMaterial, type Object3D } from 'three';
import type { Triple } from '../../../../engine/world/extras.ts';
import { meshOf, node, withExtras } from '../../../../tools/art/nodes.ts';
import { Shape } from '../../../../tools/art/shape/Shape.ts';
import { casting } from '../prefabs.ts';

/** What is far away: it has its colours in itself, and no fog lies before it. */
const FAR = new MeshBasicMaterial({ name: 'far', fog: false });

export function farMesh(name: string, shape: Shape): Mesh {
  const mesh = new Mesh(shape.geometry(), FAR);
  mesh.name = name;
  return mesh;
}

/** The light of a place, as the game's script `Daylight` takes it. */
export type Light = Partial<
  Record<'sky' | 'ground' | 'sun' | 'rim' | 'fog', string> &
    Record<'soft' | 'strength' | 'clear' | 'dense', number>
>;

/** A place where levels stand, merged into as few meshes as possible. */
export class Place {
  /** Takes shadows and throws none: houses, ground. */
  readonly town = new Shape();
  /** Throws shadows, too: lamps, trees. */
  readonly street = new Shape();
  readonly far = new Shape();
  private readonly others: Object3D[] = [];

  constructor(private readonly light: Light = {}) {}

  /** Something else that belongs to it. */
  add(part: Object3D): void {
    this.others.push(part);
  }

  /** A box that things lie on or bounce off; `at` is its middle. */
  solid(size: Triple, at: Triple): void {
    this.others.push(withExtras(node('solid', at), { collider: { shape: 'box', size } }));
  }

  build(name: string): Group {
    const root = node(
      name,
      [0, 0, 0],
      farMesh('far', this.far),
      meshOf('town', this.town, 'toy:ground'),
      casting(meshOf('street', this.street, 'toy:ground')),
      ...this.others,
    );
    return withExtras(root, { scripts: [{ is: 'Daylight', with: this.light }] });
  }
}

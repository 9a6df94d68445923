import { Mesh, type Object3D } from 'three';
import { materialNamed, node, withExtras } from '../../../../../tools/art/nodes.ts';
import { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { drawNail } from '../nail/drawNail.ts';
import { type NailShape, SHAPES } from '../nail/outlines.ts';
import { overNail, PLACE } from '../nail/place.ts';

/** Fingers as the game counts them, from the thumb on. */
export const FINGERS = [1, 2, 3, 4, 5] as const;
export const MIDDLE = 3;

interface Rides {
  finger?: number;
  covers?: true;
  paints?: true;
  at?: [number, number, number];
  size?: number;
}

/** Puts a node at the place of work, in nail widths; on the hand it follows its finger's nail. */
export function onNail<Node extends Object3D>(node: Node, { finger = MIDDLE, ...more }: Rides = {}): Node {
  const { at = [0, 0, 0], size = 1 } = more;
  node.position.set(...overNail(at[0], -at[2], at[1]));
  node.scale.setScalar(PLACE.width * size);
  return withExtras(node, { ...node.userData, scripts: [{ is: 'OnNail', with: { finger, ...more } }] });
}

/** A whole finished nail of each shape. */
export const NAILS = Object.fromEntries(
  SHAPES.map((form) => {
    const shape = new Shape();
    drawNail(shape, form);
    return [form, shape.geometry({ uv: true })];
  }),
) as Record<NailShape, ReturnType<Shape['geometry']>>;

export function nailMesh(name: string, form: NailShape, material = 'toy:lacquer'): Mesh {
  const nail = new Mesh(NAILS[form], materialNamed(material));
  nail.name = name;
  return withExtras(nail, { casts: true });
}

/** All five nails of a hand in one shape. */
export const fiveNails = (name: string, form: NailShape): Object3D =>
  node(
    name,
    [0, 0, 0],
    ...FINGERS.map((finger) => onNail(nailMesh(`nail${finger}`, form), { finger, covers: true })),
  );

import { MathUtils, Matrix4, type Mesh } from 'three';
import { meshOf, withExtras } from '../../../../../tools/art/nodes.ts';
import { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { CENTIMETRE } from '../nail/place.ts';

interface ToolOptions {
  /** Against life size. */
  size?: number;
  material?: string;
  uv?: boolean;
  detail?: number;
  /** Moves what is drawn, in centimetres along its length. */
  from?: number;
}

/** A tool that is drawn in centimetres, in the world's units: the shop sizes it as it likes. */
export function toolMesh(name: string, draw: (shape: Shape) => void, options: ToolOptions = {}): Mesh {
  const { size = 1, material = 'toy:gloss', uv = false, detail = 1, from = 0 } = options;
  const shape = new Shape();
  shape.detail = detail;
  draw(shape);
  const mesh = meshOf(name, shape, material, { uv });
  const scale = CENTIMETRE * size;
  mesh.geometry.applyMatrix4(
    new Matrix4().makeScale(scale, scale, scale).multiply(new Matrix4().makeTranslation(0, 0, from)),
  );
  return withExtras(mesh, { casts: true });
}

/** Turns a tool as a hand holds it: its handle aside and up, in degrees. */
export function hold<Node extends Mesh['parent'] & object>(node: Node, aside: number, up: number): Node {
  node.rotation.set(MathUtils.degToRad(-up), MathUtils.degToRad(aside), 0, 'YXZ');
  return node;
}

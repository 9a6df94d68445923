import sharp from 'sharp';
import { type Material, Mesh, type Object3D, PerspectiveCamera, Vector3 } from 'three';
import { svgLayer } from '../../../../tools/art/pictures.ts';
import { drawPortrait } from '../../../../tools/art/shape/portrait.ts';
import { Shape } from '../../../../tools/art/shape/Shape.ts';
import greenHills from '../levels/01-green-hills.ts';
import { GLOW } from '../materials.ts';
import { makeScene } from '../scene/scene.ts';
import { bumper } from '../tanks/players/bumper.ts';
import { chomp } from '../tanks/players/chomp.ts';
import type { PlayerTank } from '../tanks/players/PlayerTank.ts';
import { drawManned } from '../tanks/players/PlayerTank.ts';
import { rocket } from '../tanks/players/rocket.ts';
import { scout } from '../tanks/players/scout.ts';

/** The player's tanks in the green hills: place, and degrees that they are turned to their right. */
const TANKS: [PlayerTank, x: number, z: number, turned: number][] = [
  [scout, 0.1, -4, 3],
  [bumper, 3.5, -1.1, 14],
  [chomp, -3.5, -1.3, -14],
  [rocket, 0.7, 4.6, -4],
];
/** How far a tank's shadow reaches, across and along. */
const SHADOW = { wide: 1.75, long: 2.3 };

/** It stands in front of the tanks and sees them come. */
const CAMERA = { at: new Vector3(0, 4.6, -18), to: new Vector3(0, 5.6, 10), view: 52 };

/** Portraits are lit; what shines by itself needs so much more of each colour to look the same. */
const UNLIT = [0.95, 1.05, 1.23];

/** What players see while the game loads: everybody sets out. */
export async function drawBackdrop({
  width,
  height,
}: {
  width: number;
  height: number;
}): Promise<Uint8Array> {
  const { scene } = await makeScene({ ...greenHills, enemies: [], waves: [], loose: [], barrels: [] });
  // Portraits are lit from +z, where the camera stands therefore; levels run towards it.
  scene.rotation.y = Math.PI;
  const hills = new Shape();
  gather(scene, hills);
  const tanks = new Shape();
  for (const [tank, x, z, turned] of TANKS)
    tanks.at([-x, 0, -z], [0, turned, 0], 1, () => {
      tank.hull(tanks);
      drawManned(tanks, tank);
    });
  const camera = new PerspectiveCamera(CAMERA.view, width / height, 0.4, 900);
  camera.position.copy(turnRound(CAMERA.at));
  camera.lookAt(turnRound(CAMERA.to));
  const drawn = (shape: Shape) => ({
    input: Buffer.from(drawPortrait(shape, camera, width, height).data),
    raw: { width, height, channels: 4 as const },
  });
  const ground = drawn(hills);
  const shadows = drawShadows(camera, width, height);
  return sharp(ground.input, ground)
    .composite([svgLayer(shadows, { width, height }), drawn(tanks)])
    .flatten({ background: greenHills.place.sky.horizon })
    .webp({ quality: 84, effort: 6 })
    .toBuffer();
}

/** Soft spots on the ground below the tanks. */
function drawShadows(camera: PerspectiveCamera, width: number, height: number): string {
  const spots = TANKS.map(([, x, z]) => {
    const corners = Array.from({ length: 24 }, (_, at) => {
      const angle = (at / 12) * Math.PI;
      const point = new Vector3(x + SHADOW.wide * Math.cos(angle), 0, z + SHADOW.long * Math.sin(angle));
      const { x: across, y: up } = turnRound(point).project(camera);
      return `${(((across + 1) / 2) * width).toFixed(1)} ${(((1 - up) / 2) * height).toFixed(1)}`;
    });
    return `<path d="M${corners.join('L')}Z" fill="#1C4A3A" opacity=".34"/>`;
  });
  const blur = '<filter id="a"><feGaussianBlur stdDeviation="9"/></filter>';
  return `${blur}<g filter="url(#a)">${spots.join('')}</g>`;
}

const turnRound = ({ x, y, z }: Vector3) => new Vector3(-x, y, -z);

/** Adds all meshes of a tree to a shape, where they stand. */
export function gather(tree: Object3D, shape: Shape): void {
  tree.updateMatrixWorld(true);
  tree.traverse((node) => {
    if (!(node instanceof Mesh)) return;
    const { position, normal, color } = node.geometry.attributes;
    const first = shape.points;
    const at = new Vector3();
    const shines = (node.material as Material).name === GLOW;
    for (let point = 0; point < position!.count; point++) {
      shape.positions.push(...at.fromBufferAttribute(position!, point).applyMatrix4(node.matrixWorld));
      at.fromBufferAttribute(normal!, point).transformDirection(node.matrixWorld);
      shape.normals.push(...(shines ? [0, 0, 1] : at));
      const tones = [...at.fromBufferAttribute(color!, point)];
      shape.colors.push(...(shines ? tones.map((tone, part) => tone * UNLIT[part]!) : tones));
    }
    for (const corner of node.geometry.index!.array) shape.indices.push(first + corner);
  });
}

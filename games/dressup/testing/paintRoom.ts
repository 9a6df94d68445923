/*
 * Sets up a real Workbench for tests with a computed garment, tools without shape and drawn
 * sheets, so that no file is loaded. openBench first replaces loader.get and the getRes of the
 * shared ModelManager, and only then builds the world, the bench and the cloth. Both replacements
 * outlast the call.
 */
import {
  BufferGeometry,
  Float32BufferAttribute,
  Group,
  Mesh,
  MeshLambertMaterial,
  type Object3D,
} from 'three';
import { loader } from '../../../engine/load/loader.ts';
import { showWorld, World } from '../../../engine/world/World.ts';
import { Workbench } from '../paint/Workbench.ts';
import { ModelManager } from '../start/ModelManager.ts';
import { ModelData } from '../tables/ModelData.ts';

// A stand with one garment and plain tools, for tests of painting.

const COLUMNS = 64;
const ROWS = 12;
/** A body is a little wider than deep, and grows towards the hem. */
const SHAPE = { neck: 0.1, hem: 0.2, deep: 0.8 };

/** An oval tube as high as the table says; its normals look evenly in all directions. */
function garment(id: number): Mesh {
  const { top, heigth } = ModelData[id - 1]!;
  const [points, normals, corners]: [number[], number[], number[]] = [[], [], []];
  // Both loops run one past their count: 13 rings of 65 points. The last point of a ring lies
  // where its first one does, which closes the tube.
  for (let row = 0; row <= ROWS; row++) {
    const wide = SHAPE.neck + ((SHAPE.hem - SHAPE.neck) * row) / ROWS;
    const deep = wide * SHAPE.deep;
    for (let column = 0; column <= COLUMNS; column++) {
      const angle = (column / COLUMNS) * 2 * Math.PI;
      const [nx, nz] = [Math.sin(angle), Math.cos(angle)];
      const reach = Math.hypot(wide * nx, deep * nz);
      // The point of the oval whose outward normal is (nx, nz), so the normals stay evenly spread
      // although the oval is not round. At angle 0 it lies at z = deep, at a quarter turn at x =
      // wide.
      points.push((wide ** 2 * nx) / reach, top - (heigth * row) / ROWS, (deep ** 2 * nz) / reach);
      normals.push(nx, 0, nz);
      if (row === ROWS || column === COLUMNS) continue;
      const at = row * (COLUMNS + 1) + column;
      // Two triangles for each cell, wound so that they face outwards. The first cell gives 0, 65,
      // 1 and 1, 65, 66; the last row and column have no cell beyond them and are skipped above.
      corners.push(at, at + COLUMNS + 1, at + 1, at + 1, at + COLUMNS + 1, at + COLUMNS + 2);
    }
  }
  const geometry = new BufferGeometry();
  geometry.setAttribute('position', new Float32BufferAttribute(points, 3));
  geometry.setAttribute('normal', new Float32BufferAttribute(normals, 3));
  geometry.setIndex(corners);
  const mesh = new Mesh(geometry, new MeshLambertMaterial());
  mesh.name = 'yifu';
  return mesh;
}

function named(name: string, ...children: Object3D[]): Group {
  const node = new Group();
  node.name = name;
  if (children.length > 0) node.add(...children);
  return node;
}

/** A picture of one colour, or with every second row see-through, as patterns have them. */
function sheetOf(color: string, isPattern: boolean) {
  const canvas = new OffscreenCanvas(512, 512);
  const pen = canvas.getContext('2d')!;
  pen.fillStyle = color;
  // A pattern fills rows 0, 2 and so on up to 510, one pixel high each; a plain sheet is filled in
  // one go.
  for (let row = 0; row < 512; row += isPattern ? 2 : 512) pen.fillRect(0, row, 512, isPattern ? 1 : 512);
  return { source: { resource: canvas } };
}

/** A bench with a garment on its stand. */
export function openBench(id: number, colour = '#ff7dab') {
  const sheets = new Map<string, unknown>();
  const get = loader.get;
  loader.get = ((path: string) => {
    if (!path.startsWith('res/skin/')) return get(path);
    // The order matters: a pattern is told by its name first, then the white sheet. A path with
    // colour_10 does not contain colour_0, so it gets the asked colour.
    const color = path.includes('huawen') ? '#ffcf4d' : path.includes('colour_0') ? '#ffffff' : colour;
    // One sheet for each path, so that asking again gives the same object.
    if (!sheets.has(path)) sheets.set(path, sheetOf(color, path.includes('huawen')));
    return sheets.get(path);
  }) as typeof loader.get;
  const tool = (part: string) => Object.assign(new Mesh(), { name: part });
  const models: Record<string, () => Object3D> = {
    pengqi: () => named('pengqi', tool('pengqi 1'), named('paint', named('pengqi'))),
    shuazi: () => named('shuazi', tool('shuazi 1')),
  };
  // Only the two tools are known here; any other name throws.
  Object.assign(ModelManager.getIns(), { getRes: (name: string) => models[name]!() });
  const world = new World();
  const hanger = named('yijia');
  world.add(hanger);
  showWorld(world);
  const bench = new Workbench({ world, hanger });
  const cloth = named('cloth', garment(id));
  hanger.add(cloth);
  bench.begin(cloth, id);
  return { bench, world, hanger };
}

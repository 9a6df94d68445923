/*
 * Builds the filing scene: for each nail shape one group, switched off at first, with a file and
 * five nails, and beside these a NailShow node with finished nails in every shape. The nails of a
 * group share one geometry, whose positions give the finished outline and whose second uv set
 * gives the square one. Each animator asks for clips by names that carry its shape, so these have
 * to agree with what filingMoves returns.
 */
import { Mesh, type Object3D } from 'three';
import type { ParticleExtras, Triple } from '../../../../../engine/world/extras.ts';
import { materialNamed, node, withExtras } from '../../../../../tools/art/nodes.ts';
import { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { drawNail } from '../nail/drawNail.ts';
import { type NailShape, SHAPES } from '../nail/outlines.ts';
import { LENGTH } from '../nail/plate.ts';
import type { Prefab } from '../Prefab.ts';
import { drawBoard, FILE } from '../tools/boards.ts';
import { toolMesh } from '../tools/tool.ts';
import { DUST, filingMoves } from './fileMoves.ts';
import { FINGERS, fiveNails, onNail } from './onNail.ts';

const SIZE = 0.72;

export function make(): Prefab {
  const shown = SHAPES.map((form) =>
    withExtras(fiveNails(form, form), { scripts: [{ is: 'OfShape', with: { shape: form } }] }),
  );
  const root = node(
    'LvNode3',
    [0, 0, 0],
    ...SHAPES.map(makeFiling),
    withExtras(node('NailShow', [0, 0, 0], ...shown), { off: true }),
  );
  return { root, clips: SHAPES.flatMap(filingMoves) };
}

/** Nails of one shape while they are filed, and the file. All five follow the one at work. */
function makeFiling(form: NailShape): Object3D {
  const shape = new Shape();
  const raw = drawNail(shape, form, { raw: rawPlace });
  const geometry = shape.geometry({ uv: true });
  // The clone only provides a buffer of the right size; the raw places then overwrite it from the
  // start. A raw list longer than that buffer would throw.
  geometry.setAttribute('uv1', geometry.attributes.uv!.clone());
  geometry.attributes.uv1!.array.set(raw);
  const nails = FINGERS.map((finger) => {
    const nail = new Mesh(geometry, materialNamed('toy:filed'));
    nail.name = `nail${finger}`;
    return onNail(withExtras(nail, { casts: true }), { finger, covers: true });
  });
  const filing = node(`Nail_${form}`, [0, 0, 0], makeKnife(), node('left'), node('right'), ...nails);
  return withExtras(filing, {
    off: true,
    scripts: [{ is: 'Filing', with: { shape: form } }],
    animator: {
      first: 'Filing',
      blend: 0,
      comesIn: true,
      states: {
        Filing: { clip: `Filing ${form}`, loop: false },
        In: { clip: `In ${form}`, loop: false },
      },
    },
  });
}

/** Where a point of the edge was when the tip was square and a little rough. */
function rawPlace(x: number, y: number, point: number): [number, number] {
  if (y < 1.3) return [x, y];
  const [aside, up] = [x, y - 1.1];
  const high = LENGTH - 1.06;
  // Stretches the ray from (0, 1.1) until it meets the side at 0.49 or the top, whichever comes
  // first. A point at x 0.35, y 1.3 that meets the side first gets a share of 1.4 and lands at x
  // 0.49, y 1.38, before roughness. On the middle line the floor of 1e-4 avoids a division by
  // zero, and the top decides.
  const share = Math.min(0.49 / Math.max(1e-4, Math.abs(aside)), high / Math.max(1e-4, up));
  const rough = 1 - 0.012 * Math.sin(point * 0.8) - 0.012 * Math.sin(point * 0.31);
  return [aside * share, 1.1 + up * share * rough];
}

/** The file: its blade stands upright in its own node, and the node above lays it down. */
function makeKnife(): Object3D {
  const blade = toolMesh('Knife002', (shape) => drawBoard(shape, FILE), {
    size: SIZE,
    material: 'toy:file',
    uv: true,
    from: -FILE.length / 2,
  });
  // Baked into the vertices, so the node's own rotation stays free: what was drawn along y now
  // runs along negative x.
  blade.geometry.rotateX(Math.PI / 2).rotateY(-Math.PI / 2);
  // The order matters: makeDust names each node by its index in DUST.
  return node('Knife001', [0, 0, 0], blade, ...[CLOUDS, GRAINS].map(makeDust));
}

const FINE = { rate: 26, towards: [0, 0, 1] as Triple, look: 'dot' as const, stays: true as const };
const CLOUDS: ParticleExtras = {
  ...FINE,
  life: [0.5, 0.9],
  speed: [0.005, 0.02],
  spread: 180,
  size: [0.014, 0.04],
  colors: ['#ffffff', '#f2eeff'],
  alpha: [0.65, 0],
  from: [0.01, 0.01, 0.03],
};
const GRAINS: ParticleExtras = {
  ...FINE,
  look: 'ball',
  life: [0.4, 0.8],
  speed: [0.03, 0.09],
  spread: 90,
  rate: 40,
  size: [0.0026, 0.0018],
  colors: ['#d9ccff', '#b9a6f5'],
  alpha: [1, 1],
  gravity: 0.3,
  from: [0.006, 0.006, 0.03],
};
const makeDust = (particles: ParticleExtras, nth: number) => withExtras(node(DUST[nth]!), { particles });

import { type AnimationClip, Mesh, type Object3D } from 'three';
import type { NodeExtras, ParticleExtras, Triple } from '../../../../../engine/world/extras.ts';
import { materialNamed, meshOf, node, withExtras } from '../../../../../tools/art/nodes.ts';
import { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { drawCrust, makeCrusts } from '../nail/crusts.ts';
import { CENTIMETRE, PLACE } from '../nail/place.ts';
import { plateHeight } from '../nail/plate.ts';
import type { Prefab } from '../Prefab.ts';
import { DRILLS, drawBit, drawHandle } from '../tools/drills.ts';
import { hold, toolMesh } from '../tools/tool.ts';
import { eased, mixed, move } from './clips.ts';
import { FINGERS, MIDDLE, onNail } from './onNail.ts';

/** Where a tool's working end is, seen from the node that the finger moves: so it reaches the whole nail. */
export const REACH: Triple = [0.0945, 0, 0.0775];
/** Against life size: as the shop shows it, and on the nail, where a real drill would cover three fingers. */
const [SHOWN, AT_WORK] = [0.575, 0.43];
/** The head's own origin lies so far behind the bit's tip, in centimetres: so it stands on the shop's turntable. */
const BEHIND = 0.74;
/** The bit breaks whatever lies below it, in units. */
const BIT: NodeExtras['collider'] = {
  shape: 'ball',
  size: [0.016, 0.016, 0.016],
  at: [0, 0, 0.004 - BEHIND * SHOWN * CENTIMETRE],
  trigger: true,
  moves: true,
};

/** The drill with its six looks, and old polish: in pieces on the nail at work, whole on the others. */
export function make(): Prefab {
  const heads = DRILLS.map((drill, nth) => {
    const bit = withExtras(toolMesh('zhuantou', drawBit, { size: SHOWN, from: -BEHIND }), {
      casts: true,
      collider: BIT,
    });
    const body = toolMesh('handle', (shape) => drawHandle(shape, drill), {
      size: SHOWN,
      detail: 0.8,
      from: -BEHIND,
    });
    const inner = withExtras(node('drill', [0, 0, 0], body, bit), {
      animator: { first: 'Spin', comesIn: true },
    });
    const head = hold(
      node(`Polisher00${nth + 1}`, [REACH[0], PLACE.y + 0.13 * PLACE.width, REACH[2]], inner),
      38,
      42,
    );
    head.scale.setScalar(AT_WORK / SHOWN);
    head.translateZ(BEHIND * AT_WORK * CENTIMETRE);
    return withExtras(head, {
      off: true,
      animator: {
        first: 'In',
        blend: 0,
        comesIn: true,
        states: { In: { loop: false }, Out: { loop: false } },
      },
    });
  });
  const drill = node('Polisher', [-0.02, 0, 0.365], makeDust(), ...heads);
  const others = makeOldPolish();
  const root = node('LvNode1', [0, 0, 0], drill, makePieces(), makeClouds(), ...others);
  const script = {
    is: 'OldPolish',
    with: {
      pieces: { node: 'NailPart' },
      dust: { node: 'Dust' },
      others: others.map(({ name }) => ({ node: name })),
    },
  };
  return { root: withExtras(root, { scripts: [script] }), clips: drillMoves() };
}

/** A drill comes and goes along its own axis, and its bit spins. */
function drillMoves(): AnimationClip[] {
  const far: Triple = [0.02, 0.06, 0.3];
  return [
    move('Spin', 'zhuantou', 0.3, (share) => ({ turned: [0, 0, share * 360] }), 12),
    move('In', 'drill', 1.2, (share) => ({ at: mixed(far, [0, 0, 0], eased(share, 0.45, 1)) })),
    move('Out', 'drill', 0.5, (share) => ({ at: mixed([0, 0, 0], far, eased(share * 0.7) * 1.2) })),
  ];
}

function makePieces(): Object3D {
  const pieces = makeCrusts().map((crust, nth) => {
    const shape = new Shape();
    drawCrust(shape, crust);
    const [x, y] = crust.middle;
    const at: Triple = [x, plateHeight(x, y), -y];
    const piece = meshOf(`piece${nth + 1}`, shape, 'toy:satin');
    piece.geometry.translate(-at[0], -at[1], -at[2]);
    piece.position.set(...at);
    const across = crust.edge.map(([edgeX]) => edgeX);
    const along = crust.edge.map(([, edgeY]) => edgeY);
    const reach = (values: number[]) => (Math.max(...values) - Math.min(...values)) * 0.8;
    return withExtras(piece, {
      collider: { shape: 'box', size: [reach(across), 1, reach(along)], trigger: true },
    });
  });
  return onNail(node('NailPart', [0, 0, 0], ...pieces));
}

/** The other four nails wear it, too, until this one is clean. */
function makeOldPolish(): Object3D[] {
  const shape = new Shape();
  for (const crust of makeCrusts()) drawCrust(shape, crust);
  const geometry = shape.geometry();
  return FINGERS.filter((finger) => finger !== MIDDLE).map((finger) => {
    const old = new Mesh(geometry, materialNamed('toy:satin'));
    old.name = `old${finger}`;
    return onNail(withExtras(old, { casts: true }), { finger });
  });
}

const SPLINTERS: ParticleExtras = {
  rate: 0,
  burst: 16,
  life: [0.35, 0.7],
  speed: [0.06, 0.16],
  towards: [0, 1, 0],
  spread: 62,
  size: [0.0042, 0.003],
  colors: ['#a565cf', '#b982e0', '#8f4fb8'],
  alpha: [1, 1],
  gravity: 0.7,
  from: [0.008, 0.002, 0.008],
  look: 'strip',
  stays: true,
};

/** What flies off: the game plays it where a piece breaks. */
const makeDust = (): Object3D => withExtras(node('Particle'), { particles: SPLINTERS });

/** Soft clouds that rise with each piece. */
const makeClouds = (): Object3D =>
  withExtras(node('Dust'), {
    particles: {
      rate: 0,
      burst: 4,
      life: [0.4, 0.75],
      speed: [0.006, 0.03],
      towards: [0.2, 1, -0.3],
      spread: 80,
      size: [0.014, 0.044],
      colors: ['#ffffff', '#fff2ff', '#f3e2ff'],
      alpha: [0.55, 0],
      from: [0.01, 0.004, 0.01],
      look: 'dot',
      stays: true,
    },
  });

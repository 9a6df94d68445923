import { type AnimationClip, Mesh, type Object3D } from 'three';
import type { ParticleExtras, Triple } from '../../../../../engine/world/extras.ts';
import { materialNamed, node, withExtras } from '../../../../../tools/art/nodes.ts';
import { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { type NailShape, SHAPES } from '../nail/outlines.ts';
import { overNail, PLACE } from '../nail/place.ts';
import type { Prefab } from '../Prefab.ts';
import { drawPen, drawSpray } from '../tools/brushes.ts';
import { hold, toolMesh } from '../tools/tool.ts';
import { besideMoves, makeBeside } from './beside.ts';
import { eased, mixed, move, overshooting } from './clips.ts';
import { drawFilm } from './film.ts';
import { FINGERS, nailMesh, onNail } from './onNail.ts';

/** The game's pen paints so far from its node. */
const PEN_TIP: Triple = [0.02, PLACE.y + 0.02 * PLACE.width, 0.07];
/** Where it waits: its tip just before the nail's root, on which nothing is hidden. */
const PEN_START: Triple = [0.06, 0, 0.376];
/** The spray bottle begins here; the game counts its way from this place. */
const SPRAY_START = 0.2817621;
/** How far ahead of its node the colour is then. */
const AHEAD = 0.0367;
/** So many times the way on which things come, those that leave go further. */
const BEYOND = 5;
const SPRAY_AT: Triple = [PLACE.x + 0.95 * PLACE.width, PLACE.y + 0.85 * PLACE.width, 0];

/** What single fingers get: a pen for pictures, a spray bottle with its films, and finished nails of every shape. */
export function make(): Prefab {
  const root = node(
    'LvNode4',
    [0, 0, 0],
    makePen(),
    makeSpray(),
    makeFilms(),
    ...makeBeside(),
    ...SHAPES.map(makeNails),
  );
  return { root, clips: [...penMoves(), ...sprayMoves(), ...filmMoves(), ...besideMoves()] };
}

function makePen(): Object3D {
  const pen = hold(toolMesh('Pen001', drawPen, { size: 0.74 }), 42, 48);
  pen.position.set(...PEN_TIP);
  return withExtras(node('Pen', PEN_START, pen), {
    off: true,
    animator: {
      first: 'In',
      blend: 0,
      comesIn: true,
      states: { In: { clip: 'Pen In', loop: false }, Out: { clip: 'Pen Out', loop: false } },
    },
  });
}

function penMoves(): AnimationClip[] {
  const away: Triple = [PEN_TIP[0] + 0.12, PEN_TIP[1] + 0.14, PEN_TIP[2] + 0.14];
  return [
    move('Pen In', 'Pen001', 0.5, (share) => ({ at: mixed(away, PEN_TIP, eased(share)) })),
    move('Pen Out', 'Pen001', 0.7, (share) => ({ at: mixed(PEN_TIP, away, leaving(share)) })),
  ];
}

function makeSpray(): Object3D {
  const spray = hold(toolMesh('spray', drawSpray, { size: 0.42 }), 62, 24);
  const mist = withExtras(node('mist', [-0.004, 0, 0]), { particles: MIST });
  const bottle = node(
    'Bottle',
    [0, 0, SPRAY_START],
    node('seen', [0, 0, AHEAD], node('hand', SPRAY_AT, spray, mist)),
  );
  const once = (name: string) => ({ clip: `Bottle ${name}`, loop: false });
  return withExtras(bottle, {
    off: true,
    scripts: [
      {
        is: 'RunsAhead',
        with: { begins: SPRAY_START, ahead: AHEAD, mist: { node: 'Bottle/seen/hand/mist' } },
      },
    ],
    animator: {
      blend: 0,
      comesIn: true,
      states: { In: once('In'), Apply1: once('Apply1'), Apply2: once('Apply2'), Out: once('Out') },
    },
  });
}

const MIST: ParticleExtras = {
  rate: 40,
  life: [0.25, 0.4],
  speed: [0.08, 0.12],
  towards: [-1, -0.5, -0.1],
  spread: 14,
  size: [0.004, 0.03],
  colors: ['#ffffff', '#fff2fb'],
  alpha: [0.5, 0],
  look: 'dot',
};

function sprayMoves(): AnimationClip[] {
  const away: Triple = [SPRAY_AT[0] + 0.16, SPRAY_AT[1] + 0.05, SPRAY_AT[2]];
  const pressed: Triple = [SPRAY_AT[0] - 0.003, SPRAY_AT[1] - 0.003, 0];
  const go = (name: string, lasts: number, from: Triple, to: Triple, ease = eased) =>
    move(`Bottle ${name}`, 'hand', lasts, (share) => ({ at: mixed(from, to, ease(share)) }));
  return [
    go('In', 0.6, away, SPRAY_AT, overshooting),
    go('Apply1', 0.15, SPRAY_AT, pressed),
    go('Apply2', 0.2, pressed, SPRAY_AT),
    go('Out', 0.6, SPRAY_AT, away, leaving),
  ];
}

/** The camera draws back while things leave: they go on beyond where they came from, faster and faster. */
const leaving = (share: number): number => eased(share) + BEYOND * share ** 4;

/** One film for each finger; all are worked on at the same place. */
function makeFilms(): Object3D {
  const shape = new Shape();
  drawFilm(shape);
  const geometry = shape.geometry({ uv: true });
  const films = FINGERS.map((finger) => {
    const film = new Mesh(geometry, materialNamed('toy:film'));
    film.name = `Sticker${finger}`;
    return withExtras(film, { casts: true, off: true });
  });
  const all = node('Sticker', overNail(0, 0), ...films);
  all.scale.setScalar(PLACE.width);
  return withExtras(all, {
    animator: {
      blend: 0,
      comesIn: true,
      states: { In: { clip: 'Sticker In', loop: false }, Out: { clip: 'Sticker Out', loop: false } },
    },
  });
}

function filmMoves(): AnimationClip[] {
  const [on, over, gone] = [overNail(0, 0), overNail(0.2, -0.6, 2.2), overNail(1.2, 2.2, 2)];
  return [
    move('Sticker In', 'Sticker', 0.7, (share) => ({
      at: mixed(over, on, eased(share)),
      turned: mixed([14, -10, 0], [0, 0, 0], eased(share)),
    })),
    move('Sticker Out', 'Sticker', 0.8, (share) => ({
      at: mixed(on, gone, leaving(share)),
      turned: mixed([0, 0, 0], [-60, -20, 40], eased(share)),
    })),
  ];
}

/** The game counts: nail k of the hand is child 2k. Before each lies the faint picture that guides the pen. */
function makeNails(form: NailShape): Object3D {
  const children = FINGERS.flatMap((finger) => [
    guide(`Twinkle${finger}`, form, finger),
    onNail(nailMesh(`nail${finger}`, form), { finger, covers: true, paints: true }),
  ]);
  return withExtras(node(`NailAll_${form}`, [0, 0, 0], node('first'), ...children), { off: true });
}

function guide(name: string, form: NailShape, finger: number): Object3D {
  const mesh = nailMesh(name, form, 'toy:guide');
  return onNail(withExtras(mesh, {}), { finger, paints: true, at: [0, 0.006, 0] });
}

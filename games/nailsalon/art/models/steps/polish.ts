/*
 * Builds the polishing scene: a bottle that opens and hands over a drop, a swatch card, the
 * player's brush, the frames of wet polish and the finished nails, all switched off at first. The
 * Pour clip carries the container's brush to the very place and angle at which the player's brush
 * rests, so one can take over from the other. Both ends are worked out from BRUSH, BRUSH_START and
 * REACH, while clips and the PolishFrames script find their nodes by name, so a renamed node must
 * be renamed there too.
 */
import { type AnimationClip, Mesh, type Object3D, SphereGeometry } from 'three';
import type { Triple } from '../../../../../engine/world/extras.ts';
import { materialNamed, node, withExtras } from '../../../../../tools/art/nodes.ts';
import { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { drawNail } from '../nail/drawNail.ts';
import { CENTIMETRE, overNail, PLACE } from '../nail/place.ts';
import type { Prefab } from '../Prefab.ts';
import { cap, glass, neck, pool } from '../things/bottle.ts';
import { CARD, drawBoard, drawSamples } from '../tools/boards.ts';
import { drawBristles, drawBrush } from '../tools/brushes.ts';
import { hold, toolMesh } from '../tools/tool.ts';
import { eased, mixed, move, overshooting, together } from './clips.ts';
import { REACH } from './cut.ts';
import { fiveNails, onNail } from './onNail.ts';

/** The game shows one frame after the other. */
const FRAMES = 91;
/** How far fresh polish lies over the nail, in nail widths. */
const WET = 0.034;

/** Where things stand on the table, in units. The customer's wish covers the upper corner on the right. */
const CARD_AT: Triple = [PLACE.x - 0.083, 0.012, PLACE.z - 0.262];
const BOTTLE_AT: Triple = [PLACE.x + 0.056, 0, PLACE.z - 0.13];
const BOTTLE = 0.52;
/**
 * The angles are in degrees. They serve both the resting brush and the last pose of Pour, so they
 * are kept in one place.
 */
const BRUSH = { size: 0.75, aside: 40, up: 38 };
/** Height of an open bottle's mouth, in units. */
const MOUTH = 4.1 * CENTIMETRE * BOTTLE;
/** Where the player's brush waits. */
const BRUSH_START: Triple = [-0.015, 0, 0.3];

export function make(): Prefab {
  const root = node(
    'LvNode2',
    [0, 0, 0],
    makeContainer(),
    makeCard(),
    makeBrush(),
    makeFrames(),
    withExtras(fiveNails('NailShow', 'fang'), { off: true }),
  );
  withExtras(root, { scripts: [{ is: 'PolishFrames', with: { frames: { node: 'GameObject' } } }] });
  return { root, clips: [...containerMoves(), ...cardMoves(), brushMove()] };
}

/** A bottle comes, opens, and its brush takes a drop to the nail. */
function makeContainer(): Object3D {
  // The first bottle is closed and slides in; the second is open, starts switched off and stands
  // at the same spot, ready to replace it.
  const bottles = [1, 2].map((nth) => {
    const bottle = makeBottle(`Container00${nth}`, nth === 2);
    return nth === 2 ? withExtras(bottle, { ...bottle.userData, off: true }) : bottle;
  });
  // The outer node of the player's brush is also called Brush, but it lies outside this container
  // and its animator.
  const brush = toolMesh('Brush', drawBrush, { size: BRUSH.size });
  brush.add(toolMesh('bristles', drawBristles, { size: BRUSH.size, material: 'toy:drop' }));
  const drop = new Mesh(new SphereGeometry(0.3 * CENTIMETRE, 16, 12), materialNamed('toy:drop'));
  drop.name = 'NailBall';
  const container = node('Container', [0, 0, 0], ...bottles, brush, withExtras(drop, { casts: true }));
  return withExtras(container, {
    off: true,
    animator: {
      first: 'Pour',
      blend: 0,
      comesIn: true,
      states: { Pour: { loop: false }, Out: { loop: false } },
    },
  });
}

/** A bottle's first material is its label, which wears the polish; the second is the glass, which is tinted. */
function makeBottle(name: string, open: boolean): Mesh {
  const shape = new Shape();
  shape.detail = 1.6;
  shape.at([0, 1.5, 1.22], [90, 0, 0], 1, () => drawLabel(shape));
  // Counts indices, not points, and must be read between the label and the glass. If the label
  // took 300 of 1000 indices, the groups would cover 0 to 299 and 300 to 999.
  const label = shape.indices.length;
  glass(shape, '#ffffff');
  const bottle = new Mesh(shape.geometry({ uv: true }), ['toy:label', 'toy:glass'].map(materialNamed));
  bottle.geometry.addGroup(0, label, 0);
  bottle.geometry.addGroup(label, shape.indices.length - label, 1);
  const scale = CENTIMETRE * BOTTLE;
  // Scales the vertices instead of the mesh, because the neck, pool and cap added below bring
  // their own size and would otherwise be shrunk twice.
  bottle.geometry.scale(scale, scale, scale);
  bottle.name = name;
  if (open)
    bottle.add(
      toolMesh('neck', neck, { size: BOTTLE }),
      toolMesh('pool', pool, { size: BOTTLE, material: 'toy:drop' }),
    );
  else bottle.add(toolMesh('cap', (lid) => cap(lid), { size: BOTTLE }));
  return withExtras(bottle, { casts: true });
}

/** A sample nail on the front. */
function drawLabel(shape: Shape): void {
  // After the quarter turn in makeBottle, z points down the bottle, so the nail's root sits at 1.5
  // - 0.55 = 0.95 centimetres. The factor 0.3 flattens its thickness against the glass.
  shape.at([0, 0, 0.55], [0, 0, 0], [0.62, 0.3, 0.62], () => drawNail(shape, 'yuan'));
}

function containerMoves(): AnimationClip[] {
  const away: Triple = [BOTTLE_AT[0] + 0.16, 0, BOTTLE_AT[2] - 0.02];
  const mouth: Triple = [BOTTLE_AT[0], MOUTH, BOTTLE_AT[2]];
  const nail: Triple = [BRUSH_START[0] + REACH[0], PLACE.y + 0.1 * PLACE.width, BRUSH_START[2] + REACH[2]];
  const above: Triple = [mouth[0], mouth[1] + 0.1, mouth[2]];
  const stand = { at: BOTTLE_AT };
  // Over the 3 seconds of Pour the brush stays 0.05 below the mouth until 1.02, rises to 0.1 above
  // it by 1.86 and reaches the nail at 2.88. Each stretch begins where the last one ends; change a
  // limit in both neighbours or the brush jumps.
  const brushWay = (share: number): Triple => {
    if (share < 0.34) return [mouth[0], mouth[1] - 0.05, mouth[2]];
    if (share < 0.62) return mixed([mouth[0], mouth[1] - 0.05, mouth[2]], above, eased(share, 0.34, 0.62));
    return mixed(above, nail, eased(share, 0.62, 0.96));
  };
  const turned = (share: number): Triple =>
    mixed([-90, 0, 0], [-BRUSH.up, BRUSH.aside, 0], eased(share, 0.5, 0.96));
  const come = (name: string) =>
    move('Pour', name, 3, (share) => ({ at: mixed(away, BOTTLE_AT, overshooting(share / 0.2)) }));
  // Rides with the brush, swells from share 0.36 to 0.55 as that leaves the bottle, and shrinks
  // away over the last tenth. The 0.001 keeps the scale off zero, which would leave a matrix that
  // cannot be inverted.
  const drop = (share: number) => ({
    at: brushWay(share),
    size: 0.001 + eased(share, 0.36, 0.55) * (1 - eased(share, 0.9, 1)),
  });
  // Four nodes move under the one name Pour. The open bottle needs its still track because
  // makeBottle gives it no position. The brush snaps to full size at share 0.33, while it is still
  // down in the bottle.
  return [
    together(
      'Pour',
      come('Container001'),
      move('Pour', 'Container002', 3, () => stand),
      move('Pour', 'Brush', 3, (share) => ({
        at: brushWay(share),
        turned: turned(share),
        size: share < 0.33 ? 0.001 : 1,
      })),
      move('Pour', 'NailBall', 3, drop),
    ),
    move('Out', 'Container002', 0.8, (share) => ({ at: mixed(BOTTLE_AT, away, eased(share)) })),
  ];
}

/** The swatch card: a board that wears its picture, with a sample nail for each polish. */
function makeCard(): Mesh {
  const card = toolMesh('Ruler', (shape) => drawBoard(shape, CARD), {
    size: 0.9,
    material: 'toy:card',
    uv: true,
  });
  card.add(toolMesh('samples', drawSamples, { size: 0.9 }));
  card.position.set(...CARD_AT);
  return withExtras(card, {
    off: true,
    casts: true,
    animator: {
      blend: 0,
      comesIn: true,
      states: { In: { loop: false }, Out: { clip: 'Ruler Out', loop: false } },
    },
  });
}

/**
 * The container already has a clip called Out, so the card's own way out is named Ruler Out.
 */
function cardMoves(): AnimationClip[] {
  const away: Triple = [CARD_AT[0] - 0.12, CARD_AT[1], CARD_AT[2]];
  return [
    move('In', 'Ruler', 0.6, (share) => ({ at: mixed(away, CARD_AT, overshooting(share)) })),
    move('Ruler Out', 'Ruler', 0.6, (share) => ({ at: mixed(CARD_AT, away, eased(share)) })),
  ];
}

/** The player's brush. */
function makeBrush(): Object3D {
  const brush = toolMesh('Brush001', drawBrush, { size: BRUSH.size });
  brush.add(toolMesh('bristles', drawBristles, { size: BRUSH.size, material: 'toy:drop' }));
  hold(brush, BRUSH.aside, BRUSH.up).position.set(REACH[0], PLACE.y + 0.1 * PLACE.width, REACH[2]);
  withExtras(brush, {
    casts: true,
    animator: { blend: 0, comesIn: true, states: { Out: { clip: 'Brush Out', loop: false } } },
  });
  // The script gets a node of its own, between the one that holds the starting place and the mesh
  // that Brush Out moves.
  const led = withExtras(node('led', [0, 0, 0], brush), {
    scripts: [{ is: 'LaysPolish', with: { reach: REACH, root: overNail(0, 0), width: PLACE.width } }],
  });
  return withExtras(node('Brush', BRUSH_START, led), { off: true });
}

function brushMove(): AnimationClip {
  // Must equal the position set in makeBrush, or the brush jumps as it starts to leave.
  const from: Triple = [REACH[0], PLACE.y + 0.1 * PLACE.width, REACH[2]];
  const to: Triple = [from[0] + 0.12, from[1] + 0.12, from[2] + 0.16];
  return move('Brush Out', 'Brush001', 0.8, (share) => ({ at: mixed(from, to, eased(share)) }));
}

/** One mesh for all frames: each shows more of it than the one before. */
function makeFrames(): Object3D {
  const shape = new Shape();
  drawNail(shape, 'fang', { lift: WET });
  const geometry = shape.geometry({ uv: true });
  const frames = Array.from({ length: FRAMES }, (_, nth) => {
    const frame = new Mesh(geometry, materialNamed('toy:wet'));
    frame.name = `Nail${nth}`;
    return withExtras(frame, { off: true });
  });
  // With no finger given, onNail picks the middle one. Its script lies in userData, which is why
  // that is spread again when the node is switched off.
  const all = onNail(node('GameObject', [0, 0, 0], ...frames));
  return withExtras(all, { ...all.userData, off: true });
}

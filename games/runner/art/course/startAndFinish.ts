import type { Group } from 'three';
import type { ParticleExtras } from '../../../../engine/world/extras.ts';
import { node, withExtras } from '../../../../tools/art/nodes.ts';
import { boost, jumpPad } from './equipment.ts';
import { meshOf, Piece, spots } from './Piece.ts';
import { drawBoard, drawGate } from './parts/gate.ts';
import { drawArrow, drawCheckeredLine, drawCircle } from './parts/marks.ts';
import { drawBalloons, drawFlag } from './parts/party.ts';
import { drawRibbons } from './parts/ribbons.ts';
import { FLOOR, SKY, WIDTH } from './sizes.ts';
import { foam } from './stage.ts';

const PAPER = ['#ff5a5f', '#ffcf2e', '#2fb5f5', '#7ddc5a', '#ff7ac0', '#ffffff', '#a77bff'];

/** Where the player stands before a race. */
const PLAYER = -1.3;
/** Behind him stand one whom he soon loses, and one who takes a strip and dashes past. */
const SLOW = [-0.3, PLAYER - 0.6] as const;
const DASHER = [0.5, PLAYER - 1.2] as const;
/** Far enough behind him: the camera swings round him to see his face. */
const BALLOONS = -6.6;

/** The platform before the start line, with its gate. */
export function makeStart(): Group {
  const piece = new Piece('Start');
  const { shape } = piece;
  piece.floor({ from: -11.4, to: 0 });
  drawGate(shape, -7.9);
  drawBoard(shape, { z: -7.88, y: 1.78, width: 2.7, high: 0.42, squares: 14 });
  drawCheckeredLine(shape, PLAYER - 0.2);
  drawCircle(shape, PLAYER);
  // The player dashes off, and learns what strips are for.
  boost(piece, { z: -0.62, by: 0.006 });
  boost(piece, { x: DASHER[0], z: DASHER[1] + 0.5, long: 0.6, by: 0.022 });
  drawBalloons(shape, [1.45, 0, BALLOONS], ['#ff5a5f', '#ffcf2e', '#2fb5f5']);
  drawBalloons(shape, [-1.45, 0, BALLOONS], ['#7ddc5a', '#ff7ac0', '#ffcf2e']);
  return node(
    piece.name,
    [0, 0, 0],
    piece.section(),
    spots('_EnemyPos', [
      [SLOW[0], 0, SLOW[1]],
      [DASHER[0], 0, DASHER[1]],
    ]),
    foam(shape.posts),
  );
}

const WATER: ParticleExtras = {
  rate: 75,
  life: [1, 1.25],
  speed: [4.9, 5.3],
  towards: [0, 1, 0],
  spread: 2.5,
  gravity: 7.4,
  size: [0.045, 0.1],
  alpha: [0.95, 0.2],
  colors: ['#ffffff', '#d8f1ff', '#a5dcff'],
  look: 'ball',
};

/** Two fountains behind the gate, whose water crosses over the way. The game shows them at half their size. */
export function makeFountains(): Group {
  const jets = [1, -1].map((side) => {
    const jet = withExtras(node('jet', [side * 2.1 * 2, (FLOOR - 0.2) * 2, -10.6 * 2]), { particles: WATER });
    jet.rotation.set(0, 0, side * 0.36);
    return jet;
  });
  return node('SprayNew', [0, 0, 0], ...jets);
}

const CONFETTI: ParticleExtras = {
  rate: 70,
  burst: 180,
  lasts: 3,
  life: [2.4, 4],
  speed: [0.1, 0.7],
  towards: [0, 1, 0],
  spread: 90,
  gravity: 0.5,
  from: [3.6, 1.6, 7],
  size: [0.075, 0.075],
  alpha: [1, 1],
  colors: PAPER,
  look: 'strip',
};

/** How far behind its gate the finish line lies. */
const LINE = 1;
const GATE = 0.35;
/** Where those wait who came in before. */
const PARTY = 15.5;

/** The platform behind the last piece: a gate with ribbons, the line, and room to run out. */
export function makeEnd(): Group {
  const piece = new Piece('End');
  const { shape } = piece;
  piece.floor({ from: 0, to: 18 });
  drawGate(shape, GATE, 2.55);
  drawBoard(shape, { z: GATE + 0.26, y: 2.16, width: 2.2, high: 0.46, squares: 12 });
  drawCheckeredLine(shape, LINE - 0.18);
  drawBalloons(shape, [1.4, 0, GATE + 0.75], ['#ff5a5f', '#ffcf2e', '#2fb5f5']);
  drawBalloons(shape, [-1.4, 0, GATE + 0.75], ['#7ddc5a', '#ff7ac0', '#ffcf2e']);
  drawArrow(shape, 9);
  // Rivals who were faster run on to here, and bounce for joy until the race is over.
  jumpPad(piece, { z: PARTY, up: 3.8 });
  piece.solid([WIDTH, SKY, 0.4], [0, SKY / 2, PARTY + 0.5]);
  for (const side of [1, -1] as const) drawFlag(shape, [side * 1.5, -0.1, PARTY + 0.9], '#ff7ac0', side);
  piece.volume('CollisionEndScript', [6, SKY, 0.2], [0, SKY / 2 - 1, LINE]);
  const ribbons = withExtras(meshOf('ribbons', drawRibbons(), 'toy:ribbon'), {
    scripts: [{ is: 'ribbons' }],
  });
  ribbons.position.set(0, FLOOR, GATE);
  return node(
    piece.name,
    [0, 0, 0],
    piece.section(),
    withExtras(node('confettiLeft', [0, FLOOR + 2.2, GATE + 3]), { off: true, particles: CONFETTI }),
    ribbons,
    foam(shape.posts),
  );
}

/*
 * Builds the car park in two states under `showRoot`: bare sand, and the hidden `buildShow` with
 * bays, island, garage, barrier and serving mat. Signs, counters, the pile of money and the
 * trigger lie outside both, so switching between the states leaves them alone. The bays are
 * painted at the same queue spots that the counters use, which keeps cars and paint together.
 */
import type { Object3D } from 'three';
import { node, withExtras } from '../../../../../tools/art/nodes.ts';
import type { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { WHITE } from '../../../art/inks.ts';
import { BUILD, EMPLOY } from '../../facilities/offers.ts';
import { drawMark, drawMat, drawSoles } from '../house/flat.ts';
import { SAND, SKY } from '../inks.ts';
import { LIBRARY } from '../library/files.ts';
import { block, Model, once } from '../Model.ts';
import { PARK } from '../plan/lobby.ts';
import { drawArm, drawGarage, drawIsland } from '../things/parking.ts';
import { makeCounter } from './counter.ts';
import { clipped } from './moves.ts';
import { makePile } from './pile.ts';
import { facing, group, hidden, solid, spot, trigger } from './places.ts';
import { makeSign } from './sign.ts';

const { barrier, garage, groups } = PARK;
/** The middle of the asphalt. */
const MIDDLE = barrier[0];

/**
 * Order and names both matter: makeBarrier puts the first arm on the right, and the moves TaiQi
 * and LuoXia find the arms by these names.
 */
const arms = ([1, -1] as const).map(
  (side) => new Model(side > 0 ? 'right arm' : 'left arm', (shape) => drawArm(shape, side)),
);

const island = new Model('island', drawIsland, { core: block(0.46, 1.1, 0.46) });
const tunnel = new Model('garage', (shape) => drawGarage(shape, garage[2], garage[3]), {
  core: block(garage[2] - 0.4, 1.4, garage[3] - 0.2),
});

/** Places for cars, and white lines. */
function drawPlaces(shape: Shape): void {
  for (const { line } of groups)
    for (const [x, z] of line) drawMat(shape, [x, z, 1.9, 2.3], '#a4aac9', 0.016, 0.25);
  // Six dashes from z = 7.2 down to 2.7, each 0.5 long with a gap of 0.4.
  for (let dash = 0; dash < 6; dash++)
    drawMark(shape, [MIDDLE, 7.2 - dash * 0.9, 0.14, 0.5], '#ffffff', 0.02);
  // Three lines on either side of the middle, at z = 6.6, 4.7 and 2.8.
  for (const side of [-2.5, 2.5])
    for (let dash = 0; dash < 3; dash++)
      drawMark(shape, [MIDDLE + side, 6.6 - dash * 1.9, 1.3, 0.09], '#ffffff', 0.02);
}

/** Width of the mat on which the player serves, and of what feels his body: a foot on the mat is enough. */
const MAT = 1.5;
const TOUCHED = 1;

/**
 * The smaller mat lies 0.006 higher, so that a border of 0.08 stays visible all round.
 */
function drawServing(shape: Shape): void {
  drawMat(shape, [0, 0, MAT, MAT], WHITE, 0.022);
  drawMat(shape, [0, 0, MAT - 0.16, MAT - 0.16], SKY, 0.028, 0.24);
  drawSoles(shape, [0, 0], WHITE);
}

/**
 * No first move is given, so the arms stay as they were built until one of the two is played.
 */
const makeBarrier = () =>
  clipped(
    node(
      'aniRoot',
      [barrier[0], 0, barrier[1]],
      ...arms.map((arm, nth) => arm.show([nth === 0 ? 0.3 : -0.3, 0.86, 0])),
    ),
    ['TaiQi', 'LuoXia'],
  );

/**
 * The first counter's waiter is turned by -90 and any other by 90, so that they face opposite
 * ways. The trigger has the same middle as the mat but is 1 wide instead of 1.5, so it ends 0.25
 * inside each edge.
 */
export const makePark = (): Object3D =>
  group(
    'parkingRoot',
    group(
      'parking1',
      group(
        'showRoot',
        group(
          'noBuild',
          once('sand', (shape) => drawMat(shape, [MIDDLE, 6.2, 6, 14], SAND, 0.016, 0.4)),
        ),
        hidden(
          group(
            'buildShow',
            once('places', drawPlaces),
            island.show([barrier[0], 0, barrier[1]]),
            tunnel.show([garage[0], 0, garage[1]]),
            makeBarrier(),
            spot(
              'helpMat',
              PARK.serving,
              once('mat', drawServing),
              withExtras(node('marker'), { shows: { file: LIBRARY, node: 'GuideSign' } }),
            ),
            solid('ParkingBuilding', [garage[0], garage[1], garage[2], garage[3]]),
            solid('ParkingBlock', [barrier[0], barrier[1] + 0.5, 0.5, 1.6]),
          ),
        ),
      ),
      makeSign(BUILD, PARK.build),
      makeSign(EMPLOY, PARK.employ),
      ...groups.map((each, nth) => makeCounter(nth, each, { turned: nth === 0 ? -90 : 90, bar: 2 })),
      facing(spot('carSwpan', PARK.street), 180),
      spot('end', PARK.end),
      makePile(PARK.pile, 'ParkingMoney'),
      trigger('parkingTrigger', [...PARK.serving, TOUCHED, TOUCHED]),
    ),
  );

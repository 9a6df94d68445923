import type { Object3D } from 'three';
import { node } from '../../../../../tools/art/nodes.ts';
import { EMPLOY } from '../../facilities/offers.ts';
import { drawMat } from '../house/flat.ts';
import { Model, once } from '../Model.ts';
import { STORE } from '../plan/lobby.ts';
import { drawRoll } from '../things/bath.ts';
import { drawRack } from '../things/service.ts';
import { group, hidden, spot } from './places.ts';
import { makeSign } from './sign.ts';

const roll = new Model('roll', drawRoll);
/** Rolls on the upper board, and on the lower one. Handymen copy the seventh. */
const ROLLS = { upper: 5, lower: 5, apart: 0.49 };

/** The paper lies in front of the rack's middle. */
const makeRolls = () => {
  const [x, z] = STORE.rack;
  const place = (nth: number, y: number) => roll.show([(nth - (ROLLS.upper - 1) / 2) * ROLLS.apart, y, 0.3]);
  return node(
    'RackToiletPaper',
    [x, 0, z],
    ...Array.from({ length: ROLLS.upper }, (_, nth) => place(nth, 1.04)),
    ...Array.from({ length: ROLLS.lower }, (_, nth) => place(nth, 0.16)),
  );
};

/** The storeroom with the paper. It is shut until there are toilets. */
export const makeStore = (): Object3D =>
  group(
    'storeroomRoot',
    group(
      'storeroom1',
      group('noBuild'),
      hidden(
        group(
          'buildShow',
          once('rack', (shape) => {
            const [x, z] = STORE.rack;
            shape.at([x, 0, z + 0.3], [0, 0, 0], 1, drawRack);
            drawMat(shape, [...STORE.ring, 1.1, 1.1], '#ff9a4a', 0.03);
            drawMat(shape, [...STORE.ring, 0.94, 0.94], '#ffe0b0', 0.036, 0.26);
          }),
          makeRolls(),
        ),
      ),
      makeSign(EMPLOY, STORE.employ),
      spot('checkNode', STORE.check),
      spot('ring', STORE.ring),
    ),
  );

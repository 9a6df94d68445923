import type { Object3D } from 'three';
import { EMPLOY } from '../../facilities/offers.ts';
import { DESK } from '../plan/lobby.ts';
import { makeCounter } from './counter.ts';
import { makePile } from './pile.ts';
import { group, row, spot, trigger } from './places.ts';
import { makeSign } from './sign.ts';

/** Where guests are received. What is seen of it stands in the lobby. */
export const makeDesk = (): Object3D =>
  group(
    'receptionRoot',
    group(
      'reception1',
      makeSign(EMPLOY, DESK.employ),
      ...DESK.groups.map((each, nth) => makeCounter(nth, each, { turned: 0, bar: 2.3 })),
      ...DESK.groups.map(({ path }, nth) => row(`inPath${nth + 1}`, 'pos', path)),
      row('outPath1', 'pos', DESK.outPath),
      makePile(DESK.pile, 'ReceptionMoney'),
      spot('PriceBorder', DESK.employ),
      trigger('receptionTrigger', DESK.trigger),
    ),
  );

import type { Object3D } from 'three';
import type { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { box } from '../../../../../tools/art/shape/solids.ts';
import { block, Model } from '../Model.ts';
import { OFFERS, VIP } from '../plan/lobby.ts';
import { drawMarker } from '../things/guides.ts';
import { drawCarpet, drawCashBox, drawHorse, drawPad, drawSafe, drawUnicycle } from '../things/rides.ts';
import { group, hidden, row, spot } from './places.ts';

/** A flying carpet's shadow. */
const drawMatCore = (shape: Shape) => box(shape, [0, 0, 0], [1.2, 0.01, 1.7], 0, '#ffffff', { steps: 0 });

const pad = new Model('pad', (shape) => drawPad(shape));
/** Rides that may wait on a pad, by the names under which the game shows one of them, and how high they stand. */
const RIDES: [name: string, high: number, model: Model][] = [
  ['DuLunChe', 0.12, new Model('ride', drawUnicycle, { core: block(0.14, 0.74, 0.6) })],
  ['MuMa', 0.12, new Model('ride', drawHorse, { core: block(0.36, 0.9, 0.9) })],
  ['FeiTanModel', 0.6, new Model('ride', drawCarpet, { core: drawMatCore })],
];
const boxes = {
  Moneycase: new Model('box', drawCashBox, { core: block(0.88, 0.48, 0.58) }),
  Moneycase1: new Model('safe', drawSafe, { core: block(0.9, 0.96, 0.74) }),
};

const makePad = (name: string, at: (typeof OFFERS)['Zaiju']): Object3D =>
  spot(
    name,
    at,
    pad.show(),
    ...RIDES.map(([ride, high, model]) => hidden(group(ride, model.show([0, high, 0], 25)))),
  );

/** Rides, and money that a video gives. */
export const makeOffers = (): Object3D =>
  group(
    'Daoju',
    ...(Object.keys(boxes) as (keyof typeof boxes)[]).map((name) =>
      hidden(spot(name, OFFERS[name], boxes[name].show())),
    ),
    ...(['Zaiju', 'Zaiju (1)', 'Zaiju (2)'] as const).map((name) => makePad(name, OFFERS[name])),
  );

const pointer = new Model('pointer', (shape) => drawMarker(shape, '#e83e73'));

/** Above his crown. */
const OVER_HIM = 2.3;

/** Where the guest of honour comes, waits and goes. */
export const makeHonour = (): Object3D =>
  group(
    'VipRoot',
    spot('rolePath', VIP.toWings),
    hidden(spot('trigger', VIP.marker, pointer.show([0, OVER_HIM, 0]))),
    spot('vipPos', VIP.back),
    row('inPath', 'pos', VIP.inPath, 180),
    row('outPath', 'pos', VIP.outPath),
  );

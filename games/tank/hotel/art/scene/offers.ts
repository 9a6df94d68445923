import type { Object3D } from 'three';
import { Model } from '../Model.ts';
import { OFFERS, VIP } from '../plan/lobby.ts';
import { drawCarpet, drawCashBox, drawHorse, drawPad, drawSafe, drawUnicycle } from '../things/rides.ts';
import { group, hidden, row, spot } from './places.ts';

const pad = new Model('pad', (shape) => drawPad(shape));
/** Rides that may wait on a pad, by the names under which the game shows one of them, and how high they stand. */
const RIDES: [name: string, high: number, model: Model][] = [
  ['DuLunChe', 0.12, new Model('ride', drawUnicycle)],
  ['MuMa', 0.12, new Model('ride', drawHorse)],
  ['FeiTanModel', 0.6, new Model('ride', drawCarpet)],
];
const boxes = {
  Moneycase: new Model('box', drawCashBox),
  Moneycase1: new Model('safe', drawSafe),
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

/** Where the guest of honour comes, waits and goes. */
export const makeHonour = (marker: Object3D): Object3D =>
  group(
    'VipRoot',
    spot('rolePath', VIP.toWings),
    hidden(spot('trigger', VIP.marker, marker)),
    spot('vipPos', VIP.back),
    row('inPath', 'pos', VIP.inPath, 180),
    row('outPath', 'pos', VIP.outPath),
  );

import type { Object3D } from 'three';
import { meshOf, node, withExtras } from '../../../../tools/art/nodes.ts';
import { type Point, Shape } from '../../../../tools/art/shape/Shape.ts';
import { cone, sheet } from '../../../../tools/art/shape/solids.ts';
import { FOE, WHITE } from '../inks.ts';
import { TOY } from '../materials.ts';
import { BITS_FILE } from '../parts/files.ts';
import { drawToyStar } from '../things/bits.ts';
import { drawUmbrella } from '../things/tower.ts';

// What becomes of soldiers who are thrown through the air, and how tanks come out of it.

const [PARACHUTE, TANK_PARACHUTE, DIZZY] = ['parachute model', 'tank parachute model', 'dizzy model'];
/** A tank hangs on one that is so much larger, from so high over its floor. */
const TANK_HANGS = { size: 2.7, high: 2 };

type Inks = [string, string];

const drawParachute = (outside: Inks, inside: Inks) => (shape: Shape) => {
  drawUmbrella(shape, { y: 1.3, radius: 1.35, high: 0.95, inks: outside, panels: 10 });
  // Seen from below, too.
  shape.at([0, 0, 0], [0, 0, 0], [0.97, 1, 0.97], () =>
    shape.at([0, 2.6, 0], [0, 0, 0], [1, -1, 1], () =>
      drawUmbrella(shape, { y: 1.3, radius: 1.35, high: -0.9, inks: inside, panels: 10 }),
    ),
  );
  for (let line = 0; line < 6; line++) {
    const round = (line / 6) * Math.PI * 2;
    cone(shape, [0, 0, 0], [1.3 * Math.cos(round), 1.32, 1.3 * Math.sin(round)], 0.016, 0.016, '#ffffff', {
      seg: 5,
      capRings: 1,
    });
  }
};

/** A beaten soldier waves a white flag, which sways with his parachute: he is no new enemy. */
function drawSoldiersParachute(shape: Shape): void {
  drawParachute(['#ff5a5f', '#ffffff'], ['#d9484d', '#e6dfe6'])(shape);
  cone(shape, [0.5, -0.75, -0.2], [0.85, 0.75, -0.2], 0.04, 0.035, '#a5683c', { seg: 5, capRings: 1 });
  const cloth = Array.from({ length: 5 }, (_, column): Point[] => {
    const out = column / 4;
    const wave = 0.06 * Math.sin(out * 5);
    return [
      [0.85 + out, 0.75 + wave, wave - 0.2],
      [0.71 + out, 0.13 + wave, wave - 0.2],
    ];
  });
  sheet(shape, cloth, () => WHITE);
}

/** Five stars that go round a head. */
function drawDizzyStars(shape: Shape): void {
  for (let nth = 0; nth < 5; nth++) {
    const round = (nth / 5) * Math.PI * 2;
    shape.at(
      [0.62 * Math.cos(round), 0.06 * Math.sin(round * 2), 0.62 * Math.sin(round)],
      [78, nth * 72, 0],
      0.16,
      () => drawToyStar(shape, '#ffd83a'),
    );
  }
}

export const drawnRescue = (): Object3D[] =>
  [
    [PARACHUTE, drawSoldiersParachute],
    [TANK_PARACHUTE, drawParachute([FOE.body, FOE.trim], [FOE.deep, '#f29a2e'])],
    [DIZZY, drawDizzyStars],
  ].map(([name, draw]) => {
    const shape = new Shape();
    (draw as (shape: Shape) => void)(shape);
    return meshOf(name as string, shape, TOY);
  });

/** They wait over a soldier's head until he needs them. */
export const makeRescue = (): Object3D[] => [
  withExtras(node('parachute', [0, 1.5, 0]), { off: true, shows: { file: BITS_FILE, node: PARACHUTE } }),
  withExtras(node('dizzy', [0, 2, 0]), { off: true, shows: { file: BITS_FILE, node: DIZZY } }),
];

export function makeTankParachute(): Object3D {
  const chute = withExtras(node('parachute', [0, TANK_HANGS.high, 0]), {
    shows: { file: BITS_FILE, node: TANK_PARACHUTE },
    collider: { shape: 'box', size: [0.9, 2.2, 0.9], at: [0, 1.1, 0], trigger: true },
  });
  chute.scale.setScalar(TANK_HANGS.size);
  return chute;
}

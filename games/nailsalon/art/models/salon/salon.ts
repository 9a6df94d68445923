import type { Object3D } from 'three';
import { meshOf, node, withExtras } from '../../../../../tools/art/nodes.ts';
import { mix, smooth } from '../../../../../tools/art/shape/colors.ts';
import { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { ball, box } from '../../../../../tools/art/shape/solids.ts';
import { bottle } from '../things/bottle.ts';
import { inkOf } from '../things/polishes.ts';
import { flower } from '../things/trinkets.ts';
import { drawAwning, drawCounter, drawLamp, drawMirror, drawPlant, drawShelf, drawWall } from './room.ts';

/** World units for one of the room. */
export const SALON_SCALE = 0.01;

/** The room by what it is made of: matte and far, shining by itself, glossy; and matte and glossy before the customer. */
export interface Room {
  far: Shape;
  shining: Shape;
  bottles: Shape;
  front: Shape;
  jars: Shape;
}

export function drawRoom(): Room {
  const room: Room = {
    far: new Shape(),
    shining: new Shape(),
    bottles: new Shape(),
    front: new Shape(),
    jars: new Shape(),
  };
  const { far, shining, bottles, front, jars } = room;
  drawWall(far);
  drawMirror(far, shining, 0, 50.5, 23.5);
  bottles.detail = 0.7;
  for (const [side, upper, lower] of [
    [-1, 4, 11],
    [1, 0, 8],
  ] as const) {
    drawShelf(far, bottles, side * 37, 62, upper);
    drawShelf(far, bottles, side * 37, 42, lower);
    drawLamp(far, shining, side * 24, 82);
  }
  drawAwning(far, 96);
  drawPlant(far, -33, -22, 1.05);
  drawPlant(far, 35, -30, 0.9);
  drawCounter(front);
  drawCounterThings(front, jars);
  return room;
}

/** The salon in five meshes: what is far takes shadows, what stands before the customer throws them, too. */
export function makeSalon(): Object3D {
  const { far, shining, bottles, front, jars } = drawRoom();
  const room = node(
    'changjing',
    [0, 0, 0],
    meshOf('far', far, 'toy:ground'),
    meshOf('shining', shining, 'glow'),
    withExtras(meshOf('bottles', bottles, 'toy:gloss'), { casts: true }),
    withExtras(meshOf('front', front, 'toy:ground'), { casts: true }),
    withExtras(meshOf('jars', jars, 'toy:gloss'), { casts: true }),
  );
  room.scale.setScalar(SALON_SCALE);
  return room;
}

/** Bottles, the cushion for the customer's hand, and folded towels. */
function drawCounterThings(soft: Shape, hard: Shape): void {
  hard.at([-30, 20, 25], [0, 0, 0], 1.5, () => {
    bottle(hard, [0, 0, 0], inkOf(7), { turned: 10 });
    bottle(hard, [3.4, 0, 1.4], inkOf(5), { turned: -15 });
    bottle(hard, [1.2, 0, 3.6], inkOf(8), { turned: 30, size: 0.9 });
  });
  const cushion = (_: number, up: number) => mix('#7fdccd', '#b6f3e8', smooth(-0.3, 1, up));
  ball(soft, [-17, 20.1, 11.5], [9.5, 1.5, 5.6], cushion, { seg: 26, rings: 12, p: 2.6 });
  soft.at([26, 20, 22], [0, 0, 0], 1, () => {
    box(soft, [0, 1.4, 0], [15, 2.8, 10], 1.3, '#8fe3d6');
    box(soft, [0, 4, 0], [14.4, 2.6, 9.6], 1.25, '#ffffff');
    box(soft, [0, 6.5, 0], [13.8, 2.5, 9.2], 1.2, '#ff9cbe');
    flower(soft, [0, 7.6, 1], 2.6, '#ffffff');
  });
}

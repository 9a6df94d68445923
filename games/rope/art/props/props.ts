/*
 * Gathers the makers of level props under their prefab names. Most go through loose(), which joins
 * a drawing, a collider and a body; the trap and the hoist are put together on their own. Nothing
 * is drawn until a maker is called, and a call builds a new model.
 */
import type { BodyExtras, ColliderExtras } from '../../../../engine/world/extras.ts';
import { meshOf, node, withExtras } from '../../../../tools/art/nodes.ts';
import { Shape } from '../../../../tools/art/shape/Shape.ts';
import { casting, type Prefab, thinned } from '../prefabs.ts';
import { drawBarrel } from './barrel.ts';
import { clip, swinging } from './clip.ts';
import { drawBrick, drawHoist, drawWeight } from './iron.ts';
import { drawFence, drawLongPlank, drawShortPlank, drawTrestle, TIMBER } from './timber.ts';
import { drawCrate, drawTrapBoard, drawTrapFrame } from './wood.ts';

/** Something loose that hooks can hold: one mesh, one shape, one body. */
function loose(
  name: string,
  draw: (shape: Shape) => void,
  collider: ColliderExtras,
  body: BodyExtras = {},
): Prefab {
  const shape = new Shape();
  draw(shape);
  const mesh = casting(thinned(meshOf('mesh', shape, 'toy:ground')));
  return { root: withExtras(node(name, [0, 0, 0], mesh), { collider, body }) };
}

const TRAP = { width: 2.3, height: 3 };

/** A board high up on which bricks lie. Hooked, it swings down, and they fall. */
function trap(): Prefab {
  const { width, height } = TRAP;
  const [frame, board] = [new Shape(), new Shape()];
  drawTrapFrame(frame, width, height);
  drawTrapBoard(board, width);
  // The hinge sits near the +x end, at 1.03, so the board reaches from there towards -x.
  const hinge = node('hinge', [width / 2 - 0.12, height, 0], casting(meshOf('board', board, 'toy:ground')));
  const root = withExtras(
    node('Plank_Plan', [0, 0, 0], casting(meshOf('frame', frame, 'toy:ground')), hinge),
    {
      collider: { shape: 'box', size: [width - 0.2, 0.24, 0.72], at: [0, height, 0] },
      body: { kinematic: true },
      animator: { states: { Play: { loop: false } } },
    },
  );
  // A positive turn about z lowers the -x end. It overshoots 88 degrees to about 125 after 0.25 s
  // and settles near 89. The hinge's place is repeated in the frames because clip() writes
  // positions too.
  const fall = swinging(88, 1.5, 2.6).map(
    ([seconds, angle]) => [seconds, [hinge.position.x, height, 0], [0, 0, angle]] as const,
  );
  return { root, clips: [clip('Play', [[hinge, fall.map(([s, at, turned]) => [s, [...at], [...turned]])]])] };
}

/**
 * Lifts the box by half its height so that it stands on the prefab's origin: a height of 1.18 puts
 * its middle at 0.59.
 */
const board = (size: readonly [number, number, number]): ColliderExtras => ({
  shape: 'box',
  size: [...size],
  at: [0, size[1] / 2, 0],
});

/** Everything that lies, stands or hangs about in levels, by the names of the prefabs. */
export const PROPS = {
  Explosive_Barrel: () =>
    loose('Explosive_Barrel', drawBarrel, board([0.9, 1.18, 0.9]), { angularDamping: 0.6 }),
  Wooden_Box: () => loose('Wooden_Box', drawCrate, board([1, 1, 1])),
  Plank_Plan: trap,
  Brick: () => loose('Brick', drawBrick, board([0.74, 0.36, 0.38]), { mass: 0.6 }),
  // Kinematic, so gravity doesn't pull it down while it hangs. The collider covers the weight but
  // not the ring on top.
  Iron: () => loose('Iron', drawWeight, board([1.1, 0.84, 1.1]), { kinematic: true, mass: 5 }),
  // The planks and the trestle take their collider sizes from TIMBER.
  WaterTankPlank_14: () => loose('WaterTankPlank_14', drawFence, board(TIMBER.fence), { mass: 0.5 }),
  WaterTankPlank_25: () => loose('WaterTankPlank_25', drawShortPlank, board(TIMBER.short), { mass: 0.4 }),
  WaterTankPlank_27: () => loose('WaterTankPlank_27', drawLongPlank(0), board(TIMBER.long), { mass: 0.5 }),
  WaterTankPlank_27_1: () =>
    loose('WaterTankPlank_27_1', drawLongPlank(1), board(TIMBER.long), { mass: 0.5 }),
  Wooden_Scaffoldings_8: () =>
    loose('Wooden_Scaffoldings_8', drawTrestle, board(TIMBER.trestle), { friction: 0.8 }),
  // Has neither collider nor body, so it is only there to be seen.
  Iron_Hand: (): Prefab => {
    const shape = new Shape();
    drawHoist(shape);
    return { root: node('Iron_Hand', [0, 0, 0], casting(meshOf('mesh', shape, 'toy:ground'))) };
  },
};
